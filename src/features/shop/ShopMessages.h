#pragma once
#include "net/packets/Castles.h"
#include "net/packets/Shops.h"

// What is bought from traders and sold to them. Money comes by messages of its own.
namespace NetworkMain {
void NpcShopBuy_New(int npcIndex, FieldId fieldUnique, const ItemShopBuy& product);  // or tells why not
void NpcShopBuy_New(int npcIndex, FieldId fieldUnique, std::span<const ItemShopBuy> products);
void NpcShopSell_New(int npcIndex, std::span<const ItemShopSell> items);
// How many of each product the player wants to have; 20 of them are kept.
void RequestShopAutoList();
void SetShopAutoList(FieldId trader, std::span<const int> products, std::span<const int> counts);
void Tax();  // asks for the taxes of this place
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveShopBuy(const SP_ShopBuy& bought);
void ReceiveShopBuyAll(const SP_SHOPBUY_ALL& bought);
void ReceiveShopSell(const SP_ShopSell& result);
void ReceiveRequestShopAutoList(const SP_RequestShopAutoList& targets);
void ReceiveSetShopAutoList(const SP_SET_SHOPAUTOLIST& result);
void ReceiveNPCShopLimit(const SP_PURCHASE_LIST& limits);
void ReceiveTax(const SP_Tax& rates);
}  // namespace NetworkProcess
