#pragma once
#include "data/TableRow.h"

// A dungeon for parties at one difficulty. The lists have one entry a stage.
struct _TextData_PartyDungeon {
  using Texts = std::vector<std::string>;
  int iDungeon_Index = 0, iMap_Index = 0;
  std::string strBoss_Name, strBoss_BG, strBoss_Image, strBoss_Edge;
  int iNeed_TicketCount = 0;
  std::vector<int> list_PartyDungeon_dow;  // open on these days, 1 to 7
  int iLeastMyungHo = 0, iDifficulty = 0, iNeed_MyungHo = 0;
  int iStage_Time = 0, iStage_Count = 0;
  Texts strStage_Name, strStage_Goal;
  Texts iClear_Reward_ID, iClear_Reward_Count;
  std::array<bool, 4> iClear_Reward_BoundType{};
  int iRewardGroupID = 0;
  std::vector<Texts> iAfterWarp_NPCTalkID;
  Texts iBossKill_NPCTalkID;
  Texts iStage_Clear_Type, iStage_Clear_Target, iStage_Clear_Count;
  int iWarp_DelayTime = 0;
};

struct TextData_PartyDungeon {
  OrderedMap<int, OrderedMap<int, _TextData_PartyDungeon>> dic_PartyDungeon;  // dungeon, then difficulty
  bool bPartyDungeonEndCheck = false;  // a party dungeon has ended and the scene has yet to see to it

  bool ReadTextData(const Asset& asset);
  void PartyDungeon_Setting(bool bTemp) { bPartyDungeonEndCheck = bTemp; }
  static uint32_t GetOut_InBits(uint32_t targetVar, uint32_t initVar, int shift);
};

namespace TextDataHolder {
TextData_PartyDungeon& GetTextData_PartyDungeon();
}
