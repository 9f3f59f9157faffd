#pragma once
#include "engine/ui/View.h"

// The terms: two consents are needed, the third is the player's choice.
class AgreementUIContainer : public View {
 public:
  WIDGETS(Image_BG_On, Image_BG_Off)
  Widgets TabCheckmark{this, "TabCheckmark", 3};
  CLICKS(Confirm)
  CLICKS_EACH(3, ClickCheckmark)
  void Open();
  void ClickCheckmark(int arr);
  void Confirm();

 private:
  void showButton();
};
