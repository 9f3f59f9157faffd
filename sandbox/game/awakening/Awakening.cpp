// The awakening tree, and the looks that it brings for a while.
#include "sandbox/game/awakening/Awakening.h"

#include "data/ENUM_ALL_ERROR.h"
#include "net/packets/Awakening.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
constexpr int classes = 4, wholeTime = 600, pause = 60;  // seconds

struct Awakening {
  std::set<int> open;
  std::map<int, double> left;  // seconds, of the classes whose looks he has won
  int running = 0;
  double since = 0, nextAt = 0;
  uint32_t day = 0;
};
Awakening& of(Player& player) { return player.me().own.of<Awakening>(); }

const SampleRow* looksOfClass(int weapon) {
  for (const SampleRow& row : rowsOf("AwakeTrans"))
    if (row.number("tab") == weapon) return &row;
  return nullptr;
}

// Some of what nodes give counts only while he is awakened.
std::map<int, int> given(Player& player) {
  const Awakening& mine = of(player);
  std::map<int, int> options;
  for (const SampleRow& node : rowsOf("Awakening")) {
    const int application = node.number("application");
    constexpr int always = 0, special = 2;
    if (!mine.open.count(node.number("index")) || (application != always && node.number("tab") != mine.running))
      continue;
    for (const char* place : {"1", "2"})
      if (application != special || *place != '1')  // there stands the skill
        options[node.number(std::string("stat") + place)] += node.number(std::string("value") + place);
  }
  return options;
}
void takeEffect(Player& player) { strengthen(player, AwakeningWay, given(player)); }

void tellTree(Player& player) {
  SP_AllAwakeningData all;
  size_t entry = 0;
  std::map<int, std::pair<size_t, int>> pages;  // where it is told, and its nodes so far
  for (const SampleRow& node : rowsOf("Awakening")) {
    const int page = node.number("page");
    if (!pages.count(page)) {
      pages[page] = {entry, 0};
      all._awakeningDatas[entry++]._i32Group = page;
    }
    auto& [place, count] = pages[page];
    all._awakeningDatas[place]._ui64BegyengIndex |= uint64_t(of(player).open.count(node.number("index"))) << count++;
  }
  player.send(all);
}
void tellTime(Player& player, int weapon) {
  const auto& left = of(player).left;
  const auto its = left.find(weapon);
  const bool has = its != left.end();
  player.send(SP_AwakeTimeUpdate{._i32Job = weapon,
                                 ._i32RemainTime = has ? uint32_t(its->second) : 0,
                                 ._i32Origin_Total_UseableTime = has ? uint32_t(wholeTime) : 0});
}

// --- a node
struct Tried {
  ENUM_ALL_ERROR refusal{};
  const SampleRow* node = nullptr;
  int item = 0, count = 0, rate = 0;  // of a hundred thousand
};
Tried check(Player& player, int page) {
  using enum ENUM_ALL_ERROR;
  const auto& all = rowsOf("Awakening");
  const auto first = std::find_if(all.begin(), all.end(), [&](auto& row) { return row.number("page") == page; });
  if (first == all.end()) return {ENUM_ALL_ERROR_AWAKE_AWAKE_LIST};
  const SampleRow* next = nullptr;
  for (const SampleRow& row : all)
    if (!next && row.number("tab") == first->number("tab") && row.number("page") <= page &&
        !of(player).open.count(row.number("index")))
      next = &row;
  if (!next) return {ENUM_ALL_ERROR_AWAKE_OVER_BEGYEONG};
  if (next->number("page") < page) return {ENUM_ALL_ERROR_AWAKE_BEGYEONG_INDEX};
  const auto items = numbers(*next, "items"), counts = numbers(*next, "counts"), rates = numbers(*next, "rates");
  for (size_t i = 0; i < items.size(); ++i)
    if (count(player.me(), items[i]) >= counts[i]) return {{}, next, items[i], counts[i], rates[i]};
  return {ENUM_ALL_ERROR_AWAKE_MATERIAL_COUNT};
}

