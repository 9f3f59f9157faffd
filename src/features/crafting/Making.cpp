// How many pieces, the order, and what comes of it.
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "features/crafting/UICon_Make.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

int UICon_Make::GetMaxCreateCount() const {
  constexpr int iMakeMaxCount = 1000;
  const crafting::Recipe* recipe = crafting::recipe(iMakeIndex);
  int most = recipe ? iMakeMaxCount : 1;
  for (size_t place = 0; place < TempMaterialList.size(); ++place)
    most = std::min(most, crafting::enoughFor(crafting::material(*recipe, place, TempMaterialList[place].item)));
  return std::max(most, 1);
}
int64_t UICon_Make::price() const {
  const crafting::Recipe* recipe = crafting::recipe(iMakeIndex);
  return recipe ? int64_t(recipe->iMakeItem_Goods) * iMakeCount : 0;
}
bool UICon_Make::isTooHeavy() const { return crafting::isTooHeavy(Icon_ItemIcon->index, iMakeCount); }
const char* UICon_Make::obstacle() const {
  return GameMain::money < price() ? "SYSTEM.ERROR.BuyError_2" : crafting::noRoomFor(Icon_ItemIcon->index, iMakeCount);
}

void UICon_Make::ValueUpdate(int count) {
  iMakeCount = count;
  useOnlyOnes();
  draw();
  tellIfTooHeavy();
}
void UICon_Make::tellIfTooHeavy() const {
  const crafting::Recipe* recipe = crafting::recipe(iMakeIndex);
  if (recipe && crafting::canMake(*recipe) && isTooHeavy()) toast(tr("UI.MAKE.ERROR.MSG1"));
}
void UICon_Make::Plus(int iPlus) {
  const int before = iMakeCount;
  ValueUpdate(std::min(iMakeCount + iPlus, GetMaxCreateCount()));
  if (iMakeCount == before) return toast(tr("UI.ITEM_MAKE.MAKE_COUNT_MAX_ERROR"));
  if (!isTooHeavy() && GameMain::money < price()) toast(tr("SYSTEM.ERROR.BuyError_2"));
}
void UICon_Make::Minus() {
  if (iMakeCount < 2) return toast(tr("UI.ITEM_MAKE.MAKE_COUNT_MIN_ERROR"));
  ValueUpdate(iMakeCount - 1);
}

// --- the order

void UICon_Make::Before() {
  if (!crafting::recipe(iMakeIndex) || making_.running()) return;
  if (const char* why = obstacle()) return toast(tr(why));
  Order order{iMakeIndex, iMakeCount};
  for (const Choice& choice : TempMaterialList) order.materials.push_back(choice.item);
  making_ = start(make(order));
}

Routine UICon_Make::make(Order order) {
  constexpr double lasts = 3;
  const double began = Clock::gameTime();
  atOnce_ = false;
  UIManager::closeAsides();  // they would lie over the button that stops it
  for (Widget* part : {&_MakeDelayLock, &_MakeDelayCon, &_MakeProgressBar, &_MakeReadyEff, &Buttons_Making})
    part->show();
  Icon_Making->SetItemIcon(Icon_ItemIcon->index, Icon_ItemIcon->boundType, 0);
  if (order.count > 1) Icon_Making->Text_Up = order.count;
  Text_Making = tr(makeType == MakeType::Cook ? "UI.ItemMake.Inproduction.Food" : "UI.ItemMake.Inproduction");
  GameMain::SoundEffect("Sound_UI_Repair", false, true);
  for (double past = 0; past < lasts && !atOnce_; past = Clock::gameTime() - began) {
    showProgress(float(past / lasts));
    co_await nextFrame;
  }
  showProgress(1);
  Buttons_Making.hide();
  NetworkMain::ItemMake(order.recipe, order.count, order.materials);
  const auto answered = [] { return !PlayerControl::UILockSet.contains(UILock::ItemMake); };
  co_await until(answered);
  rest();  // the result would have ended this: it was refused, or is lost
}
void UICon_Make::showProgress(float part) {
  _MakeProgressMask.fill(part);
  _MakeProgressGlow.object().placement.position.x = part * _MakeProgressBar.object().width();
  _MakeReadyEnergyEff.shown(part >= 0.6f);
}
void UICon_Make::ClickMakeCancel() {
  making_.stop();
  rest();
}
void UICon_Make::rest() {
  for (Widget* part : {&_MakeDelayLock, &_MakeDelayCon, &_MakeReadyEff, &_MakeReadyEnergyEff, &_MakeHuseSuccessEff,
                       &_MakeBackEff, &_MakeSuccessEff, &_MakeFailEff})
    part->hide();
}

void UICon_Make::ItemMakeResultProcess(const Made& made) {
  making_.stop();
  making_ = start(finish(made));
}
Routine UICon_Make::finish(Made made) {
  rest();
  for (Widget* part : {&_MakeDelayLock, &_MakeDelayCon}) part->show();
  for (Widget* part : {&_MakeProgressBar, &Buttons_Making}) part->hide();
  Text_Making = "";
  const bool success = made.great + made.good > 0;
  _MakeHuseSuccessEff.shown(made.great > 0);
  _MakeBackEff.shown(made.great > 0);
  _MakeSuccessEff.shown(success && made.great == 0);
  _MakeFailEff.shown(!success);
  if (success) GameMain::OutPoolEffect_UI("UI_EFF_MakeSuccess", Icon_Making->object());
  GameMain::SoundEffect(success ? "Sound_UI_Success" : "Sound_UI_Fail", false, true);
  co_await seconds(1);
  const RoutineHandle told = UIManager::Confirm_MakeResult(made.recipe, made.good, made.failed, made.great,
                                                           made.good + made.failed + made.great);
  co_await told;  // the page doesn't light up in between
  rest();
}
