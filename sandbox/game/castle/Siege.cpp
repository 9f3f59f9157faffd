// The war for the castle: its phases, who fights in it, and what comes of it.
#include "sandbox/game/castle/Siege.h"

#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Castles.h"
#include "net/packets/Field.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
using enum SiegePhase;
enum News {
  NoConcern = 0,
  Waits = 1,
  Eve = 2,
  Fought = 3,
  Ended = 4,
  AllFight = 107,
  Defended = 201,
  Taken = 203
};  // as clients know it

const SampleRow& castleRow() { return *row("CastleInfo", Castle::number); }
std::string nameOf(World& world, Number unique) {
  const Guild* const its = guild(world, unique);
  return its ? its->name : "";
}
template <class Tell>
void eachAtWar(World& world, Tell tell) {
  for (Player* const player : world.players)
    if (player->inWorld && guildOf(*player)) tell(*player);
}

void begin(World& world, SiegePhase phase);
void tellMap(Player& player);
void comes(World& world, SiegePhase phase, double in) {
  world.time.after(in, [&world, phase, round = castleOf(world).round] {
    if (castleOf(world).round == round) begin(world, phase);
  });
}
void open(World& world) {  // a new round: others want the castle
  Castle& castle = castleOf(world);
  ++castle.round;
  castle.began = world.time.now();
  castle.declared.clear();
  castle.supporters.clear();
  castle.points.clear();
  constexpr int64_t bid = 50'000;
  for (const Guild* const one : guilds(world))
    if (one->unique != castle.owner && !one->members.empty() && castle.declared.empty())
      castle.declared[one->unique] = bid;
}

void reward(World& world, const Castle& castle) {
  for (Player* const player : world.players) {
    const Side side = player->inWorld ? sideOf(*player) : NoSide;
    if (side == NoSide) continue;
    const bool won = guildOf(*player)->unique == castle.holder || side == Defends;
    const SampleRow* const its = row("CastleRewardInfo", castleRow().number(won ? "winReward" : "loseReward"));
    if (its) giveOrSend(*player, its->number("kind1"), its->number("amount1"));
  }
}
void goHome(Player& player);
void sendHome(World& world) {
  for (Player* const player : world.players)
    if (player->inWorld && player->field && player->field->map == Castle::map)
      player->after(16, [](Player& late) {
        if (late.field && late.field->map == Castle::map) goHome(late);
      });
}

void settle(World& world) {
  Castle& castle = castleOf(world);
  const bool held = castle.holder == castle.owner;
  const Guild* const lord = guild(world, castle.holder);
  const GuildMember* const master = lord ? lord->master() : nullptr;
  reward(world, castle);
  if (held) castle.diamonds += castle.diamondsIfHeld(), castle.coins += castle.coinsIfHeld();
  castle.holds = held ? castle.holds + 1 : 1;
  castle.owner = castle.holder;
  std::vector<std::pair<int, uint32_t>> ranked;
  for (const auto& [guild, points] : castle.points) ranked.emplace_back(points, guild);
  std::sort(ranked.rbegin(), ranked.rend());
  eachAtWar(world, [&](Player& player) {
    size_t rank = 1;
    while (rank <= ranked.size() && ranked[rank - 1].second != guildOf(player)->unique) ++rank;
    player.send(SP_CASTLE_UICON{.iCastleType = held ? Defended : Taken, ._strGuildName = nameOf(world, castle.owner)});
    const SP_VOVADU_CASTLE_BATTLE_END end{
        .i32CastleBattleRanking = rank > ranked.size() ? 0 : int(rank),  // 0: he took no part
        .i32CastleIndex = Castle::number,
        ._wcOwnerClanName = nameOf(world, castle.owner),
        ._wcOwnerCharName = master ? master->name : ""};
    player.after(6, [end](Player& later) { later.send(end); });  // one thing after another
  });
  sendHome(world);
  tear(castle);
}

enum { CastlesPhase = 1, CastlesNews = 3 };  // of the schedule

// Also to who comes in the midst of it.
void tellPhase(Player& player) {
  constexpr uint32_t phases[] = {1, 3, 5, 6, 0, 0, 0};  // as the schedule numbers them
  const Castle& castle = castleOf(*player.world);
  const Timetable& time = player.world->time;
  player.send(SP_CastleSchedules{.uVar = CastlesPhase | phases[size_t(castle.phase) - size_t(Declare)] << 4,
                                 .uVarT = time.stamp(castle.ends(Battle) - time.now())});
}

