#include "devtools/scenes/ToolMenu.h"

#include "devtools/ingame/LogViews.h"
#include "devtools/scenes/Stage.h"

namespace {
std::set<devtools::SceneAnnotation>& tools() {
  static auto* all = new std::set<devtools::SceneAnnotation>;
  return *all;
}
int now() {
  const std::vector<std::string> scenes = devtools::toolScenes();
  return int(std::find(scenes.begin(), scenes.end(), Scenes::active()) - scenes.begin());
}
void open(int tool) { Scenes::load(std::next(tools().begin(), tool)->scene); }
}  // namespace

bool devtools::list(SceneAnnotation tool) { return tools().insert(std::move(tool)).second; }
std::vector<std::string> devtools::toolScenes() {
  std::vector<std::string> scenes;
  for (const SceneAnnotation& tool : tools()) scenes.push_back(tool.scene);
  return scenes;
}

void ToolMenu::onBuilt() {
  std::vector<std::string> headlines;
  for (const devtools::SceneAnnotation& tool : tools()) headlines.push_back(tool.headline);
  Dropdown_Scene.options(headlines);
  Dropdown_Scene.setQuietly(float(now()));
  Dropdown_Scene.onChange([](float tool) { open(int(tool)); });
}
void ToolMenu::SceneChange() { open((now() + 1) % int(tools().size())); }
void ToolMenu::ClickLog() {
  const Ref<DebugToScreen> log = Scenes::findComponent<DebugToScreen>();
  log ? log->setActive(!log->activeSelf()) : void(devtools::panel<DebugToScreen>(*object().parent()));
}
void ToolMenu::Logout() { Scenes::load("Vovadu_Update"); }
