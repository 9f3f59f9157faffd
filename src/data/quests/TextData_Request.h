#pragma once
#include "data/CostType.h"
#include "data/PlayerEnums.h"
#include "data/SmallMap.h"
#include "data/TableRow.h"

struct RequestData;

// A bounty on a region's board.
struct _TextData_Request {
  enum class enum_RequestState { End = 0, NeedReward = 1, Process = 2, Ready = 3 };

  int _i32Index = 0, _i32Local = 0;
  int _i32Limit_Myungho = 0;  // the rank it asks for
  int _i32Grade = 0;
  int _i32Type = 0;  // 1 and 3: hunt the target; 2: bring what it drops
  int _i32Targetindex = 0, _i32TargetValue = 0, _i32DropItem = 0;
  bool _bDropItemBoundType = false;
  std::string _StrTitle, _StrDetailExplain, _StrExplain, _StrGoal;
  int _i32_WarpInfoIndex = 0, _i32MoveCost = 0;
  int i32Reward_Exp = 0, i32Reward_Coin = 0;
  SmallMap<JOB_TYPE, int> _Dic_Job_RewardItem;
  SmallMap<JOB_TYPE, bool> _Dic_Job_RewardItemBoundType;
  int i32Reward_ItemCount = 0;

  std::string GetSingleExplain() const { return replaced(_StrDetailExplain, "|", "\n"); }
  std::string GetLocate() const;            // the inner map where it is
  std::string GetLocate_WorldName() const;  // the map
  std::string GetGoal() const;
  bool IsNeedActivityAutoFight() const { return true; }
};

struct TextData_Request {
  using State = _TextData_Request::enum_RequestState;
  OrderedMap<int, _TextData_Request> m_dicTextData_Request;
  OrderedMap<int, std::vector<const _TextData_Request*>> m_dicTextData_ListRequest;  // by region
  OrderedMap<int, std::vector<int>> m_dicTextData_LocalListRequest_Index;            // by region
  OrderedMap<int, int> m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll;  // region to the lowest rank that finds work
  OrderedMap<int, bool> m_dicTextData_RequestCheck;                        // the regions that have a board
  OrderedMap<int, std::string> m_dic_RequestTabName;

  bool ReadTextData(const Asset& asset);
  std::string GetLocalName(int i32Local) const {
    return translation("UI.QUEST.REGION.NAME_" + std::to_string(i32Local));
  }
  // What the n-th refresh of a board costs; -1: there is none.
  enum_CostType GetRefleshCostType(int i32TryRefleshTime, int& i32Cost) const;
  static State GetQuestState(bool bClear, bool bProcess, bool bReward);
  static State GetQuestState(const RequestData& questData);
  // In falling order: rewards to take, then running, then new, then finished requests.
  static int Get_SortScore(int i32_Index, bool bClear, bool bProcess, bool bReward);
};

namespace TextDataHolder {
TextData_Request& GetTextData_Request();
}
