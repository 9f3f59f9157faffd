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

// Lets something else blink.
class TimeOnOff : public Component {
 public:
  Ref<SceneObject> Target;  // none: the first one below it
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
