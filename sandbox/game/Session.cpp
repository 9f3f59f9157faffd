// Signing in, choosing a channel and a character, and leaving the world.
#include "engine/services/Cipher.h"
#include "engine/services/Json.h"
#include "net/packets/Session.h"
#include "net/packets/Settings.h"
#include "sandbox/game/Entry.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/death/Death.h"
#include "sandbox/game/friends/Friends.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/saving/Away.h"

namespace sandbox {
namespace {
// The account token names its user; one that can't be read is a user of its own.
std::string userOf(const std::string& token) {
  const size_t first = token.find('.'), second = token.find('.', first + 1);
  if (second == std::string::npos) return token;
  const auto claims = Cipher::fromBase64Url(token.substr(first + 1, second - first - 1));
  if (!claims) return token;
  try {
    return Json::parse(std::string(claims->begin(), claims->end()))["sub"].text(token);
  } catch (const std::exception&) {
    return token;
  }
}

Account& accountOf(World& world, const std::string& user) {
  Account& account = world.accounts[user];
  if (!account.id) account.id = uint32_t(world.accounts.size());
  return account;
}

// Where he chose last, on this line or an earlier one.
int lastChannel(const Player& player) {
  if (player.channel) return player.channel;
  int last = player.world->channels[0].number;
  uint32_t played = 0;
  for (const auto& [channel, characters] : player.account->characters)
    for (const Character& one : characters)
      if (one.saved > played) played = one.saved, last = channel;
  return last;
}

void listChannels(Player& player) {
  const int last = lastChannel(player);
  int place = 0;
  for (const Channel& channel : player.world->channels) {
    auto& his = player.account->characters[channel.number];
    const uint32_t count = uint32_t(std::min<size_t>(his.size(), 15));
    const bool hunts =
        std::any_of(his.begin(), his.end(), [&](Character& one) { return huntsAlone(*player.world, one); });
    player.send(
        SP_ChannelInfo{.SelectedServer = last,
                       .totalCnt = int(player.world->channels.size()),
                       .curChannel = ++place,
                       .ChannelInfo = {.Index = channel.number,
                                       .WorldName = channel.world,
                                       .ServerName = channel.name,
                                       .uState = uint32_t(channel.state) | count << 8 | uint32_t(hunts) << 13}});
  }
}

// One of an account plays at a time: whoever did on another line leaves and hears why. His client ends the line.
void enterWorld(Player& player, Number who) {
  constexpr int anotherDevice = 1;
  for (Player* const other : std::vector(player.world->players))
    if (other != &player && other->account == player.account && other->character)
      other->leaveWorld(), other->send(SP_Close{.iType = anotherDevice});
  player.character = player.account->inWorld = who;
  Character& me = player.me();
  if (!me.equipped) {
    equip(*player.world, me);
    OnEntry::tell(OnEntry::Newcomer, player);
  }
  OnEntry::tell(OnEntry::Chosen, player);
  if (me.hp <= 0) return riseAway(player);  // he left while he lay
  player.enterMap(me.map, {me.x, me.y});
}

void listCharacters(Player& player) {
  auto& all = player.characters();
  const uint32_t now = player.world->time.stamp();
  player.send(SP_Timestamp{.uVarTime = now});  // when they are deleted doesn't follow the device's clock
  std::erase_if(all, [&](const Character& one) { return one.deletedAt && one.deletedAt <= now; });
  const int slots = player.account->slots;
  if (all.empty()) return player.send(SP_CharINFO{.CharSlotCnt = slots});
  int place = 0;
  for (Character& one : all) {
    const Guild* const its = guildOf(*player.world, one);
    player.send(SP_CharINFO{.CharCnt = int(all.size()),
                            .CharSlotCnt = slots,
                            .CurCharNum = ++place,
                            .charInfo = {.charunique = one.unique,
                                         .charJob = one.job,
                                         .charLv = one.level,
                                         .charGender = one.gender,
                                         .name = one.name,
                                         .uDeleteTime = one.deletedAt,
                                         .gName = its ? its->name : "",
                                         .pcIndex = one.model,
                                         .uMakeTime = one.made,
                                         .uSaveTime = one.saved,
                                         .uMapID = one.map,
                                         .uPos = uint32_t(one.x) << 16 | uint32_t(one.y),
                                         .iMainQuestIndex = one.mainQuest}});
  }
}

Character* find(Player& player, Number unique) {
  for (Character& one : player.characters())
    if (one.unique == unique) return &one;
  return nullptr;
}

void signIn(Player& player, const CP_Login& request) {
  constexpr int accepted = 1, maintenance = 102;
  if (player.mood == Mood::Closed) return player.send(SP_Login{.byResult = maintenance});
  player.account = &accountOf(*player.world, userOf(request.token));
  player.send(SP_Login{.byResult = accepted, .dwAccountUID = player.account->id});
  listChannels(player);
}
const OnRequest login(signIn);

const OnRequest ping(+[](Player& player, const CP_Ping& request) { player.send(SP_Ping{._Tick = request._Tick}); });
const OnRequest channels(+[](Player& player, const CP_Get_ServerList&) {
  if (player.account) listChannels(player);
});

const OnRequest leaveQueue(+[](Player& player, const CP_LOGIN_READY_QUEUE&) {
  player.send(SP_LOGIN_READY_QUEUE{.i32Type = 1});
});

// The session's token says whose it is, on which channel, and who is in the world.
std::string sessionToken(Player& player) {
  for (const auto& [user, account] : player.world->accounts)
    if (&account == player.account) return fmt::format("{}/{}/{}", player.channel, player.character, user);
  return {};
}
const OnRequest channel(+[](Player& player, const CP_ChannelSelect& request) {
  constexpr int full = 5, closed = 1;
  if (!player.account) return player.leave();
  if (player.mood == Mood::Full) return player.send(SP_ChannelSelect{.iResult = full});
  if (player.mood == Mood::Closed) return player.send(SP_ChannelSelect{.iResult = closed});
  player.channel = request.channelSelect;
  player.send(SP_JWT{.szJWT = sessionToken(player)});
});

const OnRequest session(+[](Player& player, const CP_CharToken& request) {
  constexpr int accepted = 1, maintenance = 4, full = 5;
  if (player.mood == Mood::Closed) return player.send(SP_CharToken{.iResult = maintenance});
  if (player.mood == Mood::Full) return player.send(SP_CharToken{.iResult = full});
  const std::string token = request.token;
  const size_t first = token.find('/'), second = token.find('/', first + 1);
  if (second == std::string::npos) return player.send(SP_CharToken{.iResult = 0});
  player.leaveWorld();  // whoever he was on this line
  player.account = &accountOf(*player.world, token.substr(second + 1));
  player.channel = std::atoi(token.c_str());
  player.send(SP_CharToken{.iResult = accepted});
  if (request.iType == 0) {
    player.account->inWorld = 0;  // he chooses anew
    return listCharacters(player);
  }
  player.character = player.account->inWorld;
  player.current() ? enterWorld(player, player.character) : listChannels(player);
});

// --- characters

const OnRequest create(+[](Player& player, const CP_CharCreate& request) {
  enum { Create, Delete, KeepAfterAll, ClearAccount = 100 };
  constexpr int nameTaken = 1, noSlot = 2, inGuild = 1;
  if (!player.account) return player.leave();
  Character* const old = find(player, request.iDelUnique);
  int result = 0;
  Number made = 0;
  switch (request.iType) {
    case Create: {
      if (player.world->named(request.Name)) result = nameTaken;
      if (int(player.characters().size()) >= player.account->slots) result = noSlot;
      if (result) break;
      made = player.world->nextUnique();
      const uint32_t now = player.world->time.stamp();
      const int model = std::clamp(request.Job * 2 - 1 + (request.Gender != 0), 1, 10);
      player.characters().push_back({.unique = made,
                                     .name = request.Name,
                                     .job = request.Job,
                                     .gender = request.Gender,
                                     .model = model,
                                     .made = now,
                                     .saved = now});
      break;
    }
    case Delete:
      if (old && guildOf(*player.world, *old)) result = inGuild;
      if (!old || result) break;
      old->deletedAt = player.world->time.stamp(24 * 60 * 60);
      leaveParty(*player.world, old->unique);  // nobody is left with a leader who never comes
      break;
    case KeepAfterAll:
      if (old) old->deletedAt = 0;
      break;
    case ClearAccount: player.account->characters.clear(); break;
  }
  player.send(SP_CharCreate{.iType = request.iType, .iResult = result, .iCharUnique = made});
});

const OnRequest choose(+[](Player& player, const CP_CharSelect& request) {
  if (!player.account) return player.leave();
  const Character* const chosen = find(player, request.dwSelectUnique);
  if (!chosen) return player.send(SP_ERROR_MSG{._i32ErrorNum = 1});
  enterWorld(player, chosen->unique);
});

const OnRequest clock_(+[](Player& player, const CP_TIMESTAMP_REQUEST& request) {
  player.send(SP_TIMESTAMP_REQUEST{.dwTimestamp_client = request.dwTimestamp_client,
                                   .dwTimestamp_server = player.world->time.stamp()});
});

const OnRequest goBack(+[](Player& player, const CP_RETURN_CHARSELECT& request) {
  player.leaveWorld();
  if (player.account) player.account->inWorld = 0;
  player.send(SP_RETURN_CHARSELECT{._i32Type = request._i32Type});
});

struct Certified {
  std::set<uint32_t> accounts;  // by their owners' phones
};
void tellCertified(Player& player) {
  if (player.world->own.of<Certified>().accounts.contains(player.account->id))
    player.send(SP_REQUEST_ACCOUNT_SMS{.i32Result = 1});
}
const OnRequest certify(+[](Player& player, const CP_REQUEST_ACCOUNT_SMS&) {  // the web service has seen his code
  if (!player.account) return player.leave();
  player.world->own.of<Certified>().accounts.insert(player.account->id);
  tellCertified(player);
});
const OnEntry certified(tellCertified, OnEntry::Chosen);

const OnRequest otherSession(+[](Player& player, const CP_DuplicateKill&) { player.send(SP_DuplicateKill{}); });
const OnRequest report(+[](Player&, const CP_ErrorLog&) {});  // nobody waits
}  // namespace
}  // namespace sandbox
