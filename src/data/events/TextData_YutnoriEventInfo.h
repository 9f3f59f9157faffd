#pragma once
#include "data/TableRow.h"

// A reward of the board game.
struct _TextData_YutnoriEventInfo {
  int iIndex = 0, iEvent_Key = 0;
  int iAchieve_Step = 0;  // 1: for clearing the board iReward_Step times
  int iDetail_Step = 0, iReward_Step = 0;
  int iReward_Type = 0, iReward_itemIndex = 0;
  bool bReward_itemBoundType = false;
  int iReward_Value = 0;
  bool bReward_boundType = false;
  int iPurpose_Target = 0, iPurpose_Value = 0, iPurpose_Day = 0, iPurpose_Grade = 0, iPurpose_Type = 0;
  int iRandom_Probability = 0, iReward_Count = 0, iRepeat_Reward = 0;
};

struct TextData_YutnoriEventInfo {
  OrderedMap<int, _TextData_YutnoriEventInfo> m_dicTextData_YutnoriEventInfo;
  OrderedMap<int, std::vector<const _TextData_YutnoriEventInfo*>> m_dicTextData_CompletedReward;  // by clear count
  int iLastClearCount = 0;

  bool ReadTextData(const Asset& asset);
  int GetCheckLastClearCount(int iClearCount) const {
    return m_dicTextData_CompletedReward.contains(iClearCount) ? iClearCount : iLastClearCount;
  }
};

namespace TextDataHolder {
TextData_YutnoriEventInfo& GetTextData_YutnoriEventInfo();
}
