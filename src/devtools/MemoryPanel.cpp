#include "devtools/MemoryPanel.h"

#include <fstream>

#include "core/Switches.h"
#include "devtools/ingame/UIManager_Debuing.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Device.h"
#include "startup/definitions/CharacterManage.h"
#include "ui/framework/UIManager.h"
#include "world/effects/GOPoolManager.h"
#include "world/objects/FieldObjectManage.h"

State<bool> UIManager::bMemoryActive = freshPerRun;

namespace {
constexpr int spare = 5;  // the cache is cut back to so many below the limit
State<Ref<MemoryPanel>> panel = freshPerRun;

double memoryUse() {  // MB; 0 where the system doesn't tell
  std::ifstream pages("/proc/self/statm");
  double all = 0, resident = 0;
  pages >> all >> resident;
  return resident * 4096 / (1 << 20);
}
void allowEffects(int more) {
  const Ref<GOPoolManager> effects = Scenes::findComponent<GOPoolManager>();
  if (effects) effects->MaxLive = size_t(std::max(int(effects->MaxLive) + more, 0));
}
void showOnMe(const char* effect) {
  if (Clickable* me = FieldObjectManage::me()) me->show(effect);
}
}  // namespace

void MemoryPanel::onEnabled() {
  cancelCalls("CheckMemory");
  callEvery("CheckMemory", 0, 1, [this] {
    const double all = memoryUse(), device = Services::get<Device>().facts().memory;
    MemoryText = fmt::format("Memory Use {:.0f}MB / {:.1f}GB", all, device / 1024);
    if (const auto effects = Scenes::findComponent<GOPoolManager>())
      EffectMaxCountText = fmt::format("{} / {}", effects->LiveCount(), effects->MaxLive);
  });
}
void MemoryPanel::LeftButtonClick() { allowEffects(-25); }
void MemoryPanel::RightButtonClick() { allowEffects(25); }
void MemoryPanel::ClickEff1() {
  for (int i = 0; i <= 100; ++i) ClickEff2();
}
void MemoryPanel::ClickEff2() { showOnMe("EFF_Coin"); }
void MemoryPanel::ClickEff3() { showOnMe("EFF_LVUP"); }

void MemoryPanel::PlusPC() { UIManager::PlusPC(); }
void MemoryPanel::MinusPC() { UIManager::MinusPC(); }

void UIManager::MemoryUIActive() {
  bMemoryActive = !bMemoryActive;
  if (!panel) {
    panel = SceneObject::create("MemoryPanel", UIParent.back().get()).add<MemoryPanel>();
  }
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
