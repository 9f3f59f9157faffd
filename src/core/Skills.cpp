#include "core/Skills.h"

#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SKillInfo.h"

State<OrderedMap<int, SkillData>> GameMain::holdSkill = fresh;
State<int> GameMain::i32_ToBeUsedAtkSID = fresh;
State<OrderedMap<int, QuickSlot_Info>> GameMain::quickSlotItem = fresh;
State<OrderedMap<int, QuickSlot_Info_Skill>> GameMain::quickSlotSkill = fresh;
State<OrderedMap<int, int>> GameMain::quickSlotPassiveSkill = fresh;
State<int> GameMain::selectedQuickSlot_Skill = fresh;
State<int> GameMain::selectedQuickSlot_PassiveSkill = fresh;
State<ShortAutoInfo> GameMain::ShortAutoInfo = fresh;
State<BuffAutoInfo> GameMain::BuffAutoInfo = fresh;

bool QuickSlot_Info::RegistItem(uint64_t itemUnique, int autoUse, int index) {
  if (!TextDataHolder::GetTextData_ItemInfo().find(index)) return false;
  *this = {1, index, itemUnique, autoUse};
  return true;
}

bool QuickSlot_Info::RegistSkill(int skillIndex, int autoUse) {
  if (!GameMain::holdSkill.contains(skillIndex)) return false;
  if (!TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.contains(skillIndex)) return false;
  *this = {2, skillIndex, 0, autoUse};
  return true;
}
