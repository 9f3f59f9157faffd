#pragma once
#include "engine/Precompiled.h"

struct SP_ChangeName;
struct SP_ChangeUserAppear;

// Screens that show what the hub's messages change. Each brings itself up to date if it is open.
namespace screen {
void updateQuests();
void updateItemDetail();
void updateItemIcons();                  // his level has risen: he may use more items
void updateCharinfo(bool statIncrease);  // true: the points that the player placed are in the balance now
void updatePortrait();                   // the player has another body
void updateBossMap();

// These want to know also while they are closed.
void nameChanged(const SP_ChangeName& result);
void friendRenamed(const SP_ChangeUserAppear& who);
void memberRenamed(const SP_ChangeUserAppear& who);

void playTalks(std::vector<int> talks);  // as at the end of the day's dungeon, for a developer
}  // namespace screen
