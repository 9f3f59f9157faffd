#pragma once
#include "devtools/scenes/Stage.h"
#include "devtools/scenes/ToolCamera.h"
#include "engine/media/AnimationController.h"
#include "engine/ui/View.h"
#include "ui/Helpers.h"
#include "world/models/ModelSocket.h"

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
  void onLateFrame() override;  // the name follows the figure

 private:
  void SetModel();
  Ref<SkillToolCamera> _Camera;
  Ref<AnimationController> _Animator;
  Ref<ModelSocket> figure_;
  Ref<Control> _NameText;
};

// Steps through the figures: players' characters, people and monsters, beasts.
class PCTest : public View {
 public:
  WIDGETS(Text_ControllerName)
  CLICKS(PCSetting, NextPCSet, PrevPCSet, NPCSetting, NextNPCSet, PrevNPCSet, PetSetting, NextPetSet, PrevPetSet,
         StandAnimation, IdleAnimation, WalkAnimation, RunAnimation, FlyAnimation, HitAnimation, AttackAnimation,
         DyingAnimation, RandomAnimation)
  CLICKS_EACH(2, TurnAnimation)

  void PCSetting() { choose(MODEL_TYPE::PC, 0); }
  void NextPCSet() { step(MODEL_TYPE::PC, 1); }
  void PrevPCSet() { step(MODEL_TYPE::PC, -1); }
  void NPCSetting() { choose(MODEL_TYPE::NPC, 0); }
  void NextNPCSet() { step(MODEL_TYPE::NPC, 1); }
  void PrevNPCSet() { step(MODEL_TYPE::NPC, -1); }
  void PetSetting() { choose(MODEL_TYPE::PET, 0); }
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
  void RandomAnimation();  // one after the other, until the next click
  void onStarted() override;

 private:
  void choose(MODEL_TYPE type, int index);
  void step(MODEL_TYPE type, int by);
  void refuse(const std::string& why);
  void hover(float height);
  Routine RandomAnim(float fTime);
  RoutineHandle random_;
  MODEL_TYPE type_{};
  int index_ = 0, DirectIndex = 4;  // he looks at the camera
  std::string title_;
  Ref<ModelSocket> figure_;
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

// Characters as they would be made: job, sex, and a model that runs on the spot.
class TestD3Make : public View {
 public:
  Widgets Text_SelectJob{this, "Text_SelectJob", 5}, Text_SelectGender{this, "Text_SelectGender", 2};
  WIDGETS(Image_Job, Text_Job, Text_CharAblilty_Detail, InputBg)
  CLICKS_EACH(5, SelectJob)
  CLICKS_EACH(2, SelectGender)
  CLICKS(CreateChar)
  void SelectJob(int index);
  void SelectGender(int gender);  // 0 man, 1 woman
  void CreateChar() { InputBg = ""; }
  void onStarted() override;

 private:
  void SetInfo();
  Tabs jobs_{Text_SelectJob}, genders_{Text_SelectGender};
  Ref<ModelSocket> _CharacterModelSocket;
};
