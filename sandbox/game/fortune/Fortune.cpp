// Fortune cards: what is drawn, kept, confirmed, and which page of them counts.
#include "sandbox/game/fortune/Fortune.h"

#include "data/ENUM_ALL_ERROR.h"
#include "net/packets/Fortune.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
constexpr int tabs = 2, steps = 4, slots = 3, pages = 3, power = 8;

struct Fortune {
  struct Step {
    bool confirmed = false;
    std::array<bool, slots> locked{};
    std::array<int, slots> options{};  // rows; 0: none yet
  };
  using Page = std::array<std::array<Step, steps>, tabs>;
  std::array<Page, pages> cards;
  std::array<bool, pages> open{true};
  std::array<int, tabs> active{};
  std::array<int, 6> wanted{};  // by tab and set of equipment
  bool wants = false, given = false;
};
Fortune& of(Player& player) { return player.me().own.of<Fortune>(); }
int colorOf(int option) { return option ? row("FortuneInfo", option)->number("color") : 0; }

template <class Call>
void eachConfirmed(Fortune& all, Call call) {
  for (int tab = 0; tab < tabs; ++tab)
    for (Fortune::Step& step : all.cards[size_t(all.active[size_t(tab)])][size_t(tab)])
      if (step.confirmed) call(tab, step);
}
void takeEffect(Player& player) {
  std::map<int, int> options;
  std::map<std::pair<int, int>, int> colors;  // by tab
  eachConfirmed(of(player), [&](int tab, const Fortune::Step& step) {
    ++colors[{tab, colorOf(step.options[0])}];
    for (const int option : step.options)
      options[row("FortuneInfo", option)->number("stat")] += row("FortuneInfo", option)->number("value");
  });
  for (const SampleRow& set : rowsOf("FortuneDestinyInfo"))
    if (colors[{set.number("tab"), set.number("color")}] >= set.number("steps"))
      for (const char* place : {"1", "2"})
        options[set.number(std::string("stat") + place)] += set.number(std::string("value") + place);
  strengthen(player, power, std::move(options));
}

void tell(Player& player, int request, ENUM_ALL_ERROR refusal = {}) {
  const Fortune& all = of(player);
  SP_FORTUNE answer{.i32Result = int(refusal), .i32RequestType = request};
  for (size_t page = 0; page < pages; ++page) {
    answer.stFortuneList[page]._bLock = !all.open[page];
    for (size_t tab = 0; tab < tabs; ++tab)
      for (size_t step = 0; step < steps; ++step) {
        const Fortune::Step& its = all.cards[page][tab][step];
        stFortuneStep& told = answer.stFortuneList[page].stTab[tab].stStep[step];
        told._bIsActive = its.confirmed;
        for (size_t slot = 0; slot < slots; ++slot) {
          const SampleRow* const option = its.options[slot] ? row("FortuneInfo", its.options[slot]) : nullptr;
          told._i32OptionLock[slot] = its.locked[slot];
          told._i32DataIndex[slot] = its.options[slot];
          told._i32OptionIndex[slot] = option ? option->number("stat") : 0;
          told._i32OptionValue[slot] = option ? option->number("value") : 0;
          told._i32TypeIndex[slot] = option ? option->number("color") : 0;
        }
      }
  }
  std::copy(all.active.begin(), all.active.end(), answer.i32fortureActive.begin());
  player.send(answer);
}

const SampleRow* costOf(int tab, int step) {
  for (const SampleRow& row : rowsOf("FortuneCostInfo"))
    if (!row.text("step").empty() && row.number("tab") == tab && row.number("step") == step) return &row;
  return nullptr;
}
// Currencies as the tables of the cards name them.
bool payFor(Player& player, int currency, int price) {
  constexpr int coins = 0, diamonds = 2;
  return pay(player, currency == 2 ? coins : diamonds, price);
}

int drawnOption(World& world, int tab) {
  int sum = 0;
  for (const SampleRow& row : rowsOf("FortuneInfo")) sum += row.number("tab") == tab ? row.number("rate") : 0;
  int left = world.between(1, std::max(1, sum));
  for (const SampleRow& row : rowsOf("FortuneInfo"))
    if (row.number("tab") == tab && (left -= row.number("rate")) <= 0) return row.number("index");
  return 0;
}

