#pragma once
#include "sandbox/game/Player.h"

namespace sandbox {
void showAwakened(Player& player);            // to all who see him, himself too
void giveLooks(Player& player, int seconds);  // of each class
void readyToAwaken(Player& player);           // clients count the pause neither over a death nor over a new sign-in
}  // namespace sandbox
