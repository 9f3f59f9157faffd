#include "core/Items.h"
#include "core/Numbers.h"
#include "core/ServerTime.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "data/shop/TextData_CashShop.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/ItemPictures.h"
#include "ui/dialogs/QuestionWindow.h"
#include "ui/dialogs/ResultDialogs.h"

using Type = ConfirmManager2::Confirm2UIType;

namespace {
constexpr int64_t highestPrice = 2'000'000'000;
constexpr int lowestPrice = 100;

std::string timeLeft(uint32_t seconds) {
  const uint32_t days = seconds / 86400, hours = seconds / 3600 % 24, minutes = seconds / 60 % 60;
  if (days) return fmt::format("{}일{:02}시 남음", days, hours);
  if (hours) return fmt::format("{:02}시{:02}분 남음", hours, minutes);
  return fmt::format("{:02}분{:02}초 남음", minutes, seconds % 60);
}
std::optional<CostType> currencyOf(int priceType) {
  switch (priceType) {
    case 0: return CostType::Coin;
    case 1: return CostType::Dia;
    case 7: return CostType::Mileage;
    default: return {};
  }
}
std::string gainOf(const _TextData_CashShop& product) {
  std::string gain;
  if (product.iCashShop_GainDia > 0) gain += "다이아몬드 : " + grouped(product.iCashShop_GainDia) + "개\n";
  if (product.iCashShop_GainCoin > 0) gain += "엽전 : " + std::to_string(product.iCashShop_GainCoin) + "냥\n";
  if (product.iCashShop_ExplainType) gain += product.strCashShop_Explain;
  if (product.iCashShop_GainMileage > 0) gain += "마일리지 : " + std::to_string(product.iCashShop_GainMileage);
  return gain;
}
}  // namespace

// --- one of the player's items goes to the exchange

void ConfirmManager2::SetConfirm_Exchange(uint64_t unique, Delegate_Confirm2Receive_Exchange dele) {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  const _TextData_ItemInfo_New* row = item ? TextDataHolder::GetTextData_ItemInfo().find(item->index) : nullptr;
  if (!row) return leave();  // whoever asks has shown the dialog already
  begin(Type::Exchange, 1, "아이템 거래소 등록", ExchangeContainer);
  const bool counted = row->iItem_EquipType != 0;
  for (Widget& step : Button_Type1_ExchangeAdd) enableOlder(step, counted);
  CountInput.control().readOnly = !counted;
  setOrHide(Text_ExchangeItemCnt, counted ? std::to_string(item->qtx) : "");
  Text_ExchangeItemName = !counted && item->reinforcement >= 1
                              ? "+" + std::to_string(item->reinforcement) + " " + row->strItem_Name
                              : row->strItem_Name;
  ui::showItem(ItemIcon_Exchange.object(), {item->index, false, 0, {}});
  ownedCnt = item->qtx;
  exchangePrice = 0;
  exchangeWorld = exchange::worldTab();
  showExchange(1);
  EachPriceInput = "";
  Text_TotalPrice = "0";
  enableOlder(Button_Type1_Confirm, false);
  Text_ExchangeExplain = std::string(
                             "총 판매 금액이 100다이아 부터 등록 가능합니다.\n판매 시<color=#ff0000> 2%</color>의 "
                             "거래소 수수료와 <color=#ff0000>") +
                         (exchangeWorld ? "월드성 세율" : "점령지 세율") +
                         "</color>을 제외한 금액을 수령할수 있습니다.";
  Receive = [this, dele](bool confirmed) {
    if (dele) dele(confirmed, int(exchangeCnt), int(exchangePrice));
  };
}

int64_t ConfirmManager2::exchangeLimit() const {
  const bool tooMuch = exchangePrice > 0 && exchangePrice * ownedCnt > highestPrice;
  return tooMuch ? highestPrice / exchangePrice : ownedCnt;
}
void ConfirmManager2::showExchange(int64_t count) {
  exchangeCnt = std::max<int64_t>(1, std::min(count, exchangeLimit()));
  CountInput.setQuietly(std::to_string(exchangeCnt));
  const double each = double(exchangePrice) / double(exchangeCnt);
  Text_TotalPrice = each < 1 ? fmt::format("{:.3f}", each) : formatNumber(each);
}
void ConfirmManager2::ExchangeCntAdd(int add) { showExchange(add == 1000 ? ownedCnt : exchangeCnt + add); }
// What is no number leaves the values as they were, and shows them again.
void ConfirmManager2::ExchangeCntInput() { showExchange(wholeNumber(CountInput.text()).value_or(exchangeCnt)); }
void ConfirmManager2::ExchangeEachPriceInput() {
  exchangePrice = std::clamp<int64_t>(wholeNumber(EachPriceInput.text()).value_or(exchangePrice), 0, highestPrice);
  showExchange(std::min<int64_t>(exchangeCnt, ownedCnt));
  enableOlder(Button_Type1_Confirm, exchangePrice >= 1);
  EachPriceInput.setQuietly(grouped(exchangePrice));
}

