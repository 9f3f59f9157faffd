#include "core/OldStats.h"

State<int> GameMain::AddMaxHp = fresh, GameMain::AddMaxMp = fresh;
State<int> GameMain::PhPower = fresh, GameMain::phPower = PhPower, GameMain::PhAPower = fresh,
           GameMain::phAPower = PhAPower, GameMain::PhDePower = fresh, GameMain::phDePower = PhDePower,
           GameMain::PhADePower = fresh, GameMain::phADePower = PhADePower;
State<int> GameMain::MaPower = fresh, GameMain::maPower = MaPower, GameMain::MaDePower = fresh,
           GameMain::maDePower = MaDePower;
State<int> GameMain::AttSpeed = fresh, GameMain::attSpeed = AttSpeed, GameMain::EvasionRate = fresh,
           GameMain::evasionRate = EvasionRate, GameMain::AttSucRate = fresh, GameMain::attSucRate = AttSucRate,
           GameMain::Intellect = fresh, GameMain::intellect = Intellect;
State<int> GameMain::IncreaseDamage_Per = fresh, GameMain::DecreaseDamage_Per = fresh,
           GameMain::IncreaseHpRecovery_Per = fresh, GameMain::IncreaseMpRecovery_Per = fresh,
           GameMain::DecreaseConsumMp_Per = fresh;
State<int> GameMain::IncreaseDamage = fresh, GameMain::DecreaseDamage = fresh, GameMain::IncreaseHpRecovery = fresh,
           GameMain::IncreaseMpRecovery = fresh, GameMain::DecreaseConsumMp = fresh,
           GameMain::DecreaseConsumDangun = fresh;
State<int> GameMain::IncreaseGetCoin = fresh, GameMain::IncreaseGetExp = fresh, GameMain::DecreaseWarpCost = fresh,
           GameMain::IncreaseInvenWhight = fresh;
State<int> GameMain::Brave = fresh, GameMain::Quickness = fresh, GameMain::SimPower = fresh, GameMain::Bright = fresh,
           GameMain::Charm = fresh;
State<int> GameMain::PhDefIgnore_Per = fresh, GameMain::PhADefIgnore_Per = fresh, GameMain::MaDefIgnore_Per = fresh;
