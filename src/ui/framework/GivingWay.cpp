#include "ui/framework/GivingWay.h"

#include "engine/Engine.h"

namespace {
int coming = 0, kept = 0;
bool hasClosed = false;
}  // namespace

GivingWay::Coming::Coming() { ++coming; }
GivingWay::Coming::~Coming() { --coming; }
void GivingWay::closed() { hasClosed = true; }
void GivingWay::onLateFrame() {
  constexpr int most = 4;  // frames
  hasClosed = hasClosed && coming > 0 && kept < most;
  kept = hasClosed ? kept + 1 : 0;
  if (hasClosed) Engine::keepPicture();
}
