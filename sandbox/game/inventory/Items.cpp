// The bag and the storage, and what becomes of things that are used.
#include "data/items/ItemEnums.h"
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Inventory.h"
#include "net/packets/Skills.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/castle/Siege.h"
#include "sandbox/game/draws/Cards.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/mail/Mail.h"
#include "sandbox/game/quests/Missions.h"
#include "sandbox/game/skills/Skills.h"

namespace sandbox {
namespace {
// --- order

void sort(std::vector<Item>& items) {
  const auto order = [](const Item& item) {
    const ItemKind* const kind = itemKind(item.index);
    return std::tuple(kind ? kind->use : 9, kind ? kind->detail : 0, item.index, -item.reinforcement);
  };
  std::stable_sort(items.begin(), items.end(), [&](const Item& a, const Item& b) { return order(a) < order(b); });
}
template <class Answer>
void tellOrder(Player& player, std::vector<Item>& items) {
  sort(items);
  Answer answer;
  for (size_t i = 0; i < std::min(items.size(), answer.u64ItemUnique.size()); ++i)
    answer.u64ItemUnique[i] = items[i].unique;
  player.send(answer);
}
const OnRequest sortBag(+[](Player& player, const CP_Item_Sort&) { tellOrder<SP_Item_Sort>(player, player.me().bag); });
const OnRequest sortStorage(+[](Player& player, const CP_Storage_Sort&) {
  tellOrder<SP_Storage_Sort>(player, player.me().storage);
});
const OnRequest lock(+[](Player& player, const CP_Item_Lock& asked) {
  constexpr int refused = 2;
  Item* const item = owned(player.me().bag, asked.u64ItemUnique);
  if (item) item->locked = !item->locked;
  player.send(SP_Item_Lock{.iResult = item ? int(item->locked) : refused, .u64ItemUnique = asked.u64ItemUnique});
});

// --- out of the bag

int removable(Character& me, const Item* item) {
  if (!item) return NotYours;
  return item->locked || isWorn(me, item->unique) ? Locked : Fine;
}
void remove(Player& player, uint64_t unique, int count) {
  Character& me = player.me();
  const Item* const item = owned(me.bag, unique);
  if (const int why = removable(me, item))  // whatever the result, clients take the count over
    return player.send(SP_Item_Del{.iResult = why,
                                   .iItemIndex = item ? item->index : 0,
                                   .u64ItemUnique = unique,
                                   .i32Count = item ? item->count : 0});
  lose(player, unique, count < 1 ? item->count : count);
}
const OnRequest removeOne(+[](Player& player, const CP_Item_Del& asked) {
  remove(player, asked.u64ItemUnique, asked.i32Item_Count);
});
const OnRequest removeMany(+[](Player& player, const CP_Item_Del_Bundle& asked) {
  for (const auto& one : asked.itemDel)
    if (one.ui64DelUnique) remove(player, one.ui64DelUnique, one.i32DelCount);
});

// What a skill book still gives for practice, as its reader is told beforehand.
int practiceOf(const ItemKind& kind) {
  if (kind.detail != int(ItemDetailType::Skill_Book)) return 0;
  for (const SampleRow& its : rowsOf("ItemDisassemble"))
    if (its.number("equipType") == kind.use && its.number("grade") == kind.grade) return its.number("amount");
  return 0;
}

const OnRequest scrap(+[](Player& player, const CP_Item_Scrap_Bundle& asked) {
  Character& me = player.me();
  SP_Item_Scrap_Bundle answer;
  std::map<int, int> gains;
  size_t removed = 0;
  std::vector<std::pair<uint64_t, int>> gone;
  for (size_t i = 0; i < asked.u64ItemUnique.size(); ++i) {
    const Item* const item = owned(me.bag, asked.u64ItemUnique[i]);
    const ItemKind* const kind = item && !removable(me, item) ? itemKind(item->index) : nullptr;
    if (!kind) continue;
    const int count = std::clamp(asked.i32ItemCount[i] < 1 ? item->count : asked.i32ItemCount[i], 1, item->count);
    constexpr int iron = 601, silk = 602, dust = 541;
    gains[kind->use != 0 ? dust : kind->place == 4 ? iron : silk] += std::max(1, count * std::max(1, kind->price) / 40);
    answer.iSkillBookExp += practiceOf(*kind) * count;
    answer.u64_Removed_Unique[removed++] = item->unique;
    gone.emplace_back(item->unique, count);
  }
  if (gone.empty()) answer.iResult = NotYours;
  size_t place = 0;
  for (const auto& [item, count] : gains) {
    answer.ScrapResult_ItemID[place] = item;
    answer.ScrapResult_ItemCount[place++] = count;
  }
  player.send(answer);
  for (const auto& [unique, count] : gone) lose(player, unique, count);
  for (const auto& [item, count] : gains) giveOrSend(player, item, count);
  if (answer.iSkillBookExp < 1) return;
  me.skillExp += answer.iSkillBookExp;
  player.send(SP_SKILL_PROFICIENCY_EXP{.i32SkillExp = me.skillExp});
});

// --- what lasts only for a time

void dropExpired(Player& player) {
  constexpr double often = 10;
  Character& me = player.me();
  const auto isOver = [now = player.world->time.stamp()](const Item& one) { return one.until && one.until <= now; };
  for (const Item& item : std::vector(me.bag)) {
    if (!isOver(item)) continue;
    const bool worn = isWorn(me, item.unique);
    takeOut(player, item.unique, item.count);
    if (worn) tellStats(player);
  }
  for (const Item& item : me.storage)
    if (isOver(item)) player.send(SP_Item_Del{.iType = 1, .iItemIndex = item.index, .u64ItemUnique = item.unique});
  std::erase_if(me.storage, isOver);
  player.after(often, dropExpired);
}
const OnEntry expiry(dropExpired);

// --- the storage

// Moves some units; what it gives is the item as it then is where it went, with the number 0 when it can't go.
Item carry(Player& player, bool out, const ItemStorageSlot& slot) {
  Character& me = player.me();
  std::vector<Item>&from = out ? me.storage : me.bag, &to = out ? me.bag : me.storage;
  Item* const item = owned(from, slot.u64ItemUnique);
  const ItemKind* const kind = item ? itemKind(item->index) : nullptr;
  constexpr int canBeStored = 4;
  if (!kind || slot.iItemCnt < 1 || slot.iItemCnt > item->count) return {};
  if (!out && (isWorn(me, item->unique) || !(kind->deal & canBeStored))) return {};
  Item moved = *item;
  moved.count = slot.iItemCnt;
  Item* stack = nullptr;
  for (Item& one : to)
    if (kind->stack > 1 && one.index == moved.index && one.bound == moved.bound && one.until == moved.until &&
        one.count + moved.count <= kind->stack)
      stack = &one;
  if (!stack && int(to.size()) >= (out ? me.bagSlots : me.storageSlots)) return {};
  if (stack) {
    stack->count += moved.count;
    moved = *stack;
  } else {
    if (moved.count < item->count) moved.unique = player.world->nextUnique();
    to.push_back(moved);
  }
  item->count -= slot.iItemCnt;
  std::erase_if(from, [](const Item& one) { return one.count < 1; });
  return moved;
}
void tellLeft(Player& player, const ItemStorageSlot& stored) {  // in the bag
  const Item* const left = owned(player.me().bag, stored.u64ItemUnique);
  player.send(SP_Item_Del{
      .iItemIndex = stored.iItemIndex, .u64ItemUnique = stored.u64ItemUnique, .i32Count = left ? left->count : 0});
}
const OnRequest carryOne(+[](Player& player, const CP_Storage_Trade& asked) {
  const Item moved = carry(player, asked.iType != 0, asked.ItemStorageSlot);
  if (moved.unique && asked.iType == 0) tellLeft(player, asked.ItemStorageSlot);
  player.send(
      SP_Storage_Trade{.iType = asked.iType, .iResult = moved.unique ? Fine : StorageFull, .ItemInfo = packed(moved)});
  did(player, GoalType::Nothing, 0);  // a quest may ask for it
});
// What comes into the bag or leaves it is told item by item, what lies in the storage all at once. What doesn't fit
// together stays where it is, and the player hears why.
const OnRequest carryMany(+[](Player& player, const CP_STORAGE_TRADE_MANY& asked) {
  const bool out = asked.iType != 0;
  SP_STORAGE_TRADE_MANY answer{.iType = asked.iType};
  Character& me = player.me();
  std::vector<Item> bag = me.bag, storage = me.storage, arrived;
  for (const ItemStorageSlot& slot : asked.itemStorageSlot) {
    if (!slot.u64ItemUnique) continue;
    const Item moved = carry(player, out, slot);
    if (!moved.unique) {
      answer.iResult = StorageFull;
      me.bag = std::move(bag);
      me.storage = std::move(storage);
      return player.send(answer);
    }
    arrived.push_back(moved);
  }
  for (const Item& item : out ? arrived : std::vector<Item>{}) tellItem(player, item, false);
  if (!out)
    for (const ItemStorageSlot& slot : asked.itemStorageSlot)
      if (slot.u64ItemUnique) tellLeft(player, slot);
  storage = me.storage;
  for (size_t i = 0; i < std::min(storage.size(), answer.stStorageInfo.size()); ++i)
    answer.stStorageInfo[i] = packed(storage[i]);
  player.send(answer);
  did(player, GoalType::Nothing, 0);
});
const OnRequest moreSlots(+[](Player& player, const CP_Increace_Inventory& asked) {
  constexpr int diamonds = 2, price = 20, most[] = {300, 100};
  Character& me = player.me();
  int& slots = asked.iType ? me.storageSlots : me.bagSlots;
  const int count = asked.iCount ? asked.iCount : 5;
  const bool can =
      count > 0 && slots + count <= most[asked.iType != 0] && pay(player, diamonds, int64_t(price) * count);
  if (can) slots += count;
  player.send(SP_Increace_Inventory{.iResult = can ? Fine : NotEnough, .iType = asked.iType, .iInvenCnt = slots});
});

// --- use

struct Pauses {
  std::map<int, double> until;  // of an item, and of all that share a number (as -1, -2, …)
};
bool pausing(Player& player, const ItemKind& kind) {
  const auto& until = player.me().own.of<Pauses>().until;
  const auto runs = [&](int key) {
    const auto found = until.find(key);
    return found != until.end() && player.world->time.now() < found->second - 0.2;
  };
  return runs(kind.index) || (kind.sharedPause && runs(-kind.sharedPause));
}
void pause(Player& player, const ItemKind& kind) {
  auto& until = player.me().own.of<Pauses>().until;
  until[kind.index] = player.world->time.now() + kind.pause;
  if (kind.sharedPause) until[-kind.sharedPause] = until[kind.index];
}

struct Dishes {
  std::set<int> learnt;
};

// Banners fly over castles only.
bool isBanner(const ItemKind& kind) {
  const enum_CastleItemBuff buff{kind.special};
  return buff == enum_CastleItemBuff::Attack || buff == enum_CastleItemBuff::Defense;
}

// What clients show as its contents: it stands in the table, for each job.
int unpack(Player& player, int package, int times) {
  const SampleRow* const its = row("PackageInfo", package);
  if (!its) return NotNow;
  std::vector<Pile> things;
  for (int i = 1; i <= 20; ++i) {
    const auto ofJob = [&](const char* column) {
      return oneOf(numbers(*its, column + std::to_string(i)), player.me().job - 1);
    };
    if (const int item = ofJob("item")) things.push_back({item, ofJob("count") * times, ofJob("bound") != 0});
  }
  return give(player, things) ? Fine : NoRoom;
}

// One of a group works. Clients that come back know of none, and drink the same again: its time adds up.
void drink(Player& player, const ItemKind& kind) {
  double left = 0;
  std::erase_if(player.me().buffs, [&](const Buff& buff) {
    if (buff.ofItem && buff.index == kind.index) left = std::max(0.0, buff.until - player.world->time.now());
    const ItemKind* const other = buff.ofItem ? itemKind(buff.index) : nullptr;
    return other && other->group && other->group == kind.group;
  });
  addBuff(player, kind.index, true, kind.lasts + left);
}

// What it does, or why not.
int work(Player& player, const ItemKind& kind, int count) {
  using enum Item_Option;
  Character& me = player.me();
  switch (ItemDetailType(kind.detail)) {
    case ItemDetailType::HEALTHPOTION:
      return heal(player, (kind.stat(int(ITO_HP_RECOVERY)) + int64_t(optionOf(me, ITO_ADD_HP_RECOVERY))) * count), Fine;
    case ItemDetailType::MANAPOTION:
      return heal(player, 0, (kind.stat(int(ITO_MP_RECOVERY)) + int64_t(optionOf(me, ITO_ADD_MP_RECOVERY))) * count),
             Fine;
    case ItemDetailType::Food:
      heal(player, kind.stat(int(ITO_HP_RECOVERY)));
      if (kind.lasts <= 0) return Fine;
      [[fallthrough]];
    case ItemDetailType::STATGAINER:
    case ItemDetailType::Event_Buff:
      if (isBanner(kind) && player.field->map != Castle::map) return NotNow;
      return drink(player, kind), Fine;
    case ItemDetailType::Skill_Book: return mayLearn(me, kind.special) ? Fine : NotNow;
    case ItemDetailType::Recipe: return me.own.of<Dishes>().learnt.insert(kind.special).second ? Fine : NotNow;
    case ItemDetailType::Request_Scroll: return acceptRequest(player, kind.special);
    case ItemDetailType::CharcterSlotAdd: {
      constexpr int most = 15;
      int& slots = player.account->slots;
      return slots < most ? ++slots, Fine : NotNow;
    }
    case ItemDetailType::Teleport_Charm:
      player.after(0, [](Player& later) {
        const SampleRow& town = *row("WarpInfo", 1);
        later.enterMap(town.number("map"), {town.number("x"), town.number("y")});
      });
      return Fine;
    case ItemDetailType::StatReset:
      for (int& placed : me.points) me.freePoints += std::exchange(placed, 0);
      return tellStats(player), Fine;
    case ItemDetailType::SkillReset:
      for (auto& [index, skill] : me.skills) me.freeSkillPoints += std::exchange(skill.level, 1) - 1;
      player.send(SP_SkillPointInit{.balanceInfo = balanceOf(me)});
      return tellStats(player), Fine;
    case ItemDetailType::SkillLearnReset: return forgetPractice(player), Fine;
    case ItemDetailType::Random_Box: {  // as its odds say
      const int item = drawnOf(*player.world, kind.special);
      int amount = 1;
      for (const SampleRow& one : rowsOf("GachaRateInfo"))
        if (one.number("group") == kind.special && one.number("result") == item) amount = one.number("count");
      return give(player, item, amount * count) ? Fine : NoRoom;
    }
    case ItemDetailType::SummonBox:
      player.after(0, [group = kind.special](Player& later) { sendDraw(later, kindOfGroup(group), group, 1); });
      return Fine;
    case ItemDetailType::Eightstone_Confirmation: return addCopies(player, Card::EightStone, kind.special, count), Fine;
    case ItemDetailType::Package_Item: return unpack(player, kind.special, count);
    case ItemDetailType::DungeonCharge: return addDungeonTime(player, kind.index, count);
    default: return NotNow;
  }
}

const OnRequest use(+[](Player& player, const CP_ItemUse& asked) {
  Character& me = player.me();
  const Item* const item = owned(me.bag, asked.u64ItemUnique);
  const ItemKind* const kind = item ? itemKind(item->index) : nullptr;
  const int count = std::max(1, asked.ItemCount);
  SP_ItemUse answer{.itemInfo = item ? packed(*item) : ItemInfo_New{.i64unique = asked.u64ItemUnique}};
  answer.iResult = !kind || kind->use != 1 || count > item->count ? NotYours
                   : me.hp <= 0                                   ? NotNow
                   : me.level < kind->level                       ? LowLevel
                   : pausing(player, *kind)                       ? TooEarly
                                                                  : work(player, *kind, count);
  if (answer.iResult) return player.send(answer);
  pause(player, *kind);
  Item& used = *owned(me.bag, asked.u64ItemUnique);  // the bag may have grown meanwhile
  used.count -= count;
  answer.itemInfo = packed(used);
  const bool addsTime = ItemDetailType(kind->detail) == ItemDetailType::DungeonCharge;
  answer.uBuffEndTimeStamp = addsTime ? paidTime(player, kind->special) : player.world->time.stamp(kind->lasts);
  player.send(answer);
  if (ItemDetailType(kind->detail) == ItemDetailType::Skill_Book) learn(player, kind->special);  // told last: it stays
  player.tellOthers(SP_ItemUse_Appear{.uFieldUnique = me.unique, .iItemID = kind->index});
  std::erase_if(me.bag, [](const Item& one) { return one.count < 1; });
  did(player, GoalType::Use, kind->index, count);
});

const OnRequest choose(+[](Player& player, const CP_SelectItemBoxUse& asked) {
  Character& me = player.me();
  Item* const box = owned(me.bag, asked._ui64ItemUnique);
  const SampleRow* chosen = nullptr;
  for (const SampleRow& inside : rowsOf("SelectBoxInfo"))
    if (box && inside.number("box") == box->index && inside.number("item") == asked._i32SelectItemIndex)
      chosen = &inside;
  const int count = std::max(1, asked._i32ItemCount);
  const bool bound = chosen && chosen->number("bound") != 0;
  const int result = !chosen || count > box->count                                                     ? NotYours
                     : !hasRoom(me, asked._i32SelectItemIndex, chosen->number("count") * count, bound) ? NoRoom
                                                                                                       : Fine;
  player.send(SP_SelectItemBoxUse{.iResult = result,
                                  ._i32ItemCount = count,
                                  ._i32SelectItemIndex = asked._i32SelectItemIndex,
                                  ._i32BoundType = bound});
  if (result) return;
  box->count -= count;  // the client takes the boxes away itself
  std::erase_if(me.bag, [](const Item& one) { return one.count < 1; });
  give(player, asked._i32SelectItemIndex, chosen->number("count") * count, bound);
});
}  // namespace
}  // namespace sandbox
