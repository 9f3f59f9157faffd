// How far the player has come in the awakening tree.
#include "core/Growth.h"
#include "core/Items.h"
#include "data/growth/TextData_Awakening.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"

namespace {
bool isOpen(int node) { return GameMain::dic_AwakeningData.get(node) != 0; }
}  // namespace

int TextData_Awakening::GetNeedOpen_AwakenIndex_OnPage(int i32PageNum) const {
  const auto* group = groupOfPage(i32PageNum);
  const auto* nodes = group ? m_HighGroup_List.find(group->_i32HighGroup) : nullptr;
  if (!nodes) return NoSuchPage;
  for (int index : *nodes) {
    const _TextData_Awakening* node = m_dicTextData_Awakening.find(index);
    if (!node || node->_i32PageIndex > i32PageNum || isOpen(index)) continue;
    return node->_i32PageIndex < i32PageNum ? EarlierPageClosed : index;
  }
  const auto& ofGroup = group->_i32List_AwakeIndex_beContained_OnGroup;
  const auto closed = std::find_if_not(ofGroup.begin(), ofGroup.end(), isOpen);
  return closed == ofGroup.end() ? AllOpen : *closed;
}

TextData_Awakening::Result TextData_Awakening::Check_CanAwake_Page(int i32PageNum, int& i32CurruntAwakedIndex,
                                                                   const std::vector<Result>& ExceptionList) const {
  const auto excepted = [&](Result result) { return holds(ExceptionList, result); };
  i32CurruntAwakedIndex = GetNeedOpen_AwakenIndex_OnPage(i32PageNum);
  const _TextData_Awakening* node = m_dicTextData_Awakening.find(i32CurruntAwakedIndex);
  if (!node) {
    const Result result = i32CurruntAwakedIndex == AllOpen             ? Result::e_Check_All_NodeOpend
                          : i32CurruntAwakedIndex == EarlierPageClosed ? Result::e_BeforePage_AllClear
                                                                       : Result::ETCFaild;
    return excepted(result) ? Result::ETCFaild : result;
  }
  bool anyItem = false;
  for (const struct_NeedItem& need : node->_List_NeedItem) {
    if (!TextDataHolder::GetTextData_ItemInfo().find(need._i32Item_Index)) continue;
    if (GameMain::GetItemInvenCnt(need._i32Item_Index, false) >= need._i32NeedCount) return Result::Can_Awake;
    anyItem = true;
  }
  if (!anyItem) return Result::e_NeedItem_IndexError;
  return excepted(Result::e_CheckCost) ? Result::Can_Awake : Result::e_CheckCost;
}

int TextData_Awakening::GetNodeGroupOpendCount(int i32PageIndex, int i32NodeGroup,
                                               int& i32MaxNodeCount_On_NodeGroup) const {
  const auto* group = groupOfPage(i32PageIndex);
  const auto* nodes =
      group ? group->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.find(i32NodeGroup) : nullptr;
  i32MaxNodeCount_On_NodeGroup = nodes ? int(nodes->size()) : 1;
  return nodes ? int(std::count_if(nodes->begin(), nodes->end(), isOpen)) : 0;
}
