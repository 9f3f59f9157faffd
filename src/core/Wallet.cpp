#include "core/Wallet.h"

State<int64_t> GameMain::Money = fresh, GameMain::money = Money;
State<int> GameMain::Rubies = fresh, GameMain::rubies = Rubies;
State<int> GameMain::Silver = fresh, GameMain::silver = Silver;
State<int> GameMain::Mileage = fresh, GameMain::mileage = Mileage;
State<int> GameMain::Dangun = fresh, GameMain::dangun = Dangun;
State<int> GameMain::PetExp = fresh;
State<int> GameMain::RelicEnergy = fresh, GameMain::relicEnergy = RelicEnergy;
State<int> GameMain::mapaePiece = fresh;
State<int> GameMain::SkillExp = fresh, GameMain::skillExp = SkillExp;
