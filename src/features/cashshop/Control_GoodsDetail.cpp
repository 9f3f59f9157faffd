#include "features/cashshop/Control_GoodsDetail.h"

#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "engine/services/Payments.h"
#include "features/cashshop/CashShopMessages.h"
#include "features/draws/Draws.h"
#include "ui/Helpers.h"

using namespace cashshop;

namespace {
// The store tells the operator, and he sends the purchase like any other.
Routine payInStore(const Product* product) {
  const int index = product->iCashShop_Index;
  const auto limit = limitOf(*product);
  const int number = (limit ? limit->bought : 0) + int(inStore.count(index)) + 1;
  inStore.emplace(index, Payment{number});
  const Later<Answer> paying =
      Services::get<Payments>().pay(TextDataHolder::GetTextData_CashShop().storeCode(*product));
  co_await paying;
  if (paying.get().outcome != Answer::Done) inStore.extract(index);
  if (paying.get().outcome == Answer::Failed) toast(tr("SYSTEM.BASIC.BUY.FAIL"));
}
}  // namespace

void Control_GoodsDetail::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] {
    if (_CSInfo) SetCnt();
  });
}
void Control_GoodsDetail::Open(const Product& product) {
  _CSInfo = &product;
  Open();
  Text_TitleName = product.strCashShop_Name;
  Text_Name = product.strCashShop_Name;
  IconContainer.sprite(product.strCashShop_Sprite);
  const auto limit = limitOf(product);
  Text_LimitCnt = limit ? limit->text() : "";
  Text_Warning.shown(isDraw(product));
  Go_Texts0.shown(product.strCashShop_Explain != "0");
  Text_Expain = brokenLines(product.strCashShop_Explain);
  Image_PriceIcon0.sprite(priceSprite(product).name);
  Image_PriceIcon0.shown(!isForMoney(product));
  Count.shown(!isForMoney(product));
  goods_ = contentsOf(product);
  InfinitScroll.fill([this](ListItem_GoodsDetail& row, int place) { row.show(goods_[size_t(place)]); });
  InfinitScroll.count(goods_.size());
  _Count = 1;
  showDiscount();
}
void Control_GoodsDetail::Close() {
  if (activeSelf()) UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // of what it holds
  UICon::Close();
}
void Control_GoodsDetail::showDiscount() {
  const Discount discount = discountOf(*_CSInfo);
  const std::string off = fmt::format("-{}%", discount.percent);
  Image_Sale.shown(discount.percent > 0);
  stopCountdown(Text_Sale);
  Text_Sale = off;
  if (discount.ends != 0)  // maybe while the player still thinks it over
    countdown(
        Text_Sale, discount.ends, [this] { showDiscount(); }, [off](uint32_t) { return off; });
  SetCnt();
}

void Control_GoodsDetail::SetCnt() {
  const int64_t price = unitPrice(*_CSInfo) * _Count;
  Text_Count = _Count;
  Text_Price = grouped(price);
  Text_MyMoney = grouped(held(*_CSInfo));
  UIManager::SetTextColor(price > held(*_CSInfo) ? enum_TextColor::Red : enum_TextColor::White, Text_MyMoney);
}
void Control_GoodsDetail::CountPlus(int more) {
  const int most = mostToBuy(*_CSInfo);
  if (_Count + more > most) toast(tr(most == mostAtOnce ? "UI.CASHSHOP.ERROR.MSG.4" : "UI.CASHSHOP.ERROR.MSG.5"));
  _Count = std::min(_Count + more, most);
  SetCnt();
}
void Control_GoodsDetail::CountMonus() {
  _Count = std::max(_Count - 1, 1);
  SetCnt();
}
void Control_GoodsDetail::CountInit() {
  _Count = 1;
  SetCnt();
}

void Control_GoodsDetail::ClickBuy() {
  if (!buy(*_CSInfo, _Count)) Close();  // otherwise the answer closes it
}
bool cashshop::buy(const Product& product, int count) {
  const auto limit = limitOf(product);
  if (limit && limit->reached()) {
    toast(tr("UI.CASHSHOP.ERROR.MSG.1"));
  } else if (isForMoney(product) && saleIsOver(product)) {  // the store would take it all the same
    toast(tr("UI.CASHSHOP.ERROR.MSG.3"));
  } else if (limit && limit->bought + int(inStore.count(product.iCashShop_Index)) >= limit->most) {
    toast(tr("SYSTEM.BASIC.BUYING"));  // he would pay for what he can't have
  } else if (isForMoney(product)) {
    UIManager::instance->start(payInStore(&product));
  } else if (held(product) < unitPrice(product) * count) {
    const bool diamonds = paidIn(product) == enum_CostType::Gold;
    toast(diamonds ? tr("UI.CASHSHOP.ERROR.MSG.6")
                   : tr("SYSTEM.ERROR.NOTENOUGHT", {{"<COST>", UIManager::GetName_Goods(paidIn(product))}}));
  } else {
    isDraw(product) ? draws::buy(product.iCashShop_Index, count)
                    : NetworkMain::BuyCashShop(product.iCashShop_Index, count);
    return true;
  }
  return false;
}
