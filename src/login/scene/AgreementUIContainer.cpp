#include "login/scene/AgreementUIContainer.h"

#include "core/Switches.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/scene/Vovadu_login_title_Controler.h"
#include "world/sound/SoundService.h"

namespace {
constexpr int notices = 2;
}

void AgreementUIContainer::showButton() {
  const bool enough = TabCheckmark[0].shown() && TabCheckmark[1].shown();
  Image_BG_On.shown(enough);
  Image_BG_Off.shown(!enough);
}

void AgreementUIContainer::Open() {
  for (Widget& mark : TabCheckmark) mark.show();
  showButton();
}

void AgreementUIContainer::ClickCheckmark(int arr) {
  Widget& mark = TabCheckmark[size_t(arr)];
  mark.shown(!mark.shown());
  if (mark.shown()) GameMain::SoundEffect("Sound_UI_Check", false, false);
  showButton();
}

void AgreementUIContainer::Confirm() {
  if (Image_BG_Off.shown()) return;
  GameMain::SoundEffect("Sound_UI_Confirm", false, false);
  GameMain::SetFcm(TabCheckmark[notices].shown());
  GameMain::LoginUIMnanger->Vovadu_login_title->AgreementOK();
}
