#include "core/Collections.h"

State<std::vector<int>> GameMain::ListSuJibAttain = fresh, GameMain::listSuJibAttain = ListSuJibAttain;
State<std::vector<int>> GameMain::ListSuJibAttain_Item = fresh, GameMain::listSuJibAttain_Item = ListSuJibAttain_Item;
State<std::vector<int>> GameMain::ListSuJibRegisterable_Item = fresh,
                        GameMain::listSuJibRegisterable_Item = ListSuJibRegisterable_Item;
State<std::vector<int>> GameMain::ListDogamAttain = fresh, GameMain::listDogamAttain = ListDogamAttain;
State<std::vector<int>> GameMain::ListDogamRegisterable = fresh,
                        GameMain::listDogamRegisterable = ListDogamRegisterable;
State<OrderedMap<int, bool>> GameMain::dic_MonsterDogamGroupInfo = fresh,
                             GameMain::monsterDogamGroupInfo = dic_MonsterDogamGroupInfo;
