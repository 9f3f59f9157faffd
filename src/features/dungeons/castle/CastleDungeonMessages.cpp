#include "features/dungeons/castle/CastleDungeonMessages.h"

#include "core/Countdown.h"
#include "net/Handler.h"
#include "ui/Helpers.h"

State<OrderedMap<int, CastleDungeonData>> GameMain::Dic_CastleDungeonTime = fresh;
Listeners<> dungeons::castleDungeonsChanged;

namespace {
using namespace NetworkProcess;
const net::Reply onInfo(&ReceiveCastleDungeonInfo), onStart(&ReceiveCastleDungeonStart),
    onEntry(&ReceiveCastleDungeonEnter);
const net::Handler onTime(&ReceiveCastleDungeonTime);

State<int> _iCastleDungeonIndex = fresh, _iCastleDungeonFloor = fresh;  // where the player is; 0: outside
}  // namespace

void NetworkMain::SendCastleDungeonInfo(int iDungeonIndex) {
  Log::log("CP_MUNPA_CASTLE_RAID_DUNGEON_INFO");
  request(UILock::CastleProcess, CP_MUNPA_CASTLE_RAID_DUNGEON_INFO{.i32DungeonIndex = iDungeonIndex});
}
void NetworkProcess::ReceiveCastleDungeonInfo(const SP_MUNPA_CASTLE_RAID_DUNGEON_INFO& info) {
  if (failed(info.i32Reuslt)) return;
  CastleDungeonData& dungeon = GameMain::Dic_CastleDungeonTime[info.i32DungeonIndex];
  dungeon.uDungeonTime = stampAfter(info._ui32DungeonTimeSec);
  dungeon.iDungeon_ButtonType = info._i32ButtonType;
  dungeon.iDungeon_OpenCount = info._i32OpenCount;
  dungeon.iDungeon_Lock = info._i32OpenType;

  const std::vector<int> all = TextDataHolder::GetTextData_CastleDungeonInfo().m_dicTextData_CastleDungeonInfo.keys();
  const auto place = std::find(all.begin(), all.end(), info.i32DungeonIndex);
  if (place != all.end() && place + 1 != all.end()) NetworkMain::SendCastleDungeonInfo(*(place + 1));
  dungeons::castleDungeonsChanged.tell();
}

void NetworkMain::SendCastleDungeonStart(int iDungeonIndex) {
  Log::log("CP_MUNPA_CASTLE_RAID_DUNGEON_START");
  request(UILock::CastleProcess, CP_MUNPA_CASTLE_RAID_DUNGEON_START{.i32DungeonIndex = iDungeonIndex});
}
void NetworkProcess::ReceiveCastleDungeonStart(const SP_MUNPA_CASTLE_RAID_DUNGEON_START& reply) {
  if (failed(reply.i32Reuslt)) return;
  CastleDungeonData* dungeon = GameMain::Dic_CastleDungeonTime.find(reply.i32DungeonIndex);
  if (!dungeon) return;
  toastGood(tr("UI.CASTLE_DUNGEON.OPEN_ALRAM"));
  --dungeon->iDungeon_OpenCount;
  dungeon->iDungeon_ButtonType = 2;
  NetworkMain::SendCastleDungeonInfo(reply.i32DungeonIndex);  // for how long?
  dungeons::castleDungeonsChanged.tell();
}

void NetworkMain::SendCastleDungeonEnter(int iDungeonIndex, int iDungeonFloor, int iType) {
  Log::log("CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER");
  request(UILock::CastleProcess,
          CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER{
              .i32DungeonIndex = iDungeonIndex, .i32DungeonFloor = iDungeonFloor, .i32Type = iType});
}
void NetworkProcess::ReceiveCastleDungeonEnter(const SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER& reply) {
  if (failed(reply.i32Reuslt)) return;
  _iCastleDungeonIndex = reply.i32DungeonIndex;
  _iCastleDungeonFloor = reply.i32DungeonFloor;
}

void NetworkProcess::ReceiveCastleDungeonTime(const SP_MUNPA_CASTLERAID_DUNGEON_TIME& news) {
  if (_iCastleDungeonIndex == 0 || _iCastleDungeonFloor == 0) return;
  if (CastleDungeonData* dungeon = GameMain::Dic_CastleDungeonTime.find(_iCastleDungeonIndex))
    dungeon->uDungeonTime = stampAfter(news._ui32DungeonTimeSec);
  dungeons::castleDungeonsChanged.tell();
}
