#pragma once
#include "features/draws/CardIcon.h"
#include "net/packets/Draws.h"
#include "ui/framework/UICon.h"

// One of the drawn stones that wait: for some days the player keeps it, or draws another in its place.
class ZodiacConfirmCon : public UICon {
 public:
  Child<CardIcon> Icon{this, "Icon"};
  WIDGETS(InnerCon, Text_Name, Text_Cost, Text_RemainCount, Text_RemainTime, Button_Redraw)
  CLICKS(ClickConfirm, ClickRedraw)
  void SetInfo(int slot);  // 0: none
  void ClickConfirm() { decide(false); }
  void ClickRedraw() { decide(true); }
  void fill() override { UpdateUI(); }
  void onBuilt() override;

 private:
  void UpdateUI();
  void decide(bool changes);
  int slot_ = 0;
};

// The stones that came of a combination.
class ZodiacResult : public UICon {
 public:
  static constexpr int mostStones = 10;
  Children<CardIcon> Icons{this, "Icons", mostStones};
  void SetResultIcon(std::span<const int> stones);
  void fill() override;
};
