#include "features/cashshop/older/CashShopUIContainer.h"

#include "features/cashshop/CashShopMessages.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

namespace {
const TextData_CashShop& catalogue() { return TextDataHolder::GetTextData_CashShop(); }
}  // namespace

void CashShopUIContainer::fill() {
  UICon_CashShop::fill();
  SetFavorite();
  ServerChangeTab = tr("UI.Cashstore.MainTap_8");
  SetServerTab(true);
}
void CashShopUIContainer::SetFavorite() {
  std::vector<const cashshop::Product*> first;
  for (const auto& [index, product] : catalogue().m_dicTextData_CashShop)
    if (product.iCashShop_Tab == 0 && first.size() < Foverite_ListItem_CashShop.size()) first.push_back(&product);
  for (size_t i = 0; i < Foverite_ListItem_CashShop.size(); ++i) {
    Foverite_ListItem_CashShop[i].setActive(i < first.size());
    if (i < first.size()) Foverite_ListItem_CashShop[i].show(*first[i], false);
  }
}

void CashShopUIContainer::CashShopTab(int tab) {
  if (tab == transfers) return NetworkMain::SendServerMoveInfo();
  NetworkMain::iCashShopTab = tab;
  ClickMainTab(tab);
}
void CashShopUIContainer::SetServerTab(bool sold) {
  const auto& products = catalogue().m_ServerMapping;
  ServerChangeTab.shown(sold && std::any_of(products.begin(), products.end(), [](const auto& one) {
                          const auto limit = cashshop::limitOf(*one.second);
                          return !limit || !limit->reached();
                        }));
}
void CashShopUIContainer::ComingSoon() { tell(tr("SYSTEM.ERROR.Ready")); }
