#pragma once
#include "ui/framework/UICon.h"

// What others read after a fight with the player: when he wins, loses, or mocks them.
class PVPBookCon_Message : public UICon {
 public:
  Widgets InputBg{this, "InputBg_", 3};
  WIDGETS(toggle_Check)
  CLICKS(ClickConfirm)
  using Messages = std::array<std::string, 3>;
  void SetMessages(bool on, const Messages& own);  // those that others read now
  void onBuilt() override;
  void fill() override;
  void ClickConfirm();

 private:
  Messages own_;
  std::string hint_;
};
