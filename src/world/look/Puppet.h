#pragma once
#include <functional>
#include <utility>
#include <vector>

#include "engine/draw/InkSheet.h"

// A body in three dimensions, drawn in ink from whatever side it is seen. Its units are body heights: x to its own
// right, y up, z ahead; the feet stand at the origin.
class Puppet {
 public:
  // `turn` in degrees: 0 looks at the viewer, 90 to the right of the screen. `tilt`: how far the viewer looks down.
  Puppet(InkSheet& sheet, Vec2 feet, float unit, float turn, float tilt);

  struct Ring {
    Vec3 center;
    float x, z;  // radii
  };

  // Of all points from here on, in degrees about a place: leaning forward, to the right, and turned with the right side
  // ahead. What leans already carries it along.
  void lean(float degrees, Vec3 about = {}, float sideways = 0, float twist = 0);

  // Of all that comes from here on: as large as this, standing there. A rider sits on his horse within one drawing.
  void stand(Vec3 at, float size) { at_ = at, size_ = size, leans_.clear(); }

  // Snow lies on what comes from here on, where it looks up: all of it up to half of this angle, none beyond it.
  float snow = 0;  // degrees; 0: none

  void ball(Vec3 center, float radius, Color light, Color dark);
  void leaves(Vec3 center, float radius, Color light, Color dark);  // a clump of them, ragged at its rim
  void limb(Vec3 from, float fromRadius, Vec3 to, float toRadius, Color light, Color dark, float nearer = 0);
  struct Joint {
    Vec3 center;
    float radius;
  };
  void limb(const std::vector<Joint>& joints, Color light, Color dark, float nearer = 0);  // bones under one skin
  void turned(const std::vector<Ring>& rings, Color light, Color dark, int folds = 0);     // a robe, a trunk, a hat
  void line(const std::vector<Vec3>& way, float width, Color color, float tail = 0.6f);
  void face(const std::vector<Vec3>& corners, Color top, Color bottom,
            float nearer = 0.02f);  // flat, seen from its front
  // What is painted on a ball: a patch around a direction, as wide as `degrees`, and `tall` against that; hidden when
  // it looks away.
  void patch(Vec3 center, float radius, Vec3 towards, float degrees, Color top, Color bottom, float nearer = 0.01f,
             float tall = 1);
  void glow(Vec3 center, float radius, Color color);
  void disc(Vec3 center, float x, float z, Color light, Color dark);

  float near(Vec3 p) const { return see(p).z; }
  // Farther to the side than they are: a flat face seen from its side would have none.
  float eyesBack() const { return 0.5f * std::pow(std::abs(see({0, 0, 1}).x - see({}).x) / size_, 6.0f); }
  void paint();  // from the farthest to the nearest

 private:
  Vec3 see(Vec3 p) const;  // x right, y down, z towards the viewer
  Color snowed(Color color, Vec3 seenNormal) const;
  void snowOn(Vec2 ball, float radius, Color light);
  Vec2 on(Vec3 seen) const { return {feet_.x + seen.x * unit_, feet_.y + seen.y * unit_}; }
  void add(float near, std::function<void()> draw) { parts_.emplace_back(near, std::move(draw)); }

  InkSheet& sheet_;
  Vec2 feet_;
  float unit_, cosTurn_, sinTurn_, cosTilt_, sinTilt_;
  struct Lean {
    float c, s, cs, ss, ct, st;
    Vec3 about;
  };
  std::vector<Lean> leans_;
  Vec3 at_;
  float size_ = 1;
  std::vector<std::pair<float, std::function<void()>>> parts_;
};
