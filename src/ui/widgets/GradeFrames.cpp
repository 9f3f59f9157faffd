#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Looks.h"

// The frames of the grades, drawn in their colours where there is no art.
static const bool drawnFrames = [] {
  const TextData_ItemInfo items;
  for (int grade = 0; grade < 7; ++grade) {
    const Color edge = items.GetItemColor(grade, false);
    Looks::define(items.GetClassBgName(grade), {edge * Color{0.16f, 0.16f, 0.16f, 0.95f}, edge, 12, 2});
  }
  return true;
}();
