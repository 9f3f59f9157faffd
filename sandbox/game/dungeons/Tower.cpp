// The tower that is climbed floor by floor.
#include "net/packets/Dungeons.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
constexpr int swept = 635, perFloor = 3;
enum Entry { GoIn, Leave, Next, GoOn };

struct Climb {
  int floor = 1;
  bool top = false;  // it was cleared
};
struct Entries {
  int left = 3;
};
const SampleRow* floorRow(int floor) {
  for (const SampleRow& row : rowsOf("TrainigCaveInfo"))
    if (row.number("floor") == floor) return &row;
  return nullptr;
}

SP_INFINITYTOWER_RESULT rewardOf(int type, int floor, bool first, int times) {
  const SampleRow& row = *floorRow(floor);
  SP_INFINITYTOWER_RESULT result{.iType = type, .iFloor = floor};
  const std::vector<int> items = numbers(row, first ? "firstItems" : "againItems"),
                         counts = numbers(row, first ? "firstCounts" : "againCounts");
  for (size_t i = 0; i < std::min(items.size(), result.iItemID.size()); ++i) {
    result.iItemID[i] = items[i];
    result.iItemCount[i] = oneOf(counts, int(i)) * times;
  }
  result.iRewardEXP = int64_t(row.number(first ? "firstExp" : "againExp")) * times;
  return result;
}
void reward(Player& player, const SP_INFINITYTOWER_RESULT& result) {
  for (size_t i = 0; i < result.iItemID.size(); ++i)
    if (result.iItemID[i]) giveOrSend(player, result.iItemID[i], result.iItemCount[i]);
  gainExp(player, result.iRewardEXP);
}

void tell(Player& player) {
  const Climb& climb = player.me().own.of<Climb>();
  SP_INFINITYTOWER_INFO info{.i32CurrentFloor = climb.floor,
                             .i32MaxFloor = int(rowsOf("TrainigCaveInfo").size()),
                             .i32EnterCount = ofToday<Entries>(player).left};
  info.bMaxClear = climb.top;
  player.send(info);
}
void tellCount(Player& player, Visit& visit) {
  player.send(SP_INFINITYTOWER_NPC_COUNT{.i32CurCount = visit.done, .i32MaxCount = visit.wanted});
}

constexpr Visit::Rules tower{
    .arrives =
        [](Player& player, Visit& visit) {
          if (visit.won) {  // his line was down: he may still go on
            fillDungeon(player, 0);
            tell(player);
            return during(player, 1, tellCount);
          }
          const double left = leftOf(player, visit, 300);
          const SampleRow& floor = *floorRow(visit.floor);
          const std::vector<int> kinds = numbers(floor, "monsters");
          const bool ofBoss = floor.number("boss") == 1;
          visit.wanted = ofBoss ? 1 : perFloor;
          std::vector<int> all;
          for (int i = 0; i < perFloor + 2 && !ofBoss; ++i) all.push_back(kinds[size_t(i) % kinds.size()]);
          fillDungeon(player, all);
          if (ofBoss) placeBoss(player, kinds.front());
          player.send(SP_INFINITYTOWER_TIME_START{.ui32Tower_EndTimeStamp = player.world->time.stamp(left)});
          tellCount(player, visit);
          during(player, left, [](Player& late, Visit& its) {
            if (!its.won) leave(late);
          });
        },
    .kills =
        [](Player& player, Visit& visit, int) {
          if (visit.won) return;
          if (++visit.done < visit.wanted) return tellCount(player, visit);
          visit.won = true;
          Climb& climb = player.me().own.of<Climb>();
          reward(player, rewardOf(0, visit.floor, true, 1));
          if (floorRow(climb.floor + 1))
            ++climb.floor;
          else
            climb.top = true;
          during(player, falls, [](Player& winner, Visit& its) {
            fillDungeon(winner, 0);
            tellCount(winner, its);
            winner.send(rewardOf(0, its.floor, true, 1));
          });
        },
    .leaves = nullptr,
    .refills = false};

const OnRequest info(+[](Player& player, const CP_INFINITYTOWER_INFO&) { tell(player); });

const OnRequest entry(+[](Player& player, const CP_INFINITYTOWER_ENTER& asked) {
  Climb& climb = player.me().own.of<Climb>();
  const Visit& visit = visitOf(player);
  const bool inside = visit.rules == &tower;
  if (asked.iType == Entry::Leave) {
    player.send(SP_INFINITYTOWER_ENTER{.iType = asked.iType});
    return leave(player);
  }
  const SampleRow* const row = floorRow(climb.floor);
  const bool may = asked.iType == Entry::GoIn ? !visit.rules && asked.i32SelectFloor == climb.floor : inside;
  int& entries = ofToday<Entries>(player).left;
  const int result = !may || climb.top || entries < 1           ? NotNow
                     : player.me().level < row->number("title") ? LowLevel
                                                                : Fine;
  player.send(SP_INFINITYTOWER_ENTER{.iResult = result, .iType = asked.iType});
  if (result) return;
  --entries;
  enter(player, {.rules = &tower, .map = row->number("map"), .floor = climb.floor});
  tell(player);
});

const OnRequest sweep(+[](Player& player, const CP_INFINITYTOWER_SKIP& asked) {
  const Climb& climb = player.me().own.of<Climb>();
  int& entries = ofToday<Entries>(player).left;
  const bool may = floorRow(asked.i32SelectFloor) && (asked.i32SelectFloor < climb.floor || climb.top) &&
                   asked.i32Count > 0 && asked.i32Count <= entries;
  player.send(SP_INFINITYTOWER_SKIP{.iResult = may ? Fine : NotNow});
  if (!may) return;
  entries -= asked.i32Count;
  const SP_INFINITYTOWER_RESULT result = rewardOf(swept, asked.i32SelectFloor, false, asked.i32Count);
  player.send(result);
  reward(player, result);
  tell(player);
});
}  // namespace
}  // namespace sandbox
