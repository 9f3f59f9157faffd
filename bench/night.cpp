// Hours of automatic hunting, as players leave their phones at night: what falls in each hour, what it brings in, and
// what memory grows by. All should stay as in the first.   bench_night [map] [level] [hours] [mortal|safe] [job]
// Who is mortal wears what is sold for his level, takes potions along, and goes back for more when he has fallen.
#include <fstream>
#include <iostream>

#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "features/chat/UICon_Chat.h"
#include "features/death/UICon_Death.h"
#include "login/Login.h"
#include "net/packets/Inventory.h"
#include "sandbox/game/Rows.h"
#include "sandbox/walk/OneClock.h"
#include "sandbox/walk/Walk.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
struct Hunter : Login {
  void TestBody() override {}
  OneClock clock{server};

  template <class Done>
  void until(const std::string& what, Done done) {
    for (double time = 0; !done(); time += OneClock::frameLength) {
      if (time > 60) throw Failure(what + " doesn't come");
      clock.frame();
    }
  }
  void order(const std::string& words) { chat::operatorCommand("/GM " + words); }
  // To the monsters there that suit him best.
  void goHunting(int map, int level) {
    Cell place;
    int nearest = 1000;
    for (const auto& [number, stands] : sandbox::rows("NPCPosInfo")) {
      const sandbox::BeastKind* const kind = sandbox::beastKind(stands.number("npc"));
      if (!kind || !kind->isBeast() || kind->isBoss() || stands.number("map") != map) continue;
      if (std::abs(kind->level - level) >= nearest) continue;
      nearest = std::abs(kind->level - level);
      place = {stands.number("x"), stands.number("y")};
    }
    if (place == Cell{}) throw Failure(fmt::format("no monster lives on map {}", map));
    order(fmt::format("이동 {} {} {}", map, place.x, place.y));
    until("the way there", [] { return !seesTheMap(); });
    until("the map", [map] { return seesTheMap() && GameMain::MyMapIndex == map; });
    AutoPlay::StartAutoPlay();
  }
  // The best that is sold to him, for each place.
  void dress(int level) {
    std::map<int, const sandbox::ItemKind*> best;
    for (const SampleRow& product : sandbox::rowsOf("NPCShopInfo")) {
      const sandbox::ItemKind* const kind = sandbox::itemKind(product.number("item"));
      const bool coins = product.number("priceType") == 0;
      if (!coins || !kind || kind->use != 0 || !(kind->jobs & player::jobBit()) || kind->level > level) continue;
      const sandbox::ItemKind*& its = best[kind->place];
      if (!its || its->level < kind->level) its = kind;
    }
    for (const auto& [place, kind] : best) {
      order(fmt::format("아이템 {} 1", kind->index));
      uint64_t got = 0;
      until("what he is to wear", [&, index = kind->index] {
        for (const auto& [unique, item] : GameMain::inventoryItems_New)
          if (item.index == index && item.reinforcement == 0) got = unique;
        return got != 0;
      });
      NetworkMain::SendPacket(CP_Equip{.iIndex = kind->index, .u64ItemUnique = got});
    }
  }
  void rise() {
    until("the end", [] { return bool(shown<UICon_Death>()); });
    shown<UICon_Death>()->ClickResurrection();
    until("another life", [] { return !seesTheMap(); });
    until("home", [] { return seesTheMap() && FieldObjectManage::myPC->isAlive(); });
  }
};

long ownMegabytes() {
  std::ifstream status("/proc/self/status");
  for (std::string name; status >> name;)
    if (long kilobytes = 0; name == "RssAnon:" && status >> kilobytes) return kilobytes / 1024;
  return 0;
}
}  // namespace

int main(int count, char** words) {
  if (count > 1 && std::string_view(words[1]).starts_with("--")) count = 1;  // what all benchmarks are told
  constexpr int potion = 301, mana = 303;
  const auto number = [&](int place, int usual) { return count > place ? std::atoi(words[place]) : usual; };
  const int map = number(1, 1002), level = number(2, 40), hours = number(3, 4);
  const bool mortal = count > 4 && words[4] == std::string_view("mortal");

  Log::echo(false);
  Hunter player;
  const auto frame = [&] { player.clock.frame(); };
  const std::vector<Walk::Part> way{&Walk::arrive, &Walk::begin, &Walk::village, &Walk::mountain};
  if (Walk(frame, OneClock::frameLength, {.job = number(5, 3)}).play(way) != 0) return 1;
  std::map<std::string, int> complaints;
  Log::listen([&](const Log::Line& line) {
    if (line.type == LogType::Exception || line.type == LogType::Error) ++complaints[line.text];
  });
  player.order(fmt::format("레벨 {}", level));
  if (mortal)
    player.dress(level);
  else
    player.order("무적");

  int fallen = 0, deaths = 0;
  double idle = 0, longest = 0;  // since somebody fell
  FieldObjectManage::died.add([&](const Clickable& who) {
    ++(who.isMine() ? deaths : fallen);
    idle = 0;
  });
  const auto leave = [&] {
    if (mortal)
      for (const int drink : {potion, mana}) player.order(fmt::format("아이템 {} 100", drink));
    player.goHunting(map, level);
  };
  leave();
  for (int hour = 1; hour <= hours; ++hour) {
    const int fallenBefore = fallen, deathsBefore = deaths;
    const int64_t moneyBefore = GameMain::money;
    const int potionsBefore = GameMain::GetInvenItemCount(potion);
    const long before = ownMegabytes();
    longest = 0;
    for (double time = 0; time < 3600; time += OneClock::frameLength) {
      frame();
      longest = std::max(longest, idle += OneClock::frameLength);
      if (FieldObjectManage::myPC->isAlive()) continue;
      player.rise();
      leave();
    }
    std::cout << fmt::format(
                     "hour {}: {} fell, he himself {} times, nobody for {:.0f} s, {} coins with {} potions, {} MB more, "
                     "{} MB in all\n",
                     hour, fallen - fallenBefore, deaths - deathsBefore, longest, GameMain::money - moneyBefore,
                     potionsBefore - GameMain::GetInvenItemCount(potion), ownMegabytes() - before, ownMegabytes())
              << std::flush;
  }
  for (const auto& [text, times] : complaints) std::cout << fmt::format("{} times: {}\n", times, text);
}
