#include "features/guild/raids/Raids.h"

#include "core/Dungeons.h"
#include "core/ServerTime.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "data/guild/TextData_BangpaRaid.h"
#include "data/guild/TextData_MunpaRaid.h"
#include "features/guild/raids/Control_MunpaRaid_Info.h"
#include "features/guild/raids/older/Control_MunpaRaid_Detail.h"
#include "features/quests/QuestTapCon.h"
#include "net/Handler.h"
#include "ui/framework/OlderWindows.h"

State<SP_MUNPA_RAID_DUNGEON_INFO> guild::raidDungeon = fresh;
State<SP_MUNPA_RAID_RANK_INFO> guild::raidRanking = fresh;

namespace {
using Type = RaidProcess_Type;
uint32_t in(uint32_t seconds) { return GameMain::GetTImestampNowRealTime() + seconds; }
void redraw() {
  if (auto* window = shown<Control_MunpaRaid_Info>()) window->refresh();
}

const net::Reply onInfo(+[](const SP_MUNPA_RAID_INFO& info) {
  auto* levels = TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo.find(info._i32BossIndex);
  _TextData_MunpaRaid* row = levels ? levels->find(info._i32Raiddiff) : nullptr;
  if (!row) return;
  row->iRemainCnt = info._i32SummonCnt;
  row->iCurrentState = info._i32State;
  row->iCurrentPoint = info._i32CurrentPoint;
  redraw();
  if (auto* older = older::shown<Control_MunpaRaid_Detail>()) older->Setting(info);
});

// Summons and entries succeed with 0, leaving and the check with 1.
const net::Reply onProcess(+[](const SP_BANGPA_RAID_PROCESS& reply) {
  constexpr int left = 1;
  const Type type{reply._i32Type};
  if (type == Type::Summon_Check) {
    if (reply._i32Result == left)
      GameMain::bangpaRaidEndTimeStamp = reply._i32BossIndex ? in(reply._ui32RemainTime) : 0;
    if (auto* older = older::shown<Control_MunpaRaid_Detail>()) older->Init_Time();
  } else if (type == Type::Exit) {
    if (reply._i32Result != left) return void(failed(reply._i32Result));
    GameMain::enteredDungeon = {};
    GameMain::bangpaBossValue = 0;
    GameMain::bangpaRaidEndTimeStamp = 0;
  } else if (type == Type::Join) {
    if (failed(reply._i32Result)) return;
    GameMain::enteredDungeon = {Enum_DungeonType::MunpaRaid, reply._i32BossIndex, reply._i32Raiddiff};
    GameMain::bangpaRaidEndTimeStamp = in(reply._ui32RemainTime);
    GameMain::bangpaBossValue = 0;
  } else if (type == Type::Summon) {
    failed(reply._i32Result);
    auto* const older = older::shown<Control_MunpaRaid_Detail>();
    if (older) older->RaidProcess_Update();
    if (older || shown<Control_MunpaRaid_Info>())
      NetworkMain::BangPa_BossInfo_Request(reply._i32BossIndex, reply._i32Raiddiff);
  }
});

const net::Handler onMessage(+[](const SP_BANGPA_RAID_MESSAGE& news) {
  constexpr int won = 1;
  if (news._i32Type != won) {
    if (auto* window = shown<Control_MunpaRaid_Info>()) window->askServer();
    return toastGood(tr(fmt::format("UI.BANGPA.RAID.MESSAGE.{}", news._i32Type)));
  }
  GameMain::bangpaBossValue = 1;
  const int here = GameMain::enteredDungeon.of(Enum_DungeonType::MunpaRaid);
  if (const auto* raid = TextDataHolder::GetTextData_BangpaRaid().Return_RaidInfo(here))
    GameMain::bangpaRaidEndTimeStamp = in(raid->ui32ExitTime);
  toastGood(tr("UI.BANGPA.RAID.EXIT.ALARM"));
  QuestTapCon::Update_QuestCon();
});

const net::Reply onDungeon(+[](const SP_MUNPA_RAID_DUNGEON_INFO& info) {
  if (failed(info._i32Result)) return;
  guild::raidDungeon = info;
  if (auto* window = shown<Control_MunpaRaid_Info>()) window->ClickDungeonResult();
});
const net::Reply onOpened(+[](const SP_MUNPA_RAID_DUNGEON_START& reply) {
  if (failed(reply._i32Result)) return;
  auto* window = shown<Control_MunpaRaid_Info>();
  if (!window) return;
  toastGood("문파 던전이 개방되었습니다.");
  window->ClickMunpaDungeon();
});
const net::Reply onEntered(+[](const SP_MUNPA_RAID_DUNGEON_ENTER& reply) {
  if (!failed(reply._i32Result)) GameMain::enteredDungeon = {Enum_DungeonType::MunpaDungeon, reply._i3RaidIndex};
});
const net::Reply onRanking(+[](const SP_MUNPA_RAID_RANK_INFO& reply) {
  if (failed(reply._i32Result)) return;
  guild::raidRanking = reply;
  if (auto* window = shown<Control_MunpaRaid_Info>()) window->RankingCon->answered();
});
}  // namespace

void NetworkMain::BangPa_BossInfo_Request(int raid, int diff) {
  Log::log("CP_BANGPA_RAID_INFO: {}/{}", raid, diff);
  request(UILock::None, CP_MUNPA_RAID_INFO{._i32RaidIndex = raid, ._i32Raiddiff = diff});
}
void NetworkMain::BangPa_BossProcess_Request(int boss, int type) {
  Log::log("CP_BANGPA_RAID_PROCESS");
  request(UILock::None, CP_MUNPA_RAID_PROCESS{._i32BossIndex = boss, ._i32Type = type});
}
void NetworkMain::MunpaRaidEntry(int raid, int diff, int type) {
  Log::log("CP_MUNPA_RAID_PROCESS");
  request(UILock::None, CP_MUNPA_RAID_PROCESS{._i32BossIndex = raid, ._i32Raiddiff = diff, ._i32Type = type});
}
void NetworkMain::GetMunpaDungeon(int raid) {
  Log::log("CP_MUNPA_RAID_DUNGEON_INFO");
  request(UILock::None, CP_MUNPA_RAID_DUNGEON_INFO{._i3RaidIndex = raid});
}
void NetworkMain::MunpaDungeonOpen(int dungeon) {
  Log::log("CP_MUNPA_RAID_DUNGEON_START");
  request(UILock::None, CP_MUNPA_RAID_DUNGEON_START{._i3RaidIndex = dungeon});
}
void NetworkMain::MunpaDungeonEnter(int dungeon) {
  Log::log("CP_MUNPA_RAID_DUNGEON_ENTER");
  request(UILock::None, CP_MUNPA_RAID_DUNGEON_ENTER{._i3RaidIndex = dungeon});
}
void NetworkMain::GetMunpaRanking(int raid) {
  Log::log("CP_MUNPA_RAID_RANK_INFO");
  request(UILock::None, CP_MUNPA_RAID_RANK_INFO{._i32RaidIndex = raid});
}
