#pragma once
#include "features/party/Party.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/QuestionWindow.h"
#include "ui/framework/BackKey.h"

NAMED_ENUM(PartyUIState, int, PartySetting = 0, PartyInvite = 1, PartyInvitedResponse = 2, PartyJoinRequest = 3,
           PartyJoinResponse = 4, MunpaAllianceAsk = 5)

// The one window about parties: to found one or change its rules, to invite by name, to answer others and to wait for
// their answer. Whoever leaves a question open says no; what begins by itself meanwhile doesn't say it for him.
class UICon_ConfirmWin_Party : public QuestionWindow {
 public:
  WIDGETS(Text_Title, PartySettingCon, PartyInviteCon, PartyResponseCon, InputBg, Text_JoinMsg, Image_ResponsFill,
          Button_Type1_Confirm, Text_Confirm, Text_Cancel, Checkmark_Normal, Checkmark_Auto)
  Widgets Checkmark_Member{this, "Checkmark_Member", 3};  // two members, three, four
  CLICKS(ClickConfirm, ClickCancel, ClickMemberCnt, ClickShareMethod)

  using QuestionWindow::Open;
  void Open(PartyUIState state, const std::string& name, FieldId unique);
  void ClickConfirm();
  void ClickCancel();
  void Close() override;
  void ClickMemberCnt(int cnt);
  void ClickShareMethod(int share);
  void settled(PartyRequestKind how, const std::string& name);  // by others
  void onFrame() override;

 protected:
  virtual void timeIsUp() { ClickCancel(); }
  virtual void answerSound(const char* name) { Play_Sound(name); }
  void forget() { open_ = false; }  // nobody hears an answer any more

 private:
  void ask(const char* title, const std::string& question);
  void send(bool yes);
  void showRules();

  PartyUIState UIState{};
  std::string strResponsName;
  FieldId returnUnique;
  int memberCnt = 4, shareMethod_Auto = 0;
  bool open_ = false;  // the question is
  float left_ = 0;     // seconds to answer it
  BACK_KEY(ClickCancel())
};
