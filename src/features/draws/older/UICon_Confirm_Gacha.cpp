#include "features/draws/older/UICon_Confirm_Gacha.h"

#include "core/Costs.h"
#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"
#include "features/cashshop/Products.h"
#include "features/inventory/UseItem.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "world/sound/SoundService.h"

void UICon_Confirm_Gacha::ConfirmGacha(Delegate_GachaReceive Receive, const CardKind& kind, SummonType how,
                                       std::span<const int> pieces) {
  opening_.stop();
  for (const char* former : {"ReOpenDelay", "CloseBtnDelay"}) cancelCalls(former);
  if (!Open("")) return;
  ReceiveGacha = std::move(Receive);
  kind_ = &kind;
  _SummonType = how;
  int best = 0;
  for (const auto& box : GachaBox_List) box->hide();
  for (size_t i = 0, used = 0; i < pieces.size() && used < GachaBox_List.size(); ++i) {
    if (pieces[i] == 0) {
      Log::log("GachaType  {}   {}번째 인덱스의 값이 0입니다.", nameOf(kind.type), i);
      continue;
    }
    GachaBox_List[used++].fill(kind, pieces[i]);
    best = std::max(best, kind.grade(pieces[i]));
  }
  for (Widget* later : {&Btn_All, &Btn_Close, &Btn_ReOpen, &Btn_ReOpen_Shop, &Go_ScaleControl}) later->hide();
  playIntro(kind.type == GachaType::ITEM ? 0 : best);
}
// Its light tells the best one's grade. The rarest have none of their own, and some good draws begin like poor ones.
void UICon_Confirm_Gacha::playIntro(int best) {
  constexpr int fake = 11;  // of a hundred
  const bool hides = best == 3 && _SummonType != SummonType::Redraw && Random::below(100) < fake;
  const bool tells = best >= 3 && best <= 5 && !hides;
  Go_BlockingBoard.show();
  GameMain::SoundEffect("Gotcha_magicle_sound", false, true);
  Anim_Gacha->Open(*kind_, tells ? best + 1 : 0, false, [this] { opening_ = start(AnimWait()); });
  if (!tells) return;
  for (Widget* light : {&Anim_Gacha->Halo, &Anim_Gacha->Rays}) light->color(items().GetItemColor(best, true));
}
Routine UICon_Confirm_Gacha::AnimWait() {
  Go_ScaleControl.show();
  Btn_All.show();
  usable(Btn_All, false);
  co_await seconds(0.7);
  usable(Btn_All, true);
  Go_BlockingBoard.hide();
  BoxOpenCount();  // there may be none
}

// --- opening them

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
  if (std::none_of(GachaBox_List.begin(), GachaBox_List.end(), [](const auto& box) { return box->isClosed(); }))
    BtnActiveChange();
}
void UICon_Confirm_Gacha::BtnActiveChange() {
  const cashshop::Product* product = cashshop::productOf(draws::run.product);
  const bool goesOn = bool(ReceiveGacha), byItem = draws::run.box != 0;
  const bool sellsMore = _SummonType == SummonType::Summon && product && !cashshop::limitOf(*product);
  Btn_All.hide();
  Btn_ReOpen.shown(goesOn);
  Btn_Close.shown(!goesOn);
  Btn_ReOpen_Shop.shown(byItem ? draws::nextBox() != 0 : sellsMore);
  const auto all = [this](bool can) {
    for (Widget* button : {&Btn_ReOpen, &Btn_Close, &Btn_ReOpen_Shop}) usable(*button, can);
  };
  all(false);
  callLater(goesOn ? "ReOpenDelay" : "CloseBtnDelay", goesOn ? 1 : 1.5, [all] { all(true); });
}

// --- and then

void UICon_Confirm_Gacha::ReOpen() {
  usable(Btn_ReOpen, false);
  if (const auto again = ReceiveGacha) again();
  awaitNext();
}
void UICon_Confirm_Gacha::ReOpen_Shop() {
  const std::string retry = tr("UI.GachaResult.Retry");
  if (draws::run.box != 0) {
    const ItemLiveData_New* box = GameMain::inventoryItems_New.find(draws::nextBox());
    if (!box) return Btn_ReOpen_Shop.hide();
    const auto answer = [this, unique = box->unique](bool yes) {
      if (!yes) return;
      OlderResult::Close();
      NetworkProcess::SendItemUse_New({.unique = unique});
    };
    UIManager::Confirm_Win_ItemCheck(Asker(*this).hears(answer), *box, box->qtx, tr("UI.GACHA.RETRY.ASK.2"), retry,
                                     tr("UI.ConFirm.Cancel"), tr("UI.ConFirm.Check"));
    return;
  }
  const cashshop::Product* product = cashshop::productOf(draws::run.product);
  if (!product) return;
  const enum_CostType paidIn = cashshop::paidIn(*product);
  const char* held = paidIn == enum_CostType::Coin     ? "UI.BASIC.CURCOIN"
                     : paidIn == enum_CostType::Gold   ? "UI.BASIC.CURGOLD"
                     : paidIn == enum_CostType::Silver ? "UI.BASIC.CURSILVER"
                                                       : nullptr;
  const auto answer = [this, index = product->iCashShop_Index](bool yes) {
    if (!yes) return;
    OlderResult::Close();
    draws::buy(index, 1);
  };
  if (held)
    UIManager::ConfirmWin_Cost(retry, cashshop::unitPrice(*product), tr(held), cashshop::held(*product),
                               Asker(*this).hears(answer), tr("UI.GACHA.RETRY.ASK.1"), paidIn, enum_CostType::Coin);
}
void UICon_Confirm_Gacha::Close() {
  const bool waits = activeSelf() && _SummonType == SummonType::Redraw && kind_->redraw != 0 && draws::run.box == 0;
  OlderResult::Close();
  if (waits) NetworkMain::SendRedrawList(kind_->redraw, 0);  // it lies there
}
