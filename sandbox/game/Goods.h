#pragma once
#include "net/packets/Shared.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Rows.h"

// Items and money: what changes them here, his client hears of.
namespace sandbox {

// Codes of refusals, rows of Vovadu_ErrorMsg.
enum Refusal {
  Fine = 0,
  NotNow = 1,
  Locked = 41,
  NoRoom = 45,
  NoMoney = 46,
  NotSold = 47,
  TooHeavy = 48,
  NotYours = 62,
  TooEarly = 77,
  LowLevel = 237,
  NobodyThere = 301,
  SignedOut = 303,
  FriendsAlready = 304,
  NotEnough = 421,
  StorageFull = 819  // the only refusal that is told of a single move
};

ItemInfo_New packed(const Item& item);
Array<QuickSlotServerInfo, Character::slots> packedSlots(const Character& who);

Item* owned(std::vector<Item>& items, uint64_t unique);        // none: null
const Item* ownedByHalf(const Character& who, uint64_t half);  // some requests name only the lower half
int count(const Character& who, int index);                    // of all stacks
int weight(const Character& who);
int weightLimit(const Character& who);
bool hasRoom(const Character& who, int index, int count, bool bound = false);
struct Pile {  // so many of an item
  int item = 0, count = 1;
  bool bound = false;
};
bool hasRoom(const Character& who, const std::vector<Pile>& piles);  // for all of them together
bool isWorn(const Character& who, uint64_t unique);                  // in any set

// Into the bag without a word, on stacks of the same kind first: for answers that carry the items themselves.
// What it names has its new total.
std::vector<Item> stow(World& world, Character& who, int index, int count, bool bound = false);

void tellItem(Player& player, const Item& item, bool anew = true);        // that is new in the bag, or has changed
bool give(Player& player, int index, int count = 1, bool bound = false);  // false, and nothing given: no room
bool give(Player& player, const std::vector<Pile>& piles);                // all of them, or none
void lose(Player& player, uint64_t unique, int count);
Item takeOut(Player& player, uint64_t unique, int count);  // it goes somewhere else; equipment isn't thrown away
void putIn(Player& player, Item item);                     // comes back as it was
bool lose(Player& player, int index, int count);           // of whatever stacks; false, and nothing lost: he lacks some

void earn(Player& player, int64_t coins, Number from = 0);  // from: whose death brought them
// Kinds of prices as shops name them: coins, silver, diamonds, 공적, guild coins, an item, …
void tellPurse(Player& player, int priceKind);
int64_t held(const Character& who, int priceKind, int item = 0);
bool pay(Player& player, int priceKind, int64_t price, int item = 0);  // false, and nothing paid: he has too little
int timesBought(Player& player, int product);                          // in the cash shop
int deliverPaid(Player& player,
                int product);      // the device's store has taken money for it; Fine, or why he can't have it
bool offersGoods(Player& player);  // at the market of the players

}  // namespace sandbox
