#pragma once
#include "core/Castles.h"
#include "engine/base/NamedEnum.h"
#include "engine/base/State.h"
#include "net/packets/Castles.h"

// Each castle goes round: declarations, a battle, its taxes.
NAMED_ENUM(CASTLE_TIME_STATE, int, CTS_LOADING = 0, CTS_NONE = 1, CTS_DECLARE_START = 2, CTS_DECLARE_END = 3,
           CTS_READY_TEN_MIN = 4, CTS_BATTLE = 5, CTS_BATTLE_END = 6, CTS_TARIFF_START = 7, CTS_TARIFF_END = 8)

// The castle of the player's server as it was last told. Times are the server's.
namespace NetworkProcess {
extern State<SP_VOVADU_CASTLE_INFO> castleInfo, worldCastleInfo;
extern State<stCastleSaveInfo> castleSaved;  // castle 0: nothing has come
extern State<int> _iBattleJoinType;          // 0: the player may fight
extern State<uint32_t> _uDeclareEndTime, _uBattleReadyTime, _uBattleStartTime, _uBattleEndTime;
extern State<std::string> _strDefenceName;                                  // who holds it
extern State<OrderedMap<int, CastleRankingPoint>> _Dic_CastlePointRanking;  // how the guilds stand in the battle
extern State<std::set<int>> _List_StateAlarm;                               // phases that the player was told of

void ReceiveVovaduCastleInfo(const SP_VOVADU_CASTLE_INFO& castle);
inline CASTLE_TIME_STATE castlePhase() { return CASTLE_TIME_STATE{castleSaved._eState}; }
}  // namespace NetworkProcess

namespace castle {
std::string untilBattle(uint32_t secondsLeft);  // in its two largest units; 0: "-"
}
