// The store's other page: how many of a trader's products the player wants to have, and what he lacks of them.
#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "features/shop/ShopMessages.h"
#include "features/shop/UICon_Store.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/UICon_Confirm_TradeList.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

namespace {
using Product = _TextData_NPCShopInfo_New;
const Product& productOf(int index) {
  return TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.at(index);
}
bool canHaveTarget(const Product& product) { return product.iNPCShop_Type == 0 || product.iNPCShop_Type == 2; }
}  // namespace

void ListItem_AutoShop::onBuilt() {
  constexpr int most = 9999;
  slider.range(0, most, true);
  slider.onChange([this](float value) {
    Text_CurValue = int(value);
    above<UICon_Store>(*this).AutoShopValueChange(int(DataKey), int(value));
  });
}
void ListItem_AutoShop::SetListItem(const Product& TextData, int CurValue) {
  DataKey = TextData.iNPCShop_Index;
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(TextData.iNPCShop_ItemIndex);  // the store saw it
  Text_Name = item->GetName(TextData.bNPCShop_ItemBoundType);
  itemIcon_New->SetItemIcon(TextData.iNPCShop_ItemIndex, TextData.bNPCShop_ItemBoundType, 0);
  slider.setQuietly(float(CurValue));
  Text_CurValue = CurValue;
}
void ListItem_AutoShop::ClickValue(int Value) { slider.value(slider.value() + float(Value)); }
void ListItem_AutoShop::ClickMax() { slider.value(slider.control().maximum); }
void ListItem_AutoShop::ClickItem() {
  const Product& product = productOf(int(DataKey));
  UIManager::UIOpen_DetailItem(product.iNPCShop_ItemIndex, product.bNPCShop_ItemBoundType, 0,
                               enum_UICon_Item_DetailOpenType::BaseInfo);
}

void UICon_Store::askForTargets() {
  _Dic_AutoShopIndex.clear();
  for (int index : Lst_ShopIndex)
    if (canHaveTarget(productOf(index))) _Dic_AutoShopIndex[index] = 0;
  constexpr float buttons = 104;  // the room that they take from the list
  const bool any = !_Dic_AutoShopIndex.empty();
  for (Widget* button : {&_Button_AutoBuy, &_Button_AutoSetting}) button->shown(any);
  _infinitScroll_Shop->object().setOffsets({0, any ? buttons : 0}, {0, 0});
  showTargets();
  NetworkMain::RequestShopAutoList();
}
void UICon_Store::SetAutoShopIndex(std::span<const int32_t> products, std::span<const int32_t> counts) {
  for (size_t i = 0; i < products.size(); ++i)
    if (int* target = _Dic_AutoShopIndex.find(products[i])) *target = std::max(counts[i], 0);
  showTargets();
}
void UICon_Store::showTargets() {
  _Dic_ReadyChangeAutoShopIndex = _Dic_AutoShopIndex;
  Store_AutoBuySet.hide();
  Store_ItemList.show();
  _infinitScroll_Shop.refresh();
  const auto wanted = [](const auto& target) { return target.second > 0; };
  usable(_Button_AutoBuy, std::any_of(_Dic_AutoShopIndex.begin(), _Dic_AutoShopIndex.end(), wanted));
}

void UICon_Store::ClickAutoBuySetting() {
  _Dic_ReadyChangeAutoShopIndex = _Dic_AutoShopIndex;
  Store_ItemList.hide();
  Store_AutoBuySet.show();
  _infinitScroll_AutoShop.count(_Dic_AutoShopIndex.size());
}
void UICon_Store::AutoShopValueChange(int Shopindex, int Value) { _Dic_ReadyChangeAutoShopIndex[Shopindex] = Value; }
void UICon_Store::AutoBuyReset() {
  for (auto& [product, target] : _Dic_ReadyChangeAutoShopIndex) target = 0;
  _infinitScroll_AutoShop.refresh();
}

void UICon_Store::SetAutoShopList() {
  constexpr int places = 20;  // for products that have a target, and then for those that lose theirs
  std::vector<std::pair<int, int>> targets;
  for (const auto& one : _Dic_ReadyChangeAutoShopIndex) targets.push_back(one);
  const auto rank = [&](const auto& one) { return one.second > 0 ? 0 : _Dic_AutoShopIndex.at(one.first) > 0 ? 1 : 2; };
  std::stable_sort(targets.begin(), targets.end(), [&](const auto& a, const auto& b) { return rank(a) < rank(b); });
  if (targets.size() > places && targets[places].second > 0) return toast(tr("SYSTEM.ERROR.CANT_REGISTER"));
  std::vector<int> products, counts;
  for (const auto& [product, target] : targets) {
    products.push_back(product);
    counts.push_back(target);
  }
  NetworkMain::SetShopAutoList(OpenNpcFieldUnique, products, counts);
}
void UICon_Store::ChangeAutoShopList() {
  _Dic_AutoShopIndex = _Dic_ReadyChangeAutoShopIndex;
  showTargets();
}

void UICon_Store::ClickAutoBuyList() {
  if (UICon_Confirm_TradeList::openFor(enum_TradeListOpenType::NpcShop_Buy)) return;
  if (_Dic_AutoShopIndex.empty()) return toast(tr("UI.SHOP.ERROR.MSG.1"));
  ChangeShopState(true);
  DealContainerInit();
  bool hasEnough = false;
  for (const auto& [product, target] : _Dic_AutoShopIndex) {
    if (target < 1 || !paidAlike(product)) continue;  // another currency has its turn when these are bought
    const int item = productOf(product).iNPCShop_ItemIndex, lacking = target - GameMain::GetItemInvenCnt(item, false);
    hasEnough |= lacking < 1;
    const bool pilesUp = TextDataHolder::GetTextData_ItemInfo().find(item)->iItem_OverlapMaxCnt > 1;
    for (int left = lacking; left > 0; left = pilesUp ? 0 : left - 1) {
      const size_t before = deal_.size();
      listToBuy(product, left);
      if (deal_.size() == before) break;
    }
  }
  if (hasEnough) toast(tr("UI.NPC_SHOP.AUTO_BUY.OVER"));
}
