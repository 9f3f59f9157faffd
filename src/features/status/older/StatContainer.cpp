#include "features/status/older/StatContainer.h"

#include "core/Numbers.h"
#include "core/PlayData.h"
#include "ui/dialogs/Questions.h"

namespace {
using P = BALANCE_POWER_PARTS32;
using P16 = BALANCE_POWER_PARTS16;
constexpr const char* names[] = {"힘", "민첩", "기력", "지력"};

// A stat, and what a point on each of the four brings it.
struct Line {
  const char* name;
  P now;
  std::array<double, 4> perPoint;
};
constexpr double slow = 0.105 * 0.05;
constexpr Line lines[] = {{"근거리 공격력", P::MELEE_ATTACK_POWER, {0.5, 0, 0, 0}},
                          {"원거리 공격력", P::RANGED_ATTACK_POWER, {0, 0.46, 0, 0}},
                          {"근거리 방어력", P::MELEE_ATTACK_DEFENSE, {0.1, 0.05, 0, 0}},
                          {"원거리 방어력", P::RANGED_ATTACK_DEFENSE, {0.05, 0.1, 0, 0}},
                          {"술법 공격력", P::MAGIC_ATTACK_POWER, {0, 0, 0.35, 0.3}},
                          {"술법 방어력", P::MAGIC_ATTACK_DEFENSE, {0, 0, 0.05, 0.1}},
                          {"공격 속도", P::ATTACK_SPEED, {0, 1 / 200.0, 0, 0}},
                          {"회피", P::MISS, {0, 1.7 * slow, slow, 0}},
                          {"명중", P::HIT, {slow, 0, 0, 1.7 * slow}},
                          {"지능", P::INT, {0, 0, 0, 0.02}},
                          {"용맹", P::STR, {1.5 * 0.105, 0.105, 0, 0}},
                          {"민첩", P::DEX, {0, 1.7 * 0.105, 0.105, 0}},
                          {"심력", P::CON, {0, 0, 1.5 * 0.105, 0.105}},
                          {"총명", P::WIS, {0.105, 0, 0, 1.7 * 0.105}},
                          {"매력", P::CHA, {0.11, 0.11, 0.11, 0.11}}};

std::string line(const char* name, int64_t now, const std::array<int, 4>& placed, const std::array<double, 4>& each) {
  double more = 1e-9;  // 0.1 * 10 is to be one
  for (size_t i = 0; i < placed.size(); ++i) more += placed[i] * each[i];
  const std::string text = fmt::format("{} {}", name, grouped(now));
  return int64_t(more) > 0 ? fmt::format("{}<color=#007414>(+{})</color>", text, grouped(int64_t(more))) : text;
}
}  // namespace

void StatContainer::StatOpen() {
  remainBonus = PlayData::_Stat.BonusStatPoint;
  ChangeStats = {};
  volume_ = 1;
  draw();
}
void StatContainer::StatVolumeChange() {
  volume_ = volume_ == 100 ? 1 : volume_ * 10;
  draw();
}
void StatContainer::place(int stat, int points) {
  points = std::min(points, remainBonus);
  ChangeStats.at(size_t(stat)) += points;
  remainBonus -= points;
  draw();
}
void StatContainer::StatUp(int StatKind) { place(StatKind, volume_); }
void StatContainer::StatUp_Max(int StatKind) { place(StatKind, remainBonus); }

void StatContainer::draw() {
  Text_Bonus = fmt::format("보너스 스탯 {}", remainBonus);
  Text_StatVolume = fmt::format("x{}", volume_);
  for (size_t i = 0; i < ChangeStats.size(); ++i) Text_Stat[i] = fmt::format("{} {}", names[i], ChangeStats[i]);
  DetailOpen();
}
void StatContainer::DetailOpen() {
  StatDetailUIContainer.show();
  StatUpdate();
}
void StatContainer::StatUpdate() {
  const Stat& stat = PlayData::_Stat;
  Text_BalanceStats[0] = line("체력", stat.MaxHp, ChangeStats, {14, 6, 0, 0});
  Text_BalanceStats[1] = line("내공", stat.MaxMp, ChangeStats, {0, 0, 14, 6});
  for (size_t i = 0; i < std::size(lines); ++i)
    Text_BalanceStats[i + 2] = line(lines[i].name, stat.GetStat32(lines[i].now), ChangeStats, lines[i].perPoint);

  const std::pair<const char*, std::string> others[] = {
      {"피해 증가", grouped(stat.GetStat32(P::INCREASE_MELEE_ATTACK_DAMAGE))},
      {"피해 감소", grouped(stat.GetStat32(P::INCREASE_MELEE_ATTACK_DAMAGE_IGNORE))},
      {"체력 회복", grouped(stat.GetStat32(P::INCREASE_HP_RECOVERY))},
      {"내공 회복", grouped(stat.GetStat32(P::INCREASE_MP_RECOVERY))},
      {"내공 소모 감소", grouped(stat.DecreaseConsumMp)},
      {"근거리 방어 무시", grouped(stat.GetStat32(P::INCREASE_MELEE_ATTACK_DEFENSE_IGNORE))},
      {"원거리 방어 무시", grouped(stat.GetStat32(P::INCREASE_RANGED_ATTACK_DEFENSE_IGNORE))},
      {"술법 방어 무시", grouped(stat.GetStat32(P::INCREASE_MAGIC_ATTACK_DEFENSE_IGNORE))},
      {"성향", grouped(PlayData::Tendency)},
      {"엽전 획득", fmt::format("{}%", stat.GetStat16(P16::INCREASE_GET_COIN_PER))},
      {"축지 비용 감소", fmt::format("{}%", stat.GetStat16(P16::DECREASE_WARPCOST_PER))},
      {"소지 무게", grouped(stat.IncreaseWeight)},
      {"경험치 획득", fmt::format("{}%", stat.GetStat16(P16::INCREASE_GET_EXP_PER))}};
  for (size_t i = 0; i < std::size(others); ++i) Text_BalanceStats_2[i] = others[i].first + (" " + others[i].second);
}

void StatContainer::StatDecision() {
  const bool placed = ChangeStats != std::array<int, 4>{};
  if (!placed) return tell("결정할 스탯이 없습니다.");
  ask(*this, "스탯을 결정합니다.", [](bool yes) { Log::log("StatDecision_ConfirmRecive : {}", yes); });
}
