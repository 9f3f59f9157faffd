#pragma once
#include "engine/media/AnimationController.h"
#include "startup/definitions/EffectData.h"
#include "world/look/ModelLook.h"

// What a model does besides its animation. A drawing shows it as it likes.
enum class MODEL_EFFECT_TYPE { ATTACK1 = 0, ATTACK2 = 1, SKILL1 = 2, SKILL2 = 3, MOVE = 4, IDLE = 5 };

// What is shown of a figure, a horse, a flag or an item: its name, its animation, and how it looks at this moment.
// These are values; who draws reads them.
class Model : public Visible {
 public:
  MODEL_TYPE type{};
  std::string name;
  std::string horse;  // under a rider: the two are one drawing
  float size = 1;
  float flies = 0;  // so high above the ground
  FlagMark mark;    // of a flag

  float opacity = 1;
  float hit = 0;       // 1: red all over
  float dissolve = 0;  // 1: gone
  Color dissolveColor = colors::black;
  Color afterimage = colors::clear;  // of a copy that only fades
  float neck = 0;                    // how far it leans into a turn: degrees to the left
  bool clicked = false, ourSide = true;
  bool isMine = false, strikesMe = false;  // the player's own; one who fights him
  bool alive = true, cutOut = false;
  float idleType = 0;     // 0, 0.5 or 1
  float runType = 1;      // 0 walks, 1 runs
  float startType = 0;    // of a horse that is mounted: 0 rears, 1 paws the ground
  std::string_view work;  // "Fish" or "Gather": what he does in place of standing

  void onAttached() override;
  void onEnabled() override;
  ModelLook& look() const override;
  Seen seen() const override;
  bool isDrawn() const override;
  float height() const { return look().height() * size; }

  AnimationController& animator() const { return *animator_; }
  void play(std::string_view state, float progress = 0);
  void crossFade(std::string_view state, float part);
  void run(bool running);
  bool running() const { return running_; }

  // What blows look like is in their drawings.
  void EffectOn(MODEL_EFFECT_TYPE effect) { showEffects(effects_ | bit(effect)); }
  void EffectOff(MODEL_EFFECT_TYPE effect) { showEffects(effects_ & ~bit(effect)); }
  void EffectAllOff() { showEffects(0); }

  void CopyModel(const Model& other);  // its pose

 private:
  static int bit(MODEL_EFFECT_TYPE effect) { return 1 << int(effect); }
  void showEffects(int bits);
  std::string standing() const;  // what it falls back to
  Ref<AnimationController> animator_;
  bool running_ = false;
  int effects_ = 0;
  std::string state_ = "Stand";     // the last one that was asked for
  mutable std::string shownState_;  // outlives the drawing of a frame
};
