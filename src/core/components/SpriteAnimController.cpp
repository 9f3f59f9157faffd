#include "core/components/SpriteAnimController.h"

#include "engine/base/Clock.h"

void SpriteAnimController::EffStart() {
  mIndex = 0;
  mActive = true;
}

void SpriteAnimController::onFrame() {
  if (!mActive || mSpriteList.size() < 2 || mFPS < 1) return;
  const float rate = 1.0f / float(mFPS);
  mDelta = std::min(mDelta + Clock::frameTime(), 1.5f * rate);  // a long frame skips one picture at most
  if (mDelta > rate) {
    mDelta -= rate;
    if (++mIndex >= mSpriteList.size()) finish();
  }
  if (mActive) object().need<Control>().spriteName = mSpriteList[mIndex];
}

void SpriteAnimController::finish() {
  mIndex = 0;
  mActive = loop;
  if (OneTime) hide();
}
