#pragma once
#include "core/ItemLiveData.h"
#include "engine/Precompiled.h"

// Experience that a death took, and what it costs to get it back.
struct RestoreExpData {
  int64_t iLossExp = 0;
  int iLossExpType = 0;
  uint32_t iLimitTime = 0;  // until then
  int iCashCost = 0;        // rubies
  int iCoinCost = 0;
  uint32_t uUid = 0;
};
struct RestoreItemData {
  uint32_t iLimitTime = 0;
  int iCoinCost = 0, iCashCost = 0;
  uint32_t dwItemLimitSecond = 0;  // when the item itself expires
  ItemLiveData_New LiveData;
};

namespace GameMain {
extern State<OrderedMap<uint32_t, RestoreExpData>> dicRestoreExp;
extern State<OrderedMap<uint64_t, RestoreItemData>> dicRestoreItem;
extern State<int> freeRestoreExpCnt, chargeFreeRestoreExpCnt;
bool hasLosses();  // that can be restored, listed or not yet
}  // namespace GameMain
