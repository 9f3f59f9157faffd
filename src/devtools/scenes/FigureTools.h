#pragma once
#include "devtools/scenes/Stage.h"
#include "devtools/scenes/ToolCamera.h"
#include "engine/media/AnimationController.h"
#include "engine/ui/View.h"
#include "ui/Helpers.h"
#include "world/models/ModelSocket.h"

class SpeechBubble;

namespace devtools {
ModelSocket& stand();  // in the middle of the meadow, before a camera that sees him from near
}

// Whatever it is put on stands above somebody's head, as large as the game's plates are on this display.
class SkillToolCanvas : public Component {
 public:
  Ref<SceneObject> _TargetTr;
  float height = 2;  // above his feet, in the world
  void onLateFrame() override;
};

// A figure from all sides, with its name above it, and how blows shake the picture.
class SkillToolManager : public View {
 public:
  Child<ModelSetter> _ModelSetter{this, "ModelSetter"};
  WIDGETS(Text_Animation)
  CLICKS_EACH(2, Rotate)
  CLICKS(SetToolCamera, CameraShake, ClickIntroAnim, ClickLoopAnim, ClickEndAnim)
  void Rotate(int index) { _Camera->Rotate(index); }
  void SetToolCamera() { _Camera->SetToolCamera(); }
  void CameraShake() { _Camera->CameraShake(0.5f); }
  void ClickIntroAnim() { _Animator->play("Intro"); }
  void ClickLoopAnim() { _Animator->play("Loop"); }
  void ClickEndAnim() { _Animator->play("End"); }
  void onStarted() override;
  void onFrame() override;

 private:
  void SetModel();
  Ref<SkillToolCamera> _Camera;
  Ref<AnimationController> _Animator;
  Ref<ModelSocket> figure_;
  Ref<SkillToolCanvas> name_;
};

// Steps through the figures: players' characters, people and monsters, beasts.
class PCTest : public View {
 public:
  WIDGETS(Text_ControllerName, Slider_Top)
  CLICKS(PCSetting, NextPCSet, PrevPCSet, NPCSetting, NextNPCSet, PrevNPCSet, PetSetting, NextPetSet, PrevPetSet,
         StandAnimation, IdleAnimation, WalkAnimation, RunAnimation, FlyAnimation, HitAnimation, AttackAnimation,
         DyingAnimation)
  CLICKS_EACH(2, TurnAnimation)

  void PCSetting() { bNPC = false, choose(MODEL_TYPE::PC, 0); }
  void NextPCSet() { step(MODEL_TYPE::PC, 1); }
  void PrevPCSet() { step(MODEL_TYPE::PC, -1); }
  void NPCSetting() { bNPC = true, choose(MODEL_TYPE::NPC, 0); }
  void NextNPCSet() { step(MODEL_TYPE::NPC, 1); }
  void PrevNPCSet() { step(MODEL_TYPE::NPC, -1); }
  void PetSetting() { choose(MODEL_TYPE::PET, petIndex); }
  void NextPetSet() { step(MODEL_TYPE::PET, 1); }
  void PrevPetSet() { step(MODEL_TYPE::PET, -1); }
  void TurnAnimation(int way);  // 1: back, 0: on
  void StandAnimation() { hover(0), figure_->SetRun(false), figure_->SetAnimation("Stand"); }
  void IdleAnimation() { figure_->SetAnimation("Idle"); }
  void WalkAnimation() { figure_->SetRunType(0), figure_->SetRun(true); }
  void RunAnimation();  // players' characters alone
  void FlyAnimation();  // they, too
  void HitAnimation() { figure_->SetAnimation("Hit"); }
  void AttackAnimation() { figure_->SetAnimation("Attack1"); }
  void DyingAnimation() { figure_->SetAnimation("Die"); }
  void SetTopPosition(float fTopHeight);  // what he says stands over so high a head
  void onStarted() override;

 private:
  int& index(MODEL_TYPE type) { return type == MODEL_TYPE::PET ? petIndex : index_; }
  void choose(MODEL_TYPE type, int index);
  void step(MODEL_TYPE type, int by);
  void refuse(const std::string& why);
  void hover(float height);
  MODEL_TYPE type_{};
  bool bNPC = false;  // people are stepped through, else players' characters; beasts always are
  int index_ = 0, petIndex = 0, DirectIndex = 4;  // he looks at the camera
  std::string title_;
  Ref<ModelSocket> figure_;
  Ref<SkillToolCanvas> HudCanvas;
  Ref<SpeechBubble> bubble_;
};

// The parts of a set, counted on.
class PartChangeTest : public View {
 public:
  Widgets Text_Part{this, "Text_Part", 6};
  CLICKS(rotationChest, rotationLeg, rotationShield, rotationCap, rotationSword, rotationBow)
  int nChest = 0, nLeg = 0, nShield = 0, nCap = 0, nSword = 0, nBow = 0;
  int nChestLength = 3, nLegLength = 3, nShieldLength = 3, nCapLength = 3;
  void rotationChest() { turn(0, nChest, nChestLength - 1); }
  void rotationLeg() { turn(1, nLeg, nLegLength - 1); }
  void rotationShield() { turn(2, nShield, nShieldLength); }  // without one, too
  void rotationCap() { turn(3, nCap, nCapLength); }
  void rotationSword() { turn(4, nSword, INT_MAX); }
  void rotationBow() { turn(5, nBow, INT_MAX); }

 private:
  void turn(size_t label, int& part, int last);
};
