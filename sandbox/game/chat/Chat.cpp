// What players say.
#include "net/packets/Social.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/friends/Friends.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/party/Companions.h"

namespace sandbox {
namespace {
enum Channel { Normal, ServerWide, Region, OfGuild, Everywhere, Party, Whisper, OfSystem };

struct Partner {
  Number unique = 0;  // whom the next whispers are for
};

uint32_t detail(int channel, const Character& speaker, bool received = false) {
  return uint32_t(channel) | uint32_t(speaker.model & 0xFF) << 4 | uint32_t(received) << 16;
}

bool reaches(Player& speaker, int channel, Player& other) {
  switch (channel) {
    case Normal: return other.sees.count(speaker.character);
    case Region: return other.field == speaker.field;
    case Party: return together(*speaker.world, speaker.character, other.character);
    case OfGuild: return inOneGuild(speaker.me(), other.me());
    default: return true;
  }
}
// Who hears a channel, the speaker among them.
std::vector<Player*> listeners(Player& speaker, int channel) {
  std::vector<Player*> all;
  for (Player* const player : speaker.world->players) {
    if (!player->field || player->channel != speaker.channel || hasBlocked(player->me(), speaker.me())) continue;
    if (player == &speaker || reaches(speaker, channel, *player)) all.push_back(player);
  }
  return all;
}

// Who has left his party or guild may still have its channel chosen.
bool hasNobody(Player& player, int channel) {
  const char* const text = channel == Party && !together(*player.world, player.character, player.character)
                               ? "무리에 들어야 말할 수 있습니다."
                           : channel == OfGuild && !player.me().guild ? "문파에 들어야 말할 수 있습니다."
                                                                      : nullptr;
  if (text) player.send(SP_Chat{.uDetail = OfSystem, .Name = "시스템", .Msg = text});
  return text;
}

SP_Chat line(const Character& speaker, int channel, const std::string& text, bool received = false) {
  return {
      .uDetail = detail(channel, speaker, received), .uFieldUnique = speaker.unique, .Name = speaker.name, .Msg = text};
}

// Companions answer whoever talks to them.
void reply(Player& player, int channel, const Companion& its, const std::string& said) {
  const std::string about = said.find('?') != said.npos      ? "글쎄요. 강윤 나리라면 아실 거예요."
                            : its.leader == player.character ? "네, 같이 가요!"
                                                             : said + "? 저도 그렇게 생각해요.";
  player.after(1, [channel, about, unique = its.who.unique](Player& later) {
    if (const Companion* const still = companion(*later.world, unique); still && !hasBlocked(later.me(), still->who))
      later.send(line(still->who, channel, about, channel == Whisper));
  });
}

template <class Line>  // words alone, or with an item
void whisper(Player& player, Line said) {
  constexpr uint32_t toNobody = 1 << 20, toBlocked = 1 << 21;
  World& world = *player.world;
  const Number unique = player.me().own.of<Partner>().unique;
  const Character* const partner = world.character(unique);
  Player* const other = world.playerOf(unique);
  Companion* const its = companion(world, unique);
  if (!partner || !isHere(world, unique)) return player.send(SP_Chat{.uDetail = said.uDetail | toNobody});
  if (hasBlocked(player.me(), *partner)) return player.send(SP_Chat{.uDetail = said.uDetail | toBlocked});
  if (other && !hasBlocked(other->me(), player.me())) {
    said.uDetail |= 1 << 16;
    other->send(said);
  }
  said.uDetail &= ~(1u << 16);
  said.Name = partner->name;  // the speaker reads whom he told it
  player.send(said);
  if (its) reply(player, Whisper, *its, said.Msg);
}

const OnRequest say(+[](Player& player, const CP_Chat& asked) {
  const Character& me = player.me();
  if (asked.Msg.empty() || asked.iType < Normal || asked.iType > Whisper || hasNobody(player, asked.iType)) return;
  SP_Chat said = line(me, asked.iType, asked.Msg);
  said.uTime = player.world->time.stamp();
  said._ui32Position = asked._ui32Position;
  said._ui32MapIndex = asked._ui32MapIndex;
  if (asked.iType == Whisper) return whisper(player, said);
  for (Player* const one : listeners(player, asked.iType)) one->send(said);
  if (asked.iType == Region || !player.body()) return;
  for (const auto& its : player.world->companions) {
    const Person* const body = player.field->find<Person>(its->who.unique);
    const bool hears = asked.iType == Party     ? its->leader == me.unique
                       : asked.iType == OfGuild ? inOneGuild(its->who, me)
                                                : body && distance(body->at, player.body()->at) < 5;
    if (hears && !its->away) return reply(player, asked.iType, *its, asked.Msg);
  }
});
const OnRequest showItem(+[](Player& player, const CP_CHAT_ITEM& asked) {
  const Character& me = player.me();
  const SP_CHAT_ITEM shown{.uDetail = detail(asked.iType, me),
                           .uFieldUnique = me.unique,
                           .uTime = player.world->time.stamp(),
                           .Name = me.name,
                           .Msg = asked.Msg,
                           .stLinkedItem = asked.stLinkedItem};
  if (asked.iType == Whisper) return whisper(player, shown);
  if (hasNobody(player, asked.iType)) return;
  for (Player* const one : listeners(player, asked.iType)) one->send(shown);
});
const OnRequest findPartner(+[](Player& player, const CP_Chat_Whisper& asked) {
  const Character* const partner = player.world->named(asked.name);
  player.me().own.of<Partner>().unique = partner ? partner->unique : Number();
  player.send(
      SP_Chat_Whisper{.iResult = partner ? Fine : NobodyThere, .charUnique = partner ? partner->unique : Number()});
});
const OnRequest findSomebody(+[](Player& player, const CP_FindUser& asked) {
  const Character* const who = player.world->named(asked.name);
  player.send(SP_FindUser{.iResult = who ? Fine : NobodyThere,
                          .uFieldUnique = who ? who->unique : Number(),
                          .charunique = who ? who->unique : Number()});
});
const OnRequest goThere(+[](Player& player, const CP_CHAT_WARP& asked) {
  constexpr int silver = 1, price = 100;
  const int map = int(asked._ui32MapIndex);
  const int result = player.me().hp <= 0 || !isOpenCountry(map) ? NotNow
                     : pay(player, silver, price)               ? Fine
                                                                : NotEnough;
  player.send(SP_CHAT_WARP{._i32Result = result});
  if (result == Fine) player.enterMap(map, unpacked(asked._ui32Position));
});
const OnRequest notice(+[](Player& player, const CP_Chat_Notice& asked) {
  for (Player* const one : player.world->players) one->send(SP_Chat_Notice{.Msg = asked.Msg});
});
const OnRequest announce(+[](Player& player, const CP_Chat_System& asked) {
  constexpr int enchanted = 3, transcended = 17;
  SP_Chat_System news{
      .iSystemType = asked.iSystemType, .uIndex = asked.iIndex, .uVar1 = uint32_t(asked.iUp), .name = player.me().name};
  if (asked.iSystemType == enchanted || asked.iSystemType == transcended) {
    const Item* const item = ownedByHalf(player.me(), uint32_t(asked.iIndex));  // others know it by its kind
    if (!item) return;
    news.uIndex = item->index;
    news.uVar2 = item->bound;
  }
  for (Player* const one : player.world->players)
    if (one->field) one->send(news);
});
}  // namespace
}  // namespace sandbox
