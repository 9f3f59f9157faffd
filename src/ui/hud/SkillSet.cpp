#include "ui/hud/SkillSet.h"

#include "core/Items.h"
#include "core/Skills.h"
#include "features/skills/SkillMessages.h"

HUD_PANEL(QuickSlotUIContainer_Skill, "QuickSlotUIContainer_Skill", 63)

void QuickSlotUIContainer_Skill::OnItemsChanged() {
  constexpr int skill = 2;
  const int set = GameMain::selectedQuickSlot_Skill, before = std::exchange(shown_, set);
  for (int i = 0; i < places; ++i) {
    QuickSlotBtn& slot = SetSkill[size_t(i)];
    slot.SlotNum = places * set + i;
    slot.draw();
    if (set != before) slideIn(slot.Body.object(), set > before);
  }
  bool any = false;  // in whichever set: from an empty one he swipes back
  for (int i = 0; i < places * skills::sets; ++i) any |= GameMain::quickSlotItem.get(i).iType == skill;
  const auto* items = BaseScreenUI::panel<QuickSlotRow_Left>();
  setActive(any && items && items->page() != 0);
}
void QuickSlotUIContainer_Skill::onFrame() {
  for (const Ref<QuickSlotBtn>& slot : SetSkill) slot->showTimes();
}
bool QuickSlotUIContainer_Skill::onEndDrag(PointerEvent& event) {
  if (!turnSet(event, GameMain::selectedQuickSlot_Skill, skills::activeSet)) swipeSlot(event);
  return true;
}
