#pragma once
#include "data/items/ItemEnums.h"
#include "data/items/TextData_ItemMakeInfo.h"

// What the older workshop makes, in its own tabs.
namespace older {
struct DetailTab {
  const char* name;
  std::vector<ItemDetailType> lists;
  bool button = true;  // without one, only the way to a material's recipe leads there
};
const std::vector<DetailTab>& detailTabs(int mainTab);

// Today's recipes, but for dishes, by the item that each makes. One material stands for all that would serve.
OrderedMap<int, _TextData_ItemMakeInfo> recipes();
constexpr int alwaysSucceeds = 10000;  // its rate
}  // namespace older
