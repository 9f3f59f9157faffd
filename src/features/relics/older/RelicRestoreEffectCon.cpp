#include "features/relics/older/RelicRestoreEffectCon.h"

#include "core/Items.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/draw/Painter.h"
#include "features/relics/older/RelicUIContainer.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

namespace {
std::string percent(int millionths, int decimals) {  // cut, not rounded
  const int unit = decimals == 1 ? 1000 : 100;
  return fmt::format("{:.7g}%", double(millionths / unit) / (10'000 / unit));
}
std::string chancesOf(const relics::Part& part, int decimals) {
  struct Outcome {
    const char *key, *color;
    std::string chance;
  };
  const int low = part.iStatusPercentage[0], middle = part.iStatusPercentage[1];
  std::vector<Outcome> all;
  if (part.iType == 0)
    all = {{"FIRST", "#ffffff", "33.33%"}, {"SECOND", "#ffffff", "33.33%"}, {"THIRD", "#ffffff", "33.33%"}};
  if (part.iType == 1)
    all = {{"LOW", "#00ff00", percent(low, decimals)},
           {"MIDDLE", "#0679eb", percent(middle, decimals)},
           {"HIGH", "#ff0000", percent(1'000'000 - low - middle, decimals)}};
  if (part.iType == 3) all = {{"FIRST", "#ffffff", "50.00%"}, {"SECOND", "#ffffff", "50.00%"}};
  std::string text = all.empty() ? "" : "[" + tr("UI.RELIC.STAT_SUCCESS_PERCENT") + "]";
  for (const Outcome& one : all)
    text +=
        "\n" + UIManager::RichTextColor(one.color, tr(fmt::format("UI.RELIC.STAT_{}_PERCENT", one.key)) + one.chance);
  return text;
}
}  // namespace

// --- the chances under a finger

void RelicRestorePercentage::SetPercentInfo(const relics::Part* part, bool restore) {
  part_ = part;
  restore_ = restore;
  setActive(part);
  Close();
}
void RelicRestorePercentage::Open() {
  if (!part_) return;
  const std::string chances = chancesOf(*part_, 1);
  const std::string success =
      restore_ ? tr("UI.RELIC.RESTORE_SUCCESS_PERCENT") + " : " + percent(part_->iRestorePercentage, 1) : "";
  tell(success + (success.empty() || chances.empty() ? "" : "\n\n") + chances);
}
void RelicRestorePercentage::Close() { tell(tr("SYSTEM.BASE.PERCENT")); }
void RelicRestorePercentage::tell(const std::string& text) {
  Control& face = object().need<Control>();
  face.text = text;
  const auto size = measureText(text, face.style);
  object().setSize({size.width + 40, size.height + 24});
}

// --- the panel

void RelicRestoreEffectCon::onBuilt() {
  RelicPartsInfoCon::onBuilt();
  older::stand(*RestorePercentage, {1, 1}, {-16, -80});
  Control& face = RestorePercentage->object().need<Control>();
  face.touchable = true;
  face.style = {.size = 26, .align = Align::Center, .rich = true};
}
void RelicRestoreEffectCon::SetRelic(int _RelicIndex) {
  const relics::Relic* relic = relics::relic(_RelicIndex);
  const auto parts = relics::parts(_RelicIndex);
  if (!relic || parts.empty()) return ClickCollectionEffCon();
  SetRelicParts(parts[0]->iRelicParts_Index);  // its material opens the relic
  part_ = 0;
  Text_Title = relic->strRelic_Name;
  Text_SuccessPercent = tr("UI.RELIC.OPEN_MATERIAL");
  Text_CurrentEff = "";
  PercentageButton.hide();
  RestorePercentage->hide();
  const int held = GameMain::GetItemInvenCnt(material(), false);  // one is enough, and no energy
  Text_MaterialCnt = held < 1 ? UIManager::RichTextColor(enum_TextColor::Red, "(0/1)") : fmt::format("({}/1)", held);
  showPrice(Text_PowerCnt, 0, GameMain::relicEnergy);
  usable(OpenBtn, held >= 1);
}
void RelicRestoreEffectCon::SetRelicParts(int _RelicPartsIndex) {
  const relics::Part* its = relics::part(_RelicPartsIndex);
  if (!its) return ClickCollectionEffCon();
  constexpr int byGrade = 1, hasOneOutcome = 2;
  part_ = _RelicPartsIndex;
  SelectRelicInfo(_RelicPartsIndex, false);
  const int grade = relics::grade(part_);
  if (!CloseButton.shown()) PercentageButton.shown(grade == 0 || its->iType != hasOneOutcome);
  RestorePercentage->SetPercentInfo(its, grade == 0);
  AutoOpenBtn.hide();
  if (grade != 0)  // what comes by taste rather than by grade can always be tried again
    usable(OpenBtn, isSupplied(*its) && its->iType != hasOneOutcome && (its->iType != byGrade || grade < 3));

  std::string whole;
  for (size_t i = 0; i < its->iComplete_Status.size(); ++i)
    if (its->iComplete_Status[i] != 0)
      whole += "\n" + items().GetStatData(its->iComplete_Status[i], its->iComplete_StatusValue[i]);
  if (!whole.empty())
    Text_CurrentEff = Text_CurrentEff.text() +
                      fmt::format("[{}{}]", relics::placeOf(*its) + 1, tr("UI.RELIC.RESTORE.EFFECT_STEP")) +
                      UIManager::RichTextColor(grade != 0 ? "#FDD398" : "#8A8F9C", whole);
}
void RelicRestoreEffectCon::PercentageButtonClick() {
  if (part_ == 0) return;
  RelicPartsInfoCon::PercentageButtonClick();
  Text_Percent = chancesOf(*relics::part(part_), 2);
}
void RelicRestoreEffectCon::ClickCollectionEffCon() { above<RelicRegistCon>(*this).SetStat(); }

void RelicRestoreEffectCon::ClickRestoreBtn() {
  if (Obj_SkipCheckMark.shown()) return;
  if (part_ == 0) return tell(tr("UI.RELIC.SPECIAL_RESTORE"));
  const relics::Part& its = *relics::part(part_);
  if (relics::grade(part_) == 0)
    return tell(tr("UI.RELIC.RESTORE.EXPLANIN", {{"<PERCENT>", fmt::format("{}", its.iRestorePercentage / 10000.0)}}));
  const std::string text = tr("UI.RELIC.RESTORE_RETRY.EXPLANIN");
  if (its.iRestoreBackDia < 1) return tell(text);
  olderDialog<ConfirmManager>().SetConfirm_Cost2(text, CostType::Dia, tr("UI.RELIC.RESTORE_RETRY.COST"),
                                                 its.iRestoreBackDia, {}, "알림");
}
