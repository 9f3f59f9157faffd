// What is worn, the sets of it, quick slots, potions at hand, and placed points.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Character.h"
#include "net/packets/Inventory.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/fortune/Fortune.h"
#include "sandbox/game/skills/Skills.h"
#include "sandbox/game/zodiac/Stones.h"

namespace sandbox {
namespace {
int wearable(Character& me, const Item* item) {
  const ItemKind* const kind = item ? itemKind(item->index) : nullptr;
  if (!kind || kind->use != 0 || !(kind->jobs >> (me.job - 1) & 1)) return NotNow;
  return me.level < kind->level ? LowLevel : Fine;
}

const OnRequest putOn(+[](Player& player, const CP_Equip& asked) {
  Character& me = player.me();
  const Item* const item = owned(me.bag, asked.u64ItemUnique);
  if (const int why = wearable(me, item))  // the client wears what it is told to: a number that nobody has
    return player.send(SP_myEquip{.balanceInfo = balanceOf(me), .i32Result = why});
  const int place = itemKind(item->index)->place;
  uint64_t& worn = me.worn[size_t(me.wornSet)][size_t(place)];
  if (worn && worn != item->unique) player.send(SP_myDequip{.balanceInfo = balanceOf(me), .u64ItemUnique = worn});
  worn = item->unique;
  player.send(SP_myEquip{.iEquipPos = place, .balanceInfo = balanceOf(me), .u64ItemUnique = item->unique});
  heal(player, 0, 0);  // within what is the most now
  player.tellOthers(SP_Equip{.dwFieldUnique = me.unique, .iIndex = item->index});
  did(player, GoalType::Wear, item->index);
});
const OnRequest takeOff(+[](Player& player, const CP_Dequip& asked) {
  Character& me = player.me();
  Character::Worn& set = me.worn[size_t(me.wornSet)];
  std::replace(set.begin(), set.end(), asked.u64ItemUnique, uint64_t(0));
  player.send(SP_myDequip{.balanceInfo = balanceOf(me), .u64ItemUnique = asked.u64ItemUnique});
  heal(player, 0, 0);
  player.tellOthers(SP_Dequip{.dwFieldUnique = me.unique, .iIndex = asked.iIndex});
});

// --- sets and presets

const OnRequest otherSet(+[](Player& player, const CP_Equip_Set& asked) {
  Character& me = player.me();
  const bool known = asked.iSetNum >= 0 && size_t(asked.iSetNum) < Character::sets;
  if (known) me.wornSet = asked.iSetNum;
  player.send(SP_Equip_Set{.iResult = known ? Fine : NotNow, .iSetNum = me.wornSet, .balanceInfo = balanceOf(me)});
  heal(player, 0, 0);
});
const OnRequest otherPreset(+[](Player& player, const CP_USER_PRESET& asked) {
  Character& me = player.me();
  if (asked.i32PresetNumber >= 0 && asked.i32PresetNumber < me.openSets) me.wornSet = me.preset = asked.i32PresetNumber;
  SP_USER_PRESET answer{.myQuickSlot = packedSlots(me), .i32PresetNumber = me.preset};
  fillStones(player, answer);
  player.send(answer);
  countStones(player);
  changeFortune(player);
});
const OnRequest openPreset(+[](Player& player, const CP_USER_PRESET_OPEN&) {
  constexpr int diamonds = 2, price = 300;
  Character& me = player.me();
  const bool can = me.openSets < int(Character::sets) && pay(player, diamonds, price);
  me.openSets += can;
  player.send(SP_USER_PRESET_OPEN{.i32Reset = can ? Fine : NotEnough, .i32PresetCount = me.openSets});
});

// --- quick slots

const OnRequest slot(+[](Player& player, const CP_QuickSlot& asked) {
  using Type = CP_QuickSlot::Type;
  Character& me = player.me();
  auto& slots = me.quickSlots[size_t(me.preset)];
  SP_QuickSlot answer{
      .type = asked.type, .Index = asked.Index, .SlotNum = asked.SlotNum, .u64ItemUnique = asked.u64ItemUnique};
  const bool known = asked.SlotNum >= 0 && size_t(asked.SlotNum) < slots.size();
  if (asked.type == Type::DeleteItem_All)
    for (QuickSlot& one : slots) one = one.kind == 1 ? QuickSlot{} : one;
  else if (!known)
    answer.iResult = NotNow;
  else if (asked.type == Type::RegistItem && !owned(me.bag, asked.u64ItemUnique))
    answer.iResult = NotNow;
  else if (asked.type == Type::Regist_ActiveSkill && !me.skills.count(asked.Index))
    answer.iResult = NotNow;
  else if (asked.type == Type::Regist_PassiveSkill)
    answer.iResult = placePassive(me, asked.SlotNum, asked.Index) ? Fine : NotNow;
  else if (asked.type == Type::Delete_PassiveSkill)
    answer.iResult = placePassive(me, asked.SlotNum, 0) ? Fine : NotNow;
  else
    slots[size_t(asked.SlotNum)] =
        asked.type == Type::RegistItem || asked.type == Type::Regist_ActiveSkill
            ? QuickSlot{.kind = asked.type, .index = asked.Index, .item = asked.u64ItemUnique}
            : QuickSlot{};
  player.send(answer);
  if (!answer.iResult && asked.type == Type::Regist_ActiveSkill) did(player, GoalType::SkillSlotDrag, asked.Index);
});
const OnRequest automatic(+[](Player& player, const CP_QuickSlot_Auto& asked) {
  Character& me = player.me();
  auto& slots = me.quickSlots[size_t(me.preset)];
  const bool all = asked.iType == SP_QuickSlot_Auto::All_AutoOff;
  if (all)
    for (QuickSlot& one : slots) one.automatic = false;
  else if (asked.iQuickSlotIndex >= 0 && size_t(asked.iQuickSlotIndex) < slots.size())
    slots[size_t(asked.iQuickSlotIndex)].automatic = asked.iType == SP_QuickSlot_Auto::Auto;
  player.send(SP_QuickSlot_Auto{.iType = asked.iType, .iQuickSlotIndex = asked.iQuickSlotIndex});
  if (asked.iType == SP_QuickSlot_Auto::Auto) did(player, GoalType::Potion_Auto, 0);
});
const OnRequest potion(+[](Player& player, const CP_Posion_Regist& asked) {
  constexpr int forHealth = 31, forMana = 32;
  Character& me = player.me();
  const ItemKind* const kind = itemKind(asked.iItemIndex);
  const bool can = kind && (kind->detail == forHealth || kind->detail == forMana);
  if (can) me.potions[kind->detail == forMana] = asked.iItemIndex;
  player.send(SP_Posion_Regist{.iResult = can ? Fine : NotNow, .iPosionQuick = {{me.potions[0], me.potions[1]}}});
});

// --- points

const OnRequest points(+[](Player& player, const CP_CharStatUp& asked) {
  constexpr int base = 10;
  Character& me = player.me();
  const int totals[] = {asked._iSTR, asked._iDEX, asked._iINT, asked._iCON, asked._iWIS, asked._iCHA};
  int spent = 0;
  bool fair = true;
  for (size_t i = 0; i < me.points.size(); ++i) {
    const int more = totals[i] - base - me.points[i];
    fair = fair && more >= 0 && more <= me.freePoints;
    spent += fair ? more : 0;
  }
  fair = fair && spent > 0 && spent <= me.freePoints;
  if (fair) {
    for (size_t i = 0; i < me.points.size(); ++i) me.points[i] = totals[i] - base;
    me.freePoints -= spent;
  }
  player.send(SP_CharStatUp{.iResult = fair ? Fine : NotEnough, .balanceInfo = balanceOf(me)});
});
}  // namespace

Array<QuickSlotServerInfo, Character::slots> packedSlots(const Character& who) {
  Array<QuickSlotServerInfo, Character::slots> all;
  for (size_t i = 0; i < Character::slots; ++i) {
    const QuickSlot& slot = who.quickSlots[size_t(who.preset)][i];
    all[i] = {.u64ItemUnique = slot.item, .iAutoUse = slot.automatic, .iSkill_Index = slot.index, .iType = slot.kind};
  }
  return all;
}

}  // namespace sandbox
