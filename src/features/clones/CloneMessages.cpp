#include "features/clones/CloneMessages.h"

#include "core/Clones.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/clones/UICon_Clone.h"
#include "features/clones/UICon_QuickClone.h"
#include "net/Handler.h"
#include "ui/Helpers.h"

namespace {
State<bool> opensScreen = fresh;  // the list was asked for to open the clones' screen

// Every request holds the lock until its reply, or until the connection is lost.
bool waits() { return PlayerControl::UILockSet.count(UILock::Clone) != 0; }

template <class Packet>
void ask(const char* name, const Packet& packet) {
  Log::log("{}", name);
  request(UILock::Clone, packet);
}

void redrawQuickPanel() {
  if (auto* panel = shown<UICon_QuickClone>()) panel->QuickMenuSetting();
}
}  // namespace

void NetworkProcess::GetCloneSummonStatus(CloneOrder order, int slot) {
  if (order == CloneOrder::Summon && waits()) return toast(tr("UI.CLONE.SUMMON_ERROR"));
  ask("CM_CLONE_SUMMON_PROCESS", CP_CLONE_SUMMON_PROCESS{.i32RequestType = int(order), .i32CloneIndex = slot});
}
void NetworkProcess::GetCloneInfo(bool opens) {
  opensScreen = opens;
  ask("CM_CLONE_INFO_LIST", CP_CLONE_INFO_LIST{});
}
void NetworkProcess::GetCloneInventoryInfo() { ask("CM_UPDATE_CLONE_INVEN", CP_UPDATE_CLONE_INVEN{}); }
bool NetworkProcess::haveClonesGathered() {
  return !GameMain::_Dic_CloneItemList.empty() || GameMain::_i32CloneGetExp > 0 || GameMain::_i32CloneGetCoin > 0;
}
void NetworkProcess::GetCloneItems() {
  if (waits()) return;
  if (!haveClonesGathered()) return toast(tr("UI.CLONE.INVEN_TRADE_EMPTY_ERROR"));
  ask("CM_CLONE_INVEN_TRADE_ITEM", CP_CLONE_INVEN_TRADE_ITEM{});
}
void NetworkProcess::GetCloneName(int slot, const std::string& name) {
  ask("CM_UPDATE_CLONE_NAME", CP_UPDATE_CLONE_NAME{.i32CloneIndex = slot, .strName = name});
}
void NetworkProcess::GetCloneSetting(int slot, const CloneSetting& setting) {
  const auto& [preset, type, manner, loot] = setting;
  ask("CM_UPDATE_CLONE_SETTING",
      CP_UPDATE_CLONE_SETTING{.i32CloneIndex = slot, .stCloneSetting = {preset, type, manner, loot}});
}
void NetworkProcess::GetCloneAdd() { ask("CM_OPEN_CLONE_COUNT", CP_OPEN_CLONE_COUNT{}); }

