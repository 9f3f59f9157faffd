#pragma once
#include <algorithm>

#include "core/PlayerState.h"

// What an operator has taken out of the picture to film, by its place in GameMain::bOperator. The first one there tells
// that he is an operator.
enum class Film : size_t { NoWords = 1, NoScreens = 2, NotMe = 3 };

namespace GameMain {
inline bool films(Film without) { return bOperator[size_t(without)]; }
inline void endFilming() { std::fill(bOperator.begin() + 1, bOperator.end(), false); }
}  // namespace GameMain
