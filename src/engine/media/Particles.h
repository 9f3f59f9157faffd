#pragma once
#include <vector>

#include "engine/base/Math.h"
#include "engine/base/State.h"
#include "engine/scene/Component.h"
#include "engine/scene/Listed.h"

class Painter;

struct Particle {
  Vec3 position, velocity;  // as the emitter sees them
  float age = 0, lifetime = 1;
  Color color;
};

struct ParticleRules {
  float duration = 1;  // seconds of emitting
  bool loop = false;
  float rate = 30;        // a second
  int burst = 0;          // at once, at each beginning
  float lifetime = 0.8f;  // of a particle
  float velocity = 2.2f;  // in all directions, upwards most
  float gravity = 2.5f;   // downwards, a second each second
  float size = 0.1f;
  float speed = 1;                  // of the whole effect
  Color color{1, 0.85f, 0.45f, 1};  // of new particles
  bool playsWhenShown = true;
};

// Sparks, dust, glitter. Emits anew each time it is shown, from the next step of the animations on, so that whoever
// adds it can still set the rules. Lengths are in the world's units; on a canvas one of them counts as 100 of its
// units.
class Particles : public Component, public ParticleRules, public Listed<Particles> {
 public:
  static constexpr size_t most = 1000;  // living at a time
  static State<float> share;            // of what the rules ask for: the player may want fewer

  // With those of all objects below.
  void play(bool below = true);
  void stop(bool below = true);  // living ones play out
  void clear(bool below = true);
  bool emitting() const { return emitting_; }
  bool anyAlive(bool below = true) const;  // or still to come

  std::vector<Particle> particles;  // to be read and moved

  void advance(float seconds);
  void onAttached() override { attached_ = true; }
  void onAnimate(float seconds) override { advance(seconds); }
  void onEnabled() override;
  void onDisabled() override { clear(false); }
  void onCopied(const Component& original) override;

  static void drawWorld(Painter& painter);                                           // as the main camera sees them
  void drawOnCanvas(Painter& painter, Vec2 center, float scale, float alpha) const;  // pixels, from the top left

 private:
  template <class Do>
  void each(bool below, Do act) const;
  void emit(int count);

  bool emitting_ = false, begun_ = false, attached_ = false;
  float emittedFor_ = 0, due_ = 0;
};
