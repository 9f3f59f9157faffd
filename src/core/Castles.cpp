#include "core/Castles.h"

State<OrderedMap<int, class_CastleInfo>> GameMain::dic_Castle = fresh;
State<OrderedMap<int, OrderedMap<uint32_t, class_CastleChallengeInfo>>> GameMain::dic_CastleChallenge = fresh;
State<OrderedMap<int, OrderedMap<int, int>>> GameMain::dic_CastleUpgradeInfo = fresh;
State<OrderedMap<int, OrderedMap<int, class_MercenaryList>>> GameMain::dic_Mercenary = fresh;
State<OrderedMap<int, OrderedMap<int, class_MercenaryList>>> GameMain::dic_MercenaryReward = fresh;
State<OrderedMap<int, class_MercenaryRecruitList>> GameMain::dic_MercenaryRecruit = fresh;
State<OrderedMap<uint32_t, Declare_4725k>> GameMain::dic_DeclareInfo = fresh;
State<OrderedMap<uint32_t, Alliance_4725k>> GameMain::dic_AllianceInfo = fresh;
State<int> GameMain::MaxDeclareCnt = fresh;
State<int> GameMain::curCastleIndex = fresh;
State<uint32_t> GameMain::curCastleUnique = fresh;
State<uint32_t> GameMain::ui32_OwnerGuildUnique = fresh;
State<bool> GameMain::signBoardCheck = fresh;
State<int> GameMain::iWorldCastleBuff = fresh;
State<int> GameMain::iTax_Local = starts(1), GameMain::iTax_NpcShop = starts(1);
State<int> GameMain::iTax_Tranning = starts(1), GameMain::iTax_WorldExchange = starts(1);
State<bool> GameMain::bCampTimeRemain = starts(true);
State<SP_MUNPA_CASTLE_INFO> NetworkProcess::MunpaCastleData = fresh;
