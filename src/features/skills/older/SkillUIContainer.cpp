#include "features/skills/older/SkillUIContainer.h"

#include "core/PlayData.h"
#include "core/Skills.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/QuickSlots.h"
#include "ui/services/UIClickEffManager.h"

void SkillUIContainer::choose(int skill) {
  if (skill == 0 || skill != _MugongCon_SkillInfo->skill()) return UICon_Mugong_New::choose(skill);
  if (!GameMain::holdSkill.contains(skill)) return ClickAcquireInfo(skill);
  if (!BaseScreenUI::castFromSlot(skill)) return;
  for (const Ref<ListItem>& row : InfinitScroll->list_ListItem)
    if (row->activeSelf() && row->key() == skill) UIClickEffManager::UIEffect(row->object());
}
void SkillUIContainer::ClickAcquireInfo(int skill) {
  if (const auto* book = skills::bookOf(skill))
    older::window<ItemMakeAcquireInfo>().Open(book->iItem_Index, tr("SYSTEM.SKILL_BOOK_DROPTABLE"));
}
void SkillUIContainer::Close() {
  const int skill = _MugongCon_SkillInfo->skill();
  const int added = skill ? PlayData::_Stat.BonusSkillPoint - _MugongCon_SkillInfo->pointsLeft() : 0;
  UICon_Mugong_New::Close();
  if (added <= 0) return;
  const int level = skills::mine(skill).iSkill_Level + added;
  ask(*this, tr("UI.CONFIRM.UPGRADE_TRY"), [=] { NetworkMain::SkillUpgrade(skill, 0, level); });
}