struct Told {  // how it stands: he hears how it goes on, too
  bool yes = false;
};

// The banner counts down to the battle, and says what either side is to do.
void announce(World& world, SiegePhase phase) {
  enum { Defend = 2, Attack };
  constexpr double countdown = 5;
  const Castle& castle = castleOf(world);
  eachAtWar(world, [&](Player& player) {
    tellPhase(player);
    if (phase != Ready || sideOf(player) == NoSide) return;
    player.after(std::max(0.0, castle.lasts[size_t(Ready) - size_t(Declare)] - countdown), [](Player& later) {
      if (sideOf(later) != NoSide)
        later.send(
            SP_CastleSchedules{.uVar = CastlesNews, .uVarT = uint32_t(sideOf(later) == Defends ? Defend : Attack)});
    });
  });
}

void begin(World& world, SiegePhase phase) {
  Castle& castle = castleOf(world);
  if (phase == Declare) open(world);
  castle.phase = phase;
  if (phase == Ready) castle.holder = castle.owner, castle.rebuiltAt = 0;
  if (phase == Over) settle(world);
  announce(world, phase);
  constexpr double untilAllAreHome = 20;
  phase == Over ? world.time.after(untilAllAreHome, [&world] { tellWar(world); }) : tellWar(world);
  const int next = phase == Settled ? int(Declare) : int(phase) + 1;
  comes(world, SiegePhase(next), castle.lasts[size_t(phase) - size_t(Declare)]);
  if (phase != Battle) return;
  for (const auto& [guild, bid] : castle.declared) castle.points.try_emplace(guild, 0);
  gain(castle, world, castle.holder, 0);  // everybody has his place from the beginning
}

struct Started {
  bool yes = false;
};
struct Away {  // where he came from, and when he may go to another tower
  int map = 1001;
  Cell at{64, 60};
  double warpsAt = 0;
  bool inside = false;
};
constexpr double warpPause = 20;
}  // namespace

Castle& castleOf(World& world) {
  Castle& castle = world.own.of<Castle>();
  forgetDissolved(world, castle.declared);
  if (!guild(world, castle.holder)) castle.holder = guilds(world).front()->unique;
  if (!guild(world, castle.owner)) castle.owner = castle.holder;
  if (!std::exchange(world.own.of<Started>().yes, true)) begin(world, Declare);
  return castle;
}
void hastenSiege(World& world, double minutes) {
  constexpr double parts[] = {0.20, 0.03, 0.07, 0.55, 0.04, 0.08, 0.03};
  Castle& castle = castleOf(world);
  for (size_t i = 0; i < castle.lasts.size(); ++i) castle.lasts[i] = parts[i] * minutes * 60;
  tear(castle);
  begin(world, Declare);
}
void endDeclarations(World& world) {
  Castle& castle = castleOf(world);
  ++castle.round;  // what was to come later doesn't
  castle.began = world.time.now() - (castle.ends(Declared) - castle.began);
  begin(world, Ready);
}
double Castle::ends(SiegePhase which) const {
  double end = began;
  for (size_t i = 0; i <= size_t(which) - size_t(Declare); ++i) end += lasts[i];
  return end;
}

// --- who is on which side

Side sideOf(World& world, Number unique) {
  const Castle& castle = castleOf(world);
  if (unique == 0) return NoSide;
  if (unique == castle.holder || (castle.holder == castle.owner && castle.supporters.contains(unique))) return Defends;
  return unique == castle.owner || castle.declared.contains(unique) ? Attacks : NoSide;
}
Side sideOf(Player& player) {
  const Guild* const its = guildOf(player);
  return its ? sideOf(*player.world, its->unique) : NoSide;
}
bool foes(const Character& one, const Character& other) {
  return one.siegeSide && other.siegeSide && one.siegeSide != other.siegeSide;
}

