#pragma once
#include <string>
#include <string_view>

#include "engine/scene/Component.h"
#include "engine/scene/Listed.h"
#include "startup/definitions/ModelManage.h"
#include "world/look/WorldView.h"

// A guild's mark on a flag: a figure in a border, by their sprites' names.
struct FlagMark {
  std::string inner, border;
  Color innerTint, borderTint;
};

// All that a drawing learns of a model.
struct Seen {
  Vec3 foot;
  float flies = 0;  // so high above the ground, where its shadow lies
  float yaw = 0, scale = 1;
  std::string_view state;  // of its AnimationController: "Run", "Attack1", "HorseRun", …
  float progress = 0;
  float way = 1;               // to do it: who runs walks at 0, who idles has three, 0, 0.5 and 1
  float neck = 0;              // of a horse: degrees to the left, into its turn
  Color tint = colors::white;  // hit, fade, after-image
  Color ring = colors::clear;  // around its feet: the player's own, a target's
  const FlagMark* mark = nullptr;
  bool sought = false;  // the player looks for him: what stands before him turns translucent
};

// How models of one name are drawn. Real ones can take the place of these.
class ModelLook {
 public:
  virtual ~ModelLook() = default;
  virtual void drawFlat(const WorldView&, const Seen&) {}  // on the ground, beneath all that stands
  virtual void draw(const WorldView& view, const Seen& seen) = 0;
  virtual float height() const = 0;  // where plate and numbers hang
};
ModelLook& lookOf(MODEL_TYPE type, std::string_view modelName);                   // an unknown name gets its kind's
ModelLook& lookOfRider(std::string_view bodyModel, std::string_view horseModel);  // the two are one drawing
std::string_view sparksOf(MODEL_TYPE type, std::string_view modelName);           // an effect about it while it moves
                                                                                  // or idles, or none

// Whatever a model shows: it tells in each frame how.
class Visible : public Component, public Listed<Visible> {
 public:
  virtual ModelLook& look() const = 0;
  virtual Seen seen() const = 0;
  virtual bool isDrawn() const { return true; }  // false: left out, as if it weren't there
};
