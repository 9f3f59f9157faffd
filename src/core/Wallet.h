#pragma once
#include "engine/Precompiled.h"
#include "engine/base/Listeners.h"

// What the player owns of each currency: always the total that the server told last, never reckoned here.
namespace GameMain {
extern State<int64_t> money;  // coins
extern State<int> rubies;     // the currency that is paid for
extern State<int> silver;
extern State<int> mileage;
extern State<int> dangun;  // spent in training caves
extern State<int> PetExp;  // lets guardian beasts grow
extern State<int> relicEnergy;
extern State<int> mapaePiece;  // pieces of tablets
extern State<int> skillExp;
extern Listeners<> purseChanged;  // any of these: prices turn red or white; hud::SetCoin() tells it
}  // namespace GameMain