void gain(Castle& castle, World& world, Number guild, int points) {
  if (!guild || castle.phase != Battle) return;
  castle.points[guild] += points;
  std::vector<std::pair<int, uint32_t>> ranked;
  castle.points.try_emplace(castle.holder, 0);
  for (const auto& [one, its] : castle.points) ranked.emplace_back(its, one);
  std::sort(ranked.rbegin(), ranked.rend());
  SP_VOVADU_MESSAGE_CASTLE_RANK_BROADCAST news{.i32CurrentMasterMunpa = int(castle.holder)};
  for (size_t i = 0; i < std::min(ranked.size(), news.CastleRankInfo.size()); ++i)
    news.CastleRankInfo[i] = {ranked[i].first, int(ranked[i].second), nameOf(world, ranked[i].second)};
  eachAtWar(world, [&](Player& player) { player.send(news); });
}

// Who fells the keep holds it from then on, and defends it against those who did before.
void take(Castle& castle, World& world, Number guild) {
  constexpr int words[] = {2, 0, 1};  // for each side; whoever is on neither has nothing to do
  castle.holder = guild;
  for (Player* const player : castle.field ? castle.field->players() : std::vector<Player*>{})
    player->me().siegeSide = sideOf(*player), tellMap(*player);
  eachAtWar(world, [&](Player& player) {
    const SP_VOVADU_MESSAGE_BROADCAST news{
        .i32CastleIndex = Castle::number,
        .i32Type = words[sideOf(player)],
        .ui32BattleEndTimeStmap = world.time.stamp(castle.ends(Battle) - world.time.now()),
        ._wcOwnerClanName = nameOf(world, guild)};
    player.after(falls, [news](Player& later) { later.send(news); });  // the keep lies in ruins by then
  });
}

// --- what players are told

void tellCastle(Player& player) {
  World& world = *player.world;
  player.me().own.of<Told>().yes = true;
  const Castle& its = castleOf(world);
  const auto at = [&](SiegePhase end) { return world.time.stamp(its.ends(end) - world.time.now()); };
  SP_VOVADU_CASTLE_INFO info{.ui32BattleStartTimeStmap = at(Ready),
                             .ui32BattleEndTimeStmap = at(Battle),
                             .ui32DeclareEndTimeStmap = at(Declare),
                             .ui32BattleReadyTimeStmap = at(Declared),
                             .ui32TariffEndTimeStmap = at(Taxes),
                             .i32CastleDiaTariff = its.diamondTariff,
                             .i32CastleYepjeonTariff = its.coinTariff,
                             .i32CastleBattleType = sideOf(player) == NoSide,
                             .i64CastleDiaBalance = its.diamonds,
                             .i64CastleYepjeonBalance = its.coins,
                             .stSaveData = {._i32CastleIndex = Castle::number, ._eState = int(its.phase)}};
  if (const Guild* const owner = guild(world, its.owner)) {
    info.stSaveData._ui32OwnerClanunique = owner->unique;
    info.stSaveData.stClanSimbol = owner->mark;
    info.stSaveData._wcOwnerClanName = owner->name;
    info.stSaveData._wcOwnerCharName = owner->master() ? owner->master()->name : "";
    info.stSaveData._i32RelayCount = its.holds;
  }
  player.send(info);
  const int news = !guildOf(player)        ? NoConcern
                   : its.phase <= Declared ? Waits
                   : its.phase == Ready    ? Eve
                   : its.phase == Battle   ? Fought
                                           : Ended;
  const double next = its.ends(its.phase == Battle ? Battle : Ready) - world.time.now();
  player.send(SP_CASTLE_UICON{.iCastleType = news, .ui32_StateRemainInSec = uint32_t(std::max(0.0, next))});
  if (news == Fought) player.send(SP_CASTLE_UICON{.iCastleType = AllFight});  // from the beginning
  tellPhase(player);
}
void tellWar(World& world) {
  for (Player* const player : world.players)
    if (player->inWorld && player->me().own.of<Told>().yes) tellCastle(*player);
}

