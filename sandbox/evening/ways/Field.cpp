// Ways to what lives on the fields.
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/Player.h"
#include "core/Skills.h"
#include "features/inventory/Equipment.h"
#include "sandbox/evening/ways/Ways.h"
#include "ui/hud/QuickSlots.h"
#include "world/control/PlayerControl.h"

namespace {
using ways::tap, ways::Way;

// With a rod at the water, or a hoe among herbs. Sometimes he holds the wrong one.
void gather(Evening& his) {
  constexpr int tools[] = {251, 252};
  constexpr const char* places[] = {"이동 1001 72 49", "이동 1002 28 60"};
  const int work = his.below(2), tool = tools[his.happens(90) ? work : 1 - work];
  his.order("가방초기화"), his.order(fmt::format("아이템 {} 1", tool));
  his.rest(0.5);
  if (const uint64_t its = GameMain::CheckInvenItemUniuqe(tool)) NetworkProcess::SendEquip(its);
  his.order(places[work]);
  his.rest(5);
  tap(his, {"ClickLifeActionButton"});
  his.rest(his.between(5, 25));
  tap(his, {"ClickLifeActionButton"});
}

// All that he can, on beasts that have come up to him.
void fight(Evening& his) {
  his.order("레벨 100"), his.order("모든무공 1");
  his.order("메인퀘스트 9"), his.order("이동 1002 40 60");  // the story never turns under a talk
  his.rest(4);
  if (player::rides()) tap(his, {"ClickHorseButton"});
  his.order(fmt::format("소환 {} 9", 1001 + his.below(7)));
  his.rest(0.5);
  hud::ClickAuto(true);
  constexpr int passive = 100;  // from there on
  std::vector<int> skills;
  for (const auto& [skill, its] : GameMain::holdSkill)
    if (skill < passive) skills.push_back(skill);
  for (const int skill : skills) {
    if (!Evening::onMap()) return;
    PlayerControl::FindNextTarget_New();
    BaseScreenUI::castFromSlot(skill, true);
    his.rest(his.between(0.5f, 2));
    his.look();
  }
}

const Way whereTo[] = {{"fish and herbs", gather, 2}, {"a fight", fight, 2}};
}  // namespace
