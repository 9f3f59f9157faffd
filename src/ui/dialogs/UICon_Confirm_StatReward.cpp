#include "ui/dialogs/UICon_Confirm_StatReward.h"

#include "core/Texts.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/books/TextData_SeasonMonsterDogam.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/companions/TextData_SinSuCollectionInfo.h"
#include "data/companions/TextData_TransformCollectionInfo.h"
#include "data/growth/TextData_RelicPartsInfo.h"
#include "data/growth/TextData_SoulFire.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/TextUnits.h"
#include "engine/ui/Taps.h"

WINDOW(UICon_Confirm_StatReward, UICon_Confirm_StatReward, Small, UIHigh, 0)
OPENS(openStatReward, UICon_Confirm_StatReward, Open)
OPENS(openStatRewards, UICon_Confirm_StatReward, Open)

namespace {
using Stats = UICon_Confirm_StatReward::Stats;

template <class Types, class Values>
Stats paired(const Types& types, const Values& values) {
  Stats stats;
  for (size_t i = 0; i < std::min(types.size(), values.size()); ++i) stats.push_back({types[i], values[i]});
  return stats;
}
Stats pairs(const OrderedMap<int, int>& map) {
  Stats stats;
  for (const auto& [stat, value] : map) stats.push_back({stat, value});
  return stats;
}

Stats ofRelic(int part, int line) {  // one of the part's sets, from 1
  const auto* row = TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.find(part);
  const int lines = !row ? 0 : row->iType == 2 ? 1 : row->iType == 3 ? 2 : 3;
  if (line < 1 || line > lines) return {};
  return paired(row->iStatus[size_t(line - 1)], row->iStatusValue[size_t(line - 1)]);
}
Stats ofSoulFire(int group, int step) {
  const auto* steps = TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.find(group);
  if (!steps || step < 1 || step > int(steps->size())) return {};
  const _TextData_SoulFire& row = *(*steps)[size_t(step - 1)];
  return paired(row.iStatType, row.iStatValue);
}
Stats ofItemEntry(int entry, int) {
  const auto* row = TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam.find(entry);
  return row ? Stats{{row->iAbility, row->iStat}} : Stats{};
}
Stats ofCollection(int index, int) {
  const auto* row = TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo.find(index);
  return row ? pairs(row->dicSuJib_Reward) : Stats{};
}
Stats ofTransformations(int index, int) {
  const auto* row =
      TextDataHolder::GetTextData_TransformCollectionInfo().m_dicTransformCollectionInfo.find(index);
  return row ? pairs(row->dicTransformCollection_Stat) : Stats{};
}
Stats ofBeasts(int index, int) {
  const auto* row =
      TextDataHolder::GetTextData_SinSuCollectionInfo().m_dicTextData_SinSuCollectionInfo.find(index);
  return row ? pairs(row->dicSinSuCollection_Stat) : Stats{};
}
Stats ofSeasonMonster(int index, int) {  // what its grade brings beyond the last one that gave stats
  constexpr int givesStats = 4;
  const auto& table = TextDataHolder::GetTextData_SeasonMonsterDogam();
  const auto* row = table.m_dicTextData_SeasonMonsterDogam.find(index);
  if (!row) return {};
  Stats stats = paired(row->list_iRewardData, row->list_iRewardValue);
  for (int grade = row->iGrade - 1; grade > 0; --grade) {
    const auto* before = table.GetSeasonMonsterDogam(row->iSeasonNum, row->iGroupIndex, grade);
    if (!before || before->iRewardType != givesStats) continue;
    for (size_t i = 0; i < std::min(stats.size(), before->list_iRewardValue.size()); ++i)
      stats[i].second -= before->list_iRewardValue[i];
    break;
  }
  return stats;
}

struct Source {
  enum_StatRewardType type;
  const char *icon, *title, *subTitle;
  Stats (*stats)(int index, int result);
  bool addsUp = false;
};
const Source sources[] = {
    {enum_StatRewardType::Relic, "Icon_HardPulse", "UI.STAT_REWARD.RELIC_TITLE", "UI.STAT_REWARD.RELIC_TITLE_SUB",
     ofRelic},
    {enum_StatRewardType::SoulFire, "Image_SoulFire_Brown", "UI.STAT_REWARD.SOUL_TITLE",
     "UI.STAT_REWARD.SOUL_TITLE_SUB", ofSoulFire},
    {enum_StatRewardType::ItemDogam, "02-12_Icon-EquipIndex", "UI.ITEM_DOGAM.REGIST_SUCCESS",
     "UI.ITEM_DOGAM.REGIST_SUCCESS_CONTENT", ofItemEntry},
    {enum_StatRewardType::ItemSujib, "02-12_Icon-EquipIndex", "UI.ITEM_SUJIB.REGIST_SUCCESS",
     "UI.ITEM_SUJIB.REGIST_SUCCESS_CONTENT", ofCollection},
    {enum_StatRewardType::TransformSujib, "02-22_Icon-Transform_0", "UI.TRANSFORM_SUJIB.REGIST_SUCCESS",
     "UI.TRANSFORM_SUJIB.REGIST_SUCCESS_CONTENT", ofTransformations, true},
    {enum_StatRewardType::SinsuSujib, "02-23_Icon-Pet_0", "UI.SINSU_SUJIB.REGIST_SUCCESS",
     "UI.SINSU_SUJIB.REGIST_SUCCESS_CONTENT", ofBeasts, true},
    {enum_StatRewardType::SeasonMonsterDogam, "02-12_Icon-EquipIndex", "UI.SeasonMonsterDogamList.Regist.Success",
     "UI.SeasonMonsterDogamList.Regist.Success.Content", ofSeasonMonster, true}};
const Source* find(enum_StatRewardType type) {
  const auto found = std::ranges::find(sources, type, &Source::type);
  return found == std::end(sources) ? nullptr : found;
}
}  // namespace

