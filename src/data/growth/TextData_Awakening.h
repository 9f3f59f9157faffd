#pragma once
#include "data/SmallMap.h"
#include "data/StatFuntion.h"
#include "data/TableRow.h"

// An item that opens a node of the awakening tree, with its chance.
struct struct_NeedItem {
  int _i32Item_Index = 0, _i32NeedCount = 0;
  float _fSuccess_Per = 0;
  int _i32TargetDataIndex = 0;  // the node
  int _i32DataArr = 0;          // the item's place in the node's list

  void Copy(const struct_NeedItem& other) {  // all but the place
    const int place = _i32DataArr;
    *this = other;
    _i32DataArr = place;
  }
  void Clear() { Copy({}); }
};

struct _TextData_Awakening {
  int _i32Index = 0, _i32PageIndex = 0;
  int _i32HighGroup = 0, _i32LowGroup = 0;  // the tab, and the group in it
  int _i32StapGroup = 0;                    // the node group within the group
  std::string _StepName;
  int _i32Step = 0;
  std::vector<struct_NeedItem> _List_NeedItem;
  SmallMap<int, int> dicAwake_Stats;
  int _i32Stat_ApplicationType = 0;
  std::string _strExplain_On_ApllicationType_2;

  OrderedMap<int, StatFuntion::Item_GetStr_Diff> GetStatData() const;
};

struct _TextData_Awakening_GroupData {
  int _i32HighGroup = 0, _i32LowGroup = 0, _i32PageIndex = 0;
  std::string _GroupName;
  std::vector<int> _i32List_AwakeIndex_beContained_OnGroup;
  OrderedMap<int, std::vector<int>> _Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup;
};

enum class e_Check_CanAwake_Page_Result {
  Can_Awake = 0,
  e_Check_All_NodeOpend = 1,
  e_CheckCost = 2,
  e_NeedItem_IndexError = 3,
  e_CurruntAwakening = 4,
  e_BeforePage_AllClear = 5,
  ETCFaild = 6
};

struct TextData_Awakening {
  using Result = e_Check_CanAwake_Page_Result;
  static constexpr int NoSuchPage = -1, AllOpen = -2, EarlierPageClosed = -4;

  OrderedMap<int, _TextData_Awakening> m_dicTextData_Awakening;
  OrderedMap<int, OrderedMap<int, _TextData_Awakening_GroupData>> m_dicTextData_GroupData_Awakening;  // high, low group
  OrderedMap<int, _TextData_Awakening_GroupData*> m_PageGroup_GroupData;  // a page's first group
  OrderedMap<int, std::vector<int>> m_HighGroup_List;

  bool ReadTextData(const Asset& asset);
  int GetNeedOpen_AwakenIndex_OnPage(int i32PageNum) const;  // the node to open next, or one of the numbers above
  Result Check_CanAwake_Page(int i32PageNum, int& i32CurruntAwakedIndex,
                             const std::vector<Result>& ExceptionList) const;
  Result Check_CanAwake_Page(int i32PageNum, const std::vector<Result>& ExceptionList) const {
    int node;
    return Check_CanAwake_Page(i32PageNum, node, ExceptionList);
  }
  int GetNodeGroupOpendCount(int i32PageIndex, int i32NodeGroup, int& i32MaxNodeCount_On_NodeGroup) const;
  std::string GetHighGroupName(int i32Group) const;

 private:
  void addToGroups(const _TextData_Awakening& node, const std::string& groupName);
  const _TextData_Awakening_GroupData* groupOfPage(int page) const {
    const auto* group = m_PageGroup_GroupData.find(page);
    return group ? *group : nullptr;
  }
};

namespace TextDataHolder {
TextData_Awakening& GetTextData_Awakening();
}
