#include "features/companions/older/UICon_Confirm_SuhoUpGradeResult.h"

#include "core/Beasts.h"
#include "core/ScreenFit.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"
#include "features/companions/older/SinSuIcon.h"
#include "features/upgrade/UpgradeCon.h"
#include "features/upgrade/UpgradeMessages.h"
#include "features/upgrade/Upgrades.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"
#include "ui/items/ItemTexts.h"

WINDOW(UICon_Confirm_SuhoUpGradeResult, UICon_Confirm_SuhoUpGradeResult, Small, UIHigh, 0)
OPENS(ConfirmWin_SuhoUpgradeTry, UICon_Confirm_SuhoUpGradeResult, SetConfirm_UpgradeResult)

static const net::After onEnchanted(+[](const SP_ItemEnchant& reply) {
  if (auto* window = shown<UICon_Confirm_SuhoUpGradeResult>()) window->ResultProcessing(reply.iResult);
});

// --- before it

void UICon_Confirm_SuhoUpGradeResult::UIReset() {
  for (Widgets* effects : {&Effect_GradeBg, &WaitEffect})
    for (Widget& effect : *effects) effect.hide();
  for (Widget* effect : {&TryEffect, &UpEffect, &FaildEffect, &GimmickSkeleton, &Cherry_BlossomSkeleton})
    effect->hide();
  _itemIcon->hide();
  _SuhoIcon->hide();
  Text_ItemName = Text_Confirm = "";
}
void UICon_Confirm_SuhoUpGradeResult::OpenReady(int rank, Call check, Call processing, Call closed) {
  older::clearTheDark();
  Widget& light = WaitEffect[size_t(std::clamp(rank == 0 ? ranks : rank, 0, ranks - 1))];
  light.color(items().GetItemColor(rank, false));
  light.show();
  Text_Confirm = tr("UI.Confirm.UpgradeResult.Confirm");
  Text_Confirm.show();
  _CurState = State::Ready;
  Open();
  _Dele_ClickCheck = std::move(check);
  _Dele_Prcessing = std::move(processing);
  _Dele_ClickConfirm_AfterClosing = std::move(closed);
  Log::log("Readying");
  start(Gimmick());
}
void UICon_Confirm_SuhoUpGradeResult::SetConfirm_UpgradeResult(ConfirmUpgradeResult::UpgradeType type, int i32SuhoId,
                                                               Call check, Call processing, Call closed) {
  const auto beast = older::beasts().card(i32SuhoId);
  UIReset();
  if (type != ConfirmUpgradeResult::UpgradeType::SinSu || !beast) {
    older::clearTheDark();
    return Close();
  }
  i32_DataKey = i32SuhoId;
  before_ = GameMain::dicSinSu_HoldData.get(i32SuhoId)._i32Starts;
  UIManager::GradeEffectOn(beast->grade, Effect_GradeBg);
  _SuhoIcon->object().show();
  _SuhoIcon->show(older::beasts(), i32SuhoId);
  Text_ItemName = colored(*beast);
  OpenReady(beast->grade, std::move(check), std::move(processing), std::move(closed));
}
void UICon_Confirm_SuhoUpGradeResult::ItemEnchantSet(const UpgradeCon& tab, const ItemIcon_New& icon) {
  UIReset();
  if (!icon.LiveData) return Close();
  i32_DataKey = 0;
  item_ = icon.unique();
  _itemIcon->show();
  _itemIcon->SetItemIcon(*icon.LiveData, enum_ItemIcon_Type::Item_Detail_No_LockImage);
  ui::nameItem(*_itemIcon, Text_ItemName);
  const auto enchants = [item = item_, stone = tab.material, isProtected = tab.bIsProtectedItem] {
    NetworkMain::ItemUpgrade(item, stone, isProtected);
  };
  OpenReady(icon.GetCurruntRank(), enchants, {}, {});
}

// --- the attempt

