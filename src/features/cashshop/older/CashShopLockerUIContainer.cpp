#include "features/cashshop/older/CashShopLockerUIContainer.h"

#include "features/cashshop/CashShopMessages.h"

void CashShopLockerUIContainer::fill() {
  InfinitScroll.count(0);
  _Obj_NoneList.hide();
  NetworkMain::GetCashShopLockerList();
}
