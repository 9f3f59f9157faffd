#include "data/skills/TextData_SKillInfo.h"

#include "core/Items.h"
#include "core/Jobs.h"
#include "core/Skills.h"
#include "core/TableHooks.h"
#include "data/LevelRange.h"
#include "data/TableRegistry.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "ui/Toasts.h"

TABLE("Vovadu_SkillInfo", TextData_SKillInfo, GetTextData_SKillInfo, &TextData_SKillInfo::ReadTextData_New)

bool TextData_SKillInfo::ReadTextData_New(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    Row x;
    r.skip() >> x.iSkill_Index >> x.iSkill_Level >> x.iSkill_MaxLevel >> x.iSkill_Grade >> x.iSkill_Job >>
        x._SkillBaseType >> x._SkillDetailType >> x.iSkill_Target >> x.iAutoUse >> x.iUseCondition >>
        x.iUseConditionValue >> x.Skill_RangeTile >> x.Skill_Cost_Mana >> x.Skill_CoolType >>
        optionally(x.Skill_Type_CoolTime) >> x.Skill_Own_CoolTime >> x.Skill_Name >> x.Skill_Explain >> x.Skill_Icon >>
        x.SkillInfo_Name;
    for (int i = 0; i < 5; ++i) {
      Row::SkillEffect effect;
      r >> effect._EffectType >> effect._EffectTime >> effect._EffectFormula;
      if (effect._EffectType != 0) x.SkillEffectList.push_back(std::move(effect));
    }
    r >> x.BuffInfo_Index;

    keepLowest(m_dicTextData_SKillInfo_FirstLevel, x.iSkill_Index, x.iSkill_Level);
    keepHighest(m_dicTextData_SKillInfo_LastLevel, x.iSkill_Index, x.iSkill_Level);
    addOnce(m_dicTextData_SKillInfo_Grade[x.iSkill_Grade], x.iSkill_Index);
    if (!m_dicTextData_SKillInfo_New[x.iSkill_Index].add(x.iSkill_Level, x))
      Log::error("스킬의 인덱스와 레벨이 중복되는것이 있는것 같습니다 인덱스 : {} / 레벨 {}", x.iSkill_Index,
                 x.iSkill_Level);
  });
}

const _TextData_SKillInfo_New* TextData_SKillInfo::GetBasicSkillData(int TargetSkill_Index, int SKillLevel) const {
  const auto* levels = m_dicTextData_SKillInfo_New.find(TargetSkill_Index);
  if (!levels) return nullptr;
  return levels->find(SKillLevel == -1 ? m_dicTextData_SKillInfo_FirstLevel.at(TargetSkill_Index) : SKillLevel);
}

const _TextData_SKillInfo_New& TextData_SKillInfo::firstRow(int skill) const {
  if (const Row* row = GetBasicSkillData(skill, -1)) return *row;
  throw Failure(fmt::format("there is no skill {}", skill));
}

const _TextData_SKillInfo_New* TextData_SKillInfo::GetMyBasicSkillData(int TargetSkill_Index, bool GetMySkill) const {
  const SkillData* held = GetMySkill ? GameMain::holdSkill.find(TargetSkill_Index) : nullptr;
  return GetBasicSkillData(TargetSkill_Index, held ? held->iSkillLevel : -1);
}

int TextData_SKillInfo::GetMaxLevel(int SkillIndex) const {
  const Row* row = GetBasicSkillData(SkillIndex, 1);
  return row ? row->iSkill_MaxLevel : 0;
}

std::vector<TextData_SKillInfo::SkillEffectSet> TextData_SKillInfo::GetSkillEffecive_New(int _index,
                                                                                         int LevelSkill) const {
  std::vector<SkillEffectSet> effects;
  if (const Row* row = GetBasicSkillData(_index, LevelSkill))
    for (const auto& effect : row->SkillEffectList) effects.push_back({effect._EffectType, effect._EffectTime});
  return effects;
}

std::vector<std::string> TextData_SKillInfo::GetSkillAbilityExplain(int SkillIndex, int SkillLevel) const {
  const Row* row = GetBasicSkillData(SkillIndex, SkillLevel);
  return row ? std::vector{row->Skill_Explain} : std::vector<std::string>();
}

std::vector<uint64_t> TextData_SKillInfo::Get_UpgradeAbleUnique(int SKillIndex) const {
  std::vector<uint64_t> uniques;
  const Row* skill = GetBasicSkillData(SKillIndex, -1);
  if (!skill) return uniques;
  const auto& items = TextDataHolder::GetTextData_ItemInfo();
  for (const auto& [unique, owned] : GameMain::inventoryItems_New) {
    const auto* item = items.find(owned.index);
    if (!item) continue;
    const auto type = ItemDetailType(item->iItem_DetailType);
    if ((type == ItemDetailType::SkillUpgrade && item->iItem_ItemRank == skill->iSkill_Grade) ||
        (type == ItemDetailType::Skill_Book && item->iSpecialIndex == SKillIndex))
      uniques.push_back(unique);
  }
  return uniques;
}

bool TextData_SKillInfo::IsCanRegistQuickSlot(int iSkillindex) const {
  const Row* row = GetBasicSkillData(iSkillindex, 1);
  return row && row->_SkillBaseType != SkillBaseType::Passive;
}

std::optional<std::vector<int>> TextData_SKillInfo::GetBuffOverLapIndex(int TargetSid, const std::vector<int>&) const {
  if (!GetBasicSkillData(TargetSid, -1)) return {};
  return std::vector<int>();
}

bool TextData_SKillInfo::IsSkillCorrectJob(int index) const {
  const Row* row = GetBasicSkillData(index, 1);
  const auto me = field::MyCharacterNow();
  if (!row) return false;
  return row->iSkill_Job == -1 ||
         (me && me->job != JOB_TYPE::COMMON && row->iSkill_Job == int(1u << ((int(me->job) - 1) & 31)));
}

bool TextData_SKillInfo::IsCanLearn(int _SkillIndex) const {
  const Row& row = m_dicTextData_SKillInfo_New.at(_SkillIndex).begin()->second;
  const auto me = field::MyCharacterNow();
  if (me && row.CheckJob(me->job)) return true;
  toast(replaced(translation("UI.SKILLINFO.MSG.1"), "<JOB_NAME>", GameMain::GetJobName_Bit(row.iSkill_Job)));
  return false;
}
