#include "features/clones/UICon_QuickClone.h"

#include "core/Clones.h"
#include "core/ServerTime.h"
#include "features/clones/CloneMessages.h"
#include "features/clones/CloneTexts.h"
#include "ui/Helpers.h"

SCREEN(UICon_QuickClone, UICon_QuickClone, Small, UIMiddle, 0)

void UICon_QuickClone::OpenBy(uint64_t, int, bool) {
  if (activeSelf()) return Close();
  Open();
}

void UICon_QuickClone::fill() {
  QuickMenuSetting();
  NetworkProcess::GetCloneInfo(false);  // some may have come home since the last list
}
void UICon_QuickClone::QuickMenuSetting() {
  for (int slot = 0; size_t(slot) < _QuickCloneButtons.size(); ++slot)
    _QuickCloneButtons[size_t(slot)].SetListItem(slot);
  _Text_InvenCnt = tr("UI.CLONE.QUICK_INVEN_CNT") + bagText();
}
void UICon_QuickClone::ClickCloneUIOpen() { toast("준비 중인 기능입니다."); }
void QuickCloneButton::ClickCloneQuickSummon() { toast("준비 중인 기능입니다."); }

void QuickCloneButton::SetListItem(int slot) {
  _iCloneIndex = slot;
  const CloneInfo* clone = GameMain::_Dic_CloneInfo.find(slot);
  setActive(clone != nullptr);
  if (!clone) return stopCountdown(_Text_Time);
  _Text_Name = clone->strCloneName;
  if (const CloneSetting* setting = GameMain::_Dic_CloneSetting.find(slot)) {
    _Image_ClonePosition.sprite(roleIcon(roleOf(setting)));
    _Text_PresetNumber = setting->i32PresetNumber;
  }
  showState();
  countdown(
      _Text_Time, nextChange(*clone), [this] { showState(); }, longClock);
}

void QuickCloneButton::showState() {
  const CloneInfo* clone = GameMain::_Dic_CloneInfo.find(_iCloneIndex);
  if (!clone) return;
  const bool waits = cools(*clone) && GameMain::GetTImestampNowRealTime() < nextChange(*clone);
  const bool hunts = clone->eCloneSummonState == ENUM_CLONE_SUMMON_STATE_AUTO_HUNT;
  usable(_Image_CloneSummon, !waits);
  _Text_State = tr(waits   ? "UI.CLONE.QUICK_STATE_STOP"
                   : hunts ? "UI.CLONE.QUICK_STATE_CANCEL"
                           : "UI.CLONE.QUICK_STATE_SUMMON");
}

void QuickCloneButton::onFrame() {
  if (const CloneInfo* clone = GameMain::_Dic_CloneInfo.find(_iCloneIndex))
    showGauge(_Text_HP, _Image_HP, healthOf(*clone));
}
