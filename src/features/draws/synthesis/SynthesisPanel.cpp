#include "features/draws/synthesis/SynthesisPanel.h"

#include "core/Wallet.h"
#include "engine/base/Clock.h"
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
}
void SynthesisPanel::Open() {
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
  if (size_t(made.results()) >= offered) return toast("제물이 부족합니다."), false;
  auto added = takes(piece) ? fits(piece) : SynthesisPages::Added::No;
  if (added == SynthesisPages::Added::Yes) added = made.add(piece);
  if (added == SynthesisPages::Added::OtherGrade) toast(tr(otherGrade));
  if (added == SynthesisPages::Added::No && kinds != 0) toast(tr("SYSTEM.ERROR.CANT_REGISTER"));
  if (added != SynthesisPages::Added::Yes) return false;
  draw();
  const auto page = made.page();
  for (size_t seat = page.size(); seat-- > 0;)  // the one that was taken last
    if (page[seat] == piece) {
      constexpr int putIn = 3;
      GameMain::OutPoolEffect_UI_ItemIcon_Set(putIn, listItem_Synthesis[seat].object());
      break;
    }
  GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
  return true;
}
SynthesisPages::Added SynthesisPanel::fits(int piece) const {
  std::set<int> others;
  for (const auto& page : made.pages) others.insert(page.begin(), page.end());
  others.erase(0);
  if (kinds == 0 || others.empty() || others.count(piece)) return SynthesisPages::Added::Yes;
  if (made.kind.grade(*others.begin()) != made.kind.grade(piece)) return SynthesisPages::Added::OtherGrade;
  return others.size() < kinds ? SynthesisPages::Added::Yes : SynthesisPages::Added::No;
}
void SynthesisPanel::take(int seat) {
  made.take(size_t(seat));
  draw();
}
void SynthesisPanel::PageUpAndDown(int step) {
  if (!SynthesisPages::whole(made.page())) return toast(tr("SYSTEM.ERROR.INPUT.NULL"));
  made.shown = size_t(std::clamp(int(made.shown) + step, 0, int(made.pages.size()) - 1));
  draw(false);
}

void SynthesisPanel::AutoAddPageData() {
  if (Clock::realTime() <= filledAt_ + rests) return toast("자동합성 쿨타임 중입니다.");
  filledAt_ = Clock::realTime();
  std::vector<int> pieces;
  for (const int piece : made.kind.all()) {
    const int its = made.kind.grade(piece);
    if (takes(piece) && its <= rarestFilled && (grade == 0 || its == grade)) pieces.push_back(piece);
  }
  made.fill(kinds == 0 ? pieces : ofOneGrade(pieces));
  if (made.pages.size() > offered) {
    made.pages.resize(offered);
    made.shown = offered - 1;
  }
  draw();
}
// The first grade whose copies make something.
std::vector<int> SynthesisPanel::ofOneGrade(const std::vector<int>& pieces) const {
  struct Some {
    std::vector<int> pieces;
    int copies = 0;
  };
  OrderedMap<int, Some> byGrade;
  for (const int piece : pieces) {
    Some& same = byGrade[made.kind.grade(piece)];
    const int copies = made.kind.held(piece) - 1;
    if (copies < 1 || same.pieces.size() >= kinds) continue;
    same.pieces.push_back(piece);
    same.copies += copies;
  }
  for (const auto& [grade, some] : byGrade)
    if (some.copies >= int(SynthesisPages::seats)) return some.pieces;
  return {};
}
void SynthesisPanel::onFrame() {
  const double rest = filledAt_ + rests - Clock::realTime();
  _AutoEquipBtnCool.shown(rest > 0);
  if (rest > 0) _AutoEquipBtnCool.fill(float(rest / rests));
}

void SynthesisPanel::ClickSynthesisRate() { UIManager::ConfirmWin_SynthesisProb(made.kind.screen); }

void SynthesisPanel::draw(bool listToo) {
  const auto page = made.page();
  for (size_t i = 0; i < page.size(); ++i) listItem_Synthesis[i].Icon->show(made.kind, page[i]);
  Text_ResultCnt = fmt::format("x {}", made.results());
  const int64_t price = made.price();
  const bool canPay = showPrice(Text_Cost, price, GameMain::money);
  if (price == 0) Text_Cost = "";
  Image_Cost.shown(price != 0);
  usable(Button_SynthesisTry, made.ready() && canPay);
  for (size_t i = 0; i < _List_MaterialCountText.size(); ++i)
    _List_MaterialCountText[i] =
        fmt::format("{}\n{}", tr("SYSTE.BASIC.GRADE." + std::to_string(i + 3)), made.results(int(i) + 1));
  Button_PageDown.shown(made.shown > 0);
  Button_PageUp.shown(made.shown + 1 < made.pages.size());
  if (listToo && changed) changed();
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
  if (failed(result)) {
    for (const int piece : answered.copies) kind.change(piece, 1);
    if (panel) panel->draw();
    return UIManager::UIClose(enum_UICon::UICon_Gacha);
  }
  for (const int piece : pieces)  // the others wait to be kept or drawn anew
    if (const auto card = kind.card(piece); card && card->grade <= keptAtOnce) kind.change(piece, 1);
  if (panel) panel->draw();
  std::function<void()> again;
  if (panel && panel->made.ready() && panel->made.price() <= GameMain::money)
    again = [from = answered.from] {
      if (from) from->Synthesis();
    };
  show(type, SummonType::Synthesis, pieces, again);
  if (GameMain::SynthesisDefine_Check(kind.pity)) NetworkMain::Request_Synthesis_FullStack_Count(int(kind.pity));
}
