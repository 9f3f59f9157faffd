#pragma once
#include "engine/Precompiled.h"
#include "engine/media/AudioSource.h"
#include "engine/ui/View.h"

using Dele_CharSelectInfo = std::function<void(bool bDelay)>;

// The scene behind the title and the servers: an intro the first time, a loop afterwards, and a closing that leads on
// to the characters. What moves in it, and for how long, the content may say; without that it is mountains in mist.
class LoginBgEffects : public View {
 public:
  WIDGETS(Image_Landscape, Image_Mist0, Image_Mist1, Image_Veil, _SkipCanvas)
  CLICKS(ClickSkip)
  std::string _SelectInfoBGM;
  float _StartAniTime = 1.6f, _ChangeLoopTime = 1.6f, _CharSelectInfoTime = 1;    // seconds
  Color Image_Title_Color{0.95f, 0.85f, 0.66f};                                   // of the title above it
  Ref<AudioSource> _MainAudios, _DoorAudios, _fFireSmallAudio, _fFireLargeAudio;  // those that the content has

  float GameStart(bool IsFirst);  // seconds until the login goes on; 0: at once
  void ServerSelect(Dele_CharSelectInfo dele);
  void loop();              // as it is while nothing else happens: open again after a closing
  void appear(bool stood);  // out of the dark
  void ClickSkip();
  void VolumeUpdate();

  void onBuilt() override;
  void onEnabled() override { VolumeUpdate(); }
  void onAnimate(float seconds) override;

 private:
  Routine delayedLoop();
  Routine select(Dele_CharSelectInfo dele);
  RoutineHandle _DelayLoopCo, selecting_;
  float drift_ = 0;
};
