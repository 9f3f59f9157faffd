#pragma once
#include "engine/Precompiled.h"

class SceneObject;

// What the hub asks of the main screen and its neighbours. Where they aren't shown, they do nothing.
namespace hud {
bool isActive();                                // the player's character stands on a map
void UIInit_FirstTimeOnly();                    // on the first map after each entry into the world
void ClickAuto(bool on);                        // hunting by itself
void lineIsLost();                              // its mark says so
void ReleaseAllToggle();                        // whatever he does by himself ends
void fightBack();                               // another player attacks him, and he wants to answer
void announce(int type, int index, int value);  // to everybody

// These have changed, and the main screen fetches them anew.
void SetCoin();     // money of any kind
void SetLevel();    // or the experience
void UpdateInfo();  // health, inner power, shield, combat power
void SetSlot();     // items, quick slots, potions, skills
void MoneyAdd(int64_t gain);
void LevelUp();                 // the server has told it: the bar of experience runs full
void LevelUpEffect(int level);  // it has come
void expRefused();              // there was none to gain

void CheckSpecialQuest();
void Update_QuestCon();
void LevelAttanceCheck(bool menuToo);

// The power-saving screen counts what hunting brings.
void saveModeMoney(int64_t gain);
void saveModeExp(int64_t gain);
void saveModeItem(int item);

void systemChat(const std::string& line, int detail);

void Ping(double milliseconds);
}  // namespace hud

namespace AutoManager {
void AutoStart();  // what he uses by himself; on each map
}
