#pragma once
#include "net/packets/Inventory.h"

// Items that come, change and go; how bag and storage are sorted, locked, moved between and made larger.
namespace NetworkProcess {
void ReceiveItem(const SP_Item& Item);
void ReceiveItemDel(const SP_Item_Del& ItemDel);
void ReceiveItemInven(const SP_Item_Inven& ItemInven);
struct ItemLeft {
  uint64_t unique = 0;
  int count = 0;
};
void ItemDelete_New_Many(int iType, std::span<const ItemLeft> left);  // 0 in the bag, 1 in the storage
void ItemDelete_New(uint64_t unique);                                 // used up, or unknown to the server

void SendItemDelete(uint64_t unique, int count);
void SendItemDeleteBundle(std::span<const ItemLeft> items);
void SendItemScrapBundle(std::span<const ItemLeft> items);  // a count of 0: the whole stack
void ReceiveItemScrapBundle(const SP_Item_Scrap_Bundle& result);

void SendItemSort();
void SendStorageSort();
void ReceiveItemSort(const SP_Item_Sort& ItemSort);
void ReceiveStorageSort(const SP_Storage_Sort& StorageSort);
void ReceiveItemLock(const SP_Item_Lock& Lock);

void ReceiveStorageTrade(const SP_Storage_Trade& StorageTrade);
void ReceiveSrorageTradeMany(const SP_STORAGE_TRADE_MANY& SrorageTradeMany);
void ReceiveIncreaceInventory(const SP_Increace_Inventory& IncreaceInventory);
void ReceiveBujeogAuto(const SP_BujeogAuto&);
}  // namespace NetworkProcess

enum class StorageMove { In = 0, Out = 1 };
enum class SlotsOf { Inventory = 0, Storage = 1 };

namespace NetworkMain {
void WarehouseTrade(StorageMove way, std::span<const ItemStorageSlot> items);
void WarehouseTrade(StorageMove way, const ItemStorageSlot& item);
void IncreaceInven(SlotsOf which, int Count = 0);  // 0: as many as the server gives at once
}  // namespace NetworkMain
