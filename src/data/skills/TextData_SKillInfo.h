#pragma once
#include "data/PlayerEnums.h"
#include "data/TableRow.h"
#include "net/Unique.h"

class Clickable;
struct _TextData_SpecialSkill;

NAMED_ENUM(SkillBaseType, int, None = 0, Active = 1, Special = 2, lightness_Skill = 3, Passive = 4, CastleSkill = 11)
NAMED_ENUM(SkillType_New, int, Berserk = 0, Attack = 1, Special = 2, ETC = 3, Passive = 4, Tranning = 5, Buff = 6,
           Sinmul = 7, Debuff = 9, Buff_New = 10, _3st_lowcheon = 11, _3st_lowgwi = 12, Null = 13, NomalAtt_Eff = 14)
enum class enum_Specific_Skill { _3Low_Chunshin = 0, _3Low_Ghishin = 1 };
enum class MovementType { Walking = 0, Running = 1 };

// What a skill's effect does. The names are also the keys of its text.
NAMED_ENUM(Skill_Option_Vovadu, int, NONE = 0, ADD_DAMAGE = 1, ATTACK_RANGE_MYSELF = 2, ATTACK_RANGE_TARGET = 3,
           ADD_DAMAGE_CLOSE = 4, ADD_DAMAGE_FAR = 5, ADD_DAMAGE_MAGIC = 6, ADD_DEFENSE_CLOSE = 7, ADD_DEFENSE_FAR = 8,
           ADD_DEFENSE_MAGIC = 9, DECREASE_SPEED = 10, INCREASE_SPEED = 11, RECOVERY_HP = 12, RECOVERY_MP = 13,
           INCREASE_POWER = 14, INCREASE_AGILITY = 15, INCREASE_ENERGY = 16, INCREASE_INTELLECT = 17,
           INCREASE_HEALTHY = 18, INCREASE_CHARM = 19, INCREASE_HP = 20, INCREASE_MP = 21, INCREASE_ATTACKSPEED = 22,
           DECREASE_ATTACKSPEED = 23, PUSH = 24, PULL = 25, SLOW = 26, STOP = 27, RUSH = 28, RETREAT = 29, POISON = 30,
           BURN = 31, BLEED = 32, ATTACK_MULTIPLE = 33, REDUCE_NEED_MP = 34, SHIELD = 35, ATTACK_NULLIFICATION = 36,
           IMMORTAL = 37, REMOVE_BUFF = 38, TARGET_SELECT_REMOVE_BUFF = 39, DOSIMGYEONG = 41, ATTACK_CONTINUOUS = 42,
           ADD_DAMAGE_NORMAL = 43, REMOVE_DEBUFF = 44, INCREASE_BUFF_DURATION = 45, INCREASE_DEBUFF_DURATION = 46,
           ADD_SKILLDAMAGE_CLOSE = 47, ADD_SKILLDAMAGE_FAR = 48, ADD_SKILLDAMAGE_MAGIC = 49, DOSIMGYUNG_DELETE = 50,
           MELEE_DEF_DOWN = 51, RANGED_DEF_DOWN = 52, SORCERY_DEF_DOWN = 53, DEBUFF_PERCENT = 54, HP_ITEM_INCREASE = 55,
           MP_ITEM_INCREASE = 56, HP_RECOVERY_TIME = 57, MP_RECOVERY_TIME = 58, MELEE_DAMAGE_INCREASE = 59,
           RANGE_DAMAGE_INCREASE = 60, SOCERY_DAMAGE_INCREASE = 61, CRITICAL_RATE_INCREASE = 62, REFLECT_SKILL = 63)

// A skill at one level. SkillRow.cpp
struct _TextData_SKillInfo_New {
  struct SkillEffect {
    int _EffectType = 0, _EffectTime = 0;  // a Skill_Option_Vovadu or a higher number
    std::string _EffectFormula;            // Formula.h
  };
  int iSkill_Index = 0, iSkill_Level = 0, iSkill_MaxLevel = 0, iSkill_Exp = 0, iSkill_Grade = 0;
  int iSkill_Job = 0;  // JOB_BIT_TYPE bits; -1: everybody
  SkillBaseType _SkillBaseType{};
  SkillType_New _SkillDetailType{};
  int iSkill_Target = 0;  // who it works on: GetSkillTarget_New
  int iAutoUse = 0, iUseCondition = 0, iUseConditionValue = 0;
  int Skill_RangeTile = 0, Skill_Cost_Mana = 0;
  int Skill_CoolType = 0, Skill_Type_CoolTime = 0, Skill_Own_CoolTime = 0;  // milliseconds
  std::string Skill_Name, Skill_Explain, Skill_Icon, SkillInfo_Name;
  std::vector<SkillEffect> SkillEffectList;
  int BuffInfo_Index = 0;

