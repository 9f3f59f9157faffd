// The map that the player enters: its ground and scenery, his own figure, and the camera above him.
#include "core/GameOption.h"
#include "core/PlayerState.h"
#include "data/characters/TextData_PCInfo.h"
#include "engine/media/AnimationController.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "net/DetailWords.h"
#include "net/Handler.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "startup/FlowHooks.h"
#include "startup/definitions/MapManage.h"
#include "ui/services/TextManage.h"
#include "world/look/MapLook.h"
#include "world/look/ModelLook.h"

namespace {
State<std::string> myModel = fresh;

class MyFigure : public Visible {
 public:
  void onAttached() override {
    isMine = true;
    movement_ = object().add<AnimationController>().state("Stand", 1.6f, {}, true);
    movement_->play("Stand");
  }
  ModelLook& look() const override { return lookOf(MODEL_TYPE::PC, myModel); }
  Seen seen() const override {
    const AnimationController::StateInfo state = movement_->current();
    return {.foot = object().position(),
            .yaw = object().rotation().euler().y,
            .state = "Stand",
            .progress = state.progress,
            .ring = {0.55f, 0.95f, 0.70f, 0.9f}};
  }

 private:
  Ref<AnimationController> movement_;
};

class MapStage : public Component {
 public:
  void onAttached() override { object().add<MapLook>().show(std::make_shared<MapPlan>(), tile()); }
  void show(std::string_view plan) { object().get<MapLook>()->show(MapPlan::read(plan), tile()); }

  void lookAt(Vec3 corner) {  // of the tile on which the player stands
    place_ = corner + Vec3{tile() / 2, 0, tile() / 2};
    if (Camera* camera = Camera::main()) {
      const Quat aside = Quat::euler({0, Sight().yaw, 0});
      camera->object().setPosition(place_ + aside * Vec3{0, 26, -30});
      camera->object().setRotation(aside * Quat::euler({Sight().tilt, 0, 0}));
    }
    showName();
  }
  void appear(uint32_t position) {
    lookAt(Vec3{float(NetworkMain::UncombineX(position)), 0, float(NetworkMain::UncombineY(position))} * tile());
    if (!me_) me_ = SceneObject::create("Me", &object()).add<MyFigure>();
    me_->object().setPosition(place_);
    me_->object().localRotation = Quat::euler({0, 225, 0});  // towards the viewer
  }

 private:
  static float tile() { return GameMain::gameOption.TileSize; }

  void showName() {
    const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
    if (name_ || !map) return;
    SceneObject& plate = SceneObject::create("Text_MapName", &Canvas::create("Canvas_MapName", 6, &object()).object());
    plate.placement = {
        .anchorMin = {0.5f, 1}, .anchorMax = {0.5f, 1}, .pivot = {0.5f, 1}, .position = {0, -60}, .size = {700, 90}};
    name_ = plate.need<Control>();
    name_->text = map->WorldMapName;
    name_->style = {.size = 64,
                    .color = {1, 0.95f, 0.86f},
                    .align = Align::Center,
                    .face = Typeface::Title,
                    .shadow = true,
                    .outline = {0.05f, 0.06f, 0.09f, 0.8f}};
  }

  Vec3 place_;
  Ref<MyFigure> me_;
  Ref<Control> name_;
};

template <class Do>
void onStage(Do act) {
  if (const Ref<MapStage> stage = Scenes::findComponent<MapStage>()) act(*stage);
}

const Attach build(flow::buildMap, [](SceneObject& container) { container.add<MapStage>(); });
const Attach objects(flow::setMapObjects,
                     [](const Asset& map) { onStage([&](MapStage& stage) { stage.show(map.bytes); }); });
const Attach place(flow::placeMyCharacter, [](Vec3 at) { onStage([&](MapStage& stage) { stage.lookAt(at); }); });

const net::After character(+[](const SP_MyCharacterInfo_New& all) {
  const auto* row = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.find(all._PC_Info.GetOriginPCIndex());
  if (row) myModel = TextManage::GetModelName(int(row->PC_Job), int(row->PC_Sex));
});
const net::After appears(+[](const SP_MyAppear& me) { onStage([&](MapStage& stage) { stage.appear(me._position); }); });
}  // namespace
