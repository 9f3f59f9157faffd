#include "features/upgrade/options/OptionTrade_ArrayCon.h"

#include "core/Items.h"
#include "features/upgrade/options/OptionChange.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"

WINDOW(UICon_Confirm_MultiOption, OptionTrade_ArrayCon, Small, UIHigh, 0)
OPENS(Confirm_OptionTrade_Off, OptionTrade_ArrayCon, Temp_UIOff)

namespace {
void tell(const ItemLiveData_New& item, const Children<ListItem_Trade>& rows, int first) {
  const std::vector<ui::UniqueOption> options = ui::uniqueOptions(item);
  for (size_t i = 0; i < 3; ++i) {
    ListItem_Trade& row = rows[size_t(first) + i];
    row.Setting(i < options.size() ? options[i] : ui::UniqueOption{});
    row._Obj_LockCon.hide();
  }
}
}  // namespace

void OptionTrade_ArrayCon::fill() {
  iSaveIndex = iSaveArr = 0;
  ListClear();
  start(reveal());
}
void OptionTrade_ArrayCon::ListClear() {
  for (const auto& row : My_ListItem_Trade) row->hide();
  _Obj_NonOption.hide();
  for (Widgets* parts : {&list_SetCon, &list_SelectEffects, &list_Effects})
    for (Widget& part : *parts) part.hide();
  ButtonSet();
}
void OptionTrade_ArrayCon::ButtonSet() {
  usable(Button_Click, std::any_of(list_SelectEffects.begin(), list_SelectEffects.end(),
                                   [](const Widget& mark) { return mark.shown(); }));
}

Routine OptionTrade_ArrayCon::reveal() {
  const OptionOffer offer = GameMain::optionOffer;
  const GameMain::Owned item = GameMain::owned(offer.item);
  if (!item) co_return Close();
  const ItemLiveData_New now = *item.item;
  _itemIcon_Equip->SetItemIcon(now);
  list_Effects[none].show();
  co_await seconds(0.15);
  tell(now, My_ListItem_Trade, 0);
  _Obj_NonOption.shown(std::none_of(My_ListItem_Trade.begin(), My_ListItem_Trade.end(),
                                    [](const auto& row) { return row->activeSelf(); }));
  list_Effects[none].hide();
  for (const auto& [set, options] : offer.dic_TempValue_Index) {
    ItemLiveData_New changed = now;  // as it would be
    changed.changeOptions(options);
    co_await seconds(0.1);
    tell(changed, list_ArrayTrade, set * 3);
    list_SetCon[size_t(set)].show();
    list_Effects[size_t(set)].show();
    co_await seconds(0.15);
    list_Effects[size_t(set)].hide();
  }
}

void OptionTrade_ArrayCon::ClickEffect() {
  for (Widget& mark : list_SelectEffects) mark.hide();
  list_SelectEffects[size_t(iSaveIndex < 0 ? none : iSaveIndex)].show();
  ButtonSet();
}
void OptionTrade_ArrayCon::ClickConfirmation() { GameMain::optionOffer.chosen = iSaveIndex; }
void OptionTrade_ArrayCon::ConfirmmationRequest_Array() {
  constexpr int firstSet = 2;
  const OptionOffer& offer = GameMain::optionOffer;
  if (offer.item == 0) return;  // he has chosen already
  if (offer.dic_TempValue_Index.size() == 1 && iSaveArr >= 0) iSaveArr = 0;
  NetworkProcess::SendStatChange_Choice(firstSet + iSaveArr, offer.item);
}

void OptionTrade_ArrayCon::Temp_UIOff() {
  if (activeSelf()) start(leave());
}
Routine OptionTrade_ArrayCon::leave() {
  list_Effects[size_t(iSaveIndex < 0 ? none : iSaveIndex)].show();
  co_await seconds(0.3);
  Close();
}
void OptionTrade_ArrayCon::Close() {
  for (Widget& effect : list_Effects) effect.hide();
  UICon::Close();
}
