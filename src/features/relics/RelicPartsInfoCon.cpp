#include "features/relics/RelicPartsInfoCon.h"

#include "core/Growth.h"
#include "core/Items.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/TextUnits.h"
#include "engine/ui/Taps.h"
#include "features/relics/UICon_Relics.h"
#include "ui/Helpers.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
std::string number(int millionths) { return fmt::format("{:.7g}", (millionths / 100) / 100.0); }
std::string percent(int millionths) { return number(millionths) + "%"; }

std::string lineOf(int stat, int value) {
  const auto [name, amount] = items().statAndValue(stat, value);
  return name + " " + amount + "\n";
}
std::string linesOf(const std::array<int, 3>& stats, const std::array<int, 3>& values) {
  std::string lines;
  for (size_t i = 0; i < stats.size(); ++i)
    if (stats[i] != 0) lines += lineOf(stats[i], values[i]);
  return lines;
}
std::string gainsOf(int relic) {  // 0: of all
  std::string lines;
  for (const auto& [stat, value] : GameMain::relicStats(relic)) lines += lineOf(stat, value);
  return lines;
}
}  // namespace

void RelicPartsInfoCon::SelectRelicInfo(int partIdx, bool isAutoActivating) {
  if (partIdx != PartIdx) {
    leavePart();
    readFromTop(*this);
  }
  PartIdx = partIdx;
  SelectedID = choice(part());
  if (std::exchange(goesOn_, isAutoActivating) && !goesOn_)
    Taps::comesUp(AutoOpenBtn.object());  // he may be about to stop it
  SetText();
  SetItem();
  SetButton();
}

void RelicPartsInfoCon::leavePart() {
  CloseButtonClick();
  UIManager::UIClose(enum_UICon::UICon_MiniInven);  // it offers what suits this one
}

void RelicPartsInfoCon::SetText() {
  const relics::Part& its = part();
  const relics::Relic* relic = relics::relic(its.iRelic_Index);
  Text_Title = fmt::format("{} {}{}", relic ? relic->strRelic_Name : "", relics::placeOf(its) + 1,
                           tr("UI.RELIC.RELIC_PARTS.STEP"));
  Text_SuccessPercent = fmt::format("{} : {}", tr("UI.RELIC.RESTORE_SUCCESS_PERCENT"), percent(its.iRestorePercentage));
  const int reached = relics::grade(PartIdx);
  std::string effects;
  for (int grade = 1; grade <= relics::grades(its); ++grade) {
    const size_t row = size_t(grade) - 1;
    if (const std::string lines = linesOf(its.iStatus[row], its.iStatusValue[row]); !lines.empty())
      effects += UIManager::RichTextColor(grade == reached ? "#FDD398" : "#666666", lines) + "\n";
  }
  while (effects.ends_with('\n')) effects.pop_back();
  Text_CurrentEff = effects;
}

void RelicPartsInfoCon::PercentageButtonClick() {
  if (PartIdx == 0) return;
  const relics::Part& its = part();
  const auto line = [](const char* key, const std::string& chance) { return tr(key) + chance + "\n"; };
  std::string chances;
  if (its.iType == relics::OneOfThree)
    for (const char* key :
         {"UI.RELIC.STAT_FIRST_PERCENT", "UI.RELIC.STAT_SECOND_PERCENT", "UI.RELIC.STAT_THIRD_PERCENT"})
      chances += line(key, "33.33%");
  if (its.iType == relics::ByGrade) {
    const auto& rates = its.iStatusPercentage;
    chances = line("UI.RELIC.STAT_LOW_PERCENT", percent(rates[0])) +
              line("UI.RELIC.STAT_MIDDLE_PERCENT", percent(rates[1])) +
              line("UI.RELIC.STAT_HIGH_PERCENT", percent(rates[2]));
    size_t grade = 0;
    for (const char* mark : {"$!", "$@", "$#"}) chances = replaced(chances, mark, number(rates[grade++]));
  }
  if (its.iType == relics::OneOfTwo)
    chances = line("UI.RELIC.STAT_FIRST_PERCENT", "50%") + line("UI.RELIC.STAT_SECOND_PERCENT", "50%");
  Text_Percent = chances;
  Text_Percent.show();
  EffectListCon.hide();
  PercentageButton.hide();
  CloseButton.show();
}
void RelicPartsInfoCon::CloseButtonClick() {
  Text_Percent.hide();
  EffectListCon.show();
  PercentageButton.show();
  CloseButton.hide();
}

// --- what it takes

