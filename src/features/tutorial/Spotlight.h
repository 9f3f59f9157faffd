#pragma once
#include "engine/ui/View.h"
#include "features/tutorial/StepKinds.h"

// All is dark and takes no taps, but for what the player is to use. Four shades lie around it, wherever it goes: the
// thing itself stays as it is. Somebody on the field, or a place there, gets a mark and leaves the rest free.
class Spotlight : public View {
 public:
  WIDGETS(TutorialBack, _ButtonEffect_Obj, Image_Selected_Circle, Image_Selected_Square, _ArrowEffect_Obj,
          _DragEffect_Obj, Image_Hand, NPCEffcet, MoveEffect, Button_Later)
  Widgets Shade{this, "Shade", 4};

  void pointAt(const StepTarget& target, const TutorialInfo& step);
  void closeAll(bool dark);  // between two steps: nothing takes taps; not dark: the next one's window darkens the rest
  void off();
  bool shines() const { return shines_; }  // on its target; it gives way to whatever comes over that
  const StepTarget& target() const { return target_; }

  // What `look` finds on the screen lies under the shades.
  template <class Look>
  auto through(Look look) {
    struct Aside {
      Control& shades;
      explicit Aside(Control& its) : shades(its) { shades.groupTouchable = false; }
      ~Aside() { shades.groupTouchable = true; }
    } const aside(TutorialBack.control());
    return look();
  }
  void onBuilt() override { off(); }
  void onLateFrame() override;
  Vec2 ownSize() const override { return {}; }

 private:
  void show(bool shines);
  void shadeAround(Rect gap);
  void placeFrame(Rect around);
  void placeArrow(Rect around);
  void lay(SceneObject& node, Rect pixels) const;

  StepTarget target_;
  ArrowDirType side_{};
  bool points_ = false, dark_ = false, drags_ = false, shines_ = false;
  float coveredFor_ = 0;
  double since_ = 0;  // it shines
};
