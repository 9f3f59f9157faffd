#pragma once
#include "engine/scene/Scenes.h"
#include "engine/ui/View.h"

// Each tool has a scene of its own. `./run --tools --scene Tool_Map` opens one, the menu in its corner the others:
//   TOOL("Tool_Map", "지도 걷기") { SceneObject& canvas = devtools::stage(); … }
#define TOOL(name, headline)                                                               \
  static const devtools::SceneAnnotation SCENE_JOIN(annotation, __LINE__){name, headline}; \
  SCENE(name)

namespace devtools {
struct SceneAnnotation {
  SceneAnnotation(const char* scene, const char* headline);
};
std::vector<std::string> toolScenes();
}  // namespace devtools

class ToolMenu : public View {
 public:
  WIDGETS(Dropdown_Scene)
  CLICKS(SceneChange, ClickLog, Logout)
  void SceneChange();  // the next tool
  void ClickLog();
  void Logout();  // to the game, from its start
  void onBuilt() override;
};