size_t RelicPartsInfoCon::choice(const relics::Part& part) const {
  constexpr int hasNoOther = 32031;
  return part.List_RelicMaterial[0].iMaterialIndex == hasNoOther ? 0 : SelectedID;
}
int RelicPartsInfoCon::material() const { return part().List_RelicMaterial[choice(part())].iMaterialIndex; }
bool RelicPartsInfoCon::isSupplied(const relics::Part& part) const { return relics::isSupplied(part, choice(part)); }

void RelicPartsInfoCon::SetItem() {
  const RelicMaterialData& its = part().List_RelicMaterial[choice(part())];
  const int held = GameMain::GetItemInvenCnt(its.iMaterialIndex, false);
  Material->SetItemIcon(its.iMaterialIndex, its.bMaterialBoundType, 0);
  const std::string counts = fmt::format("({}/{})", grouped(held), grouped(its.iMaterialCount));
  Text_MaterialCnt = held < its.iMaterialCount ? UIManager::RichTextColor(enum_TextColor::Red, counts) : counts;
  Text_MaterialTitle = items().GetItemName(its.iMaterialIndex, false, 0, true);
  Power.sprite("Icon_Relic");
  const int energy = part().iDefaultMaterialCount;
  Text_PowerCnt = energy;
  UIManager::SetTextColor(GameMain::relicEnergy < energy ? enum_TextColor::Red : enum_TextColor::White, Text_PowerCnt);
}
void RelicPartsInfoCon::MiniInvenOpen() {
  const uint64_t selected = GameMain::GetItemUnique(material());
  withScreen<UICon_MiniInven>([this, selected](auto& picker) {
    picker.Open_For_RelicMaterial(PartIdx, selected, [self = Ref(this)](const ItemLiveData_New& item) {
      if (!self || !self->activeInScene()) return;
      const auto& both = self->part().List_RelicMaterial;
      for (size_t i = 0; i < both.size(); ++i)
        if (both[i].iMaterialIndex == item.index) self->SelectedID = i;
      self->SelectRelicInfo(self->PartIdx, self->goesOn_);
    });
  });
}

// --- what can be done

void RelicPartsInfoCon::SetButton() {
  using enum Enum_RelicCondition;
  const relics::Part& its = part();
  const int grade = relics::grade(PartIdx);
  currentBtnCondition = !isSupplied(its)                             ? NeedMoreCash
                        : goesOn_                                    ? AutoRestoreActivating
                        : grade != 0 && grade >= relics::grades(its) ? Completed
                        : grade != 0                                 ? RestorePossible
                        : !relics::isOpen(its)                       ? Unopened
                                                                     : Possible;
  const bool can = currentBtnCondition == RestorePossible || currentBtnCondition == Possible;
  const bool stops = currentBtnCondition == AutoRestoreActivating;
  Text_BtnRestore = tr(grade != 0 ? "UI.RELIC.RESTORE_RETRY.BUTTON_TEXT" : "UI.RELIC.RESTORE.BUTTON_TEXT");
  Taps::relabel(Text_BtnAutoRestore, tr(stops        ? "UI.RELIC.RESTORE_STOP.BUTTON_TEXT"
                                        : grade != 0 ? "UI.RELIC.RESTORE_RETRY_AUTO.BUTTON_TEXT"
                                                     : "UI.RELIC.RESTORE_AUTO.BUTTON_TEXT"));
  usable(OpenBtn, can);
  AutoOpenBtn.object().need<OnlyStops>().setEnabled(stops);
  AutoOpenBtn.look(stops ? "button" : "button.plain");  // then it is the one thing to do
  usable(AutoOpenBtn, can || stops);
}

// --- what they have brought

void RelicCollectionCon::SetAllEff() {
  Text_CollectionTitle = tr("UI.RELIC.ALL_RESTORE_EFFECT");
  Text_TotalEff = gainsOf(0);
  Obj_Complete.hide();
  ExitButton.hide();
}
void RelicCollectionCon::SetEachRelicEff(int relicIdx) {
  const relics::Relic* relic = relics::relic(relicIdx);
  Text_CollectionTitle = relic ? relic->strRelic_Name : "";
  Text_TotalEff = gainsOf(relicIdx);
  const auto parts = relics::parts(relicIdx);
  Obj_Complete.shown(!parts.empty());
  if (parts.empty()) return;
  const relics::Part& last = *parts.back();
  Text_CompleteEff = linesOf(last.iComplete_Status, last.iComplete_StatusValue);
  for (Widget* text : {&Obj_CompleteReward, &Text_CompleteEff}) UIManager::SetTextColor(enum_TextColor::White, *text);
}
