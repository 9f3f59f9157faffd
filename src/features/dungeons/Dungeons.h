#pragma once
#include <string>
#include <vector>

#include "core/Dungeons.h"
#include "engine/ui/Widget.h"

struct _TextData_SpecialDungeonInfo;

// What all kinds of dungeons share.
namespace dungeons {
bool mayEnter();  // no other dungeon and nothing else holds the player back; says why not

// A time that is left, white, or a red dash.
void showLeft(Widget& label, uint32_t seconds, bool inWords = true);
void colored(Widget& label, bool good);  // white or red

// How hard the player wants a dungeon to be, 0 or 1; the device remembers it.
int difficultyOf(const char* kind, int dungeon);
void setDifficulty(const char* kind, int dungeon, int difficulty);

std::string floorName(int floor);  // "3층"

template <class Row>  // of any table of dungeons
bool hasHours(const Row& row) {
  return row.iDungeon_StartH != row.iDungeon_EndH || row.iDungeon_StartM != row.iDungeon_EndM;
}
bool isOpen(const _TextData_SpecialDungeonInfo& row);  // now, by its days and hours

struct Items {
  std::vector<int> indexes, counts;
};
template <class List>
Items itemsOf(const List& rewards) {  // of a table's list: each entry holds one item and its count
  Items items;
  for (const auto& one : rewards)
    for (const auto& [item, count] : one) {
      items.indexes.push_back(item);
      items.counts.push_back(count);
    }
  return items;
}
}  // namespace dungeons
