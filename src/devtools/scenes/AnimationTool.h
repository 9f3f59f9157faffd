#pragma once
#include "devtools/scenes/Stage.h"
#include "devtools/scenes/ToolCamera.h"
#include "engine/base/NamedEnum.h"
#include "engine/ui/View.h"
#include "world/models/ModelSocket.h"

NAMED_ENUM(TOOL_ANIMATION_TYPE, int, RIDE = 0, STAND = 1, IDLE1 = 2, IDLE2 = 3, IDLE3 = 4, WALK = 5, RUN = 6,
           ATTACK1 = 7, ATTACK2 = 8, SKILL1 = 9, SKILL2 = 10, HIT = 11, DIE = 12, H_STAND = 13, H_IDLE1 = 14,
           H_IDLE2 = 15, H_IDLE3 = 16, H_WALK = 17, H_RUN = 18, H_HIT = 19)

// A figure that shows one movement after the other.
class AnimationToolCharacter : public Component {
 public:
  float _MoveAnimationSpeed = 1.7f;
  void onAttached() override;
  void Initialize(const devtools::Figure& figure);
  void SetHorse(bool rides);
  void SetAnimation(TOOL_ANIMATION_TYPE AnimationType);  // what he does already: nothing

 private:
  Routine ModelEffectStop();
  Ref<ModelSocket> _ModelSocket;
  TOOL_ANIMATION_TYPE _CurrentAni = TOOL_ANIMATION_TYPE::STAND;
  RoutineHandle effect_;
};

class AnimationToolManager : public View {
 public:
  Child<ModelSetter> _ModelSetter{this, "ModelSetter"};
  Widgets Text_SetAnimation{this, "Text_SetAnimation", 20};
  WIDGETS(Slider_Zoom)
  CLICKS_EACH(20, SetAnimation)
  CLICKS(ClickGameAngleButton)
  Ref<AnimationToolCamera> _Camera;
  Ref<AnimationToolCharacter> _Character;

  void SetAnimation(int Ani);
  void SetAngle(Vec2 Angle);                        // the camera goes so far round him
  void SetJoystick(Vec2 Stick) { _Stick = Stick; }  // and on and on
  void ClickGameAngleButton() { _Camera->SetGameAngle(); }
  void onStarted() override;
  void onFrame() override;

 private:
  void SliderChange();
  void SetModel();   // he dismounts
  void SetButton();  // on foot and on horseback he can do other things
  Vec2 _Stick;
  bool _IsHorse = false;
};
