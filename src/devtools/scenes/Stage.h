#pragma once
#include "devtools/scenes/ModelSetter.h"
#include "devtools/scenes/ToolMenu.h"
#include "engine/ui/Canvas.h"
#include "engine/world/TileMap.h"

class ModelSocket;

// What the tools' scenes share.
namespace devtools {
// The world with a map before the game's camera, and a canvas for the tool. Of the maps that the content brings, from
// the first on.
constexpr int meadow = -1;
constexpr Cell middle{20, 20};  // where the camera looks
SceneObject& stage(int map = 0);
void showMap(int number);

void setModel(ModelSocket& socket, const Figure& figure);  // it idles once, then stands again
void setHorse(ModelSocket& rider, bool rides);             // with a flag behind him

template <class T>
T& panel(SceneObject& canvas) {  // with the tool's buttons
  return SceneObject::create(readableTypeName(typeid(T)), &canvas).add<T>();
}
}  // namespace devtools
