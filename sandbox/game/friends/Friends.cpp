// Friends, people to beware of, and people not to hear.
#include "sandbox/game/friends/Friends.h"

#include "net/packets/Social.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/party/Companions.h"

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
  Refused,
  MemberLoggedIn = 110
};
enum { sentRequest = 1, receivedRequest = 2 };

constexpr size_t mostFriends = 50, mostRequests = 20, mostWatched = 20, mostBlocked = 20;
constexpr int blocksFull = 302, requestsFull = 307, friendsFull = 308, watchedFull = 310;

struct Relations {
  std::set<Number> friends, asked, askedBy, watched, blocked;
  bool wasAsked = false;  // by a companion
};
Relations& relationsOf(Character& who) { return who.own.of<Relations>(); }
void forgetDeleted(World& world, Relations& mine) {  // they take no place any more
  for (std::set<Number>* const people : {&mine.friends, &mine.asked, &mine.askedBy, &mine.watched, &mine.blocked})
    std::erase_if(*people, [&](Number one) { return !world.character(one); });
}

FriendInfo packed(World& world, const Character& who, int type = 0) {
  return {.uCUnique = who.unique,
          .m_wszName = who.name,
          .m_byType = uint8_t(type),
          .m_byJob = uint8_t(who.job),
          .m_dwLogoutTime = isHere(world, who.unique) ? 0 : std::max(1u, who.saved)};
}
void notify(World& world, Number whom, int notice, const Character& about) {
  FriendInfo who = packed(world, about);
  if (notice == LoggedOut || notice == WatchedLoggedOut) who.m_dwLogoutTime = std::max(1u, about.saved);  // just now
  if (Player* const player = world.playerOf(whom)) player->send(SP_Friend{.m_iType = notice, .m_FriendInfo = who});
}

void befriend(World& world, Character& one, Character& other) {
  for (const auto& [who, friendly] : {std::pair(&one, &other), {&other, &one}}) {
    Relations& its = relationsOf(*who);
    its.friends.insert(friendly->unique);
    its.asked.erase(friendly->unique);
    its.askedBy.erase(friendly->unique);
  }
  notify(world, one.unique, Accepted, other);
}
void askFor(World& world, Character& one, Character& other) {
  relationsOf(one).asked.insert(other.unique);
  if (hasBlocked(other, one)) return;
  relationsOf(other).askedBy.insert(one.unique);
  notify(world, other.unique, Asked, one);
}

const OnRequest relate(+[](Player& player, const CP_Friend& asked) {
  World& world = *player.world;
  Character& me = player.me();
  Character* const other = asked.m_wszName.empty() ? world.character(asked.uCUnique) : world.named(asked.m_wszName);
  Relations& mine = relationsOf(me);
  const bool ends = asked.m_iType != Ask && asked.m_iType != Accept && asked.m_iType != Watch;
  if (!other && ends) {  // deleted since the list was told
    forgetDeleted(world, mine);
    return player.send(SP_Friend{.m_iType = asked.m_iType, .m_FriendInfo = {.uCUnique = asked.uCUnique}});
  }
  if (!other || other == &me) return player.send(SP_Friend{.m_iResult = NobodyThere, .m_iType = asked.m_iType});
  Relations& its = relationsOf(*other);
  int result = Fine;
  switch (asked.m_iType) {
    case Ask:
      result = isOfOtherServer(world, other->unique) ? NotNow
               : mine.friends.count(other->unique)   ? FriendsAlready
               : mine.friends.size() >= mostFriends  ? friendsFull
               : mine.asked.size() >= mostRequests   ? requestsFull
                                                     : Fine;
      if (result) break;
      askFor(world, me, *other);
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
      if (mine.friends.count(other->unique)) break;  // both had asked, and the other one was quicker
      result = !mine.askedBy.count(other->unique)                                 ? NotNow
               : std::max(mine.friends.size(), its.friends.size()) >= mostFriends ? friendsFull
                                                                                  : Fine;
      if (!result) befriend(world, *other, me);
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
    case Watch:
      result = mine.watched.size() >= mostWatched ? watchedFull : Fine;
      if (!result) mine.watched.insert(other->unique);
      break;
    case Unwatch: mine.watched.erase(other->unique); break;
    default: result = NotNow;
  }
  player.send(SP_Friend{.m_iResult = result, .m_iType = asked.m_iType, .m_FriendInfo = packed(world, *other)});
});

