#pragma once
#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "engine/ui/View.h"

class ListItem_ZodiacGaho : public View {
 public:
  WIDGETS(Image_Selected, Text_GahoName, Text_GahoEff)
  CLICKS(ClickGaho)
  int iIndex = 0;  // the stone that blesses
  void SetText(const ZodiacEffectData& blessing);
  void ClickGaho();
  Vec2 ownSize() const override { return {540, 112}; }
};

// Which of the set stones is to bless the player.
class ZodiacGahoSelect : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Child<ListItem_ZodiacGaho> CurrentGaho{this, "CurrentGaho"};
  Children<ListItem_ZodiacGaho> List_Gaho{this, "List_Gaho", 12};
  WIDGETS(Text_NoneGaho)
  CLICKS(Click_SelectButton)
  void Open(const OrderedMap<int, ZodiacEffectData>& candidates, int current);
  void SelectGaho(int stone);
  void Click_SelectButton();
  void onBuilt() override;

 private:
  int SelectGahoIdx = 0;
};

std::string statOfStones(int stat, int value);  // "공격력+3"
std::string statsOfBlessing(const ZodiacEffectData& blessing);
