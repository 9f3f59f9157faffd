// On the map that the player enters: his own figure, and the map's name.
#include "core/PlayerState.h"
#include "data/characters/TextData_PCInfo.h"
#include "engine/media/AnimationController.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "net/DetailWords.h"
#include "net/Handler.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "startup/FlowHooks.h"
#include "startup/definitions/MapManage.h"
#include "ui/services/TextManage.h"
#include "world/look/ModelLook.h"
#include "world/map/BasicCameraFollow.h"
#include "world/map/MapObject.h"
#include "world/map/MyPlace.h"
#include "world/map/Tiles.h"
#include "world/sound/SoundService.h"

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
  void appear(uint32_t position) {
    if (!me_) me_ = SceneObject::create("Me", &object()).add<MyFigure>();
    me_->object().setPosition(
        GameMain::CelltoWorld({int(NetworkMain::UncombineX(position)), int(NetworkMain::UncombineY(position))}));
    me_->object().localRotation = Quat::euler({0, 225, 0});  // towards the viewer
    GameMain::followWithCamera(&me_->object());
    showName();
  }

 private:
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

  Ref<MyFigure> me_;
  Ref<Control> name_;
};

template <class Do>
void onStage(Do act) {
  if (MapObject* map = MapObject::now()) act(map->object().need<MapStage>());
}

const Attach place(flow::placeMyCharacter, [](Vec3) { GameMain::followWithCamera(nullptr); });

const net::After character(+[](const SP_MyCharacterInfo_New& all) {
  const auto* row = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.find(all._PC_Info.GetOriginPCIndex());
  if (row) myModel = TextManage::GetModelName(int(row->PC_Job), int(row->PC_Sex));
});
const net::After appears(+[](const SP_MyAppear& me) {
  onStage([&](MapStage& stage) { stage.appear(me._position); });
  GameMain::cameTo({int(NetworkMain::UncombineX(me._position)), int(NetworkMain::UncombineY(me._position))});
  GameMain::NeighborMapControl();
  GameMain::playMapMusic(me._mapIndex, NetworkMain::UncombineX(me._position), NetworkMain::UncombineY(me._position));
});
}  // namespace
