#include "features/draws/older/Results.h"

#include "core/PlayerState.h"
#include "features/cashshop/Products.h"
#include "features/cashshop/older/CashShopUIContainer.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/draws/older/RandomResultUIContainer.h"
#include "features/draws/older/UICon_Confirm_Gacha.h"
#include "features/eightstones/older/EightStoneUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/framework/OlderWindows.h"
#include "world/control/PlayerControl.h"
#include "world/sound/Interlude.h"
#include "world/sound/SoundService.h"

namespace {
// Beasts and eight stones lie on cards that are turned over, but for those that the bag's boxes hold.
bool dealt(const CardKind& kind, SummonType how, std::span<const int> pieces, const std::function<void()>& again) {
  auto& cards = older::window<RandomResultUIContainer>();
  const bool beast = kind.type == GachaType::SUHO;
  if (how == SummonType::Summon) {
    const cashshop::Product* product = cashshop::productOf(draws::run.product);
    if (!beast || !product || product->dicCashShop_Product.empty()) return false;
    const int group = product->dicCashShop_Product.begin()->first;
    cards.ResultStart(RandomResult::Draw, group, pieces, true, {}, 0, draws::run.product);
    return true;
  }
  if (how == SummonType::Redraw) {
    const bool stone = kind.type == GachaType::ZODIAC && older::shown<EightStoneUIContainer>();
    if (beast || stone) cards.RedrawResultStart(kind.type, pieces.front());
    return beast || stone;
  }
  const bool brewed = kind.type == GachaType::ALCHEMY;
  if (!beast && !brewed && kind.type != GachaType::EIGHTSTONE) return false;
  constexpr int forAnother = 4;
  cards.ResultStart(beast    ? RandomResult::BeastCombine
                    : brewed ? RandomResult::Alchemy
                             : RandomResult::StoneCombine,
                    0, pieces, !brewed, again, again ? forAnother : 0, 0);
  return true;
}
}  // namespace

bool older::showResult(const CardKind& kind, SummonType how, std::span<const int> pieces, std::function<void()> again) {
  if (UIManager::CheckUIActive(enum_UICon::UICon_Gacha)) return false;  // he draws once more where he has begun
  if (!shown<SinSuUIContainer>() && !shown<EightStoneUIContainer>() && !shown<CashShopUIContainer>() &&
      !shown<InvenUIContainer>())
    return false;
  if (!dealt(kind, how, pieces, again)) window<UICon_Confirm_Gacha>().ConfirmGacha(std::move(again), kind, how, pieces);
  return true;
}

bool OlderResult::Open(std::string_view music) {
  next_.stop();
  if (activeSelf()) return true;  // the next ones, while the last still lie there
  Open();
  if (!activeSelf()) return draws::run = {}, false;
  UIManager::_bGachaUIOpen = true;
  GameMain::UIOpenSoundControl(false);
  GameMain::interruptMusic(music);
  return true;
}
void OlderResult::awaitNext() { next_ = start(closeUnanswered()); }
Routine OlderResult::closeUnanswered() {
  const auto answered = [] { return !PlayerControl::IsUILocked(); };
  co_await until(answered);
  Close();
}
void OlderResult::Close() {
  const bool wasShown = activeSelf();
  UICon::Close();
  if (!wasShown) return;
  draws::run = {};
  GameMain::UIOpenSoundControl(GameMain::_bUIOpened);
  GameMain::resumeMusic();
  draws::changed.tell();  // what lies below shows its pieces anew
  UIManager::drawScreenClosed();
}
