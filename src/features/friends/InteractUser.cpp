#include "features/friends/InteractUser.h"

#include "core/Hub.h"
#include "core/Texts.h"
#include "ui/Toasts.h"
#include "ui/dialogs/Questions.h"

using friends::uniqueOf;
using NetworkMain::FriendOrAlert_New;
using enum NetworkMain::enum_FriendOrAlert;

// --- friends

NetworkMain::enum_FriendOrAlert StrageClass_InteractUser_Friend::CurClickFriendType() const {
  if (uniqueOf(GameMain::dic_FriendRequest_New, strName)) return Revelse_RequestFirend;
  if (uniqueOf(GameMain::dic_Friend_New, strName)) return Remove_Friend;
  return uniqueOf(GameMain::dic_FriendAccept_New, strName) ? Null : RequestFriend;
}
std::string StrageClass_InteractUser_Friend::GetButtonText() const {
  switch (CurClickFriendType()) {
    case Revelse_RequestFirend: return tr("UI.CHAT.FRIEND.ADD.CANCEL");
    case Remove_Friend: return tr("UI.CHAT.FRIEND.LIST.DEL");
    case Null: return tr("UI.CHAT.FRIEND.ADD.DEL");
    default: return tr("UI.CHAT.FRIEND.ADD");
  }
}
void StrageClass_InteractUser_Friend::ClickButton() const {
  const NetworkMain::enum_FriendOrAlert type = CurClickFriendType();
  type == Null            ? ClickAceeptFriendRequest()
  : type == RequestFriend ? ClickRequestFriend()
                          : FriendOrAlert_New(strName, type);
}
void StrageClass_InteractUser_Friend::ClickRequestFriend() const {
  const NetworkMain::enum_FriendOrAlert type = CurClickFriendType();
  if (type == Null) return toast(tr("UI.CHAT.ERROR.MSG.6"));
  if (type != RequestFriend) return toast(tr("UI.CHAT.ERROR.MSG.7"));
  FriendOrAlert_New(strName, RequestFriend);
}
void StrageClass_InteractUser_Friend::ClickAceeptFriendRequest() const {
  ask(*GameMain::instance,
      {.text = tr("UI.CHAT.ADD.MSG.1", {{"<USER_NAME>", strName}}),
       .title = tr("SYSTEM.BASIC.CHAR.ADD"),
       .yes = tr("UI.ConFirm.Accept"),
       .no = tr("UI.ConFirm.Cancel")},
      [name = strName, unique = uniqueOf(GameMain::dic_FriendAccept_New, strName)] {
        const FriendData_New* const asks = GameMain::dic_FriendAccept_New.find(unique);  // by another name, perhaps
        FriendOrAlert_New(asks ? asks->strName : name, AcceptFriend);
      });
}

// --- those not to hear

std::string StrageClass_InteractUser_Block::GetButtonText() const {
  return tr(GameMain::dic_BlockUser_New.contains(_strName) ? "UI.CHAT.BLOCK.CANCEL" : "UI.CHAT.BLOCK");
}
void StrageClass_InteractUser_Block::ClickButton() const {
  using NetworkMain::Block;
  NetworkMain::UserBlock(_strName, GameMain::dic_BlockUser_New.contains(_strName) ? Block::Off : Block::On);
}

// --- those to beware of

std::string SttrageClass_InteractUser_Alter::GetButtonText() const {
  return tr(uniqueOf(GameMain::dic_Alert_New, _str_Name) ? "UI.CHAT.BOUNDARY.CANCEL" : "UI.CHAT.BOUNDARY");
}
void SttrageClass_InteractUser_Alter::ClickButton() const {
  if (uniqueOf(GameMain::dic_Alert_New, _str_Name)) return FriendOrAlert_New(_str_Name, RemoveAlert);
  if (!ClickAddAlert()) toast(tr("UI.ChatCon.InteractUser.Confirm.List"));
}
bool SttrageClass_InteractUser_Alter::ClickAddAlert() const {
  if (uniqueOf(GameMain::dic_Alert_New, _str_Name)) return false;
  if (_str_Name.empty()) return toast(tr("UI.ChatCon.InteractUser.Input.Name")), false;
  FriendOrAlert_New(_str_Name, AddAlert, _ui32_Unique);
  return true;
}
