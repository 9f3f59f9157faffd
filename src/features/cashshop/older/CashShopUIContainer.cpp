#include "features/cashshop/older/CashShopUIContainer.h"

#include "features/cashshop/CashShopMessages.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

namespace {
const TextData_CashShop& catalogue() { return TextDataHolder::GetTextData_CashShop(); }
}  // namespace

void CashShopUIContainer::fill() {
  UICon_CashShop::fill();
  SetServerTab(true);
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
