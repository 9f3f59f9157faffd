// Whom a tap means, and what may be done with him.
#include "core/Castles.h"
#include "core/Filming.h"
#include "core/HudHooks.h"
#include "core/Party.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Settings.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Log.h"
#include "engine/ui/Taps.h"
#include "startup/Constants.h"
#include "startup/definitions/MapManage.h"
#include "ui/Toasts.h"
#include "world/RoomHooks.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/Condition.h"
#include "world/characters/NpcKind.h"
#include "world/control/ActCycle.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldItem.h"
#include "world/objects/FieldObjectManage.h"

State<Ref<Clickable>> PlayerControl::ClickNpc = fresh;

namespace {
enum_MapType mapType() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  return map ? map->MapType : enum_MapType{};
}

// The finger covers several: what is small or hostile comes first.
int scoreOf(const Clickable& one) {
  const bool attacker = FieldObjectManage::dic_Attacker.contains(one.unique);
  if (const auto* npc = dynamic_cast<const NpcKind*>(&one)) {
    if (one.deadOrAlive == DeadOrAlive::DEAD) return -1;
    const int function = npc->row() ? npc->row()->iNPC_Function : 0;
    return function != 0 && function != 200 ? 150 : attacker ? 50 : 25;
  }
  if (one.Equipable()) return one.isMine() ? -1 : attacker ? 100 : 10;
  return 200;
}
Clickable* under(const Ray& ray) {
  Clickable* best = nullptr;
  int most = 0;
  for (const RayHit& hit : castRay(ray, 1000, Define::LAYERMASK_FIELDOBJECT())) {
    Clickable* one = hit.object ? hit.object->getAbove<Clickable>().get() : nullptr;
    const int score = one ? scoreOf(*one) : 0;
    if (score > most) best = one, most = score;
  }
  return best;
}

// For a fight, or to gather something.
bool serves(const _TextData_NPCInfo_New& npc) { return npc.IsFightAbleTarget(true) || npc.bIsLifeNPCType(); }
bool talks(const Clickable& one) {
  const auto* npc = dynamic_cast<const NpcKind*>(&one);
  return npc && npc->row() && !serves(*npc->row());
}

// The player may have said that he picks up only what is worth it.
bool isWorthPickingUp(const Clickable& target) {
  const auto* item = dynamic_cast<const FieldItem*>(&target);
  const int wanted = int(Setting::ManualGet_GradeLimit);
  if (!item || wanted == 0 || wanted == 3) return true;
  const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(item->itemIndex);
  return !row || row->iItem_ItemRank > wanted;
}
}  // namespace

void PlayerControl::tapped(Vec2 place) {
  const Camera* camera = Camera::main();
  if (!camera) return;
  const Ray ray = camera->rayThrough(place);
  Clickable* hit = under(ray);  // or what the finger missed by a hair
  if (!hit) hit = under(camera->rayThrough(place - Vec2{0.5f, 0}));
  if (!hit) hit = under(camera->rayThrough(place - Vec2{0, 0.5f}));
  if (hit) {
    Taps::touchedSomebody(place, talks(*hit));  // a second tap would end their talk, or choose what comes up there
    ProcessObjClick(*hit);
    byTap = false;
  } else if (!control::steers && groundTouch) {
    for (const RayHit& ground : castRay(ray, 1000, Define::LAYERMASK_TERRAIN())) {
      ProcessTileClick(GameMain::WorldToCell(ground.point));
      break;
    }
  }
  if (HaveWeActTarget() != Order::None && !control::steers) ContinueAct();
}

void PlayerControl::ProcessObjClick(Clickable& hit) {
  if (!isPeaceful(hit)) {
    if (isTargetMine(hit)) SetClickedTarget_New(hit, true);
    return;
  }
  SetClickedTarget_New(hit, false);
  if (talks(hit)) world::talk(dynamic_cast<NpcKind&>(hit).Index(), hit.unique);
}

void PlayerControl::ProcessTileClick(Cell dest) {
  if (dest == Cell{}) return;
  vecSavePos = dest;
  if (!GameMain::films(Film::NotMe))
    GameMain::OutPoolEffect(nullptr, "UI_EFF_Touch_d", Clickable::ComputePosition(GameMain::CelltoWorld(dest)));
  SetDestTile(dest, true);
}

