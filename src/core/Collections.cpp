#include "core/Collections.h"

State<std::vector<int>> GameMain::listSuJibAttain = fresh;
State<std::vector<int>> GameMain::listSuJibAttain_Item = fresh;
State<std::vector<int>> GameMain::listSuJibRegisterable_Item = fresh;
State<std::vector<int>> GameMain::ListDogamAttain = fresh;
State<std::vector<int>> GameMain::ListDogamRegisterable = fresh;
State<OrderedMap<int, bool>> GameMain::monsterDogamGroupInfo = fresh;
