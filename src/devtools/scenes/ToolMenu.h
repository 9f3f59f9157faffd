#pragma once
#include "engine/scene/Scenes.h"
#include "engine/ui/View.h"

// Each tool has a scene of its own. `./run --tools --scene Tool_Map` opens one, the menu in its corner the others:
//   TOOL("Tool_Map", "지도 걷기", Maps) { SceneObject& canvas = devtools::stage(); … }
#define TOOL(name, headline, kind)                                                                             \
  static const bool SCENE_JOIN(listed, __LINE__) = devtools::list({name, headline, devtools::ToolKind::kind}); \
  SCENE(name)

namespace devtools {
enum class ToolKind { Maps, Figures, Content, Engine };
struct SceneAnnotation {
  std::string scene, headline;
  ToolKind id;
  // In the menu: those of one kind side by side.
  bool operator<(const SceneAnnotation& other) const {
    return std::tie(id, headline) < std::tie(other.id, other.headline);
  }
};
bool list(SceneAnnotation tool);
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
