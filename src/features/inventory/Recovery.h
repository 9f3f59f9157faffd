#pragma once
#include "net/packets/Events.h"

// Coupons bring back what was lost.
namespace NetworkMain {
void UseItem_CSCoupon(int type);
void ControlPage_CSCoupon(int page, int dType);  // of the lost items of a kind, -1: of all
void ClickRestore_CSCoupon(int type, uint64_t unique);
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveUseCSCoupon(const SP_USE_CS_COUPON& reply);
void ReceiveCSCouponPage(const SP_CONTROL_CS_COUPON_PAGE& page);
void ReceiveRestoreCSItem(const SP_RESTORE_CS_ITEM& reply);
}  // namespace NetworkProcess
