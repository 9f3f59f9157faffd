#pragma once
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/world/TileMap.h"
#include "startup/definitions/ModelManage.h"

// What the tools' scenes share. `client --scene Tool_Map` opens one.
namespace devtools {
// The world with a map before the game's camera, and a canvas for the tool. Of the maps that lie in this checkout, from
// the first on.
constexpr int meadow = -1;
constexpr Cell middle{20, 20};  // where the camera looks
SceneObject& stage(int map = 0);
void showMap(int number);

// The tool's buttons in a corner: (0, 1) is the upper left one.
template <class T>
T& panel(SceneObject& canvas, Vec2 corner, Vec2 size) {
  SceneObject& object = SceneObject::create(readableTypeName(typeid(T)), &canvas);
  object.placement = {corner, corner, corner, Vec2{24, 24} - corner * 48, size};
  T& made = object.add<T>();
  if (const Ref<LayoutGroup> flow = object.get<LayoutGroup>()) flow->fitHeight = true;
  return made;
}

// The figures that can be tried.
struct Figure {
  MODEL_TYPE type{};
  std::string name;
};
const std::vector<Figure>& figures();
}  // namespace devtools
