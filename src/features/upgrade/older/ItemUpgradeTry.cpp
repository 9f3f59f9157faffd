#include "features/upgrade/older/ItemUpgradeTry.h"

#include "data/items/TextData_ItemInfo.h"
#include "features/upgrade/older/ItemUpgradeUIContainer.h"
#include "world/sound/Interlude.h"
#include "world/sound/SoundService.h"

namespace {
enum Event { Blow = 0, OtherBlow = 1, GoodBlow = 2, FinalBlow = 3, BarReached = 4, Apply = 10 };
constexpr float dark = 0.75f;
std::string step(int level) { return level > 0 ? fmt::format("+{}", level) : "0"; }
}  // namespace

void ItemUpgradeTry::onBuilt() {
  MyAnimator = object().need<AnimationController>();
  MyAnimator->state("Waits", 1)
      .state("Hammers", 2.4f,
             {{0.4f, Blow}, {0.9f, OtherBlow}, {1.4f, GoodBlow}, {1.9f, FinalBlow}, {2.1f, BarReached}})
      .state("Ends", 1, {{dark, Apply}});
  MyAnimator->happened.add([this](const TimelineEvent& event) { OnAnimationEvent(event.number); });
  hide();
}
ItemUpgradeUIContainer& ItemUpgradeTry::smith() const { return above<ItemUpgradeUIContainer>(*this); }

void ItemUpgradeTry::Open_New(bool test) {
  const GameMain::Owned item = GameMain::owned(smith().UpgradeItemUnique);
  if (!test && !(item && smith().hasMaterial())) {
    toast("아이템을 확인해 주세요.");
    return Log::error("Fatal Error : ItemUpgradeTry.Open_New");
  }
  bTest = test;
  Tween::stopAll(FadeInOutImage.object());
  fading_.stop();
  before_ = test ? ItemLiveData_New{.index = items().m_dicTextData_ItemInfo_New.keys()[0]} : *item.item;
  const _TextData_ItemInfo_New& row = *items().find(before_->index);
  iUpgradeResult.reset();
  bCancelable = true;
  asked_ = false;
  for (Widget* part : {&Image_ResultBg, &StatContainer, &SucEffObj, &Shards, &FadeInOutImage, &Text_Result,
                       &Text_UpBefore, &Text_UpAfter})
    part->hide();
  show();
  ItemIcon->object().show();
  ItemIcon->object().control->groupAlpha = 1;
  ItemIcon->SetItemIcon(&*before_, ItemIcon::Nothing, false);
  Text_ItemName = row.strItem_Name;
  Text_ItemName.textColor(items().GetItemColor(row.iItem_ItemRank, false));
  Button_Confirm.show();
  Button_Confirm.look("button.plain");
  Text_Button_Confirm = "취소";
  GameMain::interruptMusic("ItemUpgrade_Rolling3");
  MyAnimator->play("Hammers");
}

void ItemUpgradeTry::OnAnimationEvent(int etype) {
  const auto strike = [this](float strength) {
    GameMain::SoundEffect("Sound_Hammer", false, true);
    shake(ItemIcon->object(), strength, 0.3);
  };
  switch (etype) {
    case Blow:
    case OtherBlow: return strike(14);
    case GoodBlow: GameMain::SoundEffect("Sound_UI_Upgrading", false, true); return strike(18);
    case FinalBlow: bCancelable = false; return strike(24);
    case BarReached: return BarReached_New();
    case Apply: return ApplyUpgradeResult();
    default: return;
  }
}
void ItemUpgradeTry::BarReached_New() {
  Button_Confirm.hide();
  if (bTest) return ItemNetworkResult(EnchantResult::Lowered, 2);
  asked_ = smith().ask();
  if (!asked_) ButtonClick();
}
void ItemUpgradeTry::ItemNetworkResult(int result, int detail) {
  if (EnchantResult::refused(result)) return ButtonClick();
  iUpgradeResult = result;
  iUpgradeResultDetail = detail;
  Button_Confirm.look("button");
  Text_Button_Confirm = "확인";
  MyAnimator->play("Ends");
  StartFadeOut();
}
// A reply that doesn't come gives the player back his screen.
void ItemUpgradeTry::onFrame() {
  if (asked_ && !iUpgradeResult && !upgrades::waits()) ButtonClick();
}

void ItemUpgradeTry::ApplyUpgradeResult() {
  using namespace EnchantResult;
  if (!iUpgradeResult) return;
  const int result = *iUpgradeResult, old = before_->reinforcement;
  const bool reset = result == Reset || result == Protected;
  ItemLiveData_New now = *before_;
  if (result == Success || result == Lowered || reset) now.reinforcement = reset ? 0 : iUpgradeResultDetail;
  Text_Result = older::resultText(result, old, now.reinforcement);
  Text_UpBefore = step(old);
  Text_UpAfter = step(now.reinforcement);
  for (Widget* part : {&Text_UpBefore, &Text_UpAfter}) part->shown(now.reinforcement != old);
  for (Widget* part : {&Image_ResultBg, &Text_Result}) part->show();
  ItemIcon->SetItemIcon(&now, ItemIcon::Nothing, false);
  for (Widget* part : {&StatContainer, &SucEffObj}) part->shown(result == Success);
  Shards.shown(result != Success);
  GameMain::SoundEffect(result == Success ? "Sound_Rein_Success" : "Sound_Rein_Fail", false, true);
  if (result == Success) older::showStats(StatInfoListItem, 0, now, old, now.reinforcement, true);
  if (result != Destroyed) return;
  SceneObject& icon = ItemIcon->object();
  fading_ = tween(icon, 1, 0, 1, [&icon](float alpha) { icon.control->groupAlpha = alpha; });
}

void ItemUpgradeTry::ButtonClick() {
  hide();
  bCancelable ? smith().OnItemsChanged() : smith().goOn();  // he may have lost or won something meanwhile
}

// Into the dark, and out of it with the result.
void ItemUpgradeTry::StartFadeOut() {
  FadeInOutImage.show();
  tween(FadeInOutImage.object(), 0, 1, dark, [this](float alpha) { FadeInOutImage.alpha(alpha); }).then([this] {
    StartFadeIn();
  });
}
void ItemUpgradeTry::StartFadeIn() {
  constexpr float light = 0.25f;
  tween(FadeInOutImage.object(), 1, 0, light, [this](float alpha) { FadeInOutImage.alpha(alpha); }).then([this] {
    FadeInOutImage.hide();
    Button_Confirm.show();
  });
}
void ItemUpgradeTry::onDisabled() { GameMain::resumeMusic(); }
