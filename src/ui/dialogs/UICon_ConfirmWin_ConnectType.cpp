#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"

#include "engine/ui/Canvas.h"
#include "ui/framework/UIManager.h"

WINDOW(UICon_Confirm_ConnectType, UICon_ConfirmWin_ConnectType, Small, UIHighst, 1000)

// It shows over the loading screen too, which would wait for ever: its whole canvas rises.
static constexpr int aboveLoading = 30;
void UICon_ConfirmWin_ConnectType::onEnabled() {
  if (Canvas* canvas = Canvas::above(object())) canvas->order += aboveLoading;
}
void UICon_ConfirmWin_ConnectType::onDisabled() {
  if (Canvas* canvas = Canvas::above(object())) canvas->order -= aboveLoading;
}

void UICon_ConfirmWin_ConnectType::ConfirmWin_ConnectType(enum_BtnType btnType,
                                                          Delegate_ConfirmReceive_ConnectType dele,
                                                          const std::string& content1, const std::string& content2,
                                                          const std::string& var, const std::string& title,
                                                          const std::string& leftBtn, const std::string& rightBtn) {
  // A single button says what the left one would: "확인".
  ask(btnType, std::move(dele), content1, content2, var, title, leftBtn,
      btnType == enum_BtnType::OneBtn ? leftBtn : rightBtn);
}
