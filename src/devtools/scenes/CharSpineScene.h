#pragma once
#include "engine/media/Skeleton2D.h"
#include "engine/ui/View.h"
#include "login/select/HeroFigure.h"

// Puts small movements on a second track, by chance, over whatever the figure does.
class testAnimation : public Component {
 public:
  void onStarted() override;
  void onFrame() override;

 private:
  Routine RandomAnim(float fTime);
  Ref<Skeleton2D> skeleton_;
  Vec2 stands_;
};

// The portraits of the login, one job and sex at a time, with what is seen and heard when the game starts.
class CharSpineSceneControl : public View {
 public:
  WIDGETS(Text_Portrait)
  CLICKS(AnimStart, ResetBtn, ClickJob, ClickGender, ClickSpine_Type, ClickRandom)
  Ref<SceneObject> stage;  // of portrait and background

  void AnimStart();
  void ResetBtn();
  void ClickJob();
  void ClickGender();
  void ClickSpine_Type();  // as it stands when a character is made, or when one is chosen
  void ClickRandom();      // until the portrait is another one
  void onStarted() override { ResetBtn(); }

 private:
  void AnimEndFunc();
  int _Job = 1;
  bool _Gender = false, _Spine_Type = false, entering_ = false;
  Ref<HeroFigure> _SpineObj;
  std::vector<Ref<SceneObject>> effects_;
};