const OnRequest tryIt(+[](Player& player, const CP_TryAwake& asked) {
  const Tried tried = check(player, asked._i32TryPage);
  if (!tried.node) return player.send(SP_TryAwake{._i32Result = int(tried.refusal)});
  const int node = tried.node->number("index"), weapon = tried.node->number("tab");
  lose(player, tried.item, tried.count);
  const bool opened = player.world->between(1, 100'000) <= tried.rate;
  if (opened) {
    of(player).open.insert(node);
    takeEffect(player);
    const SampleRow* const looks = looksOfClass(weapon);
    if (looks && looks->number("group") == tried.node->number("group") &&
        looks->number("node") == tried.node->number("step")) {
      of(player).left[weapon] = wholeTime;
      tellTime(player, weapon);
    }
  }
  player.send(SP_TryAwake{._i32Result = opened ? Fine : int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_AWAKE_RATE_FAIL),
                          ._i32Awakening_NodeIndex = node});
});

// --- the looks
void stopClock(Player& player) {
  Awakening& mine = of(player);
  if (mine.running == 0) return;
  double& left = mine.left[mine.running];
  left = std::max(0.0, left - (player.world->time.now() - mine.since));
  mine.running = 0;
}
void tellLooks(Player& player, int weapon, bool started) {
  const SampleRow* const looks = looksOfClass(weapon);
  player.send(SP_Awake_Trans{._i32type = started,
                             ._i32Awake = looks->number("index"),
                             ._RemainTime = uint32_t(of(player).left[weapon]),
                             ._i32Origin_Total_UseableTime = uint32_t(wholeTime)});
  takeEffect(player);
  showAwakened(player);
}
void end(Player& player) {
  const int weapon = of(player).running;
  stopClock(player);
  tellLooks(player, weapon, false);
}

const OnRequest awaken(+[](Player& player, const CP_Awake_Trans& asked) {
  using enum ENUM_ALL_ERROR;
  Awakening& mine = of(player);
  const int weapon = asked._i32Job;
  const double now = player.world->time.now();
  const auto refuse = [&](int why) { player.send(SP_Awake_Trans{._i32Result = why}); };
  if (weapon == 0) return mine.running ? end(player) : refuse(int(ENUM_ALL_ERROR_AWAKE_INFO_NULL));
  if (weapon == mine.running) return refuse(int(ENUM_ALL_ERROR_AWAKE_SAME_AWAKEING));
  const auto left = mine.left.find(weapon);
  if (left == mine.left.end() || left->second < 1) return refuse(int(ENUM_ALL_ERROR_AWAKE_INFO_NULL));
  if (now < mine.nextAt) return refuse(TooEarly);
  stopClock(player);
  mine.running = weapon;
  mine.since = now;
  mine.nextAt = now + pause;
  tellLooks(player, weapon, true);
  player.after(left->second, [=](Player& later) {
    if (of(later).running == weapon && of(later).since == now) end(later);
  });
});

const OnEntry atEntry(+[](Player& player) {
  readyToAwaken(player);
  const uint32_t now = today(*player.world);
  if (std::exchange(of(player).day, now) != now)  // each day has its time
    for (auto& [weapon, seconds] : of(player).left) seconds = wholeTime;
  tellTree(player);
  for (int weapon = 1; weapon <= classes; ++weapon) tellTime(player, weapon);
});
const OnRequest list(+[](Player& player, const CP_AllAwakeningData&) { tellTree(player); });
const OnEntry leaves(
    +[](Player& player) {
      if (of(player).running == 0) return;
      stopClock(player);
      player.me().awakened = 0;
      player.me().grown[AwakeningWay] = given(player);
    },
    OnEntry::Leaves);

const OnEntry first(
    +[](Player& player) { stow(*player.world, player.me(), 5010, 500); }, OnEntry::Newcomer);
}  // namespace

void giveLooks(Player& player, int seconds) {
  for (int weapon = 1; weapon <= classes; ++weapon) {
    of(player).left[weapon] = std::clamp(seconds, 0, wholeTime);
    tellTime(player, weapon);
  }
}
void readyToAwaken(Player& player) { of(player).nextAt = 0; }

void showAwakened(Player& player) {
  Character& me = player.me();
  const SampleRow* const looks = looksOfClass(of(player).running);
  const bool hides = me.settings[0] >> 23 & 1;
  me.awakened = looks ? uint32_t(hides) | 1u << 1 | uint32_t(looks->number("index")) << 2 : 0;
  const PC_Info_New now = looksOf(me);
  player.tellAll(SP_AWAKE_APPEAR{._dwOwnerFieldunique = me.unique,
                                 ._dwDetail1 = now.dwDetail,
                                 ._dwDetail2 = now.dwDetail2,
                                 ._dwDetail3 = now.dwDetail3,
                                 ._dwDetail4 = now.dwDetail4});
}
}  // namespace sandbox
