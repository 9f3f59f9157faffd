#include "features/cashshop/older/CashShopUIContainer.h"

#include "engine/scene/Scenes.h"
#include "features/cashshop/CashShopMessages.h"
#include "features/draws/Draws.h"
#include "net/Handler.h"
#include "net/packets/Shops.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
const TextData_CashShop& catalogue() { return TextDataHolder::GetTextData_CashShop(); }

// Whether a character can be taken to another server at the moment.
const net::Reply onTransfers(+[](const SP_Reply_StoreInfo& reply) {
  for (CashShopUIContainer* shop : Scenes::all<CashShopUIContainer>(false))
    shop->SetServerTab(reply.iReplyStoreInfo != 0);
});
}  // namespace

void CashShopUIContainer::fill() {
  UICon_CashShop::fill();
  Text_MainTab[transfers].hide();
  NetworkMain::SendServerMoveList();
}
void CashShopUIContainer::offer(const cashshop::Product& product) {
  const enum_CoinType money{product.iCashShop_PriceType};
  if (money != enum_CoinType::Coin && money != enum_CoinType::Pay_Dia && money != enum_CoinType::Mileage)
    return UICon_CashShop::offer(product);  // the older dialog knows no other
  const cashshop::Discount discount = cashshop::discountOf(product);
  const auto limit = cashshop::limitOf(product);
  ShopOffer terms{.Index = product.iCashShop_Index,
                  .price = int(cashshop::unitPrice(product)),
                  .limitCount = limit ? limit->text() : "",
                  .limitLevel = cashshop::conditionOf(product).text,
                  .priceText = grouped(cashshop::unitPrice(product)),
                  .saleText = fmt::format("-{}%", discount.percent),
                  .timeShown = discount.ends != 0,
                  .bought = limit ? limit->bought : -1};
  if (discount.percent > 0) terms.saleEnds = discount.ends;
  olderDialog<ConfirmManager2>().SetConfirm_CashShop(
      terms, Asker(*this).hears([index = terms.Index, draw = cashshop::isDraw(product)](bool confirmed, int count) {
        if (confirmed) draw ? draws::buy(index, count) : NetworkMain::BuyCashShop(index, count);
      }));
}
void CashShopUIContainer::CashShopTab(int tab) {
  if (tab == transfers) return NetworkMain::SendServerMoveInfo();
  NetworkMain::iCashShopTab = tab;
  ClickMainTab(tab);
}
void CashShopUIContainer::SetServerTab(bool sold) {
  const auto& products = catalogue().m_ServerMapping;
  Text_MainTab[transfers].shown(sold && std::any_of(products.begin(), products.end(), [](const auto& one) {
                                  const auto limit = cashshop::limitOf(*one.second);
                                  return !limit || !limit->reached();
                                }));
}
void CashShopUIContainer::ComingSoon() { tell(tr("SYSTEM.ERROR.Ready")); }

void NetworkMain::SendServerMoveList() { request(UILock::CashConfirm, CP_Request_StoreInfo{}); }
