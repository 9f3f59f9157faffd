#pragma once
#include "net/packets/Castles.h"
#include "net/packets/Shops.h"

// What is bought from traders and sold to them. Money comes by messages of its own.
namespace NetworkMain {
void NpcShopBuy_New(int npcIndex, uint32_t fieldUnique, const ItemShopBuy& product);  // or tells why not
void NpcShopBuy_New(int npcIndex, uint32_t fieldUnique, std::span<const ItemShopBuy> products);
void NpcShopSell_New(int npcIndex, std::span<const ItemShopSell> items);
void Tax();  // asks for the taxes of this place
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveShopBuy(const SP_ShopBuy& bought);
void ReceiveShopBuyAll(const SP_SHOPBUY_ALL& bought);
void ReceiveShopSell(const SP_ShopSell& result);
void ReceiveNPCShopLimit(const SP_PURCHASE_LIST& limits);
void ReceiveTax(const SP_Tax& rates);
}  // namespace NetworkProcess
