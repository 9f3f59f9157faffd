#include "core/Shops.h"

#include "core/Capacity.h"
#include "core/Castles.h"
#include "core/Costs.h"
#include "core/Items.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "net/packets/Shared.h"

namespace {
using Product = _TextData_NPCShopInfo_New;
const Product* productOf(int index) {
  return TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.find(index);
}
bool paidIn(const Product& product, enum_CoinType kind) { return product.iNPCShop_PriceType == int(kind); }
}  // namespace

int64_t shop::unitPrice(const Product& product) {
  const int tax = paidIn(product, enum_CoinType::Coin) ? GameMain::iTax_NpcShop : 0;
  return product.iNPCShop_Price + int64_t(product.iNPCShop_Price) * tax / 100;
}
int64_t shop::held(const Product& product) {
  if (paidIn(product, enum_CoinType::Item)) return GameMain::GetInvenItemCount(product.iNPCShop_PriceIndex);
  if (paidIn(product, enum_CoinType::Mileage)) return GameMain::mileage;
  return UIManager::GetValueOfPriceType(TextData_NPCShopInfo::GetCostType(product.iNPCShop_PriceType));
}
Sprite shop::priceSprite(const Product& product) {
  if (paidIn(product, enum_CoinType::Item) || paidIn(product, enum_CoinType::Mileage))
    return UIManager::GetSprite_Goods(enum_CoinType(product.iNPCShop_PriceType), product.iNPCShop_PriceIndex);
  return UIManager::GetSprite_Goods(TextData_NPCShopInfo::GetCostType(product.iNPCShop_PriceType));
}
std::string shop::priceName(const Product& product) {
  if (paidIn(product, enum_CoinType::Mileage)) return UIManager::GetName_Goods(enum_CostType::Mileage);
  const auto* item = paidIn(product, enum_CoinType::Item)
                         ? TextDataHolder::GetTextData_ItemInfo().find(product.iNPCShop_PriceIndex)
                         : nullptr;
  return item ? item->GetName(false)
              : UIManager::GetName_Goods(TextData_NPCShopInfo::GetCostType(product.iNPCShop_PriceType));
}

int shop::mostToBuy(int product, const Listed& others, bool unburdened) {
  const Product* row = productOf(product);
  const auto* item = row ? TextDataHolder::GetTextData_ItemInfo().find(row->iNPCShop_ItemIndex) : nullptr;
  if (!item) return -1;
  return std::max(
      std::min({GameMain::GetMaxNum_BaseOnLimit(product), GameMain::GetMaxNum_BaseOnMoney(product, others.price),
                GameMain::GetMaxNum_BaseOnWeight(float(item->iItem_Weight), others.weight, unburdened)}),
      0);
}

void shop::takeLimits(std::span<const NpcShopInfo_Limit> bought) {
  auto& limits = GameMain::dic_NpcShopInfo_Limit;
  limits.clear();
  for (const auto& [index, product] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
    if (product.iCashShop_LimitCnt >= 1) limits[index] = 0;
  for (const NpcShopInfo_Limit& one : bought)
    if (int* count = limits.find(one.NSIDX)) *count = one.iBuyCount;
}

int GameMain::GetMaxNum_BaseOnMoney(int ProductId, int64_t ExceptionCoin) {
  const Product* product = productOf(ProductId);
  if (!product) return -1;
  const int64_t price = shop::unitPrice(*product), left = shop::held(*product) - ExceptionCoin;
  if (left <= 0) return 0;
  if (price <= 0) return unbounded;
  constexpr int64_t most = std::numeric_limits<int>::max();  // that the server reckons with
  const int64_t count = left / price;
  return int(count * price > most ? unbounded / price : count);
}

int GameMain::GetMaxNum_BaseOnLimit(int ProductId) {
  const Product* product = productOf(ProductId);
  if (!product) return -1;
  if (product->iCashShop_LimitType1 == 0 && product->iCashShop_LimitType2 == 0) return unbounded;
  const int* bought = dic_NpcShopInfo_Limit.find(ProductId);
  if (!bought) return Log::log("구매 한도 아이템이 등록 안되있나?{}", ProductId), 0;
  return product->iCashShop_LimitCnt - *bought;
}
