#pragma once
#include "engine/base/NamedEnum.h"
#include "net/packets/Shared.h"

NAMED_ENUM(ItemLock, int, UnLock = 0, Lock = 1)

// One item that the player owns, or that is shown as if.
struct ItemLiveData_New {
  static constexpr int HitRateDiff = 30;  // the hit rate travels raised by this

  int index = 0;        // row of the item table
  uint64_t unique = 0;  // 0: stands for no stored item
  int qtx = 0;
  uint32_t durability = 0;
  bool boundType = false;  // bound to the character
  int reinforcement = 0;
  uint32_t delTimeStemp = 0;
  ::ItemLock itemLock = ::ItemLock::UnLock;
  int HitRate = 0;

  // One entry a socket; empty where the kind of item has none.
  std::vector<uint32_t> GemElement;
  std::vector<bool> GemBoundType;
  std::vector<int> GemElement_Force, GemElement_Force_Rank;
  std::vector<int> _Array_UniqueEffect;  // what the three option slots hold; empty where the item takes no options

  int _isoketValue = 0;  // open sockets
  int _iQuelity = 0;
  int _ForgeValue = 0;
  ::ItemInfo_New _ItemInfo_New;  // as it came from the server
  std::array<uint32_t, 3> UniqueEFfBit{};
  uint32_t _ui32DetailThree = 0;

  int GetCustumItemRank() const;  // the grade of its frame: some kinds rise with their reinforcement
};

// The same for the older screens.
struct ItemLiveData {
  int index = 0;
  uint64_t unique = 0;
  int qtx = 0, durability = 0, reinforcement = 0;
  uint32_t delTimeStemp = 0;
  ::ItemLock itemLock = ::ItemLock::UnLock;
};