ENUM_ALL_ERROR carryOut(Player& player, const CP_FORTUNE& asked) {
  using enum ENUM_ALL_ERROR;
  enum { Insert, Confirm, BuyPage, ChangePage, Reset, Open };
  Fortune& all = of(player);
  const int tab = asked.i32TabIndex, page = asked.i32PageIndex;
  const SampleRow* const cost = costOf(tab, asked.i32StepIndex);
  if (asked.i32RequestType == Open) return {};
  if (!cost || tab < 0 || tab >= tabs || page < 0 || page >= pages) return ENUM_ALL_ERROR_FORTUNE_INDEX;
  bool& open = all.open[size_t(page)];
  int& active = all.active[size_t(tab)];
  Fortune::Step& step = all.cards[size_t(page)][size_t(tab)][size_t(asked.i32StepIndex)];
  if (asked.i32RequestType == BuyPage) {
    const SampleRow& prices = rowsOf("FortuneCostInfo").front();
    if (open) return ENUM_ALL_ERROR_FORTUNE_PAGE_ALREADY_UNLOCK;
    if (!payFor(player, numbers(prices, "currencies")[size_t(page) - 1], numbers(prices, "amounts")[size_t(page) - 1]))
      return ENUM_ALL_ERROR_FORTUNE_DIA_COST;
    open = true;
    return {};
  }
  if (!open) return ENUM_ALL_ERROR_FORTUNE_PAGE_LOCK;
  if (asked.i32RequestType == ChangePage) {
    if (active == page) return ENUM_ALL_ERROR_FORTUNE_PAGE_ALREADY_ACTIVE;
    active = page;
    return {};
  }
  if (asked.i32RequestType == Reset) {
    if (!step.confirmed) return ENUM_ALL_ERROR_FORTUNE_STEP_NON_ACTIVE;
    if (!payFor(player, cost->number("resetType"), cost->number("resetCost"))) return ENUM_ALL_ERROR_FORTUNE_DIA_COST;
    step.confirmed = false;
    return {};
  }
  if (step.confirmed) return ENUM_ALL_ERROR_FORTUNE_STEP_ACTIVE;
  if (asked.i32RequestType == Confirm) {
    const int color = colorOf(step.options[0]);
    for (const int option : step.options)
      if (color == 0 || colorOf(option) != color) return ENUM_ALL_ERROR_FORTUNE_OPTION;
    step.confirmed = true;
    step.locked = {};
    return {};
  }
  if (asked.i32RequestType != Insert) return ENUM_ALL_ERROR_FORTUNE_DATA;
  const auto locks = std::count(step.locked.begin(), step.locked.end(), true);
  const Item* const item = owned(player.me().bag, uint64_t(asked.i64UseItemUnique));
  if (player.me().level < cost->number("level")) return ENUM_ALL_ERROR_FORTUNE_STEP_LEVEL;
  if (!item || item->index != cost->number("item")) return ENUM_ALL_ERROR_FORTUNE_ITEM_NULL;
  if (locks >= slots) return ENUM_ALL_ERROR_FORTUNE_OPTION_LOCK_COUNT;
  if (!lose(player, item->index, cost->number(fmt::format("cost{}", locks))))
    return ENUM_ALL_ERROR_FORTUNE_ITEM_COST_COUNT;
  for (size_t slot = 0; slot < slots; ++slot)
    if (!step.locked[slot]) step.options[slot] = drawnOption(*player.world, tab);
  return {};
}

const OnRequest request(+[](Player& player, const CP_FORTUNE& asked) {
  const ENUM_ALL_ERROR refusal = carryOut(player, asked);
  constexpr int draws = 0, opens = 5;
  if (refusal == ENUM_ALL_ERROR{} && asked.i32RequestType != draws && asked.i32RequestType != opens) takeEffect(player);
  tell(player, asked.i32RequestType, refusal);
});

const OnRequest lock(+[](Player& player, const CP_FORTUNE_LOCK& asked) {
  using enum ENUM_ALL_ERROR;
  const auto within = [](int index, int count) { return index >= 0 && index < count; };
  SP_FORTUNE_LOCK answer{.i32PageIndex = asked.i32PageIndex,
                         .i32TabIndex = asked.i32TabIndex,
                         .i32StepIndex = asked.i32StepIndex,
                         .i32OptionIndex = asked.i32OptionIndex};
  const bool known = within(asked.i32PageIndex, pages) && within(asked.i32TabIndex, tabs) &&
                     within(asked.i32StepIndex, steps) && within(asked.i32OptionIndex, slots);
  Fortune::Step none;
  Fortune::Step& step =
      known ? of(player).cards[size_t(asked.i32PageIndex)][size_t(asked.i32TabIndex)][size_t(asked.i32StepIndex)]
            : none;
  const size_t slot = known ? size_t(asked.i32OptionIndex) : 0;
  const auto locks = std::count(step.locked.begin(), step.locked.end(), true);
  answer.i32Result = int(!known || step.options[slot] == 0          ? ENUM_ALL_ERROR_FORTUNE_LOCK_INDEX
                         : step.confirmed                           ? EUNM_ALL_ERROR_FORTUNE_LOCK_STEP_ACTIVE
                         : !step.locked[slot] && locks + 1 >= slots ? ENUM_ALL_ERROR_FORTUNE_OPTION_LOCK_COUNT
                                                                    : ENUM_ALL_ERROR{});
  if (answer.i32Result == 0) step.locked[slot] = !step.locked[slot];
  player.send(answer);
});

// --- with the equipment
const OnRequest presets(+[](Player& player, const CP_FORTUNE_PRESET_INFO&) {
  SP_FORTUNE_PRESET_INFO all;
  std::copy(of(player).wanted.begin(), of(player).wanted.end(), all._i32FortunePreset.begin());
  player.send(all);
});
const OnRequest apply(+[](Player& player, const CP_FORTUNE_PRESET& asked) {
  Fortune& all = of(player);
  const auto& wanted = asked._i32FortunePreset;
  const bool can = std::all_of(wanted.begin(), wanted.end(),
                               [&](int page) { return page >= 0 && page < pages && all.open[size_t(page)]; });
  if (can) std::copy(wanted.begin(), wanted.end(), all.wanted.begin());
  all.wants |= can;
  player.send(SP_FORTUNE_PRESET{._i32Result = can ? Fine : int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_FORTUNE_PAGE_LOCK),
                                ._i32FortunePreset = asked._i32FortunePreset});
  if (can) changeFortune(player);
});

constexpr int unasked = 9;
const OnEntry atEntry(+[](Player& player) { tell(player, unasked); });
const OnEntry first(
    +[](Player& player) {
      if (!std::exchange(of(player).given, true)) stow(*player.world, player.me(), 30058, 100);
    },
    OnEntry::First);
}  // namespace

void changeFortune(Player& player) {
  Fortune& all = of(player);
  if (!all.wants) return;
  const auto before = all.active;
  for (int tab = 0; tab < tabs; ++tab)
    all.active[size_t(tab)] = all.wanted[size_t(tab * int(Character::sets) + player.me().preset)];
  if (all.active == before) return;
  takeEffect(player);
  tell(player, unasked);
}
}  // namespace sandbox
