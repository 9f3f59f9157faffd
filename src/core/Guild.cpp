#include "core/Guild.h"

State<int> GameMain::iMunpa_Dia = fresh, GameMain::munpa_Dia = iMunpa_Dia;
State<int64_t> GameMain::iMunpa_Coin = fresh, GameMain::munpa_Coin = iMunpa_Coin;
State<int> GameMain::iMunpa_Level = fresh, GameMain::munpa_Level = iMunpa_Level;
State<uint32_t> GameMain::iMunpa_Contribute = fresh, GameMain::munpa_Contribute = iMunpa_Contribute;
State<OrderedMap<uint32_t, MunpaMemberData>> GameMain::Dic_MunpaMemberData = fresh,
                                             GameMain::dicMunpaMemberData = Dic_MunpaMemberData;
State<OrderedMap<uint32_t, MunpaData_Simple>> GameMain::DicAllianceMunpaData = fresh,
                                              GameMain::dicAllianceMunpaData = DicAllianceMunpaData;
State<OrderedMap<uint32_t, MunpaData_Simple>> GameMain::DicEnemyMunpaData = fresh,
                                              GameMain::dicEnemyMunpaData = DicEnemyMunpaData;
State<OrderedMap<uint32_t, MunpaData_Simple>> GameMain::DicRequestMunpaData = fresh,
                                              GameMain::dicRequestMunpaData = DicRequestMunpaData;
State<OrderedMap<int, BangpaBuffInfo>> GameMain::DicMunpaBuff = fresh, GameMain::dicMunpaBuff = DicMunpaBuff;
State<OrderedMap<int, BangpaBuffInfo>> GameMain::dic_ApplyBangPaBuff = fresh,
                                       GameMain::dic_bangpaBuff = dic_ApplyBangPaBuff;
State<OrderedMap<int, BangpaBuffInfo_Coin>> GameMain::dic_Apply_CoinBangPaBuff = fresh,
                                            GameMain::dic_bangpaBuff_Coin = dic_Apply_CoinBangPaBuff;
State<OrderedMap<std::string, Sprite>> GameMain::Dic_CustomMark = freshPerRun,
                                       GameMain::dic_CustomMark = Dic_CustomMark;
State<OrderedMap<int, int>> GameMain::_Dic_MunpaBuffActive = fresh;
State<MyMunpaData> GameMain::MyMunpa = fresh;
State<OrderedMap<uint32_t, MunpaRequestData>> GameMain::dicMunpaRequestData = fresh;
