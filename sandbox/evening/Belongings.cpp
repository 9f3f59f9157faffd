// He sees what the operator keeps for him.
#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "sandbox/evening/Eyes.h"
#include "sandbox/game/Rows.h"

namespace {
// No list of what is worn names the tool in his hand.
const char* worn(int item, bool isWorn) {
  const sandbox::ItemKind* const kind = sandbox::itemKind(item);
  return isWorn && kind && kind->place < int(sandbox::Character::places) ? " worn" : "";
}

struct Owned {
  std::map<std::string, int64_t> counts;
  std::map<uint64_t, std::string> bag;
  bool operator==(const Owned&) const = default;
};
Owned seen() {
  Owned all{{{"coins", GameMain::money},
             {"diamonds", GameMain::rubies},
             {"silver", GameMain::silver},
             {"level", player::level()}},
            {}};
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    all.bag[unique] = fmt::format("{} x {} +{}{}", item.index, item.qtx, item.reinforcement,
                                  worn(item.index, GameMain::IsEquiped(unique, false)));
  for (const auto& [index, skill] : GameMain::holdSkill) all.counts[fmt::format("skill {}", index)] = skill.iSkillLevel;
  return all;
}
Owned kept(GameServer& game) {
  return game.with([name = player::name()](GameServer::World& world) {
    const sandbox::Character* const me = world.named(name);
    if (!me) return Owned{};
    Owned all{{{"coins", me->money}, {"diamonds", me->rubies}, {"silver", me->silver}, {"level", me->level}}, {}};
    for (const sandbox::Item& item : me->bag)
      all.bag[item.unique] =
          fmt::format("{} x {} +{}{}", item.index, item.count, item.reinforcement,
                      worn(item.index, std::ranges::count(me->worn[size_t(me->wornSet)], item.unique) > 0));
    for (const auto& [index, skill] : me->skills) all.counts[fmt::format("skill {}", index)] = skill.level;
    return all;
  });
}

class Belongings : public Eye {
 public:
  using Eye::Eye;
  void rests() override {
    GameServer& game = evening.device.game();
    Owned his = seen(), true_ = kept(game);
    for (int tries = 0; tries < 40 && !(his == true_); ++tries) evening.rest(0.1), his = seen(), true_ = kept(game);
    std::string what;
    const auto compare = [&](const std::string& name, const auto& seenOnes, const auto& keptOnes, auto none) {
      auto all = seenOnes;
      all.insert(keptOnes.begin(), keptOnes.end());
      for (const auto& [key, any] : all) {
        const auto one = seenOnes.contains(key) ? seenOnes.at(key) : none;
        const auto other = keptOnes.contains(key) ? keptOnes.at(key) : none;
        if (one != other) what += fmt::format(" {}{}: shown {}, kept {};", name, key, one, other);
      }
    };
    compare("", his.counts, true_.counts, int64_t(0));
    compare("item ", his.bag, true_.bag, std::string("none"));
    if (!what.empty()) evening.fault("he doesn't own what he sees:" + what);
  }
};
}  // namespace

std::unique_ptr<Eye> eyes::belongings(Evening& evening) { return std::make_unique<Belongings>(evening); }
