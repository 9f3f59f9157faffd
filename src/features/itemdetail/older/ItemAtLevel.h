#pragma once
#include <string>

// What an item is and gives at a level, whether anybody has one or not.
namespace older {
std::string explainItem(int item, int level);
}
