#include "features/draws/synthesis/SynthesisPanel.h"

#include "core/Wallet.h"
#include "engine/base/Clock.h"
#include "engine/scene/Follow.h"
#include "features/draws/Draws.h"
#include "net/Handler.h"
#include "net/packets/Beasts.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

namespace {
// What has left and isn't answered yet.
struct Order {
  std::vector<int> copies;
  Ref<SynthesisPanel> from;
  double until = 0;  // no answer comes after this
};
State<Order> order = fresh;
// The first news on a new line, on which no answer comes any more: what he holds is told anew.
const net::After onEntry(+[](const SP_SinSu_List&) { order = {}; });
}  // namespace

void ListItem_Synthesis::ClickListItem() {
  if (Icon->piece != 0) above<SynthesisPanel>(*this).take(iSeat);
}

void SynthesisPanel::onBuilt() {
  for (size_t i = 0; i < listItem_Synthesis.size(); ++i) listItem_Synthesis[i].iSeat = int(i);
  follow(*this, GameMain::purseChanged, [this] { drawPrice(); });
}
void SynthesisPanel::Open() {
  _SynthesisEff.hide();
  show();
  Control_SynthesisBouns->Open(made.kind.pity);
  reset();
}
void SynthesisPanel::reset() {
  made.pages.clear();
  made.shown = 0;
  draw();
}

bool SynthesisPanel::add(int piece) {
  const size_t before = made.shown;
  const auto added = takes(piece) ? made.add(piece) : SynthesisPages::Added::No;
  if (added == SynthesisPages::Added::OtherGrade) toast(tr("SYSTEM.ERROR.EightStone.3"));
  if (added != SynthesisPages::Added::Yes) return false;
  draw();
  if (made.shown != before) return shine(), true;
  const auto page = made.page();
  for (size_t seat = page.size(); seat-- > 0;)  // the one that was taken last
    if (page[seat] == piece) return shine(seat), true;
  return true;
}
void SynthesisPanel::shine(size_t seat) {
  if (!shines || made.page()[seat] == 0) return;
  constexpr int putIn = 3;
  GameMain::OutPoolEffect_UI_ItemIcon_Set(putIn, listItem_Synthesis[seat].object());
  GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
  _SynthesisEff.hide();
  _SynthesisEff.show();
}
void SynthesisPanel::shine() {
  for (size_t seat = 0; seat < SynthesisPages::seats; ++seat) shine(seat);
}
void SynthesisPanel::take(int seat) {
  const size_t pages = made.pages.size();
  made.take(size_t(seat));
  draw();
  if (made.pages.size() != pages) shine();
}
void SynthesisPanel::PageUpAndDown(int step) {
  if (!SynthesisPages::whole(made.page())) return toast(tr("SYSTEM.ERROR.INPUT.NULL"));
  made.shown = size_t(std::clamp(int(made.shown) + step, 0, int(made.pages.size()) - 1));
  draw(false);
  shine();
}

void SynthesisPanel::AutoAddPageData() {
  if (Clock::realTime() <= filledAt_ + rests) return toast("자동합성 쿨타임 중입니다.");
  filledAt_ = Clock::realTime();
  std::vector<int> pieces;
  for (const int piece : made.kind.all()) {
    const int its = made.kind.grade(piece);
    if (takes(piece) && its <= rarestFilled && (grade == 0 || its == grade)) pieces.push_back(piece);
  }
  made.fill(pieces);
  draw();
  shine();
}
void SynthesisPanel::onFrame() {
  const bool covered = UIManager::CheckUIActive(enum_UICon::UICon_Gacha);
  if (std::exchange(covered_, covered) && !covered) {  // the pages that are left come into sight
    draw();
    shine();
  }
  const double rest = filledAt_ + rests - Clock::realTime();
  _AutoEquipBtnCool.shown(rest > 0);
  if (rest > 0) _AutoEquipBtnCool.fill(float(rest / rests));
}

void SynthesisPanel::ClickSynthesisRate() { UIManager::ConfirmWin_SynthesisProb(made.kind.screen); }

void SynthesisPanel::draw(bool listToo) {
  const auto page = made.page();
  for (size_t i = 0; i < page.size(); ++i) listItem_Synthesis[i].Icon->show(made.kind, page[i]);
  Text_ResultCnt = fmt::format("x {}", made.results());
  drawPrice();
  Button_Reset.dimmed(made.pages.empty());
  for (size_t i = 0; i < _List_MaterialCountText.size(); ++i)
    _List_MaterialCountText[i] = ofGrade(int(i) + 1, made.results(int(i) + 1));
  Button_PageDown.shown(made.shown > 0);
  Button_PageUp.shown(made.shown + 1 < made.pages.size());
  if (listToo && changed) changed();
}

void SynthesisPanel::drawPrice() {
  const int64_t price = made.price();
  const bool canPay = showPrice(Text_Cost, price, GameMain::money);
  if (price == 0) Text_Cost = "";
  Image_Cost.shown(price != 0);
  usable(Button_SynthesisTry, made.ready() && (canPay || !waitsForMoney));
}

std::string SynthesisPanel::ofGrade(int grade, int results) const {
  return fmt::format("{}\n{}", tr("SYSTE.BASIC.GRADE." + std::to_string(grade + 2)), results);
}

// --- the order
void SynthesisPanel::Synthesis() {
  constexpr double patience = 15;
  if (!order.copies.empty() && Clock::realTime() < order.until) return;  // an answer doesn't name its order
  std::vector<int> copies = made.order();
  if (copies.empty()) return;
  order = {std::move(copies), *this, Clock::realTime() + patience};
  for (const int piece : order.copies) made.kind.change(piece, -1);
  draw();
  send(order.copies);
}

void draws::combined(GachaType type, int result, std::span<const int> pieces) {
  const CardKind& kind = cardKind(type);
  const Order answered = std::exchange(order, {});
  SynthesisPanel* panel = answered.from.get();
  if (result != 0) {
    for (const int piece : answered.copies) kind.change(piece, 1);
    if (panel) panel->keepsRefused ? panel->draw() : panel->reset();
    return UIManager::UIClose(enum_UICon::UICon_Gacha);
  }
  for (const int piece : pieces)
    if (const auto card = kind.card(piece))
      card->grade <= keptAtOnce ? kind.change(piece, 1) : kind.redrawWaits(true);  // to be kept or drawn anew
  if (panel) panel->draw();
  std::function<void()> again;
  if (panel && panel->made.ready())
    again = [from = answered.from] {
      if (from) from->Synthesis();
    };
  show(type, SummonType::Synthesis, pieces, again);
  askFailures(kind.pity);
}
