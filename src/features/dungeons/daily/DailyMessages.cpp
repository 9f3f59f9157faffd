#include "features/dungeons/daily/DailyMessages.h"

#include "data/dungeons/TextData_DailyDungeon.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/inside/DungeonOnMap.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "features/quests/Talks.h"
#include "net/Handler.h"
#include "startup/FlowHooks.h"

namespace {
using namespace NetworkProcess;
const net::Reply onInfo(&ReceiveDailyDungeonInfo), onStart(&ReceiveDailyDungeonStart), onOut(&ReceiveDailyDungeonOut);
const net::Handler onClear(&ReceiveDailyClear);

TextData_DailyDungeon& table() { return TextDataHolder::GetTextData_DailyDungeon(); }
State<std::pair<int, int>> asked = fresh;
}  // namespace

void NetworkMain::Daily_Dungeon_Info() { request(UILock::None, CP_DAILY_DUNGEON_INFO{}); }
void NetworkProcess::ReceiveDailyDungeonInfo(const SP_DAILY_DUNGEON_INFO& info) {
  table().dic_LimitDailyDungeon.clear();
  for (size_t i = 0; i < info.i32Index.size(); ++i)
    if (info.i32Index[i] != 0) table().dic_LimitDailyDungeon.set(info.i32Index[i], info.i32Count[i]);
  if (auto* screen = shown<UICon_Dungeon>()) screen->_Control_Dungeon_Daily->ListSetting();
}

void NetworkMain::Daily_Dungeon_Start(int DungeonIndex, int iDungeonFloor) {
  asked = {DungeonIndex, iDungeonFloor};
  request(UILock::None,
          CP_DAILY_DUNGEON_START{.i32DailyDungeonIndex = DungeonIndex, .i32DailyDungeonFloor = iDungeonFloor});
}
void NetworkProcess::ReceiveDailyDungeonStart(const SP_DAILY_DUNGEON_START& reply) {
  if (failed(reply.Result)) return;
  GameMain::enteredDungeon = {Enum_DungeonType::Daily, asked.first, asked.second};
  GameMain::uDungeon_Limit_TimeStamp = 0;
  table().Find_DungeonTalkIndex(asked.first, asked.second);
  dungeons::closeScreens();
}

void NetworkProcess::ReceiveDailyClear(const SP_DAILY_CLEAR& news) {
  enum { Won = 0, Leaves = 1 };
  if (news.i32Result == Leaves) return NetworkMain::Daily_Dungeon_Out();
  dungeons::knowWhetherInside();  // who signs in again after winning hears of it before he stands there
  if (news.i32Result == Won && table().iDungeonTalkIndex != 0)
    talkThen({table().iDungeonTalkIndex}, &NetworkMain::Daily_Dungeon_Out);
}
void NetworkMain::Daily_Dungeon_Out() { request(UILock::None, CP_DAILY_DUNGEON_OUT{}); }
void NetworkProcess::ReceiveDailyDungeonOut(const SP_DAILY_DUNGEON_OUT& reply) {
  constexpr int notNow = 676;
  if (reply.i32Result == notNow) toast(tr("UI.DAILYDUNGEON.ERROR.MSG.3"));
  if (reply.i32Result != 0) return;
  GameMain::uDungeon_Limit_TimeStamp = 0;
  table().Dungeon_Setting(true);
}
void NetworkMain::Daily_Dungeon_Reward() { request(UILock::None, CP_DAILY_DUNGEON_REWARD{}); }
void flow::Daily_Dungeon_Reward() { NetworkMain::Daily_Dungeon_Reward(); }
