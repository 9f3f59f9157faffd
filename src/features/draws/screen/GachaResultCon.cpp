#include "features/draws/screen/GachaResultCon.h"

#include "core/HudHooks.h"
#include "core/Items.h"
#include "engine/base/Clock.h"
#include "engine/ui/Taps.h"
#include "features/cashshop/Products.h"
#include "features/draws/Draws.h"
#include "ui/Helpers.h"
#include "ui/services/SmallServices.h"
#include "world/sound/SoundService.h"

void GachaResultCon::SetResultList(const CardKind& kind, const std::vector<int>& pieces, SummonType how, bool again) {
  how_ = how;
  again_ = again;
  done_ = false;
  opening_.stop();
  next_.stop();
  show();
  const size_t count = std::min(pieces.size(), _ResultArray.size());
  const bool one = count < 2, few = !one && count <= _ResultArrayHalf.size();
  _OneContainer.shown(one);
  _MultiHalfContainer.shown(few);
  _MultiContainer.shown(!one && !few);
  _LineRectTr.object().setSize({count % 2 ? 1420.f : 1720.f, _LineRectTr.object().height()});
  cards_.clear();
  if (one) cards_.push_back(_OneResult.get());
  for (size_t i = 0; few && i < _ResultArrayHalf.size(); ++i) {
    _ResultArrayHalf[i].object().parent()->setActive(i < count);
    if (i < count) cards_.push_back(&_ResultArrayHalf[i]);
  }
  for (size_t i = 0; !one && !few && i < _ResultArray.size(); ++i) {
    _ResultArray[i].setActive(i < count);
    if (i < count) cards_.push_back(&_ResultArray[i]);
  }
  for (size_t i = 0; i < cards_.size(); ++i) {
    cards_[i]->SetInfo(kind, pieces[i]);
    if (cards_[i]->GetGrade() > keptAtOnce && how != SummonType::Redraw) hud::announce(kind.announced, pieces[i], 0);
  }
  _LockObject.hide();
  _ResultOpenPerformance->hide();
  _AniObject.hide();
  _AniObject.show();  // the light that has opened them goes
  ButtonCheck();
  GameMain::SoundEffect("Sound_Gacha_Final", false, true);
}

bool GachaResultCon::allOpen() const {
  return std::all_of(cards_.begin(), cards_.end(), [](const auto* card) { return card->IsOpen(); });
}
// When the last one is open: once.
void GachaResultCon::onFrame() {
  if (done_ || cards_.empty() || !allOpen()) return;
  done_ = true;
  if (how_ == SummonType::Summon && draws::run.left > 1) next_ = start(nextDraw());
  ButtonCheck();
  Taps::changes(*_CloseButton.object().parent());  // he may still be tapping where "open all" was
}

void GachaResultCon::ButtonCheck() {
  const DrawRun& run = draws::run;
  const bool many = run.all > 1, goesOn = done_ && next_.running(), free = done_ && !goesOn;
  const bool drawn = how_ == SummonType::Summon;
  const auto ordinary = [](const auto* card) { return card->IsClose() && card->GetGrade() <= keptAtOnce; };
  _AllOpenButton.shown(!opening_.running() && std::any_of(cards_.begin(), cards_.end(), ordinary));
  _OpenHint.shown(!opening_.running() && !_AllOpenButton.shown() &&
                  std::any_of(cards_.begin(), cards_.end(), [](const auto* card) { return card->IsClose(); }));
  _CloseButton.shown(free);
  _AutoGachaCancle_Button.shown(goesOn);
  _RamainCount_Text.shown(goesOn);
  _RamainCount_Text = fmt::format("남은 횟수 : {} / {}", run.left - 1, run.all);
  const cashshop::Product* product = drawn ? cashshop::productOf(run.product) : nullptr;
  _ReGacha_Text = how_ == SummonType::Synthesis ? "이어서 합성" : "다시 뽑기";
  _ReGachaButton.shown(free && (again_ || (product && !cashshop::limitOf(*product))));
  showAffordable();
  _ReGacha_ShopButton.shown(free && how_ != SummonType::Synthesis && run.box != 0);
  const int boxes = GameMain::GetInvenItemCount(run.box);
  _ReGacha_Shop_Text = fmt::format("다시 뽑기({}/1)", boxes);
  usable(_ReGacha_Shop_Button, boxes > 0);
  _PerformanceSkipGroup.shown(!many);
  _PerformanceSkip.shown(UIManager::GetConfirmCheck(skips));
}
void GachaResultCon::showAffordable() {
  const cashshop::Product* product = cashshop::productOf(draws::run.product);
  usable(_ReGachaButton, again_ || (product && cashshop::held(*product) >= cashshop::unitPrice(*product)));
}
void GachaResultCon::ClickPerformanceSkipButton() {
  UIManager::SetConfirmCheck(skips, !UIManager::GetConfirmCheck(skips));
  ButtonCheck();
}

// --- turning them over

void GachaResultCon::Open(ListItem_GachaResult& GachaResult) {
  GachaResult.Open(false);
  ButtonCheck();
}

void GachaResultCon::ClickAllOpen() {
  if (opening_.running()) return;
  _LockObject.show();
  opening_ = start(openAll());
  ButtonCheck();
}
// The rare ones are left to the player's own hand.
Routine GachaResultCon::openAll() {
  constexpr double pause = 0.133;
  int opened = 0;
  for (size_t i = 0; i < cards_.size(); ++i) {
    if (!cards_[i]->IsClose() || cards_[i]->GetGrade() > keptAtOnce) continue;
    cards_[i]->Open(true);
    ++opened;
    co_await seconds(pause);
  }
  const double rest = opened * pause;
  co_await seconds(rest);
  _LockObject.hide();
  callLater("opened all", 0, [this] { ButtonCheck(); });
}

void GachaResultCon::ShowAlone(const CardKind& kind, int piece) {
  opening_.stop();
  _ResultOpenPerformance->Open(kind, piece);
}
void GachaResultCon::ResultPerformanceClose() {
  _ResultOpenPerformance->hide();
  if (_LockObject.shown()) ClickAllOpen();
}

Routine GachaResultCon::nextDraw() {
  constexpr double pause = 1.5;
  const double at = Clock::gameTime() + pause;
  while (Clock::gameTime() < at) {
    _AutoGachaCancleTimer_Text = fmt::format("({:.1f})", at - Clock::gameTime());
    co_await nextFrame;
  }
  _AutoGachaCancleTimer_Text = "";
  callLater("the next draw", 0, [this] {
    if (!draws::next()) lastDraw();
  });
  const auto dealtAnew = [] { return false; };  // which ends this, as a refusal does
  co_await until(dealtAnew);
}
void GachaResultCon::lastDraw() {
  next_.stop();
  draws::run.all = draws::run.left = 1;
  ButtonCheck();
}
