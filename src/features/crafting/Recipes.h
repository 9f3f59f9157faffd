#pragma once
#include "data/items/TextData_ItemMakeInfo_New.h"
#include "engine/base/State.h"

struct ItemLiveData_New;
enum class MakeType : int { Equipment = 0, Cook = 1 };

// What recipes take, and what the player has of it.
namespace crafting {
using Recipe = _TextData_ItemMakeInfo_New;
constexpr int cooking = 5;       // the main tab of the recipes that are cooked
constexpr size_t mostKinds = 6;  // of materials in a recipe

const Recipe* recipe(int number);   // none: null
const Recipe* recipeFor(int item);  // the first that makes it, if only by great success

// One of the items that serve as a recipe's nth material.
struct Material {
  int item = 0;
  int value = 0;         // how many for each piece; of equipment the reinforcement that it must have
  bool byLevel = false;  // it is equipment: one for each piece
};
Material material(const Recipe& recipe, size_t place, int item);
bool fits(const Material& material, const ItemLiveData_New& item);  // what is locked or worn doesn't
int enoughFor(const Material& material);                            // pieces
bool canMake(const Recipe& recipe);                                 // one piece, out of whatever serves
bool isTooHeavy(int item, int pieces);                              // for him to carry
const char* noRoomFor(int item, int pieces);                        // the reason's key; none: null
}  // namespace crafting

namespace GameMain {
extern State<OrderedMap<int, bool>> cookRecipeList;  // the dishes that the player has learnt, by the recipe's number
void CookRecipeFix(int index, bool open);            // of the scroll that teaches it, by its special index
}  // namespace GameMain

namespace NetworkMain {
void ItemMake(int idx, int cnt, std::span<const int> Material_List);  // an item for each place
}
