#pragma once
#include <string>
#include <vector>

// The maps of the sample world: a town, a field with a valley behind it, a cave. Dungeons lie in copies of the cave,
// one for each kind.
struct SamplePlace {
  int index;
  const char* name;
  std::vector<const char*> parts;  // each has its own picture
  const char* music;
  int type, pvp;  // as the map's record names them
  bool village = false;
  int ground = 0;  // the map whose ground it has, or its own
};
const std::vector<SamplePlace>& samplePlaces();
int groundOf(int map);
bool isOpenCountry(int map);      // where everybody may come: no dungeon, no castle
bool meetsOtherServers(int map);  // the contest of their guilds
bool isSeenFromAfar(int map);     // where many fight one great boss
std::string planOf(int map);      // its ground and what stands on it; gates lead on in open country alone