namespace {
// It also tells of a clone that comes home by itself, so it ends no other wait.
void ReceiveCloneSummon(const SP_CLONE_SUMMON_PROCESS& reply) {
  UIManager::UILock_Off(UILock::Clone);
  if (failed(reply.i32Result)) return;
  auto& inField = GameMain::_List_CloneUnique;
  std::erase(inField, reply.ui32FieldUnique);
  if (reply.i32Type == 0) inField.push_back(reply.ui32FieldUnique);  // 1 and 2: it has left
  if (shown<UICon_Clone>() || shown<UICon_QuickClone>())
    NetworkProcess::GetCloneInfo(opensScreen);  // the answer to an earlier one may still open it
}

// --- replies
void ReceiveCloneInfoList(const SP_CLONE_INFO_LIST& list) {
  GameMain::_Dic_CloneInfo.clear();
  for (int slot = 0; const stCloneInfo& one : list.stCloneList) {
    if (one.i32CloneArrayToUser != -1)
      GameMain::_Dic_CloneInfo.add(slot, {.i32CloneArrayToUser = one.i32CloneArrayToUser,
                                          .i32SummonStartTimestamp = one.i32SummonStartTimestamp,
                                          .i32SummonEndTimestamp = one.i32SummonEndTimestamp,
                                          .i32SummonCoolTimestamp = one.i32SummonCoolTimestamp,
                                          .strCloneName = one.strCloneName,
                                          .i32CloneMAXHP = one.i32MaxHp,
                                          .i32CloneCurHP = one.i32CurrentHp,
                                          .i32CloneMAXMP = one.i32MaxMp,
                                          .i32CloneCurMP = one.i32CurrentMp,
                                          .eCloneSummonState = one.eCloneSummonState});
    ++slot;
  }
  if (auto* screen = known<UICon_Clone>()) {
    if (opensScreen)
      screen->Open();
    else if (screen->activeSelf())
      screen->refresh();
  }
  opensScreen = false;
  redrawQuickPanel();
}

void ReceiveUpdateCloneInven(const SP_UPDATE_CLONE_INVEN& bag) {
  GameMain::_i32CloneGetExp = bag.i32Exp;
  GameMain::_i32CloneGetCoin = bag.i32Coin;
  GameMain::_Dic_CloneItemList.clear();
  const auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  for (const ItemInfo_New& one : bag.stCloneItemList)
    if (rows.contains(one.iIndex)) GameMain::_Dic_CloneItemList[one.i64unique] = ItemLiveData_New::from(one);
  if (auto* screen = shown<UICon_Clone>()) screen->_Control_Clone_Info->SetCloneInventory();
}

void ReceiveCloneInvenTradeItem(const SP_CLONE_INVEN_TRADE_ITEM& reply) {
  if (reply.i32Result != 0) return Log::log("SP_CLONE_INVEN_TRADE_ITEM : {}", reply.i32Result);
  if (shown<UICon_Clone>()) NetworkProcess::GetCloneInventoryInfo();
}

void ReceiveCloneName(const SP_UPDATE_CLONE_NAME& reply) {
  if (failed(reply.i32Result)) return;
  CloneInfo* clone = GameMain::_Dic_CloneInfo.find(reply.i32CloneIndex);
  if (!clone) return;
  clone->strCloneName = reply.strName;
  if (auto* screen = shown<UICon_Clone>()) screen->_Control_Clone_Info->CloneNameSetting();
  redrawQuickPanel();
}

void settingsChanged() {
  if (auto* screen = shown<UICon_Clone>()) screen->_Control_Clone_Setting->SubTabSetting();
  redrawQuickPanel();
}
void ReceiveCloneSetting(const SP_UPDATE_CLONE_SETTING& reply) {
  if (failed(reply.i32Result)) return;
  GameMain::_Dic_CloneSetting[reply.i32CloneIndex].DataCopy(reply.stCloneSetting);
  settingsChanged();
}
void ReceiveCloneAdd(const SP_OPEN_CLONE_COUNT& reply) { failed(reply.i32Result); }  // the list follows

// --- news
void ReceiveCloneAllSetting(const SP_UPDATE_CLONE_SETTING_INFO& all) {
  GameMain::_Dic_CloneSetting.clear();
  for (int slot = 0; const stCloneSetting& one : all.stCloneSetting) GameMain::_Dic_CloneSetting[slot++].DataCopy(one);
  settingsChanged();
}
void ReceiveCloneInsertInven(const SP_INSERT_CLONE_INVEN& gained) {
  const ItemLiveData_New item = ItemLiveData_New::from(gained.stCloneItemList);
  GameMain::_Dic_CloneItemList[item.unique] = item;
  if (auto* screen = shown<UICon_Clone>()) screen->_Control_Clone_Info->CloneInvenItemInsert();
}
void ReceiveCloneUpdateExpCoin(const SP_UPDATE_CLONE_EXPCOIN& gained) {
  GameMain::_i32CloneGetExp = gained.i32Exp;
  GameMain::_i32CloneGetCoin = gained.i32Coin;
  if (auto* screen = shown<UICon_Clone>()) screen->_Control_Clone_Info->SetCloneExpCoin();
}

using net::Handler, net::Reply;
const Reply onList(ReceiveCloneInfoList), onBag(ReceiveUpdateCloneInven), onCollected(ReceiveCloneInvenTradeItem),
    onName(ReceiveCloneName), onSetting(ReceiveCloneSetting), onSlot(ReceiveCloneAdd);
const Handler onSummon(ReceiveCloneSummon), onSettings(ReceiveCloneAllSetting), onGain(ReceiveCloneInsertInven),
    onExpCoin(ReceiveCloneUpdateExpCoin);
}  // namespace
