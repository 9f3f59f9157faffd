#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"

// Whoever gathers works at it until he is told to stop.
void PlayerControl::Unit_LifeActionAnimChange(PC& who, int action) {
  constexpr int over = 100;
  who.bLifeAction = action != over;
  if (who.bLifeAction)
    who.pose("Attack1", 0.2f);
  else
    who.pose("Stand", 0.2f);
}
