#pragma once
#include "core/Items.h"

class SceneObject;
class Widget;
enum class SlotsOf;

// What storage and shops have in common: who stands behind the counter, and the bag in front of it.
namespace counter {
void welcome(int npc, Widget& place, const char* otherwise = "");  // shows his portrait there; he greets
void sayGoodbye(int npc);

using Bag = OrderedMap<uint64_t, ItemLiveData_New>;
std::vector<uint64_t> onTab(const Bag& bag, int tab);  // 0 all, then equipment, what is used, and others
int weight(const _TextData_ItemInfo_New& item, int count);
bool pilesUp(const _TextData_ItemInfo_New& item);
bool needsSlot(const _TextData_ItemInfo_New& item);  // a new one: the bag has nothing that it piles up with

int mostSlots(SlotsOf which);     // that can be bought
void askForSlots(SlotsOf which);  // or says that there are no more
// The strip of what is listed moves until this place ends it. `cell`: any of its places, they are alike.
void showPlace(Widget& strip, const SceneObject& cell, size_t number);
}  // namespace counter
