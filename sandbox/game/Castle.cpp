// The castle of this server. It belongs to the guild of whoever looks after it first.
#include "net/packets/Castles.h"

#include "sandbox/game/Guild.h"

namespace sandbox {
namespace {
constexpr int theCastle = 1, notTheMaster = 167, noMoney = 201, unitPrice = 1000, mostUnits = 100;

struct Castle {
  uint32_t owner = 0;
  int diamondTariff = 5, coinTariff = 10;
  std::map<uint32_t, int64_t> declared;  // by guild
  int64_t diamonds = 1'200, coins = 3'500'000, diamondsShared = 0, coinsShared = 0;
};
Castle& castle(Player& player) { return player.world->own.of<Castle>(); }
bool rules(Player& player, int number) {
  const Guild* const its = guildOf(player);
  return number == theCastle && its && its->unique == castle(player).owner && leads(player);
}

const OnRequest ours(+[](Player& player, const CP_MUNPA_CASTLE_INFO&) {
  const Guild* const its = guildOf(player);
  Castle& castle = sandbox::castle(player);
  if (its && castle.owner == 0) castle.owner = its->unique;
  if (!its || castle.owner != its->unique) return player.send(SP_MUNPA_CASTLE_INFO{});
  const GuildMember* const master = its->master();
  player.send(SP_MUNPA_CASTLE_INFO{.ui32BattleStartTimeStmap = player.world->time.stamp(86'400),
                                   .i64CastleDiaBalance = castle.diamonds,
                                   .i64CastleYepjeonBalance = castle.coins,
                                   .i32CastleDiaTariff = castle.diamondTariff,
                                   .i32CastleYepjeonTariff = castle.coinTariff,
                                   .i32TempCastleDiaTariff = castle.diamondTariff,
                                   .i32TempCastleYepjeonTariff = castle.coinTariff,
                                   .i64UseDiaBalance = castle.diamondsShared,
                                   .i64UseYepjeonBalance = castle.coinsShared,
                                   .stSaveData = {._i32CastleIndex = theCastle,
                                                  ._ui32OwnerClanunique = its->unique,
                                                  .stClanSimbol = its->mark,
                                                  ._wcOwnerClanName = its->name,
                                                  ._wcOwnerCharName = master ? master->name : "",
                                                  ._i32RelayCount = 1,
                                                  ._eState = 1}});
});
const OnRequest tariff(+[](Player& player, const CP_MUNPA_SETTING_CASTLE_TARIFF& asked) {
  const bool can = rules(player, asked.i32CastleIndex);
  if (can) (asked.i32Type == 0 ? castle(player).diamondTariff : castle(player).coinTariff) = asked.i32Value;
  player.send(SP_MUNPA_SETTING_CASTLE_TARIFF{.i32Reuslt = can ? 0 : notTheMaster});
});
const OnRequest taxes(+[](Player& player, const CP_Castle_Tax_UI&) {
  const Castle& its = castle(player);
  player.send(SP_Castle_Tax_UI{
      ._i32TradingTax = 5, ._i32RegionTax = 5, ._i32UsableGoldTax = its.diamonds, ._i32UsableMoneyTax = its.coins});
});
const OnRequest distribution(+[](Player& player, const CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION& asked) {
  const bool can = rules(player, asked.i32CastleIndex);
  if (can) {
    Castle& its = castle(player);
    its.diamondsShared += std::exchange(its.diamonds, 0);
    its.coinsShared += std::exchange(its.coins, 0);
  }
  player.send(SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION{.i32Reuslt = can ? 0 : notTheMaster});
});

// Declarations are always open.
void tell(Player& player, int number) {
  const Castle& its = castle(player);
  SP_VOVADU_CASTLE_INFO info{.ui32BattleStartTimeStmap = player.world->time.stamp(86'400),
                             .ui32BattleEndTimeStmap = player.world->time.stamp(90'000),
                             .ui32DeclareEndTimeStmap = player.world->time.stamp(82'800),
                             .ui32BattleReadyTimeStmap = player.world->time.stamp(85'800),
                             .i32CastleDiaTariff = its.diamondTariff,
                             .i32CastleYepjeonTariff = its.coinTariff,
                             .i64CastleDiaBalance = its.diamonds,
                             .i64CastleYepjeonBalance = its.coins,
                             .stSaveData = {._i32CastleIndex = number, ._eState = 2}};
  if (const Guild* const owner = number == theCastle ? guild(*player.world, its.owner) : nullptr) {
    info.stSaveData._ui32OwnerClanunique = owner->unique;
    info.stSaveData.stClanSimbol = owner->mark;
    info.stSaveData._wcOwnerClanName = owner->name;
    info.stSaveData._i32RelayCount = 1;
  }
  player.send(info);
}
const OnRequest about(+[](Player& player, const CP_VOVADU_CASTLE_INFO& asked) { tell(player, asked.i32CastleIndex); });
const OnEntry siege(+[](Player& player) {
  if (guildOf(player)) tell(player, theCastle);
});

void tellDeclared(Player& player) {
  const Castle& its = castle(player);
  const auto line = [&](uint32_t unique, int64_t coins) {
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
  if (asked.I32UIType != 0) tellDeclared(player);
});
const OnRequest mayDeclare(+[](Player& player, const CP_VOVADU_CASTLE_DECLARE_UI& asked) {
  const bool can = asked.i32CastleIndex == theCastle && leads(player);
  player.send(SP_VOVADU_CASTLE_DECLARE_UI{
      .i32CurretDeclareCnt = mostUnits, .i32MaxDeclareCnt = mostUnits, .i32Result = can ? 0 : notTheMaster});
});
const OnRequest declare(+[](Player& player, const CP_VOVADU_CASTLE_DECLARE& asked) {
  Guild* const its = guildOf(player);
  const int coins = asked.i32DeclareCost;
  const int result = !its || !leads(player) || asked.i32CastleIndex != theCastle                ? notTheMaster
                     : coins < unitPrice || coins > unitPrice * mostUnits || coins > its->coins ? noMoney
                                                                                                : 0;
  if (result == 0) {
    its->coins -= coins;
    castle(player).declared[its->unique] += coins;
  }
  player.send(SP_VOVADU_CASTLE_DECLARE{.i32Result = result, .i64MunpaCoin = its ? its->coins : 0});
});
}  // namespace
}  // namespace sandbox
