#pragma once
#include "data/shop/TextData_CashShop.h"
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "net/packets/Shops.h"

// What is bought with diamonds and the like. The server's answers open the shop, its purchase panel and its storage.
namespace NetworkMain {
extern State<int> iCashShopTab;  // on which the shop opens when its state has come
constexpr int sameTab = -1;
void GetCashShopInfo(int tab);  // opens the shop, but for sameTab: then only discounts and limits come
void CashConfirm(int cashID);   // can it be bought now?
void BuyCashShop(int csidx, int cnt);
void GetCashShopLockerList();
void CashShopLockerOut(uint32_t uLUnique, ItemGainType type);
void SendServerMoveInfo();  // where can the character move?
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveCashShopInfo(const SP_CashShopInfo& info);
void ReceiveCashConfirm(const SP_Cash_Confirm& reply);
void ReceiveBuyCashShop(const SP_BuyCashShop& bought);
void ReceiveCashShopLockerList(const SP_CashShopLockerList& list);
void ReceiveCashShopLockerOut(const SP_CashShopLockerOut& reply);
}  // namespace NetworkProcess
