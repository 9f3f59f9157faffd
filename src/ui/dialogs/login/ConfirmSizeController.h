#pragma once
#include "engine/scene/Component.h"
#include "engine/base/Math.h"

// Keeps a dialog as large as the screen's height asks for.
class ConfirmSizeController : public Component {
 public:
  Vec2 lastResolution;
  bool _bOneSizeOver = true;  // never larger than it was drawn
  void onStarted() override;
  void onFrame() override;

 private:
  void resize();
};
