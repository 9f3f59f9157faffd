// The meridians: each attempt opens up to three of a page's next nodes, a page can be begun anew, and a coupon opens
// all of it.
#include "net/packets/Awakening.h"
#include "net/packets/Skills.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/draws/Cards.h"
#include "sandbox/game/skills/Skills.h"

namespace sandbox {
namespace {
constexpr int nodes = 20, subGroups = 3;

struct Meridians {
  struct Page {
    int attempts = 0, open = 0;
  };
  std::array<Page, 21> pages;
  std::set<int> taught;  // skills
};
Meridians& of(Player& player) { return player.me().own.of<Meridians>(); }

bool isOf(const SampleRow& row, size_t page) {
  return row.number("main") == int(page) / subGroups && row.number("sub") == int(page) % subGroups;
}
std::vector<const SampleRow*> rowsOfPage(const char* table, size_t page) {
  std::vector<const SampleRow*> all;
  for (const SampleRow& row : rowsOf(table))
    if (isOf(row, page)) all.push_back(&row);
  return all;
}

void tellPages(Player& player) {
  SP_GYEONGMAEK_LIST list;
  for (size_t i = 0; i < list._i32GyeongMaekList.size(); ++i) {
    const Meridians::Page& page = of(player).pages[i];
    list._i32GyeongMaekList[i] = ((1u << page.open) - 1) | uint32_t(page.attempts) << 20;
  }
  player.send(list);
}

// What the open nodes give: stats, and skills that go when their node closes.
void takeEffect(Player& player) {
  std::map<int, int> options;
  std::set<int> skills;
  for (const SampleRow& node : rowsOf("GyeongMaekInfo")) {
    const size_t page = size_t(node.number("main") * subGroups + node.number("sub"));
    if (node.number("step") > of(player).pages[page].open) continue;
    for (const char* place : {"1", "2", "3", "4"})
      if (const int stat = node.number(std::string("stat") + place))
        options[stat] += node.number(std::string("value") + place);
    if (const int skill = node.number("skill")) skills.insert(skill);
  }
  std::set<int>& taught = of(player).taught;
  for (const int skill : skills)
    if (learn(player, skill)) taught.insert(skill);
  for (const int skill : std::set<int>(taught))
    if (!skills.count(skill)) {
      constexpr int gone = -1;
      taught.erase(skill);
      player.me().skills.erase(skill);
      player.send(SP_Skill_Upgrade{.iSkillID = skill, .iResultSkillLevel = gone});
    }
  strengthen(player, MeridiansWay, std::move(options));
}

bool meets(const Character& who, const SampleRow& node) {
  enum { Nothing, Title, HeldSkill };
  const int condition = node.number("condition");
  return condition == Nothing || (condition == HeldSkill && who.skills.count(node.number("conditionValue")));
}

enum { Attempt = 0, Anew = 1, Whole = 100 };
constexpr int noneLeft = -1;  // of a page's attempts

// Takes the price, or says why not.
int charge(Player& player, size_t page, int type) {
  constexpr int coupon = 716, beads[] = {0, 5003, 5008, 5009};
  constexpr int restartKinds[] = {-1, 1, 0};  // silver, coins
  const Meridians::Page& its = of(player).pages[page];
  const auto all = rowsOfPage("GyeongMaekInfo", page), prices = rowsOfPage("GyeongMaekEnchantInfo", page);
  if (all.empty() || prices.empty() || its.open >= nodes || !meets(player.me(), *all.back())) return NotNow;
  if (type == Whole) return lose(player, coupon, 1) ? Fine : NotEnough;
  if (type == Anew) {
    const int kind = restartKinds[prices[0]->number("restartType")];
    if (kind < 0 || its.attempts == 0) return NotNow;
    return pay(player, kind, prices[0]->number("restartCost")) ? Fine : NoMoney;
  }
  if (type != Attempt) return NotNow;
  if (size_t(its.attempts) >= prices.size()) return noneLeft;
  const SampleRow& price = *prices[size_t(its.attempts)];
  return lose(player, beads[price.number("costType")], price.number("cost")) ? Fine : NotEnough;
}

int opened(World& world, const SampleRow& chances) {
  int left = world.between(1, 1'000'000'000);
  for (const auto& [column, count] : {std::pair("one", 1), std::pair("two", 2), std::pair("three", 3)})
    if ((left -= chances.number(column)) <= 0) return count;
  return 0;
}

const OnRequest open(+[](Player& player, const CP_GYEONGMAEK& asked) {
  const int main = asked._i32Group, sub = asked._i32SubGroup;
  Meridians& all = of(player);
  const size_t page = size_t(main) * subGroups + size_t(sub);
  const bool known = main >= 0 && sub >= 0 && sub < subGroups && page < all.pages.size();
  const int result = known ? charge(player, page, asked._i32Type) : NotNow;
  if (result == noneLeft) return tellPages(player);  // clients have told him already
  if (result)
    return player.send(SP_GYEONGMAEK{
        ._i32Type = asked._i32Type, ._i32Result = result, ._i32OpenCount = known ? all.pages[page].open : 0});
  Meridians::Page& its = all.pages[page];
  if (asked._i32Type == Attempt) {
    const SampleRow& chances = *rowsOfPage("GyeongMaekEnchantInfo", page)[size_t(its.attempts++)];
    const int more = opened(*player.world, chances);
    its.open = std::min(nodes, its.open + more);
    if (more < 2 && chances.number("costType") == 1) ++cardsOf(player).failed[Card::Meridian][size_t(sub)];
  }
  if (asked._i32Type == Anew) its = {};
  if (asked._i32Type == Whole) its = {.attempts = std::max(1, its.attempts), .open = nodes};
  takeEffect(player);
  tellPages(player);
});

const OnEntry atEntry(&tellPages);
const OnRequest list(+[](Player& player, const CP_GYEONGMAEK_LIST&) { tellPages(player); });

// Enough of the rarer beads for a first try.
const OnEntry first(
    +[](Player& player) {
      stow(*player.world, player.me(), 5008, 300);
      stow(*player.world, player.me(), 5009, 5);
    },
    OnEntry::Newcomer);
}  // namespace
}  // namespace sandbox
