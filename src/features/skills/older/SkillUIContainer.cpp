#include "features/skills/older/SkillUIContainer.h"

#include "core/PlayData.h"
#include "core/Skills.h"
#include "features/skills/SkillTexts.h"
#include "features/skills/older/OlderSkillTexts.h"
#include "ui/hud/Offers.h"
#include "ui/hud/QuickSlots.h"
#include "ui/lists/Bring.h"
#include "ui/services/UIClickEffManager.h"

// Others work by themselves.
static bool isCast(int skill) {
  const auto& row = skills::mine(skill);
  return GameMain::holdSkill.contains(skill) && row.iSkill_Target != 0 && older::kindsOf(row) != older::Lasting;
}

void SkillUIContainer::onBuilt() {
  ScrollRect.fill([this](SkillListItem& row, int i) { row.show(listed_[size_t(i)]); });
}
void SkillUIContainer::fill() {
  SetSkilllist(0);
  SetText(PlayData::_Stat.BonusSkillPoint);
}
void SkillUIContainer::SetSkilllist(int tab) {
  if (!tabs_.pick(tab)) return;
  SkillDetailUIContainer->Close();
  listed_ = older::skillsOnTab(tab);
  ScrollRect.count(listed_.size());
}
SkillListItem* SkillUIContainer::rowOf(int skill) { return bring(ScrollRect, listed_, skill); }
void SkillUIContainer::SetText(int bonusSP) {
  Text_SkillPoint = tr("UI.TEXT.SKILL_POINT", {{"<POINT>", grouped(bonusSP)}});
  Image_Badge_SkillPointText.shown(PlayData::_Stat.BonusSkillPoint > 0);
}

void SkillUIContainer::choose(int skill) {
  if (ScrollRect.chosen() == skill) return use(skill);
  SkillDetailUIContainer->settle([this, skill] { OpenSkillDetailUIContainer(skill); });
}
void SkillUIContainer::OpenSkillDetailUIContainer(int skill) {
  ScrollRect.choose(skill);
  SkillDetailUIContainer->SkillDetailOpen(skill, true);
  BaseScreenUI::SetSlotStatus_Skill(isCast(skill) ? skill : 0);
}
void SkillUIContainer::use(int skill) {
  if (!isCast(skill) || !BaseScreenUI::castFromSlot(skill)) return;
  for (const Ref<ListItem>& row : ScrollRect->list_ListItem)
    if (row->activeSelf() && row->key() == skill) UIClickEffManager::UIEffect(row->object());
}
void SkillUIContainer::DeSelect() {
  ScrollRect.choose({});
  BaseScreenUI::SetSlotStatus(0);
}

void SkillUIContainer::CloseClick() {
  SkillDetailUIContainer->settle([this] { Close(); });
}
void SkillUIContainer::Close() {
  if (activeSelf()) SkillDetailUIContainer->Close();
  UICon::Close();
}
void SkillUIContainer::OnSkillsChanged(bool) {
  const int picked = SkillDetailUIContainer->skill();
  ScrollRect.refresh();
  SetText(PlayData::_Stat.BonusSkillPoint);
  if (picked) SkillDetailUIContainer->SkillDetailUpdate();
}
