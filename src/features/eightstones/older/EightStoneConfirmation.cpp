#include "features/eightstones/older/EightStoneConfirmation.h"

#include "core/Countdown.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Follow.h"
#include "features/draws/older/OlderRedraws.h"
#include "ui/dialogs/Questions.h"

namespace {
OlderRedraws waiting() { return {cardKind(GachaType::ZODIAC)}; }  // the stones that the server draws anew
const CardKind& drawn() { return waiting().kind; }
const std::vector<STRUCT_REDRAWINFO>& slots() { return waiting().all(); }
std::string question(int stone, const char* what, const char* warning) {
  const Card card = *drawn().card(stone);
  return fmt::format(
      "<size=34>{}</size><size=28>  팔괘석을 {}하시겠습니까?\n\n</size><size=26><color=#ff0000>({})</color></size>",
      colored(card), what, warning);
}
}  // namespace

void ListItem_ESRedraw::ItemSetting(const STRUCT_REDRAWINFO& slot, bool fresh) {
  const auto days = OlderRedraws::daysLeft(slot);
  DataKey = slot.iIndex;
  m_EightStoneIcon->show(drawn(), slot.iItemIndex);
  m_Image_Badge.shown(fresh);
  m_Text_Having.shown(drawn().held(slot.iItemIndex) > 0);
  m_Text_RemainTime =
      days ? tr("UI.REDRAW.DAYS_COUNT", {{"<COUNT>", std::to_string(*days)}}) : tr("UI.REDRAW.NOT_CHANGE");
}
void ListItem_ESRedraw::ClickListItem() { above<EightStoneConfirmation>(*this).ListRedrawItemClick(int(DataKey)); }

void EightStoneConfirmation::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] {
    if (m_SelectedESID != 0) ListRedrawItemClick(m_SelectedESID);
  });
  m_EightStoneInfinityScroll.fill([this](ListItem_ESRedraw& row, int i) {
    const STRUCT_REDRAWINFO& slot = slots().at(size_t(i));
    row.ItemSetting(slot, slot.iNew == 1 && !seen_.count(slot.iIndex));
    if (size_t(i) + 1 == slots().size()) draws::moreRedraws(drawn().redraw);
  });
  follow(*this, draws::changed, [this] { RedrawListUpdate(); });
}

void EightStoneConfirmation::ConfirmationTab() {
  seen_.clear();
  show();
  m_EightStoneInfinityScroll.count(slots().size());
  CloseConfirmInfo();
  NetworkMain::SendRedrawList(drawn().redraw, 0);
}
void EightStoneConfirmation::RedrawListUpdate() {
  const int before = m_SelectedESIconID;
  m_EightStoneInfinityScroll.keep(slots().size());
  Obj_NoneList.shown(slots().empty());
  m_SelectedESID != 0 ? ListRedrawItemClick(m_SelectedESID) : m_EightStoneInfinityScroll.refresh();
  if (m_SelectedESID == 0 || m_SelectedESIconID == before) return;
  const auto its =
      std::find_if(slots().begin(), slots().end(), [&](auto& one) { return one.iIndex == m_SelectedESID; });
  m_EightStoneInfinityScroll->Go_ScrollView_Align_For_WantDataCount(int(its - slots().begin()));  // what it has become
}

// --- the chosen one

void EightStoneConfirmation::showIcons(int stone) {
  m_Detail_EightStoneIcon->show(drawn(), stone);
  m_Right_EightStoneIcon->show(drawn(), stone);
}
void EightStoneConfirmation::ListRedrawItemClick(int slot) {
  const STRUCT_REDRAWINFO* its = waiting().find(slot);
  const auto card = its ? drawn().card(its->iItemIndex) : std::nullopt;
  if (!card) return CloseConfirmInfo();
  if (m_SelectedESID != slot || m_SelectedESIconID != its->iItemIndex) m_ConfirmContainer.hide();
  m_SelectedESID = slot;
  m_SelectedESIconID = its->iItemIndex;
  seen_.insert(slot);
  m_EightStoneInfinityScroll.choose(slot);
  m_EightStoneInfinityScroll.refresh();
  showIcons(its->iItemIndex);
  m_Text_Detail_Name = card->name;
  m_Text_Detail_Name.textColor(items().GetItemColor(card->grade, false));
  std::string effects;
  for (const class_SinSuEff& effect : card->stats) effects += items().GetStatData(effect.iStat, effect.iVer) + "\n";
  m_Text_Detail_Effect = effects;

  const std::optional<int> price = waiting().price(*its);
  const bool canPay = showPrice(m_Text_ESChangeCost, price.value_or(0), GameMain::rubies);
  if (!price) m_Text_ESChangeCost = "불가";
  m_Text_ESRemainCount = fmt::format("변경 가능 횟수 : {}회", draws::redrawsLeft(*its));
  CloseButton.show();
  usable(m_Button_Confirm, true);
  usable(m_Button_Change, price && canPay && secondsUntil(uint32_t(its->iTimestamp)) > 0);
  countdown(
      m_Text_ESRemainTime, uint32_t(its->iTimestamp), [this] { usable(m_Button_Change, false); },
      RedrawTime{"변경 시간 초과", "변경 남은 시간 : ", "일", "시", "분"});
}
void EightStoneConfirmation::CloseConfirmInfo() {
  m_SelectedESID = m_SelectedESIconID = 0;
  m_EightStoneInfinityScroll.choose({});
  m_EightStoneInfinityScroll.refresh();
  m_ConfirmContainer.hide();
  showIcons(0);
  for (Widget* text : {&m_Text_Detail_Name, &m_Text_Detail_Effect}) *text = "";
  showPrice(m_Text_ESChangeCost, 0, 0);
  m_Text_ESRemainCount = "변경 가능 횟수 : 0회";
  CloseButton.hide();
  stopCountdown(m_Text_ESRemainTime);
  m_Text_ESRemainTime = "변경 남은 시간 : 0일 0시";
  usable(m_Button_Confirm, false);
  usable(m_Button_Change, false);
}

// --- keeping and changing it

void EightStoneConfirmation::ClickConfirm() {
  const STRUCT_REDRAWINFO* its = waiting().toDecide(m_SelectedESID);
  if (!its) return;
  ask(*this, question(its->iItemIndex, "확정", "확정시 다른 팔괘석으로 교체가 불가합니다."),
      [asked = *its] { waiting().decide(asked, false); });
}
void EightStoneConfirmation::ClickChange() {
  const STRUCT_REDRAWINFO* its = waiting().toDecide(m_SelectedESID);
  const std::optional<int> price = its ? waiting().price(*its) : std::nullopt;
  if (!price) return;
  asked_ = *its;
  m_Text_ConfirmESInfo = question(its->iItemIndex, "변경", "동일한 등급 내 다른 팔괘석으로 교체됩니다.");
  m_Text_ConfirmESChangeCost = grouped(*price);
  m_ConfirmContainer.show();
}
void EightStoneConfirmation::ClickRedrawConfirmation(bool yes) {
  m_ConfirmContainer.hide();
  if (yes) waiting().decide(asked_, true);
}
