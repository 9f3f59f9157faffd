#include "features/upgrade/older/UpgradeCon_OptionTrade.h"

#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/upgrade/options/OptionChange.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"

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
  const bool canChange = GameMain::money >= price && _ListItem_EnchantMaterial->unique() != 0;
  usable(_Image_OptionBtn, canChange || GameMain::optionOffer.item != 0);  // what he has paid for he may see
}
void UpgradeCon_OptionTrade::ConfirmOpen() { UIManager::Confirm_OptionTrade(); }
