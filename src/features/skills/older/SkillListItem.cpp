#include "features/skills/older/SkillListItem.h"

#include "core/Icons.h"
#include "core/Skills.h"
#include "features/skills/ListItem_Skill.h"
#include "features/skills/SkillTexts.h"
#include "features/skills/older/OlderSkillTexts.h"
#include "ui/widgets/TrailHighlighting.h"

void SkillListItem::show(int skill) {
  const SkillData* const held = GameMain::holdSkill.find(skill);
  const auto& row = skills::mine(skill);
  DataKey = skill;
  Button_Skill.sprite(UIManager::GetSprite(row.Skill_Icon, AtlasType::BundleSkill).name);
  Image_InActive.shown(!held);
  Text_Up.shown(held);
  if (held) Text_Up = fmt::format("+{}", held->iSkillLevel + held->iSkillAddLevel);
  SetTrail(held && older::kindsOf(row) == older::Lasting);
}
void SkillListItem::SetTrail(bool runs) {
  TrailObj.shown(runs);
  if (runs && !TrailObj.object().get<TrailHighlighting>()) TrailHighlighting::around(TrailObj.object(), 90);
}
void SkillListItem::ClickListItem() { above<SkillScreen>(*this).choose(int(DataKey)); }
void SkillListItem::onFrame() {
  skills::showCoolDowns(int(DataKey), {&Image_OwnCool, &Image_TypeCool, &Image_WholeCool});
}
