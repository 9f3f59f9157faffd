#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Taps.h"
#include "ui/framework/UIManager.h"

WINDOW(UICon_Confirm_ConnectType, UICon_ConfirmWin_ConnectType, Small, UIHighst, 1000)

// It shows over the loading screen too, which would wait for ever: its whole canvas rises. Within that its layer rises
// over the sign that an answer is awaited: none comes before the player has decided.
static constexpr int aboveLoading = 30;
void UICon_ConfirmWin_ConnectType::onEnabled() {
  Canvas* const canvas = Canvas::above(object());
  if (!canvas) return;
  canvas->order += aboveLoading;
  object().parent()->setLastSibling();
}
void UICon_ConfirmWin_ConnectType::onDisabled() {
  Canvas* const canvas = Canvas::above(object());
  if (!canvas) return;
  canvas->order -= aboveLoading;
  object().parent()->setFirstSibling();
}

void UICon_ConfirmWin_ConnectType::ConfirmWin_ConnectType(enum_BtnType btnType,
                                                          Delegate_ConfirmReceive_ConnectType dele,
                                                          const std::string& content1, const std::string& content2,
                                                          const std::string& var, const std::string& title,
                                                          const std::string& leftBtn, const std::string& rightBtn) {
  // A single button says what the left one would: "확인".
  ask(btnType, std::move(dele), content1, content2, var, title, leftBtn,
      btnType == enum_BtnType::OneBtn ? leftBtn : rightBtn);
  Taps::comesUp(object());
}
