#include "features/inventory/Recovery.h"

#include "ui/Helpers.h"

void NetworkMain::UseItem_CSCoupon(int type) {
  Log::log("CP_USE_CS_COUPONE : {}", type);
  request(UILock::None, CP_USE_CS_COUPON{._i32Type = type});
}
void NetworkMain::ControlPage_CSCoupon(int page, int dType) {
  Log::log("CP_CONTROL_CS_COUPONE_PAGE : {}/ Detail Type : {}", page, dType);
  request(UILock::None, CP_CONTROL_CS_COUPON_PAGE{._i32Page = page, ._i32DType = dType});
}
void NetworkMain::ClickRestore_CSCoupon(int type, uint64_t unique) {
  Log::log("CP_RESTORE_CS_ITEM type : {}/ Unique : {}", type, unique);
  request(UILock::None, CP_RESTORE_CS_ITEM{._i32Type = type, ._ui64Unique = unique});
}