namespace {
const OnEntry entry(+[](Player& player) {
  player.me().own.of<Told>().yes = false;
  if (guildOf(player)) tellCastle(player);
});
const OnRequest about(+[](Player& player, const CP_VOVADU_CASTLE_INFO& asked) {
  if (asked.i32CastleIndex == Castle::number) return tellCastle(player);
  player.send(SP_VOVADU_CASTLE_INFO{.stSaveData = {._i32CastleIndex = asked.i32CastleIndex, ._eState = 1}});
});

uint32_t restOf(Player& player) {  // milliseconds until he may go to another place
  return uint32_t(std::max(0.0, player.me().own.of<Away>().warpsAt - player.world->time.now()) * 1000);
}
Array<int32_t, 4> towersOf(const Castle& castle) {
  Array<int32_t, 4> all;
  for (size_t i = 0; i < 4; ++i) all[i] = towers(castle)[i] * 100;
  return all;
}
void tellMap(Player& player) {
  const Castle& castle = castleOf(*player.world);
  constexpr uint32_t sides[] = {2, 1, 0};  // the gates' word counts from the defenders
  const std::array<int, 3> gate = gates(castle);
  const std::array<int, 4> beast = beasts(castle);
  SP_CASTLE_WORLDMAPINFO map{.iMapIndex = Castle::map, .ui32CastleGate = sides[sideOf(player)]};
  for (size_t i = 0; i < 3; ++i) map.ui32CastleGate |= uint32_t(gate[i]) << (2 + 8 * i);
  for (size_t i = 0; i < 4; ++i) {
    map.ui32CastleSinmul |= uint32_t(beast[i]) << (8 * i);
    const Character* const who = player.world->character(castle.blessed[i]);
    map.SinmulBuffInfos[i] = {
        .charunique = castle.blessed[i], .name = who ? who->name : "", .SinmulBuffNumber = int(i) + 1};
  }
  map._ui32WarpLimitTick = restOf(player) / 1000;
  player.send(map);
}
SP_VOVADU_CASTLE_BATTLEMAP battle(Player& player, int type, int result = Fine) {
  World& world = *player.world;
  const Castle& castle = castleOf(world);
  const auto at = [&](double when) { return world.time.stamp(when - world.time.now()); };
  return {.i32Result = result,
          .i32Type = type,
          .i32CastleIndex = Castle::number,
          .ui32BattleStartTimeStmap = at(castle.ends(Ready)),
          .ui32BattleEndTimeStmap = at(castle.ends(Battle)),
          .i32CastWarpCoolTime = int(restOf(player)),
          .ui32CastleTopDestroyTime = castle.rebuiltAt > world.time.now() ? at(castle.rebuiltAt) : 0,
          .byDoorNpcHPpercent = towersOf(castle)};
}

enum Way { Enter, Tower, Leave };

bool isOpen(const Castle& castle) { return castle.phase == Ready || castle.phase == Battle; }
bool isInside(Player& player) { return player.field && player.field->map == Castle::map; }
void come(Player& player, int point) {
  Away& away = player.me().own.of<Away>();
  if (!isInside(player)) away.map = player.me().map, away.at = {player.me().x, player.me().y};
  away.warpsAt = player.world->time.now() + warpPause;
  player.me().siegeSide = sideOf(player);  // he knows his friends from the first moment on
  player.after(0.2, [point](Player& later) { later.enterMap(Castle::map, placeFor(later, point)); });
}
void goHome(Player& player) {
  const Away away = player.me().own.of<Away>();
  player.send(battle(player, Leave));
  player.after(0.2, [away](Player& later) { later.enterMap(away.map, away.at); });
}

const OnRequest battleMap(+[](Player& player, const CP_VOVADU_CASTLE_BATTLEMAP& asked) {
  const Castle& castle = castleOf(*player.world);
  const bool inside = isInside(player);
  bool may = asked.i32CastleIndex == Castle::number && player.me().hp > 0;
  if (asked.i32Type == Enter) may = may && isOpen(castle) && !inside && sideOf(player) != NoSide;
  if (asked.i32Type == Tower)
    may = may && inside && restOf(player) == 0 && asked.i32WarpIndex >= 1 && asked.i32WarpIndex <= 4 &&
          (towers(castle)[size_t(asked.i32WarpIndex) - 1] > 0) == (sideOf(player) == Defends);
  if (asked.i32Type == Leave) may = may && inside;
  if (asked.i32Type < Enter || asked.i32Type > Leave) may = false;
  if (may && asked.i32Type == Leave) return goHome(player);
  if (may) come(player, asked.i32Type == Tower ? asked.i32WarpIndex : 0);
  player.send(battle(player, asked.i32Type, may ? Fine : guildOf(player) ? NotNow : noGuild));
});

const OnRequest battlefield(+[](Player& player, const CP_CASTLE_WORLDMAPINFO&) { tellMap(player); });
const OnRequest holder(+[](Player& player, const CP_CASTLE_WORLDMAPINFO_POS& asked) {
  const Castle& castle = castleOf(*player.world);
  const size_t beast = size_t(asked.i32_Unique);
  const Character* const who = beast < 4 ? player.world->character(castle.blessed[beast]) : nullptr;
  if (who)
    player.send(SP_CASTLE_WORLDMAP_POS{
        .Unique = uint32_t(beast), ._poition = uint32_t(who->x | who->y << 10), ._mapIndex = uint32_t(who->map)});
});

// --- in the midst of it

void tellBattleTo(Player& player) {
  const Castle& castle = castleOf(*player.world);
  const std::array<int, 3> gate = gates(castle);
  const std::array<int, 4> beast = beasts(castle);
  const double next = castle.ends(castle.phase == Battle ? Battle : Ready) - player.world->time.now();
  SP_CASTLE_LIVE live{._i32RemainSec = int(std::max(0.0, next))};
  for (size_t i = 0; i < 3; ++i) live._ui32GateAndTowerHpPer |= uint32_t(gate[i]) << (8 * i);
  for (size_t i = 0; i < 4; ++i) live._ui32SinmulHpPer |= uint32_t(beast[i]) << (8 * i);
  Line16<21>* const names[] = {&live._wcSinmulCharacterName_1, &live._wcSinmulCharacterName_2,
                               &live._wcSinmulCharacterName_3, &live._wcSinmulCharacterName_4};
  for (size_t i = 0; i < 4; ++i)
    if (const Character* const who = player.world->character(castle.blessed[i])) *names[i] = who->name;
  player.send(live);
  player.send(SP_VOVADU_CASTLE_NPC_HP_BROADCAST{.byDoorNpcHPpercent = towersOf(castle)});
}

const OnDeed arrives(+[](Player& player, GoalType deed, int map, int) {
  if (deed != GoalType::Move) return;
  Character& me = player.me();
  Away& away = me.own.of<Away>();
  Castle& castle = castleOf(*player.world);
  const bool inside = map == Castle::map;
  me.siegeSide = inside ? sideOf(player) : NoSide;
  if (!inside && std::exchange(away.inside, false)) return player.send(battle(player, 2));  // however he left
  if (!inside) return;
  away.inside = true;
  if (!isOpen(castle)) return sendHome(*player.world);
  if (!castle.field) build(castle, *player.field);
  player.send(battle(player, 0));
  tellMap(player);
  tellBattleTo(player);
  if (castle.phase == Battle) player.send(SP_CASTLE_UICON{.iCastleType = AllFight});
  gain(castle, *player.world, guildOf(player) ? guildOf(player)->unique : Number(), 0);
});
}  // namespace

