#include "features/mapae/MapaeGrowUpCon.h"

#include "core/Names.h"
#include "core/Wallet.h"
#include "data/guild/TextData_StationInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Follow.h"
#include "features/guild/GuildMessages.h"
#include "features/guild/stations/Stations.h"
#include "features/mapae/UICon_Mapae.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/InnerWindows.h"
#include "ui/services/Attempts.h"
#include "world/sound/SoundService.h"

namespace {
constexpr int64_t percent = 10'000'000;
constexpr int highGrades = 4, resetPrice = 1000;

const _TextData_StationInfo* rowOf(const stStationInfo_Client* station) {
  const auto* levels =
      station ? TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.find(station->_i32StationIndex)
              : nullptr;
  return levels ? levels->find(station->_i32StationGrade) : nullptr;
}
int64_t forOwnGuild(int64_t price, const stStationInfo_Client& station, const _TextData_StationInfo& row) {
  if (!guild::mine() || station._dwMunpaUnique != guild::myUnique()) return price;
  return price - std::max<int64_t>(price * row.iDiscountRate / (100 * percent), 0);
}
size_t placeOf(int tablet) { return size_t(std::clamp(tablets::grade(tablet), 1, 6) - 1); }
}  // namespace

// --- stations

void ListItem_StationInfo::SelectStation() { above<MapaeGrowUpCon>(*this).SetSelectedStation(iStationIndex); }

void ListItem_StationInfo::SetStationInfo(const stStationInfo_Client& station, int tablet, bool evolves) {
  const _TextData_StationInfo* row = rowOf(&station);
  object().setActive(row);
  iStationIndex = row ? int(station._i32StationIndex) : 0;
  if (!row) return;
  Img_StationIcon.sprite(row->strStationIconName);
  Text_Name = fmt::format("Lv.{} {}", row->iLevel, row->strStationName);
  Text_GrowSuccessPercent_Title = tr("UI.MAPAE.UPGRADE.SUCCESSPER");
  const std::string owner(trimmed(std::string(station._wMunpaName)));
  Text_OwnMunpaName = owner.empty() || row->iResetStation == 1 ? "-" : owner;
  Text_AbilityPercent = row->iResetStation == 1 ? "-" : fmt::format("{}%", row->iAbilityRate / percent);
  const auto pay = [this](const std::string& title, int kind, const std::string& cost, const std::string& rate) {
    Text_UseCost_Title = title;
    Img_UseCostType.sprite(kind == 1 ? "Goods_02" : "Goods_00");
    Text_UseCost = cost;
    Text_GrowSuccessPercent = rate;
  };
  if (row->iResetStation == 1) return pay("초기화 비용", 1, grouped(resetPrice), "100%");
  const size_t place = placeOf(tablet);
  if (!evolves)
    return pay(tr("UI.MAPAE.COST.UPGRADE"), row->iGrowthCostType,
               grouped(forOwnGuild(row->iGrowthCost_Value[place], station, *row)),
               fmt::format("{}%", row->iGrowthRate / percent));
  if (!tablets::row(tablet)) return pay(tr("UI.MAPAE.COST.EVOLUTION"), 1, "-", "0%");
  pay(tr("UI.MAPAE.COST.EVOLUTION"), row->iEvolutionCostType,
      grouped(forOwnGuild(row->iEvolutionCost_Value[place], station, *row)),
      tablets::percent(double(row->iEvolutionRate[place]) / percent));
}

const _TextData_StationInfo* MapaeGrowUpCon::station() const { return rowOf(GameMain::dicStation_Data.find(station_)); }
int MapaeGrowUpCon::firstStation() const {
  for (const auto& [index, its] : GameMain::dicStation_Data)
    if (const auto* row = rowOf(&its); row && (!evolves_ || row->iEvolution == 1)) return index;
  return 0;
}
bool MapaeGrowUpCon::resets() const { return station() && station()->iResetStation == 1; }

