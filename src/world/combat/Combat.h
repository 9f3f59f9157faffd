#pragma once
#include <cstdint>

#include "engine/base/State.h"

class Clickable;
struct SP_Attack;
struct SP_Skill;

// What the player's character asks of the server in a fight, and what comes of everybody's blows and skills.
namespace NetworkMain {
void Attack(Clickable& target);  // a blow; of an item on the ground: pick it up

// Until then (GetTImestampNowRealTime) the next blow knocks its target back half a second later.
extern State<double> TimeStampKnockback;
void knockBackToo(FieldId target);
void StopKnowBack();  // he left
}  // namespace NetworkMain
namespace NetworkProcess {
// `NeedMsg`: tell the player why not; `bUserClick`: he asked for it by hand; level -1: the first there is.
bool CheckCanUseSkill(bool NeedMsg, int sid, bool bUserClick, int level);
bool SendSkill(Clickable* target, int sid, int level);
void ReceiveAttack(const SP_Attack& attack);
void ReceiveSkill(const SP_Skill& skill);
}  // namespace NetworkProcess
namespace GameMain {
bool isMyClone(FieldId fieldUnique);
}
