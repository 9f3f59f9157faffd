#include "features/draws/redraws/RedrawPanel.h"

#include "core/Wallet.h"
#include "data/items/TextData_ItemRedraw.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Follow.h"
#include "features/draws/Draws.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

namespace {
constexpr const char* warning = "#FF0000";
}  // namespace

// --- one of them

void ListItem_Redraw::fill(const CardKind& kind, const STRUCT_REDRAWINFO& slot) {
  DataKey = slot.iIndex;
  const Card card = kind.card(slot.iItemIndex).value_or(Card{});
  for (size_t i = 0; i < Effect_GradeBg.size(); ++i) Effect_GradeBg[i].shown(int(i) + 1 == card.grade);
  Image_Icon.sprite(card.icon);
  Text_Name = card.name;
  Text_Name.textColor(TextDataHolder::GetTextData_ItemInfo().GetItemColor(card.grade, false));
  std::string names, values;
  for (const class_SinSuEff& stat : card.stats) {
    if (stat.iStat == 0) break;
    const auto [name, value] = items().statAndValue(stat.iStat, stat.iVer);
    const char* const line = names.empty() ? "" : "\n";
    names += line + name;
    values += line + value;
  }
  if (Text_Effect.text() != names) readFromTop(*this);  // another piece's
  Text_Effect = names;
  Text_EffectValue = values;
  Image_Possession.shown(kind.held(slot.iItemIndex) > 0);
  Text_RedrawCnt = tr("UI.Redraw.RemainCount", {{"<RemainCount>", std::to_string(draws::redrawsLeft(slot))}});
  showPrice(kind, slot);
}

void ListItem_Redraw::showPrice(const CardKind& kind, const STRUCT_REDRAWINFO& slot) {
  const bool some = draws::redrawsLeft(slot) > 0;
  usable(Button_Redraw, some);
  Text_redraw.shown(some);
  Image_redraw.shown(some);
  Text_redrawLimit.shown(!some);
  Text_RedrawGoods.shown(some);
  if (!some) {
    Text_redrawLimit = tr("UI.Redraw.CanNotRedraw");
    stopCountdown(m_Text_RemainTime);
    m_Text_RemainTime = tr("UI.Redraw.RemainCountOver");
    return;
  }
  const auto costs =
      TextDataHolder::GetTextData_ItemRedraw().GetTextDataItemRedraw(kind.redraw, slot.iItemIndex).iRedraw_ChangeCost;
  const int price = size_t(slot.iDrawCount) < costs.size() ? costs[size_t(slot.iDrawCount)] : 0;
  ::showPrice(Text_RedrawGoods, price, GameMain::rubies);
  if (price == 0) Text_RedrawGoods = "";
  countdown(
      m_Text_RemainTime, uint32_t(slot.iTimestamp), [this] { usable(Button_Redraw, false); },
      [](uint32_t left) {
        constexpr uint32_t hour = 3600, day = 24 * hour;
        return left == 0 ? tr("UI.Redraw.NotEnoughTimeForRedraw")
                         : fmt::format("{}일 {}시간", left / day, left % day / hour);
      });
}
void ListItem_Redraw::Redraw() { above<RedrawPanel>(*this).ClickChange(int(DataKey)); }
void ListItem_Redraw::Confirmation() { above<RedrawPanel>(*this).ClickConfirm(int(DataKey)); }

// --- all of them

void RedrawPanel::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { _InfinitScroll_Horizontal.refresh(); });
  _InfinitScroll_Horizontal.fill([this](ListItem_Redraw& row, int i) {
    const auto& slots = draws::redraws.at(kind_->redraw);
    row.fill(*kind_, slots.at(size_t(i)));
    if (size_t(i) + 1 == slots.size()) draws::moreRedraws(kind_->redraw);
  });
  follow(*this, draws::changed, [this] { draw(); });
}

void RedrawPanel::Open(GachaType type) {
  kind_ = &cardKind(type);
  show();
  draw();
  NetworkMain::SendRedrawList(kind_->redraw, 0);
}
void RedrawPanel::draw() {
  if (!kind_) return;
  const auto* slots = draws::redraws.find(kind_->redraw);  // none: they are on their way
  _InfinitScroll_Horizontal.keep(slots ? slots->size() : 0);
  _InfinitScroll_Horizontal.refresh();
  _Obj_NoneList.shown(slots && slots->empty());
}

const STRUCT_REDRAWINFO* RedrawPanel::find(int slot) const {
  if (const auto* slots = kind_ ? draws::redraws.find(kind_->redraw) : nullptr)
    for (const STRUCT_REDRAWINFO& one : *slots)
      if (one.iIndex == slot) return &one;
  return nullptr;
}
void RedrawPanel::ClickConfirm(int slot) { ask(slot, true); }
void RedrawPanel::ClickChange(int slot) { ask(slot, false); }
void RedrawPanel::ask(int slot, bool keeps) {
  if (draws::redrawUnanswered) return NetworkMain::SendRedrawList(kind_->redraw, 0);  // he decides on what he sees
  const STRUCT_REDRAWINFO* its = find(slot);
  const auto card = its ? kind_->card(its->iItemIndex) : std::nullopt;
  if (!card) return;
  const RedrawWords& asked = kind_->asks;
  std::string more = tr(keeps ? asked.keepMore : asked.changeMore);
  if (more.starts_with(' ')) more.insert(0, card->name);  // it goes on from there
  std::string text = colored(*card) + tr(keeps ? asked.keep : asked.change);
  if (!more.empty()) text += "\n\n" + (keeps ? more : UIManager::RichTextColor(warning, more));
  ::ask(*this, text, [this, keeps, slot, piece = its->iItemIndex] {
    const STRUCT_REDRAWINFO* now = find(slot);
    if (now && now->iItemIndex == piece) NetworkMain::SendRedraw(keeps ? 0 : 1, kind_->redraw, slot);
  });
}
