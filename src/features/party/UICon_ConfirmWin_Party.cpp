#include "features/party/UICon_ConfirmWin_Party.h"

#include "core/PlayData.h"
#include "engine/base/Clock.h"
#include "engine/ui/Taps.h"
#include "world/objects/Clickable.h"
#include "world/objects/FieldObjectManage.h"

WINDOW(UICon_ConfirmWin_Party, UICon_ConfirmWin_Party, Small, UIHigh, 0)
OPENS(openParty, UICon_ConfirmWin_Party, Open)

namespace {
using Ask = PartyRequestKind;
using enum PartyUIState;

struct Answers {
  PartyState asked;  // only then does an answer make sense
  Ask no;
  std::optional<Ask> yes = {};
};
std::optional<Answers> answersTo(PartyUIState state) {
  switch (state) {
    case PartyInvitedResponse: return Answers{PartyState::None, Ask::InviteRefuse, Ask::InviteAccept};
    case PartyJoinRequest: return Answers{PartyState::None, Ask::JoinRequestCancel};
    case PartyJoinResponse: return Answers{PartyState::PartyLeader, Ask::JoinRefuse, Ask::JoinAccept};
    default: return std::nullopt;
  }
}
}  // namespace

void UICon_ConfirmWin_Party::Open(PartyUIState state, const std::string& name, FieldId unique) {
  const bool sameAgain = state == UIState && name == strResponsName;
  if (!sameAgain) send(false);  // to whoever asked before
  if (state == PartySetting && party::PartyState == PartyState::PartyMember) return UICon::Close();
  UIState = state;
  strResponsName = name;
  returnUnique = unique;
  open_ = true;
  // What others ask lies over talks and a newcomer's guide, too: the time to answer is short.
  const auto layer = state > PartyInvite ? enum_SortingLayer::UIHighst : enum_SortingLayer::UIHigh;
  object().setParent(UIManager::UIParent[size_t(layer)].get(), false);
  Open();
  if (!activeSelf()) return send(false);  // nothing opens while the screen saves power

  PartySettingCon.shown(state == PartySetting);
  PartyInviteCon.shown(state == PartyInvite);
  PartyResponseCon.shown(state > PartyInvite);
  Button_Type1_Confirm.shown(state != PartyJoinRequest);
  const bool answers = state > PartyInvite && state != PartyJoinRequest;
  Text_Confirm = tr(answers ? "UI.ConFirm.Accept" : "UI.ConFirm.Check");
  Text_Cancel = tr(answers ? "UI.ConFirm.Refuse" : "UI.ConFirm.Cancel");
  left_ = state > PartyInvite ? party::patience : 0;

  const Clickable* const there = FieldObjectManage::find(unique);
  const auto about = [&](const char* key, const std::string& who) { return tr(key, {{"<USER_NAME>", who}}); };
  switch (state) {
    case PartySetting:
      Text_Title = tr("UI.ConfirmWin.Party.Setting");
      memberCnt = party::LimitMemberCnt;
      shareMethod_Auto = party::ShareMethod_Auto;
      return showRules();
    case PartyInvite:
      Text_Title = tr("UI.Party.Invite.Title");
      InputBg.setQuietly(name);
      return name.empty() ? InputBg.control().focus() : void();
    case PartyInvitedResponse: return ask("UI.Party.Invite.Title", about("UI.PARTY.CON.JOIN.ASK", name));
    case PartyJoinRequest:
      return ask("UI.PARTY.JOIN.REQUEST", about("UI.PARTY.JOIN.ASK.REQUEST", there ? there->GetName() : name));
    case PartyJoinResponse: return ask("UI.PARTY.JOIN.REQUEST", about("UI.PARTY.CON.JOIN.ASK2", name));
    case MunpaAllianceAsk:
      return ask("UI.Bangpa.Alliance.Jon", tr("UI.PARTY.ALLIANCE.REQUEST", {{"<BANGPA_NAME>", name}}));
  }
}
void UICon_ConfirmWin_Party::ask(const char* title, const std::string& question) {
  Text_Title = tr(title);
  Text_JoinMsg = question;
  Taps::comesUp(object());
}

// --- answers

void UICon_ConfirmWin_Party::send(bool yes) {
  const auto answers = answersTo(UIState);
  if (!std::exchange(open_, false) || !answers || party::PartyState != answers->asked) return;
  if (const std::optional<Ask> kind = yes ? answers->yes : answers->no) party::PartyJoinAsk(strResponsName, *kind);
}
void UICon_ConfirmWin_Party::ClickConfirm() {
  answerSound("Sound_UI_Confirm");
  const PartyState now = party::PartyState;
  if (UIState == PartySetting && now != PartyState::PartyMember)
    NetworkMain::Party(PlayData::_CharUnique, now == PartyState::None ? Ask::PartyCreate : Ask::ChangeSetting,
                       memberCnt, shareMethod_Auto, "");
  if (UIState == PartyInvite && now == PartyState::PartyLeader) party::PartyJoinAsk(InputBg.text(), Ask::Invite);
  send(true);
  Close();
}
void UICon_ConfirmWin_Party::ClickCancel() {
  answerSound("Sound_UI_Cancle");
  send(false);
  Close();
}
void UICon_ConfirmWin_Party::Close() {
  // A talk that he has walked to, another map or his fall would close it. Who sleeps can't see it.
  if (open_ && UIState > PartyInvite && !UIManager::SaveModeCheck) return;
  send(false);
  const bool wasShown = activeSelf();
  QuestionWindow::Close();
  // Its time may run out as he taps: that doesn't answer the question which it had covered.
  const auto& windows = UIManager::list_EscapeUICon;
  const auto* const other = windows.empty() ? nullptr : dynamic_cast<QuestionWindow*>(windows.back().get());
  if (wasShown && other) Taps::comesUp(other->object());
}
void UICon_ConfirmWin_Party::settled(Ask how, const std::string& name) {
  const bool heard = how == Ask::JoinAccept || how == Ask::JoinRefuse;  // whoever leads the party has answered
  if (heard ? UIState != PartyJoinRequest : UIState == PartyJoinRequest || strResponsName != name) return;
  forget();
  Close();
}

void UICon_ConfirmWin_Party::onFrame() {
  QuestionWindow::onFrame();
  if (left_ <= 0) return;
  if (!NetworkMain::canSend()) return forget(), Close();  // an answer would go nowhere
  left_ -= Clock::frameTime();
  Image_ResponsFill.fill(left_ / party::patience);
  if (left_ <= 0) timeIsUp();
}

// --- the party's rules

void UICon_ConfirmWin_Party::showRules() {
  for (size_t i = 0; i < Checkmark_Member.size(); ++i) Checkmark_Member[i].shown(int(i) + 2 == memberCnt);
  Checkmark_Normal.shown(shareMethod_Auto == 0);
  Checkmark_Auto.shown(shareMethod_Auto != 0);
}
void UICon_ConfirmWin_Party::ClickMemberCnt(int cnt) {
  if (std::exchange(memberCnt, cnt) != cnt) Play_Sound("Sound_UI_Check");
  showRules();
}
void UICon_ConfirmWin_Party::ClickShareMethod(int share) {
  if (std::exchange(shareMethod_Auto, share) != share) Play_Sound("Sound_UI_Check");
  showRules();
}
