#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

// A node of the meridians. A page is a main and a sub group; it has 20 nodes.
struct _TextData_GyeongMaekInfo {
  int GyMk_Index = 0, GyMk_HighGroup = 0, GyMk_LowGroup = 0;
  std::string GyMk_StepName;
  int GyMk_Step = 0;  // 1 to 20
  SmallMap<int, int> dic_Stat;
  int RewardIndex = 0;                          // the skill that it grants
  int iConditionType = 0, iConditionValue = 0;  // the page's: 1 a title grade, 2 a skill
};

// A page's nodes that grant a skill, side by side.
struct RewardInfo {
  std::vector<int> _list_Step, _list_RewardIndex;
};

struct TextData_GyeongMaekInfo {
  OrderedMap<int, _TextData_GyeongMaekInfo> m_dicTextData_GyeongMaekInfo;
  std::vector<int> GyMk_GroupCount;                            // the main groups
  OrderedMap<int, int> m_dicSkillIndexGyeongMaekInfoIndex;     // skill to the node that grants it
  OrderedMap<int, RewardInfo> m_dic_RewardInfo;                // by page code
  OrderedMap<int, _TextData_GyeongMaekInfo> m_dic_OptionList;  // the first node that opens a guardian beast's slot
  OrderedMap<int, OrderedMap<int, int>> dic_CSGyeongMaek;      // the pages that exist
  std::vector<int> list_GroupFindIndex;                        // page position to page code

  bool ReadTextData(const Asset& asset);
  void Reward_Setting(int iHigh, int iLow, int iStep, int iRewardIndex);
  int iRewardValue(int iHigh, int iLow) const { return iLow + iHigh * 10; }  // the page code
  int Return_RewardStep_Count(int iKey) const;                               // -1: no skill on this page
  void FindGyeongmaekAttain_Test(int iArr);
  int FindGyeongMaekAttain(int index) const;
  bool GyeongMaekDic_ContainCheck(int highGroup, int lowGroup) const;
  // Does the player meet a page's condition, and the text that says so while he doesn't.
  static bool ConditionCheck_Receive(int iType, int iVal);
  static std::string Condition_Receive(int iType, int iVal);
};

namespace TextDataHolder {
TextData_GyeongMaekInfo& GetTextData_GyeongMaekInfo();
}