void UICon_Confirm_StatReward::Open(enum_StatRewardType source, int iIndex, int iResult) {
  const Source* from = find(source);
  if (!from) return Log::error("No reward has source {}", int(source));
  Stats stats = from->stats(iIndex, iResult);
  if (from->addsUp) {
    if (!activeSelf() || source != source_) sums_.clear();
    for (const auto& [stat, value] : stats) sums_[stat] += value;
    stats = pairs(sums_);
  }
  show(source, stats);
}
void UICon_Confirm_StatReward::Open(enum_StatRewardType source, const std::vector<int>& iStatIndex,
                                    const std::vector<int>& iStatValue) {
  sums_.clear();
  show(source, paired(iStatIndex, iStatValue));
  if (source == enum_StatRewardType::SeasonMonsterDogam) _IconImage.sprite("02-11_Icon-HuntingIndex");
}

void UICon_Confirm_StatReward::show(enum_StatRewardType source, const Stats& stats) {
  const bool first = !activeSelf();
  Open();
  if (first) Play_Sound("EFF_Sound_Quest_Reward");
  if (source <= enum_StatRewardType::SoulFire) Taps::comesUp(object());  // he may be about to stop what has brought it
  source_ = source;
  if (const Source* from = find(source)) {
    _IconImage.sprite(from->icon);
    _Text_Title = tr(from->title);
    _Text_SubTitle = tr(from->subTitle);
  }
  for (Widget& row : Obj_Stats) row.hide();
  size_t shown = 0, left = 0;
  for (const auto& [stat, value] : stats) {
    if (!stat) continue;
    if (shown == Obj_Stats.size()) {
      ++left;
      continue;
    }
    TextDataHolder::GetTextData_ItemInfo().GetStatData(stat, value, Text_StatName[shown], Text_StatCount[shown]);
    Obj_Stats[shown++].show();
  }
  Obj_StatsLast.shown(left);
  Text_StatLast = replaced(tr("UI.STAT_REWARD.OR_STAT"), "#", std::to_string(left));
}
