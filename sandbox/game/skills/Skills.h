#pragma once
#include "sandbox/game/Player.h"
#include "sandbox/game/Rows.h"

enum class Skill_Option_Vovadu : int;  // data/skills/TextData_SKillInfo.h

namespace sandbox {
const SampleRow* skillRow(int skill, int level);                   // above its last level, the last; none: null
bool fits(const Character& who, const SampleRow& skill);           // his job
bool mayLearn(const Character& who, int skill);                    // and doesn't have it yet
bool learn(Player& player, int skill);                             // false: he can't, or has it
bool placePassive(Character& who, int place, int skill);           // 0: nothing; false: it doesn't go there
int effectOf(const SampleRow& skill, Skill_Option_Vovadu effect);  // what it gives of that; 0: nothing
int practised(int skill, int step);   // what that adds to its blow, in tenths of a per cent
void forgetPractice(Player& player);  // of all his skills
void workOn(Player& player, const SampleRow& skill, Number whom);  // himself or a partner
int paceOf(const Character& who);                                  // per cent of the usual one
int hastens(const SampleRow& buff);                                // what it adds to that
void addBuff(Player& player, int index, bool ofItem, double seconds);
void endBuff(Player& player, int index);  // before its time; not one of an item
void endHarm(Player& player);             // all that others have done to him
}  // namespace sandbox
