#pragma once
#include "engine/scene/Listed.h"
#include "engine/ui/View.h"

// What somebody on the field says, over their head. It stays for a while and fades.
class SpeechBubble : public View, public Listed<SpeechBubble> {
 public:
  WIDGETS(speech)
  float ftime = 8, gtime = 1;  // seconds fully visible, seconds of fading
  float clear = 1;             // none of it shows where something else has to be read

  void Show(const std::string& newtext);
  void Hide();
  void onFrame() override;

 private:
  void fade(float alpha) const;
  float ftimeElapsed = 0;
};
