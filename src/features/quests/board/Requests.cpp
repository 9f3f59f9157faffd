// What the boards ask the server for, and what it tells of them.
#include "core/FieldHooks.h"
#include "core/Player.h"
#include "features/quests/Requests.h"

#include "core/Counts.h"
#include "core/Hub.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "data/quests/TextData_Request.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Lists.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/board/RequestBoard.h"
#include "features/quests/flow/Rewards.h"
#include "features/warps/Warps.h"
#include "net/Handler.h"
#include "net/packets/Quests.h"
#include "net/session/MapLoad.h"
#include "ui/Helpers.h"
#include "ui/badges/Hooks.h"
#include "ui/badges/QuestBadges.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/BusyOverlay.h"
#include "ui/framework/Gates.h"
#include "ui/items/Reward.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using Row = _TextData_Request;
const TextData_Define& define() { return TextDataHolder::GetTextData_Define(); }
constexpr int noList = -1;
State<int> awaited = starts(noList);  // the region whose list the player has asked for last

// --- what the server tells

void receiveList(const SP_Request_List& list) {
  auto& requests = GameMain::dic_RegistRequestData;
  const int region = list._i32Local;
  GameMain::request_RefleshRemain = countOf(list._i32RefleshCount);
  GameMain::request_ClearCount = countOf(list._i32ClearCount);
  requests.eraseIf([&](int, const RequestData& one) { return one._i32Local == region; });
  for (const QuestInfo_Reqeust& one : list._i32Arr_RequestIndex) {
    if (one.iQIDX == 0) continue;
    const Row* row = quests::requestRow(one.iQIDX);
    if (!row) {
      Log::error("없는 의뢰인덱스 받음 - RequestList : {}", one.iQIDX);
      continue;
    }
    Log::log("SP_Request_List - i32Local : {} / {} / {}", region, one.iQIDX, one.iCur);
    const auto& done = list._iClearIndex;
    const bool rewarded = holds(done, one.iQIDX);
    if (!requests.add(one.iQIDX,
                      {region, one.iQIDX, one.iCur, one.iCur >= 0, one.iCur >= row->_i32TargetValue, rewarded}))
      Log::error("SP_Request_List - SameKeyError i32Local : {} / {} / {}", region, one.iQIDX, one.iCur);
  }
  QuestTapCon::Update_QuestCon();
  eachBoard([&](RequestBoard& board) { board.OnChange_QuestList(region); });
  FieldObjectManage::SetNpcQuestIcon();
  BadgeManager_New::Update_RequestBadge();
  // Most lists nobody waits for: on a slow line they come while he waits for something newer.
  if (list._bReflesh && awaited == region && UIManager::waitsFor(CP_Request_Process::protocolId))
    UIManager::UILock_Off();
}

void reward(const Row& row, int region) {
  quests::restInVillage();
  UIManager::BaseUIActiveController();
  const JOB_TYPE job = player::job();
  std::vector<int> items, counts;
  if (const int item = row._Dic_Job_RewardItem.get(job)) items = {item}, counts = {row.i32Reward_ItemCount};
  UIManager::ConfirmWin_Reward(
      "임무 보상", "◈ " + row._StrTitle, [] {}, items,
      std::vector<bool>(items.size(), row._Dic_Job_RewardItemBoundType.get(job)), ui::numbersOn(items, counts),
      enum_CostType::Coin, row.i32Reward_Coin, row.i32Reward_Exp);
  NetworkProcess::RequestProcessf(REQUEST_MSG_REQUESTLIST, region, false);
  GameMain::dic_RegistRequestData.erase(row._i32Index);
}

const char* complaintOf(enum_RequestProcess type) {  // about one that no list has brought
  switch (type) {
    case REQUEST_MSG_DECLINE: return "없는 의뢰번호 삭제 요청";
    case REQUEST_MSG_WARP: return "없는 의뢰번호 워프 요청";
    case REQUEST_MSG_Complete: return "없는 의뢰번호 완료 요청";
    case REQUEST_MSG_REWARD: return "없는 의뢰번호 보상 요청";
    case REQUEST_MSG_GOAL: return "없는 의뢰번호 값수정 요청";
    default: return "등록안된 의뢰번호";
  }
}
void apply(enum_RequestProcess type, const Row& row, int value) {
  RequestData* const request = GameMain::dic_RegistRequestData.find(row._i32Index);
  if (!request) return Log::error("{} : {}", complaintOf(type), row._i32Index);
  switch (type) {
    case REQUEST_MSG_ACCEPT: request->RequestStart(request->_i32Local, row._i32Index, value); break;
    case REQUEST_MSG_DECLINE:
      request->RequestStart(request->_i32Local, row._i32Index, 0);
      request->_bProgress = false;
      break;
    case REQUEST_MSG_Complete: request->_bClear = true; break;
    case REQUEST_MSG_REWARD: return reward(row, request->_i32Local);
    case REQUEST_MSG_GOAL: request->_i32ProcessValue = value; break;
    default: break;
  }
}

