#pragma once
#include "world/look/ModelLook.h"
#include "world/look/StrokeDrawing.h"

// One mark that the brush leaves in the air or on the ground. It grows, turns, rises, and fades in its time. Lengths
// are in the world's units; on a canvas one of them counts as 100 of its units.
struct Stroke {
  StrokeShape shape{};
  Color color;
  float from = 1, to = 1;          // how wide it is at first and at last
  float begins = 0, lasts = 0.4f;  // seconds
  bool loops = false;              // again and again: it swells and ebbs away
  bool flat = false;               // lies on the ground
  float high = 0, rises = 0;       // its middle above the effect's place, and how much more each second
  float turn = 0, turns = 0;       // degrees, and each second
  bool ahead = false;              // turned to where the effect looks
  float aside = 0;                 // from the effect's place, the way it is turned
};

class Strokes : public Visible, public ModelLook {
 public:
  std::vector<Stroke> strokes;
  float speed = 1, fades = 0.25f;  // seconds from stop() to the end
  Color tint;

  void stop() { stoppedAt_ = std::min(stoppedAt_, time_); }
  bool over() const { return time_ > stoppedAt_ + fades; }
  void onEnabled() override { time_ = 0, stoppedAt_ = never; }
  void onAnimate(float seconds) override;

  // --- in the world
  ModelLook& look() const override { return const_cast<Strokes&>(*this); }
  Seen seen() const override;
  void drawFlat(const WorldView& view, const Seen& seen) override { drawAll(view, seen, true); }
  void draw(const WorldView& view, const Seen& seen) override { drawAll(view, seen, false); }
  float height() const override { return 3; }

 private:
  struct Now {
    float width, alpha, high, turn;
  };
  std::optional<Now> now(const Stroke& stroke) const;  // none: not yet, or no more
  void drawAll(const WorldView& view, const Seen& seen, bool flat) const;
  void showOnCanvas();
  std::vector<Ref<SceneObject>> controls_;
  static constexpr float never = 1e9f;
  float time_ = 0, stoppedAt_ = never;
};
