// The training cave: all monsters of a floor within its time.
#include "net/packets/Dungeons.h"
#include "net/packets/Player.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
enum Act { Challenge = 1, Leave, Resume, Next, Again };
enum News { Started = 1, Progress = 3, Cleared = 4 };

struct Cave {
  int floor = 1;
};
struct Tries {
  int left = 3;
  int blessing = 100;  // what they cost; nobody sells it
};
Cave& of(Player& player) { return player.me().own.of<Cave>(); }

std::vector<const SampleRow*> waves(int floor) {
  std::vector<const SampleRow*> all;
  for (const SampleRow& row : rowsOf("TraningCaveInfo"))
    if (row.number("floor") == floor) all.push_back(&row);
  return all;
}
void tellBlessing(Player& player) { player.send(SP_Dangun{.iDangun = ofToday<Tries>(player).blessing}); }

constexpr Visit::Rules cave{
    .arrives =
        [](Player& player, Visit& visit) {
          if (visit.won) return leave(player);  // his line was down, or he has fallen: nobody is left there
          const double left = leftOf(player, visit, waves(visit.floor).front()->number("time"));
          std::vector<int> all;
          for (const SampleRow* wave : waves(visit.floor))
            for (const int beast : numbers(*wave, "monsters")) all.push_back(beast);
          fillDungeon(player, all);
          visit.wanted = int(all.size());
          visit.done = 0;
          if (visit.stage++)  // after a lost line they are all there again
            player.send(SP_SURYUN_TRY{
                .iType = Started, .iFloor = visit.floor, .dwEndTimestamp = player.world->time.stamp(left)});
          during(player, left, [](Player& late, Visit& its) {
            if (!its.won) leave(late);
          });
        },
    .kills =
        [](Player& player, Visit& visit, int) {
          if (visit.won) return;
          player.send(SP_SURYUN_TRY{.iType = Progress, .iResult = ++visit.done, .iFloor = visit.floor});
          if (visit.done < visit.wanted) return;
          visit.won = true;
          during(player, falls, [](Player& winner, Visit& its) {
            winner.send(SP_SURYUN_TRY{.iType = Cleared, .iFloor = its.floor});
          });
          const SampleRow& first = *waves(visit.floor).front();
          const std::vector<int> items = numbers(first, "items"), counts = numbers(first, "counts");
          for (size_t i = 0; i < items.size(); ++i)
            if (items[i]) giveOrSend(player, items[i], oneOf(counts, int(i)));
          gainExp(player, first.number("exp"));
          Cave& its = of(player);
          its.floor = std::max(its.floor, visit.floor + 1);
        },
    .leaves = nullptr,
    .refills = false};

const OnRequest info(+[](Player& player, const CP_SURYUN_INFO&) {
  player.send(SP_SURYUN_INFO{.iCurrentFloor = of(player).floor, .iTryCount = ofToday<Tries>(player).left});
});
const OnRequest tries(+[](Player& player, const CP_SURYUN_TRY& asked) {
  Tries& its = ofToday<Tries>(player);
  const Visit& visit = visitOf(player);
  const bool inside = visit.rules == &cave;
  if (asked.iType == Leave) {
    player.send(SP_SURYUN_TRY{.iType = Leave, .iResult = inside ? Fine : NotNow, .iFloor = asked.iFloor});
    return inside ? leave(player) : void();
  }
  const auto floor = waves(asked.iFloor);
  const bool goesOn = asked.iType == Next || asked.iType == Again;
  const int cost = floor.empty() ? 0 : floor.front()->number("cost");
  const bool may = goesOn ? inside && visit.won : !visit.rules;
  const int result = floor.empty() || asked.iFloor > of(player).floor || !may ? NotNow
                     : its.left < 1                                           ? nothingLeft
                                                                              : Fine;
  const bool poor = its.blessing < cost;
  const uint32_t end = floor.empty() ? 0 : player.world->time.stamp(floor.front()->number("time"));
  player.send(SP_SURYUN_TRY{.iType = Started,
                            .iResult = result ? result
                                       : poor ? NotEnough
                                              : Fine,
                            .iFloor = asked.iFloor,
                            .dwEndTimestamp = end});
  if (result || poor) return;
  --its.left;
  its.blessing -= cost;
  tellBlessing(player);
  constexpr int map = 1017;
  enter(player, {.rules = &cave, .map = map, .floor = asked.iFloor});
});
const OnEntry begins(+[](Player& player) { tellBlessing(player); });
}  // namespace
}  // namespace sandbox
