// What guilds are to each other.
#include "sandbox/game/Goods.h"
#include "sandbox/game/guild/Guild.h"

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
enum Step { Ask = 1, Accept, Refuse, Break, Declare = 10, EndEnmity, TakeBack, Asked };

SP_Munpa_Alliance newsOf(const Guild& other, int step) {
  const MunpaList_Simple about = packed(other);
  return {.iType = step,
          .uTargetUnique = about.uMUnique,
          .name = about.name,
          .masterName = about.masterName,
          .IDisposition = about.markIDX};
}
// All of a guild learn how another one stands to them; its officers read of it.
void tell(World& world, const Guild& its, const Guild& other, int step, const Player* but = nullptr) {
  SP_Munpa_Alliance news = newsOf(other, step);
  for (const auto& [unique, member] : its.members) {
    Player* const player = world.playerOf(unique);
    if (!player || !player->inWorld || player == but) continue;
    news.broadcast = !leads(*player);
    player->send(news);
  }
}
void ally(World& world, Guild& one, Guild& other) {
  one.allies.insert(other.unique), other.allies.insert(one.unique);
  one.askedByUs.erase(other.unique), other.asksUs.erase(one.unique);
  one.asksUs.erase(other.unique), other.askedByUs.erase(one.unique);
  note(world, one, GuildEvent::Allied, other.name);
  note(world, other, GuildEvent::Allied, one.name);
}
void answerAsks(World& world, uint32_t asking, uint32_t asked) {  // the operator's own guilds are friendly
  Guild *const one = guild(world, asking), *const other = guild(world, asked);
  if (!one || !other || !one->askedByUs.count(asked)) return;
  ally(world, *one, *other);
  tell(world, *one, *other, Accept);
}

const OnRequest alliance(+[](Player& player, const CP_Munpa_Alliance& asked) {
  constexpr int unknown = 360, already = 359;
  World& world = *player.world;
  Guild *const its = guildOf(player), *other = guild(world, asked.uTargetUnique);
  if (!asked.strName.empty())
    for (Guild* one : guilds(world))
      if (one->name == asked.strName.str()) other = one;
  const auto refuse = [&](int why) {
    SP_Munpa_Alliance news = other ? newsOf(*other, asked.iType) : SP_Munpa_Alliance{.iType = asked.iType};
    news.iResult = why;
    player.send(news);
  };
  if (!its || !other || other == its) return refuse(unknown);
  if (!leads(player)) return refuse(noRight);
  const Number us = its->unique, them = other->unique;
  int theirs = asked.iType;  // what it is to the others; 0: they don't hear of it
  switch (asked.iType) {
    case Ask:
      if (its->allies.count(them) || its->enemies.count(them)) return refuse(already);
      its->askedByUs.insert(them);
      other->asksUs.insert(us);
      theirs = Asked;
      if (isKept(world, *other)) world.time.after(3, [&world, us, them] { answerAsks(world, us, them); });
      break;
    case Accept:
      if (!its->asksUs.count(them)) return refuse(noRequest);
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
      if (its->allies.count(them)) return refuse(already);
      if (its->enemies.insert(them).second) note(world, *its, GuildEvent::Enemies, other->name);
      theirs = 0;
      break;
    case EndEnmity:
      if (its->enemies.erase(them)) note(world, *its, GuildEvent::Reconciled, other->name);
      theirs = 0;
      break;
    default: return refuse(NotNow);
  }
  player.send(newsOf(*other, asked.iType));
  tell(world, *its, *other, asked.iType, &player);
  if (theirs) tell(world, *other, *its, theirs);
});
const OnEntry isThere(tellAlliances);
}  // namespace

void endRelations(World& world, const Guild& gone) {
  for (Guild* const one : guilds(world)) {
    if (one->allies.erase(gone.unique))
      note(world, *one, GuildEvent::Broken, gone.name), tell(world, *one, gone, Break);
    if (one->enemies.erase(gone.unique)) tell(world, *one, gone, EndEnmity);
    if (one->asksUs.erase(gone.unique) + one->askedByUs.erase(gone.unique)) tell(world, *one, gone, TakeBack);
  }
}
void tellAlliances(Player& player) {
  Guild* const its = guildOf(player);
  if (!its) return;
  SP_Munpa_AllianceInfo all;
  const auto fill = [&](auto& seats, size_t& place, const std::set<Number>& guilds, int type) {
    for (const Number unique : guilds)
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

}  // namespace sandbox
