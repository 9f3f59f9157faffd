#pragma once
#include "engine/ui/View.h"

// What somebody on the field says, over their head. It stays for a while and fades.
class SpeechBubble : public View {
 public:
  WIDGETS(speech)
  float ftime = 8, gtime = 1;  // seconds fully visible, seconds of fading

  void Show(const std::string& newtext);
  void Hide();
  void onFrame() override;

 private:
  void fade(float alpha) const;
  float ftimeElapsed = 0;
};
