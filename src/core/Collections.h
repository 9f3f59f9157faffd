#pragma once
#include "engine/Precompiled.h"

// The collection books.
namespace GameMain {
extern State<std::vector<int>> listSuJibAttain;
extern State<std::vector<int>> listSuJibAttain_Item;        // registered already
extern State<std::vector<int>> listSuJibRegisterable_Item;  // could be now
extern State<std::vector<int>> ListDogamAttain;             // the older item book
extern State<std::vector<int>> ListDogamRegisterable;
extern State<OrderedMap<int, bool>> monsterDogamGroupInfo;  // was the reward taken?
}  // namespace GameMain
