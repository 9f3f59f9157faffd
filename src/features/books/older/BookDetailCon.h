#pragma once
#include "engine/ui/View.h"

// The chosen item of the older books: what it is and gives, where it is found, and the way into the book.
class BookDetailCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Text_Name, Text_Detail_DogamEff, Text_Explain, Button_Type1_SetEff, Button_Type1_AchiveBtn)
  CLICKS(ClickRegist, ClickSetInfo, ClickAcquireInfo, GoExchange)
  std::function<void(int item)> regist;  // the player has agreed to lose it

  void show(int item, int up, const std::string& gives, bool canRegister);
  void ClickRegist();
  void ClickSetInfo();  // what its set gives, in place of the explanation
  void ClickAcquireInfo();
  void GoExchange();

 private:
  void explain();
  int Detail_ItemIndex = 0, Detail_ItemUp = 0;
  bool bSetInfo = false;
};
