#include "features/clones/UICon_Clone.h"

#include "core/Clones.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/clones/CloneMessages.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/UICon_ConfirmWin_Cost.h"

SCREEN(UICon_Clone, UICon_Clone, Full, UIMiddle, 0)

void UICon_Clone::OpenBy(uint64_t, int, bool) { NetworkProcess::GetCloneInfo(true); }

void UICon_Clone::fill() {
  pick(0, 0);
  NetworkProcess::GetCloneInventoryInfo();
}

void UICon_Clone::refresh() {
  drawSlots();
  _Control_Clone_Info->CloneInfoUpdate();
}

void UICon_Clone::drawSlots() {
  for (size_t slot = 0; slot < _SubTabList.size(); ++slot) {
    _SubTabList[slot].SetTabInfo(int(slot), slot < GameMain::_Dic_CloneInfo.size());
    _SubTabList[slot].ActiveTab(slot_);
  }
}

void UICon_Clone::pick(int tab, int slot) {
  tab_ = tab, slot_ = slot;
  drawSlots();
  for (size_t i = 0; i < _MainTabs.size(); ++i) _MainTabs[i].SetActive(int(i), int(i) == tab);
  _Control_Clone_Info->setActive(tab == 0);
  _Control_Clone_Setting->setActive(tab == 1);
  if (tab == 0)
    _Control_Clone_Info->Open(slot);
  else
    _Control_Clone_Setting->Open(slot);
}

void CloneMainTab::SetActive(int tab, bool chosen) {
  _TabNameText = tr("UI.CLONE.MAIN_TAB_" + std::to_string(tab));
  UIManager::SetTextColor(chosen ? enum_TextColor::Yellow : enum_TextColor::Gray, _TabNameText);
  _SelectedObejct.shown(chosen);
}

void CloneSubTab::SetTabInfo(int slot, bool open) {
  _TabIndex = slot;
  _TabNameText = tr("UI.CLONE.SUB_TAB", {{"<INDEX>", std::to_string(slot + 1)}});
  _LockCon.shown(!open);
}
void CloneSubTab::ActiveTab(int chosen) {
  const bool mine = chosen == _TabIndex && !_LockCon.shown();
  UIManager::SetTextColor(mine ? enum_TextColor::Yellow : enum_TextColor::Gray, _TabNameText);
  _SelectedObject.shown(mine);
}

void CloneSubTab::ClickTab() {
  if (!_LockCon.shown()) return above<UICon_Clone>(*this).ClickSubTab(_TabIndex);
  constexpr int slotItem = 6302;
  const auto* item = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(slotItem);
  if (!item) return;
  UIManager::ConfirmWin_CostUserType(UserCost::CostType, tr("UI.CLONE.SLOT_ADD"),
                                     tr("UI.CONFIRM_COST_USER_TYPE.COST", {{"<ITEM_NAME>", item->GetName(false)}}),
                                     Asker(*this).hears([](bool yes) {
                                       if (yes) NetworkProcess::GetCloneAdd();
                                     }),
                                     item->strItem_Sprite, 1, slotItem, "알림");
}
