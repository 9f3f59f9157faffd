#pragma once
#include <cstdint>

namespace older {
// As everywhere, and two more kinds: tickets that bring lost equipment back, and items that begin a quest.
void useItem(uint64_t unique);
}  // namespace older
