#include "features/duels/PVPBookCon_Message.h"

#include "core/TextChecks.h"
#include "core/Texts.h"
#include "features/duels/Duels.h"
#include "ui/Toasts.h"

void PVPBookCon_Message::onBuilt() { hint_ = InputBg[0].control().placeholder; }
void PVPBookCon_Message::SetMessages(bool on, const Messages& own) {
  own_ = own;
  shown_ = on;
  toggle_Check.setQuietly(on ? 1.f : 0.f);
}
// His own stand in the fields as hints: one that is left empty stays as it is.
void PVPBookCon_Message::fill() {
  toggle_Check.setQuietly(shown_ ? 1.f : 0.f);
  for (size_t i = 0; i < own_.size(); ++i) {
    InputBg[i] = "";
    InputBg[i].placeholder(own_[i].empty() ? hint_ : own_[i]);
    SetState(int(i), true);
  }
}
void PVPBookCon_Message::SetState(int message, bool on) {
  Image_InActive[size_t(message)].shown(!on);
  InputBg[size_t(message)].shown(on);
  Text_OnOff[size_t(message)].look(on ? "choice.on" : "choice");
  Text_OnOff[size_t(message)] = tr(on ? "SYSTEM.BASIC.ON" : "SYSTEM.BASIC.OFF");
}
void PVPBookCon_Message::ClickConfirm() {
  Messages messages = own_;
  for (size_t i = 0; i < messages.size(); ++i)
    if (!InputBg[i].text().empty()) messages[i] = InputBg[i].text();
  if (std::any_of(messages.begin(), messages.end(),
                  [](const std::string& one) { return GameMain::CheckProhibitWords(one, false); }))
    return toast(tr("UI.FORBIDDEN.WORD.NO.APPLY"));
  NetworkMain::SetPKMsg(toggle_Check.on(), messages[0], messages[1], messages[2]);
  Close();
}
