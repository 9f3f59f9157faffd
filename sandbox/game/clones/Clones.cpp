// The player's clones, who hunt for him: their slots, settings and what they bring home.
#include "net/packets/Character.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
enum Process { Entered, Summon, Recall };
constexpr double hunts = 1800, rests = 60;
constexpr int slotItem = 6302, tooFewItems = 428, allOpen = 429, unknownSlot = 431, notYet = 489, alreadyOut = 490;

struct Clone {
  std::string name;
  stCloneSetting setting{.i32PresetNumber = 1, .i32CloneType = 1, .i32Setting2 = 1};  // takes along what it finds
  double since = -1, until = 0, ready = 0;  // of its last hunt
};
struct Clones {
  std::vector<Clone> all;
  double broughtUntil = 0;  // what came before is in the lists below
  int exp = 0, coins = 0;
  std::map<int, int> things;
  int watch = 0;  // the number of the newest: the others end
};
Clones& clonesOf(Player& player) {
  Clones& mine = player.me().own.of<Clones>();
  if (mine.all.empty()) mine.all.push_back({.name = player.me().name + "의 분신"});
  return mine;
}
bool isOut(const Clone& clone, double now) { return clone.since >= 0 && now < clone.until; }

// They bring in, minute by minute, what a hunter of this level would, slowly.
void bringIn(Player& player) {
  Clones& mine = clonesOf(player);
  const double now = player.world->time.now();
  int minutes = 0, finds = 0;
  for (const Clone& clone : mine.all) {
    if (clone.since < 0) continue;
    const int more =
        std::max(0, int(std::min(now, clone.until) / 60) - int(std::max(mine.broughtUntil, clone.since) / 60));
    minutes += more;
    if (clone.setting.i32Setting2) finds += more;
  }
  mine.broughtUntil = now;
  const int level = player.me().level;
  mine.exp += level < highestLevel ? minutes * (10 + 5 * level) : 0;
  mine.coins += minutes * (3 + 2 * level);
  if (finds) mine.things[611] += finds;
}

ItemInfo_New thing(int item, int count) { return packed({.unique = uint64_t(item), .index = item, .count = count}); }
// While one of them is out the player sees what comes in.
void watchHunt(Player& player) {
  constexpr double minute = 60;
  player.after(minute, [watch = ++clonesOf(player).watch](Player& later) {
    const Clones& mine = clonesOf(later);
    if (mine.watch != watch) return;
    bringIn(later);
    later.send(SP_UPDATE_CLONE_EXPCOIN{.i32Exp = mine.exp, .i32Coin = mine.coins});
    for (const auto& [item, count] : mine.things)
      later.send(SP_INSERT_CLONE_INVEN{.stCloneItemList = thing(item, count)});
    const double now = later.world->time.now();
    if (std::ranges::any_of(mine.all, [now](const Clone& one) { return isOut(one, now); })) watchHunt(later);
  });
}

void tellClones(Player& player) {
  constexpr int closed = -1;
  const Clones& mine = clonesOf(player);
  const World& world = *player.world;
  const double now = world.time.now();
  const auto stamp = [&](double when) { return when > now ? int(world.time.stamp(when - now)) : 0; };
  SP_CLONE_INFO_LIST all;
  for (size_t i = 0; i < all.stCloneList.size(); ++i) {
    stCloneInfo& info = all.stCloneList[i];
    if (i >= mine.all.size()) {
      info.i32CloneArrayToUser = closed;
      continue;
    }
    const Clone& clone = mine.all[i];
    info = {.i32CurrentHp = int(maxHp(player.me())),
            .i32MaxHp = int(maxHp(player.me())),
            .i32CurrentMp = int(maxMp(player.me())),
            .i32MaxMp = int(maxMp(player.me())),
            .i32CloneArrayToUser = int(i),
            .i32SummonStartTimestamp = isOut(clone, now) ? int(world.time.stamp(clone.since - now)) : 0,
            .i32SummonEndTimestamp = stamp(clone.until),
            .i32SummonCoolTimestamp = isOut(clone, now) ? 0 : stamp(clone.ready),
            .eCloneSummonState = isOut(clone, now) ? ENUM_CLONE_SUMMON_STATE_AUTO_HUNT : ENUM_CLONE_SUMMON_STATE_IDLE,
            .strCloneName = clone.name};
  }
  player.send(all);
}
const OnRequest list(+[](Player& player, const CP_CLONE_INFO_LIST&) { tellClones(player); });

