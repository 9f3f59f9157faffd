#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Guild.h"
#include "ui/dialogs/OlderDialog.h"

using Delegate_Confirm3Receive = std::function<void(bool bConfirm)>;
using Delegate_Confirm3Receive_IntroNotice =
    std::function<void(bool bConfirm, const std::string& Intro, const std::string& Notice)>;

// Edits what a guild says of itself, or lists its history.
class ConfirmManager3 : public OlderDialog {
 public:
  enum class Confirm3UIType { IntroNotice, Log };
  WIDGETS(Text_Confirm3Title, IntroNoticeUIContainer, IntroInputContainer, NoticeInputContainer, HistoryContainer,
          Button_Cancel, Button_Confirm)
  Widgets ListItem_History{this, "ListItem_History", 20};
  CLICKS(ClickConfirm, ClickCancel, ClickBG)

  void SetConfirm_IntroNotice(int btnType, const std::string& intro, const std::string& notice,
                              Delegate_Confirm3Receive_IntroNotice dele, const std::string& title);
  void SetConfirm_History(int btnType, const std::vector<MunpaLog>& log, Delegate_Confirm3Receive dele,
                          const std::string& title);
  void ClickConfirm() override { finish(true); }
  void ClickCancel() override { finish(false); }

  static std::string GetHistory(int type, const std::string& name, int var);
  static std::string GetMemberClass(int memberClass);

 private:
  void begin(Confirm3UIType type, int btnType, const std::string& title);
  void finish(bool confirmed);
  bool declinable() const override { return Button_Cancel.shown(); }
  Confirm3UIType UIType = Confirm3UIType::IntroNotice;
  Delegate_Confirm3Receive_IntroNotice Receive_IntroNotice;
};
