#pragma once
#include "ui/framework/UICon.h"

// What others read after a fight with the player: when he wins, loses, or mocks them.
class PVPBookCon_Message : public UICon {
 public:
  Widgets InputBg{this, "InputBg_", 3}, Image_InActive{this, "Image_InActive", 3}, Text_OnOff{this, "Text_OnOff", 3};
  WIDGETS(toggle_Check)
  CLICKS(ClickConfirm)
  CLICKS_EACH(3, ClickOnOff)
  using Messages = std::array<std::string, 3>;
  void SetMessages(bool on, const Messages& own);  // those that others read now
  void onBuilt() override;
  void fill() override;
  void SetState(int message, bool on);  // covers it; whether others read them is toggle_Check's alone
  void ClickOnOff(int message) { SetState(message, Image_InActive[size_t(message)].shown()); }
  void ClickConfirm();

 private:
  Messages own_;
  bool shown_ = false;  // to others
  std::string hint_;
};
