#include "features/relics/older/RelicEffects.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/LayoutGroup.h"
#include "ui/dialogs/ResultDialogs.h"

// --- a result

void RelicRestoreResult::light(size_t effect) {
  for (size_t i = 0; i < EffObjects.size(); ++i) EffObjects[i].shown(i == effect);
}
void RelicRestoreResult::onBuilt() {
  constexpr const char* lights[] = {"glyph.refresh", "glyph.star", "glyph.star", "glyph.star", "glyph.close"};
  constexpr int ranks[] = {1, 2, 3, 5, 1};
  for (size_t i = 0; i < EffObjects.size(); ++i) {
    EffObjects[i].sprite(lights[i]);
    EffObjects[i].color(TextDataHolder::GetTextData_ItemInfo().GetColorWithRank(ranks[i]));
  }
}
double RelicRestoreResult::lasts(int part, RelicResult result) {
  constexpr double ends = 0.5, byGrade[] = {0.7, 1.0, 1.3, 1.5};
  const relics::Part* its = relics::part(part);
  if (result == RelicResult::Fail || !its) return byGrade[0] - ends;
  return byGrade[its->iType == 1 ? std::clamp(relics::grade(part), 0, 3) : 3] - ends;
}
void RelicRestoreResult::SetResult(int _RelicPartsIndex, RelicResult _Result) {
  stopRoutines();
  show();
  start(plays(_RelicPartsIndex, _Result));
}
Routine RelicRestoreResult::plays(int part, RelicResult result) {
  constexpr size_t begins = 0, best = 3, fails = 4;
  light(begins);
  co_await seconds(0.5);
  if (restored) restored();
  const relics::Part* its = relics::part(part);
  const int grade = relics::grade(part);
  const bool done = result != RelicResult::Fail && its && grade > 0;
  if (done || result == RelicResult::Fail) light(!done ? fails : its->iType == 1 ? size_t(grade) : best);
  const double time = lasts(part, result);
  co_await seconds(time);
  if (result == RelicResult::Fail) toast(tr("UI.RELIC.RESTORE.FAIL"));
  if (done) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    std::vector<std::string> lines;
    const auto add = [&](const std::array<int, 3>& stats, const std::array<int, 3>& values) {
      for (size_t i = 0; i < stats.size(); ++i)
        if (stats[i] != 0) lines.push_back(items.GetStatData(stats[i], values[i]));
    };
    const size_t row = size_t(std::min(grade, 3)) - 1;
    add(its->iStatus[row], its->iStatusValue[row]);
    add(its->iComplete_Status, its->iComplete_StatusValue);
    olderDialog<ConfirmManager_StatResult>().SetConfirm_QuestReward(
        [] {},
        tr(result == RelicResult::RestoreBack ? "UI.RELIC.RESTORE_RETRY.SUCCESS" : "UI.STAT_REWARD.RELIC_TITLE_SUB"),
        lines, "");
  }
  co_await seconds(0.5);
  hide();
}

void RelicOpenEffConfirm::OpenResult(int relicIdx, int result) {
  const relics::Part* its = relics::part(relicIdx);
  if (!its || result < 1 || result > relics::grades(*its)) return Close();
  Open();
  const size_t grade = size_t(result) - 1;
  for (size_t i = 0; i < Text_StatName.size(); ++i) {
    const int stat = its->iStatus[grade][i];
    const auto [name, value] = TextDataHolder::GetTextData_ItemInfo().statAndValue(stat, its->iStatusValue[grade][i]);
    setOrHide(Text_StatName[i], stat != 0 ? name : "");
    setOrHide(Text_StatCount[i], stat != 0 ? value : "");
  }
}

// --- the lock

void RelicLockObject::onBuilt() {
  Image_Lock.sprite("glyph.lock");
  Image_Light.sprite("glyph.star");
  if (const auto flow = object().get<LayoutGroup>()) object().remove(*flow);  // one lies over the other
  for (Widget* part : {&Image_Back, &Image_Lock, &Image_Light}) {
    Placement& place = part->object().placement;
    place.anchorMin = place.anchorMax = place.pivot = {0.5f, 0.5f};
    place.position = {};
  }
  Image_Back.object().stretch();
  Image_Back.look("veil");
  Image_Back.touchable(true);
}
void RelicLockObject::onEnabled() {
  Image_Back.show();
  Image_Lock.show();
  Image_Light.hide();
}
void RelicLockObject::SetOpen() {
  stopRoutines();
  start(opens());
}
Routine RelicLockObject::opens() {
  constexpr int steps = 20;
  Image_Light.alpha(0);
  Image_Light.show();
  co_await seconds(0.5);
  for (int step = 1; step <= steps; ++step) {
    Image_Light.alpha(float(step) / steps);
    co_await seconds(1.0 / steps);
  }
  co_await seconds(1);
  Image_Lock.hide();
  Image_Back.hide();
  if (opened) opened();
  for (int step = steps; step > 0; --step) {
    Image_Light.alpha(float(step) / steps);
    co_await seconds(1.0 / steps);
  }
  hide();
}

// --- the stars

std::vector<int> RelicEff::ComputeStarList(uint32_t flag) {
  std::vector<int> counts;
  for (const auto& [group, all] : TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping)
    counts.push_back(int(std::count_if(
        all.begin(), all.end(), [=](const auto* relic) { return flag >> ((relic->iRelic_Index - 1) & 31) & 1; })));
  return counts;
}
void RelicEff::onBuilt() {
  for (size_t i = 0; i < stars; ++i) {
    Image_Star[i].sprite("glyph.star");
    Image_Star[i].object().setLastSibling();
    if (i + 1 == stars) break;
    Image_Line[i].sprite("glyph.minus");
    Image_Line[i].object().setLastSibling();
  }
}
void RelicEff::onEnabled() { SetEffect(StarFlag, false); }
void RelicEff::SetEffect(uint32_t _RelicFlag, bool _bStart) {
  stopRoutines();
  StarFlag = _RelicFlag;
  StarList = ComputeStarList(StarFlag);
  StarList.resize(stars);
  draw(_bStart ? 0 : stars);
  if (StarFlag != 0) start(reveals(_bStart));
}
void RelicEff::draw(size_t shown) {
  for (size_t i = 0; i < stars; ++i) Image_Star[i].shown(i < shown && StarList[i] > 0);
  for (size_t i = 0; i + 1 < stars; ++i) Image_Line[i].shown(i + 1 < shown && StarList[i] > 0 && StarList[i + 1] > 0);
}
Routine RelicEff::reveals(bool now) {
  for (;; now = false) {
    const double pause = now ? 0 : 30;
    co_await seconds(pause);
    for (size_t shown = 1; shown <= stars; ++shown) {
      draw(shown);
      co_await seconds(0.4);
    }
  }
}
