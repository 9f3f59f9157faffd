#include "features/friends/Relations.h"

#include "core/Player.h"
#include "net/packets/Social.h"
#include "ui/Helpers.h"

using NetworkMain::enum_FriendOrAlert;

CharId friends::uniqueOf(const People& people, std::string_view name) {
  for (const auto& [unique, one] : people)
    if (sameName(one.strName, name)) return unique;
  return 0;
}

void NetworkMain::GetFriendList() { request(UILock::GetFriendList, CP_Friend_List{}); }
void NetworkMain::GetBlockList() {  // asked as the map begins: the player goes on meanwhile
  SendPacket(CP_UserBlock_List{});
  UIManager::UILock_Hold(UILock::GetUserBlockList);
}

void NetworkMain::FriendOrAlert_New(const std::string& strName, enum_FriendOrAlert type, CharId unique) {
  using namespace friends;
  using enum enum_FriendOrAlert;
  const auto refuse = [&](const char* key) { toast(tr(key, {{"<USER_NAME>", strName}})); };
  const auto among = [&](const People& people) { return uniqueOf(people, strName); };
  const People &asked = GameMain::dic_FriendRequest_New, &all = GameMain::dic_Friend_New,
               &watched = GameMain::dic_Alert_New;

  if (strName.empty()) return refuse("UI.Mail.System.InputName");
  if (sameName(strName, player::name())) return refuse("UI.USER.FRIEND.ERROR.MSG.1");
  switch (type) {
    case RequestFriend:
      if (GameMain::dic_BlockUser_New.contains(strName)) return refuse("UI.USER.FRIEND.ERROR.MSG.2");
      if (among(all)) return refuse("이미 추가된 사용자입니다.");
      if (asked.size() >= mostRequests) return refuse("UI.USER.FRIEND.ERROR.MSG.6");
      if (among(asked)) return refuse("UI.USER.FRIEND.ERROR.MSG.3");
      break;
    case Revelse_RequestFirend:
      if (!(unique = among(asked))) return toastGood(tr("UI.USER.FRIEND.ERROR.MSG.4"));  // answered meanwhile
      break;
    case AcceptFriend:
      if (all.size() >= mostFriends) return refuse("UI.USER.FRIEND.ERROR.MSG.7");
      [[fallthrough]];
    case Reject_Friend:
      if (!(unique = among(GameMain::dic_FriendAccept_New))) return refuse("UI.USER.FRIEND.ERROR.MSG.5");
      break;
    case AddAlert:
      if (watched.size() >= mostWatched) return refuse("UI.ALERT.ERROR.MSG.1");
      if (among(watched)) return refuse("UI.ALERT.ERROR.MSG.2");
      break;
    case RemoveAlert:
      if (!(unique = among(watched))) return refuse("UI.ALERT.ERROR.MSG.3");
      break;
    case Remove_Friend:
      if (!(unique = among(all))) return refuse("UI.USER.FRIEND.ERROR.MSG.8");
      break;
    default: break;
  }
  request(UILock::Friend, CP_Friend{.m_iType = int(type), .m_wszName = strName, .uCUnique = unique});
}

void NetworkMain::UserBlock(const std::string& strName, Block type) {
  const BlockData_New* blocked = GameMain::dic_BlockUser_New.find(strName);
  if (type == Block::Off) {
    if (!blocked) return toast(tr("UI.USER.BLOCK.ERROR.MSG.5"));
  } else {
    if (strName.find("[GM]") != strName.npos || strName == player::name())
      return toast(tr("UI.USER.BLOCK.ERROR.MSG.1"));
    if (GameMain::dic_BlockUser_New.size() >= friends::mostBlocked) return toast(tr("UI.USER.BLOCK.ERROR.MSG.2"));
    if (blocked) return toast(tr("UI.USER.BLOCK.ERROR.MSG.3"));
  }
  request(UILock::UserBlock,
          CP_UserBlock{.m_iType = int(type), .m_wszName = strName, .uCUnique = blocked ? blocked->uCUnique : 0});
}
