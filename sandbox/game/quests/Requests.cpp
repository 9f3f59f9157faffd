// The boards: small tasks of each region, to be taken, done and rewarded, and drawn anew for money.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Quests.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/quests/Missions.h"

namespace sandbox {
namespace {
enum Kind { List, Redraw, Accept, GiveUp, Go, Complete, Reward, Goal, AcceptByItem };
constexpr int regions = 3, notAccepted = -1, most = 6, enough = 687,
              sameAgain = 399;  // refuses to draw a board anew that would show the same

struct Board {
  std::map<int, int> offered;  // how far each is, or not accepted
  std::set<int> rewarded;
};
struct Requests {
  std::array<Board, regions> boards;
  int redrawn = 0, cleared = 0;
  bool drawn = false;
};
int regionOf(const SampleRow& row) { return row.number("REQUEST.TAB.0/REQUEST.TAB.1/REQUEST.TAB.2"); }
void draw(Board& board, int region) {  // what runs stays
  board.rewarded.clear();
  for (const auto& [index, row] : rows("LocalquestInfo"))
    if (regionOf(row) == region) board.offered.emplace(index, notAccepted);
}
Requests& requestsOf(Character& who) {
  Requests& all = who.own.of<Requests>();
  if (!std::exchange(all.drawn, true))
    for (int region = 0; region < regions; ++region) draw(all.boards[size_t(region)], region);
  return all;
}

void list(Player& player, int region, bool answers) {
  const Requests& all = requestsOf(player.me());
  SP_Request_List message{
      ._i32Local = region, ._i32RefleshCount = all.redrawn, ._bReflesh = answers, ._i32ClearCount = all.cleared};
  if (region >= 0 && region < regions) {
    const Board& board = all.boards[size_t(region)];
    size_t place = 0;
    for (const auto& [index, count] : board.offered)
      if (place < message._i32Arr_RequestIndex.size()) message._i32Arr_RequestIndex[place++] = {index, count};
    place = 0;
    for (const int index : board.rewarded)
      if (place < message._iClearIndex.size()) message._iClearIndex[place++] = index;
  }
  player.send(message);
}

int* progress(Requests& all, int index) {
  for (Board& board : all.boards)
    if (const auto found = board.offered.find(index); found != board.offered.end()) return &found->second;
  return nullptr;
}

// What the next one costs: "100_0/10_2" is 100 coins, then 10 diamonds.
bool payRedraw(Player& player, int redrawn) {
  std::string prices;
  for (const SampleRow& row : rowsOf("Define"))
    if (row.text("key") == "Request_RefleshCostValue") prices = row.text("value");
  for (; redrawn > 0 && !prices.empty(); --redrawn) prices.erase(0, std::min(prices.find('/'), prices.size() - 1) + 1);
  const size_t kind = prices.find('_');
  return kind != prices.npos && pay(player, std::atoi(prices.c_str() + kind + 1), std::atoi(prices.c_str()));
}

// As clients count: what is done but not rewarded yet leaves room for another.
bool isFull(const Requests& all) {
  int taken = all.cleared;
  for (const Board& board : all.boards)
    for (const auto& [index, reached] : board.offered)
      taken += reached != notAccepted && reached < row("LocalquestInfo", index)->number("count");
  return taken >= most;
}
int accept(Requests& all, int index) {
  int* const count = progress(all, index);
  if (!count || *count != notAccepted) return NotNow;
  if (isFull(all)) return enough;
  *count = 0;
  return Fine;
}

int go(Player& player, int index) {
  const SampleRow* const its = row("LocalquestInfo", index);
  const SampleRow* const warp = its ? row("WarpInfo", its->number("warp")) : nullptr;
  if (!warp) return NotNow;
  if (!pay(player, 0, its->number("moveCost"))) return 101;
  player.after(0, [warp](Player& later) {  // after the answer
    later.enterMap(warp->number("map"), {warp->number("x"), warp->number("y")});
  });
  return Fine;
}

const OnRequest process(+[](Player& player, const CP_Request_Process& asked) {
  Requests& all = requestsOf(player.me());
  const int index = asked._i32QIDX;
  int result = Fine, value = 0;
  Gains gains;
  switch (asked._i32Type) {
    case List: return list(player, index, true);
    case Redraw:
      if (index < 0 || index >= regions || all.boards[size_t(index)].rewarded.empty())
        result = sameAgain;
      else if (all.cleared >= most)
        result = enough;  // he can take none of the new ones today
      else if (!payRedraw(player, all.redrawn))
        result = NotEnough;
      if (result) break;
      ++all.redrawn;
      draw(all.boards[size_t(index)], index);
      return list(player, index, true);
    case Accept: result = accept(all, index); break;
    case GiveUp:
      if (int* const count = progress(all, index)) *count = notAccepted;
      break;
    case Go: result = go(player, index); break;
    case Reward: result = claimRequest(player, index, gains); break;
    default: break;
  }
  player.send(SP_Request_Process{
      ._i32Result = result, ._i32QIDX = index, ._i32Type = asked._i32Type, ._i32Var = value, ._bAnswer = true});
  handOut(player, gains);
});

const OnDeed counts(+[](Player& player, GoalType deed, int what, int more) {
  constexpr int hunt = 1;
  if (deed != GoalType::Kill && deed != GoalType::Get) return;
  for (Board& board : requestsOf(player.me()).boards) {
    for (auto& [index, count] : board.offered) {
      const SampleRow& its = *row("LocalquestInfo", index);
      const bool hunts = its.number("type") == hunt;
      if (count == notAccepted || count >= its.number("count") || hunts != (deed == GoalType::Kill) ||
          its.number(hunts ? "target" : "item") != what)
        continue;
      count = std::min(count + more, its.number("count"));
      const auto tell = [&, index = index, now = count](int kind) {
        player.send(SP_Request_Process{._i32QIDX = index, ._i32Type = kind, ._i32Var = now});
      };
      tell(Goal);
      if (count == its.number("count")) tell(Complete);
    }
  }
});

const OnEntry lists(tellRequests);
}  // namespace

void redrawRequests(Character& who) {
  Requests& all = requestsOf(who);
  all.redrawn = all.cleared = 0;
  for (int region = 0; region < regions; ++region) draw(all.boards[size_t(region)], region);
}
void tellRequests(Player& player) {
  for (int region = 0; region < regions; ++region) list(player, region, false);
}

int acceptRequest(Player& player, int index) {
  const int why = accept(requestsOf(player.me()), index);
  if (!why) player.send(SP_Request_Process{._i32QIDX = index, ._i32Type = Accept});
  return why;
}
int claimRequest(Player& player, int index, Gains& gains) {
  Character& me = player.me();
  Requests& all = requestsOf(me);
  const SampleRow* const its = row("LocalquestInfo", index);
  int* const count = progress(all, index);
  if (!its || !count || *count < its->number("count")) return NotNow;
  if (!gains.takeItem(me, *its)) return NoRoom;
  Board& board = all.boards[size_t(regionOf(*its))];
  board.offered.erase(index);
  board.rewarded.insert(index);
  ++all.cleared;
  gains.coins += its->number("money");
  gains.exp += its->number("exp");
  return Fine;
}

std::vector<int> offeredRequests(Character& who) {
  std::vector<int> all;
  for (const Board& board : requestsOf(who).boards)
    for (const auto& [index, count] : board.offered) all.push_back(index);
  return all;
}

}  // namespace sandbox
