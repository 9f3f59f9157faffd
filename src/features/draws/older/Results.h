#pragma once
#include "features/draws/CardIcon.h"
#include "features/draws/Draws.h"
#include "ui/framework/UICon.h"
#include "ui/widgets/SlotReel.h"

namespace older {
// The older screens show what came of a draw, a synthesis or a redraw on windows of their own. False: none of these
// screens is open.
bool showResult(const CardKind& kind, SummonType how, std::span<const int> pieces, std::function<void()> again = {});
}  // namespace older

// It has its own music or none, and rewards that come meanwhile wait until it closes.
class OlderResult : public UICon {
 public:
  static constexpr bool staysOpen = true;
  using UICon::Open;
  bool Open(const CardKind& kind, std::string_view music);  // empty: silence. False: power is being saved
  void Close() override;

 private:
  const CardKind* kind_ = nullptr;
};

// A card. When it is tapped others run past, until the one that was made stops there.
class ListItem_RandomResult : public View {
 public:
  WIDGETS(Text_Name, CloseImage, SpecialObj)
  Child<SlotReel> myslot{this, "myslot"};
  CLICKS(ClickResult)
  void SetCard(const CardKind& kind, int piece);
  void ClickResult();
  void QuickOpen();
  Vec2 ownSize() const override { return {230, 290}; }

 private:
  bool turns();  // false: it has been turned over before
  void OnReelEnds();
  bool isSpecial() const { return card_.grade > 2; }
  Card card_;
  int piece_ = 0, announced_ = 0;  // as what everybody hears of it; 0: nobody does
};

// What came of a synthesis: the player turns the cards over, one by one or all at once, and goes on with the next one.
class RandomResultUIContainer : public OlderResult {
 public:
  WIDGETS(Text_RandomResultTitle, Text_Explain, Text_ConfirmOrNext, Button_AllOpen, Button_Confirm)
  Children<::ListItem_RandomResult> ListItem_RandomResult{this, "ListItem_RandomResult", 10};
  CLICKS(AllOpen, Confirm)
  void ResultStart(const CardKind& kind, std::span<const int> pieces, std::function<void()> again);
  void AllOpen();
  void EachCardEnd();
  void Confirm();

 private:
  Routine openAll();
  RoutineHandle opening_;
  std::function<void()> again_;
  int resultCnt = 0;  // still to be turned over
};
