#pragma once
#include "data/PlayerEnums.h"
#include "engine/Precompiled.h"
#include "engine/base/Listeners.h"
#include "net/Unique.h"

struct BalanceInfo;

// The entries of a balance: all that the server reckons a character to be.
NAMED_ENUM(BALANCE_POWER_PARTS64, int, HP = 0, MP = 1, MAX = 2)
NAMED_ENUM(BALANCE_POWER_PARTS16, int, INCREASE_GET_COIN_PER = 0, INCREASE_GET_EXP_PER = 1, DECREASE_WARPCOST_PER = 2,
           STATUS_RESISTE_PER = 3, HORSE_DROP_MISS_PER = 4, HORSE_DROP_HIT_PER = 5, MAX = 6)
NAMED_ENUM(BALANCE_POWER_PARTS32, int, MELEE_ATTACK_POWER = 0, RANGED_ATTACK_POWER = 1, MAGIC_ATTACK_POWER = 2,
           MELEE_ATTACK_DEFENSE = 3, RANGED_ATTACK_DEFENSE = 4, MAGIC_ATTACK_DEFENSE = 5, STR = 6, DEX = 7, INT = 8,
           WIS = 9, CON = 10, CHA = 11, ATTACK_SPEED = 12, BONUS_STAT_POINT = 13, BONUS_SKILL_POINT = 14,
           INCREASE_HP_RECOVERY = 15, INCREASE_MP_RECOVERY = 16, INCREASE_HP_NATURE_RECOVERY = 17,
           INCREASE_MP_NATURE_RECOVERY = 18, INCREASE_MELEE_ATTACK_POWER = 19, INCREASE_MELEE_ATTACK_DEFENSE = 20,
           INCREASE_MELEE_ATTACK_DAMAGE = 21, INCREASE_MELEE_SKILL_DAMAGE = 22, INCREASE_MELEE_ATTACK_ADD_DAMAGE = 23,
           INCREASE_ATTACK_CRITICAL_DAMAGE = 24, INCREASE_MELEE_ATTACK_DEFENSE_IGNORE = 25,
           INCREASE_MELEE_ATTACK_DAMAGE_IGNORE = 26, INCREASE_MELEE_SKILL_DAMAGE_IGNORE = 27,
           INCREASE_MELEE_ATTACK_ADD_DAMAGE_IGNORE = 28, INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE = 29,
           INCREASE_RANGED_ATTACK_POWER = 30, INCREASE_RANGED_ATTACK_DEFENSE = 31, INCREASE_RANGED_ATTACK_DAMAGE = 32,
           INCREASE_RANGED_SKILL_DAMAGE = 33, INCREASE_RANGED_ATTACK_ADD_DAMAGE = 34,
           INCREASE_RANGED_ATTACK_DEFENSE_IGNORE = 35, INCREASE_RANGED_ATTACK_DAMAGE_IGNORE = 36,
           INCREASE_RANGED_SKILL_DAMAGE_IGNORE = 37, INCREASE_RANGED_ATTACK_ADD_DAMAGE_IGNORE = 38,
           INCREASE_MAGIC_ATTACK_POWER = 39, INCREASE_MAGIC_ATTACK_DEFENSE = 40, INCREASE_MAGIC_ATTACK_DAMAGE = 41,
           INCREASE_MAGIC_SKILL_DAMAGE = 42, INCREASE_MAGIC_ATTACK_ADD_DAMAGE = 43,
           INCREASE_MAGIC_ATTACK_DEFENSE_IGNORE = 44, INCREASE_MAGIC_ATTACK_DAMAGE_IGNORE = 45,
           INCREASE_MAGIC_SKILL_DAMAGE_IGNORE = 46, INCREASE_MAGIC_ATTACK_ADD_DAMAGE_IGNORE = 47,
           INCREASE_PVP_POWER = 48, INCREASE_PVP_DEFENSE = 49, INCREASE_PVE_POWER = 50, INCREASE_PVE_DEFEMSE = 51,
           INCREASE_WEIGHT = 52, DECREASE_CONSUM_MP = 53, BATTLE_POINT = 54, CRITICAL_PER = 55, HIT = 56, MISS = 57,
           STIFFNSS_HIT = 58, STIFFNSS_MISS = 59, BONUS_STR = 60, BONUS_DEX = 61, BONUS_INT = 62, BONUS_WIS = 63,
           BONUS_CON = 64, BONUS_CHA = 65, MAX = 66)

