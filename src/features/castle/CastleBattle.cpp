#include "features/castle/CastleBattle.h"

#include "core/Countdown.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "data/castle/TextData_CastleNpcInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "features/castle/CastleCycle.h"
#include "features/castle/CastleNotices.h"
#include "features/castle/UICon_QuickCastle.h"
#include "net/Handler.h"
#include "net/packets/Player.h"
#include "net/packets/Rivals.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"

State<int> GameMain::iNowCastleIndex = fresh;
State<bool> GameMain::_bCastlePKOff = fresh;
State<std::array<int, 4>> NetworkProcess::_iTopHp = fresh;
State<uint32_t> NetworkProcess::_uCastleWarpDelayTime = fresh, NetworkProcess::_uOriginCastleWarpDelayTime = fresh,
                NetworkProcess::_uCastleTopDestroyTime = fresh;

void NetworkMain::SendCastleBattleMap(int castle, BattleWay way, int warp) {
  Log::log("CP_VOVADU_CASTLE_BATTLEMAP");
  request(UILock::CastleProcess,
          CP_VOVADU_CASTLE_BATTLEMAP{.i32CastleIndex = castle, .i32Type = int(way), .i32WarpIndex = warp});
}

namespace {
using namespace NetworkProcess;

void rest(int64_t milliseconds) {
  const auto seconds = uint32_t(std::clamp<int64_t>(milliseconds, 0, INT32_MAX));
  _uOriginCastleWarpDelayTime = seconds > 0 && seconds < 1000 ? 1 : seconds / 1000;
  _uCastleWarpDelayTime = GameMain::GetTImestampNowRealTime() + _uOriginCastleWarpDelayTime;
}
void keepHealth(const Array<int32_t, 4>& towers) {
  std::copy(towers.begin(), towers.end(), _iTopHp.begin());
  if (auto* panel = shown<UICon_QuickCastle>()) panel->draw();
}

const net::Reply onBattle(+[](const SP_VOVADU_CASTLE_BATTLEMAP& reply) {
  if (failed(reply.i32Result)) return;
  const BattleWay way{reply.i32Type};
  if (way == BattleWay::Enter) GameMain::iNowCastleIndex = reply.i32CastleIndex;
  if (way == BattleWay::Leave) {
    GameMain::_bCastlePKOff = GameMain::bPkMode;
    GameMain::iNowCastleIndex = 0;
    if (!castle::onCastleMap()) castle::layDownArms();  // he is out already
  }
  _uBattleStartTime = reply.ui32BattleStartTimeStmap;
  _uBattleEndTime = reply.ui32BattleEndTimeStmap;
  _uCastleTopDestroyTime = reply.ui32CastleTopDestroyTime;
  rest(reply.i32CastWarpCoolTime);
  keepHealth(reply.byDoorNpcHPpercent);
});
const net::After onCharacter(+[](const SP_MyCharacterInfo_New& info) { rest(info._PC_Info._uCastleWarpDelayTime); });
const net::Handler onHealth(+[](const SP_VOVADU_CASTLE_NPC_HP_BROADCAST& news) {
  keepHealth(news.byDoorNpcHPpercent);
});

// --- what everybody hears

const net::Handler onHolder(+[](const SP_VOVADU_MESSAGE_BROADCAST& news) {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  const uint32_t left = secondsUntil(news.ui32BattleEndTimeStmap);
  _strDefenceName = std::string(news._wcOwnerClanName);
  _uCastleTopDestroyTime = now + TextDataHolder::GetTextData_CastleNpcInfo().GetCastleTopRegenTime(news.i32CastleIndex);
  if (news.i32Type != 0 && news.i32Type != 1) return;
  const std::string side = news.i32Type == 1 ? "DEFENSE" : "ATTACK";
  const std::string text = tr("UI.CASTLE_BROADCAST.CONTENT") + "\n\n" + tr("UI.CASTLE_BROADCAST.TIME");
  UIManager::ConfirmCastleProcess(
      tr("UI.CASTLE_BROADCAST." + side + "_TITLE"), tr("UI.CASTLE_BROADCAST." + side + "_SUB"), 1, [](auto...) {},
      replaced(replaced(replaced(text, "<MUNPANAME>", _strDefenceName), "<MM>", std::to_string(left / 60)), "<SS>",
               std::to_string(left % 60)),
      left);
});

const net::Handler onEnd(+[](const SP_VOVADU_CASTLE_BATTLE_END& news) {
  const auto* castle =
      TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.find(news.i32CastleIndex);
  if (!castle) return;
  GameMain::iNowCastleIndex = 0;
  _List_StateAlarm.clear();  // the next one is told of anew
  const std::string text = tr("UI.CASTLE_BROADCAST.END_CONTENT",
                              {{"<MUNPANAME>", news._wcOwnerClanName}, {"<CASTLENAME>", castle->strCastle_Name}}) +
                           "\n\n" + tr("UI.CASTLE_BROADCAST.END_MASTERNAME", {{"<MASTERNAME>", news._wcOwnerCharName}});
  const int rank = news.i32CastleBattleRanking;  // 0: his guild took no part
  UIManager::ConfirmCastleProcess(
      tr("UI.CASTLE_BROADCAST.END_TITLE"),
      rank ? tr("UI.CASTLE_BROADCAST.END_RANKING", {{"<RANKING>", std::to_string(rank)}}) : "", 0, [](auto...) {}, text,
      0);
});

// Special people of the castle appear, and lend their strength to who kills them.
const net::Handler onNpc(+[](const SP_VOVADU_MESSAGE_BUFF_NPC_KILL_BROADCAST& news) {
  enum { Summoned, Killed };
  const auto* its =
      TextDataHolder::GetTextData_CastleNpcInfo().m_dicTextData_CastleNpcIndexKeyInfo.find(news.i32NpcIndex);
  const auto* npc = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(news.i32NpcIndex);
  if (!its || !npc) return;
  const std::string& name = npc->GetNPCName();
  if (news.i32Type == Summoned) {
    const auto& castles = TextDataHolder::GetTextData_CastleInfo_New();
    const auto* castle = castles.m_dicTextData_CastleInfo_New.find(its->iCaslteNpc_CastleType);
    if (!castle) castle = &castles.m_dicTextData_CastleInfo_New.at(castles.GetFirstCastleIndex());
    UIManager::Confirm_BossAppearMsg(
        tr("UI.CASTLE_NPC.SUMMON", {{"<CASTLENAME>", castle->strCastle_Name}, {"<NPCNAME>", name}}), false,
        CastleMsg_EffType::None, CastleMsg_ImgType::None);
  }
  if (news.i32Type == Killed)
    UIManager::ConfirmCastleProcess(
        tr("UI.CASTLE_BROADCAST.NPC_KILL", {{"<NPCNAME>", name}}), tr("UI.CASTLE_BROADCAST.SPECIAL_BUFF"), 0,
        [](auto...) {},
        tr("UI.CASTLE_BROADCAST.NPC_KILL_CONTENT", {{"<MUNPANAME>", news._wcOwnerClanName}, {"<NPCNAME>", name}}), 0);
});
}  // namespace

void castle::layDownArms() {
  if (std::exchange(GameMain::_bCastlePKOff, false)) NetworkMain::SendPacket(CP_PK_MODE{.i32Mode = 0});
}
