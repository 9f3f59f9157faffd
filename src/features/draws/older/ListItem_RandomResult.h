#pragma once
#include "engine/media/AnimationPlayer.h"
#include "features/draws/Kinds.h"
#include "ui/widgets/SlotReel.h"

enum class RandomResult { Draw = 0, StoneCombine = 1, BeastCombine = 2, Alchemy = 3 };

// What a card is dealt with.
struct DealtCard {
  const CardKind* kind = nullptr;
  int piece = 0;
  std::vector<int> others;  // run past before it shows
  RandomResult type{};
  bool redraw = false;  // a rare one waits to be kept or drawn anew
  bool bonus = false;
};

// A card. When it is tapped others run past, until the one that it hides stops there.
class ListItem_RandomResult : public View {
 public:
  WIDGETS(Text_Name, TextEff, CloseImage, Sign, OBBonus, SpecialObj)
  Child<SlotReel> myslot{this, "myslot"};
  CLICKS(ClickResult)
  void SetCard(DealtCard dealt);
  void ClickResult();
  void QuickOpen();
  bool isClosed() const { return activeSelf() && CloseImage.shown(); }
  void onBuilt() override;
  Vec2 ownSize() const override { return {230, 290}; }

 private:
  void OnReelEnds();
  void logFamous() const;
  bool isSpecial() const;
  int announcedAs() const;  // to everybody; 0: it isn't
  DealtCard dealt_;
  Card card_;
  Ref<AnimationPlayer> glow_;
};
