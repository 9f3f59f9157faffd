// Tile by tile towards what was ordered: each step is asked for and begun at once, the next one planned on arrival.
#include "world/control/ActCycle.h"

#include "core/PlayData.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/world/CellDistance.h"
#include "net/NetworkMain.h"
#include "ui/hud/MayAct.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/Character.h"
#include "world/characters/NpcKind.h"
#include "world/control/PlayerControl.h"
#include "world/map/AStar.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"

using PlayerControl::Order;

State<Cell> PlayerControl::RequestedTile = fresh, PlayerControl::vecSavePos = fresh;
State<float> PlayerControl::lastMoveT = fresh;
State<bool> PlayerControl::bPathFailed = fresh, PlayerControl::byTap = fresh;
Listeners<Cell> PlayerControl::myTileChanged;
State<std::vector<Cell>> control::way = fresh;

namespace {
State<Cell> finalDest = fresh;
State<Cell> alterDest = fresh;  // the nearest tile to it that can be reached

int goalSize() {
  const Clickable* target = PlayerControl::targetclickable.get();
  return target ? target->bodySize : 0;
}
int reach() {
  const Clickable* target = PlayerControl::targetclickable.get();
  return target && !PlayerControl::byTap ? control::reachOf(*target) : 0;
}
Cell goal(bool arrived) {
  if (!arrived && alterDest != Cell{}) return alterDest;
  if (finalDest != Cell{}) return finalDest;
  const Clickable* target = PlayerControl::targetclickable.get();
  return target ? target->finaltilexy : Cell{};
}
bool isThere() {
  switch (PlayerControl::HaveWeActTarget()) {
    case Order::None: return true;
    case Order::Walk: return goal(false) == PlayerControl::RequestedTile;
    default: return distance(PlayerControl::RequestedTile, goal(true)) <= reach() + goalSize();
  }
}

Cell nextStep() {  // none: no way leads there
  const Cell from = PlayerControl::RequestedTile, to = goal(false);
  if (from == to) return {};
  std::vector<Cell>& way = control::way;
  AStar search;
  const auto begun = std::chrono::steady_clock::now();
  way = search.Algorithm(from, to, true, reach(), goalSize());
  const std::chrono::duration<double, std::milli> took = std::chrono::steady_clock::now() - begun;
  constexpr double longest = 10;
  if (took.count() > longest) Log::warning("AstarProcess ({}) : {:.0f}ms", search.looked, took.count());
  if (!way.empty() && way.back() == from) way.pop_back();
  if (way.empty()) return {};
  const Cell step = way.back(), end = way.front();
  if (PlayerControl::GetTargetType() <= Order::Walk) {
    if (end != to) alterDest = end;
    return step;
  }
  return distance(end, to) <= reach() + goalSize() ? step : Cell{};
}

void walk(Character& me, Cell step) {
  NetworkProcess::SendMove(step, step);
  me.Move(step, step, false);
}

void actNext() {
  const Ref<Character> me = FieldObjectManage::me<Character>();
  PlayerControl::bPathFailed = false;
  if (isThere()) return PlayerControl::targetclickable ? PlayerControl::Attack_new() : PlayerControl::ClearAllAction();
  if (PlayerControl::RequestedTile == Cell{}) {
    Log::log("RequestedTile is zero");
    return PlayerControl::ClearAllAction();
  }
  if (me->IsStiffen()) return;
  if (PlayData::_MoveCool > Clock::realTime()) return PlayerControl::DelayedContinueAct_Delay(0.1f);
  const Cell step = nextStep();
  if (step == Cell{}) {
    Log::log("Path finding failed");
    PlayerControl::bPathFailed = true;
    if (AutoPlay::autoPlaytoggle) AutoPlay::PathFailed();
    return;
  }
  walk(*me, step);
  if (!AutoPlay::autoPlaytoggle) return;
  const Clickable* target = PlayerControl::targetclickable.get();
  if (!target && !PlayerControl::byTap) AutoPlay::FindTarget_New(false);
  if (target && !AutoPlay::isInArea(*target, target->myType)) PlayerControl::ClearAllAction();  // it ran away
}
}  // namespace

