#include "features/upgrade/older/UICon_Confirm_UpgradeResult.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"
#include "features/upgrade/UpgradeCon.h"
#include "features/upgrade/UpgradeMessages.h"
#include "startup/LoadingUIManager.h"
#include "ui/Helpers.h"
#include "ui/items/ItemTexts.h"
#include "ui/services/SimpleAlarmManager.h"
#include "world/sound/SoundService.h"

WINDOW(UICon_Confirm_UpgradeResult, UICon_Confirm_UpgradeResult, Small, UIHigh, 0)
OPENS(ConfirmWin_UpgradeTry, UICon_Confirm_UpgradeResult, SetConfirm_UpgradeResult)
OPENS(ConfirmWin_UpgradeResult, UICon_Confirm_UpgradeResult, SetConfirm_UpgradeResult)

void older::behindTheDark(std::function<void()> then) {
  const Ref<LoadingUIManager> screen = GameMain::_LoadingUI;
  if (!screen || screen->isPlaying) return then();
  screen->StartFadeOut4(0, 0, [then = std::move(then)](int, int) { then(); });
}
void older::clearTheDark() {
  if (const Ref<LoadingUIManager> screen = GameMain::_LoadingUI) screen->StartFadeIn4();
}

// --- before it

void UICon_Confirm_UpgradeResult::begin(int light, int grade) {
  stopRoutines();  // of the last item
  _CurState = State::Ready;
  seen_ = {};
  for (Widgets* effects : {&WaitEffect, &UpEffect, &FaildEffect})
    for (Widget& effect : *effects) effect.hide();
  for (Widget* later : {&TryEffect, &GimmickSkeleton, &Cherry_BlossomSkeleton, &Image_ItemImage}) later->hide();
  Widget& wait = WaitEffect[std::min(size_t(light), WaitEffect.size() - 1)];
  wait.color(TextDataHolder::GetTextData_ItemInfo().GetItemColor(grade, false));
  wait.show();
  _itemIcon->show();
  _itemIcon->object().need<Control>().groupAlpha = 1;
  Image_ItemImage.alpha(1);
  Text_Confirm = tr("UI.Confirm.UpgradeResult.Confirm");
  usable(Text_Confirm, true);
  older::clearTheDark();
  Open();
  Log::log("Readying");
}

void UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult(ConfirmUpgradeResult::UpgradeType type, uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item || type != ConfirmUpgradeResult::UpgradeType::ItemEnchant) return Close();  // the others show it themselves
  item_ = unique;
  const int grade = item.row->iItem_ItemRank;
  begin(grade == 0 ? 6 : grade, grade);
  _itemIcon->SetItemIcon(item.item, enum_ItemIcon_Type::Item_Detail_No_LockImage);
  ui::nameItem(*_itemIcon, Text_ItemName);
}
void UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult(int BeforeUp, int result, int, int index, bool boundType,
                                                           Delegate__Confirm_UpgradeResult dele) {
  constexpr int success = 0, failure = 1, destroyed = 4;
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(index);
  if (!row || (result != success && result != failure && result != destroyed)) return Close();
  item_ = 0;
  begin(row->iItem_ItemRank == 0 ? 5 : row->iItem_ItemRank - 1, row->iItem_ItemRank);
  seen_ = std::move(dele);
  _itemIcon->SetItemIcon(index, boundType, BeforeUp, enum_ItemIcon_Type::Item_Detail_No_LockImage);
  ui::nameItem(*_itemIcon, Text_ItemName);
  _itemIcon->hide();  // its picture alone
  Image_ItemImage.sprite(row->strItem_Sprite);
  Image_ItemImage.show();
  _CurState = State::Processing;
  usable(Text_Confirm, false);
  start(ends(result == success, result == destroyed));
  if (result == success) start(Gimmick());
}

// --- the attempt

void UICon_Confirm_UpgradeResult::ClickConfirm() {
  if (_CurState == State::Ready) {
    const auto* tab = upgrades::shownAs<UpgradeCon>();
    if (!tab || tab->target != item_) return Close();
    _CurState = State::ServerWait;
    usable(Text_Confirm, false);
    if (!NetworkMain::ItemUpgrade(tab->target, tab->material, tab->bIsProtectedItem)) Close();
  } else if (_CurState == State::Processing_After_ServerCallBack) {
    _CurState = State::CloseReady;
    older::behindTheDark([self = Ref(this)] {
      if (self) self->Close();
      older::clearTheDark();
    });
  }
}
void UICon_Confirm_UpgradeResult::ResultProcessing(int result) {
  if (_CurState != State::ServerWait) return;
  if (EnchantResult::refused(result)) return Close();
  _CurState = State::Processing;
  start(ends(result == EnchantResult::Success, result == EnchantResult::Destroyed));
}
Routine UICon_Confirm_UpgradeResult::ends(bool success, bool destroyed) {
  Log::log("ProcessOpen");
  TryEffect.show();
  Play_Sound("Sound_UI_Upgrading");
  co_await seconds(1.2);
  TryEffect.hide();
  for (Widget& light : WaitEffect) light.hide();
  (success ? UpEffect : FaildEffect)[0].show();
  GameMain::SoundEffect(success ? "Sound_Rein_Success" : "Sound_Rein_Fail", false, true);
  if (success) {
    Log::log("SuccessOpen");
    if (item_) start(Cherry_Blossom());
  }
  if (item_) SetItemName();
  if (destroyed) {
    Text_ItemName = "";
    start(PlayItemDisappear());
  }
  Text_Confirm = tr("UI.Confirm.UpgradeResult.Result");
  usable(Text_Confirm, true);
  _CurState = State::Processing_After_ServerCallBack;
  Log::log("end");
}
void UICon_Confirm_UpgradeResult::SetItemName() {
  const GameMain::Owned now = GameMain::owned(item_);
  Text_ItemName = "";
  if (!now) return;
  _itemIcon->SetItemIcon(now.item, enum_ItemIcon_Type::Item_Detail_No_LockImage);
  _itemIcon->Image_GradeBg.hide();
  ui::nameItem(*_itemIcon, Text_ItemName);
}

// --- what moves around it

Routine UICon_Confirm_UpgradeResult::PlayItemDisappear() {
  constexpr int steps = 50;
  constexpr float step = 1.0f / steps;
  Log::log("ItemIconDisappear Start / {} / {}", steps, step);
  Control& icon = _itemIcon->object().need<Control>();
  for (int left = steps - 1; left >= 0; --left) {
    icon.groupAlpha = float(left) * step;
    Image_ItemImage.alpha(icon.groupAlpha);
    co_await realSeconds(0.1);
  }
}
Routine UICon_Confirm_UpgradeResult::Gimmick() {
  constexpr double length = 3;
  for (;;) {
    const double pause = Random::between(10.0f, 100.0f);
    co_await seconds(pause);
    GimmickSkeleton.show();
    co_await seconds(length);
    GimmickSkeleton.hide();
  }
}
Routine UICon_Confirm_UpgradeResult::Cherry_Blossom() {
  constexpr double later = 8;
  co_await seconds(later);
  Cherry_BlossomSkeleton.show();
}

// A reply that doesn't come gives the player back his screen.
void UICon_Confirm_UpgradeResult::onFrame() {
  if (_CurState == State::ServerWait && !upgrades::waits()) Close();
}
void UICon_Confirm_UpgradeResult::Close() {
  if (auto* alarms = SimpleAlarmManager::get()) alarms->BigAlarmOff();
  UICon::Close();
  _CurState = State::Closing;
  if (const auto tell = std::exchange(seen_, {})) tell();
}
