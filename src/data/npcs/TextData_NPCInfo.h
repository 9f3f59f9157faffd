#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

// What a person in the field does for the player.
enum class enum_NpcFuntion {
  None = 0,
  Potion = 2,
  Bujeng = 3,
  Tool = 4,
  Equip = 5,
  Enchant = 6,
  Restore = 7,
  Dogam = 9,
  Merits = 10,
  BangPaStore = 13,
  JungbulStore = 14,
  EventBuff = 15,
  Storage = 100,
  Talk = 101,
  TraningBoard = 300,
  TraningManagement = 301,
  Select_Partisan = 400,
  Treasure_Box = 401,
  Event_Store = 500,
  Castle = 600
};
bool isStore(enum_NpcFuntion function);

struct _TextData_NPCInfo_New {
  int iNPC_Index = 0;
  std::string strNPC_Name, strNPC_NPCInfoName, strNPC_NPCModelName, strNPC_Role, strNPC_Icon, strIdle_Image;
  std::string strNPC_AttSound;
  float strNPC_AttSound_Percent = 0, fNPC_AttackSoundDelay = 0;
  std::string strNPC_DieSound, strNPC_HitSound;
  std::string strNPC_IdleTalk1, strNPC_IdleTalk2, strNPC_WalkTalk1, strNPC_WalkTalk2, strNPC_AtkTalk1, strNPC_AtkTalk2,
      strNPC_HitTalk1, strNPC_HitTalk2, strNPC_DyingTalk1, strNPC_DyingTalk2;
  int iNPC_Type = 0;
  int iNPC_Function = 0, iNPC_FunctionVar = 0;  // an enum_NpcFuntion
  int iNPC_TalkIndex = 0, iNPCTalkSelect_NpcIndex = 0;
  SmallMap<int, std::vector<int>> Dic_OnQuest_TalkIndexList;  // what it says while a quest runs
  float fNPC_Scale = 0;
  int iNPC_TileSize = 0, iNPC_Level = 0, iNPC_AtkType = 0, iNPC_HP = 0;
  int iNPC_MoveSpeed = 0, iNPC_FastMoveSpeed = 0;
  int iNPC_DropIndex = 0, iNPC_BattleIndex = 0, iNPC_AttackIndex = 0;
  int iNPC_Rotate = 0, iNPC_NameView = 0, iNPC_HitSize = 0, iNPC_HP_BossUI = 0;

  const std::string& GetNPCName() const { return strNPC_Name; }
  bool IsBossType() const;
  bool CheckType_ShowNPCNameAnyWay() const { return IsBossType(); }
  bool CheckType_ShowNPC_HPAnyWay() const { return IsBossType(); }
  bool bIsLifeNPCType() const { return iNPC_Type == 3 || iNPC_Type == 4; }
  bool IsFightAbleTarget(bool bCheckMyPartisan) const;  // true: the other camp's people count too
};

struct TextData_NPCInfo {
  OrderedMap<int, _TextData_NPCInfo_New> m_dicTextData_NPCInfo_New;
  bool ReadTextData(const Asset& asset);
  static std::string GetNpcTalkFuntionName(enum_NpcFuntion ENpcFuntion);
};

namespace TextDataHolder {
TextData_NPCInfo& GetTextData_NPCInfo();
}
