#pragma once
#include "engine/Precompiled.h"
#include "engine/media/AnimationPlayer.h"
#include "engine/ui/View.h"

// What shows, hides, turns or sounds by itself after a time.

// The time that is left for something, with a word about it. Entering a map clears it.
class SimpleTimeLimit : public View {
 public:
  WIDGETS(Text_TimeLimit, Text_TimeLimitMsg, _Obj_TimeLimit)
  void TimeLimit(bool IsStop, uint32_t TimeTic, const std::string& Msg);  // milliseconds
  void OffTimeLimit();
  void Clear_On_MapLoad() { OffTimeLimit(); }

  // To look at it without a server.
  uint32_t TimeTic = 0;
  bool bIsStop = false;
  std::string StrMsg;
  void test_TimeLimit() { TimeLimit(bIsStop, TimeTic, StrMsg); }

  void onBuilt() override { OffTimeLimit(); }
  Vec2 ownSize() const override { return {520, 110}; }

 private:
  void tick(size_t unit);
  double end_ = 0;
};

// Hides its object `fTime` seconds after it was shown.
class TimeOff : public Component {
 public:
  float fTime = 1;
  void onEnabled() override;
  void onDisabled() override { cancelAllCalls(); }
};
using DelayOff = TimeOff;

// Lets something else blink.
class TimeOnOff : public Component {
 public:
  Ref<SceneObject> Target;
  float fTime = 0.5f;
  void OnOffStart() { start(blink()); }
  void onEnabled() override { OnOffStart(); }

 private:
  Routine blink();
};

// The banner for a new level.
class LevelUpUIEffect : public View {
 public:
  WIDGETS(_LevelText)
  Ref<AnimationPlayer> _Animation;
  void EffectStart(int Level);  // show it first; again: from the start
  void onBuilt() override;
  Vec2 ownSize() const override { return {640, 200}; }

 private:
  Routine hideAfter(float length);
  RoutineHandle _DelayCoroutine;
};

// Each time it is shown: a hold, then its picture fades away.
class SimpleFadeIn : public Component {
 public:
  float fadeInSpeed = 0.2f, fadeInHold = 0;  // alpha a second
  void onEnabled() override;

 private:
  Routine fade();
};

// Its picture comes out of nothing; what lies below it follows at the end.
class SimpleImageFadeIn : public Component {
 public:
  float fadeInSpeed = 0.1f, fadeInHold = 1;
  void onEnabled() override;

 private:
  Routine fade();
};

// What lies below it shows a while later.
class SimpleWait : public Component {
 public:
  float fWait = 1;
  void onEnabled() override;

 private:
  Routine wait();
};

class SimpleAnimatorPlay : public Component {
 public:
  Ref<AnimationPlayer> _animation;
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
  void onFrame() override;

 private:
  double startTime = 0;
};
