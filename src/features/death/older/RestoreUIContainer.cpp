#include "features/death/older/RestoreUIContainer.h"

void RestoreUIContainer::ClickTabBtn(RestoreType_New tab) {
  bRuby = tab == RestoreType_New::EXP;
  UICon_Restore::ClickTabBtn(tab);
}
void RestoreUIContainer::Toggle_CostChange(int coins) {
  UICon_Restore::Toggle_CostChange(coins || tab_ == RestoreType_New::ITEM);
}