void list(Player& player) {
  World& world = *player.world;
  Relations& mine = relationsOf(player.me());
  forgetDeleted(world, mine);
  SP_Friend_List all;
  const auto fill = [&](auto& seats, size_t& place, const std::set<Number>& people, int type) {
    for (const Number unique : people)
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
// Somebody wants to be his friend, once he has heard what the story begins with.
void getToKnow(Player& player) {
  Character& me = player.me();
  if (me.mainQuest == 1) return player.after(20, getToKnow);
  Character* const friendly = player.world->named("연이");
  if (!friendly || std::exchange(relationsOf(me).wasAsked, true)) return;
  if (!relationsOf(me).friends.count(friendly->unique)) askFor(*player.world, *friendly, me);
}
const OnEntry arrives(+[](Player& player) {
  list(player);
  tellOfArrival(*player.world, player.me(), true);
  player.after(20, getToKnow);
});
const OnEntry goes(
    +[](Player& player) { tellOfArrival(*player.world, player.me(), false); }, OnEntry::Leaves);

// --- people not to hear

UserBlockList packedBlock(const Character& who) {
  return {.uCUnique = who.unique, .m_wszName = who.name, .m_byJob = uint8_t(who.job)};
}
const OnRequest block(+[](Player& player, const CP_UserBlock& asked) {
  constexpr int blocks = 1;
  Character* const other =
      asked.m_wszName.empty() ? player.world->character(asked.uCUnique) : player.world->named(asked.m_wszName);
  Relations& mine = relationsOf(player.me());
  std::set<Number>& blocked = mine.blocked;
  if (!other) {
    forgetDeleted(*player.world, mine);
    return player.send(SP_UserBlock{.m_iResult = NobodyThere,
                                    .m_iType = asked.m_iType,
                                    .m_UserBlock = {.uCUnique = asked.uCUnique, .m_wszName = asked.m_wszName}});
  }
  const bool full = asked.m_iType == blocks && blocked.size() >= mostBlocked;
  if (!full) asked.m_iType == blocks ? void(blocked.insert(other->unique)) : void(blocked.erase(other->unique));
  player.send(SP_UserBlock{
      .m_iResult = full ? blocksFull : Fine, .m_iType = asked.m_iType, .m_UserBlock = packedBlock(*other)});
});
const OnRequest blocked(+[](Player& player, const CP_UserBlock_List&) {
  SP_UserBlock_List all;
  size_t place = 0;
  for (const Number unique : relationsOf(player.me()).blocked)
    if (const Character* const who = player.world->character(unique); who && place < all.m_UserBlockList.size())
      all.m_UserBlockList[place++] = packedBlock(*who);
  player.send(all);
});
}  // namespace

void loseFriends(World& world, Character& who) {
  for (const Number one : std::exchange(relationsOf(who).friends, {}))
    if (Character* const its = world.character(one)) relationsOf(*its).friends.erase(who.unique);
}

void tellOfArrival(World& world, const Character& who, bool comes) {
  for (Player* const other : world.players) {
    if (!other->inWorld || !other->current() || other->character == who.unique) continue;
    const Relations& its = relationsOf(other->me());
    if (its.friends.count(who.unique))
      notify(world, other->character, comes ? LoggedIn : LoggedOut, who);
    else if (comes && inOneGuild(other->me(), who))
      notify(world, other->character, MemberLoggedIn, who);
    if (its.watched.count(who.unique)) notify(world, other->character, comes ? WatchedLoggedIn : WatchedLoggedOut, who);
  }
}

bool hasBlocked(Character& who, const Character& speaker) { return relationsOf(who).blocked.count(speaker.unique); }

}  // namespace sandbox
