#include "world/auto/AutoPlay.h"

#include "core/HudHooks.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/world/CellDistance.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/packets/Settings.h"
#include "startup/definitions/MapManage.h"
#include "world/auto/TargetSearch.h"
#include "world/combat/Refusals.h"
#include "world/control/ActCycle.h"
#include "world/control/PlayerControl.h"
#include "world/map/MyPlace.h"
#include "world/map/Tiles.h"
#include "world/objects/Clickable.h"

State<bool> AutoPlay::autoPlaytoggle = fresh, AutoPlay::manner = starts(true), AutoPlay::pickUpItem = fresh;
State<float> AutoPlay::_Tooktime = fresh;

using PlayerControl::Order;

namespace {
const net::After onSettings(+[](const SP_Setting&) {  // he may hunt and look for others now
  if (AutoPlay::autoPlaytoggle) AutoPlay::StartAutoPlay();
  Npc_Reserch::AutoReserch();
});

State<RoutineHandle> autoRoutine = fresh;
State<std::set<FieldId>> failedFieldDic = fresh;
State<std::map<FieldId, double>> soughtUntil = fresh;  // prey that he can't strike from safe ground

void act() {
  switch (PlayerControl::GetTargetType()) {
    case Order::Attack: return PlayerControl::AttackToggle_New(true);
    case Order::PickUp: return PlayerControl::ItemPickUpToggle(true);
    default: Log::error("Fatal error ");
  }
}

std::vector<Cell> freeAround(Cell centre, int reach) {
  std::vector<Cell> free;
  for (int x = centre.x - reach; x < centre.x + reach; ++x)
    for (int y = centre.y - reach; y < centre.y + reach; ++y)
      if (GameMain::IsTileAvailable(Cell{x, y})) free.push_back({x, y});
  return free;
}
void walkToOneOf(const std::vector<Cell>& tiles) {
  PlayerControl::SetDestTile(tiles[size_t(Random::below(int(tiles.size())))], false);
}
constexpr int farthest = 7;  // where no area limits him

bool RandomMove() {
  PlayerControl::ClearAllAction();
  const int limit = AutoPlay::area();
  const Cell here = GameMain::myTile(), centre = limit < 0 ? here : Cell(PlayerControl::vecSavePos);
  std::vector<Cell> free = freeAround(centre, limit < 0 ? farthest : limit);
  if (limit == 0 && centre != here && GameMain::IsTileAvailable(centre)) free.push_back(centre);
  if (free.empty()) {
    Log::log("RandomMove failed : there is no available tile");
    return false;
  }
  walkToOneOf(free);
  return true;
}

// A step towards where he can strike his prey. Then he chooses anew, and leaves what stands behind a wall.
void leaveSafeGround(const Clickable& prey) {
  constexpr double patience = 5;
  const double until = soughtUntil.try_emplace(prey.unique, Clock::gameTime() + patience).first->second;
  std::vector<Cell> free = freeAround(GameMain::myTile(), farthest);
  const int reach = control::reachOf(prey) + prey.bodySize;
  std::erase_if(free, [&](Cell tile) { return combat::isSafe(tile) || distance(tile, prey.finaltilexy) > reach; });
  if (!free.empty() && Clock::gameTime() < until) return walkToOneOf(free);
  soughtUntil.erase(prey.unique);
  AutoPlay::PathFailed();
  RandomMove();
}

// A bow reaches far out of safe ground, and what lies on it can't be taken.
bool isHeldBack() {
  const Clickable* const target = PlayerControl::targetclickable.get();
  const Order order = PlayerControl::HaveWeActTarget();
  return PlayerControl::CanIAct() == 0 && (order == Order::Attack || order == Order::PickUp) &&
         combat::isOnSafeGround() && PlayerControl::CheckDistance(*target, control::reachOf(*target));
}

// A partner whom he chooses while he hunts isn't prey.
const Clickable* spared() {
  const Clickable* const target = PlayerControl::targetclickable.get();
  return target && target->Equipable() && combat::whyNotFight(*target, true) ? target : nullptr;
}

Routine WaitforNextAct() {
  constexpr float longest = 180;
  AutoPlay::_Tooktime = 0;
  while (!spared() && (PlayerControl::CanIAct() != 0 || PlayerControl::HaveWeActTarget() != Order::None)) {
    if (NetworkMain::canSend()) AutoPlay::_Tooktime += Clock::frameTime();  // nobody acts while the line is closed
    if (AutoPlay::_Tooktime > longest) {
      Log::error("Autoplay waitforNextAct took Too Long : target[{}] Act [{}]", int(PlayerControl::HaveWeActTarget()),
                 PlayerControl::CanIAct());
      AutoPlay::PathFailed();  // or he would begin with the same one
      co_return;
    }
    if (isHeldBack())
      PlayerControl::GetTargetType() == Order::PickUp ? AutoPlay::PathFailed()
                                                      : leaveSafeGround(*PlayerControl::targetclickable);
    co_await nextFrame;
  }
}

// He has a moment to heal him, then the hunt goes on.
Routine careFor(const Clickable* partner) {
  const double patience = Clock::gameTime() + 3;
  const auto isOver = [=] { return Clock::gameTime() > patience || spared() != partner; };
  co_await until(isOver);
  if (spared() == partner) PlayerControl::ClearAllAction();
}

Routine AutoPlayLoop_New() {
  while (AutoPlay::autoPlaytoggle && player::isHere()) {
    PlayerControl::byTap = false;
    if (const Clickable* const partner = spared()) {
      co_await careFor(partner);
      continue;
    }
    const Clickable* const target = PlayerControl::targetclickable.get();  // whoever he last spoke to isn't hunted
    const Order chosen = target && PlayerControl::isPeaceful(*target) ? Order::None : PlayerControl::GetTargetType();
    if (chosen == Order::Attack || chosen == Order::PickUp || AutoPlay::FindTarget_New(true)) {
      act();
    } else if (!RandomMove()) {
      co_await seconds(1);
      continue;
    }
    co_await nextFrame;
    co_await WaitforNextAct();
    if (PlayerControl::GetTargetType() != Order::None) continue;
    co_await seconds(0.1);
    PlayerControl::ClearAllAction();
  }
}
}  // namespace

