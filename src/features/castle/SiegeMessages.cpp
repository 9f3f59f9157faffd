#include "features/castle/SiegeMessages.h"

#include "core/Castles.h"
#include "core/Player.h"
#include "core/Texts.h"
#include "core/ServerTime.h"
#include "features/castle/CastleNotices.h"
#include "features/castle/Uicon_Siege.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/hud/Siege.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

State<OrderedMap<int, SinmulBuff_Char>> GameMain::dic_SinmulBuff = fresh;
State<OrderedMap<int, bool>> GameMain::dic_SinmulBuff_OnOff = fresh;
State<SP_CASTLE_WORLDMAPINFO> castle::battlefield =  // nothing has suffered until that is told
    starts(SP_CASTLE_WORLDMAPINFO{.ui32CastleGate = 100 * 0x010101 << 2, .ui32CastleSinmul = 100 * 0x01010101});
State<uint32_t> castle::warpFreeAt = fresh;

namespace {
using net::Handler;

const Handler phase(+[](const SP_CASTLE_UICON& p) {
  const Siege_State state{p.iCastleType}, before = BaseScreenUI::Base_SiegeState;
  state < Siege_State::Msg ? BaseScreenUI::SiegeIcon_Setting(state, p.ui32_StateRemainInSec)
                           : BaseScreenUI::SiegeMap_Msg(state, p._strGuildName);
  if (before == Siege_State::Eve && state == Siege_State::Ing)
    PlayerControl::ContinueAct();  // who has been told to strike a gate does it now
  // Who looks at the castle sees what can be done with it now. Before a battle its first tab opens, and asks.
  if (shown<Uicon_Siege>() && state != before && state < Siege_State::Msg && state != Siege_State::Eve)
    NetworkMain::GetCastleInfo();
});
const Handler progress(&BaseScreenUI::Receive_SiegeTab_ProgressInfo);
const Handler occupied(&BaseScreenUI::Castle_OccupyState);
const Handler position(&BaseScreenUI::Castle_SinmulBuffPosSet);

// Somebody takes a sacred beast's blessing, takes it from another, or loses it; the beast wakes.
void ReceiveCastleSinmulBroadcast(const SP_CASTLE_SINMUL_BROADCAST& news) {
  enum Event { Taken = 1, TakenOver = 2, Lost = 3, Wakes = 4 };
  const int event = int(news._ui32Type & 0xFFFF), number = int(news._ui32Type >> 16), beast = number - 1;
  if (event < Taken || event > Wakes) return;
  const std::string first = news._strCharName_1;
  const std::string name = number >= 1 && number <= 4 ? tr("UI.SIEGE.LIVE.SINMUL." + std::to_string(number))
                           : number == 5              ? tr("UI.MAIN.SIEGE.SIGNBOARD")
                                                      : "";
  if (event != Wakes && number >= 1 && number <= 4) {
    GameMain::dic_SinmulBuff[beast].name = event == Lost ? "" : first;
    BaseScreenUI::SinmulHolderChanged(beast);
  }
  if (event == Wakes && castle::onCastleMap()) GameMain::BGMProcess("bgm_53_original", false);

  using Eff = CastleMsg_EffType;
  constexpr int defends = 2;
  const Eff effect = event == Lost                    ? Eff::None
                     : event != Taken                 ? Eff::Draw
                     : player::siegeSide() == defends ? Eff::Win
                                                      : Eff::Lose;
  UIManager::Confirm_CastleMsg(
      tr("UI.CASTLE.BROADCAST.MSG." + std::to_string(event),
         {{"<USER_NAME2>", news._strCharName_2}, {"<USER_NAME>", first}, {"<SINMUL_NAME>", name}}),
      event == Lost, effect, CastleMsg_ImgType{number >= 1 && number <= 5 ? number : int(CastleMsg_ImgType::None)});
}
const Handler blessing(&ReceiveCastleSinmulBroadcast);

// How the battle stands, and on which side the player is.
const net::Reply field(+[](const SP_CASTLE_WORLDMAPINFO& now) {
  constexpr int sides[] = {2, 1, 0, 0};  // as characters carry them: the gates' word counts from the defenders
  castle::battlefield = now;
  castle::warpFreeAt = GameMain::GetTImestampNowRealTime() + now._ui32WarpLimitTick;
  for (int beast = 0; beast < 4; ++beast)
    GameMain::dic_SinmulBuff[beast].name = std::string(now.SinmulBuffInfos[size_t(beast)].name);
  if (PC* me = FieldObjectManage::myPC.get()) {
    me->castleteam = sides[now.ui32CastleGate & 3];
    me->Castle_TeamCheck();
  }
  if (auto* screen = shown<Uicon_Siege>()) screen->control_SiegeMove->Castle_WorldMap->Receive_CastleWorldMapInfo();
});
// The map shows the latest of all news.
const net::After live(+[](const SP_CASTLE_LIVE& now) {
  uint32_t& gates = castle::battlefield.ui32CastleGate;
  gates = (gates & 3) | (now._ui32GateAndTowerHpPer & 0xFFFFFF) << 2;
  castle::battlefield.ui32CastleSinmul = now._ui32SinmulHpPer;
});
const net::Reply bosses(+[](const SP_CASTLE_BOSS_INFO& all) {
  if (auto* screen = shown<Uicon_Siege>())
    screen->control_CastleManegement->Receive_CastleManegement(all.bangpaCastleBossInfos);
});
const net::Reply entry(+[](const SP_CASTLE_ENTER& reply) {
  if (shown<Uicon_Siege>()) failed(reply._i32Result);
});
}  // namespace

void NetworkProcess::Siege_BroadCast() { GameMain::signBoardCheck = true; }
void NetworkProcess::CastleTeamCheck() {
  FieldObjectManage::each<PC>([](PC& who) {
    if (!who.isMine()) who.SetNameColor();
  });
}
void NetworkMain::Request_CastleWorldMapInfo_Pos(int beast) {
  Log::log("CP_CASTLE_WORLDMAPINFO_POS : ");
  SendPacket(CP_CASTLE_WORLDMAPINFO_POS{.i32_Unique = beast});
}
void NetworkMain::Request_CastleWorldMapInfo() {
  Log::log("CP_CASTLE_WORLDMAPINFO : ");
  request(UILock::None, CP_CASTLE_WORLDMAPINFO{});
}
void NetworkMain::Request_Castle_Enter() {
  Log::log("CP_CASTLE_ENTER : ");
  request(UILock::None, CP_CASTLE_ENTER{});
}
void NetworkMain::Request_CastleBossInfo() {
  Log::log("CP_CASTLE_BOSS_INFO : ");
  request(UILock::None, CP_CASTLE_BOSS_INFO{});
}
