#include "devtools/scenes/ToolMenu.h"

#include "devtools/ingame/LogViews.h"
#include "devtools/scenes/Stage.h"

namespace {
std::map<std::string, std::string>& tools() {  // headlines by their scenes
  static auto* all = new std::map<std::string, std::string>;
  return *all;
}
int now() { return int(std::distance(tools().begin(), tools().find(Scenes::active()))); }
void open(int tool) { Scenes::load(std::next(tools().begin(), tool)->first); }
}  // namespace

devtools::SceneAnnotation::SceneAnnotation(const char* scene, const char* headline) { tools()[scene] = headline; }
std::vector<std::string> devtools::toolScenes() {
  std::vector<std::string> scenes;
  for (const auto& [scene, headline] : tools()) scenes.push_back(scene);
  return scenes;
}

void ToolMenu::onBuilt() {
  std::vector<std::string> headlines;
  for (const auto& [scene, headline] : tools()) headlines.push_back(headline);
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
