#include "core/AddedEffects.h"

#include "core/Beasts.h"
#include "core/Collections.h"
#include "core/Events.h"
#include "core/Fortune.h"
#include "core/Growth.h"
#include "core/Guild.h"
#include "core/Icons.h"
#include "core/ServerTime.h"
#include "core/Skills.h"
#include "core/Texts.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/combat/TextData_AddEffectInfo.h"
#include "data/companions/TextData_SinSuCollectionInfo.h"
#include "data/companions/TextData_TransformCollectionInfo.h"
#include "data/growth/TextData_FortuneDestinyInfo.h"
#include "data/growth/TextData_MapaeCollectionInfo.h"
#include "data/growth/TextData_SoulFire.h"
#include "data/guild/TextData_BangpaBuffInfo.h"
#include "data/guild/TextData_MunpaSpecialBuffInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/base/TextUnits.h"

namespace {
using Kind = enum_AddEffectType;

// How much of each stat a way of growing gives.
class Sums {
 public:
  void add(int stat, int value) {
    if (stat >= 1) sums_[stat] += value;
  }
  template <class Types, class Values>
  void add(const Types& types, const Values& values) {
    for (size_t i = 0; i < types.size() && i < values.size(); ++i) add(types[i], values[i]);
  }
  void add(const OrderedMap<int, int>& stats) {
    for (const auto& [stat, value] : stats) add(stat, value);
  }
  const OrderedMap<int, int>& all() const { return sums_; }
  std::string text() const {
    const auto& items = TextDataHolder::GetTextData_ItemInfo();
    std::string lines;
    for (const auto& [stat, value] : items.GetSortCritical(sums_)) lines += items.GetStatData(stat, value) + "\n";
    return lines;
  }

