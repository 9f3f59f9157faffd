#include "features/events/older/Sales.h"

#include "core/Events.h"
#include "core/TimeTexts.h"
#include "features/events/older/EventUIContainer.h"
#include "features/mainscreen/older/PlayUIManager.h"

void ListItem_Event_DiscountSales::show(const cashshop::Product& product) {
  const cashshop::Discount discount = cashshop::discountOf(product);
  DataKey = product.iCashShop_Index;
  Text_Name = product.strCashShop_Name;
  Image_Icon.sprite(product.strCashShop_Sprite);
  Image_PriceIcon.sprite(cashshop::priceSprite(product).name);
  Text_Sale = fmt::format("-{}%", discount.percent);
  Text_Price = grouped(cashshop::unitPrice(product));
  Text_Price.textColor({1, 0, 0, 1});
  countdown(
      Text_RemainT, discount.ends,
      [this] {
        if (activeInScene()) above<EventUIContainer>(*this).refresh();
      },
      [](uint32_t left) { return "할인 종료까지 " + durationText(left); });
}
void ListItem_Event_DiscountSales::ClickListItem() {
  PlayUIManager::GetCashShopInfo(cashshop::productOf(int(DataKey))->iCashShop_Tab);
}

std::vector<int> DiscountSalesCon::sales() {
  std::vector<int> all;
  for (const auto& [index, product] : TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop)
    if (const auto discount = cashshop::discountOf(product); discount.percent > 0 && discount.ends != 0)
      all.push_back(index);
  return all;
}
void DiscountSalesCon::onBuilt() {
  ListItem_Event_DiscountSales.fill([this](auto& row, int i) { row.show(*cashshop::productOf(sales_[size_t(i)])); });
}
void DiscountSalesCon::fill() {
  sales_ = sales();
  ListItem_Event_DiscountSales.keep(sales_.size());
}

bool FirstPaymentCon::hasPaid() {
  const EventData_1* const payments = GameMain::dic_Event.find(enum_EventData::AccumulatePayment);
  return payments && payments->iVar1 > 0;
}
void FirstPaymentCon::ClickGoShop() { PlayUIManager::GetCashShopInfo(4); }
