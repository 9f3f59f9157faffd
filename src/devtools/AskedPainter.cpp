#include "devtools/AskedPainter.h"

#include "engine/Engine.h"
#include "engine/services/Background.h"

void AskedPainter::watch(bool asked) {
  if (auto* painter = dynamic_cast<AskedPainter*>(Engine::painter())) painter->watched_ = painter->asked_ = asked;
}
bool AskedPainter::save(const std::string& path, double frameLength) {
  auto* painter = dynamic_cast<AskedPainter*>(Engine::painter());
  if (painter) painter->watched_ = true;
  Background::finish();  // what is still being drawn or loaded belongs to the picture
  Engine::frame(frameLength);
  Background::finish();
  if (!painter) return Engine::snapshot(path);
  painter->asked_ = true;
  painter->drawn_ = false;
  while (!painter->drawn_) Engine::frame(frameLength);  // a window may be giving way to another
  painter->watched_ = painter->asked_ = false;
  return painter->savePng(path);
}
