#include "devtools/scenes/Stage.h"

#include <filesystem>

#include "core/Hub.h"
#include "devtools/scenes/ToolResouceReader.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "engine/world/Camera.h"
#include "ui/framework/UIManager.h"
#include "ui/services/TextManage.h"
#include "world/look/WorldView.h"
#include "world/map/MapObject.h"
#include "world/map/Tiles.h"

namespace {
std::vector<std::string> maps() {
  std::vector<std::string> files;
  std::error_code none;
  for (const auto& file : std::filesystem::directory_iterator(Folders::project() + "/sandbox/content/maps", none))
    files.push_back(file.path().string());
  std::sort(files.begin(), files.end());
  return files;
}
}  // namespace

SceneObject& devtools::stage(int map) {
  if (Layers::number("Terrain") < 0) Layers::define({"Default", "UI", "Terrain", "PC", "NPC", "MapObject"});
  GameMain::build();
  UIManager::build();
  SceneObject::create("ToolResouceReader").add<ToolResouceReader>();
  Camera& camera = SceneObject::create("Camera").add<Camera>();
  SceneObject::create("Map").add<MapObject>();
  showMap(map);
  camera.orthographic = false;
  camera.fieldOfView = 20;
  const Quat side = Quat::euler({0, 45, 0});
  camera.object().setPosition(GameMain::CelltoWorld(middle) + side * Vec3{0, 26, -30});
  camera.object().setRotation(side * Quat::euler({40, 0, 0}));
  seeWorldFrom({});
  return Canvas::create("Tool", 1).object();
}
void devtools::showMap(int number) {
  const std::vector<std::string> files = maps();
  const auto plan =
      files.empty() || number == meadow ? std::nullopt : Files::read(files[size_t(number) % files.size()]);
  MapObject::now()->lay(MapPlan::read(plan.value_or("{}")));
}

const std::vector<devtools::Figure>& devtools::figures() {
  static const std::vector<Figure> all = [] {
    std::vector<Figure> made;
    for (int job = 1; job <= 5; ++job)
      for (const int woman : {0, 1}) made.push_back({MODEL_TYPE::PC, TextManage::GetModelName(job, woman)});
    for (const int npc : {1, 2, 3, 4, 5, 1001, 1002, 1003, 1004, 1005, 1006})
      made.push_back({MODEL_TYPE::NPC, fmt::format("NPC_Model_{:04}", npc)});
    made.push_back({MODEL_TYPE::PET, "Sinsu_Model_02"});
    return made;
  }();
  return all;
}
