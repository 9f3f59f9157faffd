// What guilds are to each other.
#include "sandbox/game/Goods.h"
#include "sandbox/game/Guild.h"

namespace sandbox {
namespace {
MunpaList_Simple packed(const Guild& its, int type = 0) {
  const GuildMember* const master = its.master();
  return {.uMUnique = its.unique,
          .name = its.name,
          .masterName = master ? master->name : "",
          .markIDX = its.mark,
          .i32Type = type};
}
void tellAlliances(Player& player) {
  Guild* const its = guildOf(player);
  if (!its) return;
  SP_Munpa_AllianceInfo all;
  const auto fill = [&](auto& seats, size_t& place, const std::set<uint32_t>& guilds, int type) {
    for (const uint32_t unique : guilds)
      if (const Guild* const one = guild(*player.world, unique); one && place < seats.size())
        seats[place++] = packed(*one, type);
  };
  size_t allies = 0, enemies = 0, requests = 0;
  fill(all.MunpaList_Alliance, allies, its->allies, 0);
  fill(all.MunpaList_Enemy, enemies, its->enemies, 0);
  fill(all.MunpaList_Request, requests, its->askedByUs, 0);
  fill(all.MunpaList_Request, requests, its->asksUs, 1);
  player.send(all);
}
void ally(World& world, Guild& one, Guild& other) {
  one.allies.insert(other.unique), other.allies.insert(one.unique);
  note(world, one, GuildEvent::Allied, other.name);
  note(world, other, GuildEvent::Allied, one.name);
}
const OnRequest alliance(+[](Player& player, const CP_Munpa_Alliance& asked) {
  enum { Ask = 1, Accept, Refuse, Break, Declare = 10, EndEnmity, TakeBack };
  constexpr int unknown = 360, already = 359;
  World& world = *player.world;
  Guild *const its = guildOf(player), *other = guild(world, asked.uTargetUnique);
  if (!asked.strName.empty())
    for (Guild* one : guilds(world))
      if (one->name == asked.strName.str()) other = one;
  const auto reply = [&](int type, int result = 0) {
    SP_Munpa_Alliance news{.iResult = result, .iType = type};
    if (other) {
      const MunpaList_Simple about = packed(*other);
      news.uTargetUnique = about.uMUnique, news.name = about.name, news.masterName = about.masterName;
      news.IDisposition = about.markIDX;
    }
    player.send(news);
  };
  if (!its || !other || other == its) return reply(asked.iType, unknown);
  if (!leads(player)) return reply(asked.iType, noRight);
  const uint32_t us = its->unique, them = other->unique;
  switch (asked.iType) {
    case Ask:
      if (its->allies.count(them) || its->enemies.count(them)) return reply(Ask, already);
      its->askedByUs.insert(them);
      other->asksUs.insert(us);
      reply(Ask);
      return player.after(3, [us, them](Player& late) {  // the operator's own are friendly
        Guild *const mine = guild(*late.world, us), *friendly = guild(*late.world, them);
        if (!mine || !friendly || !mine->askedByUs.erase(them)) return;
        friendly->asksUs.erase(us);
        ally(*late.world, *mine, *friendly);
        const MunpaList_Simple about = packed(*friendly);
        late.send(SP_Munpa_Alliance{.iType = Accept,
                                    .uTargetUnique = them,
                                    .name = about.name,
                                    .masterName = about.masterName,
                                    .IDisposition = about.markIDX});
      });
    case Accept:
      if (!its->asksUs.erase(them)) return reply(Accept, noRequest);
      other->askedByUs.erase(us);
      ally(world, *its, *other);
      break;
    case Refuse: its->asksUs.erase(them), other->askedByUs.erase(us); break;
    case TakeBack: its->askedByUs.erase(them), other->asksUs.erase(us); break;
    case Break:
      if (!its->allies.erase(them)) break;
      other->allies.erase(us);
      note(world, *its, GuildEvent::Broken, other->name);
      note(world, *other, GuildEvent::Broken, its->name);
      break;
    case Declare:
      if (its->allies.count(them)) return reply(Declare, already);
      if (its->enemies.insert(them).second) note(world, *its, GuildEvent::Enemies, other->name);
      break;
    case EndEnmity:
      if (its->enemies.erase(them)) note(world, *its, GuildEvent::Reconciled, other->name);
      break;
    default: return reply(asked.iType, NotNow);
  }
  reply(asked.iType);
});
const OnEntry isThere(+[](Player& player) { tellAlliances(player); });
}  // namespace
}  // namespace sandbox
