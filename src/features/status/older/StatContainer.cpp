#include "features/status/older/StatContainer.h"

#include <numeric>

#include "core/Buffs.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Quests.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Follow.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

namespace {
using P = BALANCE_POWER_PARTS32;
using P16 = BALANCE_POWER_PARTS16;
using Placed = std::array<int, 4>;
constexpr const char* names[] = {"힘", "민첩", "기력", "지력"};

// A stat, and what a point on each of the four brings it.
struct Line {
  const char* name;
  P now;
  std::array<double, 4> perPoint;
};
constexpr double slow = 0.105 * 0.05;
constexpr Line byPoints[] = {{"근거리 공격력", P::MELEE_ATTACK_POWER, {0.5, 0, 0, 0}},
                             {"원거리 공격력", P::RANGED_ATTACK_POWER, {0, 0.46, 0, 0}},
                             {"근거리 방어력", P::MELEE_ATTACK_DEFENSE, {0.1, 0.05, 0, 0}},
                             {"원거리 방어력", P::RANGED_ATTACK_DEFENSE, {0.05, 0.1, 0, 0}},
                             {"술법 공격력", P::MAGIC_ATTACK_POWER, {0, 0, 0.35, 0.3}},
                             {"술법 방어력", P::MAGIC_ATTACK_DEFENSE, {0, 0, 0.05, 0.1}},
                             {"공격 속도", P::ATTACK_SPEED, {}},
                             {"회피", P::MISS, {0, 1.7 * slow, slow, 0}},
                             {"명중", P::HIT, {slow, 0, 0, 1.7 * slow}},
                             {"지능", P::INT, {0, 0, 0, 0.02}},
                             {"용맹", P::STR, {1.5 * 0.105, 0.105, 0, 0}},
                             {"민첩", P::DEX, {0, 1.7 * 0.105, 0.105, 0}},
                             {"심력", P::CON, {0, 0, 1.5 * 0.105, 0.105}},
                             {"총명", P::WIS, {0.105, 0, 0, 1.7 * 0.105}},
                             {"매력", P::CHA, {0.11, 0.11, 0.11, 0.11}}};

std::string more(const std::string& text) { return "<color=#007414>(+" + text + ")</color>"; }
std::string line(const char* name, int64_t now, const Placed& placed, const std::array<double, 4>& each) {
  double sum = 1e-9;  // 0.1 * 10 is to be one
  for (size_t i = 0; i < placed.size(); ++i) sum += placed[i] * each[i];
  const std::string text = fmt::format("{} {}", name, grouped(now));
  return int64_t(sum) > 0 ? text + more(grouped(int64_t(sum))) : text;
}

// Speed is told as a part of the highest. A quick weapon makes more of each point.
std::string speedLine(const char* name, const Placed& placed) {
  constexpr double fastest = 1000, steps = 35, pointsPerStep = 200;
  const GameMain::Owned weapon = GameMain::owned(GameMain::CheckEquipItem(ItemEquipPos_New::ITEM_POS_WEAPON));
  const std::vector<int>* quick =
      weapon ? weapon.row->dicItem_Stats.find(int(Item_Option::ITO_ADD_ATTACK_SPEED)) : nullptr;
  const double help = 1 + (quick && !quick->empty() ? std::max(quick->front(), 0) / 100.0 : 0);
  const double now = std::min(PlayData::_Stat.AtkSpeed / fastest, 1.0),
               gain = std::min(int(placed[1] / pointsPerStep * help) / steps, 1.0);
  const std::string text = fmt::format("{} {:.2f}%", name, now * 100);
  return gain >= 0.01 ? text + more(fmt::format("{:.2f}%", gain * 100)) : text;
}

std::string percent(int value) { return grouped(value) + "%"; }
std::string bonus(int flat, int percentage) {
  std::string text = flat > 0 ? "+" + grouped(flat) : "";
  if (percentage > 0) text += (text.empty() ? "+" : ", +") + percent(percentage);
  return text.empty() ? "0" : text;
}
}  // namespace

int StatContainer::AllAddedStat() const { return std::accumulate(ChangeStats.begin(), ChangeStats.end(), 0); }

