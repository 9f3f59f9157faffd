#pragma once
#include "ui/framework/PopUp.h"
#include "ui/items/HowMany.h"
#include "ui/items/ItemIcon_New.h"

// The window behind askHowMany.
class UICon_Confirm_ItemQtx : public PopUp {
 public:
  Child<::ItemIcon_New> ItemIcon_New{this, "ItemIcon_New"};
  WIDGETS(Text_Title, Text_ItemName, Text_ItemGrade, Text_SkillBookExp, Text_CurValue, slider, image_Weight,
          Text_Weight, image_Money, Text_Money, Text_Button)
  CLICKS(ClickMinus, ClickPlus, ClickPlus_Fix, ClickMax, ClickConfirm)

  using UICon::Open;
  void Open(const ItemLiveData_New& item, const HowManyTexts& texts, HowMany what);
  void ClickMinus() { set(int64_t(count_) - 1); }
  void ClickPlus(int Num) { set(int64_t(count_) + Num); }
  void ClickPlus_Fix(int Num) { set((int64_t(count_) / Num + 1) * Num); }  // to the next full ten or hundred
  void ClickMax();
  void ClickConfirm();
  void onBuilt() override;

 private:
  void set(int64_t count);
  HowMany what_;
  int count_ = 0, least_ = 0, most_ = 0, experience_ = 0;  // of a skill book
};
