#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/Control.h"

// What can't be used again yet. All draw on the image "Image_Cool" below their object, or else on its own; a label
// named "Text_Cool" below it shows the seconds.

std::string coolText(double seconds);  // tenths below one second

// A button that is dead until its cool-down is over.
class CoolUIManager : public Component {
 public:
  Ref<Control> RayCastTargetImage, Image_Cool;
  float fCoolTime = 0;
  void CoolStart(float fTime);  // again: from the full length
  void ExchangeCoolStart();     // as long as the tables say
  void ActiveSet();             // over at once
  void onAttached() override;
  void onFrame() override;
  void onEnabled() override { onFrame(); }

 private:
  double fEndTime = 0;  // game time; it goes on while hidden
  bool cooling = false;
};

// A fill that runs empty; it blocks nothing.
class SimpleVerticalCool : public Component {
 public:
  Ref<Control> Image_Cool;
  float fEnd = 0;  // the fill at the end
  void ActiveSet(float fCool) { ActiveSet(fCool, fCool); }
  void ActiveSet(float current, float max);
  void onAttached() override { Image_Cool = object().need<Control>(); }
  void onFrame() override;

 private:
  float fOriginCool = 1, fTime = 0, fStart = 1;
};

// The same against the real clock, for a time that the layout sets. A running one isn't started anew.
class SimpleVerticalCoolManager : public Component {
 public:
  Ref<Control> Image_Cool;
  float fCoolTime = 1;
  void CoolStart();
  void TimeOff();
  void onAttached() override;
  void onFrame() override;

 private:
  double fEndTime = 0;
};

// Potions, and the time until the player may fight again.
class CoolTimeCon : public Component {
 public:
  Ref<Control> Image_Cool, _Text_Cool;
  void SetCool(float fCool);              // seconds; it stands still while hidden
  void SetPkCool(uint32_t ui32TimeTick);  // milliseconds; only as text
  void onAttached() override;
  void onEnabled() override;
  void onFrame() override;

 private:
  void drawCool();
  void drawPk();
  float fRemainCool = 0, full = 0;
  double PKrefreshTime = 0;
};

// Until a moment of the real clock.
class CoolTimeImage : public Component {
 public:
  Ref<Control> _CoolImage, _Text_Cool;
  void SetCoolTime(double CoolTime, float DefineTime);  // when it ends, how long it is in all
  void CoroutineStop();
  void onAttached() override;
  void onEnabled() override { SetCoolTime(_CoolTime, _DefineTime); }
  void onFrame() override;

 private:
  double _CoolTime = 0;
  float _DefineTime = 1;
  bool running = false;
};

class SimpleSlider_Cool : public Component {
 public:
  Ref<Control> Image_Cool;
  bool _bObjOff_When_CoolOff = false;
  void ActiveSet(float _fCurrentCool, float _fMaxCool);  // seconds left, of how many
  float GetSliderValue() const;                          // 0: nothing to wait for
  void OnCoolOff();
  void onAttached() override { Image_Cool = object().need<Control>(); }
  void onFrame() override;

 private:
  double fEnd = 0;
  float fOriginCool = 1;
};
