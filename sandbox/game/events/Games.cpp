// Cards to turn, wares for flowers, the bingo and the board of sticks.
#include "data/quests/TextData_QuestInfo.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/events/Events.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
enum Number : uint32_t { Cards = 8, Wares = 9, Bingo = 11, Board = 14 };  // the board's stands in its table
constexpr int ticket = 5002, flower = 5011, fan = 5012, leaf = 5013;

void post(Player& player, int item, int count) {
  sendGift(*player.world, player.me(), "이벤트", "축하합니다!", item, count);
}
// So that a newcomer can try them.
const OnEntry newcomer(
    +[](Player& player) {
      constexpr int pieces = 30;
      for (const int item : {ticket, flower, fan, leaf}) stow(*player.world, player.me(), item, pieces);
    },
    OnEntry::Newcomer);

// --- cards
struct Floor {
  int number = 1, state = 0, reward = 0;  // state: 1 the grand prize was drawn, 2 the reward has been taken
  std::array<int, 36> cards{};
};
enum { Drawing = 0, Unlocked = 1, Rewarded = 2 };

// By its chance; the tenth card is the grand prize at the latest.
const SampleRow* cardFor(Player& player, const Floor& floor) {
  constexpr int everything = 1'000'000, patience = 9;
  const bool isDue = floor.state == Drawing && std::count_if(floor.cards.begin(), floor.cards.end(),
                                                             [](int card) { return card != 0; }) >= patience;
  int luck = isDue ? everything : player.world->between(1, everything);
  const SampleRow* last = nullptr;  // the grand prize
  for (const SampleRow& row : rowsOf("DrawEventInfo")) {
    if (row.number("floor") != floor.number || row.number("tab") != 0) continue;
    last = &row;
    if ((luck -= row.number("chance")) <= 0) break;
  }
  return last;
}
int lastFloor() { return rowsOf("DrawEventInfo").back().number("floor"); }

void playCards(Player& player, const CP_Event& asked) {
  enum { Choose = 23, Turn = 24, Take = 25, Climb = 26 };
  Floor& floor = player.me().own.of<Floor>();
  const auto say = [&](int result, int value = 0) { answer(player, asked, result, asked.iEventType, value); };
  switch (asked.iEventType) {
    case Choose: {
      const SampleRow* const its = row("DrawEventInfo", asked.iRewardOrder);
      const bool fits = its && its->number("floor") == floor.number && its->number("tab") == 1;
      if (!fits || floor.state != Drawing) return say(NotNow);
      floor.reward = asked.iRewardOrder;
      return say(Fine);
    }
    case Turn: {
      const auto place = size_t(asked.iRewardOrder);
      if (!floor.reward || place >= floor.cards.size() || floor.cards[place]) return say(NotNow);
      const SampleRow* const card = cardFor(player, floor);
      if (!card || !lose(player, ticket, 1)) return say(NotEnough);
      floor.cards[place] = card->number("index");
      post(player, card->number("item"), card->number("count"));
      if (card->number("prize")) floor.state = Unlocked;  // its reward can be had again
      return say(Fine, floor.cards[place]);
    }
    case Take: {
      if (floor.state != Unlocked) return say(NotNow);
      const SampleRow& prize = *row("DrawEventInfo", floor.reward);
      floor.state = Rewarded;
      post(player, prize.number("item"), prize.number("count"));
      return say(Fine);
    }
    case Climb:
      if (floor.state != Rewarded || floor.number >= lastFloor()) return say(NotNow);
      floor = Floor{.number = floor.number + 1};
      return say(Fine);
    default: say(NotNow);
  }
}
const RunningEvent cards{Cards,
                         +[](Player& player, SP_EventList& list) {
                           const Floor& floor = player.me().own.of<Floor>();
                           list.m_DrawEvent = eventHeader(player, Cards);
                           list.m_DrawEvent.m_byType = uint8_t(floor.state);
                           list.m_DrawEvent.dwProgressInfo = uint32_t(floor.number);
                           list.m_DrawEvent.dwRewardInfo = uint32_t(floor.reward);
                           list.m_DrawEvent.iVar1 = ticket;
                           list.m_DrawEvent.iVar2 = count(player.me(), ticket);
                           for (size_t i = 0; i < floor.cards.size(); ++i) list.m_DrawEventList[i] = floor.cards[i];
                         },
                         playCards};

// --- wares
struct Ware {
  int item, count, price, most;
};
constexpr Ware wares[] = {{301, 10, 1, 10}, {501, 3, 2, 5},  {502, 3, 2, 5},
                          {401, 2, 3, 3},   {703, 1, 10, 1}, {503, 1, 15, 1}};
