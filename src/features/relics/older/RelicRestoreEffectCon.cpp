#include "features/relics/older/RelicRestoreEffectCon.h"

#include "features/relics/older/RelicUIContainer.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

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
}
void RelicRestoreEffectCon::SetRelicParts(int _RelicPartsIndex) {
  if (!relics::part(_RelicPartsIndex)) return ClickCollectionEffCon();
  part_ = _RelicPartsIndex;
  SelectRelicInfo(_RelicPartsIndex, false);
  if (!CloseButton.shown()) PercentageButton.show();
  AutoOpenBtn.hide();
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