void UICon_Confirm_SuhoUpGradeResult::ClickConfirm() {
  if (_CurState == State::Ready) {
    _CurState = State::ServerWait;
    Text_ItemName = Text_Confirm = "";
    Text_Confirm.hide();
    result_.reset();
    if (_Dele_ClickCheck) _Dele_ClickCheck();
    start(tries());
  } else if (_CurState == State::Processing_After_ServerCallBack) {
    _CurState = State::CloseReady;
    older::behindTheDark([self = Ref(this)] {
      if (!self) return older::clearTheDark();
      self->leave();
    });
  }
}
Routine UICon_Confirm_SuhoUpGradeResult::tries() {
  if (i32_DataKey == 0 && !upgrades::waits()) co_return Close();  // it was refused, and the player knows why
  Log::log("ProcessOpen");
  TryEffect.show();
  if (i32_DataKey != 0) Play_Sound("Sound_UI_Upgrading");  // an item's is heard with the reply
  co_await seconds(1.2);
  const auto answered = [this] { return i32_DataKey != 0 || !upgrades::waits(); };
  co_await until(answered);
  const ResultType how = outcome();
  if (how == ResultType::Error) co_return Close();
  showOutcome(how);
  if (_Dele_Prcessing) _Dele_Prcessing();
  _CurState = State::Processing_After_ServerCallBack;
  Log::log("end");
}
UICon_Confirm_SuhoUpGradeResult::ResultType UICon_Confirm_SuhoUpGradeResult::outcome() const {
  using enum ResultType;
  if (i32_DataKey != 0) return GameMain::dicSinSu_HoldData.get(i32_DataKey)._i32Starts > before_ ? success : Fail;
  if (!result_ || EnchantResult::refused(*result_)) return Error;  // nothing was tried
  return *result_ == EnchantResult::Success ? success : *result_ == EnchantResult::Destroyed ? Destroy : Fail;
}
void UICon_Confirm_SuhoUpGradeResult::showOutcome(ResultType how) {
  using enum ResultType;
  for (Widget& light : WaitEffect) light.hide();
  TryEffect.hide();
  (how == success ? UpEffect : FaildEffect).show();
  Play_Sound(how == success ? "Sound_Rein_Success" : "Sound_Rein_Fail");
  Text_Confirm = tr("UI.Confirm.UpgradeResult.Confirm");
  Text_Confirm.show();
  if (how == success) {
    Log::log("SuccessOpen");
    start(Cherry_Blossom());
  }
  if (how == Destroy) {
    Log::log("ItemIconDisappear Start / {} / {}", 50, 0.02);
    return _itemIcon->hide();
  }
  if (const auto beast = older::beasts().card(i32_DataKey)) {
    _SuhoIcon->show(older::beasts(), i32_DataKey);
    Text_ItemName = colored(*beast);
  } else if (const GameMain::Owned now = GameMain::owned(item_)) {
    _itemIcon->SetItemIcon(now.item, enum_ItemIcon_Type::Item_Detail_No_LockImage);
    ui::nameItem(*_itemIcon, Text_ItemName);
  }
}
void UICon_Confirm_SuhoUpGradeResult::leave() {
  _CurState = State::Closing;
  const Call tell = std::exchange(_Dele_ClickConfirm_AfterClosing, {});
  Close();
  older::clearTheDark();
  if (tell) tell();
}
void UICon_Confirm_SuhoUpGradeResult::Close() {
  UICon::Close();
  Cherry_BlossomSkeleton.hide();
}

// --- what moves around it

Routine UICon_Confirm_SuhoUpGradeResult::Gimmick() {
  constexpr double length = 3;
  for (;;) {
    GimmickSkeleton.show();
    co_await seconds(length);
    GimmickSkeleton.hide();
    const double pause = Random::between(10.0f, 100.0f);
    co_await realSeconds(pause);
  }
}
Routine UICon_Confirm_SuhoUpGradeResult::Cherry_Blossom() {
  constexpr double later = 8;
  co_await seconds(later);
  Cherry_BlossomSkeleton.show();
}