void MapaeGrowUpCon::drawStations() {
  size_t line = 0;
  for (const auto& [index, its] : GameMain::dicStation_Data) {
    const _TextData_StationInfo* row = rowOf(&its);
    if (!row || line == List_Stations.size() || (evolves_ && row->iEvolution != 1)) continue;
    List_Stations[line].SetStationInfo(its, tablet_, evolves_);
    List_Stations[line++].Img_StationListSelected.shown(index == station_);
  }
  Obj_NoneStationList.shown(line == 0 && guild::stationsAgain != 0);
  for (; line < List_Stations.size(); ++line) {
    List_Stations[line].iStationIndex = 0;
    List_Stations[line].object().hide();
  }
}
void MapaeGrowUpCon::SetSelectedStation(int station) {
  if (isUpgrade()) return;
  station_ = station;
  if (onlyBack() && !resets()) {
    station_ = 0;
    toast("해당 마패는 초기화만 가능합니다.");
  }
  draw();
}

// --- what is chosen

void MapaeGrowUpCon::onBuilt() {
  UpgradeMapae->tapped = [this](int) { ClickMapaeMaterial(0); };
  for (size_t i = 0; i < materials; ++i) {
    List_MapaeMaterials[i].slotIdx = int(i) + 1;
    List_MapaeMaterials[i].tapped = [this](int slot) { ClickMapaeMaterial(slot); };
  }
  follow(*this, GameMain::purseChanged, [this] { price().show(Text_Coin, Text_Diamond, Text_MapaePart); });
  tries_ = object().need<Attempts>();
  tries_->pause = 1.9;
  tries_->send = [this] {
    if (!confirm_MapaeAutoGrowUp->activeSelf() || grown(tablet_) || !CheckCanUpgrade()) return false;
    NetworkMain::MapaeGrowUp(0, tablet_, station_);
    return true;
  };
  tries_->heard = [this](int result) {
    constexpr int missed = 1;
    if (result > missed) return failed(result), false;
    flash(result == 0);
    if (!grown(tablet_)) return true;
    toast("더 이상 강화시킬 수 없는 마패입니다.");
    return false;
  };
  tries_->over = [this] {
    closeOpen(confirm_MapaeAutoGrowUp);
    if (grown(tablet_)) select(0);
  };
  follow(*this, guild::stationsCame, [this] {
    if (station_ == 0 && !onlyBack()) station_ = firstStation();
    draw();
  });
}
void MapaeGrowUpCon::askStations() {  // known ones may have changed hands since
  if (!std::exchange(stationsAsked_, true) || GameMain::dicStation_Data.empty()) NetworkMain::Station_RequestList();
}
void MapaeGrowUpCon::onDisabled() { tries_->stop(); }

void MapaeGrowUpCon::Open() {
  show();
  Obj_SynthesisFailCon->Open(RewardType::Mapae);
  showList(evolves_);
}
void MapaeGrowUpCon::Close() {
  if (!activeSelf()) return;
  const bool asked = confirm_MapaeGrowUp->activeSelf() || confirm_MapaeEvolution->activeSelf();
  if (work_.running() && !asked) toast("마패 강화가 중단되었습니다.");
  closeOpen(confirm_MapaeGrowUp, confirm_MapaeEvolution, confirm_MapaeAutoGrowUp, confirm_MapaeEvolutionResult);
  hide();
}

void MapaeGrowUpCon::ClickMapaeListTab(int tab) {
  if (isUpgrade() || evolves_ == (tab == 1)) return;
  showList(tab == 1);
  above<UICon_Mapae>(*this).ClickSubTab(0);
}
void MapaeGrowUpCon::showList(bool evolves) {
  evolves_ = evolves;
  for (size_t i = 0; i < Text_ListTab.size(); ++i) {
    const bool picked = (i == 1) == evolves;
    UIManager::SetTextColor(picked ? enum_TextColor::Yellow : enum_TextColor::Gray, Text_ListTab[i]);
    Obj_ListTabSelected[i].shown(picked);
  }
  station_ = firstStation();
  select(0);
}

bool MapaeGrowUpCon::grown(int tablet) const {
  const MapaeData* its = GameMain::dicMapae_HoldData.find(tablet);
  return its && its->iMapae_Level >= tablets::mostLevel(tablet);
}
bool MapaeGrowUpCon::onlyResets(int tablet) const { return tablets::grade(tablet) >= highGrades && grown(tablet); }

