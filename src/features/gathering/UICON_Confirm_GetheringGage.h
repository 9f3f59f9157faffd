#pragma once
#include "features/castle/CastleNotices.h"

// How far the player's gathering is, while the game goes on.
class UICON_Confirm_GetheringGage : public Banner {
 public:
  WIDGETS(Img_Gage, Text_Title)
  void ConfirmGage(const std::string& _title, float _fTimer);  // seconds
  void onFrame() override;

 private:
  float fTimer = 0, fCurTime = 0;
};
