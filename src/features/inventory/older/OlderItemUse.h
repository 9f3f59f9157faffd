#pragma once
#include <cstdint>

namespace older {
// As everywhere, and two more kinds: tickets that bring lost equipment back, and items that begin a quest.
void useItem(uint64_t unique);
int mostUses(uint64_t unique);  // at once: of boxes no more than the bag has room for
}  // namespace older
