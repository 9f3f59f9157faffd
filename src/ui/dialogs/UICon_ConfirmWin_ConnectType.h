#pragma once
#include "ui/dialogs/MessageWindow.h"
#include "ui/framework/BackKey.h"

// Tells of the connection to the server. Without one nothing in the game works: other windows leave it open, and the
// player's back key answers too.
class UICon_ConfirmWin_ConnectType : public MessageWindow {
 public:
  void ConfirmWin_ConnectType(enum_BtnType btnType, Delegate_ConfirmReceive_ConnectType dele,
                              const std::string& content1, const std::string& content2, const std::string& var,
                              const std::string& title, const std::string& leftBtn, const std::string& rightBtn);
  void onEnabled() override;
  void onDisabled() override;

 private:
  BACK_KEY(LeftBtn.shown() ? Click_LeftBtn() : Click_RightBtn())
};
