#pragma once

// Leads the player through his main quest, where the content has a tutorial for it.
namespace UIManager {
void TutorialStart(bool accepts = false);  // where he stands; `accepts`: he is asked for the quest just now
void TutorialResume();                     // he wants it again
void TutorialEnd();
}  // namespace UIManager
