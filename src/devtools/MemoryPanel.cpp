#include "devtools/MemoryPanel.h"

#include "core/Switches.h"
#include "devtools/ingame/UIManager_Debuing.h"
#include "startup/definitions/CharacterManage.h"
#include "ui/framework/UIManager.h"

State<bool> UIManager::bMemoryActive = freshPerRun;

namespace {
constexpr int spare = 5;  // the cache is cut back to so many below the limit
State<Ref<MemoryPanel>> panel = freshPerRun;
}  // namespace

void MemoryPanel::PlusPC() { UIManager::PlusPC(); }
void MemoryPanel::MinusPC() { UIManager::MinusPC(); }
void MemoryPanel::onFrame() { UIManager::MemoryUIUpdate(); }  // characters come and go

void UIManager::MemoryUIActive() {
  bMemoryActive = !bMemoryActive;
  if (!panel) panel = SceneObject::create("MemoryPanel", UIParent.back().get()).add<MemoryPanel>();
  panel->setActive(bMemoryActive);
  UIManager_Debuing::memoryPanelShown(bMemoryActive);
  MemoryUIUpdate();
}
void UIManager::MemoryUIUpdate() {
  if (!panel || !panel->activeSelf()) return;
  panel->PcCnt_Text =
      fmt::format("{} / {}", GameMain::pcManage.pcAnimList.size(), int(GameMain::PcInfoLimitedCnt_Total));
}
void UIManager::PlusPC() {
  GameMain::PcInfoManaged_Dic = ++GameMain::PcInfoLimitedCnt_Total - spare;
  MemoryUIUpdate();
}
void UIManager::MinusPC() {
  const int limit = GameMain::PcInfoLimitedCnt_Total - 1;
  GameMain::PcInfoLimitedCnt_Total = std::max(limit, 0);
  GameMain::PcInfoManaged_Dic = std::max(limit - spare, 0);
  MemoryUIUpdate();
}
