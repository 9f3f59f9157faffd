#include "features/skills/MugongCon_SkillInfo_New.h"

#include "core/PlayData.h"
#include "core/Skills.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "features/skills/UICon_Mugong_New.h"
#include "ui/hud/Offers.h"

namespace {
const TextData_SKillInfo& table() { return TextDataHolder::GetTextData_SKillInfo(); }
}  // namespace

void MugongCon_SkillInfo_New::ClickSkillListItem(int SkillIndex) {
  if (!table().GetMyBasicSkillData(SkillIndex, true)) return Close();
  _iSelectedSkillIndex = SkillIndex;
  iGrownSkillPoint = 0;
  Open();
  readFromTop(*this);
}
void MugongCon_SkillInfo_New::fill() {
  BaseScreenUI::SetSlotStatus_Skill(0);
  offered_ = false;
  draw();
}
// The quick slots shine as long as it can go there. An item that has been picked for them since stays.
void MugongCon_SkillInfo_New::offer() {
  const auto& row = skills::mine(skill());
  const bool fits = GameMain::holdSkill.contains(skill()) && skills::suits(row) && row.IsCanAutoAble() &&
                    row.iSkill_Target != 0 && row._SkillDetailType != SkillType_New::Passive;
  if (std::exchange(offered_, fits) != fits && !BaseScreenUI::offersItem())
    BaseScreenUI::SetSlotStatus_Skill(fits ? skill() : 0);
}
void MugongCon_SkillInfo_New::Close() {
  _iSelectedSkillIndex = iGrownSkillPoint = 0;
  if (activeSelf()) BaseScreenUI::SetSlotStatus_Skill(0);
  UICon::Close();
}
void MugongCon_SkillInfo_New::UpdateInfo() {
  if (!activeSelf()) return;
  if (!table().GetMyBasicSkillData(skill(), true)) return Close();
  if (skills::mine(skill()).iSkill_Level != shownLevel_) iGrownSkillPoint = 0;  // they are in it now
  draw();
}

// --- points

int MugongCon_SkillInfo_New::pointsLeft() const {
  return std::max(0, PlayData::_Stat.BonusSkillPoint - iGrownSkillPoint);
}
void MugongCon_SkillInfo_New::ClickPlus() {
  if (pointsLeft() < 1 || shownLevel_ + iGrownSkillPoint >= table().GetMaxLevel(skill())) return;
  ++iGrownSkillPoint;
  draw();
}
void MugongCon_SkillInfo_New::Click_SkillUpgrade(int isUpgrade) {
  if (isUpgrade && iGrownSkillPoint > 0) return NetworkMain::SkillUpgrade(skill(), 0, shownLevel_ + iGrownSkillPoint);
  iGrownSkillPoint = 0;
  draw();
}

// --- what is shown

void MugongCon_SkillInfo_New::draw() {
  using enum SkillType_New;
  const auto& row = skills::mine(skill());
  const SkillData* held = GameMain::holdSkill.find(skill());
  const int added = held ? held->iSkillAddLevel : 0, most = table().GetMaxLevel(skill());
  shownLevel_ = row.iSkill_Level;
  offer();
  for (size_t i = 0; i < mugong_Detail_TextSets.size(); ++i)
    mugong_Detail_TextSets[i].Set(skill(), shownLevel_ + added, enum_MugongDetail_Text(i), iGrownSkillPoint);

  const enum_TextColor color = UIManager::Get_enum_TextColor_Rank(row.iSkill_Grade);
  const auto colored = [&](const std::string& text) { return UIManager::RichTextColor(color, text); };
  const bool practised =
      held && row._SkillDetailType != Passive && row._SkillDetailType != Debuff && row._SkillDetailType != Buff_New;
  _SkillIcon->SetSkill(skill(), shownLevel_);
  _Text_Name = skills::withAdded(colored(fmt::format("{} Lv.{}", row.Skill_Name, shownLevel_)), added);
  _Text_SkillLevel = held ? fmt::format("{} / {}", shownLevel_ + iGrownSkillPoint, most) : "";
  _Text_Grade = practised ? colored(fmt::format("수련 {} 단계", held->iSkillProficiencyLevel)) : "";

  Image_UpgradeButton.shown(held && shownLevel_ < int(table().m_dicTextData_SKillInfo_New.at(skill()).size()));
  usable(_Button_Plus, pointsLeft() > 0 && shownLevel_ + iGrownSkillPoint < most);
  usable(_Button_GrowUp, iGrownSkillPoint > 0);
  usable(_Button_Upgrade, iGrownSkillPoint > 0);
  drawPassive(held && row._SkillBaseType == SkillBaseType::Passive);
  SceneObject& details = Details.object();  // down to what stands below them: his practice, the buttons, nothing
  const bool mayPractise = held && !skills::steps(skill()).empty();  // even where it doesn't tell its stage
  const bool stage = practised || mayPractise, grows = Image_UpgradeButton.shown();
  const float below = stage ? 216 : grows ? 148 : 16;
  _Text_SkillUpgrade = skills::practiceTitle();
  _Text_SkillUpgrade.shown(stage || grows);
  _Text_SkillUpgrade.object().placement.position.y = stage ? 162 : 108;
  details.setOffsets({details.offsetMin().x, below}, details.offsetMax());
  above<UICon_Mugong_New>(*this).showPoints();
}

void MugongCon_SkillInfo_New::drawPassive(bool shows) {
  PassiveCon.shown(shows);
  if (!shows) return;
  const int set = GameMain::selectedQuickSlot_PassiveSkill;
  Tabs(Tab_Passive, _obj_PassiveBonus_Select).pick(set);
  for (int i = 0; i < places; ++i) {
    const int placed = GameMain::quickSlotPassiveSkill.get(places * set + i);
    placed ? PassiveSlot[size_t(i)].SetSkill(placed, 1) : PassiveSlot[size_t(i)].Init();
  }
}
void MugongCon_SkillInfo_New::Click_PassiveSkill(int place) {
  skills::placePassive(places * GameMain::selectedQuickSlot_PassiveSkill + place, skill());
}
void MugongCon_SkillInfo_New::Click_PassiveSkillBonus(int set) {
  if (set != GameMain::selectedQuickSlot_PassiveSkill) NetworkProcess::SendSelectSkillPreSet(set, skills::passiveSet);
}
