#pragma once
#include "engine/ui/View.h"

// What a window does when the player leaves it by the back key or a "Close" button, where the game's own closing of it
// does less, or where it is a part of another:
//   BACK_KEY(ClickCancel())
#define BACK_KEY(...) ::View::Operations backKey_{this, 0, {{"Close", [this](::ClickArg) { __VA_ARGS__; }}}};
