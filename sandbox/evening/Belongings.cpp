// He sees what the operator keeps for him.
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "sandbox/evening/Eyes.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/quests/Quests.h"

namespace {
using eyes::Facts;

// No list of what is worn names the tool in his hand.
const char* worn(int item, bool isWorn) {
  const sandbox::ItemKind* const kind = sandbox::itemKind(item);
  return isWorn && kind && kind->place < int(sandbox::Character::places) ? " worn" : "";
}

Facts seen() {
  Facts all{{"name", player::name()},
            {"map", std::to_string(GameMain::MyMapIndex)},
            {"coins", std::to_string(GameMain::money)},
            {"diamonds", std::to_string(GameMain::rubies)},
            {"silver", std::to_string(GameMain::silver)},
            {"level", std::to_string(player::level())},
            {"most health", std::to_string(PlayData::_Stat.MaxHp)},
            {"power", std::to_string(PlayData::power())},
            {"quest", std::to_string(GameMain::mainQuest.iQuestIndex)}};
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    all[fmt::format("item {}", unique)] = fmt::format("{} x {} +{}{}", item.index, item.qtx, item.reinforcement,
                                                      worn(item.index, GameMain::IsEquiped(unique, false)));
  for (const auto& [index, skill] : GameMain::holdSkill)
    all[fmt::format("skill {}", index)] = std::to_string(skill.iSkillLevel);
  for (const auto& [index, quest] : GameMain::dic_RegistSubQuestData) all[fmt::format("quest {}", index)] = "runs";
  return all;
}
Facts kept(sandbox::Player& his) {
  const sandbox::Character& me = his.me();
  Facts all{{"name", me.name},
            {"map", std::to_string(me.map)},
            {"coins", std::to_string(me.money)},
            {"diamonds", std::to_string(me.rubies)},
            {"silver", std::to_string(me.silver)},
            {"level", std::to_string(me.level)},
            {"most health", std::to_string(maxHp(me))},
            {"power", std::to_string(powerOf(me))},
            {"quest", std::to_string(me.mainQuest)}};
  for (const sandbox::Item& item : me.bag)
    all[fmt::format("item {}", item.unique)] =
        fmt::format("{} x {} +{}{}", item.index, item.count, item.reinforcement,
                    worn(item.index, std::ranges::count(me.worn[size_t(me.wornSet)], item.unique) > 0));
  for (const auto& [index, skill] : me.skills) all[fmt::format("skill {}", index)] = std::to_string(skill.level);
  for (const sandbox::Quest& quest : sandbox::questsOf(his.me()).others)
    all[fmt::format("quest {}", quest.index)] = "runs";
  return all;
}

class Belongings : public Eye {
 public:
  using Eye::Eye;
  void rests() override { eyes::compare(evening, "he doesn't own what he sees", seen, kept); }
};
}  // namespace

void eyes::compare(Evening& evening, const char* fault, Facts (*seen)(), Facts (*kept)(sandbox::Player& his)) {
  std::string what;
  for (int tries = 0; tries < 40; ++tries) {
    if (tries) evening.rest(0.1);
    const Facts his = seen();
    const Facts true_ = evening.device.game().with([kept, name = player::name()](GameServer::World& world) {
      const sandbox::Character* const me = world.named(name);
      sandbox::Player* const player = me ? world.playerOf(me->unique) : nullptr;
      return player ? kept(*player) : Facts();
    });
    if (true_.empty() || his == true_) return;
    what.clear();
    Facts all = his;
    all.insert(true_.begin(), true_.end());
    const auto in = [](const Facts& facts, const std::string& key) {
      const auto found = facts.find(key);
      return found == facts.end() ? "none" : found->second;
    };
    for (const auto& [key, any] : all)
      if (in(his, key) != in(true_, key))
        what += fmt::format(" {}: shown {}, kept {};", key, in(his, key), in(true_, key));
  }
  evening.fault(fault + (":" + what));
}
std::unique_ptr<Eye> eyes::belongings(Evening& evening) { return std::make_unique<Belongings>(evening); }
