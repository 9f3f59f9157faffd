#pragma once
#include <vector>

#include "engine/base/State.h"
#include "engine/world/TileMap.h"
#include "world/look/ModelLook.h"

class MapObject;

// Lights the ground around its object while it is one of the five nearest to the player.
class LightSocket : public Visible, public Listed<LightSocket> {
 public:
  float _Size = 0;   // farther away than others it still shines
  float radius = 4;  // units
  bool on = false;
  void onEnabled() override;
  ModelLook& look() const override;
  Seen seen() const override;
};

// Chooses them. Lanterns have one; in dark parts of a map the player carries one himself.
class MapLights : public Component {
 public:
  static State<int> forced;  // by developers: 0 none, 1 all; -1 as the map says
  static void force(int lights);
  void place(const MapObject& map);
  void onFrame() override;

 private:
  std::vector<Ref<SceneObject>> lanterns_;
  Ref<SceneObject> mine_;
  Cell from_{-1, -1};       // where he was when they were chosen
  Ref<SceneObject> whose_;  // none: he had yet to come
};
