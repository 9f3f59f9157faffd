#pragma once
#include "engine/Precompiled.h"

// What the player owns of each currency: always the total that the server told last, never reckoned here.
namespace GameMain {
extern State<int64_t> Money, money;  // coins
extern State<int> Rubies, rubies;    // the currency that is paid for
extern State<int> Silver, silver;
extern State<int> Mileage, mileage;
extern State<int> Dangun, dangun;  // spent in training caves
extern State<int> PetExp;          // lets guardian beasts grow
extern State<int> RelicEnergy, relicEnergy;
extern State<int> mapaePiece;  // pieces of tablets
extern State<int> SkillExp, skillExp;
}  // namespace GameMain
