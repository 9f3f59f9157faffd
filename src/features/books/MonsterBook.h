#pragma once
#include "data/books/TextData_MonsterDogamInfo.h"
#include "data/books/TextData_SeasonMonsterDogam.h"
#include "net/packets/Collections.h"
#include "ui/items/Reward.h"

// The monster book. Each entry takes what its monster leaves, and gives its reward once when it has all; a group gives
// another when all of its entries have. Beside it runs a season: the server counts kills, and each grade that a monster
// reaches brings its reward by itself.
namespace NetworkMain {
void MonsterBookCollect(int index);
void MonsterBookReceive(int type, int index);  // 0: an entry's reward; 1: a group's
}  // namespace NetworkMain

namespace GameMain {
extern State<SeasonInfo> _curSeason;                                             // number 0: none runs
extern State<std::vector<stSeasonMonsterCollection>> _seasonMonsterCollections;  // by group
}  // namespace GameMain

namespace books {
using Monster = _TextData_MonsterDogamInfo;
using SeasonMonster = _TextData_SeasonMonsterDogam;

const Monster* monster(int entry);  // none: null
inline bool isFull(const Monster& entry) { return entry.iCollectedCount >= entry.iCollection_NeedCount; }
int claimed(const std::vector<Monster*>& group);
Reward rewardOf(const Monster& entry);
Reward groupRewardOf(const Monster& entry);
std::string monsterName(std::string_view name);  // in lines of at most seven characters

const stSeasonMonsterCollection& reached(int group);                         // in the season that runs
OrderedMap<int, int> seasonStats(int season, int group, int step);           // of all grades up to this one
OrderedMap<int, int> statsOf(const SeasonMonster* grade);                    // of this one alone
std::vector<Reward> seasonItems(int season, int group, int from, int step);  // of the grades above `from`
extern State<std::vector<int>> _rankupGroups, _badgeGroups;  // groups: their row hasn't shown it yet; not looked at

void goHunting(int warp);
void showGround(int warp);  // on the map of the world
}  // namespace books
