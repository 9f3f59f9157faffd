#pragma once
#include <cstdint>

namespace older {
// As everywhere, and three more kinds: tickets that bring lost equipment back, items that begin a quest, and those that
// call a beast, which is chosen among the quick ones.
void useItem(uint64_t unique);
}  // namespace older
