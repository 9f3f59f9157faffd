#pragma once

// May the player act on the main screen now, and on the world behind it? Whoever lets him (keys, stick, taps) and
// whatever comes to him by itself asks here. What holds his character back is PlayerControl::CanIAct().
namespace hud {
enum Elsewhere {    // what he is at instead
  Writes = 1,       // in a text field
  Window = 2,       // any that the back key closes, a question too
  FullWindow = 4,   // the world is out of sight
  Waits = 8,        // for an answer, under its cover
  Watches = 16,     // a talk or the camera's ride, for which the main screen stands aside
  Travels = 32,     // from map to map
  SavesPower = 64,  // the screen sleeps
  Invited = 128,    // by others, and no other window is open: this one leaves him the main screen
};
int elsewhere();  // 0: he is here; else a bit for each reason
void callHome();  // closes all windows, though he hasn't asked for it: his finger may be on its way to one
inline bool mayAct() { return elsewhere() == 0; }
inline bool maySteer() { return (elsewhere() & ~(Writes | Window | Waits | Invited)) == 0; }  // he sees the world

bool keepsWindows();   // a lesson does, and what is being made or drawn: no key closes them
bool refusesAsleep();  // while power is saved a button only closes what is open
}  // namespace hud
