#pragma once
#include "engine/Precompiled.h"

struct SkillData {
  int iSkillIndex = 0, iSkillLevel = 0, iSkillProficiencyLevel = 0;
  uint32_t iSkillExp = 0;
  // When the cool-downs of the skill, of its type and of all skills end, in real time.
  float fEndTime_OwnCool = 0, fEndTime_TypeCool = 0, fEndTime_WholeCool = 0;
  int iSkillAddLevel = 0;  // given by items
};

struct QuickSlot_Info {
  int iType = 0;  // 0 empty, 1 item, 2 skill
  int iIndex = 0;
  uint64_t dwItem_Unique = 0;
  int iAutoUse = 0;

  void ToNone() { *this = {}; }
  // False, and the slot stays as it was, when there is no such item, or no such skill that the player has learnt.
  bool RegistItem(uint64_t itemUnique, int autoUse, int index);
  bool RegistSkill(int skillIndex, int autoUse);
};
struct QuickSlot_Info_Skill {
  int iSkill_Index = 0, iAutoUse = 0;
};

struct ShortAutoInfo {
  int iIndex = 0;
  bool bAuto = false;
};
struct BuffAutoInfo {
  int iIndex = 0;
  bool bAuto = false;
};

namespace GameMain {
extern State<OrderedMap<int, SkillData>> holdSkill;  // learnt
extern State<int> i32_ToBeUsedAtkSID;                // the next attack's skill
extern State<OrderedMap<int, QuickSlot_Info>> quickSlotItem;
extern State<OrderedMap<int, QuickSlot_Info_Skill>> quickSlotSkill;
extern State<OrderedMap<int, int>> quickSlotPassiveSkill;
extern State<int> selectedQuickSlot_Skill;  // pages
extern State<int> selectedQuickSlot_PassiveSkill;
extern State<::ShortAutoInfo> ShortAutoInfo;
extern State<::BuffAutoInfo> BuffAutoInfo;
}  // namespace GameMain
