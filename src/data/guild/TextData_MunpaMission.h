#pragma once
#include "data/TableRow.h"
#include "data/guild/MunpaMission_Data.h"

struct MunpaMissionInfo;

// The quests that a guild of these levels gets.
struct _TextData_MunpaMission {
  int _i32Index = 0, _i32MinLv = 0, _i32MaxLv = 0;
  std::array<int, 5> _i32MissionList{};
};

struct TextData_MunpaMission {
  enum class MissionState { Success = 0, Success_Wait = 1, UnSuccess = 2, UnAccepted = 3, Lock = 4 };
  OrderedMap<int, _TextData_MunpaMission> dic_TextData_Mission;
  OrderedMap<int, MunpaMission_Data> dic_Week_MissionData;  // by quest, from the server
  int allowance = -1, refreshes = 0;  // missions that the player may have at a time (-1: not told yet); new offers today

  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
  bool MissionEmpty_Check(int _i32FindKey) const;  // true: there is such a quest
  MissionState Get_MissionState(int _i32FindKey) const;
  void Set_MissionData(
      std::span<const MunpaMissionInfo> bangpaMissionInfos);  // this week's, and the player's own of them
  void count(int quest, int done);                            // one that he has accepted goes on, up to its goal
};

namespace TextDataHolder {
TextData_MunpaMission& GetTextData_MunpaMission();
}
