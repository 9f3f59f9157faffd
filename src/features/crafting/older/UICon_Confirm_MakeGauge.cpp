#include "features/crafting/older/UICon_Confirm_MakeGauge.h"

#include "core/Texts.h"
#include "engine/base/Clock.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/services/FadeInOutManager.h"

WINDOW(UICon_Confirm_MakeGauge, UICon_Confirm_MakeGauge, Small, UIHigh, 0)
OPENS(Confirm_MakeGage, UICon_Confirm_MakeGauge, Open)

void UICon_Confirm_MakeGauge::Open(int makeindex, int makecnt, MakeType type) {
  if (!crafting::recipe(makeindex)) return;
  Open();
  Text_Title = tr(type == MakeType::Cook ? "UI.ItemMake.Inproduction.Food" : "UI.ItemMake.Inproduction") +
               (makecnt > 1 ? fmt::format(" x {}", makecnt) : "");
  Slider_Gage.range(0, 1, false);
  began_ = Clock::gameTime();
  onFrame();
}
void UICon_Confirm_MakeGauge::onFrame() {
  constexpr double lasts = 3;
  Slider_Gage.setQuietly(float(std::min(1.0, (Clock::gameTime() - began_) / lasts)));
}
void UICon_Confirm_MakeGauge::ItemMakeNetworkResult(int makeindex, int successcnt, int failcnt, int perpectCount) {
  Close();
  if (auto* flash = FadeInOutManager::get()) flash->StartFadeIn(0.75f, colors::white);
  UIManager::Confirm_MakeResult(makeindex, successcnt, failcnt, perpectCount, successcnt + failcnt + perpectCount);
}
