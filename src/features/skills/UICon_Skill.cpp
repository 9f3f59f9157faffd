#include "features/skills/UICon_Skill.h"

#include "core/DEFINE.h"
#include "core/Skills.h"
#include "features/inventory/QuickSlots.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "ui/badges/SocialBadges.h"

SCREEN(UICon_Skill, UICon_Skill, Full, UIMiddle, 0)

namespace {
using Row = _TextData_SKillInfo_New;
using enum SkillType_New;
const TextData_SKillInfo& table() { return TextDataHolder::GetTextData_SKillInfo(); }

// What is told of each kind: the numbers of the lines' names.
enum Line { Level = 1, Upgrade = 2, Type = 3, Job = 4, CoolTime = 6, Mana = 7, Range = 8, Effect = 9 };
std::vector<Line> linesOf(SkillType_New kind) {
  switch (kind) {
    case Attack: return {Level, Upgrade, Type, Job, CoolTime, Mana, Range, Effect};
    case Special: return {Level, Upgrade, Type, Mana, CoolTime, Effect};
    case Berserk:
    case ETC: return {Level, Upgrade, Type, Effect};
    default: return {};
  }
}
std::string value(Line line, const Row& row) {
  switch (line) {
    case Level: return std::to_string(row.iSkill_Level);
    case Upgrade: return tr("UI.MUGONG.BASIC.WORD2");
    case Type: return table().GetSkillType(row.iSkill_Index);
    case Job: return table().GetSkillJob(row.iSkill_Index);
    case CoolTime: return std::to_string(row.Skill_Own_CoolTime / 1000);
    case Mana: return std::to_string(row.NeedMP());
    case Range: return std::to_string(row.Skill_RangeTile);
    case Effect: return row.Get_SkillEffect();
  }
  return {};
}
}  // namespace

void ListItem_LearntSkill::show(const SkillData& held) {
  ListItem_Skill::show(held.iSkillIndex, "");
  const std::string level = fmt::format("{} Lv.{}", skills::mine(held.iSkillIndex).Skill_Name, held.iSkillLevel);
  TextSkillName = skills::withAdded(level, held.iSkillAddLevel);
  _Slider_Exp.hide();
}

void UICon_Skill::onBuilt() {
  InfinitScroll.fill(
      [this](ListItem_LearntSkill& row, int i) { row.show(GameMain::holdSkill.at(List_SkillIndex[size_t(i)])); });
}
void UICon_Skill::fill() {
  Window_Title = skills::word();
  OnBadges();
  ClickMainTap(int(Attack));
}
void UICon_Skill::Close() {
  if (activeSelf()) BadgeManager_New::ClearList_SkillBadge();
  UICon::Close();
}

void UICon_Skill::ClickMainTap(int tab) {
  if (!tabs_.pick(tab)) return;
  list();
  InfinitScroll.count(List_SkillIndex.size());
  choose(List_SkillIndex.empty() ? 0 : List_SkillIndex[0]);
}
void UICon_Skill::list() {
  List_SkillIndex.clear();
  for (const auto& [skill, held] : GameMain::holdSkill)
    if (const Row* row = table().GetMyBasicSkillData(skill, true); row && int(row->_SkillDetailType) == tabs_.picked())
      List_SkillIndex.push_back(skill);
}
void UICon_Skill::choose(int skill) {
  Selected_SkillID = skill;
  InfinitScroll.choose(skill);
  SetSkillInfo();
  drawPlaces();
}
void UICon_Skill::OnSkillsChanged(bool) {
  list();
  InfinitScroll.keep(List_SkillIndex.size());
  InfinitScroll.refresh();
  choose(GameMain::holdSkill.contains(Selected_SkillID) ? Selected_SkillID : 0);
}
void UICon_Skill::OnBadges() {
  std::array<bool, tabs> isNew{};
  for (const auto& [skill, seen] : BadgeManager_New::Dic_SkillBadge) {
    const Row* row = table().GetBasicSkillData(skill, -1);
    if (row && size_t(row->_SkillDetailType) < isNew.size())
      isNew[size_t(row->_SkillDetailType)] = true;
    else if (row)
      Log::log("스킬 타입과 탭의 길이가 맞지 않음 확인 InnerTextData.iSkill_Type : {} / Maintap_Check.길이{}",
               nameOf(row->_SkillDetailType), tabs);
  }
  for (size_t tab = 0; tab < isNew.size(); ++tab) Text_MainTap_Badge[tab].shown(isNew[tab]);
  InfinitScroll.refresh();
}

void UICon_Skill::SetSkillInfo() {
  const bool known = GameMain::holdSkill.contains(Selected_SkillID);
  const Row* row = known ? &skills::mine(Selected_SkillID) : nullptr;
  const std::vector<Line> told = row ? linesOf(row->_SkillDetailType) : std::vector<Line>();
  setOrHide(TextSkillName, row ? row->Skill_Name : "");
  row ? ItemIcon_NewSkill->SetSkill(Selected_SkillID, row->iSkill_Level) : ItemIcon_NewSkill->Init();
  for (size_t i = 0; i < size_t(lines); ++i) {
    const bool shows = i < told.size();
    setOrHide(ArrayTextSkillInfoIndex[i], shows ? tr(fmt::format("UI.MUGONG.BASIC.WORD{}", int(told[i]))) + " : " : "");
    setOrHide(ArrayTextSkillInfoValue[i], shows ? value(told[i], *row) : "");
  }
}

// --- the places: three sets with one for each kind, and a pair for each where it works by itself

namespace {
int placed(int place) {  // 0: nothing
  if (place >= UICon_Skill::active) return GameMain::quickSlotPassiveSkill.get(place - UICon_Skill::active);
  const QuickSlot_Info* slot = GameMain::quickSlotItem.find(place);
  return slot && slot->iType == 2 ? slot->iIndex : 0;
}
}  // namespace
bool UICon_Skill::fits(int place) const {
  const bool held = GameMain::holdSkill.contains(Selected_SkillID);
  const int kind = held ? int(skills::mine(Selected_SkillID)._SkillDetailType) : 0;
  return kind >= int(Attack) && kind <= int(ETC) && kind - 1 == (place < active ? place % 3 : (place - active) / 2);
}
bool UICon_Skill::takes(int place) const {
  return fits(place) &&
         (place < active || GameMain::holdSkill.at(Selected_SkillID).iSkillLevel >= DEFINE::SKILL_LV_CAN_PASSIVLIZE);
}
void UICon_Skill::drawPlaces() {
  const auto& passive = GameMain::quickSlotPassiveSkill;
  for (int i = 0; i < places; ++i) {
    const int skill = placed(i);
    ItemIcon_New& icon = _ArraySkillICon[size_t(i)];
    skill ? icon.SetSkill(skill, 1) : icon.Init();
    SelectAbleEffect[size_t(i)].shown(takes(i));
  }
  for (int pair = 0; pair < 3; ++pair)
    Text_PassiveEffect[size_t(pair)] =
        table().GetStringPassiveEffect(passive.get(2 * pair), passive.get(2 * pair + 1), pair + 1);
}
void UICon_Skill::ClickPresetListItem(int place) {
  if (!fits(place)) return;
  if (place >= active) return skills::placePassive(place - active, Selected_SkillID);
  const bool there = placed(place) == Selected_SkillID;
  NetworkProcess::SendRegistQuickSlot(Selected_SkillID, place, 0,
                                      there ? CP_QuickSlot::Delete_ActiveSkill : CP_QuickSlot::Regist_ActiveSkill);
}
