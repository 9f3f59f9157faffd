// What the log says of the messages on the way into the world, and how far the player has come on it.
#include "core/AppHooks.h"
#include "net/DetailWords.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "net/packets/Quests.h"
#include "net/packets/Session.h"
#include "startup/FlowHooks.h"

using net::Before;
using net::Words;
using NetworkMain::UncombineX, NetworkMain::UncombineY;

namespace {
const Words connected(+[](const SP_Connected&) {
  Log::log("SM_CONNECTED");
  app::SetLog("NetworkMain/SP_Connected");
});
const Words signedIn(+[](const SP_Login& p) {
  Log::log("SM_LOGIN : {}", p.byResult);
  app::SetLog(fmt::format("NetworkMain/SP_Login : {}", p.byResult));
});
const Words token(+[](const SP_CharToken& p) {
  Log::log("SM_CHARTOKEN : {}", p.iResult);
  app::SetLog(fmt::format("NetworkMain/SP_CharToken : iResult : {}", p.iResult));
});
const Before character(+[](const SP_CharINFO& p) {
  NetworkMain::inQueue = false;  // his turn has come
  Log::log("SM_CHARINFO : {} / {}", p.CurCharNum, p.CharCnt);
});
const Before quests(+[](const SP_MyQuestInfo&) {
  Log::log("SM_MYQUEST_INFO : ");
  NetworkMain::bLoadWait = false;  // the first map shows what the quests ask for
});
const Before mapLoad(+[](const SP_MapLoad& p) {
  if (p.mapIndex > 0) NetworkMain::currentOrder = ProcessOrder::mapLoad;
  NetworkMain::inQueue = false;  // or he was let back in
  Log::log("SM_MAPLOAD : {}", p.mapIndex);
  app::SetLog(fmt::format("NetworkMain/SP_MapLoad : mapid : {}", p.mapIndex));
});
const Words everything(+[](const SP_MyCharacterInfo_New&) {
  Log::log("SM_MYCHARACTERINFO : ");
  app::SetLog("NetworkMain/SP_MyCharacterInfo_New");
});
const Before myself(+[](const SP_MyAppear& p) {
  Log::log("SM_MYAPPEAR Enter");
  Log::log("SM_MYAPPEAR : Server[{}]({}, {}, {})", p._worldTeam, p._mapIndex, UncombineX(p._position),
           UncombineY(p._position));
  app::SetLog(fmt::format("NetworkMain/SP_MyAppear : mapid : {}", p._mapIndex));
  NetworkMain::currentOrder = ProcessOrder::regen;  // all that the character's coming starts sees it
});

const Words move(+[](const SP_Move& p) {
  Log::log("SM_MOVE : {} ({} , {}) : {}, Type : {}", p.dwFieldUnique, UncombineX(p._poition), UncombineY(p._poition),
           p._result, p._i32Type);
});
const Words death(+[](const SP_Die& p) {
  Log::log("SM_DIE  : {}, Type - {}, Index - {}", p.dwFieldUnique_die, p._ui32AttackType, p._ui32AttackIndex);
});
}  // namespace