// The last balance.
class Stat {
 public:
  // The six base stats run in CHARACTER_STAT's order, which is not the balance's.
  std::array<int, 6> PlayerStat{};
  std::array<int, 6> BonusPoint{};  // the part of each that wasn't placed by the player
  int64_t MaxHp = 0, MaxMp = 0;
  int AtkSpeed = 0;                             // hundredths
  int BonusStatPoint = 0, BonusSkillPoint = 0;  // not spent yet
  int IncreaseWeight = 0, DecreaseConsumMp = 0;

  // Takes the balance over and shows what follows from it. `bStatUpdate`: the points that the player had placed are
  // in it.
  void SetBalanceInfo(const BalanceInfo& balanceInfo, bool bStatUpdate);
  // As shown: a swap of equipment brings two balances, of which only the second one counts. 0 for no such entry.
  int64_t GetStat64(BALANCE_POWER_PARTS64 part) const;
  int GetStat32(BALANCE_POWER_PARTS32 part) const;
  int GetStat16(BALANCE_POWER_PARTS16 part) const;

 private:
  std::array<int32_t, 66> parts32_{};
  std::array<int16_t, 6> parts16_{};
};

// How much each way of growing adds to the combat power.
enum class ContentsPower {
  Suho = 1,
  Transform,
  ZodiacStone,
  SoulFire,
  ItemBook,
  Relics,
  MonsterBook,
  Fortune,
  Mapae,
  GuildBuffs,
  Total = 11
};

// What the player's character is. Features add their own to it.
namespace PlayData {
extern State<Stat> _Stat;
extern State<std::array<int, 12>> _ContentsPower;
inline int power(ContentsPower of = ContentsPower::Total) { return _ContentsPower[size_t(of)]; }
extern Listeners<> powerChanged;  // for the screens that show these
extern Listeners<> levelChanged;  // for what it opens
// Set before a swap of equipment: the first of its two balances doesn't change the power that is shown.
extern State<bool> isChangeEquipment;

extern State<CharId> _CharUnique;
extern State<int> KillCnt, ExConvictCnt;          // players killed; times exiled
extern State<int> Tendency;                       // points of his name: his grade as a killer comes from them
extern State<int> _iPresetNumber, _iPresetCount;  // the equipment preset that is worn; how many are open
extern State<int> _LastTransform, _LastSuho;      // used last; 0: none

// Real time from which this can be done again.
extern State<float> _PresetCooltime, _RideButtonCool, _SerchButtonCool, _MoveCool;

// What the player's settings ask for. It stays from one character to the next.
extern State<bool> _IsCameraShake;
extern State<float> _CameraShakeValue;
extern State<bool> _IsSkillEffect, _IsTransformModel, _IsSinsu;  // true hides them
}  // namespace PlayData

namespace NetworkProcess {
// A balance has come: the weight that can be carried and the character's speed follow it.
void StatUpdate_New(const BalanceInfo& balanceInfo);
void StatUpdate(const BalanceInfo& balanceInfo);  // lowers health and inner power to the new limits, too
}  // namespace NetworkProcess

namespace GameMain {
float GetWeightPer(int64_t CurWeight);  // per cent of what can be carried
// The server's hundredths, within what can be played.
inline float GetAdjustedAtkSpeed(float atkSpeed) { return std::clamp(atkSpeed, 30.0f, 1000.0f) * 0.01f; }
inline bool PVPRankCheck(int iRank) { return iRank != 0 && iRank < 101; }  // is it a rank that shows?
}  // namespace GameMain
