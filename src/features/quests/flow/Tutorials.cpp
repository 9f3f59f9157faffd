#include "features/quests/Tutorials.h"

#include "core/Hook.h"

void startTutorial(bool) { noteMissing("TutorialEditor"); }
void endTutorial() { noteMissing("TutorialEditor"); }
