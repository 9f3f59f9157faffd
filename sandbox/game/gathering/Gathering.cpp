// Fish and herbs: one every ten seconds, for whoever stays where they are and holds the right tool.
#include "net/packets/Combat.h"
#include "net/packets/Field.h"
#include "net/packets/Inventory.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
struct Gathering {
  int number = 0;  // of the last time he began
};

int found(Player& player) {  // 0: nothing, here or with this tool
  const Character& me = player.me();
  const Item* const tool = owned(player.me().bag, me.worn[size_t(me.wornSet)][Character::places]);
  if (!tool) return 0;
  constexpr int rod = 251, hoe = 252, fish = 616, herb = 603;
  const Ground& ground = Ground::of(me.map);
  const Cell at = player.body()->at;
  if (tool->index == hoe) return ground.area(at) == "Herb" ? herb : 0;
  for (int i = 0; i < 9; ++i)
    if (tool->index == rod && ground.area({at.x + i % 3 - 1, at.y + i / 3 - 1}) == "Fishing") return fish;
  return 0;
}

const Character::Worn& clothes(Player& player) { return player.me().worn[size_t(player.me().wornSet)]; }

// His first step ends it, and whatever he puts on or takes off.
void goOn(Player& player, int type, int number) {
  player.after(10, [type, number, place = player.body()->at, worn = clothes(player)](Player& later) {
    if (!later.body() || later.body()->at != place || later.me().own.of<Gathering>().number != number) return;
    if (clothes(later) != worn) return;
    const int item = found(later);
    const bool got = item && give(later, item);
    constexpr int failed = 100, bagFull = 67;
    later.send(SP_LIFE_ACTION_PROCESS{
        .i32Type = got ? type : failed, .i32ResultItemIndex = item, .ui32_FieldUnique = later.character});
    if (item && !got) later.send(SP_FieldItem_Pickup{.iResult = bagFull, .iItemIndex = item});
    if (got) goOn(later, type, number);
  });
}

const OnRequest gather(+[](Player& player, const CP_LIFE_ACTION& asked) {
  const SP_LIFE_ACTION begun{
      ._i32Direction = asked._i32Direction, ._ui32FieldUnique = player.character, ._i32Type = asked._i32Type};
  player.send(begun);
  player.tellOthers(begun);
  goOn(player, asked._i32Type, ++player.me().own.of<Gathering>().number);
});

// The sets that come with his character hold no tools: he is told of the one that he wears now, and may sell others.
const OnEntry others(
    +[](Player& player) {
      Character& me = player.me();
      for (size_t set = 0; set < Character::sets; ++set)
        if (int(set) != me.wornSet) me.worn[set][Character::places] = 0;
    },
    OnEntry::First);
const OnEntry tool(+[](Player& player) {
  Character& me = player.me();
  ++me.own.of<Gathering>().number;  // whose line broke isn't at it any more
  if (const uint64_t unique = me.worn[size_t(me.wornSet)][Character::places])
    player.send(SP_myEquip{.iEquipPos = Character::places, .balanceInfo = balanceOf(me), .u64ItemUnique = unique});
});
}  // namespace
}  // namespace sandbox
