#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/Control.h"
#include "engine/ui/View.h"
#include "net/Unique.h"

// The sheet over the login's screens. It darkens and clears around every change between them, and can hold back a
// start of the game for a moment.
class LoginPanel : public View {
 public:
  Ref<Control> Image_Panel;  // the sheet itself
  float fMinVal = 0, fMaxVal = 3, fCurVal = 0;
  RoutineHandle Corou_Fade;
  Ref<SceneObject> Go;  // the screen that is emptied once the start was sent
  int iType = 0;        // 0: choose a character, else create one
  CharId ui32CharIndex;
  int int_1 = 0, int_2 = 0, int_3 = 0, int_4 = 0;  // what SendCharCreate takes, in its order
  CharId ui32_1;
  std::string str_1;

  void fade(float from, float to, double seconds, std::function<void()> then = {});  // shows it; an older fade ends
  void fadeAway(double seconds) {
    fade(1, 0, seconds, [this] { hide(); });
  }
  void stopFade();
  void clear();  // shown, but nothing is seen of it

  void StartCo_FadeOut(CharId ui32Unique, SceneObject& go, int Type);
  void StartCo_FadeOut(int _int_1, CharId ui32Unique, int _int_2, int _int_3, int _int_4, std::string _str_1,
                       SceneObject& go, int Type);
  void SendGameStart();
  void onBuilt() override { Image_Panel = object().need<Control>(); }

 private:
  Routine fadeOut();
  Routine fadeIn();
};
