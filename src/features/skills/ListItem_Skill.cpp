#include "features/skills/ListItem_Skill.h"

#include "core/Icons.h"
#include "core/Skills.h"
#include "features/skills/SkillTexts.h"
#include "features/skills/practice/UICon_SkillUpgrade.h"
#include "ui/badges/SocialBadges.h"
#include "world/effects/Effects.h"

void ListItem_Skill::show(int skill, const std::string& behindItsName) {
  const SkillData* held = GameMain::holdSkill.find(skill);
  const auto& row = skills::mine(skill);
  DataKey = skill;
  TextSkillName = skills::named(row) + behindItsName;
  TextSkillExplain = tr(fmt::format("UI.SKILL.SUMMARY.{}", skill));
  ImageSkillICon.sprite(UIManager::GetSprite(row.Skill_Icon, AtlasType::BundleSkill).name);
  _Slider_Exp.shown(held && !skills::steps(skill).empty());
  Button_Upgrade.shown(_Slider_Exp.shown());
  if (held) _Slider_Exp.fill(skills::practised(*held));
  cover(held ? "" : "아직 습득하지 않은 " + skills::word() + "입니다.");
  showBadge();
  onFrame();
}

void ListItem_Skill::cover(const std::string& reason) {
  const bool covers = !reason.empty();
  _Obj_NonHasSkill.shown(covers);
  _Text_NonHasSkill = reason;
  TextSkillExplain.shown(!covers);  // the reason stands in its place
  if (covers) _Slider_Exp.hide(), Button_Upgrade.hide();
}
void ListItem_Skill::showBadge() {
  const bool* seen = BadgeManager_New::Dic_SkillBadge.find(int(DataKey));
  _image_Badge.shown(seen && !*seen);
}

void ListItem_Skill::ClickListItem() { above<SkillScreen>(*this).choose(int(DataKey)); }
void ListItem_Skill::CLickBtn() {
  if (auto* practice = shown<UICon_SkillUpgrade>()) return practice->Obj_GrowUpCon->SkilInfoSet(int(DataKey));
  openScreen<UICon_SkillUpgrade>([skill = int(DataKey)](UICon_SkillUpgrade& practice) { practice.bringUp(skill); });
}

void ListItem_Skill::onFrame() {
  skills::showCoolDowns(int(DataKey), {&_Image_CoolTime_Own, &_Image_CoolTime_Type, &_Image_CoolTime_Whole});
}
void skills::showCoolDowns(int skill, const std::array<Widget*, 3>& covers) {
  const SkillData* held = GameMain::holdSkill.find(skill);
  const auto cools = held ? coolDowns(*held) : std::array<CoolDown, 3>{};
  for (size_t i = 0; i < cools.size(); ++i) covers[i]->fill(cools[i].left / cools[i].whole);
}

void skills::shineOn(Rows<ListItem_Skill>& list, int skill) {
  constexpr int levelUp = 6;
  for (const Ref<ListItem>& row : list->list_ListItem)
    if (row->activeSelf() && row->DataKey == skill)
      if (auto* glow = GameMain::OutPoolEffect_UI_ListItem(levelUp, row->object())) glow->WaitTime = 1.4f;
}
