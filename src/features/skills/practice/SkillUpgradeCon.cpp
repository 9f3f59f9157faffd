#include "features/skills/practice/SkillUpgradeCon.h"

#include "core/Items.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "data/skills/TextData_SkillproficiencyInfo.h"
#include "engine/ui/ScrollView.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

void SkillUpgradeCon::SkilInfoSet(int index) {
  if (!TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.contains(index)) return;  // an empty list
  Confirm_growUp->Close();
  currentIdx = index;
  update();
  const SkillData* held = GameMain::holdSkill.find(index);
  const auto lines = float(skills::steps(index).size() + 1);
  const float behind = held ? float(held->iSkillProficiencyLevel) / lines : 0;
  cancelCalls("to the present step");
  callLater("to the present step", 0, [this, lines, behind] {  // the texts have their size by then
    ScrollView& list = *Steps.object().get<ScrollView>();
    list.setNormalizedPosition({0, 1 - behind});
    const float line = Text_SkillGradeEffScroll.object().height() / (lines + 1);  // an empty one ends them
    list.setOffset({0, std::round(list.offset().y / line) * line});               // none is cut at the top
  });
}

void SkillUpgradeCon::update() {
  constexpr int resetItem = 9503;
  const SkillData* held = GameMain::holdSkill.find(currentIdx);
  const int last = int(skills::steps(currentIdx).size());
  const auto& practice = TextDataHolder::GetTextData_SkillProficiencyInfo().m_dicTextData_SkillProficiencyInfo;
  std::string steps, effects, values;
  for (int step = 0; last > 0 && step <= last; ++step) {
    const bool here = held && held->iSkillProficiencyLevel == step;
    const auto add = [&](std::string& lines, enum_TextColor color, const std::string& text) {
      lines += (here ? UIManager::RichTextColor(color, text) : text) + "\n";
    };
    const std::string effect = tr("UI.SKILL_UPGRADE.STEP_EFF", {{"<SKILL_NAME>", practice.at(currentIdx).strSkillName},
                                                                {"<SKILL_VALUE>% ", ""},  // it has its own column
                                                                {"<SKILL_VALUE>%", ""}});
    add(steps, enum_TextColor::Yellow, tr("UI.SKILL_UPGRADE.STEP", {{"<SKILL_STEP>", std::to_string(step)}}));
    add(effects, enum_TextColor::White, effect);
    add(values, enum_TextColor::Yellow, step == 0 ? "0.0%" : formatNumber(skills::bonusOf(currentIdx, step)) + "%");
  }
  Text_SkillGradeEffScroll = steps;
  Text_SkillGradeEffValueScroll = effects;
  Text_SkillGradeEffValuePerScroll = values;

  usable(Btn_SkillReset, GameMain::FindInvenItemIndex(resetItem));
  usable(Img_SkillLearnButton, held);
  Confirm_growUp->update();
}

void SkillUpgradeCon::ClickUpgrade() {
  const SkillData* held = GameMain::holdSkill.find(currentIdx);
  if (GameMain::skillExp < 1 || !held) return toast("수련 경험치가 부족합니다.");
  if (held->iSkillProficiencyLevel >= int(skills::steps(currentIdx).size())) return toast("수련 단계가 최대치입니다.");
  Confirm_growUp->SetInfo(currentIdx);
}
void SkillUpgradeCon::ClickReset() {
  ask(*this, "수련 경험치를 초기화하시겠습니까?", [skill = currentIdx] { NetworkMain::SkillReset(skill); });
}