// Asks for the fee first; this dialog waits below.
void ConfirmManager2::registerItem() {
  auto& fee = olderDialog<ConfirmManager>();
  if (exchangePrice < lowestPrice)
    return fee.SetConfirm(0, "총 판매가격 100다이아 이상부터 등록 가능합니다.", {});
  const auto& define = TextDataHolder::GetTextData_Define();
  const int division = define.number("iExchange_DivisionValue", 100);
  const int64_t worldFee = division ? exchangePrice / division * define.number("iExchange_MultiplicationValue", 8) : 0;
  const CostType type = exchangeWorld ? CostType::MarkOfHonor : CostType::Coin;
  fee.SetConfirm_Cost(
      1, "등록 가격", exchangeWorld ? worldFee : 5000, held(type),
      [this, registering = question_](bool sure) {
        if (sure && registering == question_) answer(Receive, true);  // a quest may have been offered meanwhile
      },
      "해당 아이템을 등록 하시겠습니까?", exchangeWorld ? "보유 명예증표" : "보유 엽전", type);
}

// --- a product of the shop

void ConfirmManager2::SetConfirm_CashShop(const ShopOffer& offer, Delegate_Confirm2Receive_CashShop dele) {
  const _TextData_CashShop* row = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.find(offer.Index);
  const auto currency = row ? currencyOf(row->iCashShop_PriceType) : std::nullopt;
  if (!currency) return dele ? dele(false, iBuyCnt) : void();
  begin(Type::CashShop, 1, "상품정보", CashShopContainer);
  Receive = [this, dele](bool confirmed) {
    if (dele) dele(confirmed, iBuyCnt);
  };
  _SInfo = row;
  paidIn = *currency;
  EachPrice = offer.price;
  alreadyBought = offer.bought;

  const bool priced = row->iCashShop_GoodsType == 0;
  PriceCon.shown(priced);
  if (!priced) SetSize(50);
  static const std::map<CostType, const char*> owned{
      {CostType::Coin, "보유 엽전"}, {CostType::Dia, "보유 다이아"}, {CostType::Mileage, "보유 마일리지"}};
  Text_MyGoodsT = owned.at(paidIn);
  Text_MyGoods = grouped(held(paidIn));
  for (Widget* purse : {&Image_PriceGoods, &Image_MyGoods}) purse->sprite(icon(paidIn));

  CashShopInfoCon.sprite(row->iCashShop_Tab ? "Menu_00" : "Menu_01");
  IconContainer.sprite(row->strCashShop_Sprite);
  Text_Name = row->strCashShop_Name;
  Text_LimitCnt = offer.limitCount;
  Text_LimitLv = offer.limitLevel;
  Text_Price = offer.priceText;
  Text_Sale = offer.saleText;
  Image_PriceIcon.shown(offer.priceIcon);
  Image_PriceIcon.sprite(icon(paidIn));

  Text_Gain = brokenLines(gainOf(*row));
  saleOver = false;
  showSale(offer);
  SetBuyCnt(1);
}

void ConfirmManager2::showSale(const ShopOffer& offer) {
  bSale = offer.saleEnds.has_value();
  Image_Sale.shown(bSale);
  Text_Price.textColor(bSale ? Color{1, 0, 0, 1} : colors::white);
  const uint32_t ends = bSale ? *offer.saleEnds : _SInfo->uSaleEndTimestamp;
  Image_TimeBg.shown(bSale ? offer.timeShown : ends != 0);
  if (Image_TimeBg.shown()) SetTime(ends);
}

void ConfirmManager2::InputBuyCnt() {
  SetBuyCnt(int(std::clamp<int64_t>(wholeNumber(CashShopCountInput.text()).value_or(0), 0, 10)));
}
void ConfirmManager2::SetBuyCnt(int cnt) {
  if (!_SInfo) return;
  iBuyCnt = std::clamp(cnt, 1, 10);
  if (_SInfo->iCashShop_LimitCnt > 0 && alreadyBought >= 0)
    iBuyCnt = std::min(iBuyCnt, _SInfo->iCashShop_LimitCnt - alreadyBought);
  if (iBuyCnt < 1) return leave();
  CashShopCountInput.setQuietly(std::to_string(iBuyCnt));
  const int64_t total = int64_t(EachPrice) * iBuyCnt;
  Text_PriceGoods = grouped(total);
  const bool enough = held(paidIn) >= total;
  bGoodsCheck = enough && !saleOver;
  Text_MyGoods.textColor(enough ? colors::white : Color{1, 0, 0, 1});
  enableOlder(Button_Type1_Confirm, bGoodsCheck);
}

void ConfirmManager2::SetTime(uint32_t uLimitT) {
  uLimitTime = uLimitT;
  cancelCalls("TimeProcess");
  callEvery("TimeProcess", 1, 1, [this] { TimeProcess(); });
  TimeProcess();
}
void ConfirmManager2::TimeProcess() {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  if (now >= uLimitTime) return TimeOff();
  Text_RemainT = timeLeft(uLimitTime - now);
}
void ConfirmManager2::TimeOff() {
  cancelCalls("TimeProcess");
  saleOver = true;
  bGoodsCheck = false;
  enableOlder(Button_Type1_Confirm, false);
  Text_RemainT = bSale ? "판매종료" : "할인 판매종료";
}
