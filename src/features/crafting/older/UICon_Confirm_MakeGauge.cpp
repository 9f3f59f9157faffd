#include "features/crafting/older/UICon_Confirm_MakeGauge.h"

#include "core/Texts.h"
#include "engine/base/Clock.h"
#include "startup/LoadingUIManager.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UIManager.h"
#include "world/control/PlayerControl.h"

WINDOW(UICon_Confirm_MakeGauge, UICon_Confirm_MakeGauge, Small, UIHigh, 0)
OPENS(Confirm_MakeGage, UICon_Confirm_MakeGauge, Open)

void UICon_Confirm_MakeGauge::Open(int makeindex, int makecnt, int makematerial_1, int makematerial_2,
                                   int makematerial_3, int makematerial_4, int makematerial_5, int makematerial_6,
                                   MakeType _Type) {
  if (!crafting::recipe(makeindex)) return;
  Open();
  const bool cooks = _Type == MakeType::Cook;
  Text_Title = tr(cooks ? "UI.ItemMake.Inproduction.Food" : "UI.ItemMake.Inproduction");
  _Food_Make.shown(cooks);
  _Item_Make.shown(!cooks);
  making_.stop();
  making_ =
      start(make(makeindex, makecnt,
                 {makematerial_1, makematerial_2, makematerial_3, makematerial_4, makematerial_5, makematerial_6}));
}
Routine UICon_Confirm_MakeGauge::make(int recipe, int count, std::vector<int> materials) {
  constexpr double fTimer = 3;
  const double began = Clock::gameTime();
  for (double past = 0; past < fTimer; past = Clock::gameTime() - began) {
    Slider_Gage.fill(float(past / fTimer));
    co_await nextFrame;
  }
  Slider_Gage.fill(1);
  covered_ = true;
  GameMain::_LoadingUI->StartFadeOut3(0, 0, [self = Ref(this)](int, int) {
    if (!self || !self->activeSelf()) GameMain::_LoadingUI->StartFadeIn3({});  // closed meanwhile
  });
  const auto covered = [] { return !GameMain::_LoadingUI->isPlaying; };
  co_await until(covered);
  NetworkMain::ItemMake(recipe, count, materials);
  const auto answered = [] { return !PlayerControl::UILockSet.contains(UILock::ItemMake); };
  co_await until(answered);
  clear();  // the result would have ended this: it was refused, or is lost
}
void UICon_Confirm_MakeGauge::onDisabled() {
  if (std::exchange(covered_, false)) GameMain::_LoadingUI->StartFadeIn3({});
}
void UICon_Confirm_MakeGauge::clear() {
  covered_ = false;
  GameMain::_LoadingUI->StartFadeIn3([self = Ref(this)] {
    if (self) self->Close();
  });
}
void UICon_Confirm_MakeGauge::ItemMakeNetworkResult(int makeindex, int successcnt, int failcnt, int perpectCount) {
  making_.stop();
  clear();
  Log::log("전달 {} / {} / {}/ {}", makeindex, successcnt, failcnt, perpectCount);
  for (Widget* effect : {&_Food_Make, &_Item_Make}) effect->hide();
  UIManager::Confirm_MakeResult(makeindex, successcnt, failcnt, perpectCount, successcnt + failcnt + perpectCount);
}
