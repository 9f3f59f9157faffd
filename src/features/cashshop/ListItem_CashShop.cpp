#include "features/cashshop/ListItem_CashShop.h"

#include "core/TimeTexts.h"
#include "features/cashshop/UICon_CashShop.h"
#include "ui/Helpers.h"

using namespace cashshop;

void ListItem_CashShop::show(const Product& product, bool refused) {
  DataKey = product.iCashShop_Index;
  Text_Name = product.strCashShop_Name;
  IconContainer.sprite(product.strCashShop_Sprite);
  Btn_Detail.shown(isDraw(product) || product.iCashShop_ExplainType != 0);
  Image_InActive.shown(refused);
  Go_LimitCon.hide();
  showLimits(product);
  showPrice(product);
  showEnd(product, refused);
}

void ListItem_CashShop::showLimits(const Product& product) {
  const Condition condition = conditionOf(product);
  if (condition.locks) lock(condition.text);
  if (!condition.text.empty()) {
    Text_LimitLv = condition.text;
    Go_LimitCon.show();
  }
  const auto limit = limitOf(product);
  LimitBg_Con.shown(bool(limit));
  if (limit) {
    Text_LimitCnt = limit->text();
    UIManager::SetTextColor(limit->reached() ? enum_TextColor::Red : enum_TextColor::White, Text_LimitCnt);
    if (limit->reached()) lock(tr("UI.Cashstore.Tag.PurchaseLimit"));
  }
}

void ListItem_CashShop::showPrice(const Product& product) {
  const Discount discount = discountOf(product);
  Image_Sale.shown(discount.percent > 0);
  Text_Sale = fmt::format("-{}%", discount.percent);
  Image_PriceIcon.sprite(priceSprite(product).name);
  Text_Price = grouped(unitPrice(product));
  UIManager::SetTextColor(discount.percent > 0 ? enum_TextColor::Red : enum_TextColor::White, Text_Price);

  BonusCon.shown(product.iCashShop_GainMileage > 0);
  Text_Mileage = tr("UI.CASHSHOP.MILEAGE.COLLECT", {{"#,##0", grouped(product.iCashShop_GainMileage)}});
}

// The discount ends first; then the row shows the end of the sale.
void ListItem_CashShop::showEnd(const Product& product, bool refused) {
  const Discount discount = discountOf(product);
  const bool discounted = discount.percent > 0 && discount.ends != 0;
  const uint32_t end = discounted ? discount.ends : product.uSaleEndTimestamp;
  Image_TimeBg.shown(end != 0);
  stopCountdown(Text_RemainT);
  if (saleIsOver(product)) {
    Text_RemainT = tr("UI.CASHSHOP.SELL.END");
    Image_InActive.show();
  } else if (end != 0) {
    const std::string caption = tr(discounted ? "UI.CASHSHOP.SALE.END.TIME" : "UI.CASHSHOP.SELL.END.TIME") + " ";
    countdown(
        Text_RemainT, end, [this, &product, refused] { show(product, refused); },
        [caption](uint32_t seconds) { return caption + durationText(seconds); });
  }
}
void ListItem_CashShop::lock(std::string_view reason) {
  Text_LimitLv = reason;
  Go_LimitCon.show();
  Image_InActive.show();
}

void ListItem_CashShop::ClickListItem() {
  if (Image_InActive.shown()) return toast(tr("UI.EXCHANGE.SELL.COUNT"));
  above<UICon_CashShop>(*this).choose(int(DataKey));
}
void ListItem_CashShop::ViewClick() { above<UICon_CashShop>(*this).showContents(int(DataKey)); }
