// The castle of this server. It belongs to the guild of whoever looks after it first.
#include "net/packets/Castles.h"

#include "sandbox/game/Guild.h"

namespace sandbox {
namespace {
constexpr int theCastle = 1, notTheMaster = 167;

struct Castle {
  uint32_t owner = 0;
  int diamondTariff = 5, coinTariff = 10;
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
  player.send(SP_Castle_Tax_UI{._i32TradingTax = 5,
                               ._i32RegionTax = 5,
                               ._i32UsableGoldTax = its.diamonds,
                               ._i32UsableMoneyTax = its.coins});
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
}  // namespace
}  // namespace sandbox
