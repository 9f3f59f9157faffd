#pragma once
#include "data/settings/TextData_Define.h"
#include "features/guild/UICon_Munpa.h"
#include "ui/items/AmountPanel.h"

// Several donations at once.
class Control_Donation_Multy : public AmountPanel {
 public:
  WIDGETS(image_Icon, Text_Name, _Text_DonationType, _Image_DonationType, _Text_CurDonationValue,
          _Text_HoldDonationType, _Image_HoldDonationType, _Text_HoldCurDonationValue, Text_RemainDonationCount,
          Button_BuyTry)
  CLICKS(Buff_Buy_Try)
  void Open(int type);
  using UICon::Open;
  void Buff_Buy_Try();

 protected:
  void changed(int steps) override;

 private:
  _SMunpaDonation option_;
};

// A member gives the guild some of his money.
class Control_Donation : public UICon {
 public:
  WIDGETS(Text_RemainDonationCount)
  Widgets Button_Donate{this, "Button_Donate", 3};
  Widgets Text_DonateTypeValue1{this, "Text_DonateTypeValue1", 4},
      Text_DonateTypeValue2{this, "Text_DonateTypeValue2", 4}, Text_DonateTypeValue3{this, "Text_DonateTypeValue3", 4};
  Widgets _Image_DonateTypeValue1{this, "_Image_DonateTypeValue1", 2},
      _Image_DonateTypeValue2{this, "_Image_DonateTypeValue2", 2};
  Child<::Control_Donation_Multy> Control_Donation_Multy{this, "Control_Donation_Multy"};
  CLICKS(Donate)
  void fill() override;
  void refresh();
  void Donate(int type);
};
