#pragma once
#include <string>
#include <vector>

#include "engine/scene/SceneObject.h"
#include "engine/world/TileMap.h"

class MapInfo;
struct MapImageName;

// The picture that the parts of one group share. Markers hang on it by fractions, so that they keep their places when
// it grows.
struct MapPicture {
  const MapInfo* map = nullptr;
  int group = -1;

  static MapPicture of(int mapIndex, Cell tile);
  explicit operator bool() const { return map && group >= 0; }
  const MapImageName* names() const;  // none: the group has no picture
  bool shows(Cell tile) const;
  Vec2 place(Cell tile) const;  // 0 to 1 from the lower left corner
  void pin(SceneObject& marker, Cell tile) const;
  float tilesAcross() const;  // along the middle line
  bool operator==(const MapPicture&) const = default;
};
// In a window it would be black for a moment: the last frame stays until it is open.
void showMapPicture(class Widget& image, const std::string& name, bool inWindow = true);
// A name on a map shows only where it lies on none of those that are `taken`, and is then one of them.
void nameOnMap(Widget& name, const std::string& text, std::vector<Rect>& taken);
// The player and the others of his party, as far as the picture shows where they are. Gives what is taken now.
std::vector<Rect> showPeople(const MapPicture& picture, Widget& me, class Widgets& party,
                             class Widgets* names = nullptr, std::vector<Rect> taken = {});
