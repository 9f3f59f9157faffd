#pragma once
#include "core/HudHooks.h"

// Potions, talismans, beasts and skills that the player wants to be used by themselves, whether his character hunts or
// not. A few times a second it looks whether one is due; what can't be used yet waits silently.
namespace AutoManager {
void SetAutoPlay();  // the player's settings hold for the hunt
void QuickSlotAuto();
void SuhoAutoRelease();       // he sent his beast away: it isn't called again
void TransformAutoRelease();  // he took his own body again
}  // namespace AutoManager

namespace NetworkMain {
void MainPotionRegist(int id);  // to the HUD's potion places
void BujeogAutoUse(int iAuto);  // 1: the server uses talismans by itself
}  // namespace NetworkMain
