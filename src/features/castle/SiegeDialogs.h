#pragma once
#include "features/castle/Sums.h"

// What the master decides about the castle: to declare war for some of the guild's coins, to take that back, and what
// the castle takes of everybody.
class Confirm_Declare : public UICon {
 public:
  static constexpr int64_t lowestBid = 10'000'000;
  WIDGETS(Text_NeedDeclaerCost, Text_CurBangPaCost, Button_Declare, _slider, Text_CurValue, Window)
  Child<Control_InputDeclareCost> control_InputDeclare{this, "control_InputDeclare"};
  CLICKS(ClickPlus, ClickMax, ClickInputCost, SiegeDeclare_Start)
  void onBuilt() override;
  void fill() override;
  void Close() override;
  void ClickPlus(int steps) { bid_.set(bid_.value() + steps); }
  void ClickMax() { bid_.set(bid_.most()); }
  void ClickInputCost();
  void SiegeDeclare_Start();

 private:
  SliderSum bid_{_slider, Text_CurValue};
};

class Confirm_DeclareCancel : public UICon {
 public:
  CLICKS(SiegeDeclare_Cancel)
  void SiegeDeclare_Cancel();
};

class Confirm_Defence : public UICon {
 public:
  struct Rates {
    int trade = 1, region = 1, training = 1;
  };
  static constexpr int highest = 15;  // as much as travels
  WIDGETS(Text_MaxTradeTax, Text_MaxRegionTax, Text_MaxTraningTax, input_TradeTax, input_RegionTax, input_TraningTax)
  CLICKS(OnClick_DefenceCastleTariff)
  void onBuilt() override;
  void Setting(const Rates& now);
  void OnClick_DefenceCastleTariff();

 private:
  void UpdateUI();
  int rateOf(const Widget& input) const;
};
