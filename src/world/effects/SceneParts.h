#pragma once
#include "engine/scene/SceneObject.h"

class Control;
class EffectEndEvent;
class Particles;

// Small parts that content puts on its objects.

// Turn on and on about their own axes, so many degrees a second.
class Autorotate : public Component {
 public:
  Vec3 rotationSpeed;
  void onFrame() override;
};
class Rotation : public Component {
 public:
  float RotX = 0, RotY = 0, RotZ = 0;
  void onFrame() override;
};

// A flat arrow that turns to show the way from one thing to another.
class DirectionArrow : public Component {
 public:
  Ref<SceneObject> tr_This, tr_Target, tr_Arrow;  // no arrow is named: its own object
  float speed = 500;                              // degrees a second
  float axis = 30;                                // from the way to where its upper side shows
  void SetTarget(SceneObject* tr_Temp, SceneObject* tr_MyTemp) { tr_Target = tr_Temp, tr_This = tr_MyTemp; }
  void ClearTarget() { SetTarget(nullptr, nullptr); }
  bool HasTarget() const { return bool(tr_Target); }
  void onFixedStep() override;
};

// Always turned to the player, upright.
class PlayerLookEffect : public Component {
 public:
  void onEnabled() override { onFrame(); }
  void onFrame() override;
};

// The skeleton of its object begins anew each time it is shown. What plays on track 0 ends.
class ResetSpineAni : public Component {
 public:
  int _TrackIndex_Ani = 1;
  std::string _ClipName_Ani;
  bool _bLoop_Ani = true;
  void onEnabled() override { ReStart(); }
  void ReStart();
};

// The glow of a chosen tab comes softly.
class TabSelectEffect : public Component {
 public:
  float _fDelayTime = 0;  // once
  void onStarted() override;
  void onEnabled() override;
  void onDisabled() override;
  void onFrame() override;

 private:
  void SetColorAlpha(float fAlpha);
  std::vector<std::pair<Ref<Particles>, float>> _List_PaticleColor;  // with the alpha that it has at last
  float _fAlpha = 0;
  double hiddenAt_ = -1;
};

// The tabs of a bar wait with their glow until the bar stands.
class TopConMaskControl : public Component {
 public:
  float _fDelayTime = 0;
  void onEnabled() override;

 private:
  void delay(float seconds) const;
};

// Has an effect of this name on it for as long as it shows.
class ShowsEffect : public Component {
 public:
  std::string effect;
  void onEnabled() override;
  void onDisabled() override;

 private:
  Ref<EffectEndEvent> shown_;
};

// Hides its object after a time.
class UIEffectEndEvent : public Component {
 public:
  float WaitTime = 1;  // seconds; 0: never
  void onEnabled() override { timer = 0; }
  void onFrame() override;

 private:
  float timer = 0;
};

// Flies straight to a place, turned that way, and goes back to the pool.
class Projectile : public Component {
 public:
  void MoveTo(Vec3 pos, float time);
  Routine MoveOverSeconds(Vec3 end, float seconds);
  Routine MoveOverSpeed(Vec3 end, float speed);  // it stays there
};

// Lets developers see how an effect stops that moves, from where its parent stands.
class EffectStopTest : public Component {
 public:
  float _MoveTime = 1, _MovePoxX = 3;
  void onCreated() override;
  void Play();
  void Stop();
  void Move();

 private:
  Routine move();
  RoutineHandle _Coroutine;
};

// Shows one picture after the other, until E is pressed.
class Texture_Switch : public Component {
 public:
  std::vector<std::string> textures;
  std::vector<Ref<Control>> targetRenderers;
  int id = 0;  // the next one
  void Switch_Texture();
  void onFrame() override;
};

// On a canvas it lies in front of all that hangs beside it, or behind that.
class AdjustLayerOrder : public Component {
 public:
  int targetOrder = 0;  // below 0: behind
  void onStarted() override;
};
using AdjustCanvasOrder = AdjustLayerOrder;  // particles and pictures lie in one order

// Of several the newest one stays.
class CameraCloneController : public Component {
 public:
  void onAttached() override;
};

// Throws away what an event's pages have left.
class CachingController : public Component {
 public:
  void onAttached() override;
};
