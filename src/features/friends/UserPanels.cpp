#include "features/friends/UserPanels.h"

#include "core/Player.h"
#include "engine/InputState.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Taps.h"
#include "features/chat/UICon_Chat.h"
#include "features/friends/InteractUser.h"
#include "features/party/Party.h"
#include "features/party/UICon_ConfirmWin_Party.h"
#include "world/objects/FieldObjectManage.h"

void UserPanel::onBuilt() {
  follow(*this, party::changed, [this] { SetText(); });
}

void UserPanel::open(const std::string& name, FieldId fieldUnique, bool atPointer) {
  if (name == player::name() || FieldObjectManage::isMe(fieldUnique)) return Close();
  _CharName = name;
  _ui32FieldUnique = fieldUnique;
  show();
  SetText();
  if (atPointer) SetPosition();
  Taps::changes(object());  // a second tap on the name would invite or block whoever bears it
}
void UserPanel::SetPosition() {
  const std::vector<Touch>& touches = InputState::touches();
  if (touches.empty()) return;
  SceneObject& panel = _obj_CommunicationUser.object();
  constexpr float margin = 24;
  const Vec2 half = Vec2{panel.screenRect().width, panel.screenRect().height} / 2 + Vec2{margin, margin},
             edge = Screen::size() - half, at = touches.back().position;
  panel.setPosition({std::clamp(at.x, half.x, edge.x), std::clamp(at.y, half.y, edge.y), 0});
}
void UserPanel::SetText() {
  constexpr int cantInvite = 7;
  Text_SeletedUser = _CharName;
  Text_Party = party::textOf(party::offerTo(_CharName), cantInvite);
  Text_Friend = StrageClass_InteractUser_Friend(_CharName).GetButtonText();
  Text_Block = StrageClass_InteractUser_Block(_CharName).GetButtonText();
}

void UserPanel::ClickFriend() {
  StrageClass_InteractUser_Friend(_CharName).ClickButton();
  Close();
}
void UserPanel::ClickParty() {
  const party::Offer offer = party::take(_CharName);
  if (offer != party::Offer::LeaderOnly && offer != party::Offer::Together) Close();
}
void UserPanel::ClickWhisper() {
  NetworkProcess::SendGetWhisperUnique(_CharName);
  Close();
}
void UserPanel::ClickBlock() {
  StrageClass_InteractUser_Block(_CharName).ClickButton();
  Close();
}
void UserPanel::ClickReport() { toast(tr("UI.UICon.UserCommunication.Prearranged")); }

// --- in the chat

void chat::openSpeaker(int line) {
  if (UICon_Chat* const window = shown<UICon_Chat>())
    window->object().descendant("ChatCon_InteractUser")->need<ChatCon_InteractUser>().Open(line);
}
void ChatCon_InteractUser::Open(int ChatDicKey) {
  const auto line = UIManager::dic_ChatData.find(ChatDicKey);
  if (line == UIManager::dic_ChatData.end()) return Close();
  open(line->second.strName, line->second.ui32CharFieldUnique, true);
}
void ChatCon_InteractUser::ClickParty() {
  if (party::offerTo(_CharName) != party::Offer::Invite) return UserPanel::ClickParty();
  UIManager::ConfirmWin_Party(PartyUIState::PartyInvite, _CharName, 0);
  Close();
}
void ChatCon_InteractUser::ClickReport() { toast(tr("UI.ChatCon.InteractUser.Prearranged")); }

// --- among friends

void UICon_UserCommunication::Open(Kind Type, uint32_t DataKey, const std::string& Name, bool b_SetPos) {
  open(Name, Type == FieldObject ? FieldId(DataKey) : FieldId(), b_SetPos);
}
void UICon_UserCommunication::SetText() {
  UserPanel::SetText();
  Text_Alter = SttrageClass_InteractUser_Alter(_CharName).GetButtonText();
}
void UICon_UserCommunication::ClickAlert() {
  SttrageClass_InteractUser_Alter(_CharName).ClickButton();
  Close();
}
