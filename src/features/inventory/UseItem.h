#pragma once
#include "net/packets/Inventory.h"

struct _TextData_ItemInfo_New;

struct ItemUse {
  uint64_t unique = 0;
  int count = 1;
  int selected = 0;       // of a selection box: the item that the player chose
  bool byItself = false;  // nobody is there to be asked: what needs a question isn't used
};

namespace NetworkProcess {
// Every use of an item passes here. It is checked, perhaps asked about, and sent; or it opens a screen, or is refused.
void SendItemUse_New(const ItemUse& use);
void ReceiveItemUse(const SP_ItemUse& ItemUse);
void ReceiveSelectItemBoxUse(const SP_SelectItemBoxUse& SelectItemBoxUse);
void ReceiveItemUseAppear(const SP_ItemUse_Appear&);
}  // namespace NetworkProcess

bool usedInBulk(const _TextData_ItemInfo_New& row);  // by one request for many of them
