#include "features/inventory/UICon_ConfirmWin_SelectItemBox.h"

#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SelectBoxInfo.h"
#include "features/inventory/UseItem.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/Reward.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

WINDOW(UICon_ConfirmWin_SelectItemBox, UICon_ConfirmWin_SelectItemBox, Small, UIHigh, 0)

void UICon_ConfirmWin_SelectItemBox::onBuilt() {
  Content.fill([this](ListItem_Item_S& cell, int i) {
    const Choice& choice = choices_.at(size_t(i));
    ui::showReward(*cell.itemIcon, Reward::item(choice.item, choice.count, choice.bound));
    cell.Image_Selected.shown(i == chosen_);
  });
}

void UICon_ConfirmWin_SelectItemBox::Set(uint64_t unique, int i32Count) {
  const GameMain::Owned box = GameMain::owned(unique);
  const auto* row =
      box ? TextDataHolder::GetTextData_SelectBoxInfo().m_dicTextData_SelectBoxInfo.find(box.row->iSpecialIndex)
          : nullptr;
  if (!row) return Close();
  box_ = unique;
  count_ = i32Count;
  choices_.clear();
  for (size_t i = 0; i < row->_List_i32_ItemIndex.size(); ++i)
    choices_.push_back(
        {row->_List_i32_ItemIndex[i], row->_List_i32_ItemBounType.at(i) != 0, row->_List_i32_ItemCount.at(i)});
  Open();
  choose(-1);
  Content.count(choices_.size());
}

void UICon_ConfirmWin_SelectItemBox::choose(int number) {
  chosen_ = number;
  for (Widget* button : {&_Button_Confirm, &_Button_ItemDetail}) usable(*button, number >= 0);
  _Text_ItemName = number < 0 ? tr("UI.SELECTITEMBOX.SELECTNOTICE")
                              : TextDataHolder::GetTextData_ItemInfo().GetItemName(
                                    choices_.at(size_t(number)).item, choices_.at(size_t(number)).bound, 0, true);
  Content.refresh();
}
void UICon_ConfirmWin_SelectItemBox::ClickListItem(SceneObject& row) { choose(row.get<ListItem>()->ListArr); }

void UICon_ConfirmWin_SelectItemBox::ClickDetailOpen() {
  const Choice& choice = choices_.at(size_t(chosen_));
  UIManager::UIOpen_DetailItem(choice.item, choice.bound, 0, enum_UICon_Item_DetailOpenType::BaseInfo);
}
void UICon_ConfirmWin_SelectItemBox::ClickConfirm() {
  const int item = choices_.at(size_t(chosen_)).item;
  Log::log("아이템 선택창 선택 :{} / {}", item, count_);
  NetworkProcess::SendItemUse_New({.unique = box_, .count = count_, .selected = item});
}
void UICon_ConfirmWin_SelectItemBox::ClickCancle() {
  Log::log("아이템 선택창 취소");
  Close();
}
void UICon_ConfirmWin_SelectItemBox::OnItemsChanged() {
  count_ = std::min(count_, GameMain::inventoryItems_New.get(box_).qtx);
  if (count_ < 1) Close();
}
