#include "features/draws/screen/UICon_Gacha.h"

#include "core/Costs.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "features/cashshop/Products.h"
#include "features/draws/Draws.h"
#include "net/Handler.h"
#include "net/packets/Inventory.h"
#include "net/packets/Shops.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"
#include "ui/services/SmallServices.h"
#include "world/sound/Interlude.h"
#include "world/sound/SoundService.h"

// Not Full: that would close the shop or the synthesis to which it returns.
WINDOW(UICon_Gacha, UICon_Gacha, Small, UIMiddle, 0)
OPENS(openGacha, UICon_Gacha, Open)

void UICon_Gacha::Open(Delegate_GachaReceive Receive, GachaType Type, SummonType type_2, FakeType, GoodsType_Shop,
                       std::vector<int> iIndex, int, int, int, int reversal, int) {
  std::erase(iIndex, 0);
  if (iIndex.empty()) return Close();
  UICon::Open();
  if (!activeSelf()) return void(draws::run = {});  // power is being saved
  kind_ = &cardKind(Type);
  _SummonType = type_2;
  _ResultArray = std::move(iIndex);
  _GachaReceive = std::move(Receive);
  _ResultCon->hide();
  _CurrentPerformance->hide();
  _CurrentPerformance->Flash.alpha(0);
  _Image_Vinetic.show();
  GameMain::UIOpenSoundControl(false);
  GameMain::interruptMusic("Sound_Gacha_BGM");
  if (draws::run.all > 1 || UIManager::GetConfirmCheck(GachaResultCon::skips)) return SetResult();
  int best = 0;
  for (const int piece : _ResultArray) best = std::max(best, kind_->grade(piece));
  _CurrentPerformance->Open(*kind_, best, reversal != 0, [this] { SetResult(); });
}
void UICon_Gacha::SetResult() {
  GameMain::StopBGM();
  _Image_Vinetic.hide();
  _ResultCon->SetResultList(*kind_, _ResultArray, _SummonType, bool(_GachaReceive));
  const float light = _CurrentPerformance->Flash.alpha();  // in which it ended, if there was one
  _ResultCon->_AniObject.color(colors::white.withAlpha(std::max(light, 0.25f)));
  if (draws::run.all > 1) _ResultCon->ClickAllOpen();
}

void UICon_Gacha::Close() {
  const bool wasShown = activeSelf();
  UICon::Close();
  draws::run = {};
  if (wasShown) {
    GameMain::UIOpenSoundControl(GameMain::_bUIOpened);  // a full window may lie below
    GameMain::resumeMusic();
    if (kind_ && kind_->redraw != 0 && _SummonType == SummonType::Redraw) NetworkMain::SendRedrawList(kind_->redraw, 0);
    if (kind_ && kind_->type == GachaType::MAPAE) NetworkMain::Request_Synthesis_FullStack_Count(int(kind_->pity));
    draws::changed.tell();  // what lies below shows its pieces anew
  }
  UIManager::drawScreenClosed();
}

// --- once more

void UICon_Gacha::ClickAutoGachaCancle() {
  UIManager::SetConfirmCheck(GachaResultCon::skips, false);  // the next draw is seen from its beginning
  Close();
}

void UICon_Gacha::ClickReGacha() {
  if (_GachaReceive) return _GachaReceive();
  const cashshop::Product* product = cashshop::productOf(draws::run.product);
  if (!product) return;
  const auto again = [index = product->iCashShop_Index] { draws::buy(index, 1); };
  constexpr const char* unasked = "ConfirmNoneCheck";
  if (UIManager::GetConfirmCheck(unasked)) return again();
  const int64_t price = cashshop::unitPrice(*product);
  const enum_CostType paidIn = cashshop::paidIn(*product);
  if (paidIn != enum_CostType::Gold) {
    const auto answer = [again](bool yes) {
      if (yes) again();
    };
    return UIManager::ConfirmWin_Cost(
        tr("UI.GachaResult.Retry"), price,
        paidIn == enum_CostType::Coin ? tr("UI.BASIC.CURCOIN") : UIManager::GetName_Goods(paidIn),
        cashshop::held(*product), Asker(*this).hears(answer), tr("UI.GACHA.RETRY.ASK.1"), paidIn, paidIn);
  }
  const auto answer = [again](bool yes, bool neverAsk) {
    if (!yes) return;
    UIManager::SetConfirmCheck(unasked, neverAsk);
    again();
  };
  UIManager::ConfirmWin_CostAndCheckBox(
      tr("UI.GachaResult.Retry"), price, tr("UI.BASIC.CURGOLD"), cashshop::held(*product), Asker(*this).hears(answer),
      tr("UI.CONFIRM.RETRY_CHECK"), false, tr("UI.GACHA.RETRY.ASK.1"), paidIn, enum_CostType::Coin);
}

void UICon_Gacha::ReOpen_Shop() {
  const ItemLiveData_New* box = GameMain::inventoryItems_New.find(draws::nextBox());
  if (!box) return _ResultCon->ButtonCheck();
  constexpr const char* unasked = "ConfirmNoneCheckBox";
  if (UIManager::GetConfirmCheck(unasked)) return void(draws::next());
  const auto answer = [](bool yes, bool neverAsk) {
    if (!yes) return;
    UIManager::SetConfirmCheck(unasked, neverAsk);
    draws::next();
  };
  UIManager::Confirm_Win_ItemCheck_IncludeCheckBox(
      Asker(*this).hears(answer), *box, box->qtx, tr("UI.GACHA.RETRY.ASK.2"), tr("UI.GachaResult.Retry"),
      tr("UI.ConFirm.Cancel"), tr("UI.ConFirm.Check"), tr("UI.CONFIRM.RETRY_CHECK"), false);
}

// After a refused draw no other follows.
namespace {
void heard(int result, bool ofRun) {
  if (result == 0 || !ofRun) return;
  if (auto* screen = shown<UICon_Gacha>())
    screen->_ResultCon->lastDraw();
  else
    draws::run = {};
}
const net::After onUse(+[](const SP_ItemUse& reply) {
  const int box = draws::run.box, named = reply.itemInfo.iIndex;  // a refusal may come without the item
  heard(reply.iResult, box != 0 && (named == box || named == 0));
});
const net::After onPurchase(+[](const SP_BuyCashShop& reply) { heard(reply.iResult, draws::run.product != 0); });

// Nor after a lost line.
struct LostDraws : HudPanel {
  void OnWorldEntered() override { heard(-1, true); }
};
HUD_PANEL(LostDraws, "", 96)
}  // namespace
