#include "features/companions/older/SinSuConfirmation.h"

#include "core/Countdown.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemRedraw.h"
#include "engine/scene/Follow.h"
#include "features/draws/older/OlderRedraws.h"
#include "ui/dialogs/Questions.h"

namespace {
OlderRedraws waiting() { return {older::beasts()}; }
const std::vector<STRUCT_REDRAWINFO>& slots() { return waiting().all(); }

// What the next redraw costs; none: this beast can't be changed any more, or never.
std::optional<int> priceOf(const STRUCT_REDRAWINFO& slot) {
  const auto row =
      TextDataHolder::GetTextData_ItemRedraw().GetTextDataItemRedraw(older::beasts().redraw, slot.iItemIndex);
  return row.strRedraw_Name == tr("SYSTEM.SINSU.CHECK_SINSU_NAME") ? std::nullopt : waiting().price(slot);
}
}  // namespace

void ListItem_SinSuRedraw::ItemSetting(const STRUCT_REDRAWINFO& slot, bool fresh) {
  const auto days = OlderRedraws::daysLeft(slot);
  DataKey = slot.iIndex;
  m_SinSuIcon->SetIcon(slot.iItemIndex);
  m_Image_Badge.shown(fresh);
  m_Text_Having.shown(older::beasts().held(slot.iItemIndex) > 0);
  m_Text_RemainTime =
      days ? tr("UI.REDRAW_REMAIN_TIME.DAY", {{"<DAY>", std::to_string(*days)}}) : tr("UI.REDRAW_REMAIN_TIME.OVER");
}
void ListItem_SinSuRedraw::ClickListItem() { above<SinSuConfirmation>(*this).ListRedrawItemClick(int(DataKey)); }

void SinSuConfirmation::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] {
    if (const STRUCT_REDRAWINFO* its = waiting().find(m_SelectedSinSuID)) showPrice(*its);
  });
  m_SinsuInfinityScroll.fill([this](ListItem_SinSuRedraw& row, int i) {
    const STRUCT_REDRAWINFO& slot = slots().at(size_t(i));
    row.ItemSetting(slot, slot.iNew == 1 && !seen_.count(slot.iIndex));
    if (size_t(i) + 1 == slots().size()) draws::moreRedraws(older::beasts().redraw);
  });
  follow(*this, draws::changed, [this] { RedrawListUpdate(); });
}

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

void SinSuConfirmation::ListRedrawItemClick(int slot) {
  const STRUCT_REDRAWINFO* its = waiting().find(slot);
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
  ::showPrice(m_Text_SinSuChangeCost, 0, 0);
  m_Text_SinSuRemainCount = tr("UI.SINSU.REMAIN_COUNT", {{"<COUNT>", "0"}});
  stopCountdown(m_Text_SinSuRemainTime);
  m_Text_SinSuRemainTime = tr("UI.SINSU.REMAIN_TIME") + "0" + tr("UI.TEXT_DAY") + " 0" + tr("UI.TEXT_HOUR");
  usable(m_Button_Confirm, false);
  usable(m_Button_Change, false);
}
void SinSuConfirmation::showPrice(const STRUCT_REDRAWINFO& slot) {
  const std::optional<int> price = priceOf(slot);
  const bool canPay = ::showPrice(m_Text_SinSuChangeCost, price.value_or(0), GameMain::rubies);
  if (!price) m_Text_SinSuChangeCost = tr("SYSTEM.IMPOSSIBILITY");
  m_Text_SinSuRemainCount = tr("UI.SINSU.REMAIN_COUNT", {{"<COUNT>", std::to_string(draws::redrawsLeft(slot))}});
  usable(m_Button_Confirm, true);
  usable(m_Button_Change, price && canPay && secondsUntil(uint32_t(slot.iTimestamp)) > 0);
  countdown(
      m_Text_SinSuRemainTime, uint32_t(slot.iTimestamp), [this] { usable(m_Button_Change, false); },
      RedrawTime{tr("UI.SINSU.REMAIN_TIME_OVER"), tr("UI.SINSU.REMAIN_TIME"), tr("UI.TEXT.DAY"), tr("UI.TEXT.HOUR"),
                 tr("UI.TEXT.MIN")});
}

void SinSuConfirmation::ClickConfirm() {
  const STRUCT_REDRAWINFO* its = waiting().toDecide(m_SelectedSinSuID);
  if (!its) return;
  ask(*this,
      colored(*older::beasts().card(its->iItemIndex)) + tr("UI.Sinsu.Redraw.MSG.1") + "\n\n" +
          tr("UI.Sinsu.Redraw.MSG.2"),
      [asked = *its] { waiting().decide(asked, false); });
}
void SinSuConfirmation::ClickChange() {
  const STRUCT_REDRAWINFO* its = waiting().toDecide(m_SelectedSinSuID);
  const std::optional<int> price = its ? priceOf(*its) : std::nullopt;
  if (!price) return;
  const Card beast = *older::beasts().card(its->iItemIndex);
  askCost(*this, colored(beast) + tr("UI.Sinsu.Redraw.MSG.3") + "\n\n" + beast.name + tr("UI.Sinsu.Redraw.MSG.4"),
          *price, enum_CostType::Gold, [asked = *its] { waiting().decide(asked, true); });
}
