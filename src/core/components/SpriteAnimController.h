#pragma once
#include "engine/ui/Control.h"

// Plays pictures one after another on the image of its object.
class SpriteAnimController : public Component {
 public:
  std::vector<std::string> mSpriteList;
  int mFPS = 30;
  bool loop = true;
  bool OneTime = false;  // hides at the end

  bool isPlaying() const { return mActive; }
  void EffStart();  // from the first picture
  void onFrame() override;

 private:
  void finish();
  bool mActive = true;
  float mDelta = 0;
  size_t mIndex = 0;
};
