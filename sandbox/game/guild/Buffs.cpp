// What serves all of a guild: raised once, rented for raids, or bought by the day.
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/guild/Guild.h"

namespace sandbox {
namespace {
constexpr int tooLow = 161;

void tellAllBuffs(World& world, const Guild& guild) {
  for (const auto& [unique, member] : guild.members)
    if (Player* const one = world.playerOf(unique); one && one->inWorld) tellBuffs(*one);
}
void tellRented(World& world, const Guild& guild, uint32_t until) {  // now, and when it is over
  tellAllBuffs(world, guild);
  world.time.after(until - world.time.stamp() + 1.0, [&world, unique = guild.unique] {
    if (const Guild* const its = sandbox::guild(world, unique)) tellAllBuffs(world, *its);
  });
}
const SampleRow* buffRow(int buff, int level) {
  for (const SampleRow& row : rowsOf("MunpaBuffInfo"))
    if (row.number("buff") == buff && row.number("level") == level) return &row;
  return nullptr;
}
int upgrade(Player& player, int buff, int& level) {
  Guild* const its = guildOf(player);
  if (!its) return noGuild;
  if (!leads(player)) return noRight;
  const SampleRow* const next = buffRow(buff, its->buffs.count(buff) ? its->buffs[buff].level + 1 : 1);
  if (!next) return NotNow;
  if (its->level < next->number("guildLevel")) return tooLow;
  if (!spend(player, *its, next->number("goods"), next->number("cost"))) return noFunds;
  level = its->buffs[buff].level = next->number("level");
  return Fine;
}
const OnRequest upgrades(+[](Player& player, const CP_MUNPA_BUFF_UPGRADE& asked) {
  int level = 0;
  const int result = upgrade(player, asked._i32BuffIndex, level);
  player.send(
      SP_MUNPA_BUFF_UPGRADE{._i32Result = result, ._i32BuffIndex = asked._i32BuffIndex, ._i32BuffLevel = level});
  if (!result) tellAllBuffs(*player.world, *guildOf(player));
});
// By the day: the time adds up, to a month at most.
void buyDays(Player& player, const CP_BANGPA_BUFF& asked, const SampleRow& row) {
  constexpr uint32_t most = 31 * aDay;
  Guild* const its = guildOf(player);
  const uint32_t now = player.world->time.stamp();
  const uint32_t until = its ? std::max(now, its->buffs[asked.iIndex].until) + uint32_t(asked.iDay) * aDay : 0;
  const int result = !its                                                                                     ? noGuild
                     : !leads(player)                                                                         ? noRight
                     : asked.iDay < 1 || until > now + most                                                   ? NotNow
                     : its->level < row.number("level")                                                       ? tooLow
                     : !spend(player, *its, row.number("costType"), int64_t(row.number("cost")) * asked.iDay) ? noFunds
                                                                                                              : Fine;
  if (!result) its->buffs[asked.iIndex].until = until;
  player.send(SP_BANGPA_BUFF{.iResult = result, .iIndex = asked.iIndex, .ui32_BuffTime = until});
  if (!result) tellRented(*player.world, *its, until);
}
const OnRequest rents(+[](Player& player, const CP_BANGPA_BUFF& asked) {
  if (const SampleRow* const days = sandbox::row("BangpaBuffInfo", asked.iIndex)) return buyDays(player, asked, *days);
  Guild* const its = guildOf(player);
  const bool held = its && its->buffs.count(asked.iIndex);
  const SampleRow* const row = buffRow(asked.iIndex, held ? its->buffs[asked.iIndex].level : 1);
  const int result = !its                                                                     ? noGuild
                     : !leads(player)                                                         ? noRight
                     : !row || asked.iDay < 1 || asked.iDay > 31                              ? NotNow
                     : its->level < row->number("guildLevel")                                 ? tooLow
                     : !spend(player, *its, row->number("rentType"), row->number("rentCost")) ? noFunds
                                                                                              : Fine;
  uint32_t until = 0;
  if (!result) {
    GuildBuff& buff = its->buffs[asked.iIndex];
    buff.level = std::max(1, buff.level);
    until = buff.until = std::max(buff.until, player.world->time.stamp()) + uint32_t(asked.iDay) * aDay;
  }
  player.send(SP_BANGPA_BUFF{.iResult = result, .iIndex = asked.iIndex, .ui32_BuffTime = until});
  if (!result) tellRented(*player.world, *its, until);
});
const OnRequest buffList(+[](Player& player, const CP_BANGPA_BUFF_INFO&) {
  SP_BANGPA_BUFF_INFO all;
  size_t place = 0;
  if (Guild* const its = guildOf(player))
    for (const auto& [index, buff] : its->buffs)
      if (place < all.bangPaBuffInfo.size()) all.bangPaBuffInfo[place++] = {index, buff.level, 1, buff.until};
  player.send(all);
});
}  // namespace

void countBuffs(Player& player) {
  constexpr int power = 10;
  std::map<int, int> options;
  Guild* const its = guildOf(player);
  for (const auto& [index, buff] : its ? its->buffs : std::map<int, GuildBuff>{}) {
    const bool lasts = buff.until > player.world->time.stamp();
    const SampleRow *const days = row("BangpaBuffInfo", index), *const level = buffRow(index, buff.level);
    if (days && lasts) options[days->number("ability")] += days->number("amount");
    const bool forRaids = level && level->number("tab") != 1;
    if (level && (!forRaids || (lasts && inRaid(player)))) options[level->number("stat")] += level->number("value");
  }
  if (player.me().grown[power] != options) strengthen(player, power, std::move(options));
}
void tellBuffs(Player& player) {
  SP_Munpa_Buff_Appear all;
  size_t place = 0;
  if (Guild* const its = guildOf(player))
    for (const auto& [index, buff] : its->buffs) {
      if (place == all.BangPaBuffInfo.size()) break;
      all.iBuffActive[place] = 1;
      all.BangPaBuffInfo[place++] = {index, buff.level, 1, buff.until};
    }
  player.send(all);
  countBuffs(player);
}

}  // namespace sandbox
