#include "features/awakening/Awakening.h"

#include "core/Buffs.h"
#include "core/ServerTime.h"
#include "data/growth/TextData_AwakeTrans.h"
#include "data/settings/TextData_Define.h"
#include "features/awakening/BaseScreenCon_Awake.h"
#include "features/awakening/UICon_Awakening.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using namespace NetworkProcess;
const net::Handler onAll(&ReceiveAllAwakeningData), onTime(&ReceiveAwakeTimeUpdate), onAppear(&ReceiveAwakeAppear);
const net::Reply onTry(&ReceiveTryAwake), onTrans(&ReceiveAwakeTrans);

const _TextData_AwakeTrans* looks(int index) {
  return TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.find(index);
}
}  // namespace

// --- the tree
const _TextData_Awakening_GroupData* awakening::page(int index) {
  const auto* group = table().m_PageGroup_GroupData.find(index);
  return group ? *group : nullptr;
}
const std::vector<int>& awakening::nodesOf(int index, int nodeGroup) {
  static const std::vector<int> none;
  const auto* its = page(index);
  const auto* nodes = its ? its->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.find(nodeGroup) : nullptr;
  return nodes ? *nodes : none;
}
bool awakening::isWhole(int page, int nodeGroup) {
  const auto& nodes = nodesOf(page, nodeGroup);
  return std::all_of(nodes.begin(), nodes.end(), isOpen);
}
int awakening::running() {
  for (const auto& [weapon, time] : GameMain::Dic_Awakening_RemainTime)
    if (time._fStartRemainUse != 0) return weapon;
  return 0;
}

// --- requests
void NetworkMain::TryAwake(int i32AwakePageNum) {
  Log::log("CP_TryAwake : {}", i32AwakePageNum);
  request(UILock::Awakening, CP_TryAwake{._i32TryPage = i32AwakePageNum});
}
void NetworkMain::Awakening(int i32JobNum) {
  Log::log("CP_Awake_Trans : {}", i32JobNum);
  request(UILock::Awakening, CP_Awake_Trans{._i32Job = i32JobNum});
}

// --- the nodes
void NetworkProcess::ReceiveAllAwakeningData(const SP_AllAwakeningData& all) {
  constexpr size_t bits = 50;
  GameMain::dic_AwakeningData.clear();
  for (const AwakeningData& one : all._awakeningDatas) {
    if (one._i32Group == 0) continue;
    const auto* page = awakening::page(one._i32Group);
    if (!page) {
      Log::log("NetworkProcess - ReSetAwakeningData Error 서버에서 받은 각성 페이지가 클라에는 없는 페이지 :{}",
               one._i32Group);
      continue;
    }
    const auto& nodes = page->_i32List_AwakeIndex_beContained_OnGroup;
    for (size_t i = 0; i < std::min(nodes.size(), bits); ++i)
      if (!GameMain::dic_AwakeningData.add(nodes[i],
                                           AwakeningData::GetBegyengStateValue(one._ui64BegyengIndex >> i & 1)))
        Log::warning("node {} of the awakening tree was told twice", nodes[i]);
  }
  PlayData::buffsChanged.tell();
}

void NetworkProcess::ReceiveTryAwake(const SP_TryAwake& reply) {
  const int node = reply._i32Awakening_NodeIndex;
  const bool opened = !failed(reply._i32Result);
  if (awakening::node(node) && (opened || !GameMain::dic_AwakeningData.contains(node)))
    GameMain::dic_AwakeningData.set(node, AwakeningData::GetBegyengStateValue(opened));
  PlayData::buffsChanged.tell();
  if (auto* screen = shown<UICon_Awakening>()) screen->ReserveServer_AwakeningResult(reply._i32Result, node);
}

// --- the awakened looks
void NetworkProcess::ReceiveAwakeTrans(const SP_Awake_Trans& reply) {
  enum { Ended = 0, Started = 1 };
  if (failed(reply._i32Result)) return;
  auto& times = GameMain::Dic_Awakening_RemainTime;
  const auto* row = looks(reply._i32Awake);
  if (reply._i32type == Ended || (reply._i32type == Started && row))
    for (auto& [weapon, time] : times) time._fStartRemainUse = 0;
  if (row) {
    GameMain::str_AwakeRemainTime& time = times[row->_i32HighGroup];
    time._i32Second_MaxUseAbleSecond = reply._i32Origin_Total_UseableTime;
    time._i32RemainSecond = reply._RemainTime;
    if (reply._i32type == Started) {
      const uint32_t now = GameMain::GetTImestampNowRealTime();
      time._fStartRemainUse = now;
      time.fRealTimeStamp_AwakeCool = now + TextDataHolder::GetTextData_Define()._i32_Awake_Common_CoolTime;
    }
  }
  PlayData::buffsChanged.tell();
  if (auto* panel = BaseScreenUI::panel<BaseScreenCon_Awake>())
    panel->OnAwakeSuccess(reply._i32type == Started && row ? row->_i32HighGroup : 0);
}

void NetworkProcess::ReceiveAwakeTimeUpdate(const SP_AwakeTimeUpdate& news) {
  if (news._i32Job < 1 || news._i32Job > awakening::classes) return;
  GameMain::str_AwakeRemainTime& time = GameMain::Dic_Awakening_RemainTime[news._i32Job];
  time._i32RemainSecond = news._i32RemainTime;
  time._i32Second_MaxUseAbleSecond = news._i32Origin_Total_UseableTime;
  BaseScreenUI::showAwakeButton();
}

void NetworkProcess::ReceiveAwakeAppear(const SP_AWAKE_APPEAR& news) {
  const FieldId unique = news._dwOwnerFieldunique;
  if (!FieldObjectManage::find(unique)) return Log::log("SP_AWAKE_APPEAR 없는 유니크  : {}", unique);
  PC_Info_New info;
  info.dwDetail = news._dwDetail1, info.dwDetail2 = news._dwDetail2;
  info.dwDetail3 = news._dwDetail3, info.dwDetail4 = news._dwDetail4;
  const int index = int(info.GetValue_Bit(PC_Info_New::AwakeTransIndex));
  if (index != 0 && !looks(index))
    return Log::error("SP_AWAKE_APPEAR_Process 클라이언트 문서에 없는 AwakeTransIndex 받음 : {}", index);
  PC* const who = FieldObjectManage::as<PC>(unique);
  if (!who) return Log::log("SP_AWAKE_APPEAR PC아닌 유니크  : {}", unique);
  const int body = GameMain::FindPcIndex(info);
  who->transformInfo.i32AwakeTransIndex = index;
  who->transformInfo.i32AwakeTransPCIndex = body;
  who->transformInfo.i32AwakeTransPageEnd = info.GetValue_Bit(PC_Info_New::AwakeTransPageAll_Open) != 0;
  who->pcOriginIndex = info.GetOriginPCIndex();
  who->CharTransform_Awake(index != 0, index, who->transformInfo.i32AwakeTransPageEnd, unique, body);
}
