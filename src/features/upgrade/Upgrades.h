#pragma once
#include "core/Items.h"
#include "ui/Helpers.h"

struct _TextData_ItemEnchantInfo_New;

// What upgrades change in the bag. Their replies name no item, so each request is remembered; the reply's handler
// changes the bag, and a screen shows it if there is one:
//   upgrades::ask({.target = item, .material = stone}, UILock::Ring_Upgrade, CP_RING_ENCHANT{…});
//   const net::Reply onRing(+[](const SP_RING_ENCHANT& reply) {
//     const AskedUpgrade asked = upgrades::answered();
//     …
struct AskedUpgrade {
  uint64_t target = 0, material = 0;
  int group = 0;  // of the enchant stone
  int step = 0;   // the item's level before
};
namespace GameMain {
extern State<AskedUpgrade> askedUpgrade;
}

// How an item comes out of an enchantment. What lies between Destroyed and Protected, or beyond, is a refusal.
namespace EnchantResult {
enum : int { Success = 0, Kept = 107, Lowered = 108, Reset = 109, Destroyed = 110, Protected = 116 };
constexpr bool refused(int result) { return (result > Destroyed && result < Protected) || result > Protected; }
}  // namespace EnchantResult

namespace upgrades {
template <class P>
void ask(const AskedUpgrade& asked, UILock reason, const P& packet) {
  GameMain::askedUpgrade = asked;
  request(reason, packet);
}
AskedUpgrade answered();  // what the reply that has just come is about
bool waits();             // for a reply; one that never comes is given up

// Both leave it to the caller to tell the screens, once, with UIManager::UpdateItem().
bool applyEnchant(uint64_t unique, int result, int level);  // false: refused, nothing has changed
void useUp(uint64_t unique, int count = 1);
bool replace(uint64_t unique, const ItemInfo_New& now);  // false: it has left, or the server names nothing
// The replies of rings and gems name their refusals alike, each from a number of its own on.
void tellRefusal(int result, int first, const char* noMoney);

constexpr int highest = 10, lowers = 7;  // the last level; the group of the stones that take one away
constexpr int lastCharmed = 5;           // the last level that a charm protects
// What it takes to bring an item to a level with a stone of this group; none: it can't be done.
const _TextData_ItemEnchantInfo_New* stepTo(int level, const GameMain::Owned& item, int group);
// Everybody hears of a success where the table says so.
void announce(const AskedUpgrade& asked, int level);

bool isEnchantStone(const _TextData_ItemInfo_New& row);
std::vector<uint64_t> held(const std::function<bool(const GameMain::Owned& item)>& which);  // in the bag's order
}  // namespace upgrades
