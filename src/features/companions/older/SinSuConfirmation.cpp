#include "features/companions/older/SinSuConfirmation.h"

#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemRedraw.h"
#include "features/draws/Draws.h"
#include "ui/dialogs/Questions.h"

namespace {
constexpr int mostRedraws = 5;
constexpr int64_t minute = 60, hour = 60 * minute, day = 24 * hour;

const std::vector<STRUCT_REDRAWINFO>& slots() { return draws::redraws[older::beasts().redraw]; }
int64_t secondsLeft(const STRUCT_REDRAWINFO& slot) {
  return int64_t(uint32_t(slot.iTimestamp)) - int64_t(GameMain::GetTImestampNowRealTime());
}
std::string timeText(uint32_t left) {
  if (left == 0) return tr("UI.SINSU.REMAIN_TIME_OVER");
  std::string text = tr("UI.SINSU.REMAIN_TIME");
  if (left >= day) text += std::to_string(left / day) + tr("UI.TEXT.DAY");
  if (left % day >= hour) text += std::to_string(left % day / hour) + tr("UI.TEXT.HOUR");
  return text + std::to_string(left % hour / minute) + tr("UI.TEXT.MIN");
}
// What the next redraw costs; none: this beast can't be changed any more, or never.
std::optional<int> priceOf(const STRUCT_REDRAWINFO& slot) {
  const auto row =
      TextDataHolder::GetTextData_ItemRedraw().GetTextDataItemRedraw(older::beasts().redraw, slot.iItemIndex);
  const size_t next = size_t(slot.iDrawCount);
  if (row.strRedraw_Name == tr("SYSTEM.SINSU.CHECK_SINSU_NAME") || next >= row.iRedraw_ChangeCost.size()) return {};
  return row.iRedraw_ChangeCost[next];
}
}  // namespace

void ListItem_SinSuRedraw::ItemSetting(const STRUCT_REDRAWINFO& slot, bool fresh) {
  const int64_t left = secondsLeft(slot);
  DataKey = slot.iIndex;
  m_SinSuIcon->SetIcon(slot.iItemIndex);
  m_Image_Badge.shown(fresh);
  m_Text_Having.shown(older::beasts().held(slot.iItemIndex) > 0);
  m_Text_RemainTime = left < 0 || slot.iDrawCount >= mostRedraws
                          ? tr("UI.REDRAW_REMAIN_TIME.OVER")
                          : tr("UI.REDRAW_REMAIN_TIME.DAY", {{"<DAY>", std::to_string(left / day)}});
}
void ListItem_SinSuRedraw::ClickListItem() { above<SinSuConfirmation>(*this).ListRedrawItemClick(int(DataKey)); }

void SinSuConfirmation::onBuilt() {
  m_SinsuInfinityScroll.fill([this](ListItem_SinSuRedraw& row, int i) {
    const STRUCT_REDRAWINFO& slot = slots().at(size_t(i));
    row.ItemSetting(slot, slot.iNew == 1 && !seen_.count(slot.iIndex));
    if (size_t(i) + 1 == slots().size()) draws::moreRedraws(older::beasts().redraw);
  });
}
void SinSuConfirmation::onEnabled() {
  listening_ = draws::changed.add([this] { RedrawListUpdate(); });
}
void SinSuConfirmation::onDisabled() { draws::changed.stop(listening_); }

void SinSuConfirmation::ConfirmationTab() {
  seen_.clear();
  show();
  m_SinsuInfinityScroll.count(slots().size());
  ListRedrawItemClick(0);
  NetworkMain::SendRedrawList(older::beasts().redraw, 0);
}
void SinSuConfirmation::RedrawListUpdate() {
  m_SinsuInfinityScroll.keep(slots().size());
  Obj_NoneList.shown(slots().empty());
  ListRedrawItemClick(m_SelectedSinSuID);
}
const STRUCT_REDRAWINFO* SinSuConfirmation::find(int slot) const {
  for (const STRUCT_REDRAWINFO& one : slots())
    if (one.iIndex == slot) return &one;
  return nullptr;
}

