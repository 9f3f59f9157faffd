#pragma once
#include "engine/Precompiled.h"

// The stats as the older status screens know them. The live ones stand in the play data.
namespace GameMain {
extern State<int> AddMaxHp, AddMaxMp;
extern State<int> PhPower, PhAPower, PhDePower, PhADePower;
extern State<int> MaPower, MaDePower;
extern State<int> AttSpeed, EvasionRate, AttSucRate, Intellect, intellect;
extern State<int> IncreaseDamage_Per, DecreaseDamage_Per, IncreaseHpRecovery_Per, IncreaseMpRecovery_Per,
    DecreaseConsumMp_Per;
extern State<int> IncreaseDamage, DecreaseDamage, IncreaseHpRecovery, IncreaseMpRecovery, DecreaseConsumMp,
    DecreaseConsumDangun;
extern State<int> IncreaseGetCoin, IncreaseGetExp, DecreaseWarpCost, IncreaseInvenWhight;
extern State<int> Brave, Quickness, SimPower, Bright, Charm;
extern State<int> PhDefIgnore_Per, PhADefIgnore_Per, MaDefIgnore_Per;
}  // namespace GameMain
