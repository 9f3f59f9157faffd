#include "features/death/Losses.h"

#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Restores.h"
#include "data/growth/TextData_ExpInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/death/UICon_Restore.h"
#include "features/death/older/RestoreUIContainer.h"
#include "net/Handler.h"
#include "net/packets/Rivals.h"
#include "ui/Helpers.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/HudPanel.h"
#include "ui/hud/Shortcuts.h"

void NetworkMain::GetRestoreData() {  // the player goes on meanwhile
  Log::log("CM_RESTOREINFO : ");
  SendPacket(CP_RestoreInfo{});
  UIManager::UILock_Hold(UILock::GetRestoreData);
}
static void buyBack(RestoreType_New type, uint64_t key, bool ruby) {
  Log::log("CM_RESTORE :  / {} / {} / {}", int(type), key, ruby);
  request(UILock::Restore, CP_Restore{.iType = int(type), .u64ItemUnique = key, .bRuby = ruby});
}
void NetworkMain::RestoreItem(uint64_t key, bool ruby) { buyBack(RestoreType_New::ITEM, key, ruby); }
void NetworkMain::RestoreExp(uint32_t key, bool ruby) { buyBack(RestoreType_New::EXP, key, ruby); }

bool expComesBackFree() { return GameMain::freeRestoreExpCnt > 0 || GameMain::chargeFreeRestoreExpCnt > 0; }
double partOfLevel(int64_t experience) {
  const auto* const level = TextDataHolder::GetTextData_ExpInfo().m_dicTextData_ExpInfo.find(player::level());
  return level && level->iExp_NeedExp ? double(experience) / double(level->iExp_NeedExp) : 0;
}
std::string returnedText(int64_t lost, double part, bool whole) {
  const int percent = whole ? 100 : 80;
  const int64_t back = lost / 100 * percent + lost % 100 * percent / 100;  // however much it is
  return fmt::format("{}({}%)", grouped(back), withDecimals(part * percent, 2));
}

namespace {
using namespace GameMain;

struct Losses : HudPanel {
  void OnWorldEntered() override { NetworkMain::GetRestoreData(); }
};
HUD_PANEL(Losses, "", 94)

// The server answers to a restored item that was worn: it goes back where nothing took its place.
void wearAgain(uint64_t unique) {
  const Owned item = owned(unique);
  if (item && CheckEquipItem(ItemEquipPos_New(item.row->iItem_EquipLoc)) == 0) EquipAndUse(unique);
}

bool tellScreens() {  // false: none shows
  auto* const today = shown<UICon_Restore>();
  auto* const older = older::shown<RestoreUIContainer>();
  if (today) today->ReceiveRestoreList();
  if (older) older->ReceiveRestoreList();
  return today || older;
}

const net::Reply onList(&NetworkProcess::ReceiveRestoreInfo), onRestored(&NetworkProcess::ReceiveRestore);
const net::Before restoredWords(+[](const SP_Restore& reply) {
  Log::log("SM_RESTORE  :  / {} / {} / {} / {}", reply.iResult, reply.iType, reply.u64ItemUnique,
           reply.iFreeRestoreExpCnt);
});
}  // namespace

void NetworkProcess::ReceiveRestoreInfo(const SP_RestoreInfo& list) {
  dicRestoreExp.clear();
  dicRestoreItem.clear();
  freeRestoreExpCnt = list.iFreeRestoreExpCnt;
  chargeFreeRestoreExpCnt = list.i32AddFreeRestoreCnt;
  for (const ::RestoreExp& one : list.restoreExp)
    if (one.iLossExp > 0 && one.iLossExpType >= 0 && one.iLimitTime != 0 && !dicRestoreExp.contains(one.uUid))
      dicRestoreExp.add(one.uUid,
                        {one.iLossExp, one.iLossExpType, one.iLimitTime, one.iCashCost, one.iCoinCost, one.uUid});
  for (const ::RestoreItem& one : list.restoreItem)
    if (const uint64_t unique = one.ItemInfo.i64unique;
        unique != 0 && one.limitTime != 0 && !dicRestoreItem.contains(unique))
      dicRestoreItem.add(unique, {one.limitTime, one.CoinCost, one.CashCost, one.dwItemLimitSecond,
                                  ItemLiveData_New::from(one.ItemInfo)});
  restore = false;  // what was lost stands on the list
  BaseScreenUI::SetRestoreBtn();
  tellScreens();
}

void NetworkProcess::ReceiveRestore(const SP_Restore& reply) {
  if (failed(reply.iResult)) return;
  const bool item = reply.iType != int(RestoreType_New::EXP);
  const uint64_t key = reply.u64ItemUnique;
  freeRestoreExpCnt = reply.iFreeRestoreExpCnt;
  chargeFreeRestoreExpCnt = reply.i32ResultAddRestoreCnt;
  item ? dicRestoreItem.erase(key) : dicRestoreExp.erase(uint32_t(key));
  if (dicRestoreExp.empty() && dicRestoreItem.empty()) restore = false;
  BaseScreenUI::SetRestoreBtn();
  if (!tellScreens()) return;
  NetworkMain::GetRestoreData();
  if (item) wearAgain(key);
}
