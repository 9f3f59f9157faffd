#include "features/draws/older/Boxes.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"
#include "engine/ui/LongPress.h"
#include "features/cashshop/Products.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "world/sound/SoundService.h"

// --- a box

void ListItem_Gacha::onBuilt() {
  LongPress& press = object().need<LongPress>();
  press.showsAfter = 0;
  press.doneAfter = 2.5;
  press.growing = [this](float part) { roll(part); };
  press.done = [this] { OnBoxClick(); };
}
void ListItem_Gacha::fill(const CardKind& kind, int piece) {
  kind_ = &kind;
  piece_ = piece;
  grade_ = kind.grade(piece);
  rares_ = kind.all();
  std::erase_if(rares_, [&](int one) { return kind.grade(one) < 3; });
  Icon->show(kind, piece);
  Lid.show();
  Lid.alpha(1);
  Glow.hide();
  show();
}
void ListItem_Gacha::roll(float part) {
  if (!isClosed() || !isRare()) return;
  Lid.alpha(part > 0 ? 0.3f : 1);
  Icon->show(*kind_, part > 0 && !rares_.empty() ? rares_[next_++ % rares_.size()] : piece_);
}
void ListItem_Gacha::ClickBox() {
  if (!isRare()) OnBoxClick();
}
void ListItem_Gacha::OnBoxClick() {
  if (!isClosed()) return;
  Lid.hide();
  Glow.color(TextDataHolder::GetTextData_ItemInfo().GetItemColor(grade_, true));
  Glow.shown(grade_ > 1);
  GameMain::SoundEffect(isRare() ? "Gotcha_AfterOpen_18" : "Gotcha_Open_06", false, true);
  above<UICon_Confirm_Gacha>(*this).BoxOpenCount();
}

// --- all of them

void UICon_Confirm_Gacha::ConfirmGacha(const CardKind& kind, SummonType how, std::span<const int> pieces) {
  opening_.stop();
  cancelCalls("CloseBtnDelay");
  if (!Open(kind, "")) return;
  int best = 0;
  for (size_t i = 0; i < GachaBox_List.size(); ++i) {
    GachaBox_List[i].hide();
    if (i >= pieces.size() || pieces[i] == 0) continue;
    GachaBox_List[i].fill(kind, pieces[i]);
    best = std::max(best, kind.grade(pieces[i]));
  }
  for (Widget* later : {&Btn_Close, &Btn_ReOpen_Shop}) later->hide();
  Btn_All.show();
  usable(Btn_All, true);
  constexpr int fake = 11;  // of a hundred good draws begin like poor ones
  const bool hides = best == 3 && how != SummonType::Redraw && Random::below(100) < fake;
  Anim_Gacha->Open(kind, hides ? 0 : best, false, {});
}
void UICon_Confirm_Gacha::AllOpen() {
  usable(Btn_All, false);
  opening_.stop();
  opening_ = start(openAll());
}
Routine UICon_Confirm_Gacha::openAll() {
  const auto ordinary = [](const auto& box) { return box->isClosed() && !box->isRare(); };
  const bool rareToo = std::none_of(GachaBox_List.begin(), GachaBox_List.end(), ordinary);
  const double pause = rareToo ? 0.5 : 0.04;
  for (size_t i = 0; i < GachaBox_List.size(); ++i) {
    if (!GachaBox_List[i].isClosed() || GachaBox_List[i].isRare() != rareToo) continue;
    co_await seconds(pause);
    GachaBox_List[i].OnBoxClick();
  }
  usable(Btn_All, true);
}
void UICon_Confirm_Gacha::BoxOpenCount() {
  if (std::any_of(GachaBox_List.begin(), GachaBox_List.end(), [](const auto& box) { return box->isClosed(); })) return;
  Btn_All.hide();
  const cashshop::Product* const product = cashshop::productOf(draws::run.product);
  Btn_Close.show();
  Btn_ReOpen_Shop.shown(product && !cashshop::limitOf(*product));
  for (Widget* later : {&Btn_Close, &Btn_ReOpen_Shop}) usable(*later, false);
  callLater("CloseBtnDelay", 1.5, [this] {
    const cashshop::Product* const product = cashshop::productOf(draws::run.product);
    usable(Btn_Close, true);
    usable(Btn_ReOpen_Shop, product && cashshop::held(*product) >= cashshop::unitPrice(*product));
  });
}
void UICon_Confirm_Gacha::ReOpen_Shop() {
  if (const cashshop::Product* const product = cashshop::productOf(draws::run.product))
    askCost(*this, tr("UI.GACHA.RETRY.ASK.1"), cashshop::unitPrice(*product), cashshop::paidIn(*product),
            [index = product->iCashShop_Index] { draws::buy(index, 1); });
}
void UICon_Confirm_Gacha::Close() {
  OlderResult::Close();
  draws::run = {};
}
