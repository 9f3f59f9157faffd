#pragma once
#include <string_view>

#include "engine/ui/Control.h"

// What a finger finds on the screen.
namespace ui {
bool isCalled(const Control& control, std::string_view name);  // by its object, or by the operation that its tap calls
bool inReach(const SceneObject& object);                       // its middle shows, and nothing lies over it
}  // namespace ui
