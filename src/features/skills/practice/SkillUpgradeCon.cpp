#include "features/skills/practice/SkillUpgradeCon.h"

#include "core/Items.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "data/skills/TextData_SkillproficiencyInfo.h"
#include "engine/scene/Tween.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollView.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

void SkillUpgradeCon::onBuilt() { _RectEffectLine.object().tag = LayoutGroup::overlay; }
void SkillUpgradeCon::SkilInfoSet(int index) {
  if (!TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.contains(index)) return;  // an empty list
  Confirm_growUp->Close();
  currentIdx = index;
  _RectEffectLine.hide();
  update();
  showStep();
}
void SkillUpgradeCon::showStep() {
  const SkillData* held = GameMain::holdSkill.find(currentIdx);
  const float behind = held ? float(held->iSkillProficiencyLevel) / float(skills::steps(currentIdx).size() + 1) : 0;
  cancelCalls("to the present step");
  callLater("to the present step", 0, [this, behind] {  // the texts have their size by then
    ScrollView& list = *Steps.object().get<ScrollView>();
    list.setNormalizedPosition({0, 1 - behind});
    list.setOffset({0, std::round(list.offset().y / lineHeight()) * lineHeight()});  // none is cut at the top
  });
}
float SkillUpgradeCon::lineHeight() const {  // an empty one ends them
  return Text_SkillGradeEffScroll.object().height() / float(skills::steps(currentIdx).size() + 2);
}
void SkillUpgradeCon::shineOnStep() {
  constexpr double shines = 1.4;
  const SkillData* held = GameMain::holdSkill.find(currentIdx);
  if (!held) return;
  showStep();
  SceneObject& line = _RectEffectLine.object();
  line.placement.position.y = -lineHeight() * float(held->iSkillProficiencyLevel);
  line.show();
  Tween::stopAll(line);
  tween(line, 1, 0, shines, [this](float left) { _RectEffectLine.alpha(left); }).ease(Ease::InQuad).then([this] {
    _RectEffectLine.hide();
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
