#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Listed.h"

// While it shows, all that is drawn before its object is blurred: the world and other windows.
class BlurBehind : public Component, public Listed<BlurBehind> {};