Number numberOf(const Player& player, int slot) {  // on the field; it hunts out of sight
  return player.character + 0x40000000u + uint32_t(slot);
}
const OnRequest process(+[](Player& player, const CP_CLONE_SUMMON_PROCESS& asked) {
  Clones& mine = clonesOf(player);
  const double now = player.world->time.now();
  SP_CLONE_SUMMON_PROCESS answer{.i32Type = asked.i32RequestType == Summon ? Entered : Recall};
  if (asked.i32CloneIndex < 0 || size_t(asked.i32CloneIndex) >= mine.all.size()) {
    answer.i32Result = 487;
    return player.send(answer);
  }
  bringIn(player);
  Clone& clone = mine.all[size_t(asked.i32CloneIndex)];
  if (asked.i32RequestType == Summon) {
    answer.i32Result = isOut(clone, now) ? alreadyOut : now < clone.ready ? notYet : Fine;
    if (!answer.i32Result) {
      clone.since = now, clone.until = now + hunts, clone.ready = clone.until + rests;
      watchHunt(player);
      player.after(hunts, [slot = asked.i32CloneIndex, ends = clone.until](Player& later) {
        if (clonesOf(later).all[size_t(slot)].until == ends)  // nobody has called it back
          later.send(SP_CLONE_SUMMON_PROCESS{.i32Type = Recall, .ui32FieldUnique = numberOf(later, slot)});
      });
    }
  } else {
    clone.until = std::min(clone.until, now);
    clone.ready = now + rests;
  }
  answer.ui32FieldUnique = numberOf(player, asked.i32CloneIndex);
  player.send(answer);
});

void tellBag(Player& player) {
  bringIn(player);
  const Clones& mine = clonesOf(player);
  SP_UPDATE_CLONE_INVEN all{.i32Coin = mine.coins, .i32Exp = mine.exp};
  size_t place = 0;
  for (const auto& [item, count] : mine.things)
    if (place < all.stCloneItemList.size()) all.stCloneItemList[place++] = thing(item, count);
  player.send(all);
}
const OnRequest bag(+[](Player& player, const CP_UPDATE_CLONE_INVEN&) { tellBag(player); });
const OnRequest collect(+[](Player& player, const CP_CLONE_INVEN_TRADE_ITEM&) {
  bringIn(player);
  Clones& mine = clonesOf(player);
  player.send(SP_CLONE_INVEN_TRADE_ITEM{});
  for (const auto& [item, count] : std::exchange(mine.things, {})) giveOrSend(player, item, count);
  if (const int coins = std::exchange(mine.coins, 0)) earn(player, coins);
  if (const int exp = std::exchange(mine.exp, 0)) gainExp(player, exp);
});

const OnRequest rename(+[](Player& player, const CP_UPDATE_CLONE_NAME& asked) {
  Clones& mine = clonesOf(player);
  const bool known = asked.i32CloneIndex >= 0 && size_t(asked.i32CloneIndex) < mine.all.size();
  const int result = !known ? 434 : asked.strName.empty() ? 435 : Fine;
  if (!result) mine.all[size_t(asked.i32CloneIndex)].name = asked.strName;
  player.send(
      SP_UPDATE_CLONE_NAME{.i32Result = result, .i32CloneIndex = asked.i32CloneIndex, .strName = asked.strName});
});
const OnRequest setting(+[](Player& player, const CP_UPDATE_CLONE_SETTING& asked) {
  Clones& mine = clonesOf(player);
  const bool known = asked.i32CloneIndex >= 0 && size_t(asked.i32CloneIndex) < mine.all.size();
  if (known) mine.all[size_t(asked.i32CloneIndex)].setting = asked.stCloneSetting;
  player.send(SP_UPDATE_CLONE_SETTING{.i32Result = known ? Fine : unknownSlot,
                                      .i32CloneIndex = asked.i32CloneIndex,
                                      .stCloneSetting = asked.stCloneSetting});
});
const OnRequest open(+[](Player& player, const CP_OPEN_CLONE_COUNT&) {
  Clones& mine = clonesOf(player);
  const int result = mine.all.size() >= 5 ? allOpen : lose(player, slotItem, 1) ? Fine : tooFewItems;
  if (!result) mine.all.push_back({.name = fmt::format("분신 {}", mine.all.size() + 1)});
  player.send(SP_OPEN_CLONE_COUNT{.i32Result = result});
  if (!result) tellClones(player);
});
const OnEntry entry(+[](Player& player) {
  SP_UPDATE_CLONE_SETTING_INFO all;
  const Clones& mine = clonesOf(player);
  for (size_t i = 0; i < all.stCloneSetting.size(); ++i)
    all.stCloneSetting[i] = i < mine.all.size() ? mine.all[i].setting : Clone{}.setting;
  player.send(all);
  tellClones(player);
  tellBag(player);
  watchHunt(player);
});
}  // namespace
}  // namespace sandbox
