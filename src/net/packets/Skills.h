#pragma once
// Learning, raising and arranging skills.
#include "engine/base/NamedEnum.h"
#include "net/packets/Shared.h"

struct stSkill_Info {
  int32_t i32SKillIndex = 0;
  int32_t i32SkillLevel = 0;
  int32_t i32AddLevel = 0;
};

struct CP_Skill_Learn : Packet<PROTOCOL::CM_SKILL_LEARN> {
  int32_t iSkillID = 0;
};

struct SP_Skill_Learn : Packet<PROTOCOL::SM_SKILL_LEARN> {
  int32_t iResult = 0;
  int32_t iSkillID = 0;
};

#pragma pack(push, 4)
struct CP_Skill_Upgrade : Packet<PROTOCOL::CM_SKILL_UPGRADE> {
  int32_t iSkillID = 0;
  uint64_t ui64StornUnique = 0;
  int32_t iUpgradeSkillLevel = 0;
};
#pragma pack(pop)

struct SP_Skill_Upgrade : Packet<PROTOCOL::SM_SKILL_UPGRADE> {
  int32_t iResult = 0;
  int32_t iSkillID = 0;
  int32_t iResultSkillLevel = 0;
};
NAMED_ENUM(SP_Skill_Upgrade_Result, int32_t, Success = 0, Remain = 1, DownGrade = 2, Error_NoLearn_SkillIndex = 3,
           Error_DontHaveMaterial = 4, Error_SkillLevel_Or_TextDataError = 5, Error_Full_of_SkillLevel = 6,
           Error_RankMissMatch_With_Skill_Material = 7, Error_NotEnogh_Gold = 8)

struct SP_SkillPointInit : Packet<PROTOCOL::SM_SKILLPOINTINIT> {
  int32_t Padding = 0;
  BalanceInfo balanceInfo;
};

struct CP_SKILL_SET : Packet<PROTOCOL::CM_SKILL_SET> {
  int32_t _iPreset = 0;
  int32_t _iType = 0;
};

struct SP_SKILL_SET : Packet<PROTOCOL::SM_SKILL_SET> {
  int32_t _iResult = 0;
  int32_t _iPreset = 0;
  int32_t _iType = 0;
};

struct SP_SKILL_EXP : Packet<PROTOCOL::SM_SKILL_EXP> {
  int32_t i32SkillIndex = 0;
  int32_t i32Exp = 0;
};

struct CP_Skill_Upgrade2 : Packet<PROTOCOL::CM_SKILL_UPGRADE2> {
  int32_t iSkillID = 0;
  int32_t iUpgradeSkillLevel = 0;
};

struct CP_SKILL_EXP_UP : Packet<PROTOCOL::CM_SKILL_EXP_UP> {
  int32_t i32SkillID = 0;
  int32_t i32SkillExp = 0;
};

struct SP_SKILL_EXP_UP : Packet<PROTOCOL::SM_SKILL_EXP_UP> {
  int32_t i32Result = 0;
  int32_t i32SkillID = 0;
  int32_t i32SkillExp = 0;
  int32_t i32SkillProficiency = 0;
  int32_t i32UserSkillExp = 0;
};

struct SP_SKILL_PROFICIENCY_EXP : Packet<PROTOCOL::SM_SKILL_PROFICIENCY_EXP> {
  int32_t i32SkillExp = 0;
};

struct CP_SKILL_PROFICIENCY_RESET : Packet<PROTOCOL::CM_SKILL_PROFICIENCY_RESET> {
  int32_t i32SkillID = 0;
};

struct SP_SKILL_PROFICIENCY_RESET : Packet<PROTOCOL::SM_SKILL_PROFICIENCY_RESET> {
  int32_t i32Result = 0;
  int32_t i32SkillID = 0;
  int32_t i32SkillExp = 0;
  int32_t i32SkillProficiency = 0;
};

struct SP_SKILL_LEVEL_UPDATE : Packet<PROTOCOL::SM_SKILL_LEVEL_UPDATE> {
  Array<stSkill_Info, 100> _stSkillInfo;
};
