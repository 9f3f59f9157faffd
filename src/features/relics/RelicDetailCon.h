#pragma once
#include "features/relics/Relics.h"
#include "ui/Helpers.h"

enum class RelicIconState { Lock, SubLock, Unlock, Open };  // the part before it isn't restored; first of all; it is

// From a part to the one before it.
class RelicLine : public View {
 public:
  WIDGETS(LineBackImage, Eff1, Eff2)
  void SetRelicIconState(RelicIconState state);
  void SetLine(Vec2 from, Vec2 way);
  Vec2 ownSize() const override { return {120, 12}; }
};

// A part in its slot.
class RelicIcon : public View {
 public:
  WIDGETS(Image_Slot, Image_Relic, Selected, Next, _SuccessEffect, _FailEffect)
  CLICKS(ClickSlot)
  int RelicPartsID = 0;
  void UpdateIcon(const relics::Part& part);
  RelicIconState GetState() const;
  void ClickSlot();
  Vec2 ownSize() const override { return {112, 112}; }
};

// A relic with its parts around it.
class RelicDetailCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr size_t most = relics::mostParts;
  Children<RelicIcon> RelicIcons{this, "RelicIcons", int(most)};
  Children<RelicLine> Lines{this, "Lines", int(most)};
  WIDGETS(RelicImage, Shine, Middle)
  std::function<void(int part)> picked;
  void onBuilt() override;
  void UpdateRelic(int relic, int selected);  // the selected part; 0: none
  void showResult(int part, bool done);
  void hideResult();

 private:
  Vec2 placeOf(size_t part, size_t parts) const;
  std::vector<Vec2> places_;  // as the layout has them
  float middle_ = 0;          // how high the picture stands there
};
