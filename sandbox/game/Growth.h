#pragma once
#include "data/items/ItemEnums.h"
#include "net/packets/Shared.h"
#include "sandbox/game/Player.h"

// Life, strength and levels.
namespace sandbox {

BalanceInfo balanceOf(const Character& who);
int powerOf(const Character& who);
int64_t maxHp(const Character& who);
int64_t maxMp(const Character& who);
int blowOf(const Character& who);
int skillDamageOf(const Character& who);  // what it adds when a skill strikes
int guardOf(const Character& who, const Character* from = nullptr);  // whose kind of blow; none: a monster's
int attackSpeedOf(const Character& who);  // in hundredths
int optionOf(const Character& who, Item_Option option);  // how much he has of it, whatever gives it

void tellStats(Player& player);  // the balance anew
// A way of growing now gives so much of each item's option, in place of what it gave. It is a ContentsPower of the
// client, or one of those that the client shows no power of.
enum SilentWay { EightStonesWay = 20, MeridiansWay, AwakeningWay, TrainingWay };
void strengthen(Player& player, int way, std::map<int, int> options);
void heal(Player& player, int64_t hp, int64_t mp = 0);
constexpr int highestLevel = 100;  // there experience neither comes nor goes
void gainExp(Player& player, int64_t exp, Number from = 0);
int64_t neededExp(int level);

}  // namespace sandbox
