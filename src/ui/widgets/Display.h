#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

// How good the connection is and how full the battery.
class SystemInfoManager : public View {
 public:
  WIDGETS(Image_Network, Image_BatteryBar, Image_BatteryBorder, Image_BatteryCharging)
  void SetSystemInfo(double averagePing);  // milliseconds
  void UpdateBatteryUI();
  Vec2 ownSize() const override { return {180, 44}; }
};

// A word beside the pointer, kept on the screen, for a second.
class ToolTip : public View {
 public:
  WIDGETS(Text_Str)
  Vec2 Offset{0, 20};
  float MinVertical = 50;                            // so near to the edge it changes to the pointer's other side
  void Open(const std::string& text, Vec2 pointer);  // pixels
  static Vec2 SetPos(Vec2 pointer, float width, float offset, float minVertical);
  void onBuilt() override { hide(); }
  Vec2 ownSize() const override { return {300, 60}; }

 private:
  Routine hideSoon();
  RoutineHandle run_;
};

// A list that goes on below its lower edge says so there, until he has scrolled to its end.
class MoreBelow : public Component {
 public:
  std::string arrow = "bottom";  // where it covers no words
  void onFrame() override;

 private:
  Ref<SceneObject> sign_;
};

// A light crosses the screen again and again, and what carries this shines when it comes by. However many do, it is one
// calm movement.
class PassingLight : public Component {
 public:
  float least = 0;  // how bright it is meanwhile
  void onAnimate(float seconds) override;
};

// --- what follows the display's shape, also while the device is unfolded or folded

// Drawn smaller where its parent is too low for it.
class FitsHeight : public Component {
 public:
  float needs = 0;  // as large as its parent, but never lower than this; 0: it has its own size
  void onLateFrame() override;
};

// A window of lists shows more of them on a tablet.
class UsesHeight : public Component {
 public:
  float high = 0;  // on a phone; 0: it keeps its size
  void onEnabled() override { onLateFrame(); }
  void onLateFrame() override;
};

// Two fingers zoom the world map.
class PinchZoom : public Component {
 public:
  float fZomeCheck = 200;  // pixels for a step
  void onFrame() override;

 private:
  float fZomeSum = 0;
};

// While it shows, the world behind it is blurred, and the windows as well or out of the way.
class BlurOnOff : public Component {
 public:
  bool _bUIRemove = false, _bUIBlur = false;
  void BlurOn();
  void BlurOff();
  void onEnabled() override { BlurOn(); }
  void onDisabled() override { BlurOff(); }
};
