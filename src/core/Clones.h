#pragma once
#include "core/ItemLiveData.h"
#include "engine/Precompiled.h"
#include "net/packets/Character.h"

struct CloneInfo {
  int i32CloneArrayToUser = 0;  // its slot
  int i32SummonStartTimestamp = 0, i32SummonEndTimestamp = 0, i32SummonCoolTimestamp = 0;
  std::string strCloneName;
  int i32CloneMAXHP = 0, i32CloneCurHP = 0, i32CloneMAXMP = 0, i32CloneCurMP = 0;
  ENUM_CLONE_SUMMON_STATE eCloneSummonState = ENUM_CLONE_SUMMON_STATE_IDLE;
};
struct CloneSetting {
  int i32PresetNumber = 0, i32CloneType = 0, i32Setting1 = 0, i32Setting2 = 0;

  void DataCopy(const CloneSetting& other) { *this = other; }
  void DataCopy(const stCloneSetting& other);
};

// The player's clones: up to five characters that hunt for him and share one bag.
namespace GameMain {
extern State<OrderedMap<int, CloneInfo>> _Dic_CloneInfo;  // the slots that are open
extern State<OrderedMap<int, CloneSetting>> _Dic_CloneSetting;
extern State<OrderedMap<uint64_t, ItemLiveData_New>> _Dic_CloneItemList;
extern State<int> _i32CloneGetExp, _i32CloneGetCoin;   // gathered and not collected yet
extern State<std::vector<FieldId>> _List_CloneUnique;  // those in the field
}  // namespace GameMain
