#include "features/death/older/RestoreUIContainer.h"

#include "net/Handler.h"
#include "net/packets/Rivals.h"
#include "ui/framework/OlderWindows.h"

void RestoreUIContainer::ClickTabBtn(RestoreType_New tab) {
  bRuby = tab == RestoreType_New::EXP;
  UICon_Restore::ClickTabBtn(tab);
}
void RestoreUIContainer::Toggle_CostChange(int coins) {
  UICon_Restore::Toggle_CostChange(coins || tab_ == RestoreType_New::ITEM);
}

namespace {
void redraw() {
  if (auto* window = older::shown<RestoreUIContainer>()) window->ReceiveRestoreList();
}
const net::After onList(+[](const SP_RestoreInfo&) { redraw(); }), onRestored(+[](const SP_Restore&) { redraw(); });
}  // namespace