bool MapaeGrowUpCon::offers(int tablet) const {
  if (!GameMain::dicMapae_HoldData.contains(tablet)) return false;
  const bool chosen = tablet == tablet_ || std::count(materials_.begin(), materials_.end(), tablet) != 0;
  return !evolves_ || (grown(tablet) && !chosen);
}
void MapaeGrowUpCon::select(int tablet) {
  tablet_ = tablet;
  materials_.clear();
  if (onlyBack() && !resets()) station_ = 0;
  _MapaeEquipBgEff.hide();
  _MapaeEquipBgEff.shown(tablet != 0);
  draw();
  changed();
}
void MapaeGrowUpCon::pick(int tablet) {
  if (isUpgrade() || !GameMain::dicMapae_HoldData.contains(tablet)) return;
  if (!evolves_ && grown(tablet) && !onlyResets(tablet)) {
    toast("더 이상 강화시킬 수 없는 마패입니다.");
    return select(0);
  }
  if (!evolves_ || tablet_ == 0) {
    GameMain::SoundEffect("Sound_Twelve_Equip", 0.1f, true);
    return select(tablet);
  }
  if (materials_.size() == materials) return toast("이미 4개의 마패를 모두 선택했습니다.");
  if (tablets::grade(tablet) != tablets::grade(tablet_))
    return toast("같은 등급의 마패만 진화 재료로 사용할 수 있습니다.");
  if (!offers(tablet)) return toast("마패 재료를 중복 사용할 수 없습니다.");
  materials_.push_back(tablet);
  draw();
  changed();
}
void MapaeGrowUpCon::ClickMapaeMaterial(int slot) {
  if (isUpgrade()) return;
  if (slot == 0) return select(0);
  if (size_t(slot) > materials_.size()) return;
  materials_.erase(materials_.begin() + slot - 1);
  _MapaeEquipBgEff.hide();
  _MapaeEquipBgEff.show();
  draw();
  changed();
}

// --- how it shows

TabletPrice MapaeGrowUpCon::price() const {
  TabletPrice sum;
  const stStationInfo_Client* at = GameMain::dicStation_Data.find(station_);
  const _TextData_StationInfo* row = rowOf(at);
  if (!GameMain::dicMapae_HoldData.contains(tablet_)) return sum;
  if (resets()) return sum.add(1, resetPrice), sum;
  if (!evolves_ && grown(tablet_)) return sum;
  const size_t place = placeOf(tablet_);
  if (row && evolves_) sum.add(row->iEvolutionCostType, forOwnGuild(row->iEvolutionCost_Value[place], *at, *row));
  if (row && !evolves_) sum.add(row->iGrowthCostType, forOwnGuild(row->iGrowthCost_Value[place], *at, *row));
  const _TextData_MapaeGrowupInfo* step =
      evolves_ ? TextDataHolder::GetTextData_MapaeGrowthInfo().m_dicTextData_MapaeEvolutionInfo.find(tablet_)
               : tablets::grownRow(tablet_, tablets::dataOf(tablet_).iMapae_Level + 1);
  if (!step) return sum;
  const auto& kinds = evolves_ ? step->iGrowUp_NeedEvolveMaterial : step->iGrowUp_RequiredMaterial;
  const auto& amounts = evolves_ ? step->iGrowUp_NeedEvolveMaterialValue : step->iGrowUp_RequiredValue;
  for (size_t i = 0; i < kinds.size() && kinds[i] != 0; ++i) sum.add(kinds[i], amounts[i]);
  return sum;
}

