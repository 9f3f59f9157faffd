#pragma once
#include "engine/base/Math.h"

// The size of the picture where the window shows it stretched; else none. Fingers then touch the picture's pixels. A
// window that changes its size shows its own pixels again.
extern Vec2 stretchedPicture;
