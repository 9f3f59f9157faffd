#pragma once
#include "core/Costs.h"
#include "core/ItemLiveData.h"

class SceneObject;

// What a dialog shows in one of its slots: an item, or so much of a currency by its picture.
struct ItemPicture {
  int index = 0;
  bool bound = false;
  int64_t amount = 0;       // 0: no number
  std::string sprite;       // of a currency
  bool reinforced = false;  // equipment, by so much; else it bears no number
  bool whole = false;       // 15000, not 1만
};

// As items are drawn everywhere, with frame, marks and a tap for the details.
namespace ui {
void showItem(SceneObject& slot, const ItemPicture& item);
void showOwnedItem(SceneObject& slot, const ItemLiveData_New& item);
}  // namespace ui

namespace UIManager {
// A price or a reward in a slot; an item that no table knows hides it.
void SetCoinItemIcon(SceneObject& itemIcon, enum_CoinType e_CoinType, int iIndex, bool bBoundType, int64_t i64Value);
}  // namespace UIManager
