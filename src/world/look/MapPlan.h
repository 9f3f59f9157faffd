#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

enum class Surface : uint8_t { Grass, Path, Water, Stone, Field };

struct MapThing {
  enum Kind : uint8_t { Pine, Leafy, Plum, Bush, Bamboo, Rock, Lantern, Post, House, Wall, Roof } kind = Pine;
  int x = 0, y = 0, width = 1, height = 1;  // tiles
  int variant = 0;                          // another number, another one of its kind
  bool snowy = false;
  bool isTree() const { return kind <= Plum || kind == Bamboo; }
};

struct MapEffect {  // light, fog, petals: over the middle of a tile
  std::string name;
  int x = 0, y = 0;
};

// A map, tile by tile: its surface, what stands on it, and what the rules make of it. The local operator plays by the
// same tiles.
struct MapPlan {
  int size = 0;
  std::vector<Surface> surfaces;
  std::vector<MapThing> things;
  Color light = colors::white;
  std::vector<Rect> snow;  // where it lies
  std::vector<MapEffect> effects;

  bool holds(int x, int y) const { return size == 0 || (x >= 0 && y >= 0 && x < size && y < size); }
  Surface at(int x, int y) const;  // beyond its edge a map goes on as it is there
  // "Block" where nobody can walk, also outside; else the area's name, such as "PVP"; empty: plain ground.
  const std::string& tile(int x, int y) const;
  float inSnow(float x, float y) const;  // so many tiles behind its edge; below 0: outside

  // {"light": "#FFFFFF", "ground": [one text for each row, from y 0 on], "scenery": [["house", x, y, width, height,
  //  variant], ["wall", x, y, width, height], ["pavilion", x, y, width, height], …], "areas": [["PVP", x, y, width,
  //  height], …], "snow": [[x, y, width, height], …], "effects": [["GodRay_01", x, y], …]}.
  // A pavilion is a roof on four posts. Whoever walks in under it sees what is there, not the roof.
  // Letters of the ground: "." grass, "," path, "~" water, "#" stone, "=" field; "P" pine, "L" leafy tree, "B" plum in
  // blossom, "u" bush, "b" bamboo, "o" rock, "i" lantern, each on the surface to its left.
  static std::shared_ptr<const MapPlan> read(std::string_view json);  // where nothing is said, a meadow

 private:
  void name(MapThing area, const std::string& tile);
  std::vector<uint8_t> tiles_;  // numbers of their names; none: a meadow without an edge
  std::vector<std::string> names_{"", "Block"};
};
