#pragma once
#include "engine/Precompiled.h"
#include "engine/media/AnimationPlayer.h"
#include "engine/scene/SceneObject.h"

// Small things that a layout puts on its nodes: they fade, wait, turn or sound by themselves.

// Each time it is shown: a hold, then its picture fades away.
class SimpleFadeIn : public Component {
 public:
  float fadeInSpeed = 0.2f, fadeInHold = 0;  // alpha a second
  void onEnabled() override;

 private:
  Routine fade();
};

// Its picture comes out of nothing; `childs` follow when it is there.
class SimpleImageFadeIn : public Component {
 public:
  float fadeInSpeed = 0.1f, fadeInHold = 1;
  std::vector<Ref<SceneObject>> childs;  // none named: all that lies below it
  void onEnabled() override;

 private:
  Routine fade();
};

// Waits for the player: swells and ebbs for as long as it shows.
class Breathes : public Component {
 public:
  float seconds = 1.6f, faintest = 0.35f;
  void onFrame() override;
};

// A light that runs along a line, again and again.
class RunsAlong : public Component {
 public:
  Vec2 way;  // from the line's one end to the other
  void onFrame() override;
};

// Shows `childs` a while later than itself.
class SimpleWait : public Component {
 public:
  float fWait = 1;
  std::vector<Ref<SceneObject>> childs;  // none named: all that lies below it
  void onEnabled() override;

 private:
  Routine wait();
};

// Hides its object some time after each showing.
class DelayOff : public Component {
 public:
  float _DelayTime = 1;
  void onEnabled() override { _PlayTime = 0; }
  void onFrame() override;

 private:
  float _PlayTime = 0;
};

class SimpleAnimatorPlay : public Component {
 public:
  Ref<AnimationPlayer> _animation;  // none: the one on its own object
  void MemberDataSet();
  void Playanimation();
  void Playanimation(AnimationPlayer* animation);
};

class SimpleSoundPlay : public Component {
 public:
  std::string soundname;
  bool PlayOnWake = true, PlayOnDisable = false;
  float Delay = 0;
  void PlaySound();
  void PlaySound_String(const std::string& TempSoundName);
  void onEnabled() override;
  void onDisabled() override;
};

class ObjectRotatePlay : public Component {
 public:
  Vec3 _RotateVector3;  // degrees a second
  void onFrame() override;

 private:
  Vec3 _Angle;
};

// A loading icon that turns in steps.
class LoadingScript : public Component {
 public:
  Ref<SceneObject> image;  // none: its own object
  float timeStep = 0.1f, oneStepAngle = -30;
  void onStarted() override;
  void onFrame() override;

 private:
  double startTime = 0;
};
