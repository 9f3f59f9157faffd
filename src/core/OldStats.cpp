#include "core/OldStats.h"

State<int> GameMain::AddMaxHp = fresh, GameMain::AddMaxMp = fresh;
State<int> GameMain::PhPower = fresh, GameMain::PhAPower = fresh, GameMain::PhDePower = fresh,
           GameMain::PhADePower = fresh;
State<int> GameMain::MaPower = fresh, GameMain::MaDePower = fresh;
State<int> GameMain::AttSpeed = fresh, GameMain::EvasionRate = fresh, GameMain::AttSucRate = fresh,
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
