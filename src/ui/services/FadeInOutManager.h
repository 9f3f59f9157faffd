#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/Widget.h"

// Covers the whole screen and uncovers it again: black when the map changes, a white flash over results.
class FadeInOutManager : public Component {
 public:
  using Call = std::function<void()>;
  static FadeInOutManager* get();

  // With `bScene` the screen stays covered until the player stands in the new map. While one runs, another is ignored;
  // one that comes while the screen waits for its map ends together with that.
  void StartFadeOutAndIn(float seconds, Color color, Call covered, Call brightens, Call clear, bool bScene);
  void StartFadeIn(float seconds, Color color, Call brightens = {}, Call clear = {});
  void StartFadeIn();  // uncovers now, in the colour and the time of the last one
  bool isPlaying() const { return playing; }

  void onAttached() override;
  void onDisabled() override;

  float FadeInOutTime = 2;

 private:
  Routine fade(float from, float to);
  Routine outAndIn(bool isSceneMove);
  Routine in();
  void join(Call covered, Call brightens, Call clear);
  void cover(float seconds, Color color, Call covered, Call brightens, Call clear);
  Ref<Control> FadeInOutImage;
  Call dgFadeOutEnd, dgFadeInStart, dgFadeInEnd;  // of the present fade
  RoutineHandle running;
  bool playing = false, waitsForMap = false;
};
