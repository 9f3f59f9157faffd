#include "ui/hud/PassiveSkills.h"

#include "core/Skills.h"
#include "data/skills/TextData_SKillInfo.h"
#include "features/skills/SkillMessages.h"
#include "ui/hud/QuickSlots.h"

HUD_PANEL(QuickSlotUIContainer_PassiveSkill, "QuickSlotUIContainer_PassiveSkill", 62)

void QuickSlotUIContainer_PassiveSkill::onBuilt() { object().need<Control>().touchable = true; }

void QuickSlotUIContainer_PassiveSkill::OnItemsChanged() {
  const auto& slots = GameMain::quickSlotPassiveSkill;
  setActive(std::any_of(slots.begin(), slots.end(), [](const auto& slot) { return slot.second != 0; }));
  const int set = GameMain::selectedQuickSlot_PassiveSkill, before = std::exchange(shown_, set);
  if (set != before) slideIn(Text_PassiveSkillOption.object(), set > before);
  Text_PassiveSkillOption = TextDataHolder::GetTextData_SKillInfo().GetStringPassiveEffect(
      slots.get(2 * set), slots.get(2 * set + 1), set + 1);
  for (int i = 0; i < sets; ++i) PassiveDot[size_t(i)].alpha(i == set ? 1 : 0.3f);
}

bool QuickSlotUIContainer_PassiveSkill::onEndDrag(PointerEvent& event) {
  turnSet(event, GameMain::selectedQuickSlot_PassiveSkill, skills::passiveSet);
  return true;
}
