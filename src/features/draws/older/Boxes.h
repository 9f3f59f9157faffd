#pragma once
#include "features/draws/older/Results.h"
#include "features/draws/screen/GachaPerformance.h"

// A box with a piece in it. A tap opens it; a rare one is held until it gives way, and meanwhile others run past.
class ListItem_Gacha : public View {
 public:
  Child<CardIcon> Icon{this, "Icon"};
  WIDGETS(Lid, Glow)
  CLICKS(ClickBox)
  void fill(const CardKind& kind, int piece);
  bool isClosed() const { return activeSelf() && Lid.shown(); }
  bool isRare() const { return grade_ >= 3; }
  void ClickBox();
  void OnBoxClick();  // opens it, whatever is in it
  void onBuilt() override;
  Vec2 ownSize() const override { return {230, 290}; }

 private:
  void roll(float part);
  const CardKind* kind_ = nullptr;
  int piece_ = 0, grade_ = 0;
  std::vector<int> rares_;  // of its kind
  size_t next_ = 0;
};

// What came of a draw or a redraw, in boxes.
class UICon_Confirm_Gacha : public OlderResult {
 public:
  Child<GachaPerformance> Anim_Gacha{this, "Anim_Gacha"};
  Children<ListItem_Gacha> GachaBox_List{this, "GachaBox", 12};
  WIDGETS(Btn_All, Btn_Close, Btn_ReOpen_Shop)
  CLICKS(AllOpen, ReOpen_Shop)
  void ConfirmGacha(const CardKind& kind, SummonType how, std::span<const int> pieces);
  void AllOpen();  // the rare ones when no others are left
  void BoxOpenCount();
  void ReOpen_Shop();  // buys the same once more
  void Close() override;

 private:
  Routine openAll();
  RoutineHandle opening_;
};