void PlayerControl::ClearTargetTile() { finalDest = alterDest = {}; }

void PlayerControl::SetDestTile(Cell tile, bool bUserClick) {
  ClearAllAction();
  byTap = bUserClick;
  finalDest = tile;
  ContinueAct();
}
int control::reachOf(const Clickable& target) {
  constexpr int handsReach = 2;
  return target.myType == CharacterType::FIELDITEM ? handsReach : PlayerControl::GetToBeUsedAtkSkillRange();
}
bool PlayerControl::CheckDistance(const Clickable& target, int tiles) {
  const Clickable* me = FieldObjectManage::me();
  return me && distance(me->finaltilexy, target.finaltilexy) <= tiles + target.bodySize;
}

Order PlayerControl::HaveWeActTarget() {
  const Order could = GetTargetType();
  return could <= Order::Walk || acts ? could : Order::None;
}
Order PlayerControl::GetTargetType() {
  if (finalDest != Cell{}) return Order::Walk;
  const Clickable* target = targetclickable.get();
  if (!target) return Order::None;
  if (target->myType == CharacterType::FIELDITEM) return Order::PickUp;
  const auto* npc = dynamic_cast<const NpcKind*>(target);
  return npc && npc->row() && npc->row()->bIsLifeNPCType() ? Order::LifeAction : Order::Attack;
}

void PlayerControl::ContinueAct() {
  control::host().cancelCalls("DelayedContinueAct");
  if (NetworkMain::currentOrder != ProcessOrder::regen) {
    Log::log("ContinueAct cancel : maploading");
    return ClearAllAction();
  }
  if (CanIAct() != 0) return;  // he does something: its end leads on
  control::steers = control::stepWithStick();
  if (!control::steers && HaveWeActTarget() != Order::None) actNext();
}
void PlayerControl::DelayedContinueAct_Delay(float seconds) {
  control::host().callLater("DelayedContinueAct", seconds, ContinueAct);
}
void control::arrived(bool failed) {
  if (finalDest == PlayerControl::RequestedTile) PlayerControl::ClearTargetTile();
  if (failed)
    PlayerControl::DelayedContinueAct_Delay(0.5f);
  else
    PlayerControl::ContinueAct();
}

// --- the stick: one tile at a time, along walls

bool control::stepWithStick() {
  auto* me = FieldObjectManage::me<Character>();
  Vec2 way = PlayerControl::joystick;
  if (std::abs(way.x) < 0.5f) way.x = 0;
  if (std::abs(way.y) < 0.5f) way.y = 0;
  const int direction = Character::DirectionTo8(way, 8);
  if (!me || direction < 0 || !hud::maySteer()) return false;
  if (me->IsStiffen() || PlayData::_MoveCool >= Clock::realTime()) return true;  // he strikes nobody meanwhile
  PlayerControl::ClearTargetTile();
  const Cell from = PlayerControl::RequestedTile;
  if (from == Cell{}) {
    Log::log("Fatal error : RequestedTile is zero.");
    return false;
  }
  const Cell next = Character::GetNextTileofDir(from, direction);
  const int dx = next.x - from.x, dy = next.y - from.y;
  const bool straight = direction % 2 == 1;
  for (const Cell tile : {next, straight ? Cell{next.x + dy, next.y - dx} : Cell{next.x, from.y},
                          straight ? Cell{next.x - dy, next.y + dx} : Cell{from.x, next.y}}) {
    if (!GameMain::IsTileAvailable(tile)) continue;
    finalDest = PlayerControl::vecSavePos = tile;
    PlayerControl::byTap = false;
    walk(*me, tile);
    break;
  }
  return true;
}