 private:
  OrderedMap<int, int> sums_;
};

// Adds what the table's row of each collection gives.
template <class Rows, class Row>
Sums ofCollections(const std::vector<int>& attained, const Rows& rows, OrderedMap<int, int> Row::*stats) {
  Sums sums;
  for (int index : attained)
    if (const Row* row = rows.find(index)) sums.add(row->*stats);
  return sums;
}

// --- guild
bool works(const BangpaBuffInfo& buff) {
  return buff.i32BuffLevel != 0 && GameMain::_Dic_MunpaBuffActive.get(buff.iIndex, 1) != 0;
}
bool anyGuildBuff() {
  const auto& buffs = GameMain::dicMunpaBuff;
  const auto& bought = TextDataHolder::GetTextData_BangpaBuffInfo();
  return !bought.m_dicApplyBuff.empty() || !bought.m_dicApplyBuff_Auction.empty() ||
         std::any_of(buffs.begin(), buffs.end(), [](const auto& buff) { return works(buff.second); });
}
Sums ofGuildBuffs() {
  Sums sums;
  const auto& rows = TextDataHolder::GetTextData_MunpaNormalBuffInfo().m_dicTextData_MunpaSpecialBuffInfo;
  for (const auto& [key, buff] : GameMain::dicMunpaBuff) {
    const auto* levels = works(buff) ? rows.find(buff.iIndex) : nullptr;
    if (const auto* row = levels ? levels->find(buff.i32BuffLevel) : nullptr)
      sums.add(row->iMunpaBuff_Effect, row->iMunpaBuff_Var);
  }
  const auto& bought = TextDataHolder::GetTextData_BangpaBuffInfo();
  for (const auto* buffs : {&bought.m_dicApplyBuff, &bought.m_dicApplyBuff_Auction})
    for (const auto& [key, buff] : *buffs) sums.add(buff.iStat, buff.iValue);
  return sums;
}

// --- today's event
std::string ofEvent() {
  std::string lines;
  for (const EventData_1& event : GameMain::list_Event_Buff) {
    const char* key = event.m_byType == 213   ? "UI.Buff.Tap.Effect.64"
                      : event.m_byType == 214 ? "UI.Buff.Tap.Effect.65"
                                              : nullptr;
    if (key) lines += replaced(tr(key), "%f", fmt::format("{:.2f}%", double(event.iVar1)));
    lines += "\n";  // an event without words keeps its line
  }
  return lines;
}

// --- collections of items count only for a time
Sums ofItemCollections() {
  Sums sums;
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  const auto& rows = TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo;
  constexpr int givesStats = 4;
  for (int index : GameMain::listSuJibAttain) {
    const auto* row = rows.find(index);
    if (row && row->iSujib_RewardType == givesStats && !row->isOver(now)) sums.add(row->dicSuJib_Reward);
  }
  return sums;
}

// --- tablets: the first three count in full, the others by half
Sums ofTablets() {
  Sums sums;
  const auto& worn = GameMain::listMapae_RegistData;
  for (size_t place = 0; place < worn.size(); ++place)
    if (const MapaeData* tablet = GameMain::dicMapae_HoldData.find(worn[place]))
      for (size_t i = 0; i < tablet->iMapae_OptionStat.size(); ++i)
        sums.add(tablet->iMapae_OptionStat[i], tabletShare(tablet->iMapae_OptionStatValue[i], int(place)));
  return sums;
}

const _TextData_MapaeCollectionInfo* tabletCollection(int index) {
  return TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo.find(index);
}
bool anyTabletCollection() {
  const auto& held = GameMain::dicMapae_CollectionData;
  return std::any_of(held.begin(), held.end(), [](const auto& one) {
    const auto* row = tabletCollection(one.first);
    return row && one.second >= row->iMapaeCollection_Condition[0];
  });
}
Sums ofTabletCollections() {
  Sums sums;
  for (const auto& [index, count] : GameMain::dicMapae_CollectionData) {
    const auto* row = tabletCollection(index);
    if (!row) continue;
    size_t steps = 0;  // the last one that is reached brings those before it
    for (size_t step = 0; step < row->iMapaeCollection_Condition.size(); ++step)
      if (row->iMapaeCollection_Condition[step] <= count) steps = step + 1;
    for (size_t step = 0; step < steps; ++step)
      sums.add(row->iMapaeCollection_Ability[step], row->iMapaeCollection_AbilityValue[step]);
  }
  return sums;
}

// --- soul fires
bool burns() {
  const auto& steps = PlayData::_SoulFireList;
  return PlayData::_SoulFireOn && std::any_of(steps.begin(), steps.end(), [](int step) { return step > 0; });
}
Sums ofSoulFires() {
  Sums sums;
  for (size_t group = 0; group < PlayData::_SoulFireList.size(); ++group) {
    const auto* steps = TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.find(int(group) + 1);
    const size_t step = size_t(PlayData::_SoulFireList[group]) - 1;
    if (steps && step < steps->size() && (PlayData::_SoulFireDetail >> group & 1))
      sums.add((*steps)[step]->iStatType, (*steps)[step]->iStatValue);
  }
  return sums;
}

// --- fortune: each card, and those of one colour together
Sums ofFortune() {
  Sums sums;
  for (const auto& [tab, steps] : GameMain::Dic_FortuneInfo) {
    for (const auto& [step, options] : steps)
      if (!options.empty() && options[0].bConfirmed)
        for (const FortuneInfo& option : options) sums.add(option.DataInfo.iStat_index, option.DataInfo.iStat_Value);
    for (const auto* set : GameMain::reachedFortuneSets(tab))
      for (const FortuneStatnfo& stat : set->List_SetInfo) sums.add(stat.iStat_index, stat.iStat_Value);
  }
  return sums;
}

struct WayOfGrowing {
  Kind kind;
  bool (*inForce)();
  std::string (*text)();
};
const WayOfGrowing ways[] = {
    {Kind::MunpaBuff, anyGuildBuff, [] { return ofGuildBuffs().text(); }},
    {Kind::EventBuff, [] { return GameMain::dic_Event.contains(enum_EventData::TodaysBuff); }, ofEvent},
    {Kind::ItemDogamBuff, [] { return !TextDataHolder::GetTextData_ItemDogam().dic_DogamAbilitys.empty(); },
     [] {
       Sums sums;
       sums.add(TextDataHolder::GetTextData_ItemDogam().dic_DogamAbilitys);
       return sums.text();
     }},
    {Kind::ItemCollectionBuff, [] { return !GameMain::listSuJibAttain.empty(); },
     [] { return ofItemCollections().text(); }},
    {Kind::TransformCollectionBuff, [] { return !GameMain::listTransform_SuJibAttain.empty(); },
     [] {
       return ofCollections(GameMain::listTransform_SuJibAttain,
                            TextDataHolder::GetTextData_TransformCollectionInfo().m_dicTransformCollectionInfo,
                            &_TextData_TransformCollectionInfo::dicTransformCollection_Stat)
           .text();
     }},
    {Kind::SinsuCollectionBuff, [] { return !GameMain::listSinSu_SuJibAttain.empty(); },
     [] {
       return ofCollections(GameMain::listSinSu_SuJibAttain,
                            TextDataHolder::GetTextData_SinSuCollectionInfo().m_dicTextData_SinSuCollectionInfo,
                            &_TextData_SinSuCollectionInfo::dicSinSuCollection_Stat)
           .text();
     }},
    {Kind::MapaeBuff, [] { return !GameMain::dicMapae_HoldData.empty(); }, [] { return ofTablets().text(); }},
    {Kind::MapaeCollectionBuff, anyTabletCollection, [] { return ofTabletCollections().text(); }},
    {Kind::RelicBuff, [] { return !GameMain::dicRelicParts_HoldData.empty(); },
     [] {
       Sums sums;
       sums.add(GameMain::relicStats(0));
       return sums.text();
     }},
    {Kind::SoulfireBuff, burns, [] { return ofSoulFires().text(); }},
    {Kind::FortuneBuff, [] { return bool(GameMain::_bFortuneConfirm); }, [] { return ofFortune().text(); }},
};

class AddedEffect : public IBuff_Base {
 public:
  enum_SmallBuffType BuffType() const override { return enum_SmallBuffType::ETC; }
  bool bPassive() const override { return true; }
  std::string GetExplain() const override { return {}; }
};

class GrowthEffect : public AddedEffect {
 public:
  explicit GrowthEffect(const WayOfGrowing& way) : way_(way) {}
  static const _TextData_AddEffectInfo* row(Kind kind) {
    return TextDataHolder::GetTextData_AddEffectInfo().m_dicTextData_AddEffectInfo.find(int(kind));
  }
  Sprite GetSprite() const override {
    return UIManager::GetSprite(row(way_.kind)->str_IconName, AtlasType::BundleIconAtlas);
  }
  std::string GetName() const override { return row(way_.kind)->str_EffectName; }
  std::string Get_BuffEffect() const override { return way_.text(); }
  int i32Index() const override { return int(way_.kind); }
  bool bHasBuff() const override { return way_.inForce(); }

