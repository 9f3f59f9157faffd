#include "features/cashshop/older/CashShopUIContainer.h"

#include "engine/scene/Scenes.h"
#include "features/cashshop/CashShopMessages.h"
#include "net/Handler.h"
#include "net/packets/Shops.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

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