bool PlayerControl::SetClickedTarget_New(Clickable& target, bool bAttckable) {
  auto* who = dynamic_cast<const Condition*>(&target);
  if (who && who->IsTargetAble()) {
    Log::log("타겟 불가능 대상 : 1");
    return false;
  }
  if (targetclickable == &target) {
    if (!isWorthPickingUp(target)) {
      Log::log("아이템 수동 획득 설정으로 인한 return처리");
      return false;
    }
    ClearTargetTile();
    if (!bAttckable) return true;
    if (target.Equipable() && GameMain::bPkMode) target.isOurSide = false, target.ChangeOutlineColor();
    SetActButton(true);
    return true;
  }
  ClearAllAction();
  SetClickedTarget(target);
  if (GetTargetType() == Order::LifeAction) toast(tr("UI.PlayerControl.ERROR.MSG.2"));
  return false;
}
void PlayerControl::SetClickedTarget(Clickable& target) {
  if (Clickable* former = targetclickable.get(); former && former != &target) former->HideOutLine();
  targetclickable = target;
  target.ShowOutLine();
  ordersChanged.tell();
}
void PlayerControl::ReserchTarget(Clickable& target, bool bAttackble) {
  if (targetclickable == &target) {
    ClearTargetTile();
    if (bAttackble) AttackToggle_New(true);
    return;
  }
  ClearAllAction();
  SetClickedTarget(target);
}
void PlayerControl::FindNextTarget_New() {
  const Ref<Clickable> before = targetclickable;
  ClearAllAction();
  constexpr int firstWithTargets = 6;  // the story shows how it is done
  if (GameMain::mainQuest.iQuestIndex < firstWithTargets) return toast(tr("UI.PlayerControl.ERROR.MSG.7"));
  if (!AutoPlay::AppointNextTarget(before.get(), true)) toast(tr("UI.PlayerControl.ERROR.MSG.8"));
}

void PlayerControl::SetActButton(bool on) {
  if (on && !acts && GetTargetType() == Order::Attack && player::rides()) return toast("말을 타고 사용할 수 없습니다.");
  acts = on && targetclickable;
  ordersChanged.tell();
}
void PlayerControl::CheckAndRemoveTarget(FieldId unique) {
  const Clickable* target = targetclickable.get();
  if (!target || target->unique != unique) return;
  AutoPlay::RemovePathFailed(unique);
  ClearAllAction();
}

// --- whose is it?

bool PlayerControl::onMySide(const Clickable& target) {
  return mapType() == enum_MapType::CastleMap && GameMain::signBoardCheck ? target.isCastleOutSide : target.isOurSide;
}
bool PlayerControl::isPeaceful(const Clickable& target) {
  const auto* npc = dynamic_cast<const NpcKind*>(&target);
  return npc && (onMySide(target) || !npc->row() || !serves(*npc->row()));
}
bool PlayerControl::CheckOwner(const Clickable& target) {
  return target.ownerUnique == 0 || FieldObjectManage::isMe(target.ownerUnique) ||
         GameMain::CheckPartyFieldUnique(target.ownerUnique);
}
bool PlayerControl::isTargetMine(const Clickable& target) {
  const FieldId owner = target.ownerUnique;
  const bool free = owner == 0 || FieldObjectManage::isMe(owner);
  if (target.myType == CharacterType::FIELDITEM)
    return free || (GameMain::CheckPartyFieldUnique(owner) && party::ShareMethod_Auto == 1);
  const auto* npc = dynamic_cast<const NpcKind*>(&target);
  if (!npc || free) return true;
  const int type = npc->row() ? npc->row()->iNPC_Type : 0;
  const enum_MapType map = mapType();
  return (type >= 5 && type <= 8) || map == enum_MapType::CastleMap || map == enum_MapType::BangpaBossRaidField ||
         map == enum_MapType::WorldBangPa || GameMain::CheckPartyFieldUnique(owner) || !AutoPlay::manner;
}
