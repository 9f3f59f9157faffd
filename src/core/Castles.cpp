#include "core/Castles.h"

State<OrderedMap<int, class_CastleInfo>> GameMain::Dic_Castle = fresh, GameMain::dic_Castle = Dic_Castle;
State<OrderedMap<int, OrderedMap<uint32_t, class_CastleChallengeInfo>>> GameMain::Dic_CastleChallenge = fresh,
                                                                        GameMain::dic_CastleChallenge =
                                                                            Dic_CastleChallenge;
State<OrderedMap<int, OrderedMap<int, int>>> GameMain::Dic_CastleUpgradeInfo = fresh,
                                             GameMain::dic_CastleUpgradeInfo = Dic_CastleUpgradeInfo;
State<OrderedMap<int, OrderedMap<int, class_MercenaryList>>> GameMain::Dic_Mercenary = fresh,
                                                             GameMain::dic_Mercenary = Dic_Mercenary;
State<OrderedMap<int, OrderedMap<int, class_MercenaryList>>> GameMain::Dic_MercenaryReward = fresh,
                                                             GameMain::dic_MercenaryReward = Dic_MercenaryReward;
State<OrderedMap<int, class_MercenaryRecruitList>> GameMain::Dic_MercenaryRecruit = fresh,
                                                   GameMain::dic_MercenaryRecruit = Dic_MercenaryRecruit;
State<OrderedMap<uint32_t, Declare_4725k>> GameMain::Dic_DeclareInfo = fresh,
                                           GameMain::dic_DeclareInfo = Dic_DeclareInfo;
State<OrderedMap<uint32_t, Alliance_4725k>> GameMain::Dic_AllianceInfo = fresh,
                                            GameMain::dic_AllianceInfo = Dic_AllianceInfo;
State<int> GameMain::MaxDeclareCnt = fresh, GameMain::maxDeclareCnt = MaxDeclareCnt;
State<int> GameMain::CurCastleIndex = fresh, GameMain::curCastleIndex = CurCastleIndex;
State<uint32_t> GameMain::CurCastleUnique = fresh, GameMain::curCastleUnique = CurCastleUnique;
State<uint32_t> GameMain::ui32_OwnerGuildUnique = fresh, GameMain::ui32_ownerGuildUnique = ui32_OwnerGuildUnique;
State<bool> GameMain::signBoardCheck = fresh;
State<int> GameMain::iWorldCastleBuff = fresh, GameMain::iworldCastleBuff = iWorldCastleBuff;
State<int> GameMain::iTax_Local = starts(1), GameMain::itax_Local = iTax_Local, GameMain::iTax_NpcShop = starts(1),
           GameMain::itax_NpcShop = iTax_NpcShop;
State<int> GameMain::iTax_Tranning = starts(1), GameMain::itax_Tranning = iTax_Tranning,
           GameMain::iTax_WorldExchange = starts(1), GameMain::itax_WorldExchange = iTax_WorldExchange;
State<bool> GameMain::bCampTimeRemain = starts(true), GameMain::bCampTimeRemaining = bCampTimeRemain;
State<SP_MUNPA_CASTLE_INFO> NetworkProcess::MunpaCastleData = fresh;