void StatContainer::StatOpen() {
  remainBonus = PlayData::_Stat.BonusStatPoint;
  ChangeStats = {};
  StatVolume = 1;
  DetailOpen();
  draw();
}
void StatContainer::onBuilt() {
  follow(*this, PlayData::buffsChanged, [this] { balanceChanged(); });
}
void StatContainer::balanceChanged() {  // with other points to place he begins anew
  remainBonus + AllAddedStat() == PlayData::_Stat.BonusStatPoint ? StatUpdate() : StatOpen();
}
void StatContainer::StatVolumeChange() {
  StatVolume = StatVolume == 100 ? 1 : StatVolume * 10;
  draw();
}
void StatContainer::StatInit() {
  if (AllAddedStat() > 0) StatOpen();
}
void StatContainer::place(int stat, int points) {
  if (remainBonus < 1) return;
  points = std::min(points, remainBonus);
  ChangeStats.at(size_t(stat)) += points;
  remainBonus -= points;
  draw();
  constexpr int ofStats = 7;
  auto* guide = older::shown<TutorialUIContainer>();
  if (remainBonus == 0 && guide && GameMain::mainQuest.bProgress && GameMain::mainQuest.iQuestIndex == ofStats &&
      guide->process() == enum_TutorialProcess::StatUp3)
    guide->ClickTutoButton();
}

void StatContainer::draw() {
  Text_Bonus = fmt::format("보너스 스탯 {}", remainBonus);
  Image_Badge_StatText.shown(remainBonus > 0);
  above<EquipStatUIContainer>(*this).Image_Badge_StatTab.shown(remainBonus > 0);
  Text_StatVolume = fmt::format("x{}", StatVolume);
  for (size_t i = 0; i < ChangeStats.size(); ++i) Text_Stat[i] = fmt::format("{} {}", names[i], ChangeStats[i]);
  for (Widgets* buttons : {&Button_StatUp, &Button_StatMax})
    for (Widget& button : *buttons) usable(button, remainBonus > 0);
  usable(Button_StatInit, AllAddedStat() > 0);
  Button_StatDecision.dimmed(AllAddedStat() == 0);  // a tap says what is missing
  StatUpdate();
}
void StatContainer::DetailOpen() {
  StatDetailUIContainer.show();
  older::showHero(Image_Char);
}
void StatContainer::StatUpdate() {
  const Stat& stat = PlayData::_Stat;
  Text_BalanceStats[0] = line("체력", stat.MaxHp, ChangeStats, {14, 6, 0, 0});
  Text_BalanceStats[1] = line("내공", stat.MaxMp, ChangeStats, {0, 0, 14, 6});
  for (size_t i = 0; i < std::size(byPoints); ++i)
    Text_BalanceStats[i + 2] =
        byPoints[i].now == P::ATTACK_SPEED
            ? speedLine(byPoints[i].name, ChangeStats)
            : line(byPoints[i].name, stat.GetStat32(byPoints[i].now), ChangeStats, byPoints[i].perPoint);

  const std::pair<const char*, std::string> others[] = {
      {"피해 증가", bonus(stat.GetStat32(P::INCREASE_MELEE_ATTACK_DAMAGE), 0)},
      {"피해 감소", bonus(stat.GetStat32(P::INCREASE_MELEE_ATTACK_DAMAGE_IGNORE), 0)},
      {"체력 회복", bonus(stat.GetStat32(P::INCREASE_HP_RECOVERY), 0)},
      {"내공 회복", bonus(stat.GetStat32(P::INCREASE_MP_RECOVERY), 0)},
      {"내공 소모 감소", bonus(0, stat.DecreaseConsumMp)},
      {"근거리 방어 무시", percent(stat.GetStat32(P::INCREASE_MELEE_ATTACK_DEFENSE_IGNORE))},
      {"원거리 방어 무시", percent(stat.GetStat32(P::INCREASE_RANGED_ATTACK_DEFENSE_IGNORE))},
      {"술법 방어 무시", percent(stat.GetStat32(P::INCREASE_MAGIC_ATTACK_DEFENSE_IGNORE))},
      {"성향", grouped(PlayData::Tendency)},
      {"단군 소모 감소", percent(0)},  // nothing that the server tells saves it
      {"엽전 획득", percent(stat.GetStat16(P16::INCREASE_GET_COIN_PER))},
      {"축지 비용 감소", percent(stat.GetStat16(P16::DECREASE_WARPCOST_PER))},
      {"소지 무게", grouped(stat.IncreaseWeight)},
      {"경험치 획득", percent(stat.GetStat16(P16::INCREASE_GET_EXP_PER))}};
  constexpr size_t tendency = 8;
  for (size_t i = 0; i < std::size(others); ++i) Text_BalanceStats_2[i] = others[i].first + (" " + others[i].second);
  Text_BalanceStats_2[tendency].textColor(MainUIContainer::GetTendencyColor(PlayData::Tendency, false));
}

void StatContainer::StatDecision() {
  if (AllAddedStat() == 0)
    return tell(*this, "결정할 스탯이 없습니다.", [] { Log::log("DecisionError_ConfirmRecive : {}", true); });
  ask(*this, "스탯을 결정합니다.", [](bool yes) { Log::log("StatDecision_ConfirmRecive : {}", yes); });
}
