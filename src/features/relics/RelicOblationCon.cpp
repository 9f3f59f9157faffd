#include "features/relics/RelicOblationCon.h"

#include "core/Growth.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Follow.h"
#include "features/relics/UICon_Relics.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "world/effects/Effects.h"

namespace {
constexpr int64_t mostCost = 1'999'999'999, mostEnergy = 1'999'999'999;

const _TextData_ItemInfo_New& itemOf(const relics::Tribute& tribute) {
  return *TextDataHolder::GetTextData_ItemInfo().find(tribute.iItem_Index);
}
std::string nameOf(const relics::Tribute& tribute) {
  const auto& item = itemOf(tribute);
  return TextDataHolder::GetTextData_ItemInfo().GetItemHexColorCodes(item.iItem_ItemRank) + item.GetName(false) +
         "</color>";
}
void show(ItemIcon_New& icon, const relics::Tribute& tribute, int count) {
  icon.SetItemIcon(tribute.iItem_Index, false, count);
  icon.Text_Up = std::to_string(count);  // to the last one
}
}  // namespace

void ListItem_RelicTribute::ClickListItem() { above<RelicOblationCon>(*this).SetSelectTribute(int(DataKey)); }
void ListItem_RelicOblation::ClickListItem() { above<RelicOblationCon>(*this).OlblationListItemClick(slot); }

void RelicOblationCon::onBuilt() {
  for (size_t i = 0; i < OblationList.size(); ++i) OblationList[i].slot = i;
  follow(*this, GameMain::purseChanged, [this] { showPrice(OblationCostText, cost(), GameMain::money); });
  for (int grade = 0; grade < everyClass; ++grade)
    Text_GradeTab[size_t(grade)] = TextDataHolder::GetTextData_ItemInfo().GetRankText(grade);
  TributeList->fSpacing = 12;
  TributeList.fill([this](ListItem_RelicTribute& row, int i) {
    const int index = listed_[size_t(i)];
    row.DataKey = index;
    ::show(*row.TributeIcon, *relics::tribute(index), spare(index));
    const auto& fresh = relics::newTributes;
    row.Image_Badge.shown(holds(fresh, index));
  });
  follow(*this, relics::offeredUp, [this](int64_t energy) { SetOblationResult(energy); });
}
void RelicOblationCon::onDisabled() {
  if (forgets) relics::newTributes.clear();
}

void RelicOblationCon::Open() {
  show();
  SelectInnerTab(everyClass);
}
void RelicOblationCon::SelectInnerTab(int _Select) {
  if (!tabs_.pick(_Select)) return;
  offered_ = {};
  ClearSelectTribute();
  listed_ = tributes();
  TributeList.count(listed_.size());
  draw();
}

// What is left of the chosen grade, the rarest first.
std::vector<int> RelicOblationCon::tributes() const {
  std::vector<int> all;
  for (const auto& [index, held] : GameMain::dicRelicTribute_HoldData) {
    const relics::Tribute* its = relics::tribute(index);
    const int rank = its ? relics::rank(*its) : -1;
    if (rank >= 0 && spare(index) > 0 && (tabs_.picked() == everyClass || tabs_.picked() == rank)) all.push_back(index);
  }
  const auto place = [](int index) { return std::pair(-relics::rank(*relics::tribute(index)), index); };
  std::sort(all.begin(), all.end(), [&](int a, int b) { return place(a) < place(b); });
  return all;
}

// --- what is offered

int RelicOblationCon::spare(int tribute) const {
  int rest = relics::heldOf(tribute);
  for (const auto& [index, count] : offered_) rest -= index == tribute ? count : 0;
  return std::max(rest, 0);
}
int64_t RelicOblationCon::cost() const {
  int64_t sum = 0;
  for (const auto& [index, count] : offered_)
    if (index != 0) sum += int64_t(count) * relics::tribute(index)->iRelicTribute_Cost;
  return sum;
}
int64_t RelicOblationCon::energy() const {
  int64_t sum = 0;
  for (const auto& [index, count] : offered_)
    if (index != 0) sum += int64_t(count) * relics::tribute(index)->iRelicTribute_Energy;
  return sum;
}
int RelicOblationCon::most(const relics::Tribute& tribute) const {
  const auto room = [](int64_t limit, int64_t taken, int each) {
    return each > 0 ? std::max<int64_t>(limit - taken, 0) / each : std::numeric_limits<int32_t>::max();
  };
  return int(std::min({int64_t(spare(tribute.iRelicTribute_Index)), room(mostCost, cost(), tribute.iRelicTribute_Cost),
                       room(mostEnergy, GameMain::relicEnergy + energy(), tribute.iRelicTribute_Energy)}));
}

