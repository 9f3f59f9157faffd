// Messages that need no handler of a feature: they change one value, call one operation, or only leave words in the
// log.
#include "net/session/Direct.h"

#include "core/Dungeons.h"
#include "core/HudHooks.h"
#include "core/ServerTime.h"
#include "net/Handler.h"
#include "net/packets/Castles.h"
#include "net/packets/Rivals.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Field.h"
#include "net/packets/Guild.h"
#include "net/packets/Inventory.h"
#include "net/packets/ItemUpgrade.h"
#include "net/packets/Session.h"
#include "net/packets/Settings.h"
#include "net/packets/Social.h"
#include "net/session/WorldHooks.h"
#include "ui/dialogs/FeatureWindows.h"

using net::After;
using net::Handler;
using net::Words;

State<bool> GameMain::_IsReviewEvent = fresh;

namespace {
// --- one operation each
const Words debugWords(+[](const SP_DebugMapInfo& p) { Log::log("SM_DEBUGMAPINFO {}", p.iCnt); });
const Handler debugMap(+[](const SP_DebugMapInfo& p) { field::DrawMapDebug(firstN(p.tileInfo, p.iCnt)); });

const Words slotWords(+[](const SP_QuickSlot& p) { Log::log("SM_QUICKSLOT :{}({})", p.u64ItemUnique, p.Index); });
const net::Reply slot(+[](const SP_QuickSlot& p) { hud::RegistResult(p); });

const Words partyWords(+[](const SP_Party_Process& p) { Log::log("SM_PARTY_PROCESS  : {} / {}", p.iType, p.strName); });
const Handler partyStep(+[](const SP_Party_Process& p) { party::PartyProcess(p.iType, p.strName); });

const Words dailyRewardWords(+[](const SP_DAILY_DUNGEON_REWARD&) { Log::log("SM_DAILY_DUNGEON_REWARD  : "); });
const net::Reply dailyReward(+[](const SP_DAILY_DUNGEON_REWARD& p) {
  const std::vector<int> items(p.i32ItemIndex.begin(), p.i32ItemIndex.end());
  const std::vector<int> counts(p.i32Itemcount.begin(), p.i32Itemcount.end());
  UIManager::Confirm_DailyClearCheck(p.i32Result, items, std::vector<bool>(items.size()), counts);
});

const Words certifiedWords(+[](const SP_REQUEST_ACCOUNT_SMS& p) {
  Log::log("SM_REQUEST_ACCOUNT_SMS  : {}", p.i32Result);
});

const Words reviewOpensWords(+[](const SP_CHECK_REVIEW_REWARD& p) {
  Log::log("SM_CHECK_REVIEW_REWARD  : {}", p._i32RewardResult);
});
const Handler reviewOpens(+[](const SP_CHECK_REVIEW_REWARD& p) {
  GameMain::_IsReviewEvent = p._i32RewardResult == 0;  // its button comes with the next map
});
const Words reviewedWords(+[](const SP_REVIEW_REWARD& p) { Log::log("SM_REVIEW_REWARD  : {}", p._i32Result); });
const Handler reviewed(+[](const SP_REVIEW_REWARD&) {
  GameMain::_IsReviewEvent = false;
  hud::SetLevel();  // its button goes
});

const Words raidTimeWords(+[](const SP_MUNPA_RAID_DUNGEON_TIME& p) {
  Log::log("SM_MUNPA_RAID_DUNGEON_TIME  : {}", p._ui32DungeonTime);
});
const Handler raidTime(+[](const SP_MUNPA_RAID_DUNGEON_TIME& p) {
  GameMain::dungeonEndTimeStamp = GameMain::GetTImestampNowRealTime() + p._ui32DungeonTime;
});

// --- words for messages that features take
void noteDungeonEnds(std::string_view message, std::string_view when) {
  Log::log("{}  {}: {} / {}", message, when, GameMain::dungeonEndTimeStamp, GameMain::dungeonEndTimeStamp_Charge);
}
const Words dungeonStart(+[](const SP_Dungeon_Start& p) {
  Log::log("SM_DUNGEON_START  : {} / {}", p.iResult, p.uRemainSec);
  noteDungeonEnds("SM_DUNGEON_START", "Before");
});
const After dungeonStarted(+[](const SP_Dungeon_Start&) { noteDungeonEnds("SM_DUNGEON_START", "After"); });
const Words dungeonStep(+[](const SP_Dungeon_Proc& p) {
  Log::log("SM_DUNGEON_PROC  : {} / {} / {} / {}", p.iResult, p.iDungeonType, p.iDungeonID, p.uVar);
  noteDungeonEnds("SM_DUNGEON_PROC", "Before");
});
const After dungeonStepped(+[](const SP_Dungeon_Proc&) { noteDungeonEnds("SM_DUNGEON_PROC", "After"); });
const Words storage(+[](const SP_Storage_Trade& p) {
  Log::log("SM_STORAGE_TRADE : {} / {} / {} / {}", p.iResult, p.iType, p.ItemInfo.i64unique, p.ItemInfo._ui32Count);
});
const Words bossArea(+[](const SP_BOSSAREA_BOSSDATA& p) {
  const BossAreaInfo& area = p.bossAreaInfo;
  Log::log("SM_BOSSAREA_BOSSDATA : {} / {} / {} / {} ({}) / {} ({}) / {} / {}", p._i32Result, area.i32GroupIndex,
           area.i32LocalIndex, area.i32State_ArrayNum, area.i32StateIndex(), area.i32Next_ArrayNum, area.i32NextIndex(),
           area.i32RegenTime, area.charName);
});
const Words time(+[](const SP_Timestamp& p) {
  const auto local = GameMain::GetDateTime_ByLocal(p.uVarTime);
  const auto day = std::chrono::floor<std::chrono::days>(local);
  const std::chrono::year_month_day date(day);
  Log::log("SM_TIMESTAMP : {}-{}-{} {}", int(date.year()), unsigned(date.month()), unsigned(date.day()),
           GameMain::GetTime(GameMain::GetTime_ByLocal(p.uVarTime)));
});

// --- only words
const Words loaded(+[](const SP_LoadCharacter&) { Log::log("SM_LOADCHARACTER"); });
const Words made(+[](const SP_CharMadeInfo&) { Log::log("SM_CHARMADEINFO"); });
const Words zone(+[](const SP_ZONE&) { Log::log("SM_ZONE"); });
const Words guildBuff(+[](const SP_Munpa_Buff&) { Log::log("SM_MUNPA_BUFF  : "); });
const Words campChange(+[](const SP_CAMP_INFO_CHANGE&) { Log::log("SM_CAMP_INFO_CHANGE  : "); });
const Words camp(+[](const SP_CAMP&) { Log::log("SM_CAMP  : "); });
const Words debugging(+[](const SP_Debuging& p) {
  Log::log("SM_DEBUGING");
  Log::log("SM_DEBUGING RUnique[ {}]", p.RUnique);
  Log::log("SM_DEBUGING Message[ {}]", p.strMsg);
});
const Words npcGone(+[](const SP_NPCDisAppear& p) { Log::log("SM_NPCDISAPPEAR {}", p._NpcIndex); });
const Words health(+[](const SP_HP& p) { Log::log("SM_HP :{}", p.iCurHP); });
const Words inner(+[](const SP_MP& p) { Log::log("SM_MP : {}", p.iCurMP); });
const Words oldChat(+[](const SP_Chat_1& p) { Log::log("SM_CHAT_1 : ({}) {}", p.uFieldUnique, p.Msg); });
const Words enchanted(+[](const SP_ItemEnchant_Succes& p) { Log::log("SM_ITEMENCHANT_SUCCESS  : {}", p.iEnchant); });
const Words disposition(+[](const SP_DISPOSITION_CHANGE& p) {
  Log::log("SP_DISPOSITION_CHANGE  : {} / {}", p._i32Result, p._i32Disposition);
});
const Words castleTax(+[](const SP_Reply_CastleTax&) { Log::error("Unused message SM_REPLY_CASTLE_TAX received"); });
const Words castleTimes(+[](const SP_WorldCastle_Schedule&) {
  Log::error("Unused message SM_WORLDCASTLE_SCHEDULES received");
});
}  // namespace
