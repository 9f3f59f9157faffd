#pragma once
#include <string>

// Plays the main road by itself, as a finger would: from the first screen through sign-in, servers and the making of a
// character to the first map. The engine runs and shows the first scene already. Each step is checked, told on the
// standard output and saved as a picture. Gives the program's exit code: 0 when the player stands on the map.
struct RoadSettings {
  std::string pictures;   // a folder; none are saved while it is empty
  double patience = 120;  // seconds for one step, before it counts as failed
  bool inWindow = false;  // every frame is drawn where the engine draws, else those alone that are saved
  bool plays = false;     // walks on, travels and hunts until something falls
  std::string name;       // of the new character; empty: one that nobody has
};
int playRoad(const RoadSettings& settings);