bool AutoPlay::StartAutoPlay() {
  autoRoutine.stop();
  autoPlaytoggle = true;
  autoRoutine = control::host().start(AutoPlayLoop_New());
  return true;
}
bool AutoPlay::StopAutoPlay() {
  failedFieldDic.clear();
  soughtUntil.clear();
  if (!autoPlaytoggle && !autoRoutine.running()) return false;
  autoRoutine.stop();
  autoPlaytoggle = false;
  PlayerControl::ClearAllAction();
  return true;
}
void AutoPlay::comeToMap() {
  constexpr int goesOnThere = 102;
  if (GameMain::MyMapIndex != goesOnThere) return hud::ClickAuto(false);
  if (!autoPlaytoggle) return;
  const InnerMapInfo* part = GameMain::myMapPart();
  if (part && part->bVillage) return hud::ClickAuto(false);
  StopAutoPlay();
  PlayerControl::vecSavePos = GameMain::myTile();
  StartAutoPlay();
}

bool AutoPlay::FindTarget_New(bool ClearAction) {
  if (ClearAction) PlayerControl::ClearAllAction();
  return AppointNextTarget(PlayerControl::targetclickable.get(), false);
}

void AutoPlay::PathFailed() {
  if (PlayerControl::targetclickable)
    failedFieldDic.insert(PlayerControl::targetclickable->unique);
  else
    Log::error("PathFailed : Fatal error");
  PlayerControl::ClearAllAction();
}
void AutoPlay::RemovePathFailed(FieldId unique) {
  failedFieldDic.erase(unique);
  soughtUntil.erase(unique);
}
bool AutoPlay::isUnreachable(FieldId unique) { return failedFieldDic.count(unique) != 0; }
void AutoPlay::forgetUnreachable(size_t candidates) {
  if (failedFieldDic.size() + 1 >= candidates) failedFieldDic.clear();
}

int AutoPlay::area() {
  const int chosen = int(Setting::AutoBattleRange);
  const std::vector<int>& areas = TextDataHolder::GetTextData_Define().List_AutoPlay_AreaValue;
  return chosen == 0 || size_t(chosen) > areas.size() ? -1 : areas[size_t(chosen) - 1];
}
