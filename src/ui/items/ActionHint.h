#pragma once
#include "engine/Precompiled.h"

class SceneObject;

// What a tap on the selected item will do, written over its cell. It follows the item: worn, taken off, used up.
namespace ui {
void hintAction(SceneObject* cell, uint64_t unique);  // none: there is nothing selected
void noHintOn(const SceneObject& cell);               // it shows something else now
}  // namespace ui
