#include "net/ItemLink.h"

#include "core/ItemLiveData.h"
#include "core/Settings.h"
#include "data/items/ItemEnums.h"
#include "data/items/TextData_ItemInfo.h"

using GameMain::Pushbit;

// Each word is filled from its highest part down. What can't be packed travels as 0.
ItemInfo_New packedItem(const ItemLiveData_New& LiveData) {
  ItemInfo_New item{.iIndex = LiveData.index,
                    ._i32BoundType = LiveData.boundType,
                    .endTimeStamp = LiveData.delTimeStemp,
                    .i64unique = LiveData.unique};
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(LiveData.index);
  if (!row) return item;
  const bool gem = row->iItem_DetailType == int(ItemDetailType::TOSHI);

  if (!LiveData._Array_UniqueEffect.empty()) {
    uint32_t& word = item._ui32Identity = Pushbit(0, 0, LiveData._iQuelity);
    word = Pushbit(word, 2, gem ? 0 : LiveData._isoketValue);
    for (int slot = 2; slot >= 0; --slot) word = Pushbit(word, 8, LiveData.UniqueEFfBit[size_t(slot)]);
  }

  const int hitRate = LiveData.HitRate + ItemLiveData_New::HitRateDiff;
  item._ui32Count = LiveData.qtx;
  if (hitRate >= 0 && LiveData.qtx >= 0) item.dwDetail = Pushbit(uint32_t(hitRate), 16, LiveData.qtx);

  if (LiveData.reinforcement >= 0) {
    item.dwDetailTwo = Pushbit(uint32_t(LiveData.reinforcement), 12, LiveData.durability);
    item.dwDetailTwo = Pushbit(item.dwDetailTwo, 1, int(LiveData.itemLock));
  }

  if (gem && !LiveData.GemElement.empty() && !LiveData.GemElement_Force_Rank.empty()) {
    const int rank = LiveData.GemElement_Force_Rank[0];
    if (rank >= 0) item._ui32DetailThree = Pushbit(uint32_t(rank), 8, LiveData.GemElement[0]);
  }
  return item;
}