void leavesWar(Player& player) {
  player.me().own.of<Told>().yes = false;  // as if he had never heard of it
  player.send(SP_VOVADU_CASTLE_INFO{});
  player.send(SP_CASTLE_UICON{});
  if (isInside(player)) goHome(player);
}

void tellBattle(Castle& castle) {
  if (!castle.field) return;
  for (Player* const player : castle.field->players()) tellBattleTo(*player);
}

// --- warps of the siege's own screen

namespace {
enum Act { WarpIn = 20, Escape = 21, Rise = 22 };
}
int warpInSiege(Player& player, int act, int point) {
  enum { WrongTime = 1, NoPart = 2, IsThere = 3, Rests = 4, CantNow = 1004 };
  const Castle& castle = castleOf(*player.world);
  const bool inside = isInside(player), defends = sideOf(player) == Defends;
  if (act == Escape) return inside && player.me().hp > 0 ? goHome(player), Fine : int(CantNow);
  if (!isOpen(castle)) return WrongTime;
  if (sideOf(player) == NoSide) return NoPart;
  if (restOf(player)) return Rests;
  if (act == Rise) {  // who attacks comes back from one of the camps
    if (!inside || player.me().hp > 0) return CantNow;
    Character& me = player.me();
    me.hp = maxHp(me);
    me.mp = maxMp(me);
    player.send(SP_UpdateMyHP_MP_PC{.iType = -1, .iCurHP = int(me.hp), .iCurMP = int(me.mp)});
  } else if (player.me().hp <= 0) {
    return CantNow;
  } else if (inside && !defends) {
    return IsThere;
  }
  come(player, inside || !defends ? point : 0);
  return Fine;
}

}  // namespace sandbox
