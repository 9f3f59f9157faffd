#pragma once
#include "engine/ui/View.h"

// Prices that the player can't pay are red, and their buttons dim. He earns and spends while such a window is open, so
// it says in onBuilt() what to draw again then; only while it shows:
//   redrawWithPurse(*this, [this] { showPrice(Text_Price, Button_Buy, price, enum_CostType::Coin); });
void redrawWithPurse(View& view, std::function<void()> draw);
void tellPurseChanged();

// He rises, too, while he fights on behind it: the same for what opens with a level. His items' icons need none.
void redrawWithLevel(View& view, std::function<void()> draw);
