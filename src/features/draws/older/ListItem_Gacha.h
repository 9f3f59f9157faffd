#pragma once
#include "engine/ui/Pointer.h"
#include "features/draws/CardIcon.h"

// A box with a piece in it: a stone, or an egg that holds a beast. A tap opens it. A rare one is held until it gives
// way, while others run past, and opens when it is let go.
class ListItem_Gacha : public View, public PointerTarget {
 public:
  Child<CardIcon> Image_Gacha{this, "Image_Gacha"};
  WIDGETS(Lid, sKelOrign, sKelEgg, Effect, GradeEffect)
  CLICKS(ClickBox)
  void fill(const CardKind& kind, int piece);
  bool isClosed() const { return activeSelf() && Lid.shown(); }
  bool isRare() const { return grade_ >= 3; }
  void ClickBox();
  void OnBoxClick();  // opens it, whatever is in it
  bool onPointerDown(PointerEvent&) override;
  bool onPointerUp(PointerEvent&) override;
  void onFrame() override;
  Vec2 ownSize() const override { return {230, 290}; }

 private:
  enum Stage { Idle, Held, Cracks, GivesWay, Open };
  void SetEffect(Stage stage);
  void fade(float alpha);
  void showPiece(int piece);
  void rest();
  void stir();
  Routine AlphaChange();
  bool isEgg() const { return kind_->type == GachaType::SUHO; }
  const CardKind* kind_ = nullptr;
  int piece_ = 0, grade_ = 0;
  std::vector<int> rares_;  // of its kind
  size_t iNextIndex = 0;
  double held_ = -1;  // seconds; below 0: nobody holds it
  size_t sways_ = 0;  // how what is in it moves while it is closed
  float swaysFrom_ = 0;
};