  JOB_TYPE ePcJob() const;
  bool CheckJob(JOB_TYPE eJob) const;
  bool IsAttackTypeSkill() const;
  bool IsBuffTypeSkill() const;
  bool IsCanUseOnViliage() const { return true; }
  bool IsCanAutoAble() const;
  bool IsGradePassiveSkill() const;
  bool IsSecondGradePassiveSkill() const;
  bool CheckPritisan(int) const { return true; }
  std::string Get_Str_For_Learn_Value(bool& bIsCanLearn) const { return bIsCanLearn = false, std::string(); }

  int NeedMP() const;        // for this player
  int GetSortScore() const;  // the skill screen lists the highest first
  std::string Get_SkillEffect() const;
  std::string Get_SkillEffectBuffUI() const;
  static float GetFormulaValue(const SkillEffect& effect) { return GetFormula(effect._EffectFormula); }
  static float GetFormula(const std::string& expression);
};

struct TextData_SKillInfo {
  using Row = _TextData_SKillInfo_New;
  struct SkillEffectSet {
    int Key = 0, Value = 0;  // the effect and its time
  };

  OrderedMap<int, OrderedMap<int, Row>> m_dicTextData_SKillInfo_New;          // skill, then level
  OrderedMap<enum_Specific_Skill, int> m_dicTextData_Specific_SKillInfo_New;  // nothing fills it
  OrderedMap<int, int> m_dicTextData_SKillInfo_FirstLevel, m_dicTextData_SKillInfo_LastLevel;
  OrderedMap<int, std::vector<int>> m_dicTextData_SKillInfo_Grade;

  bool ReadTextData_New(const Asset& asset);

  const Row* GetBasicSkillData(int TargetSkill_Index, int SKillLevel) const;  // level -1: the first there is
  const Row* GetMyBasicSkillData(int TargetSkill_Index, bool GetMySkill) const;
  int GetMaxLevel(int SkillIndex) const;
  const Row* GetNeedSkill(int, int) const { return nullptr; }
  const _TextData_SpecialSkill* GetSpecialSkillData(int, int, int) const { return nullptr; }
  std::vector<SkillEffectSet> GetSkillEffecive_New(int _index, int LevelSkill) const;
  std::vector<std::string> GetSkillAbilityExplain(int SkillIndex, int SkillLevel) const;
  std::vector<uint64_t> Get_UpgradeAbleUnique(int SKillIndex) const;  // the player's items that raise the skill
  bool IsCanRegistQuickSlot(int iSkillindex) const;
  bool IsCanAutoUse_In_QuickSlot(int iSkillindex) const { return IsCanRegistQuickSlot(iSkillindex); }
  std::optional<std::vector<int>> GetBuffOverLapIndex(int TargetSid, const std::vector<int>& CompareIndex) const;
  int IsMoveTypeSkill(int) const { return -1; }
  MovementType MovementType_From_SkillEffect(int) const { return MovementType::Walking; }
  bool IsSkillCorrectJob(int index) const;
  bool IsCanLearn(int _SkillIndex) const;  // tells the player when not

  // SkillTargets.cpp: whom a skill works on when the player picked this target, or none
  Clickable* GetSkillTarget_New(Clickable* clickableTarget, const Row& skillinfo, bool bUserClick) const;
  Clickable* GetPartyHealTarget(int Range) const;
  Clickable* GetPartyTarget(int Range) const;
  Clickable* GetDebuffClearTarget(int Range, int CleansLv) const;
  bool PartyCheck(FieldId fieldUnique) const;

  // SkillTexts.cpp
  std::string GetSkillType(int _index) const;
  std::string GetSkillJob(int _index) const;
  std::string GetSkillMunPa(int) const { return {}; }
  std::string GetSkill_DetailType(int) const { return {}; }
  std::string GetTargetString(int iTarget, int type) const;
  static std::string GetSkillEffectLocalizationKey(Skill_Option_Vovadu EffectKey);
  std::string GetSkillEfect_Stat(Skill_Option_Vovadu EstatIndex, const std::string& Value, bool NeedPer,
                                 bool NeedPerChange) const;
  std::string GetSkillEfect_Stat(int statIndex, const std::string& Value, bool NeedPer, bool NeedPerChange) const;
  std::string GetSkillEffecive(int _index, int LevelSkill) const;
  std::string GetStringPassiveEffect(int index1, int index2, int iType) const;
  std::string GetAbilityExplain(int, int) const { return {}; }
  std::string GetSideAbilityExplain(int, int) const { return {}; }

 private:
  const Row& firstRow(int skill) const;  // fails for an unknown skill
};

namespace TextDataHolder {
TextData_SKillInfo& GetTextData_SKillInfo();
}
