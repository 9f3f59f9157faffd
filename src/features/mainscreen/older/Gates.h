#pragma once

// What the older screens open with. Each tells the player why it refuses.
namespace older {
constexpr int firstVillage = 21;    // the main quest that leads there
bool TutorialQuestCheck();          // he has come to the first village
bool LevelLimitUICheck(int level);  // he has this level
bool mainQuestReached(int quest);   // he has taken it on, or is past it
bool worksOnThisMap();              // neither in a quiz nor in the training cave
bool exiled();                      // he is where nobody acts by himself; this one says nothing
}  // namespace older
