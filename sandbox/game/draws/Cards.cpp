// Draws, redraws, syntheses, and what they bring.
#include "sandbox/game/draws/Cards.h"

#include "net/packets/Beasts.h"
#include "net/packets/Draws.h"
#include "net/packets/Fortune.h"
#include "net/packets/Transforms.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/mapae/Tablets.h"

namespace sandbox {
namespace {
constexpr int keptAtOnce = 3, mostRedraws = 5;
constexpr int synthesisCost[] = {0, 2000, 3000, 4000, 5000, 6000, 10000};

struct Kind {
  Card card;
  const char* table;
  int synthesis;                             // before the grade: the group of what comes
  int rewardType;                            // as the counts of failures name it
  int box;                                   // as a draw without a product names it
  int waits = keptAtOnce + 1;                // from this grade on a drawn one can be drawn anew
  std::array<int, 3> sureAfter{30, 20, 10};  // failures, by grade
};
constexpr Kind kinds[] = {{Card::Tablet, "MapaeInfo", 0, 7, 10003},
                          {Card::Beast, "SinSuInfo", 100, 3, 10001},
                          {Card::Stone, "ZodiacStoneinfo", 300, 2, 10000},
                          {Card::Form, "TransformInfo", 200, 1, 10002},
                          {Card::EightStone, "EightStoneInfo", 500, 2, 0, 100},
                          {Card::Meridian, "GyeongMaekInfo", 0, 4, 0, 100, {3, 3, 3}}};
const Kind& kindOf(Card card) {
  return *std::find_if(std::begin(kinds), std::end(kinds), [&](const Kind& kind) { return kind.card == card; });
}
const Kind* rewarded(int type) {
  for (const Kind& kind : kinds)
    if (kind.rewardType == type) return &kind;
  return nullptr;
}
// 0: there is none.
int anyOf(World& world, Card kind, int grade, int besides = 0) {
  std::vector<int> all;
  for (const auto& [piece, row] : rows(kindOf(kind).table))
    if (row.number("grade") == grade && piece != besides) all.push_back(piece);
  return all.empty() ? 0 : all[size_t(world.between(0, int(all.size()) - 1))];
}
}  // namespace

Cards& cardsOf(Player& player) {
  Cards& cards = player.me().own.of<Cards>();
  if (cards.held.empty()) {  // a newcomer's
    cards.held[Card::Beast] = {{5, 9}, {6, 8}, {4, 6}};
    cards.held[Card::Form] = {{1, 6}};
    cards.held[Card::Stone] = {{1, 5}, {5, 5}, {13, 1}};
    for (int stone = 1; stone <= 12; ++stone) cards.held[Card::Stone].insert({stone, 1});
    cards.held[Card::Tablet] = {{1, 2}, {2, 1}, {4, 2}, {5, 2}, {6, 2}, {7, 2}, {8, 1}};
    cards.held[Card::EightStone] = {{1, 6}, {6, 4}, {2, 5}, {7, 2}, {3, 1}, {9, 3}, {14, 4}, {10, 1}};
  }
  return cards;
}
int gradeOf(Card kind, int piece) {
  const SampleRow* const its = row(kindOf(kind).table, piece);
  return its ? its->number("grade") : 0;
}

Card kindOfGroup(int group) {
  for (const SampleRow& one : rowsOf("GachaRateInfo"))
    if (one.number("group") == group) return Card(one.number("kind"));
  return Card::Beast;
}
int drawnOf(World& world, int group) {
  int sum = 0;
  for (const SampleRow& one : rowsOf("GachaRateInfo")) sum += one.number("group") == group ? one.number("rate") : 0;
  int left = sum > 0 ? world.between(0, sum - 1) : 0;
  for (const SampleRow& one : rowsOf("GachaRateInfo"))
    if (one.number("group") == group && (left -= one.number("rate")) < 0) return one.number("result");
  return 0;
}

void addCopies(Player& player, Card kind, int piece, int copies) {
  cardsOf(player).held[kind][piece] += copies;
  tellCopies(player, kind, piece);
}
void tellCopies(Player& player, Card kind, int piece) {
  const int count = cardsOf(player).held[kind][piece];
  switch (kind) {
    case Card::Beast:
    case Card::Form:
      player.send(SP_SinSu{.iSinsuIndex = piece, .iCount = count, .iType = kind == Card::Beast ? 1 : 2});
      return countCompanions(player, kind);
    case Card::Stone: return player.send(SP_ZODIACSTONE{.i32Index = piece, .i32Count = count});
    case Card::EightStone: return player.send(SP_EightStone{.id = piece, .cnt = count});
    case Card::Tablet: return tellTablet(player, piece);
    case Card::Meridian: return;
  }
}
void win(Player& player, Card kind, int piece) {
  constexpr double days = 24 * 3600;
  Cards& cards = cardsOf(player);
  const int grade = gradeOf(kind, piece);
  if (grade >= kindOf(kind).waits && anyOf(*player.world, kind, grade, piece)) {  // it could become another one
    const int slot = int(player.world->nextUnique());
    cards.waiting.push_back({slot, kind, piece, 0, player.world->time.stamp(7 * days)});
    return;
  }
  addCopies(player, kind, piece);
}

void sendDraw(Player& player, Card kind, int group, int count, int product) {
  SP_Random draw{.iGroup = group, .iCSID = product ? product : kindOf(kind).box, .iReversal = 1};
  for (int i = 0; i < std::min(count, int(draw.RandomIDX.size())); ++i)
    draw.RandomIDX[size_t(i)] = drawnOf(*player.world, group);
  player.send(draw);
  for (const int piece : draw.RandomIDX)
    if (piece) win(player, kind, piece);
}

// --- four become one

bool combine(Player& player, Card kind, std::span<const int32_t> copies, Array<int32_t, 10>& become) {
  Cards& cards = cardsOf(player);
  std::map<int, int> used;
  int64_t price = 0;
  const size_t count = size_t(std::find(copies.begin(), copies.end(), 0) - copies.begin());
  for (size_t i = 0; i < count; ++i) {
    const int grade = gradeOf(kind, copies[i]);
    const int stays = kind == Card::EightStone ? 0 : 1;  // of those only what he wears
    if (grade == 0 || grade != gradeOf(kind, copies[i - i % 4]) ||
        cards.held[kind][copies[i]] < stays + ++used[copies[i]])
      return false;
    if (i % 4 == 0) price += synthesisCost[std::min(grade, 6)];
  }
  if (count == 0 || count % 4 != 0 || !pay(player, 0, price)) return false;
  for (const auto& [piece, spent] : used) cards.held[kind][piece] -= spent;
  for (size_t i = 0; i < count; i += 4) {
    const int grade = gradeOf(kind, copies[i]);
    const int piece = drawnOf(*player.world, kindOf(kind).synthesis + grade);
    become[i / 4] = piece ? piece : copies[i];
    const Card counted = rewarded(kindOf(kind).rewardType)->card;  // two kinds of stones share their count
    if (gradeOf(kind, become[i / 4]) <= grade) ++cards.failed[counted][size_t(std::clamp(grade, 1, 3) - 1)];
  }
  return true;
}
void tellCombined(Player& player, Card kind, std::span<const int32_t> copies, std::span<const int32_t> become) {
  for (const int piece : become)
    if (piece) win(player, kind, piece);
  for (const int piece : std::set<int>(copies.begin(), copies.end()))
    if (piece) tellCopies(player, kind, piece);
}

namespace {
const OnRequest synthesis(+[](Player& player, const CP_SinSu_Combine& asked) {
  const Card kind = asked.iType == 1 ? Card::Beast : Card::Form;
  SP_SinSu_Combine answer{.iType = asked.iType};
  if (!combine(player, kind, asked.SinSu_Index, answer.iResultSinSu)) answer.iResult = NotEnough;
  player.send(answer);
  if (!answer.iResult) tellCombined(player, kind, asked.SinSu_Index, answer.iResultSinSu);
});

const OnRequest counts(+[](Player& player, const CP_SYNTHESIS_FULLSTACK_COUNT& asked) {
  const Kind* const kind = rewarded(asked.i32Type);
  SP_SYNTHESIS_FULLSTACK_COUNT answer{.i32Type = asked.i32Type};
  for (size_t i = 0; kind && i < kind->sureAfter.size(); ++i) {
    answer.i32Count[i] = cardsOf(player).failed[kind->card][i];
    answer.i32TradeCount[i] = kind->sureAfter[i];
  }
  player.send(answer);
});
const OnRequest claim(+[](Player& player, const CP_SYNTHESIS_FULLSTACK_REQUSET& asked) {
  constexpr int wrongType = 626, tooFew = 627, wrongGrade = 628;
  const Kind* const kind = rewarded(asked.i32RewardType);
  const size_t grade = size_t(asked.i32RewardGrade);
  constexpr int sureAttempt = 5009;
  const bool ofMeridians = kind && kind->card == Card::Meridian;
  int result = !kind ? wrongType : grade >= kind->sureAfter.size() ? wrongGrade : Fine;
  const int piece = result || ofMeridians ? 0 : anyOf(*player.world, kind->card, int(grade) + 2);
  if (!result && ((!piece && !ofMeridians) || cardsOf(player).failed[kind->card][grade] < kind->sureAfter[grade]))
    result = tooFew;
  if (!result && ofMeridians && !hasRoom(player.me(), sureAttempt, 1)) result = NoRoom;
  if (!result) cardsOf(player).failed[kind->card][grade] -= kind->sureAfter[grade];
  player.send(SP_SYNTHESIS_FULLSTACK_REQUSET{.i32Result = result, .i32Type = asked.i32RewardType});
  if (result) return;
  if (ofMeridians) return void(give(player, sureAttempt));
  SP_Random bonus{.iCSID = kind->box};
  bonus.RandomIDX[0] = piece;
  player.send(bonus);
  win(player, kind->card, piece);
});

// --- once more

const OnRequest waiting(+[](Player& player, const CP_REDRAWLIST& asked) {
  SP_REDRAWLIST list{.iType = asked.iType};
  std::vector<Cards::Waiting>& all = cardsOf(player).waiting;
  for (const Cards::Waiting& one : all) {
    if (one.kind != Card(asked.iType)) continue;
    const int place = list.iCount++ - asked.iStartIndex;
    if (place >= 0 && place < int(list.stRedrawList.size()))
      list.stRedrawList[size_t(place)] = {.iIndex = one.slot,
                                          .iGrade = gradeOf(one.kind, one.piece),
                                          .iItemIndex = one.piece,
                                          .iDrawCount = one.redrawn,
                                          .iTimestamp = int(one.until)};
  }
  player.send(list);
});
const OnRequest redraw(+[](Player& player, const CP_REDRAW& asked) {
  constexpr int keeps = 0, rubies = 2, tooLate = 391, tooOften = 392, noMoney = 395, noSlot = 398;
  auto& all = cardsOf(player).waiting;
  const auto one = std::find_if(all.begin(), all.end(), [&](auto& its) { return its.slot == asked.iRedrawUnique; });
  SP_REDRAW answer{.iActionType = asked.iActionType, .iType = asked.iType, .iRedrawIndex = asked.iRedrawUnique};
  if (one == all.end() || int(one->kind) != asked.iType) {
    answer.iResult = noSlot;
    return player.send(answer);
  }
  if (asked.iActionType == keeps) {
    const Cards::Waiting kept = *one;
    all.erase(one);
    answer.iItemIndex = kept.piece;
    player.send(answer);
    return addCopies(player, kept.kind, kept.piece);
  }
  const SampleRow* price = nullptr;
  for (const SampleRow& row : rowsOf("ItemRedraw"))
    if (row.number("type") == asked.iType && row.number("drawn") == one->piece) price = &row;
  if (player.world->time.stamp() >= one->until)
    answer.iResult = tooLate;
  else if (one->redrawn >= mostRedraws)
    answer.iResult = tooOften;
  else if (price && !pay(player, rubies, price->number(fmt::format("cost{}", one->redrawn))))
    answer.iResult = noMoney;
  if (!answer.iResult) {
    one->piece = anyOf(*player.world, one->kind, gradeOf(one->kind, one->piece), one->piece);
    ++one->redrawn;
  }
  answer.iItemIndex = one->piece;
  player.send(answer);
});
}  // namespace
}  // namespace sandbox
