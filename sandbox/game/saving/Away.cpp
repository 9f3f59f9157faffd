// Hunting goes on after the player has left, and he hears of it when he is back.
#include "sandbox/game/saving/Away.h"

#include "net/packets/Combat.h"
#include "net/packets/Session.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
enum Asked { Leave, Seen, TimeLeft };

struct Hours {  // of a day
  double left = 8 * 3600;
};
struct Away {
  double since = -1, hours = 0;  // those that he took along
};

const OnRequest away(+[](Player& player, const CP_Auto_Client& asked) {
  constexpr int toOfflineMode = 2;
  Hours& mine = ofToday<Hours>(player);
  const bool can = asked.Int32Type != Leave || mine.left > 0;
  player.send(SP_Auto_Client{
      .Int32Type = asked.Int32Type, .Int32Result = can ? Fine : NotNow, .UInt32Var = uint32_t(mine.left)});
  if (asked.Int32Type != Leave || !can) return;
  player.me().own.of<Away>() = {player.world->time.now(), std::exchange(mine.left, 0)};
  player.send(SP_Close{.iType = toOfflineMode});
  player.after(1, [](Player& later) { later.leave(); });
});

// Once he stands where he stays: whose time in a dungeon is over goes home first, and no window outlasts the way.
void tellResult(Player& player, const SP_Auto_Info& info) {
  player.after(0.5, [info](Player& later) { later.body() ? later.send(info) : tellResult(later, info); });
}

const OnEntry back(+[](Player& player) {
  Character& me = player.me();
  Away& hunt = me.own.of<Away>();
  Hours& mine = ofToday<Hours>(player);
  if (hunt.since < 0) return player.send(SP_Auto_Info{._i32RemainSecond = int(mine.left)});
  const double time = std::min(hunt.hours, player.world->time.now() - std::exchange(hunt.since, -1));
  mine.left = std::max(mine.left, hunt.hours - time);
  constexpr double kill = 12, level = 3 * 3600;  // the least that each takes without him
  const int64_t each = 10 + 5 * me.level;
  const int kills = int(std::min(time / kill, time / level * double(neededExp(me.level)) / double(each)));
  const int64_t exp = me.level < highestLevel ? kills * each : 0, coins = int64_t(kills) * (3 + 2 * me.level);
  SP_Auto_Info info{._i32Notice = 1,
                    ._i32PlaySec = int(time),
                    ._i32RemainSecond = int(mine.left),
                    ._ui32Money = uint32_t(coins),
                    ._ui32ExpPer = uint32_t(exp * 100 / std::max<int64_t>(1, neededExp(me.level))),
                    ._ui64Exp = uint64_t(exp * 100'000 / std::max<int64_t>(1, neededExp(me.level)))};  // of 1 / 1000 %
  if (kills >= 3) info.m_stItemList[0] = {._i32ItemIndex = 611, ._i32ItemCount = kills / 3};
  tellResult(player, info);
  if (kills >= 3) giveOrSend(player, 611, kills / 3);
  earn(player, coins);
  gainExp(player, exp);
});
}  // namespace

bool huntsAlone(const World& world, Character& who) {
  const Away& his = who.own.of<Away>();
  return his.since >= 0 && world.time.now() - his.since < his.hours;
}
}  // namespace sandbox
