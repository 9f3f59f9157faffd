#include "devtools/scenes/Stage.h"

#include "core/Hub.h"
#include "core/PlayerState.h"
#include "devtools/scenes/ToolResouceReader.h"
#include "engine/world/Camera.h"
#include "startup/DataHolder.h"
#include "ui/framework/UIManager.h"
#include "world/look/FlagLook.h"
#include "world/look/WorldView.h"
#include "world/map/MapObject.h"
#include "world/map/Tiles.h"
#include "world/models/ModelSocket.h"

SceneObject& devtools::stage(int map) {
  if (Layers::number("Terrain") < 0) Layers::define({"Default", "UI", "Terrain", "PC", "NPC", "MapObject"});
  GameMain::build();
  UIManager::build();
  if (!Scenes::findComponent<ToolResouceReader>())
    Scenes::keep(SceneObject::create("ToolResouceReader").add<ToolResouceReader>().object());
  Camera& camera = SceneObject::create("Camera").add<Camera>();
  SceneObject::create("Map").add<MapObject>();
  showMap(map);
  camera.orthographic = false;
  camera.fieldOfView = 20;
  const Quat side = Quat::euler({0, 45, 0});
  camera.object().setPosition(GameMain::CelltoWorld(middle) + side * Vec3{0, 26, -30});
  camera.object().setRotation(side * Quat::euler({40, 0, 0}));
  seeWorldFrom({});
  SceneObject& canvas = Canvas::create("Tool", 1).object();
  panel<ToolMenu>(Canvas::create("ToolMenu", 2).object());
  return canvas;
}
void devtools::showMap(int number) {
  std::vector<const Asset*> maps;
  if (const Package& package = DataHolder::Instance().AssetBundle_Prefab_Map)
    for (const Asset& asset : package->assets())
      if (asset.kind == "template") maps.push_back(&asset);
  const Asset* const map = maps.empty() ? nullptr : maps[size_t(std::max(number, 0)) % maps.size()];
  if (map) GameMain::MyMapIndex = std::atoi(map->name.c_str() + 4);  // "Map_1001_Object"; a meadow has its rules too
  MapObject::now()->lay(MapPlan::read(map && number != meadow ? map->bytes : "{}"));
}

void devtools::setModel(ModelSocket& socket, const Figure& figure) {
  socket.SetModel(figure.type, figure.name, true);
  if (!socket._Model) return;
  AnimationController& animator = socket._Model->animator();
  animator.ended.add([&socket, &animator](const std::string& over) {
    if (over.ends_with("Idle") && !animator.next()) socket.SetAnimation(over == "Idle" ? "Stand" : "HorseStand", 0.1f);
  });
}
void devtools::setHorse(ModelSocket& rider, bool rides) {
  rider._Model->horse = rides ? "Horse_01" : "";  // the two are one drawing
  rider.SetRide(rides);
  if (rides) rider.SetAnimation("HorseStart");
  const Ref<SceneObject> known = rider.object().child("Flag");
  SceneObject& flag = known ? *known : SceneObject::create("Flag", &rider.object());
  flag.setLocalPosition({0, 0, -FlagLook::behindSaddle});
  ModelSocket& its = flag.need<ModelSocket>();
  rides ? its.SetModel(MODEL_TYPE::FLAG, "Ride_HorseFlag_M", true) : its.Release();
}