struct Bought {
  std::array<int, std::size(wares)> times{};
};
const RunningEvent exchange{Wares,
                            +[](Player& player, SP_EventList& list) {
                              const Bought& bought = player.me().own.of<Bought>();
                              list.m_ExchangeEvent = eventHeader(player, Wares);
                              list.m_ExchangeEvent.iVar1 = flower;
                              list.m_ExchangeEvent.iVar2 = count(player.me(), flower);
                              for (size_t i = 0; i < std::size(wares); ++i)
                                list.m_ExchangeProductList[i] = {.m_byEventType = uint8_t(i + 1),
                                                                 .iVar1 = wares[i].item,
                                                                 .iVar2 = wares[i].count,
                                                                 .iVar3 = wares[i].price,
                                                                 .iRewardVar1 = bought.times[i],
                                                                 .iRewardVar2 = wares[i].most};
                            },
                            +[](Player& player, const CP_Event& asked) {
                              constexpr int replyType = 204;
                              const auto ware = size_t(asked.iRewardOrder - 1);
                              if (ware >= std::size(wares)) return answer(player, asked, NotSold, replyType);
                              int& times = player.me().own.of<Bought>().times[ware];
                              if (times >= wares[ware].most) return answer(player, asked, NotSold, replyType);
                              if (!lose(player, flower, wares[ware].price))
                                return answer(player, asked, NotEnough, replyType);
                              ++times;
                              post(player, wares[ware].item, wares[ware].count);
                              answer(player, asked, Fine, replyType, count(player.me(), flower));
                            }};

// --- bingo
struct Stamps {
  std::array<bool, 25> cells{};
  std::array<bool, 12> lines{}, gifts{};
  int bingos = 0, inAll = 0, resets = 0;
};
struct Found {
  int stamps = 0;
};
const OnDeed finds(+[](Player& player, GoalType deed, int item, int count) {
  if (deed == GoalType::Get && (item == fan || item == leaf)) ofToday<Found>(player).stamps += count;
});
constexpr int side = 5, mostResets = 3;
bool isFull(const Stamps& stamps, int line) {  // five rows, five columns, two diagonals
  for (int i = 0; i < side; ++i) {
    const int cell = line < side       ? line * side + i
                     : line < 2 * side ? i * side + line - side
                     : line == 10      ? i * (side + 1)
                                       : (i + 1) * (side - 1);
    if (!stamps.cells[size_t(cell)]) return false;
  }
  return true;
}
constexpr int cellGifts[] = {301, 303, 501, 502, 401};
int neededFor(size_t gift) { return int(gift + 1) * 2; }

void playBingo(Player& player, const CP_Event& asked) {
  enum { Random = 50, Chosen = 51, Reset = 52, Gift = 53, Line = 54 };
  enum News { Bingos = 55, InAll = 56, Resets = 57 };
  Stamps& stamps = player.me().own.of<Stamps>();
  const auto say = [&](int result, int type, int value) { answer(player, asked, result, type, value); };
  const auto tell = [&](int type, int value) {
    player.send(SP_Event_Process{.iType = type, .iVar = value, .uEUnique = asked.uEUnique});
  };
  const int type = asked.iEventType;
  const auto order = size_t(asked.iRewardOrder);
  if (type == Random || type == Chosen) {
    std::vector<size_t> open;
    for (size_t cell = 0; cell < stamps.cells.size(); ++cell)
      if (!stamps.cells[cell] && (type == Random || cell == order)) open.push_back(cell);
    if (open.empty()) return say(NotNow, type, 0);
    if (!lose(player, type == Random ? fan : leaf, 1)) return say(NotEnough, type, 0);
    const size_t cell = open[size_t(player.world->between(0, int(open.size()) - 1))];
    stamps.cells[cell] = true;
    giveOrSend(player, cellGifts[cell % std::size(cellGifts)]);
    for (size_t line = 0; line < stamps.lines.size(); ++line) {
      if (stamps.lines[line] || !isFull(stamps, int(line))) continue;
      stamps.lines[line] = true;
      giveOrSend(player, 703);
      tell(Bingos, ++stamps.bingos);
      tell(InAll, ++stamps.inAll);
      say(Fine, Line, int(line));
    }
    return say(Fine, type, int(cell));
  }
  if (type == Reset) {
    constexpr int needed = 2;
    if (stamps.bingos < needed || stamps.resets >= mostResets) return say(NotNow, type, 0);
    stamps.cells = {};
    stamps.lines = {};
    stamps.bingos = 0;
    tell(Resets, ++stamps.resets);
    return say(Fine, type, 0);
  }
  if (type != Gift || order >= stamps.gifts.size() || stamps.gifts[order] || stamps.inAll < neededFor(order))
    return say(NotNow, type, 0);
  if (!give(player, 503)) return say(NoRoom, type, 0);
  stamps.gifts[order] = true;
  say(Fine, type, int(order));
}
const RunningEvent bingo{
    Bingo,
    +[](Player& player, SP_EventList& list) {
      const Stamps& stamps = player.me().own.of<Stamps>();
      const EventInfo_1 header = eventHeader(player, Bingo);
      list.m_NewYearBingoInfo = {.uEUnique = Bingo,
                                 .uStartTime = header.uStartTime,
                                 .uEndTime = header.uEndTime,
                                 .iVar1 = ofToday<Found>(player).stamps,
                                 .iVar2 = stamps.bingos,
                                 .iVar3 = stamps.resets,
                                 .iVar4 = stamps.inAll,
                                 .iRewardVar2 = mostResets};
      const auto gift = [](int item, int needed, bool done) {
        return EventInfo_2{
            .uEUnique = Bingo, .m_byType = 5, .iVar1 = item, .iVar2 = 1, .iVar3 = needed, .bReward = done};
      };
      for (size_t i = 0; i < stamps.cells.size(); ++i)
        list.m_NewYearBingoCellInfo[i] = gift(cellGifts[i % std::size(cellGifts)], 0, stamps.cells[i]);
      for (size_t i = 0; i < stamps.lines.size(); ++i) {
        list.m_NewYearBingoLineInfo[i] = gift(703, 0, stamps.lines[i]);
        list.m_NewYearBingoCumuInfo[i] = gift(503, neededFor(i), stamps.gifts[i]);
      }
    },
    playBingo};

