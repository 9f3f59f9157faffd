#pragma once
#include "net/packets/Skills.h"

// Learning, raising, practising and arranging skills. The server decides; its answers change core/Skills.h and tell
// whatever shows it.
namespace NetworkMain {
void SkillLearn(int index);
void SkillUpgrade(int index, uint64_t Material_Unique, int afterLevel);  // with points: to this level
void SkillGrowUp(int index, int useExp);                                 // out of the player's practice experience
void SkillReset(int index);                                              // forgets what was practised
}  // namespace NetworkMain

namespace NetworkProcess {
void SendSelectSkillPreSet(int iPreset, int iType);

void ReceiveSkillLearn(const SP_Skill_Learn& skill_Learn);
void ReceiveSkillUpgrade(const SP_Skill_Upgrade& skill_Upgrade);
void ReceiveSkillExp(const SP_SKILL_EXP& receive);
void ReceiveSkillExpUp(const SP_SKILL_EXP_UP& receive);
void ReceiveSkillProficiencyExpUp(const SP_SKILL_PROFICIENCY_EXP& receive);
void ReceiveSkillProficiencyExpReset(const SP_SKILL_PROFICIENCY_RESET& receive);
void ReceiveSkillPointInit(const SP_SkillPointInit& receive);
void ReceiveSkillLevelUpdate(const SP_SKILL_LEVEL_UPDATE& receive);
void SetSkillPreset(int iResult, int iType, int iPreset);
}  // namespace NetworkProcess

namespace skills {
// The sets of places that the player switches between. A passive set has two: 2p and 2p + 1.
constexpr int activeSet = 1, passiveSet = 2, sets = 3;

// The player taps on a place with this skill: it goes there, or away if it is there already.
void place(int slot, int skill);  // of the main screen
void placePassive(int slot, int skill);
// So the server has it. `type`: the kinds of CP_QuickSlot that concern skills.
void applySlot(int type, int slot, int skill);
void forget(int skill);  // the player hasn't got it any more
}  // namespace skills