void receive(const SP_Request_Process& told) {
  const int index = told._i32QIDX;
  const auto type = enum_RequestProcess(told._i32Type);
  const Row* row = quests::requestRow(index);
  if (failed(told._i32Result)) return;
  if (!row && type >= REQUEST_MSG_ACCEPT) return toast(tr("SYSTEM.MSG.FAIL.REQUEST"));
  if (row && type == REQUEST_MSG_WARP) QuestTapCon::bMapLoadWait = row->IsNeedActivityAutoFight();
  if (row && type >= REQUEST_MSG_ACCEPT) apply(type, *row, told._i32Var);
  QuestTapCon::Update_QuestCon();
  eachBoard([](RequestBoard& board) { board.Update_UI(); });
  FieldObjectManage::SetNpcQuestIcon();
  if (type != REQUEST_MSG_GOAL) BadgeManager_New::Update_RequestBadge();
  if (type == REQUEST_MSG_ACCEPT || type == REQUEST_MSG_Complete) QuestTapCon::QuestResetEffect(index, true);
  if (type == REQUEST_MSG_GOAL) QuestTapCon::QuestProgressEffect(index, true);
}

const net::Handler onList(receiveList), onProcess(+[](const SP_Request_Process&told) {
  receive(told);
  if (told._bAnswer) UIManager::UILock_Off();
});
}  // namespace

void badges::askForRequests() { quests::Request_To_Server_AllRequestData(false); }

// --- what is asked

void NetworkProcess::RequestProcessf(enum_RequestProcess type, int request, bool NeedLock) {
  if (type == REQUEST_MSG_WARP) {
    if (const int refusal = GameMain::TryWarp(-1)) return GameMain::TryWarpErrorMsg(refusal);
    NetworkMain::_dic_TempValue_Save[NetworkMain_Temp_Value::Warp_FadeType] = 1;
  }
  Log::log("CP_Request_Process : {} / {}", nameOf(type), request);
  if (NeedLock) awaited = type <= REQUEST_MSG_REFLESH ? request : noList;
  const CP_Request_Process asked{._i32Type = int(type), ._i32QIDX = request};
  NeedLock ? ::request(UILock::QuestProcess, asked) : NetworkMain::SendPacket(asked);
}

bool quests::requestsAreOn() { return define().text("RequestIcon") == "0"; }
const Row* quests::requestRow(int request) {
  return TextDataHolder::GetTextData_Request().m_dicTextData_Request.find(request);
}
void quests::Request_To_Server_AllRequestData(bool NeedLock) {
  if (!requestsAreOn()) return GameMain::dic_RegistRequestData.clear();
  for (const auto& [region, requests] : TextDataHolder::GetTextData_Request().m_dicTextData_LocalListRequest_Index)
    NetworkProcess::RequestProcessf(REQUEST_MSG_REQUESTLIST, region, NeedLock);
}
int quests::Max_Data() { return define().number("Request_MaxData", 6); }
int quests::Max_Reflesh() {
  const size_t prices = define().List_CostType_RequestCostType.size();
  return prices ? int(prices) : 15;
}
int quests::refreshesLeft() { return std::max(Max_Reflesh() - GameMain::request_RefleshRemain, 0); }

bool quests::Check_RequestWarp(int request, bool bNeedMsg) {
  const auto refuse = [&](const std::string& why) {
    if (bNeedMsg) toast(why);
    return false;
  };
  const Row* row = requestRow(request);
  if (!row) return refuse(fmt::format("{}{}", tr("SYSTEM.ERROR.Null"), request));
  if (row->_i32_WarpInfoIndex == 0) return refuse(tr("SYSTEM.ERROR.Warp.11"));
  if (const int why = bNeedMsg ? GameMain::TryWarp(row->_i32_WarpInfoIndex) : 0)
    return GameMain::TryWarpErrorMsg(why), false;
  return GameMain::money >= row->_i32MoveCost || refuse(tr("SYSTEM.ERROR.NeedMoney"));
}
void quests::ClickRequestWarp(int request) {
  if (!Check_RequestWarp(request, true)) return;
  const Row& row = *requestRow(request);
  const auto go = Asker(*GameMain::instance).hears([request](bool yes) {
    if (!yes) return;
    PlayerControl::ClearAllAction();
    NetworkProcess::RequestProcessf(REQUEST_MSG_WARP, request, true);
  });
  const std::string world = row.GetLocate_WorldName(), place = row.GetLocate();
  const std::string question =
      world == place ? tr("SYSTEM.LOCAL.MOVE", {{"<LOCAL_NAME>", place}})
                     : tr("UI.REQUEST.WORLD.WARP.CONFIRM", {{"<WORLD_NAME>", world}, {"<LOCAL_NAME>", place}});
  UIManager::ConfirmWin_Cost(tr("SYSTEM.WARP.COST"), row._i32MoveCost,
                             tr("SYSTEM.BASIC.GET") + UIManager::GetName_Goods(enum_CostType::Coin), GameMain::money,
                             go, question, enum_CostType::Coin, enum_CostType::Coin);
}
