#pragma once
#include <span>

#include "core/Growth.h"
#include "data/growth/TextData_MapaeGrowupInfo.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "engine/base/Listeners.h"
#include "engine/ui/Widget.h"

// Tablets call horses and make those who wear them stronger. The player rides that of the first slot.
namespace tablets {
extern Listeners<> changed;  // what is held, worn or collected, whose looks show, or the pieces: screens draw anew
void tellChange();           // them and the player's effects
inline constexpr int piece = 33004;  // the item that stands for pieces where they are given

// --- what the tables know
const _TextData_MapaeInfo* row(int tablet);                        // none: there is no such tablet
const _TextData_MapaeGrowupInfo* grownRow(int tablet, int level);  // none: it doesn't grow so far
int grade(int tablet);                                             // 0: there is no such tablet
int mostLevel(int tablet);
std::string name(int tablet, int level);  // both change as it grows
std::string icon(int tablet, int level);
std::string levelMark(int level);  // "+2"; empty for one that hasn't grown

// --- what the player has
MapaeData dataOf(int tablet);  // of one that he doesn't have: as it comes
int freeCopies(int tablet);    // those in no slot
int inSlot(size_t slot);       // 0: none
inline constexpr std::array<int, 8> slotLevels{1, 1, 10, 20, 30, 40, 50, 60};
size_t openSlots();                                // that his level allows
std::vector<int> best(size_t slots);               // of his copies, the best for so many slots
OrderedMap<int, int> stats(int tablet, int slot);  // what it gives there; -1: in any of the first

// --- how they show, everywhere alike
struct Picture {
  Widget &frame, &glow, &icon;
  void show(int tablet, int level) const;
};
// A line for each stat, in two columns.
void showStats(const OrderedMap<int, int>& stats, Widget& names, Widget& values);
std::string percent(double rate);  // "50%", "12.345%"
}  // namespace tablets

namespace NetworkProcess {
enum ENUM_MAPAE_REQUEST_TYPE {
  ENUM_MAPAE_EQUIP,
  ENUM_MAPAE_UNEQUIP,
  ENUM_MAPAE_DECOMPOSITION,
  ENUM_MAPAE_LOCK,
  ENUM_MAPAE_EQUIP_SKIN,
  ENUM_MAPAE_UNEQUIP_SKIN
};
}
namespace NetworkMain {
// `unique`: the tablet's number. `byItself`: one of many, during which the player goes on.
void RegistMapae(int iType, int unique, int slotIdx, bool byItself = false);
void ScrapAllMapae(std::span<const int> mapaeList);        // all spare copies of up to 50
void MapaeGrowUp(int type, int mapaeIdx, int stationIdx);  // 0 raises it, 2 undoes that
void MapaeEvolution(int mapaeIdx, std::span<const int> materialMapaeIdx, int stationIdx);
}  // namespace NetworkMain
