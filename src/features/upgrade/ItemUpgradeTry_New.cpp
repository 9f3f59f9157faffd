#include "features/upgrade/ItemUpgradeTry_New.h"

#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Tween.h"
#include "features/upgrade/UpgradeMessages.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/UICon_ConfirmWin_UpgradeReward.h"
#include "world/sound/Interlude.h"
#include "world/sound/SoundService.h"

namespace {
enum Event { Blow = 1, LastBlow = 0, Ends = 101 };
constexpr float firstBlow = 0.5f, between = 0.6f;
}  // namespace

void ItemUpgradeTry_New::onBuilt() {
  MyAnimator = object().need<AnimationController>();
  MyAnimator->state("Waits", 1)
      .state("Progress", 2.2f, {{firstBlow, Blow}, {firstBlow + between, Blow}, {firstBlow + 2 * between, LastBlow}})
      .state("Sucessuss", 1, {{1, Ends}})
      .state("Fail", 1, {{1, Ends}});
  MyAnimator->happened.add([this](const TimelineEvent& event) { OnAnimationEvent(event.number); });
  hide();
}

void ItemUpgradeTry_New::Open(uint64_t uItemUnique, uint64_t uMatterUnique, bool Protected) {
  const GameMain::Owned item = GameMain::owned(uItemUnique);
  if (!item) return;
  targetUnique = uItemUnique;
  materialUnique = uMatterUnique;
  _iProtected = Protected;
  _iResult.reset();
  asked_ = false;
  before_ = *item.item;
  UIManager::closeAsides();  // they would lie over the blows
  show();
  _TryCanvas.show();
  Glow.alpha(0);
  Tween::stopAll(Hammer.object());
  Hammer.alpha(1);
  swing(firstBlow);
  Sparks.hide();
  Shards.hide();
  ItemIcon->SetItemIcon(item.item);
  ItemIcon->object().control->groupAlpha = 1;
  Text_Button_Confirm = tr("UI.ConFirm.Cancel");
  Text_Button_Confirm.show();
  MyAnimator->setTrigger("Progress");
}

void ItemUpgradeTry_New::swing(double seconds) {
  tween(Hammer.object(), 0, 1, seconds, [this](float t) {
    constexpr float top = 0.6f, reach = 65;  // part of the time; degrees
    const float raised = t < top ? eased(Ease::OutQuad, t / top) : 1 - eased(Ease::InCubic, (t - top) / (1 - top));
    Hammer.object().localRotation = Quat::euler({0, 0, -reach * raised});
  }).ease(Ease::Linear);
}

void ItemUpgradeTry_New::OnAnimationEvent(int etype) {
  const auto strike = [this](float strength, double lasts) {
    GameMain::SoundEffect("Sound_Hammer", false, true);
    shake(ItemIcon->object(), strength, lasts);
    tween(Glow.object(), 1, 0, 0.5, [this](float alpha) { Glow.alpha(alpha); });
  };
  switch (etype) {
    case Blow: return strike(14, 0.3), swing(between);
    case LastBlow:
      strike(24, 0.4);
      tween(Hammer.object(), 1, 0, 0.4, [this](float alpha) { Hammer.alpha(alpha); }).ease(Ease::InCubic);
      _TryCanvas.hide();
      Text_Button_Confirm.hide();  // it can't be taken back any more
      asked_ = NetworkMain::ItemUpgrade(targetUnique, materialUnique, _iProtected);
      if (!asked_) Close();
      return;
    case Ends:
      ItemIcon->SetItemIcon(GameMain::inventoryItems_New.find(targetUnique));
      ItemIcon->object().setActive(GameMain::inventoryItems_New.contains(targetUnique));
      return EnchantResult();
    default: return;
  }
}
void ItemUpgradeTry_New::showResult(int result) {
  using namespace ::EnchantResult;
  const bool known = result == Success || (result >= Kept && result <= Destroyed) || result == Protected;
  if (!known) return Close();
  _iResult = result;
  MyAnimator->setTrigger(result == Success ? "Sucessuss" : "Fail");
  (result == Success ? Sparks : Shards).show();
  SceneObject& icon = ItemIcon->object();
  if (result == Success)
    tween(icon, 1.4f, 1, 0.5, [&icon](float size) { icon.localScale = {size, size, 1}; }).ease(Ease::OutBack);
  else
    shake(icon, 30, 0.5);
  if (result == Destroyed) tween(icon, 1, 0, 0.7, [&icon](float alpha) { icon.control->groupAlpha = alpha; });
}
// A reply that doesn't come gives the player back his screen.
void ItemUpgradeTry_New::onFrame() {
  if (asked_ && !_iResult && !upgrades::waits()) Close();
}

void ItemUpgradeTry_New::EnchantResult() {
  GameMain::StopBGM();
  const ItemLiveData_New* now = GameMain::inventoryItems_New.find(targetUnique);
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(before_->index);
  UIManager::ConfirmWin_UpgradeReward(Asker(*this).hears([this] { Close(); }), now ? *now : *before_, *row,
                                      before_->reinforcement, *_iResult);
}
void ItemUpgradeTry_New::Close() {
  if (!activeSelf()) return;
  hide();
  if (auto* reward = shown<UICon_ConfirmWin_UpgradeReward>()) reward->Close();
  above<UICon_Upgrade>(*this).OnItemsChanged();
}

void ItemUpgradeTry_New::onEnabled() {
  constexpr double light = 0.75;  // until the dark is gone
  GameMain::UIOpenSoundControl(false);
  callLater("music", light, [] { GameMain::interruptMusic("Sound_Rein_BGM"); });
}
void ItemUpgradeTry_New::onDisabled() {
  cancelCalls("music");
  GameMain::UIOpenSoundControl(GameMain::_bUIOpened);
  GameMain::resumeMusic();
}
