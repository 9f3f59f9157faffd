#include "core/Wallet.h"

State<int64_t> GameMain::money = fresh;
State<int> GameMain::rubies = fresh;
State<int> GameMain::silver = fresh;
State<int> GameMain::mileage = fresh;
State<int> GameMain::dangun = fresh;
State<int> GameMain::PetExp = fresh;
State<int> GameMain::relicEnergy = fresh;
State<int> GameMain::mapaePiece = fresh;
State<int> GameMain::skillExp = fresh;
Listeners<> GameMain::purseChanged;