void MapaeGrowUpCon::draw() {
  if (tablet_ != 0 && !GameMain::dicMapae_HoldData.contains(tablet_)) tablet_ = 0;
  std::erase_if(materials_, [](int one) { return !GameMain::dicMapae_HoldData.contains(one); });
  const bool canStep = station_ != 0 || (tablet_ != 0 && !onlyBack());  // asked without a station, it says so
  drawStations();
  UpgradeMapae->SetRegistMapaeInfo(tablet_, false);
  for (size_t i = 0; i < materials; ++i)
    List_MapaeMaterials[i].SetRegistMapaeInfo(i < materials_.size() ? materials_[i] : 0, true);
  Obj_Materials.shown(evolves_ && !resets());
  EffectList.shown(!evolves_);
  Obj_NoneTablet.shown(tablet_ == 0 && !evolves_);
  Obj_YeokCharmBotCon.shown(evolves_);
  Obj_BtnReset.shown(!evolves_);
  usable(Obj_BtnReset, tablets::grade(tablet_) >= highGrades && tablets::dataOf(tablet_).iMapae_Level > 1);
  Obj_BtnAuto.shown(canStep && !evolves_ && !resets() && !onlyBack());
  Obj_BtnGrowUp.shown(canStep);
  Text_GrowOrEvolution = resets() ? "초기화" : evolves_ ? "합성" : "강화";
  Obj_MapaeUpgradeCost.shown(tablet_ != 0 && !onlyBack());
  price().show(Text_Coin, Text_Diamond, Text_MapaePart);
  drawNames();
  drawStats();
}
void MapaeGrowUpCon::drawNames() {
  constexpr int rarest = 6;
  const int grade = tablets::grade(tablet_), level = tablets::dataOf(tablet_).iMapae_Level;
  Obj_GrowupMapaeName.shown(tablet_ != 0 && !(evolves_ && grade == rarest));
  if (tablet_ == 0) return;
  const bool back = resets() || onlyBack();
  const std::string name = tablets::name(tablet_, 1), mark = tablets::levelMark(level);
  const std::string gap = evolves_ || onlyResets(tablet_) ? "" : " ";
  Text_PrevName = name + (mark.empty() ? "" : gap + mark);
  Text_AfterName = evolves_ && !back ? UIManager::GetGradeName(grade + 1) + "등급 마패"
                   : back            ? name
                                     : name + " " + tablets::levelMark(level + 1);
  Text_PrevName.textColor(items().GetItemColor(grade, false));
  Text_AfterName.textColor(items().GetItemColor(evolves_ && !back ? grade + 1 : grade, false));
}
void MapaeGrowUpCon::drawStats() {
  std::string names, now, arrows, after;
  const MapaeData its = tablets::dataOf(tablet_);
  const bool back = resets() || onlyResets(tablet_);
  const _TextData_MapaeInfo* first = tablets::row(tablet_);
  const _TextData_MapaeGrowupInfo* next = tablets::grownRow(tablet_, its.iMapae_Level + 1);
  if (tablet_ != 0 && !evolves_ && first && (back || next)) {
    OrderedMap<int, int> before, later;
    const auto& stats = back ? first->iMapae_Stat : next->iMapae_Stat;
    const auto& values = back ? first->iMapae_StatValue : next->iMapae_StatValue;
    for (size_t i = 0; i < stats.size() && its.iMapae_OptionStat[i] != 0; ++i) {
      before[its.iMapae_OptionStat[i]] += its.iMapae_OptionStatValue[i];
      later[stats[i]] += values[i];
    }
    const int64_t bonus = back || !station() ? 0 : station()->iAbilityRate / percent + its.iMapae_BonusPercent;
    for (const auto& [stat, value] : before) {
      const int* grows = later.find(stat);
      if (!grows) {
        Log::warning(
            "마패 성장 시 주어지는 스탯에 현재 마패 스탯이 없음. 현재 마패 인덱스: {}, 레벨: {}, 없는 스탯: {}",
            tablet_, its.iMapae_Level, stat);
        continue;
      }
      const char* const end = names.empty() ? "" : "\n";
      names += end + replaced(UIManager::optionText(stat), "#", "");
      now += fmt::format("{}+{}", end, value);
      arrows += fmt::format("{}{}", end, station() && !resets() ? "→" : "");
      after += fmt::format("{}<color=#E2803F>+ {}</color>", end, *grows + *grows * bonus / 100);
    }
  }
  Text_MapaeEffList = names;
  Text_MapaeEffCurrentValue = now;
  Text_MapaeEffStationBonus = arrows;
  Text_MapaeEffAfterValue = after;
}
void MapaeGrowUpCon::OnClickGachaProbButton() {
  const stStationInfo_Client* first = GameMain::dicStation_Data.find(List_Stations[0].iStationIndex);
  UIManager::ConfirmWin_MapaeProb(first ? int(first->_i32StationGrade) : 1, std::max(tablets::grade(tablet_), 1));
}
