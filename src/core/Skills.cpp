#include "core/Skills.h"

#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SKillInfo.h"

State<OrderedMap<int, SkillData>> GameMain::HoldSkill = fresh, GameMain::holdSkill = HoldSkill;
State<int> GameMain::I32_ToBeUsedAtkSID = fresh, GameMain::i32_ToBeUsedAtkSID = I32_ToBeUsedAtkSID;
State<OrderedMap<int, QuickSlot_Info>> GameMain::QuickSlotItem = fresh, GameMain::quickSlotItem = QuickSlotItem;
State<OrderedMap<int, QuickSlot_Info_Skill>> GameMain::QuickSlotSkill = fresh,
                                             GameMain::quickSlotSkill = QuickSlotSkill;
State<OrderedMap<int, int>> GameMain::QuickSlotPassiveSkill = fresh,
                            GameMain::quickSlotPassiveSkill = QuickSlotPassiveSkill;
State<int> GameMain::SelectedQuickSlot_Skill = fresh, GameMain::selectedQuickSlot_Skill = SelectedQuickSlot_Skill;
State<int> GameMain::SelectedQuickSlot_PassiveSkill = fresh,
           GameMain::selectedQuickSlot_PassiveSkill = SelectedQuickSlot_PassiveSkill;
State<ShortAutoInfo> GameMain::ShortAutoInfo = fresh, GameMain::shortAutoInfo = ShortAutoInfo;
State<BuffAutoInfo> GameMain::BuffAutoInfo = fresh, GameMain::buffAutoInfo = BuffAutoInfo;

bool QuickSlot_Info::RegistItem(uint64_t itemUnique, int autoUse, int index) {
  if (!TextDataHolder::GetTextData_ItemInfo().find(index)) return false;
  *this = {1, index, itemUnique, autoUse};
  return true;
}

bool QuickSlot_Info::RegistSkill(int skillIndex, int autoUse) {
  if (!GameMain::HoldSkill.contains(skillIndex)) return false;
  if (!TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.contains(skillIndex)) return false;
  *this = {2, skillIndex, 0, autoUse};
  return true;
}
