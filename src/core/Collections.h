#pragma once
#include "engine/Precompiled.h"

// The collection books.
namespace GameMain {
extern State<std::vector<int>> ListSuJibAttain, listSuJibAttain;
extern State<std::vector<int>> ListSuJibAttain_Item, listSuJibAttain_Item;              // registered already
extern State<std::vector<int>> ListSuJibRegisterable_Item, listSuJibRegisterable_Item;  // could be now
extern State<std::vector<int>> ListDogamAttain, listDogamAttain;                        // the older item book
extern State<std::vector<int>> ListDogamRegisterable, listDogamRegisterable;
extern State<OrderedMap<int, bool>> dic_MonsterDogamGroupInfo, monsterDogamGroupInfo;  // was the reward taken?
}  // namespace GameMain
