// Gathering: fishing at the water, farming, collecting herbs, and what is done at trees, animals and rocks.
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/ScreenHooks.h"
#include "core/Texts.h"
#include "engine/base/Log.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/packets/Combat.h"
#include "ui/Toasts.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UIManager.h"
#include "world/characters/PC.h"
#include "world/control/ActCycle.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"

namespace {
enum Kind { Fishing = 24, Farming = 25, Herbs = 26 };
State<int> current = fresh;  // what he does

void refresh(PC& who) {
  who.HandleAniLayers();
  who.ChangeChar();
}
void showWork() {
  if (PC* me = FieldObjectManage::GetMyPC()) {
    me->work = current == Fishing ? "Fish" : "Gather";
    refresh(*me);
  }
  constexpr float lasts = 9.8f;
  UIManager::Confirm_GetheringGage(current == Fishing   ? "낚시중"
                                   : current == Farming ? "농경중"
                                   : current == Herbs   ? "채집중"
                                                        : "",
                                   lasts);
}

const net::Handler onProgress(+[](const SP_LIFE_ACTION_PROCESS& work) {
  constexpr int failed = 100, toolPlace = 34;
  if (work.i32Type == failed) {
    toast(tr("UI.PlayerControl.ERROR.MSG.1"));
    control::host().callLater("LifeActionCancel", 0.1, PlayerControl::LifeActionCancel);
    return;
  }
  for (const auto& [unique, place] : GameMain::equipedItem) {
    if (int(place) != toolPlace) continue;
    ItemLiveData_New* tool = GameMain::inventoryItems_New.find(unique);
    if (tool && tool->durability > 0) --tool->durability;
    break;
  }
  screen::updateItemDetail();
  if (GameMain::bLifeAction && work.i32Type >= 3 && work.i32Type <= 5) showWork();
});
}  // namespace

int PlayerControl::waterFacing(Cell tile) {
  std::vector<int> water;
  for (const int way : {1, 2, 3, 4, 5, 6, 7, 0}) {
    const Cell next = Character::GetNextTileofDir(tile, way);
    if (GameMain::GetGridMapName(next.x, next.y) == Fishing) water.push_back(way);
  }
  if (water.empty()) return -1;
  // A straight shore has water ahead and on both slants: he looks straight ahead.
  if (water.size() > 1)
    for (const int ahead : {1, 3, 5, 7}) {
      const auto lies = [ahead](int way) { return (way - ahead + 9) % 8 <= 2; };
      if (lies(water[0]) && lies(water[1])) return ahead;
    }
  return water.back();
}

static void gather(int type) {
  PC* me = FieldObjectManage::GetMyPC();
  if (!me || !me->IsStandby()) return;  // he has gone on
  current = type;
  GameMain::bLifeAction = true;
  const int facing = type == Fishing ? PlayerControl::waterFacing(me->finaltilexy) : -1;
  constexpr int fishing = 5;
  if (facing >= 0) me->ForceDirection(facing);
  NetworkProcess::SendLifeAction(0, facing, fishing);
  showWork();
}
void PlayerControl::LifeActionStart(int iType) {
  ClearAllAction();
  const PC* me = FieldObjectManage::GetMyPC();
  if (!me || iType == 0) return;
  control::host().cancelCalls("FishingDelay");
  if (me->IsStandby()) return gather(iType);
  control::host().callLater("FishingDelay", 0.5, [iType] { gather(iType); });  // his last step would end it
}
void PlayerControl::LifeActionCancel() {
  if (!GameMain::bLifeAction) return;
  GameMain::bLifeAction = false;
  current = 0;
  if (PC* me = FieldObjectManage::GetMyPC()) refresh(*me);
  UIManager::UIClose(enum_UICon::UICon_Confirm_GetheringGage);
}
void PlayerControl::LifeActionToggle_Npc(bool on) {
  if (on && GetTargetType() == Order::LifeAction) {
    SetActButton(true);
    return ContinueAct();
  }
  if (on) toast(tr(targetclickable ? "UI.PlayerControl.ERROR.MSG.6" : "UI.PlayerControl.ERROR.MSG.5"));
  SetActButton(false);
}

void PlayerControl::Unit_LifeActionAnimChange(PC& who, int type, int direction) {
  constexpr int over = 100, asHeStands = 100;
  if (type == over || type == 0) {
    who.bLifeAction = false;
  } else if ((type >= 5 && type <= 7) || (type >= Fishing && type <= Herbs)) {
    who.bLifeAction = true;
    who.work = type == 5 || type == Fishing ? "Fish" : "Gather";
    if ((type == 5 || type == Fishing) && direction != asHeStands) who.ForceDirection(direction);
  } else {
    Log::log("Type : {}생산 에러 입니다.", type);
  }
  refresh(who);
}

void NetworkProcess::SendLifeAction(int iMaterialIndex, int Direction, int iType) {
  Log::log("CM_LIFE_ACTION{} / {}", iMaterialIndex, Direction);
  CP_LIFE_ACTION wish{._i32Type = iType};
  if (iMaterialIndex != -1) wish._i32FishingMaterialIndex = iMaterialIndex, wish._i32Direction = Direction;
  NetworkMain::SendPacket(wish);
}
