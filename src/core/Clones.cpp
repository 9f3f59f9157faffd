#include "core/Clones.h"

#include "core/Counts.h"

State<OrderedMap<int, CloneInfo>> GameMain::_Dic_CloneInfo = fresh;
State<OrderedMap<int, CloneSetting>> GameMain::_Dic_CloneSetting = fresh;
State<OrderedMap<uint64_t, ItemLiveData_New>> GameMain::_Dic_CloneItemList = fresh;
State<int> GameMain::_i32CloneGetExp = fresh, GameMain::_i32CloneGetCoin = fresh;
State<std::vector<FieldId>> GameMain::_List_CloneUnique = fresh;

void CloneSetting::DataCopy(const stCloneSetting& other) {
  *this = {countOf(other.i32PresetNumber), countOf(other.i32CloneType), other.i32Setting1, other.i32Setting2};
}
