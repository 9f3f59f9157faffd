#pragma once
#include "features/draws/older/ListItem_Gacha.h"
#include "features/draws/older/Results.h"
#include "features/draws/screen/GachaPerformance.h"

// What came of a draw, a synthesis or a redraw, in boxes. When all are open the player leaves, goes on with the next
// synthesis, or draws once more: for the same price, or with the next box of his bag.
class UICon_Confirm_Gacha : public OlderResult {
 public:
  using Delegate_GachaReceive = std::function<void()>;
  Child<GachaPerformance> Anim_Gacha{this, "Anim_Gacha"};
  Children<ListItem_Gacha> GachaBox_List{this, "GachaBox", 12};
  WIDGETS(Go_ScaleControl, Go_BlockingBoard, Btn_All, Btn_Close, Btn_ReOpen, Btn_ReOpen_Shop)
  CLICKS(AllOpen, ReOpen, ReOpen_Shop)
  void ConfirmGacha(Delegate_GachaReceive Receive, const CardKind& kind, SummonType how, std::span<const int> pieces);
  void AllOpen();  // the rare ones when no others are left
  void BoxOpenCount();
  void ReOpen();
  void ReOpen_Shop();
  void Close() override;

 private:
  void playIntro(int best);
  void BtnActiveChange();
  Routine AnimWait();
  Routine openAll();
  RoutineHandle opening_;
  Delegate_GachaReceive ReceiveGacha;
  const CardKind* kind_ = nullptr;
  SummonType _SummonType{};
};
