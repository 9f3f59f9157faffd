#include "features/upgrade/older/OptionTrade_ArrayCon.h"

#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/upgrade/options/OptionChange.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"

WINDOW(UICon_Confirm_MultiOption, OptionTrade_ArrayCon, Small, UIHigh, 0)
OPENS(Confirm_OptionTrade, OptionTrade_ArrayCon, Open)
OPENS(Confirm_OptionTrade_Off, OptionTrade_ArrayCon, Temp_UIOff)

// --- the page

void UpgradeCon_OptionTrade::OptionSave(int iIndex) {
  if (std::erase(_List_SaveIndex, iIndex) == 0) {
    if (_List_SaveIndex.size() >= mostLocks) return;
    _List_SaveIndex.push_back(iIndex);
  }
  for (size_t i = 0; i < _ListItem_OptionSave.size(); ++i)
    _ListItem_OptionSave[i].Check_On_Off(std::count(_List_SaveIndex.begin(), _List_SaveIndex.end(), int(i)) > 0);
  const auto* material = _ListItem_EnchantMaterial->_ItemIcon->itemInfo;
  if (!material) return;
  const std::vector<int>* prices = material->dicItem_Stats.find(int(Item_Option::ITO_OptionTrade));
  const int price = prices && _List_SaveIndex.size() < prices->size() ? (*prices)[_List_SaveIndex.size()] : 0;
  showPrice(Text_Coin, price, GameMain::money);
  usable(_Image_OptionBtn, GameMain::money >= price && _ListItem_EnchantMaterial->unique() != 0);
}
void UpgradeCon_OptionTrade::ConfirmOpen() { UIManager::Confirm_OptionTrade(this); }
void UpgradeCon_OptionTrade::ConfirmmationRequest_Array(int iPlusType) {
  constexpr int firstChoice = 2;
  iChoiceType = iPlusType + firstChoice;
  NetworkProcess::SendStatChange_Choice(iChoiceType, _itemIcon_Equip->unique());
}

// --- the choice

void OptionTrade_ArrayCon::Open(Ref<UpgradeCon_OptionTrade> tab) {
  tab_ = std::move(tab);
  if (!tab_ || !GameMain::owned(tab_->_itemIcon_Equip->unique())) return Close();
  Open();
  iSaveIndex = iSaveArr = 0;
  ListClear();
  start(reveal());
}
void OptionTrade_ArrayCon::ListClear() {
  for (const auto& row : My_ListItem_Trade) row->hide();
  for (const auto& row : list_ArrayTrade) row->hide();
  for (Widgets* marks : {&list_SelectEffects, &list_Effects})
    for (Widget& mark : *marks) mark.hide();
  ButtonSet();
}
void OptionTrade_ArrayCon::ButtonSet() {
  usable(Button_Click, std::any_of(list_SelectEffects.begin(), list_SelectEffects.end(),
                                   [](const Widget& mark) { return mark.shown(); }));
}

void OptionTrade_ArrayCon::show(const ItemLiveData_New& item, const Children<ListItem_Trade>& rows, int set) {
  const std::vector<ui::UniqueOption> options = ui::uniqueOptions(item);
  for (size_t i = 0; i < 3; ++i) {
    const ui::UniqueOption option = i < options.size() ? options[i] : ui::UniqueOption{};
    ListItem_Trade& row = rows[size_t(std::max(set, 0)) * 3 + i];
    row.ListArr = set;
    row.Setting(option);
    row.iTransIndex = option.number;
    row._Obj_LockCon.hide();
    row.object().control->look = set % 2 ? "row" : "well";  // each result stands out from the next
  }
}
Routine OptionTrade_ArrayCon::reveal() {
  list_Effects[none].show();
  co_await seconds(0.15);
  list_Effects[none].hide();
  for (int set = 0; set < sets; ++set) {
    if (!tab_) co_return Close();
    const GameMain::Owned item = GameMain::owned(tab_->_itemIcon_Equip->unique());
    if (!item) co_return Close();
    if (set == 0) show(*item.item, My_ListItem_Trade, -1);
    const auto* types = tab_->dic_TempValue_Index.find(set);
    if (!types) continue;
    ItemLiveData_New changed = *item.item;  // as it would be
    changed.changeOptions((*types)[0] | (*types)[1] << 8 | (*types)[2] << 16);
    if (*types != std::array<uint32_t, 3>{}) {
      co_await seconds(0.1);
      list_Effects[size_t(set)].show();
      show(changed, list_ArrayTrade, set);
    }
    co_await seconds(0.15);
    list_Effects[size_t(set)].hide();
  }
}

void OptionTrade_ArrayCon::OptionSave(int set) {
  if (set < 0) return;
  iSaveIndex = iSaveArr = set;
  ClickEffect();
}
void OptionTrade_ArrayCon::ClickEffect() {
  for (Widget& mark : list_SelectEffects) mark.hide();
  list_SelectEffects[size_t(iSaveIndex < 0 ? none : iSaveIndex)].show();
  for (const auto& row : list_ArrayTrade) row->mark(row->activeSelf() && row->ListArr == iSaveIndex);
  ButtonSet();
}
void OptionTrade_ArrayCon::ClickConfirmation() {
  if (iSaveIndex < 0 || !tab_) return;
  if (tab_->dic_TempValue_Index.size() == 1) iSaveIndex = tab_->dic_TempValue_Index.keys()[0];
  for (size_t i = 0; i < tab_->Array_TempValue.size(); ++i)
    tab_->Array_TempValue[i] = list_ArrayTrade[size_t(iSaveIndex) * 3 + i].iTransIndex;
}
void OptionTrade_ArrayCon::ConfirmmationRequest_Array() {
  if (!tab_) return;
  if (tab_->dic_TempValue_Index.size() == 1 && iSaveArr >= 0) iSaveArr = 0;
  tab_->ConfirmmationRequest_Array(iSaveArr);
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
