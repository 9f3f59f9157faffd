#include "features/warps/SavedPositions.h"

#include "core/PlayerState.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "engine/ui/Taps.h"
#include "features/warps/UICon_MapSave.h"
#include "features/warps/Warps.h"
#include "net/DetailWords.h"
#include "net/Handler.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "world/map/MyPlace.h"

State<std::array<struct_PersonalWarpInfo, 10>> GameMain::List_PersonalWarpInfo = fresh;
State<SP_CASH_ITEM_WARP_LIST::enum_CASH_ITEM_WARP_LIST_TYPE> GameMain::e_CashWarpListType =
    starts(SP_CASH_ITEM_WARP_LIST::None);

namespace {
State<CP_CASH_ITEM_WARP> asked = fresh;  // what the coming answer is about

std::string nameOfThisPlace() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const InnerMapInfo* part = map ? map->innerMap(GameMain::MyMapNum) : nullptr;
  if (part) return part->MapName;
  Log::error("saving a position: map {} has no part {}", GameMain::MyMapIndex, GameMain::MyMapNum);
  return "UnkownPlace";
}

void refresh(bool choosesFirst = false) {
  auto* const screen = shown<UICon_MapSave>();
  if (!screen) return;
  screen->UpdateUI(choosesFirst);
  if (choosesFirst) Taps::changes(screen->object());  // a second tap on "delete" would take the first one, too
}
bool isTaken(const struct_PersonalWarpInfo& place) { return place._i32MapIndex > 0; }

void receiveList(const SP_CASH_ITEM_WARP_LIST& list) {
  using Kind = SP_CASH_ITEM_WARP_LIST;
  GameMain::e_CashWarpListType = list._i32Type >= Kind::NomarField && list._i32Type <= Kind::WorldBangPa
                                     ? Kind::enum_CASH_ITEM_WARP_LIST_TYPE(list._i32Type)
                                     : Kind::None;
  for (size_t i = 0; i < GameMain::List_PersonalWarpInfo.size(); ++i)
    GameMain::List_PersonalWarpInfo[i] = list._st_WarpList[i];
  refresh();
}

void carryOut(const CP_CASH_ITEM_WARP& done) {
  auto& all = GameMain::List_PersonalWarpInfo;
  const size_t slot = size_t(done._i32Index - 1);
  if (slot >= all.size()) return;
  struct_PersonalWarpInfo& place = all[slot];
  if (done._i32Type == CP_CASH_ITEM_WARP::Delete) {
    const bool closesUp = std::is_partitioned(all.begin(), all.end(), isTaken);  // the server's list knows no gaps
    place = {};
    if (closesUp) std::rotate(&place, &place + 1, all.data() + all.size());
  }
  if (done._i32Type == CP_CASH_ITEM_WARP::NameChange) place.m_wszName = done.m_wszName;
  const Cell me = GameMain::myTile();
  if (done._i32Type == CP_CASH_ITEM_WARP::Regist_CurPos)
    place = {GameMain::MyMapIndex, NetworkMain::CombineXY(me.x, me.y), done.m_wszName};
}
void receive(const SP_CASH_ITEM_WARP& result) {
  const CP_CASH_ITEM_WARP done = std::exchange(asked, {});
  if (result._i32Result != 0) {
    if (done._i32Type == CP_CASH_ITEM_WARP::Delete) toast(fmt::format("Error Try : {}", done._i32Index - 1));
    TextDataHolder::GetTextData_ErrorMsg().UseMsg(result._i32Result);
  } else if (result._i32Type == done._i32Type) {
    carryOut(done);
    if (done._i32Type != CP_CASH_ITEM_WARP::Warp) refresh(done._i32Type == CP_CASH_ITEM_WARP::Delete);
  }
}
const net::Handler onList(receiveList);
const net::Reply onResult(receive);
}  // namespace

int GameMain::savedPositions() {
  return int(std::count_if(List_PersonalWarpInfo.begin(), List_PersonalWarpInfo.end(), isTaken));
}

void NetworkMain::UI_MapSave(int slot, CP_CASH_ITEM_WARP::enum_Type what, std::string_view name) {
  if (what == CP_CASH_ITEM_WARP::Warp && !mayWarpNow()) return;
  asked = {};
  asked._i32Type = what;
  asked._i32Index = slot + 1;
  asked.m_wszName = what == CP_CASH_ITEM_WARP::Regist_CurPos ? nameOfThisPlace() : std::string(name);
  constexpr const char* actions[] = {"Warp", "Regist_CurPos", "Delete", "NameChange"};  // from 1
  Log::log("CP_CASH_ITEM_WARP - index : {} / {} : {} / {}", asked._i32Index, actions[what - 1], int(what),
           asked.m_wszName.str());
  request(UILock::UI_CashItem_Warp_Warp, asked);
}