// --- the board of sticks. 1 is home; from a corner the way leads inwards.
struct Piece {
  int cell = 1, laps = 0, reward = -1, throws = 30;
};
int stepOn(int cell, int before) {  // before: 0 on the first step
  constexpr int middle = 23, aboveMiddle = 27;
  if (cell == middle) return before == 0 || before == aboveMiddle ? 28 : 24;
  if (before == 0 && (cell == 6 || cell == 11)) return cell == 6 ? 21 : 26;
  return cell == 20 || cell == 29 ? 1 : cell == 25 ? 16 : cell == aboveMiddle ? middle : cell + 1;
}
int stepBack(int cell) { return cell == 1 ? 20 : cell == 21 ? 6 : cell == 26 ? 11 : cell == 28 ? 23 : cell - 1; }
std::vector<const SampleRow*> lapRewards(int lap) {
  std::vector<const SampleRow*> list;
  for (const SampleRow& row : rowsOf("YutnoriEventInfo"))
    if (row.number("achieve") == 1 && row.number("step") == std::min(lap, 3)) list.push_back(&row);
  return list;
}
void hand(Player& player, const SampleRow& gift) {  // a full bag's by letter
  const int item = gift.number("item"), count = gift.number("value");
  if (!reward(player, gift.number("type"), item, count)) giveOrSend(player, item, count);
}
void playBoard(Player& player, const CP_Event& asked) {
  enum { Choose = 216, Throw = 217, Thrown = 215 };
  enum News { Laps = 218, ThrowsLeft = 219, Cell = 222 };
  constexpr int backwards = 5;
  Piece& piece = player.me().own.of<Piece>();
  const auto rewards = lapRewards(piece.laps + 1);
  const auto say = [&](int result, int type, int value) { answer(player, asked, result, type, value); };
  const auto tell = [&](int type, int value) {
    player.send(SP_Event_Process{.iType = type, .iVar = value, .uEUnique = asked.uEUnique});
  };
  if (asked.iEventType == Choose) {
    if (piece.reward >= 0 || size_t(asked.iRewardOrder) >= rewards.size()) return say(NotNow, Choose, -1);
    piece.reward = asked.iRewardOrder;
    return say(Fine, Choose, piece.reward);
  }
  if (asked.iEventType != Throw || piece.reward < 0) return say(NotNow, Thrown, 0);
  if (piece.throws <= 0) return say(NotEnough, Thrown, 0);
  const int thrown = player.world->between(0, piece.cell == 1 ? backwards - 1 : backwards);
  bool home = false;
  if (thrown == backwards) piece.cell = stepBack(piece.cell);
  for (int step = 0, before = 0; thrown != backwards && step <= thrown && !home; ++step) {
    const int next = stepOn(piece.cell, before);
    before = std::exchange(piece.cell, next);
    home = piece.cell == 1;
  }
  tell(Cell, piece.cell);
  tell(ThrowsLeft, --piece.throws);
  if (const SampleRow* const gift = row("YutnoriEventInfo", piece.cell)) hand(player, *gift);
  if (home) {
    hand(player, *rewards[size_t(std::exchange(piece.reward, -1))]);
    tell(Laps, ++piece.laps);
  }
  say(Fine, Thrown, thrown);
}
const RunningEvent board{Board,
                         +[](Player& player, SP_EventList& list) {
                           const Piece& piece = player.me().own.of<Piece>();
                           const EventInfo_1 header = eventHeader(player, Board);
                           list.stPlayYutEvent = {._i32Eventunique = Board,
                                                  ._ui32StartTime = header.uStartTime,
                                                  ._ui32EndTime = header.uEndTime,
                                                  ._i32CompletedCount = piece.laps,
                                                  ._i32Progress = piece.cell,
                                                  ._i32SelectReward = piece.reward,
                                                  ._i32BasicChallenge = piece.throws};
                         },
                         playBoard};
}  // namespace
}  // namespace sandbox