 private:
  const WayOfGrowing& way_;
};

// A skill that works by itself, or that practice has made stronger.
class SkillEffect : public AddedEffect {
 public:
  explicit SkillEffect(int skill) : skill_(skill) {}
  static const _TextData_SKillInfo_New* firstRow(int skill) {
    return TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, -1);
  }
  static bool counts(const SkillData& held) {
    const auto* row = firstRow(held.iSkillIndex);
    return row && (row->_SkillDetailType == SkillType_New::Passive || held.iSkillProficiencyLevel >= 1);
  }
  Sprite GetSprite() const override {
    return UIManager::GetSprite(firstRow(skill_)->Skill_Icon, AtlasType::BundleSkill);
  }
  std::string GetName() const override {
    const auto& row = *firstRow(skill_);
    return row._SkillDetailType == SkillType_New::Passive ? row.Skill_Name
                                                          : row.Skill_Name + " " + tr("UI.Skill.Tap.UpgradeEff");
  }
  std::string GetNameAndLevel() const override { return row() ? row()->Skill_Name : ""; }
  std::string Get_BuffEffect() const override { return row() ? row()->Get_SkillEffectBuffUI() : ""; }
  int i32Index() const override { return skill_; }
  bool bHasBuff() const override { return GameMain::holdSkill.contains(skill_); }

 private:
  // As the player has it, with the levels that items add when there are such.
  const _TextData_SKillInfo_New* row() const {
    const SkillData* held = GameMain::holdSkill.find(skill_);
    if (!held) return nullptr;
    const auto& table = TextDataHolder::GetTextData_SKillInfo();
    const auto* levels = table.m_dicTextData_SKillInfo_New.find(skill_);
    const auto* raised = levels ? levels->find(held->iSkillLevel + held->iSkillAddLevel) : nullptr;
    return raised ? raised : table.GetBasicSkillData(skill_, held->iSkillLevel);
  }
  int skill_;
};
}  // namespace

std::vector<SharedBuff> addedEffects() {
  std::vector<SharedBuff> all;
  for (const WayOfGrowing& way : ways)
    if (GrowthEffect::row(way.kind) && way.inForce()) all.push_back(std::make_shared<GrowthEffect>(way));
  for (const auto& [index, skill] : GameMain::holdSkill)
    if (SkillEffect::counts(skill)) all.push_back(std::make_shared<SkillEffect>(index));
  return all;
}

bool hasAddedEffects() {
  return std::any_of(std::begin(ways), std::end(ways),
                     [](const WayOfGrowing& way) { return GrowthEffect::row(way.kind) && way.inForce(); }) ||
         std::any_of(GameMain::holdSkill.begin(), GameMain::holdSkill.end(),
                     [](const auto& skill) { return SkillEffect::counts(skill.second); });
}

std::string growthText(enum_AddEffectType kind) {
  for (const WayOfGrowing& way : ways)
    if (way.kind == kind && way.inForce()) return way.text();
  return {};
}
OrderedMap<int, int> itemCollectionStats() { return ofItemCollections().all(); }
OrderedMap<int, int> tabletStats() { return ofTablets().all(); }
OrderedMap<int, int> tabletCollectionStats() { return ofTabletCollections().all(); }
