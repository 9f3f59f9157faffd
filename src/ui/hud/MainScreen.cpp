#include "core/HudHooks.h"
#include "core/MainProcess.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/Wallet.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Log.h"
#include "features/saving/SaveModeCon.h"
#include "net/session/WorldHooks.h"
#include "startup/FlowHooks.h"
#include "startup/SceneProcess.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/CharacterPanel.h"
#include "ui/hud/HudPanel.h"
#include "ui/widgets/Display.h"
#include "world/objects/FieldObjectManage.h"

State<Ref<SceneObject>> BaseScreenUI::screen = freshPerRun;
State<std::vector<Ref<View>>> BaseScreenUI::panels = freshPerRun;
State<bool> BaseScreenUI::lineWasLost = fresh;

namespace {
struct Definition {
  std::string node;
  View& (*add)(SceneObject& node);
};
std::multimap<int, Definition>& definitions() {
  static auto* all = new std::multimap<int, Definition>;
  return *all;
}
class MainScreen : public View {
 public:
  std::string layoutName() const override { return "MainScreen"; }
};

void addPanel(SceneObject& root, const Definition& panel) {
  const Ref<SceneObject> node = panel.node.empty() ? Ref<SceneObject>(root) : root.descendant(panel.node);
  if (!node) return Log::error("the main screen has no place \"{}\"", panel.node);
  BaseScreenUI::panels.push_back(panel.add(*node));
}

}  // namespace

HUD_PANEL(SystemInfoManager, "SystemInfoManager", 92)

// --- as the rooms below tell the news

bool hud::isActive() {
  const Clickable* const me = FieldObjectManage::me();
  return me && me->activeInScene();
}
void hud::UIInit_FirstTimeOnly() {
  if (!BaseScreenUI::screen) BaseScreenUI::build();
  const TextData_Define& limits = TextDataHolder::GetTextData_Define();
  GameMain::ItemEnchantMax = limits.number("ItemEnchantMax", 10);
  GameMain::CashEnchantMax = limits.number("CashEnchantMax", 10);
  GameMain::UseLuckyCharm = limits.number("UseLuckyCharm", 8);
  constexpr int firstMap = 1;  // it lies in a softer light
  if (GameMain::sceneProcess) GameMain::sceneProcess->PostProcess_Change(GameMain::MyMapIndex == firstMap);
  tellHud(&HudPanel::OnWorldEntered);
}
void flow::showPlayScreens(bool visible) {
  if (!visible) BaseScreenUI::remove();
}
void hud::SetCoin() {
  tellHud(&HudPanel::OnPurseChanged);
  GameMain::purseChanged.tell();
}
void hud::SetLevel() { tellHud(&HudPanel::OnLevelChanged); }
void hud::UpdateInfo() { tellHud(&HudPanel::OnHealthChanged); }
void hud::SetSlot() { tellHud(&HudPanel::OnItemsChanged); }
void hud::SetSystemInfo(double milliseconds) {
  if (auto* info = BaseScreenUI::panel<SystemInfoManager>()) info->SetSystemInfo(milliseconds);
}

void hud::lineIsLost() {
  BaseScreenUI::lineWasLost = true;
  SetSystemInfo(std::numeric_limits<double>::infinity());  // no answers come any more
}

void BaseScreenUI::define(int place, std::string node, View& (*add)(SceneObject& node)) {
  definitions().insert({place, {std::move(node), add}});
}

void BaseScreenUI::build() {
  static const int everyMap = FieldObjectManage::entered.add([](const Clickable&) {
    tellHud(&HudPanel::OnMapEntered);
    // It outlives a lost line, and the player may be back on the map that stands already.
    if (screen && !std::exchange(GameMain::bInit, true)) hud::UIInit_FirstTimeOnly();
    lineWasLost = false;
  });
  static const int eachChoice = GameMain::settingsChanged.add(UIManager::SetAutoSaveMode);
  (void)everyMap, (void)eachChoice;
  remove();
  if (UIManager::UIParent.empty()) return;
  SceneObject& root = SceneObject::create("MainScreen", UIManager::UIParent[0].get());
  screen = root;
  root.stretch();
  root.setFirstSibling();  // windows of this layer lie over it
  root.hide();
  root.add<MainScreen>();
  for (const auto& [place, panel] : definitions())
    guarded("building the main screen", [&, &panel = panel] { addPanel(root, panel); });
  root.show();
  for (auto changed : {&HudPanel::OnPurseChanged, &HudPanel::OnLevelChanged, &HudPanel::OnHealthChanged,
                       &HudPanel::OnItemsChanged, &HudPanel::OnMapEntered})
    tellHud(changed);
}

void BaseScreenUI::remove() {
  if (!screen) return;
  hud::GiveBackGoodsCon();  // a window may hold them
  panels.clear();
  screen->hide();
  screen->destroy();
  screen = nullptr;
}

void tellHud(void (HudPanel::*changed)()) {
  const auto all = BaseScreenUI::panels;
  for (const Ref<View>& panel : all)
    if (auto* one = dynamic_cast<HudPanel*>(panel.get()))
      guarded("telling the main screen", [&] { (one->*changed)(); });
}
