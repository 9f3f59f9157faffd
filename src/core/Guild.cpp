#include "core/Guild.h"

State<int> GameMain::munpa_Dia = fresh;
State<int64_t> GameMain::munpa_Coin = fresh;
State<int> GameMain::munpa_Level = fresh;
State<uint32_t> GameMain::munpa_Contribute = fresh;
State<OrderedMap<CharId, MunpaMemberData>> GameMain::dicMunpaMemberData = fresh;
State<OrderedMap<uint32_t, MunpaData_Simple>> GameMain::dicAllianceMunpaData = fresh;
State<OrderedMap<uint32_t, MunpaData_Simple>> GameMain::dicEnemyMunpaData = fresh;
State<OrderedMap<uint32_t, MunpaData_Simple>> GameMain::dicRequestMunpaData = fresh;
State<OrderedMap<int, BangpaBuffInfo>> GameMain::dicMunpaBuff = fresh;
State<OrderedMap<int, BangpaBuffInfo>> GameMain::dic_bangpaBuff = fresh;
State<OrderedMap<int, BangpaBuffInfo_Coin>> GameMain::dic_bangpaBuff_Coin = fresh;
State<OrderedMap<std::string, Sprite>> GameMain::dic_CustomMark = freshPerRun;
State<OrderedMap<int, int>> GameMain::_Dic_MunpaBuffActive = fresh;
State<MyMunpaData> GameMain::MyMunpa = fresh;
State<OrderedMap<CharId, MunpaRequestData>> GameMain::dicMunpaRequestData = fresh;
