#include "features/duels/older/SetKillingMsgCon.h"

#include "core/TextChecks.h"
#include "features/duels/Duels.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

void SetKillingMsgCon::fill() {
  for (size_t i = 0; i < own.size(); ++i) {
    InputBg[i] = "";
    InputBg[i].placeholder(own[i].text);
    SetState(int(i), own[i].on);
  }
}
void SetKillingMsgCon::SetState(int message, bool on) {
  const size_t i = size_t(message);
  InputBg[i].shown(on);
  Image_InActive[i].shown(!on);
  Button_OnOff[i].look(on ? "choice.on" : "choice");
  Text_OnOff[i] = on ? "켜짐" : "꺼짐";
}
void SetKillingMsgCon::ClickConfirm() {
  std::array<Message, 2> wanted = own;
  bool forbidden = false;
  for (size_t i = 0; i < own.size(); ++i) {
    wanted[i].on = !Image_InActive[i].shown();
    if (!InputBg[i].text().empty()) wanted[i].text = InputBg[i].text();
    forbidden |= GameMain::CheckProhibitWords(InputBg[i].text(), false);
  }
  if (forbidden)
    return olderDialog<ConfirmManager>().SetConfirm(0, "금지된 단어가 포함되어 있어 적용되지 않았습니다.",
                                                    Asker(*this).hears([this](bool bConfirm) {
                                                      Log::log("ComingSoon_ConfirmRecive : {}", bConfirm);
                                                      for (Widget& input : InputBg) input = "";
                                                    }));
  NetworkMain::SetPKMsg(wanted[0].on, wanted[1].on, wanted[0].text, wanted[1].text);
  Close();
}
