#pragma once
#include "core/Friends.h"
#include "engine/base/NamedEnum.h"
#include "net/Unique.h"

struct SP_Friend;
struct SP_Friend_List;
struct SP_UserBlock;
struct SP_UserBlock_List;

// What the player asks of the server about others: friends, those to beware of, those not to hear.
namespace NetworkMain {
NAMED_ENUM(enum_FriendOrAlert, int, NoUseNum = 0, RequestFriend = 1, Revelse_RequestFirend = 2, AcceptFriend = 3,
           AddAlert = 4, RemoveAlert = 5, Remove_Friend = 6, Reject_Friend = 7,
           Null = 8)  // never sent: he has asked the player

void GetFriendList();
void GetBlockList();
// These two say why when it can't be. Who stands on a list already is known by it.
void FriendOrAlert_New(const std::string& strName, enum_FriendOrAlert type, CharId unique = {});
enum class Block { On = 1, Off = 2 };
void UserBlock(const std::string& strName, Block type);
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveFriendList(const SP_Friend_List& list);
void ReceiveFriend(const SP_Friend& news);
void ReceiveUserBlockList(const SP_UserBlock_List& list);
void ReceiveUserBlock(const SP_UserBlock& reply);
}  // namespace NetworkProcess

namespace friends {
constexpr size_t mostFriends = 50, mostRequests = 20, mostWatched = 20, mostBlocked = 20;

using People = OrderedMap<CharId, FriendData_New>;
CharId uniqueOf(const People& people, std::string_view name);  // 0: he is none of them; case makes no difference
}  // namespace friends
