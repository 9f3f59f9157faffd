#include "features/gathering/UICON_Confirm_GetheringGage.h"

#include "engine/base/Clock.h"
#include "ui/dialogs/FeatureWindows.h"

WINDOW(UICon_Confirm_GetheringGage, UICON_Confirm_GetheringGage, Small, UILow, 0)
OPENS(Confirm_GetheringGage, UICON_Confirm_GetheringGage, ConfirmGage)

void UICON_Confirm_GetheringGage::ConfirmGage(const std::string& _title, float _fTimer) {
  Open();
  object().setFirstSibling();  // the menu opens over it
  Text_Title = _title;
  fTimer = _fTimer;
  fCurTime = 0;
  Img_Gage.fill(0);
}

void UICON_Confirm_GetheringGage::onFrame() {
  if (fTimer <= 0) return;
  fCurTime += Clock::frameTime();
  Img_Gage.fill(fCurTime / 10);
  if (fCurTime >= fTimer) Close();
}
