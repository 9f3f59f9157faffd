#pragma once
#include "ui/framework/UICon.h"

// What others read after a fight with the player, as the older book sets it: when he wins, and when he loses.
class SetKillingMsgCon : public UICon {
 public:
  Widgets InputBg{this, "InputBg", 2}, Image_InActive{this, "Image_InActive", 2}, Text_OnOff{this, "Text_OnOff", 2},
      Button_OnOff{this, "Button_OnOff", 2};
  CLICKS(ClickConfirm)
  CLICKS_EACH(2, ClickOnOff)
  struct Message {
    bool on = true;
    std::string text = {};
  };
  std::array<Message, 2> own;  // as others read them now
  void fill() override;
  void ClickOnOff(int message) { SetState(message, Image_InActive[size_t(message)].shown()); }
  void ClickConfirm();

 private:
  void SetState(int message, bool on);
};
