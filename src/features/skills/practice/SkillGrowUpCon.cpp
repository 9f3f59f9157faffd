#include "features/skills/practice/SkillGrowUpCon.h"

#include "core/Names.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

void SkillGrowUpCon::onBuilt() {
  _slider_Animation_GrowExp.onChange([this](float value) {
    choose(value < float(most_) ? int64_t(value) : most_);  // a slider is too coarse for large amounts
  });
}
const SkillData& SkillGrowUpCon::held() const { return GameMain::holdSkill.at(currentIdx); }

void SkillGrowUpCon::SetInfo(int skill) {
  currentIdx = skill;
  useExp = 0;
  const auto& row = skills::mine(skill);
  SkillIcon->SetSkill(skill, row.iSkill_Level);
  Text_SkillName = fmt::format("{} Lv.{}", row.Skill_Name, row.iSkill_Level);
  Text_SkillGrade = UIManager::GetGradeName(row.iSkill_Grade) + " 등급 " + skills::word();
  show();
  update();
}
void SkillGrowUpCon::update() {
  if (!activeSelf()) return;
  if (!GameMain::holdSkill.contains(currentIdx)) return Close();
  const int64_t last = int64_t(skills::steps(currentIdx).size());
  most_ = int(std::clamp<int64_t>(neededFor(int(last)), 0, std::max(GameMain::skillExp, 0)));
  _slider_Animation_GrowExp.range(0, float(std::max(most_, 1)), true);
  choose(useExp);
}

int64_t SkillGrowUpCon::neededFor(int step) const {
  const std::vector<int> needs = skills::steps(currentIdx);
  int64_t sum = -int64_t(held().iSkillExp);
  for (int i = held().iSkillProficiencyLevel; i < std::min(step, int(needs.size())); ++i) sum += needs[size_t(i)];
  return sum;
}

void SkillGrowUpCon::choose(int64_t amount) {
  useExp = int(std::clamp<int64_t>(amount, 0, most_));
  _slider_Animation_GrowExp.setQuietly(float(useExp));
  SkillData then = held();
  const std::vector<int> needs = skills::steps(currentIdx);
  int64_t exp = int64_t(then.iSkillExp) + useExp;
  while (then.iSkillProficiencyLevel < int(needs.size()) && exp >= needs[size_t(then.iSkillProficiencyLevel)])
    exp -= needs[size_t(then.iSkillProficiencyLevel++)];
  then.iSkillExp = uint32_t(exp);

  const float now = skills::practised(held()), later = skills::practised(then);
  const int step = held().iSkillProficiencyLevel, reached = then.iSkillProficiencyLevel;
  const auto percent = [](float part) { return part < 1 ? withDecimals(part * 100, 2) + "%" : "100%"; };
  Text_ExpectLevel = std::to_string(reached) + (useExp > 0 ? "단계" : " 단계");
  Text_ExpectExp = percent(later);
  setOrHide(Text_CurrentLevel, reached != step ? fmt::format("{} 단계", step) : "");
  setOrHide(Text_CurrentExp, later < 1 && later != now ? percent(now) : "");
  CurrentExp.fill(now);
  ExpectExp.fill(later);
  (later < now ? ExpectExp : CurrentExp).object().setLastSibling();  // of a new step: the shorter one lies in front
  Text_CurValue = grouped(useExp) + " / " + grouped(most_);
  Text_HoldExp = grouped(GameMain::skillExp - useExp);
  Button_GrowUp.dimmed(useExp < 1);
}

void SkillGrowUpCon::ClickPlusLevel(int value) {
  int reached = held().iSkillProficiencyLevel;
  while (reached < int(skills::steps(currentIdx).size()) && neededFor(reached + 1) <= useExp) ++reached;
  choose(useExp + neededFor(reached + value) - std::max<int64_t>(neededFor(reached), 0));
}

void SkillGrowUpCon::ClickGrowUp() {
  if (useExp < 1) return toast("수련할 경험치를 선택해주세요");
  ask(*this, "수련을 진행하시겠습니까?", [skill = currentIdx, exp = useExp] { NetworkMain::SkillGrowUp(skill, exp); });
}
