// While the world has no objects of its own: the map's ground, its name, and where the player stands.
#include "core/GameOption.h"
#include "core/PlayerState.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/world/Camera.h"
#include "engine/world/Figure.h"
#include "engine/world/TileMap.h"
#include "startup/FlowHooks.h"
#include "startup/definitions/MapManage.h"

namespace {
constexpr int sight = 24;  // tiles around the player

class BareMap : public Component {
 public:
  void stand(Vec3 place) {
    TileMap& ground = object().need<TileMap>();
    ground.clear();
    ground.grid.cellSize = GameMain::gameOption.TileSize;
    const Cell here = ground.grid.at(place);
    for (int y = -sight; y <= sight; ++y)
      for (int x = -sight; x <= sight; ++x)
        if (here.x + x >= 0 && here.y + y >= 0)
          ground.setTile({here.x + x, here.y + y}, (x * x + y * 3) % 17 == 0 ? "Stone" : "Grass");
    if (!me_) me_ = SceneObject::create("Me", &object()).add<Figure>();
    me_->color = {0.25f, 0.42f, 0.70f, 1};
    me_->object().setPosition(ground.grid.center(here));
    if (Camera* camera = Camera::main()) {
      const float far = ground.grid.cellSize * 26;
      camera->object().setPosition(place + Vec3{-far * 0.6f, far, -far * 0.9f});
      camera->object().lookAt(place);
    }
    showName();
  }

 private:
  void showName() {
    if (name_) return;
    const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
    Canvas& canvas = Canvas::create("Canvas_MapName", 6, &object());
    SceneObject& plate = SceneObject::create("Text_MapName", &canvas.object());
    plate.placement = {
        .anchorMin = {0.5f, 1}, .anchorMax = {0.5f, 1}, .pivot = {0.5f, 1}, .position = {0, -60}, .size = {700, 90}};
    Control& control = plate.need<Control>();
    control.text = map ? map->WorldMapName : "";
    control.style = {
        .size = 64, .color = {1, 0.95f, 0.86f, 1}, .align = Align::Center, .face = Typeface::Title, .shadow = true};
    name_ = control;
  }
  Ref<Figure> me_;
  Ref<Control> name_;
};

const Attach build(flow::buildMap, [](SceneObject& container) { container.add<BareMap>(); });
const Attach stand(flow::placeMyCharacter, [](Vec3 place) {
  if (const Ref<BareMap> map = Scenes::findComponent<BareMap>()) map->stand(place);
});
}  // namespace
