#pragma once
#include "engine/base/Math.h"

namespace BaseScreenUI {
// A spark and a click, at a place in pixels: what was touched there has been noticed, however long the server takes.
void ClickEffect_On(Vec2 place);
}  // namespace BaseScreenUI
