// What guilds do about the castle: who wants it, who helps whom, what it takes, and who gets that.
#include "net/packets/Castles.h"

#include "data/quests/TextData_QuestInfo.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/castle/Siege.h"

namespace sandbox {
namespace {
constexpr int notTheMaster = 167, unitPrice = 1000, mostUnits = 100;
constexpr int64_t lowestBid = 10'000'000;

bool rules(Player& player, int number = Castle::number) {
  const Guild* const its = guildOf(player);
  return number == Castle::number && its && its->unique == castleOf(*player.world).owner && leads(player);
}
bool isCalm(const Castle& castle) { return castle.phase != SiegePhase::Ready && castle.phase != SiegePhase::Battle; }

// How much of the treasury goes to whom.
enum class Share { Members, Master, TheGuild };
int payOut(Player& player, int64_t coins, int64_t diamonds, Share to) {
  using enum Share;
  Castle& castle = castleOf(*player.world);
  if (!rules(player)) return notTheMaster;
  if (coins < 0 || diamonds < 0 || coins > castle.coins || diamonds > castle.diamonds) return NoMoney;
  Guild& its = *guildOf(player);
  const auto members = int64_t(its.members.size());
  if (to == Members) coins -= coins % members, diamonds -= diamonds % members;  // what can't be shared stays there
  if (coins + diamonds < 1) return NoMoney;
  castle.coins -= coins, castle.diamonds -= diamonds;
  castle.coinsShared += coins, castle.diamondsShared += diamonds;
  if (to == TheGuild) its.coins += coins, its.diamonds += int(diamonds), tellGuild(player);
  for (const auto& [unique, member] : its.members) {
    if (to == Members) enrich(*player.world, unique, coins / members, diamonds / members);
    if (to == Master && member.rank == 1) enrich(*player.world, unique, coins, diamonds);
  }
  return Fine;
}

// --- the guild's own page

const OnRequest ours(+[](Player& player, const CP_MUNPA_CASTLE_INFO&) {
  const Guild* const its = guildOf(player);
  const Castle& castle = castleOf(*player.world);
  if (!its || castle.owner != its->unique) return player.send(SP_MUNPA_CASTLE_INFO{});
  const GuildMember* const master = its->master();
  player.send(SP_MUNPA_CASTLE_INFO{
      .ui32BattleStartTimeStmap = player.world->time.stamp(castle.ends(SiegePhase::Ready) - player.world->time.now()),
      .i64CastleDiaBalance = castle.diamonds,
      .i64CastleYepjeonBalance = castle.coins,
      .i32CastleDiaTariff = castle.diamondTariff,
      .i32CastleYepjeonTariff = castle.coinTariff,
      .i32TempCastleDiaTariff = castle.diamondTariff,
      .i32TempCastleYepjeonTariff = castle.coinTariff,
      .i64UseDiaBalance = castle.diamondsShared,
      .i64UseYepjeonBalance = castle.coinsShared,
      .stSaveData = {._i32CastleIndex = Castle::number,
                     ._ui32OwnerClanunique = its->unique,
                     .stClanSimbol = its->mark,
                     ._wcOwnerClanName = its->name,
                     ._wcOwnerCharName = master ? master->name : "",
                     ._i32RelayCount = castle.holds,
                     ._eState = int(castle.phase)}});
});
const OnRequest tariff(+[](Player& player, const CP_MUNPA_SETTING_CASTLE_TARIFF& asked) {
  Castle& castle = castleOf(*player.world);
  const bool can = rules(player, asked.i32CastleIndex);
  if (can) (asked.i32Type == 0 ? castle.diamondTariff : castle.coinTariff) = asked.i32Value;
  player.send(SP_MUNPA_SETTING_CASTLE_TARIFF{.i32Reuslt = can ? 0 : notTheMaster});
});
const OnRequest distribution(+[](Player& player, const CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION& asked) {
  constexpr int masterOnly = 0;
  const Castle& its = castleOf(*player.world);
  player.send(SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION{
      .i32Reuslt =
          rules(player, asked.i32CastleIndex)
              ? payOut(player, its.coins, its.diamonds, asked.i32Type == masterOnly ? Share::Master : Share::Members)
              : notTheMaster});
});
void tellRates(Player& player) {
  constexpr uint32_t ofWorld = 5;
  const Castle& its = castleOf(*player.world);
  player.send(SP_Tax{.uiTax = uint32_t(its.marketTax) | uint32_t(its.shopTax) << 8 | uint32_t(its.trainingTax) << 16 |
                              ofWorld << 24});
}
const OnRequest rates(+[](Player& player, const CP_Tax&) { tellRates(player); });
const OnRequest taxes(+[](Player& player, const CP_Castle_Tax_UI&) {
  const Castle& its = castleOf(*player.world);
  const Guild* const guild = guildOf(player);
  const bool mine = guild && guild->unique == its.owner;
  player.send(SP_Castle_Tax_UI{._i32Owner = mine && leads(player),
                               ._i32TradingTax = its.marketTax,
                               ._i32RegionTax = its.shopTax,
                               ._i32UsableGoldTax = its.diamonds,
                               ._i32UsableMoneyTax = its.coins,
                               ._i64DefenceRewardGold = its.diamondsIfHeld(),
                               ._i64DefenceRewardMoney = its.coinsIfHeld(),
                               ._i32GuildMembers = mine ? int(guild->members.size()) : 0});
  tellRates(player);  // the training's isn't among them
});

// --- declarations on the castle's screen

int declare(Player& player, int number, int64_t coins, int64_t least, int64_t most) {
  Guild* const its = guildOf(player);
  Castle& castle = castleOf(*player.world);
  if (!its || !leads(player) || number != Castle::number || its->unique == castle.owner) return notTheMaster;
  if (castle.phase != SiegePhase::Declare) return NotNow;
  if (coins < least || coins > most || coins > its->coins) return NoMoney;
  its->coins -= coins;
  castle.declared[its->unique] += coins;
  return Fine;
}
void listDeclarations(Player& player) {
  const Castle& its = castleOf(*player.world);
  const auto line = [&](Number unique, int64_t coins) {
    const Guild* const who = guild(*player.world, unique);
    if (!who) return stDeclareInfo{};
    const GuildMember* const master = who->master();
    return stDeclareInfo{._ui32Clanunique = unique,
                         ._stSimbolIndex = who->mark,
                         ._i64DeclareCost = coins,
                         ._wcMasterName = master ? master->name : "",
                         ._wcClanName = who->name};
  };
  std::vector<std::pair<int64_t, uint32_t>> ranked;
  for (const auto& [unique, coins] : its.declared) ranked.emplace_back(coins, unique);
  std::sort(ranked.rbegin(), ranked.rend());
  SP_VOVADU_CASTLE_DECLARE_LIST list{.bEnd = true};
  if (const Guild* const mine = guildOf(player); mine && its.declared.contains(mine->unique))
    list.stDeclareInfo[0] = line(mine->unique, its.declared.at(mine->unique));
  for (size_t i = 0; i < ranked.size() && i + 1 < list.stDeclareInfo.size(); ++i)
    list.stDeclareInfo[i + 1] = line(ranked[i].second, ranked[i].first);
  player.send(list);
}
const OnRequest declarations(+[](Player& player, const CP_VOVADU_CASTLE_DECLARE_LIST& asked) {
  if (asked.I32UIType != 0) listDeclarations(player);
});
const OnRequest mayDeclare(+[](Player& player, const CP_VOVADU_CASTLE_DECLARE_UI& asked) {
  const Guild* const its = guildOf(player);
  const bool can =
      asked.i32CastleIndex == Castle::number && leads(player) && its->unique != castleOf(*player.world).owner;
  player.send(SP_VOVADU_CASTLE_DECLARE_UI{
      .i32CurretDeclareCnt = mostUnits, .i32MaxDeclareCnt = mostUnits, .i32Result = can ? 0 : notTheMaster});
});
const OnRequest proclaim(+[](Player& player, const CP_VOVADU_CASTLE_DECLARE& asked) {
  const int result = declare(player, asked.i32CastleIndex, asked.i32DeclareCost, unitPrice, unitPrice * mostUnits);
  const Guild* const its = guildOf(player);
  player.send(SP_VOVADU_CASTLE_DECLARE{.i32Result = result, .i64MunpaCoin = its ? its->coins : 0});
  if (result == Fine) tellCastle(player), listDeclarations(player);
});

// --- the siege's screen

uint32_t standingOf(Player& player) {
  enum { Defence = 1, Attack = 2, None = 3, Declared = 4 };
  const Guild* const its = guildOf(player);
  const Castle& castle = castleOf(*player.world);
  if (!its) return None;
  if (its->unique == castle.owner) return leads(player) ? Defence : None;
  if (leads(player)) return Attack;
  return castle.declared.contains(its->unique) ? Declared : None;
}
DateTime_4725kD dateOf(uint32_t stamp) {  // as people in Korea read it
  const std::time_t there = std::time_t(stamp) + 9 * 3600;
  const std::tm date = *std::gmtime(&there);
  return {int16_t(date.tm_year + 1900), int16_t(date.tm_mon + 1), int16_t(date.tm_mday),
          int16_t(date.tm_hour),        int16_t(date.tm_min),     int16_t(date.tm_sec)};
}
const OnRequest castle(+[](Player& player, const CP_CastleInfo&) {
  World& world = *player.world;
  const Castle& its = castleOf(world);
  using enum SiegePhase;
  const double begins = its.ends(Ready) - world.time.now(),
               nextOne = begins + (its.phase > Battle ? its.ends(Settled) - its.began : 0);
  SP_CastleInfo reply{._CastleInfo = {._iCastleIndex = Castle::number,
                                      ._iCastleType = 1,
                                      ._iTradeTax = its.shopTax,
                                      ._iRegionTax = its.marketTax,
                                      ._iTrainingCenterTax = its.trainingTax,
                                      ._iWinRewardGold = int(its.diamondsIfHeld()),
                                      ._iWinRewardMoney = its.coinsIfHeld(),
                                      ._iContinueConquer = its.holds,
                                      ._ui32RemainBattleSecond = uint32_t(std::max(0.0, begins)),
                                      ._i32DeclareCount = int(its.declared.size()),
                                      ._ui32DeclareInfo = standingOf(player),
                                      ._i32DefenceTradeTax = its.shopTax,
                                      ._i32DefenceRegionTax = its.marketTax,
                                      ._stServerTime = dateOf(world.time.stamp(nextOne))}};
  if (const Guild* const owner = guild(world, its.owner)) {
    reply._CastleInfo._ui32GuildUnique = owner->unique;
    reply._CastleInfo._iGuildSymbolindex = owner->mark;
    reply._CastleInfo._strGuildName = owner->name;
    reply._CastleInfo._strOwnerCharName = owner->master() ? owner->master()->name : "";
  }
  const Guild* const mine = guildOf(player);
  reply._i64GuildMoney = mine ? mine->coins : 0;
  reply._i32CastleEnterType = mine && mine->unique == its.owner;
  if (mine) tellGuild(player);
  player.send(reply);
});
const OnRequest declared(+[](Player& player, const CP_CastleInfo_Declare_Info&) {
  const Castle& its = castleOf(*player.world);
  for (const auto& [unique, coins] : its.declared) {
    const Guild* const who = guild(*player.world, unique);
    if (who)
      player.send(SP_CASTLE_DECLARE_INFO{._ui32BangPaUnique = unique,
                                         ._i32SymbolsIndex = who->mark,
                                         ._i64DeclareCost = coins,
                                         ._stMasterName = who->master() ? who->master()->name : "",
                                         ._stGuildName = who->name});
  }
  if (its.declared.empty()) player.send(SP_CASTLE_DECLARE_INFO{});  // so that nobody waits
});

void listAllies(Player& player) {
  enum { CanAsk, Asked };
  const Castle& its = castleOf(*player.world);
  SP_CASTLE_ALLIANCE_LIST list;
  size_t place = 0;
  for (const Guild* const one : guilds(*player.world))
    if (one->unique != its.owner && !its.declared.contains(one->unique) && place < list._stCastleAllanceInfo.size())
      list._stCastleAllanceInfo[place++] = {one->unique, one->name, one->master() ? one->master()->name : "",
                                            one->mark._i32SymbolIndex,
                                            its.supporters.contains(one->unique) ? Asked : CanAsk};
  player.send(list);
}
void listMembers(Player& player, Number unique) {
  SP_CASTLE_ALLIANCE_DETAIL list{._ui32GuildUnique = unique};
  size_t place = 0;
  if (const Guild* const its = guild(*player.world, unique))
    for (const auto& [who, member] : its->members)
      if (place < list.MunpaMemberList.size())
        list.MunpaMemberList[place++] = {who, member.name, uint32_t(member.job) << 4 | uint32_t(member.model) << 10,
                                         1 + member.rank, uint32_t(member.given)};
  player.send(list);
}
int askSupport(Player& player, Number unique) {
  enum { AskedAlready = 1, TooPoor = 2 };
  constexpr int64_t price = 1'000'000;
  Castle& castle = castleOf(*player.world);
  if (!rules(player) || !guild(*player.world, unique)) return notTheMaster;
  if (castle.supporters.contains(unique)) return AskedAlready;
  if (guildOf(player)->coins < price) return TooPoor;
  guildOf(player)->coins -= price;
  castle.supporters.insert(unique);
  return Fine;
}

const OnRequest act(+[](Player& player, const CP_CastleProcess& asked) {
  enum Act {
    Declare = 1,
    Withdraw = 2,
    Rates = 4,
    Pay = 5,
    PayMembers = 6,
    Allies = 10,
    Members = 11,
    Ask = 12,
    Release = 13
  };
  constexpr double ratesRest = 60;
  World& world = *player.world;
  Castle& castle = castleOf(world);
  Guild* const its = guildOf(player);
  SP_CastleProcess reply{._i32Type = asked._i32Type, ._i32CastleIndex = asked._i32CastleIndex};
  switch (asked._i32Type) {
    case Declare:
      reply._i32Result = declare(player, asked._i32CastleIndex, asked._i64Value1, lowestBid, INT32_MAX);
      break;
    case Withdraw: {
      const auto paid = its && leads(player) ? castle.declared.find(its->unique) : castle.declared.end();
      if (paid == castle.declared.end() || castle.phase != SiegePhase::Declare) {
        reply._i32Result = NotNow;
        break;
      }
      its->coins += paid->second;
      castle.declared.erase(paid);
      break;
    }
    case Rates: {
      const auto rate = [&](int first) { return int(asked._i32Value3 >> first & 15); };
      if (!rules(player) || !isCalm(castle)) {
        reply._i32Result = notTheMaster;
      } else if (castle.ratesFreeAt > world.time.now()) {
        reply._i32Result = NotNow;
        reply._i64Value1 = world.time.stamp(castle.ratesFreeAt - world.time.now());
      } else {
        castle.shopTax = rate(0), castle.marketTax = rate(4), castle.trainingTax = rate(8);
        castle.ratesFreeAt = world.time.now() + ratesRest;
      }
      break;
    }
    case Pay: reply._i32Result = payOut(player, asked._i64Value1, asked._i32Value2, Share(asked._i32Value3)); break;
    case PayMembers: reply._i32Result = payOut(player, asked._i64Value1, asked._i32Value2, Share::Members); break;
    case Allies: return listAllies(player);
    case Members: return listMembers(player, uint32_t(asked._i32Value2));
    case Ask: reply._i32Result = askSupport(player, uint32_t(asked._i32Value2)); break;
    case Release:
      reply._i32Result = rules(player) && castle.supporters.erase(uint32_t(asked._i32Value2)) ? 0 : NotNow;
      break;
    case 20:
    case 21:
    case 22:
      reply._i32Result = warpInSiege(player, asked._i32Type, int(std::clamp<int64_t>(asked._i64Value1, 0, 8)));
      break;
    default: reply._i32Result = NotNow;
  }
  player.send(reply);
  if (its && asked._i32Type <= Ask) tellGuild(player);
});

// --- its court in peace

const OnRequest enterCourt(+[](Player& player, const CP_CASTLE_ENTER&) {
  const Guild* const its = guildOf(player);
  const Castle& castle = castleOf(*player.world);
  const bool may = its && its->unique == castle.owner && isCalm(castle) && player.me().hp > 0;
  player.send(SP_CASTLE_ENTER{._i32Result = may ? Fine : NotNow});
  if (may) player.after(0.2, [](Player& later) { later.enterMap(Castle::court, {64, 40}); });
});
const OnRequest court(+[](Player& player, const CP_CASTLE_BOSS_INFO&) {
  constexpr int first = 994;
  const Castle& castle = castleOf(*player.world);
  Field& field = player.world->field(player.channel, Castle::court);
  SP_CASTLE_BOSS_INFO all;
  for (size_t i = 0; i < 4; ++i) {
    const auto& [back, killer] = castle.felled[i];
    all.bangpaCastleBossInfos[i] = {._i32RegenTime = int(player.world->time.stamp(back - player.world->time.now())),
                                    ._strCharName = killer};
  }
  for (const Beast* const one : field.all<Beast>())
    if (const size_t place = size_t(one->kind.index - first); place < 4)
      all.bangpaCastleBossInfos[place] = {one->unique, 1, one->percent()};
  player.send(all);
});
const OnDeed felled(+[](Player& player, GoalType deed, int what, int) {
  constexpr int first = 994;
  const size_t place = size_t(what - first);
  if (deed != GoalType::Kill || place >= 4 || player.me().map != Castle::court) return;
  castleOf(*player.world).felled[place] = {player.world->time.now() + beastKind(what)->back, player.me().name};
});
}  // namespace
}  // namespace sandbox
