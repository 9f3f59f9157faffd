// Steps and warps.
#include "data/items/ItemEnums.h"
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Field.h"
#include "net/packets/Travel.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
enum StepRefusal { WrongStep = 15, Blocked = 12 };

const OnRequest step(+[](Player& player, const CP_Move& asked) {
  Person* const body = player.body();
  if (!body) return;
  Character& me = player.me();
  const Cell to = unpacked(asked._position), goal = unpacked(asked._TargetPoition);
  const int refusal = me.hp <= 0 || distance(body->at, to) > 1                       ? WrongStep
                      : player.field->ground.blocked(to) || player.field->barred(to) ? Blocked
                                                                                     : 0;
  if (refusal)
    return player.send(SP_Move{.dwFieldUnique = me.unique,
                               ._poition = packed(body->at),
                               ._result = refusal,
                               ._TargetPoition = packed(body->at)});
  const SP_Move moved{.dwFieldUnique = me.unique, ._poition = packed(to), ._TargetPoition = packed(goal)};
  me.x = to.x;
  me.y = to.y;
  player.field->move(*body, to, [&](Player& other) { other.send(moved); });
  player.send(moved);
  player.field->look(player);
  constexpr std::string_view gate = "OutWarp_";
  if (const std::string area = player.field->ground.area(to); area.starts_with(gate)) {
    const int behind = std::atoi(area.c_str() + gate.size());
    player.enterMap(behind, Ground::of(behind).gate(me.map));
  }
});

// --- warps

int travel(Player& player, const SampleRow* warp) {
  constexpr int tooPoor = 101;
  Character& me = player.me();
  if (!warp || me.hp <= 0) return NotNow;
  const bool near = warp->number("map") == me.map;  // costs nothing
  const int spared = std::min(100, optionOf(me, Item_Option::ITO_WARP_DISCOUNT));
  const int cost = warp->number("cost") * (100 - spared) / 100;
  if (!near && !pay(player, warp->number("costType"), cost)) return tooPoor;
  player.after(0, [warp](Player& later) {
    later.enterMap(warp->number("map"), {warp->number("x"), warp->number("y")});
  });
  return Fine;
}
const OnRequest warp(+[](Player& player, const CP_Warp& asked) {
  player.send(SP_Warp{.iResult = travel(player, row("WarpInfo", asked.iWarpIndex))});
});

struct SavedPlaces {
  std::vector<struct_PersonalWarpInfo> all;
};
void listPlaces(Player& player) {
  SP_CASH_ITEM_WARP_LIST list;
  const auto& all = player.me().own.of<SavedPlaces>().all;
  for (size_t i = 0; i < std::min(all.size(), list._st_WarpList.size()); ++i) list._st_WarpList[i] = all[i];
  player.send(list);
}
const OnEntry places(listPlaces);
uint64_t travelCharm(const Character& who) {  // none: 0
  for (const Item& item : who.bag)
    if (const ItemKind* const kind = itemKind(item.index); kind && kind->detail == int(ItemDetailType::Special_Charm))
      return item.unique;
  return 0;
}
int changePlaces(Player& player, const CP_CASH_ITEM_WARP& asked) {
  using Asked = CP_CASH_ITEM_WARP;
  Character& me = player.me();
  auto& all = me.own.of<SavedPlaces>().all;
  if (asked._i32Type == Asked::Regist_CurPos) {
    if (all.size() >= SP_CASH_ITEM_WARP_LIST()._st_WarpList.size() || !isOpenCountry(me.map)) return NotNow;
    all.push_back({me.map, packed(Cell{me.x, me.y}), asked.m_wszName});
    return Fine;
  }
  const size_t slot = size_t(asked._i32Index - 1);
  if (slot >= all.size()) return NotNow;
  if (asked._i32Type == Asked::Delete) all.erase(all.begin() + int(slot));
  if (asked._i32Type == Asked::NameChange && !asked.m_wszName.empty()) all[slot].m_wszName = asked.m_wszName;
  if (asked._i32Type != Asked::Warp) return Fine;

  const uint64_t charm = travelCharm(me);
  if (me.hp <= 0) return NotNow;
  if (charm == 0) return NotEnough;
  lose(player, charm, 1);
  player.after(0, [to = all[slot]](Player& later) { later.enterMap(to._i32MapIndex, unpacked(to._ui32Position)); });
  return Fine;
}
const OnRequest savedPlace(+[](Player& player, const CP_CASH_ITEM_WARP& asked) {
  player.send(SP_CASH_ITEM_WARP{._i32Type = asked._i32Type, ._i32Result = changePlaces(player, asked)});
  listPlaces(player);
});
}  // namespace
}  // namespace sandbox
