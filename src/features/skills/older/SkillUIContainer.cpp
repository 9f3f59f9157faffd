#include "features/skills/older/SkillUIContainer.h"

#include "core/PlayData.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "ui/dialogs/Questions.h"
#include "ui/hud/QuickSlots.h"

void SkillUIContainer::choose(int skill) {
  if (skill != 0 && skill == _MugongCon_SkillInfo->skill()) return BaseScreenUI::castFromSlot(skill);
  UICon_Mugong_New::choose(skill);
}
void SkillUIContainer::Close() {
  const int skill = _MugongCon_SkillInfo->skill();
  const int added = skill ? PlayData::_Stat.BonusSkillPoint - _MugongCon_SkillInfo->pointsLeft() : 0;
  UICon_Mugong_New::Close();
  if (added <= 0) return;
  const int level = skills::mine(skill).iSkill_Level + added;
  ask(*this, tr("UI.CONFIRM.UPGRADE_TRY"), [=] { NetworkMain::SkillUpgrade(skill, 0, level); });
}
