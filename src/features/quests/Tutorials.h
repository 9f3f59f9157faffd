#pragma once

// The guided steps of the present main quest. Where there are none, the player goes on without them.
void startTutorial(bool atAcceptWindow);  // those that begin with the quest's acceptance wait for its window
void endTutorial();                       // its quest is done
