#include "ui/dialogs/login/ConfirmSizeController.h"

#include "engine/ui/Canvas.h"

void ConfirmSizeController::onStarted() { resize(); }
void ConfirmSizeController::onFrame() {
  if (Screen::size() != lastResolution) resize();
}

void ConfirmSizeController::resize() {
  lastResolution = Screen::size();
  const ::Canvas* canvas = ::Canvas::above(object());
  if (!canvas) return;
  float factor = canvas->object().height() / 1080;
  if (_bOneSizeOver) factor = std::min(factor, 1.0f);
  object().localScale = {factor, factor, 1};
}
