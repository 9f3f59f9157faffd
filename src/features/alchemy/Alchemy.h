#pragma once
#include "core/ItemLiveData.h"
#include "engine/Precompiled.h"
#include "engine/base/State.h"

// What a player asks of the alchemist's jar, as messages number it.
enum class AlchemyRequest : int { Open = 0, DrawAnew = 1, Perform = 2, FirstDraw = 3 };

namespace GameMain {
extern State<OrderedMap<int, ItemLiveData_New>> Dic_AlchemyInven;  // what the server's jar holds, by its place
}
namespace NetworkMain {
// `uUseItem`: the essence that pays for the first draw, else 0. The materials by their places in the jar, 0 for none.
void SendAlchemyItem(AlchemyRequest iType, uint64_t uUseItem, std::span<const uint64_t> uItemMatter);
}  // namespace NetworkMain
