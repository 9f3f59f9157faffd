#include "features/relics/older/RelicRestoreEffectCon.h"

#include "core/Growth.h"
#include "core/Items.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"
#include "features/relics/older/RelicRegistCon.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
std::string inRed(int count) { return fmt::format("<color=#FF0000>{}</color>", count); }
std::string inGrey(const std::string& text) { return "<size=20><color=#666666>" + text + "</color></size>"; }
std::string linesOf(const std::array<int, 3>& stats, const std::array<int, 3>& values) {
  std::string lines;
  for (size_t i = 0; i < stats.size(); ++i)
    if (stats[i] != 0) lines += items().GetStatData(stats[i], values[i]) + "\n";
  return lines;
}

// --- chances, cut rather than rounded

int unitOf(int decimals) { return decimals == 1 ? 1000 : 100; }
std::string percent(int millionths, int decimals) {
  const int unit = unitOf(decimals);
  return fmt::format("{:.7g}%", double(millionths / unit) / (10'000 / unit));
}
std::string chanceOfSuccess(const relics::Part& part, int decimals) {
  const std::string what = tr("UI.RELIC.RESTORE_SUCCESS_PERCENT");
  return fmt::format("[{}]\n\n{} : {}\n\n", what, what, percent(part.iRestorePercentage, decimals));
}
std::string chancesOfGrades(const relics::Part& part, int decimals) {
  const int low = part.iStatusPercentage[0], middle = part.iStatusPercentage[1];
  const int unit = unitOf(decimals), high = 1'000'000 - low / unit * unit - middle / unit * unit;  // the rest
  return fmt::format(
      "[{}]\n\n<color=#00ff00>{}{}</color>\n\n<color=#0679eb>{}{}</color>\n\n<color=#ff0000>{}{}</color>",
      tr("UI.RELIC.STAT_SUCCESS_PERCENT"), tr("UI.RELIC.STAT_LOW_PERCENT"), percent(low, decimals),
      tr("UI.RELIC.STAT_MIDDLE_PERCENT"), percent(middle, decimals), tr("UI.RELIC.STAT_HIGH_PERCENT"),
      percent(high, decimals));
}
std::string evenChances(std::initializer_list<const char*> outcomes, const char* chance) {
  std::string text = "[" + tr("UI.RELIC.STAT_SUCCESS_PERCENT") + "]";
  for (const char* one : outcomes) text += "\n\n" + tr(one) + chance;
  return text;
}
}  // namespace

// --- the chances under a finger

void RelicRestorePercentage::SetPercentInfo(const relics::Part* _RelicPartsInfo, bool _Restore) {
  RelicPartsInfo = _RelicPartsInfo;
  bRestore = _Restore;
  setActive(RelicPartsInfo);
  Close();
}
void RelicRestorePercentage::Open() {
  if (!RelicPartsInfo) return;
  tell((bRestore ? chanceOfSuccess(*RelicPartsInfo, 1) : "") + chancesOfGrades(*RelicPartsInfo, 1), 480);
}
void RelicRestorePercentage::Close() { tell(tr("SYSTEM.BASE.PERCENT"), 100); }
void RelicRestorePercentage::tell(const std::string& text, float width) {
  PercentageText = text;
  object().setSize({width + 20, measureText(text, PercentageText.style(), width).height + 48});
}

// --- all relics

void RelicRestoreEffectCon::begin(bool ofAll) {
  RelicIndex = RelicPartsIndex = 0;
  RelicStatContents.shown(ofAll);
  RelicInfoContents.shown(!ofAll);
  for (Widget* one : {&ReicOpenButton, &RestoreButton, &RestoreBackButton, &PercentageButton, &CloseButton})
    one->hide();
  RestorePercentage->SetPercentInfo(nullptr, false);
}
void RelicRestoreEffectCon::SetStat() {
  begin(true);
  std::string lines;
  for (const auto& [stat, sum] : GameMain::relicStats(0)) lines += items().GetStatData(stat, sum) + "\n";
  RelicStatText = lines.empty() ? "-" : lines;
  const auto& all = TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo;
  const auto whole = std::count_if(all.begin(), all.end(), [](const auto& relic) {
    const size_t parts = relics::parts(relic.first).size();
    return parts > 0 && relics::restored(relic.first) == int(parts);
  });
  const float part = all.empty() ? 0 : float(whole) / float(all.size());
  ComplateBar.fill(part);
  ComplateText = fmt::format("{} / {} ({:.2f}%)", whole, all.size(), part * 100);
}

// --- one of them: the material of its first part opens it

bool RelicRestoreEffectCon::showMaterial(int item, int needed) {
  const auto* its = items().find(item);
  const int held = GameMain::GetItemInvenCnt(item, false);
  MaterialIcon->SetItemIcon(item, 0, false);
  MaterialText =
      its ? fmt::format("{}\n{} / {}", its->GetName(false), held < needed ? inRed(held) : std::to_string(held), needed)
          : "";
  return its && held >= needed;
}
void RelicRestoreEffectCon::SetRelic(int _RelicIndex) {
  const relics::Relic* relic = relics::relic(_RelicIndex);
  const auto parts = relics::parts(_RelicIndex);
  begin(false);
  RelicIndex = _RelicIndex;
  EffectText.hide();
  TitleText = relic ? relic->strRelic_Name : "";
  MaterialObject.shown(relic);
  MaterialTitleText = tr("UI.RELIC.OPEN_MATERIAL");
  const bool can = relic && !parts.empty() && showMaterial(parts[0]->List_RelicMaterial[0].iMaterialIndex, 1);
  usable(ReicOpenButton, can);
  ReicOpenButton.shown(relic);
  showPrice(DefaultMaterialText, 0, GameMain::relicEnergy);
}

// --- a part

void RelicRestoreEffectCon::SetRelicParts(int _RelicPartsIndex) {
  const relics::Part* its = relics::part(_RelicPartsIndex);
  if (RelicPartsIndex != _RelicPartsIndex) readFromTop(*this);
  begin(false);
  RelicPartsIndex = _RelicPartsIndex;
  MaterialObject.show();
  EffectText.shown(its);
  TitleText = "";
  if (!its) return;
  const relics::Relic* relic = relics::relic(its->iRelic_Index);
  TitleText = fmt::format("{} {}{}", relic ? relic->strRelic_Name : "", relics::placeOf(*its) + 1,
                          tr("UI.RELIC.RELIC_PARTS.STEP"));
  SetEffectText(*its);
  const bool hasEnergy = showPrice(DefaultMaterialText, its->iDefaultMaterialCount, GameMain::relicEnergy);
  const RelicMaterialData& material = its->List_RelicMaterial[0];
  const bool hasMaterial = showMaterial(material.iMaterialIndex, material.iMaterialCount);
  const bool can = hasEnergy && hasMaterial && relics::isOpen(*its);
  const int grade = relics::grade(RelicPartsIndex);
  const bool restored = grade != 0;
  PercentageButton.shown(!restored || its->iType != relics::OnlyOne);
  RestorePercentage->SetPercentInfo(its, !restored);
  MaterialTitleText = tr(restored ? "UI.RELIC.RESTORE.MATERIAL" : "UI.RELIC.MATERIAL");
  RestoreButton.shown(!restored);
  RestoreBackButton.shown(restored);
  usable(RestoreButton, can);
  usable(RestoreBackButton, can && its->iType != relics::OnlyOne && (its->iType != relics::ByGrade || grade < 3));
}
void RelicRestoreEffectCon::SetEffectText(const relics::Part& part) {
  const int reached = relics::grade(part.iRelicParts_Index);
  std::string text = tr("UI.RELIC.RESTORE.EFFECT_EXPALIN") + "\n";
  for (int grade = 1; grade <= relics::grades(part); ++grade) {
    const std::string lines = linesOf(part.iStatus[size_t(grade) - 1], part.iStatusValue[size_t(grade) - 1]);
    text += grade == reached ? lines : inGrey(lines);
    if (grade < 3) text += "\n";
  }
  const std::string whole = linesOf(part.iComplete_Status, part.iComplete_StatusValue);
  if (!whole.empty())
    text += fmt::format("\n\n[{}{}]\n", relics::placeOf(part) + 1, tr("UI.RELIC.RESTORE.EFFECT_STEP")) +
            (reached != 0 ? whole : inGrey(whole));
  EffectText = text;
  EffectText.show();
}
void RelicRestoreEffectCon::refresh() {
  if (RelicPartsIndex == 0) return RelicIndex != 0 ? SetRelic(RelicIndex) : SetStat();
  const bool chances = CloseButton.shown();
  SetRelicParts(RelicPartsIndex);
  if (chances) PercentageButtonClick();
}

void RelicRestoreEffectCon::PercentageButtonClick() {
  const relics::Part* its = relics::part(RelicPartsIndex);
  if (!its) return;
  PercentageButton.hide();
  CloseButton.show();
  std::string text = relics::grade(RelicPartsIndex) == 0 ? chanceOfSuccess(*its, 2) : "";
  switch (its->iType) {
    case relics::OneOfThree:
      text += evenChances(
          {"UI.RELIC.STAT_FIRST_PERCENT", "UI.RELIC.STAT_SECOND_PERCENT", "UI.RELIC.STAT_THIRD_PERCENT"}, "33.33%");
      break;
    case relics::ByGrade: text += chancesOfGrades(*its, 2); break;
    case relics::OneOfTwo:
      text += evenChances({"UI.RELIC.STAT_FIRST_PERCENT", "UI.RELIC.STAT_SECOND_PERCENT"}, "50.00%");
      break;
    default: break;
  }
  EffectText = text;
}
void RelicRestoreEffectCon::CloseButtonClick() {
  const relics::Part* its = relics::part(RelicPartsIndex);
  if (!its) return;
  PercentageButton.show();
  CloseButton.hide();
  SetEffectText(*its);
}

// --- what the buttons explain

void RelicRestoreEffectCon::ClickRelicOpenButton() { tell(tr("UI.RELIC.SPECIAL_RESTORE")); }
void RelicRestoreEffectCon::ClickRestoreButton() {
  const relics::Part* its = relics::part(RelicPartsIndex);
  if (!its || RestoreSkipButton.shown()) return;
  tell(tr("UI.RELIC.RESTORE.EXPLANIN", {{"<PERCENT>", fmt::format("{}", its->iRestorePercentage / 10'000.0)}}));
}
void RelicRestoreEffectCon::ClickRestoreBackButton() {
  const relics::Part* its = relics::part(RelicPartsIndex);
  if (!its || RestoreSkipButton.shown()) return;
  const std::string text = tr("UI.RELIC.RESTORE_RETRY.EXPLANIN");
  if (its->iRestoreBackDia < 1) return tell(text);
  olderDialog<ConfirmManager>().SetConfirm_Cost2(text, CostType::Dia, tr("UI.RELIC.RESTORE_RETRY.COST"),
                                                 its->iRestoreBackDia, {}, "알림");
}
void RelicRestoreEffectCon::TestRelicRestore() {
  if (!relics::part(RelicPartsIndex)) return;
  GameMain::dicRelicParts_HoldData.set(RelicPartsIndex, {RelicPartsIndex, Random::below(3) + 1});
  above<RelicRegistCon>(*this).UpdateReleic();
}
