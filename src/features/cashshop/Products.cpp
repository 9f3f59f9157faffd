#include "features/cashshop/Products.h"

#include "core/Costs.h"
#include "core/Icons.h"
#include "core/Player.h"
#include "core/ServerTime.h"
#include "core/Texts.h"

namespace {
using namespace cashshop;
State<OrderedMap<int, Discount>> discounts = fresh;

bool isOver(uint32_t end) { return end != 0 && end <= GameMain::GetTImestampNowRealTime(); }
std::string word(std::initializer_list<const char*> keys, int number) {
  return number >= 1 && size_t(number) <= keys.size() ? tr(keys.begin()[number - 1]) : "";
}
}  // namespace

State<std::multimap<int, Payment>> cashshop::inStore = freshPerAccount;
std::chrono::sys_days cashshop::today() {
  return std::chrono::floor<std::chrono::days>(GameMain::GetDateTime_ByKor(GameMain::GetTImestampNowRealTime()));
}

const Product* cashshop::productOf(int index) {
  return TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.find(index);
}
bool cashshop::isDraw(const Product& product) {
  return product.iCashShop_GoodsType >= 1 && product.iCashShop_GoodsType <= 4;
}
bool cashshop::isTransfer(const Product& product) {
  return TextDataHolder::GetTextData_CashShop().m_ServerMapping.contains(product.iCashShop_Index);
}

bool cashshop::isForMoney(const Product& product) {
  return product.iCashShop_PriceType == int(enum_CoinType::REAL_MONEY);
}
enum_CostType cashshop::paidIn(const Product& product) {
  switch (enum_CoinType(product.iCashShop_PriceType)) {
    case enum_CoinType::Coin: return enum_CostType::Coin;
    case enum_CoinType::Pay_Dia:
    case enum_CoinType::Free_Dia: return enum_CostType::Gold;
    case enum_CoinType::Mileage: return enum_CostType::Mileage;
    default: return enum_CostType::Null;
  }
}
Sprite cashshop::priceSprite(const Product& product) {
  if (isForMoney(product)) return UIManager::GetSprite("Icon_Money_Won", AtlasType::BundleIconAtlas);
  return UIManager::GetSprite_Goods(enum_CoinType(product.iCashShop_PriceType), 0);
}
int64_t cashshop::held(const Product& product) { return UIManager::GetValueOfPriceType(paidIn(product)); }

void cashshop::takeDiscounts(std::span<const CashShopInfo> told) {
  discounts.clear();
  for (const CashShopInfo& one : told)
    if (one.CSIDX != 0) discounts.set(one.CSIDX, {std::min<int>(one.byVar, 100), one.uSaleEndTimestamp});
}
Discount cashshop::discountOf(const Product& product) {
  const Discount discount = discounts.get(product.iCashShop_Index);
  return isForMoney(product) || isOver(discount.ends) ? Discount{} : discount;
}
int64_t cashshop::unitPrice(const Product& product) {
  return int64_t(product.iCashShop_Price_PlayStore) * (100 - discountOf(product).percent) / 100;
}
bool cashshop::saleIsOver(const Product& product) { return isOver(product.uSaleEndTimestamp); }

std::optional<Limit> cashshop::limitOf(const Product& product) {
  const int scope = product.iCashShop_LimitCost_Type, period = product.iCashShop_LimitTime_Type,
            most = product.iCashShop_LimitCnt;
  if (scope == 0 || (period == 0 && most == 0)) return {};
  const int bought = TextDataHolder::GetTextData_CashShop().dic_LimitItem.get(product.iCashShop_Index);
  std::string whose = word({"SYSTEM.BASIC.ID", "SYSTEM.BASIC.SERVER", "SYSTEM.BASIC.CHARACTER"}, scope);
  if (period != 0) whose += " " + word({"SYSTEM.BASIC.MONTH", "SYSTEM.BASIC.WEEK", "SYSTEM.BASIC.DAY"}, period);
  return Limit{std::min(bought, most), most, whose};
}
std::string cashshop::Limit::text() const { return fmt::format("{}({}/{})", whose, bought, most); }
int cashshop::mostToBuy(const Product& product) {
  const auto limit = limitOf(product);
  return limit ? std::clamp(limit->most - limit->bought, 1, mostAtOnce) : mostAtOnce;
}

Condition cashshop::conditionOf(const Product& product) {
  enum { Level = 1, Title = 4, StepUp = 5 };
  const int kind = product.iCashShop_LimitCondition_Type, value = product.iCashShop_LimitCondition_Value;
  if (kind == StepUp) {  // the server has the last word: the first step may have been bought long ago
    const Product* before = productOf(value);
    const bool bought = TextDataHolder::GetTextData_CashShop().dic_BuyList.get(value) > 0;
    return before && !bought ? Condition{before->strCashShop_Name + " 구매 후"} : Condition{};
  }
  if (!player::isHere() || value == 0 || (kind != Level && kind != Title)) return {};
  const int mine = kind == Level ? player::level() : player::title();
  if (value > 0 && mine < value)
    return {fmt::format("{} {} {}", tr("Ui.Login.Exp"), value, tr("SYSTEM.BASIC.MORE")), true};
  if (value < 0 && mine > -value)
    return {fmt::format("{} {} {}", tr("UI.CHARINFO.FAME"), -value, tr("SYSTEM.BASIC.LESS")), true};
  return {};
}