void SinSuConfirmation::ListRedrawItemClick(int slot) {
  const STRUCT_REDRAWINFO* its = slot != 0 ? find(slot) : nullptr;
  const auto beast = its ? older::beasts().card(its->iItemIndex) : std::nullopt;
  m_SelectedSinSuID = beast ? slot : 0;
  if (beast) seen_.insert(slot);
  m_SinsuInfinityScroll.choose(beast ? std::optional<int64_t>(slot) : std::nullopt);
  m_SinsuInfinityScroll.refresh();
  if (!beast) return showNone();
  m_SinSuIcon->SetIcon(its->iItemIndex);
  m_Text_SinSuName = colored(*beast);
  m_Text_SinSuEffText = older::effectLines(*beast);
  showPrice(*its);
}
void SinSuConfirmation::showNone() {
  m_SinSuIcon->SetIcon(0);
  for (Widget* text : {&m_Text_SinSuName, &m_Text_SinSuEffText}) *text = "";
  m_Text_SinSuChangeCost = "0";
  m_Text_SinSuRemainCount = tr("UI.SINSU.REMAIN_COUNT", {{"<COUNT>", "0"}});
  stopCountdown(m_Text_SinSuRemainTime);
  m_Text_SinSuRemainTime = tr("UI.SINSU.REMAIN_TIME") + "0" + tr("UI.TEXT_DAY") + " 0" + tr("UI.TEXT_HOUR");
  usable(m_Button_Confirm, false);
  usable(m_Button_Change, false);
}
void SinSuConfirmation::showPrice(const STRUCT_REDRAWINFO& slot) {
  const std::optional<int> price = priceOf(slot);
  m_Text_SinSuChangeCost = price ? grouped(*price) : tr("SYSTEM.IMPOSSIBILITY");
  m_Text_SinSuRemainCount =
      tr("UI.SINSU.REMAIN_COUNT", {{"<COUNT>", std::to_string(std::max(mostRedraws - slot.iDrawCount, 0))}});
  usable(m_Button_Confirm, true);
  usable(m_Button_Change, price && GameMain::rubies >= *price && secondsLeft(slot) > 0);
  countdown(
      m_Text_SinSuRemainTime, uint32_t(slot.iTimestamp), [this] { usable(m_Button_Change, false); }, timeText);
}

const STRUCT_REDRAWINFO* SinSuConfirmation::chosen() const {
  if (!draws::redrawUnanswered) return find(m_SelectedSinSuID);
  NetworkMain::SendRedrawList(older::beasts().redraw, 0);  // he decides on what he sees
  return nullptr;
}
// The slot may hold another beast by the time he answers.
void SinSuConfirmation::send(int action, const STRUCT_REDRAWINFO& asked) {
  const STRUCT_REDRAWINFO* now = find(asked.iIndex);
  if (now && now->iItemIndex == asked.iItemIndex) NetworkMain::SendRedraw(action, older::beasts().redraw, asked.iIndex);
}
void SinSuConfirmation::ClickConfirm() {
  constexpr int keeps = 0;
  const STRUCT_REDRAWINFO* its = chosen();
  if (!its) return;
  ask(*this,
      colored(*older::beasts().card(its->iItemIndex)) + tr("UI.Sinsu.Redraw.MSG.1") + "\n\n" +
          tr("UI.Sinsu.Redraw.MSG.2"),
      [this, asked = *its] { send(keeps, asked); });
}
void SinSuConfirmation::ClickChange() {
  constexpr int changes = 1;
  const STRUCT_REDRAWINFO* its = chosen();
  const std::optional<int> price = its ? priceOf(*its) : std::nullopt;
  if (!price) return;
  const Card beast = *older::beasts().card(its->iItemIndex);
  askCost(*this, colored(beast) + tr("UI.Sinsu.Redraw.MSG.3") + "\n\n" + beast.name + tr("UI.Sinsu.Redraw.MSG.4"),
          *price, enum_CostType::Gold, [this, asked = *its] { send(changes, asked); });
}
