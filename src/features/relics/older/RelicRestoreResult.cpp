#include "features/relics/older/RelicRestoreResult.h"

#include "data/items/TextData_ItemInfo.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
constexpr double opening = 0.5, ending = 0.5;
constexpr size_t begins = 0, best = 3, fails = 4;
}  // namespace

void RelicRestoreResult::light(size_t effect) {
  for (size_t i = 0; i < EffObjects.size(); ++i) EffObjects[i].shown(i == effect);
}
void RelicRestoreResult::onDisabled() {
  light(EffObjects.size());
  EffRectTr.object().setParent(&object());
}
double RelicRestoreResult::lasts(int part, RelicResult result) {
  constexpr double byGrades[] = {0.7, 1.0, 1.3, 1.5};
  const relics::Part* its = relics::part(part);
  if (result == RelicResult::Fail || !its) return byGrades[0] - ending;
  return byGrades[its->iType == relics::ByGrade ? std::clamp(relics::grade(part), 0, 3) : 3] - ending;
}

void RelicRestoreResult::SetResult(int _RelicPartsIndex, RelicResult _Result, SceneObject& _EffParent) {
  stopRoutines();
  show();
  LockObject.show();
  EffRectTr.object().setParent(&_EffParent);
  EffRectTr.object().placement.position = {};
  start(plays(_RelicPartsIndex, _Result));
}
Routine RelicRestoreResult::plays(int part, RelicResult result) {
  light(begins);
  co_await seconds(opening);
  if (restored) restored();
  const relics::Part* its = relics::part(part);
  const int grade = relics::grade(part);
  if (result == RelicResult::Fail)
    light(fails);
  else if (its && grade > 0)
    light(its->iType == relics::ByGrade ? size_t(std::min(grade, 3)) : best);
  const double time = lasts(part, result);
  co_await seconds(time);
  PrintResult(part, result);
  co_await seconds(ending);
  hide();
}
void RelicRestoreResult::PrintResult(int part, RelicResult result) {
  LockObject.hide();
  if (result == RelicResult::Fail) return toast(tr("UI.RELIC.RESTORE.FAIL"));
  const relics::Part* its = relics::part(part);
  const int grade = relics::grade(part);
  if (!its || grade < 1) return;
  std::vector<std::string> ComputeRewardList;
  const auto add = [&](const std::array<int, 3>& stats, const std::array<int, 3>& values) {
    for (size_t i = 0; i < stats.size(); ++i)
      if (stats[i] != 0) ComputeRewardList.push_back(items().GetStatData(stats[i], values[i]));
  };
  const size_t row = size_t(std::min(grade, 3)) - 1;
  add(its->iStatus[row], its->iStatusValue[row]);
  add(its->iComplete_Status, its->iComplete_StatusValue);
  olderDialog<ConfirmManager_StatResult>().SetConfirm_QuestReward(
      [] {},
      tr(result == RelicResult::RestoreBack ? "UI.RELIC.RESTORE_RETRY.SUCCESS" : "UI.STAT_REWARD.RELIC_TITLE_SUB"),
      ComputeRewardList, "");
}

void RelicOpenEffConfirm::OpenResult(int relicIdx, int result) {
  const relics::Part* its = relics::part(relicIdx);
  if (!its || result < 1 || result > relics::grades(*its)) return Close();
  Open();
  const size_t grade = size_t(result) - 1;
  for (size_t i = 0; i < Obj_Stats.size(); ++i) {
    const int stat = its->iStatus[grade][i];
    const auto [name, value] = items().statAndValue(stat, its->iStatusValue[grade][i]);
    Obj_Stats[i].shown(stat != 0);
    Text_StatName[i] = name;
    Text_StatCount[i] = value;
  }
}
