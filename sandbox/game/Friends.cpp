// Friends, people to beware of, and people not to hear.
#include "sandbox/game/Friends.h"

#include "net/packets/Social.h"
#include "sandbox/game/Companions.h"
#include "sandbox/game/Goods.h"

namespace sandbox {
namespace {
enum Kind { Ask = 1, Withdraw, Accept, Watch, Unwatch, Remove, Refuse };
enum Notice {
  Accepted = 100,
  Asked,
  Withdrawn,
  Removed,
  LoggedOut,
  LoggedIn,
  WatchedLoggedIn,
  WatchedLoggedOut,
  Refused
};
enum { sentRequest = 1, receivedRequest = 2 };

struct Relations {
  std::set<uint32_t> friends, asked, askedBy, watched, blocked;
};
Relations& relationsOf(Character& who) { return who.own.of<Relations>(); }

FriendInfo packed(World& world, const Character& who, int type = 0) {
  const bool here = world.playerOf(who.unique) || companion(world, who.unique);
  return {.uCUnique = who.unique,
          .m_wszName = who.name,
          .m_byType = uint8_t(type),
          .m_byJob = uint8_t(who.job),
          .m_dwLogoutTime = here ? 0 : std::max(1u, who.saved)};
}
void notify(World& world, uint32_t whom, int notice, const Character& about) {
  if (Player* const player = world.playerOf(whom))
    player->send(SP_Friend{.m_iType = notice, .m_FriendInfo = packed(world, about)});
}

void befriend(World& world, Character& one, Character& other) {
  relationsOf(one).friends.insert(other.unique);
  relationsOf(other).friends.insert(one.unique);
  relationsOf(one).asked.erase(other.unique);
  relationsOf(other).askedBy.erase(one.unique);
  notify(world, one.unique, Accepted, other);
}

const OnRequest relate(+[](Player& player, const CP_Friend& asked) {
  World& world = *player.world;
  Character& me = player.me();
  Character* const other = asked.m_wszName.empty() ? world.character(asked.uCUnique) : world.named(asked.m_wszName);
  if (!other || other == &me) return player.send(SP_Friend{.m_iResult = NobodyThere, .m_iType = asked.m_iType});
  Relations &mine = relationsOf(me), &its = relationsOf(*other);
  int result = Fine;
  switch (asked.m_iType) {
    case Ask:
      if (mine.friends.count(other->unique)) {
        result = FriendsAlready;
        break;
      }
      mine.asked.insert(other->unique);
      its.askedBy.insert(me.unique);
      notify(world, other->unique, Asked, me);
      if (companion(world, other->unique))
        player.after(1, [unique = other->unique](Player& later) {
          Character* const friendly = later.world->character(unique);
          if (friendly && relationsOf(later.me()).asked.count(unique)) befriend(*later.world, later.me(), *friendly);
        });
      break;
    case Withdraw:
      mine.asked.erase(other->unique);
      its.askedBy.erase(me.unique);
      notify(world, other->unique, Withdrawn, me);
      break;
    case Accept:
      if (mine.askedBy.count(other->unique))
        befriend(world, *other, me);
      else
        result = NotNow;
      break;
    case Refuse:
      mine.askedBy.erase(other->unique);
      its.asked.erase(me.unique);
      notify(world, other->unique, Refused, me);
      break;
    case Remove:
      mine.friends.erase(other->unique);
      its.friends.erase(me.unique);
      notify(world, other->unique, Removed, me);
      break;
    case Watch: mine.watched.insert(other->unique); break;
    case Unwatch: mine.watched.erase(other->unique); break;
    default: result = NotNow;
  }
  player.send(SP_Friend{.m_iResult = result, .m_iType = asked.m_iType, .m_FriendInfo = packed(world, *other)});
});

void list(Player& player) {
  World& world = *player.world;
  const Relations& mine = relationsOf(player.me());
  SP_Friend_List all;
  const auto fill = [&](auto& seats, size_t& place, const std::set<uint32_t>& people, int type) {
    for (const uint32_t unique : people)
      if (const Character* const who = world.character(unique); who && place < seats.size())
        seats[place++] = packed(world, *who, type);
  };
  size_t friends = 0, requests = 0, watched = 0;
  fill(all.m_FriendInfo, friends, mine.friends, 0);
  fill(all.m_RequestInfo, requests, mine.asked, sentRequest);
  fill(all.m_RequestInfo, requests, mine.askedBy, receivedRequest);
  fill(all.m_AlertInfo, watched, mine.watched, 0);
  player.send(all);
}
const OnRequest friends(+[](Player& player, const CP_Friend_List&) { list(player); });
// Friends and those who beware of him hear of it.
void tellAbout(Player& player, int toFriends, int toWatchers) {
  World& world = *player.world;
  for (Player* const other : world.players) {
    if (!other->inWorld || other == &player || !other->current()) continue;
    const Relations& its = relationsOf(other->me());
    if (its.friends.count(player.character)) notify(world, other->character, toFriends, player.me());
    if (its.watched.count(player.character)) notify(world, other->character, toWatchers, player.me());
  }
}
const OnEntry arrives(+[](Player& player) {
  list(player);
  tellAbout(player, LoggedIn, WatchedLoggedIn);
});
const OnEntry goes(
    +[](Player& player) { tellAbout(player, LoggedOut, WatchedLoggedOut); }, OnEntry::Leaves);

// --- people not to hear

UserBlockList packedBlock(const Character& who) {
  return {.uCUnique = who.unique, .m_wszName = who.name, .m_byJob = uint8_t(who.job)};
}
const OnRequest block(+[](Player& player, const CP_UserBlock& asked) {
  constexpr int blocks = 1;
  Character* const other =
      asked.m_wszName.empty() ? player.world->character(asked.uCUnique) : player.world->named(asked.m_wszName);
  if (!other) return player.send(SP_UserBlock{.m_iResult = NobodyThere, .m_iType = asked.m_iType});
  std::set<uint32_t>& blocked = relationsOf(player.me()).blocked;
  asked.m_iType == blocks ? void(blocked.insert(other->unique)) : void(blocked.erase(other->unique));
  player.send(SP_UserBlock{.m_iType = asked.m_iType, .m_UserBlock = packedBlock(*other)});
});
const OnRequest blocked(+[](Player& player, const CP_UserBlock_List&) {
  SP_UserBlock_List all;
  size_t place = 0;
  for (const uint32_t unique : relationsOf(player.me()).blocked)
    if (const Character* const who = player.world->character(unique); who && place < all.m_UserBlockList.size())
      all.m_UserBlockList[place++] = packedBlock(*who);
  player.send(all);
});
}  // namespace

bool hasBlocked(Character& who, const Character& speaker) { return relationsOf(who).blocked.count(speaker.unique); }

}  // namespace sandbox