void RelicOblationCon::SetSelectTribute(int tribute) {
  if (tribute == selected_) return SetRegist(tribute, 1);
  selected_ = tribute;
  TributeList.choose(tribute);
  draw();
}
void RelicOblationCon::ClearSelectTribute() {
  selected_ = 0;
  TributeList.choose({});
}
void RelicOblationCon::SetRegist(int tribute, int count) {
  const relics::Tribute* its = relics::tribute(tribute);
  auto slot = std::find_if(offered_.begin(), offered_.end(), [&](auto& one) { return one.tribute == tribute; });
  if (slot == offered_.end())
    slot = std::find_if(offered_.begin(), offered_.end(), [](auto& one) { return one.tribute == 0; });
  if (!its || count < 1) return;
  if (slot == offered_.end()) return toast(tr("UI.RELIC.TRIBUTE_COST.COUNT_ERROR"));
  if (spare(tribute) < count) return toast(tr("UI.RELIC.NULL_ERROR"));
  if (most(*its) < count) return toast(tr("UI.RELIC.TRIBUTE_COST.OVER_ERROR"));
  *slot = {tribute, slot->count + count};
  if (tribute == selected_ && spare(tribute) < 1) ClearSelectTribute();
  draw();
}
void RelicOblationCon::OlblationListItemClick(size_t slot) {
  relics::Offering& its = offered_.at(slot);
  if (its.tribute == 0) return;
  if (--its.count < 1) its = {};
  draw();
}
void RelicOblationCon::AutoResistClick() {
  offered_ = {};
  ClearSelectTribute();
  std::vector<int> cheapFirst = tributes();
  std::sort(cheapFirst.begin(), cheapFirst.end(), [](int a, int b) {
    return std::pair(relics::rank(*relics::tribute(a)), a) < std::pair(relics::rank(*relics::tribute(b)), b);
  });
  size_t slot = 0;
  for (const int tribute : cheapFirst)
    if (const int count = slot < offered_.size() ? most(*relics::tribute(tribute)) : 0)
      offered_[slot++] = {tribute, count};
  if (slot == 0) toast(tr("UI.RELIC.TRIBUTE_COST.OVER_ERROR"));
  draw();
}
void RelicOblationCon::OblationButtonClick() {
  if (GameMain::money < cost()) return tell(tr("SYSTEM.ERROR.Coin.Use.1"));
  if (energy() > 0) NetworkMain::SendRelicHunnap(offered_);
}
void RelicOblationCon::SetOblationResult(int64_t gained) {
  offered_ = {};
  olderDialog<ConfirmManager_StatResult>().SetConfirm_QuestReward(
      [] {}, tr("UI.RELIC.TRIBUTE_COST.CONFIRM"), {fmt::format("{} +{}", tr("UI.RELIC.GET_MATERIAL_POINT"), gained)},
      "");
}

void RelicOblationCon::draw() {
  if (const auto now = tributes(); now != listed_) {
    listed_ = now;
    TributeList.keep(listed_.size());
  }
  TributeList.refresh();
  _Obj_NoneList.shown(listed_.empty() && energy() == 0);
  for (Widget& badge : Image_Badge_Relic_GradeTab) badge.hide();
  for (const int index : relics::newTributes)
    if (const relics::Tribute* its = relics::tribute(index); its && relics::rank(*its) >= 0) {
      Image_Badge_Relic_GradeTab[everyClass].show();
      Image_Badge_Relic_GradeTab[size_t(std::min(relics::rank(*its), everyClass))].show();
    }

  const relics::Tribute* chosen = relics::heldOf(selected_) > 0 ? relics::tribute(selected_) : nullptr;
  TributeDetailInfoCon.shown(chosen);
  TributeEffectlInfoCon.shown(!chosen);
  if (chosen) {
    ::show(*TributeIcon, *chosen, spare(selected_));
    TributeNameText = nameOf(*chosen);
    TributeInfoText = fmt::format("{}\n\n{} : {}", replaced(itemOf(*chosen).strItem_Explain, "|", "\n"),
                                  tr("UI.RELIC.GET_MATERIAL_POINT"), chosen->iRelicTribute_Energy);
  }

  std::string lines;
  for (size_t i = 0; i < offered_.size(); ++i) {
    const auto& [index, count] = offered_[i];
    const relics::Tribute* its = relics::tribute(index);
    const bool changes = std::exchange(OblationList[i].count, count) != count;
    OblationList[i].TributeIcon->setActive(its);
    if (!its) continue;
    ::show(*OblationList[i].TributeIcon, *its, count);
    if (changes) GameMain::OutPoolEffect_UI("UI_EFF_ItemFlash", OblationList[i].object());
    lines +=
        fmt::format("{}{} +{}", lines.empty() ? "" : "\n", nameOf(*its), int64_t(count) * its->iRelicTribute_Energy);
  }
  OblationInfoText = lines;
  showPrice(OblationCostText, cost(), GameMain::money);
  OblationResultText = grouped(energy());
  usable(OblationButton, energy() > 0);
}
