#pragma once
#include "core/ItemLiveData.h"
#include "engine/base/Math.h"

class ItemIcon_New;
class SceneObject;
class Widget;
struct _TextData_ItemInfo_New;

// What an item gives, as its cards and its detail tell it.
namespace ui {
// The name, and the grade in words, of what an icon shows, in the grade's colour; of an empty one nothing.
void nameItem(const ItemIcon_New& icon, Widget& name, Widget* grade = nullptr);

struct ItemEffect {
  std::string stat, value;  // with its difference to what is worn in its place
};
std::vector<ItemEffect> itemEffects(const ItemLiveData_New& item);
std::vector<ItemEffect> itemEffects(const _TextData_ItemInfo_New& row, int reinforcement);  // of one that nobody has

struct UniqueOption {  // that an item carries; none: an empty place
  int number = 0;      // in the options' table
  int stat = 0, value = 0;
  std::string effect = {};  // how rare it is, as the table says it
  explicit operator bool() const { return value != 0; }
};
std::vector<UniqueOption> uniqueOptions(const ItemLiveData_New& item);  // one for each place
std::string effectOfGrade(int grade);                                   // "": none
std::optional<Color> colorOfOption(const std::string& effect);
void shineBehind(SceneObject& row, const std::string& effect);  // its words, until it has another one

std::string uniqueEffects(const ItemLiveData_New& item);                         // a line for each option it came with
std::string addedEffects(const _TextData_ItemInfo_New& row, int reinforcement);  // a line for each step; grey: not yet
}  // namespace ui
