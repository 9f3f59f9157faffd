#include "ui/framework/GivingWay.h"

#include "engine/Engine.h"

namespace {
int coming = 0, kept = 0, most = 0;
bool hasClosed = false;
}  // namespace

GivingWay::Coming::Coming(int frames) {
  ++coming;
  most = std::max(most, frames);
}
GivingWay::Coming::~Coming() {
  if (--coming == 0) most = 0;
}
void GivingWay::closed() { hasClosed = true; }
void GivingWay::onLateFrame() {
  hasClosed = hasClosed && kept < most;
  kept = hasClosed ? kept + 1 : 0;
  if (hasClosed) Engine::keepPicture();
}
