#include "features/status/UICon_Charinfo.h"

#include "core/Names.h"
#include "core/Numbers.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ScreenChecks.h"
#include "core/ScreenHooks.h"
#include "engine/base/TextUnits.h"
#include "features/inventory/UICon_Inven.h"
#include "features/status/StatPoints.h"
#include "ui/dialogs/Questions.h"
#include "ui/services/TextManage.h"
#include "ui/widgets/ExperienceBar.h"

SCREEN(UICon_Charinfo, UICon_Charinfo, Full, UIMiddle, 0)

void screen::updateCharinfo(bool statIncrease) {
  if (auto* info = shown<UICon_Charinfo>()) info->UpdateInfo(statIncrease);
}
void screen::updatePortrait() {
  if (auto* info = shown<UICon_Charinfo>()) info->_Rect_EquipMent->SetSipne();
  if (auto* bag = shown<UICon_Inven>()) bag->_Rect_Equip_Ment->SetSipne();
}

void UICon_Charinfo::OpenBy(uint64_t, int, bool) {
  if (activeSelf()) return Close();
  Open();
}
void UICon_Charinfo::fill() {
  _Rect_EquipMent->fill();
  _Rect_EquipMent->_Obj_CloseBtn.hide();  // it belongs to this screen
  UpdateInfo(true);
  Set_StatCon(0);
}
void UICon_Charinfo::OnItemsChanged() {
  _Rect_EquipMent->OnItemsChanged();
  UpdateInfo(false);
}

void UICon_Charinfo::UpdateInfo(bool bUpStat) {
  if (bUpStat || used() > PlayData::_Stat.BonusStatPoint) _AddStats = {};
  showStats();
  showProfile();
  SetCharInfoHp_Mp();
}

void UICon_Charinfo::showProfile() {
  if (!player::isHere()) return;
  Texts_Profile[0] = player::name();
  Texts_Profile[1] = tr("UI.CHARINFO.JOB." + nameOf(player::job()));
  Texts_Profile[2] = grouped(PlayData::KillCnt);
  Texts_Profile[3] = grouped(PlayData::_Stat.GetStat32(BALANCE_POWER_PARTS32::BATTLE_POINT));
  Texts_Profile[4] = grouped(PlayData::Tendency);
  Texts_Profile[5] = grouped(PlayData::ExConvictCnt);

  const ui::LevelProgress now = ui::levelProgress();
  const float part = UIManager::GetStatPer(StatType4725K::Level, now.level, now.experience);
  Text_Stat = now.level;
  Text_StatExp = formatNumber(part * 100) + "%";
  Image_ExpGauge.fill(part);
}

// Fights change these at any time.
void UICon_Charinfo::SetCharInfoHp_Mp() {
  if (!player::isHere()) return;
  const auto part = [](int64_t value, int64_t most) { return float(value) / float(std::max<int64_t>(most, 1)); };
  const int64_t most = PlayData::_Stat.MaxHp, mostMp = PlayData::_Stat.MaxMp;
  const float health = part(player::hp(), most), shield = part(player::shield(), most), both = health + shield;
  Text_Hp = grouped(player::hp()) + " / " + grouped(most);
  Text_Mp = grouped(player::mp()) + " / " + grouped(mostMp);
  Image_Shield.shown(shield > 0);
  Image_Shield.fill(both);
  Image_Hp.fill(both > 1 ? health / both : health);
  Image_Mp.fill(part(player::mp(), mostMp));
}

// --- placing points
int UICon_Charinfo::used() const {
  int sum = 0;
  for (int points : _AddStats) sum += points;
  return sum;
}

void UICon_Charinfo::showStats() {
  const Stat& stat = PlayData::_Stat;
  const int free = stat.BonusStatPoint - used();
  for (int i = 0; i < 6; ++i) {
    const int placed = _AddStats[size_t(i)];
    _StatList[size_t(i)].SetStat(i, stat.PlayerStat[size_t(i)], placed);
    _StatList[size_t(i)].SetButtonActive(placed > 0, free > 0);
  }
  StatCon->UpdateStat(stat.PlayerStat, _AddStats);
  Text_BonusStat = grouped(free);
  for (Widget* button : {&_Image_StatCancel, &_Image_StatApply}) usable(*button, used() > 0);
}

void UICon_Charinfo::place(int stat, int points) {
  int& placed = _AddStats.at(size_t(stat));
  if (placed + points < 0 || used() + points > PlayData::_Stat.BonusStatPoint) return;
  placed += points;
  showStats();
}
void UICon_Charinfo::StatMax(int stat) { place(stat, PlayData::_Stat.BonusStatPoint - used()); }

void UICon_Charinfo::ClickResetButton() {
  _AddStats = {};
  showStats();
}

void UICon_Charinfo::ClickApplyButton() {
  if (used() < 1) return;
  ask(*this, "스탯을 결정합니다.", [this](bool yes) {
    Log::log("StatDecision_ConfirmRecive : {}", yes);
    if (!yes || used() < 1) return;  // a new balance may have taken them back
    UICon_StatInfo::Stats totals = PlayData::_Stat.PlayerStat;
    for (size_t i = 0; i < totals.size(); ++i) totals[i] += _AddStats[i];
    NetworkProcess::SendCharStatUp(totals, used());
  });
}

void UICon_Charinfo::Set_StatCon(int tab) {
  if (details_.pick(tab)) StatCon->Open(tab, PlayData::_Stat.PlayerStat, _AddStats);
}

void ListItem_Stat::SetStat(int stat, int origin, int placed) {
  _CharacterStat = stat;
  _StatText = TextManage::GetStatName(CHARACTER_STAT(stat));
  const int64_t more = int64_t(placed) + PlayData::_Stat.BonusPoint[size_t(stat)];
  _StatValueText =
      std::to_string(origin) + (more > 0 ? replaced(tr("UI.CHARACTER.STAT.PLUSSTAT"), "%d", std::to_string(more)) : "");
}
void ListItem_Stat::SetButtonActive(bool minus, bool plus) {
  usable(_MinusButtonImage, minus);
  usable(_PlusButtonImage, plus);
  usable(_MaxButtonImage, plus);
}
void ListItem_Stat::ClickMinusButton() { above<UICon_Charinfo>(*this).StatMinus(_CharacterStat); }
void ListItem_Stat::ClickPlusButton() { above<UICon_Charinfo>(*this).StatPlus(_CharacterStat); }
void ListItem_Stat::ClickMaxButton() { above<UICon_Charinfo>(*this).StatMax(_CharacterStat); }
