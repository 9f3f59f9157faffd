#pragma once
#include "data/TableRow.h"
#include "data/TilePoint.h"

struct _TextData_CastleInfo {
  int iCastle_Index = 0;
  std::string strCastle_Name, strCastle_Icon;
  int iCastle_TaxRate_Basic = 0, iCastle_TaxRate_Max = 0, iCastle_TaxRate_MaxTribute = 0, iCastle_Type = 0;
  int iCastle_DayOfTheWeek = 0, iCastle_StartTime = 0, iCastle_WarMapID = 0, iCastle_AgitMapID = 0,
      iCastle_WarpCost = 0;
  int iCastle_NPCID_Gate = 0, iCastle_NPCID_GuardianTower_Def = 0, iCastle_NPCID_EscortWarrior = 0;
  int iCastle_NPCID_Gatekeeper_SwordsMan = 0, iCastle_NPCID_Gatekeeper_Archer = 0, iCastle_NPCID_WatchTower = 0;
  int iCastle_NPCID_ShinKiJeon = 0, iCastle_NPCID_GuardianTower_Att = 0;
  TilePoint vCastle_OuterWarp, vCastle_InnerWarp;
  std::array<TilePoint, 3> vCastle_AttackSideWarp;
  std::vector<int> iCastle_DefSucReward_Dia, iCastle_DefSucReward_Coin;
  int iDefMacMax = 0, iAttMacMax = 0, iDummyCastle = 0, iCastle_OnOff = 0;
  std::vector<int> iCastle_NPCID_WorldGuardianTower_Def1, iCastle_NPCID_WorldGuardianTower_Def2,
      iCastle_NPCID_WorldGuardianTower_Def3;
  int iCastle_NPCID_RedEar = 0, iCastle_NPCID_BlueEar = 0, iCastle_Order = 0;
};

// No content fills it: TextData_CastleInfo_New holds the castles.
struct TextData_CastleInfo {
  OrderedMap<int, _TextData_CastleInfo> m_dicTextData_CastleInfo;
};

namespace TextDataHolder {
TextData_CastleInfo& GetTextData_CastleInfo();
}
