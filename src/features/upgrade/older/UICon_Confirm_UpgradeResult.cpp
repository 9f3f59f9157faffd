#include "features/upgrade/older/UICon_Confirm_UpgradeResult.h"

#include "data/items/TextData_ItemInfo.h"
#include "features/upgrade/UpgradeCon.h"
#include "features/upgrade/UpgradeMessages.h"
#include "ui/items/ItemTexts.h"
#include "ui/services/FadeInOutManager.h"
#include "world/sound/SoundService.h"

WINDOW(UICon_Confirm_UpgradeResult, UICon_Confirm_UpgradeResult, Small, UIHigh, 0)
OPENS(ConfirmWin_UpgradeTry, UICon_Confirm_UpgradeResult, SetConfirm_UpgradeResult)
OPENS(ConfirmWin_UpgradeResult, UICon_Confirm_UpgradeResult, SetConfirm_UpgradeResult)

void UICon_Confirm_UpgradeResult::begin(int light) {
  _CurState = State::Ready;
  seen_ = {};
  for (Widgets* effects : {&WaitEffect, &UpEffect, &FaildEffect})
    for (Widget& effect : *effects) effect.hide();
  WaitEffect[std::min(size_t(light), WaitEffect.size() - 1)].show();
  _itemIcon->object().show();
  Text_Confirm = tr("UI.Confirm.UpgradeResult.Confirm");
  Open();
}

void UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult(ConfirmUpgradeResult::UpgradeType type, uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item || type != ConfirmUpgradeResult::UpgradeType::ItemEnchant) return Close();  // the others show it themselves
  item_ = unique;
  const int grade = item.row->iItem_ItemRank;
  begin(grade == 0 ? 6 : grade);
  Image_ItemImage.hide();
  _itemIcon->SetItemIcon(item.item, enum_ItemIcon_Type::Item_Detail_No_LockImage);
  ui::nameItem(*_itemIcon, Text_ItemName);
}
void UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult(int BeforeUp, int result, int, int index, bool boundType,
                                                           Delegate__Confirm_UpgradeResult dele) {
  constexpr int success = 0, failure = 1, destroyed = 4;
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(index);
  if (!row || (result != success && result != failure && result != destroyed)) return Close();
  item_ = 0;
  begin(row->iItem_ItemRank == 0 ? 5 : row->iItem_ItemRank - 1);
  seen_ = std::move(dele);
  Image_ItemImage.hide();
  _itemIcon->SetItemIcon(index, boundType, BeforeUp, enum_ItemIcon_Type::Item_Detail_No_LockImage);
  ui::nameItem(*_itemIcon, Text_ItemName);
  _CurState = State::Processing;
  start(ends(result == success, result == destroyed));
}

void UICon_Confirm_UpgradeResult::ClickConfirm() {
  if (_CurState == State::Ready) {
    const auto* tab = upgrades::shownAs<UpgradeCon>();
    if (!tab || tab->target != item_) return Close();
    _CurState = State::ServerWait;
    if (!NetworkMain::ItemUpgrade(tab->target, tab->material, tab->bIsProtectedItem)) Close();
  } else if (_CurState == State::Processing_After_ServerCallBack) {
    closeBehindFade();
  }
}
void UICon_Confirm_UpgradeResult::closeBehindFade() {
  _CurState = State::CloseReady;
  FadeInOutManager* fade = FadeInOutManager::get();
  const auto close = [self = Ref(this)] {
    if (self) self->Close();
  };
  if (!fade || fade->isPlaying()) return close();
  fade->StartFadeOutAndIn(0.4f, {0, 0, 0}, close, {}, {}, false);
}

void UICon_Confirm_UpgradeResult::ResultProcessing(int result) {
  if (_CurState != State::ServerWait) return;
  if (EnchantResult::refused(result)) return Close();
  _CurState = State::Processing;
  start(ends(result == EnchantResult::Success, result == EnchantResult::Destroyed));
}
Routine UICon_Confirm_UpgradeResult::ends(bool success, bool destroyed) {
  co_await seconds(1.2);
  for (Widget& light : WaitEffect) light.hide();
  (success ? UpEffect : FaildEffect)[0].show();
  GameMain::SoundEffect(success ? "Sound_Rein_Success" : "Sound_Rein_Fail", false, true);
  if (const GameMain::Owned now = GameMain::owned(item_)) {
    _itemIcon->SetItemIcon(now.item, enum_ItemIcon_Type::Item_Detail_No_LockImage);
    ui::nameItem(*_itemIcon, Text_ItemName);
  }
  if (destroyed) {
    _itemIcon->object().hide();
    Text_ItemName = "";
  }
  Text_Confirm = tr("UI.Confirm.UpgradeResult.Result");
  _CurState = State::Processing_After_ServerCallBack;
}
// A reply that doesn't come gives the player back his screen.
void UICon_Confirm_UpgradeResult::onFrame() {
  if (_CurState == State::ServerWait && !upgrades::waits()) Close();
}
void UICon_Confirm_UpgradeResult::Close() {
  UICon::Close();
  _CurState = State::Ready;
  if (const auto tell = std::exchange(seen_, {})) tell();
}
