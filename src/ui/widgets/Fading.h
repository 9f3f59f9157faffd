#pragma once
#include "engine/Precompiled.h"
#include "engine/media/AnimationPlayer.h"
#include "engine/scene/Listed.h"
#include "engine/ui/View.h"

// Shows a text for a while, then clears it and hides itself. Show the object first.
class WaitAndFadeOut : public Component {
 public:
  Ref<Control> Text, _Text_Rich;
  float fWaitTime = 0;
  void Set(float fTime, std::string_view strText);
  void onAttached() override;

 private:
  Routine AlphaProcess(float fTime);
  RoutineHandle alphaCoroutine;
};

// Each time it is shown: there for a while, then it fades and hides itself.
class WaitAndFadeOut_CanvasGroup : public Component {
 public:
  float fWaitTime = 3, fAlphaTime = 1;
  void onEnabled() override;

 private:
  Routine AlphaProcess();
  RoutineHandle alphaCoroutine;
};

// The banner with a map's name: plays its clip and hides itself at its end. Write the name and show it first.
class WaitAndFadeInOut_CanvasGroup : public View, public Listed<WaitAndFadeInOut_CanvasGroup> {
 public:
  WIDGETS(_MapNameText, _Ornament)
  Ref<AnimationPlayer> _Animation;
  void StartFadeInOut();  // again: from the start
  static void giveWay();  // to what is told in their place
  void onBuilt() override;
  Vec2 ownSize() const override { return {900, 120}; }

 private:
  Routine watch();
  RoutineHandle alphaCoroutine;
};

// Shows pictures one after another, for ever.
class Image_FadeInOut : public Component {
 public:
  std::vector<std::string> List_Image;  // sprites
  Ref<Control> _Image_Show;
  std::vector<Ref<Control>> List_ImageETC;  // fade with it
  float _fFadeInTime = 0.5f, _fReadyTime = 3, _fFadeOutTime = 0.5f, _fFadeOutAfterTime = 0.2f;
  void Play();
  void Stop();
  void onAttached() override;
  void onDisabled() override { Stop(); }

 private:
  void SetColorAll(Color color);
  Routine fade(float from, float to, float seconds);
  Routine Ie_AllFadeInOut();
  RoutineHandle _Ie_AllFadeInOut;
};
