#include "world/objects/FieldObjectManage.h"

#include "core/FieldHooks.h"
#include "core/GameOption.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/scene/Tween.h"
#include "ui/services/CanvasManager.h"
#include "world/auto/TargetSearch.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/effects/SimpleShaker.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldItem.h"
#include "world/objects/QuestMarks.h"
#include "world/sound/SoundEffectPool.h"
#include "world/sound/SoundService.h"

State<OrderedMap<FieldId, Ref<Clickable>>> FieldObjectManage::liveFieldDic = freshPerRun;
State<Ref<PC>> FieldObjectManage::myPC = freshPerRun;
State<OccupiedManage> FieldObjectManage::_OccupiedManage = freshPerRun;
State<OrderedMap<FieldId, float>> FieldObjectManage::dic_Attacker = fresh, FieldObjectManage::dic_SelfDefense = fresh;
State<std::vector<Ref<Clickable>>> FieldObjectManage::list_Research = fresh;
State<std::vector<float>> FieldObjectManage::list_ReserchDistance = fresh;
Listeners<Clickable> FieldObjectManage::came, FieldObjectManage::changed, FieldObjectManage::died,
    FieldObjectManage::entered;
Listeners<FieldId> FieldObjectManage::left;
Listeners<bool> FieldObjectManage::searched;

PC* FieldObjectManage::GetMyPC() {
  if (!myPC) Log::error("calling not initialized myPC");
  return myPC.get();
}
Clickable* FieldObjectManage::myself() { return myPC.get(); }
bool FieldObjectManage::isMe(FieldId unique) { return myPC && myPC->unique == unique; }
Clickable* FieldObjectManage::find(FieldId unique) {
  const Ref<Clickable>* one = liveFieldDic.find(unique);
  return one ? one->get() : nullptr;
}
void FieldObjectManage::add(Clickable& one) { liveFieldDic[one.unique] = one; }

// --- who leaves

void FieldObjectManage::RemoveFieldObject(FieldId unique) {
  Clickable* const one = find(unique);
  if (!one) {
    liveFieldDic.erase(unique);
    return Log::error("DISAPPEAR - unkown field Object : {}", unique);
  }
  if (one->isMine()) return Log::error("try to remove MyCharacter");
  if (dic_Attacker.contains(unique)) AttackerSet(false, unique);
  PlayerControl::CheckAndRemoveTarget(unique);
  guarded("removing a field object", [&] { one->OnRemove(), one->PoolAllEffects(); });
  Npc_Reserch::forget(*one);
  CanvasManager::CanvasOut(unique);  // asks the registry where the plate belongs
  liveFieldDic.erase(unique);
  left.tell(unique);
  one->object().destroy();
}

void FieldObjectManage::RemoveAllFieldObject() {
  each([](Clickable& one) {
    if (!one.isMine()) return RemoveFieldObject(one.unique);
    if (auto* me = dynamic_cast<Character*>(&one); me && me->shaker) me->shaker->StopAllAct();
  });
}

bool FieldObjectManage::CheckIsometricFOV(int size, Cell centre, Cell tile) {
  return std::abs(tile.x + tile.y - centre.x - centre.y) <= size &&
         std::abs(tile.x - tile.y - centre.x + centre.y) <= size;
}

void FieldObjectManage::FOVProcess() {
  const PC* const me = GetMyPC();
  if (!me) return;
  each([&](Clickable& one) {
    if (one.isMine() || CheckIsometricFOV(GameMain::gameOption.fieldOfViewX, me->finaltilexy, one.finaltilexy)) return;
    const auto* someone = dynamic_cast<Character*>(&one);
    if (someone && !someone->IsFading() && someone->isAlive())
      _OccupiedManage.RemoveOccupiedBlocks(one.unique, one.finaltilexy, one.tileSize);
    RemoveFieldObject(one.unique);
  });
}

// --- tiles

void FieldObjectManage::RefreshOccupiedBlocks() {
  _OccupiedManage.clear();
  each<Character>([](Character& one) {
    if (one.isMine() || !one.isAlive()) return;
    const int size = std::max(one.tileSize, 0);
    for (int x = one.finaltilexy.x - size; x <= one.finaltilexy.x + size; ++x)
      for (int y = one.finaltilexy.y - size; y <= one.finaltilexy.y + size; ++y) {
        if (size > 0 && (x <= 0 || y <= 0)) continue;
        constexpr bool tellsWhy = false;  // it isn't the player who stands there
        if (GameMain::GetGridMapBlock(x, y, tellsWhy) || !_OccupiedManage.add({x, y}))
          Log::error("unique : [ {} ] overlapped tile occupied {} {}", one.unique, x, y);
      }
  });
}
void FieldObjectManage::ComputeHeightAllFieldObject() {
  each([](Clickable& one) { one.ComputeCurrentHeight(); });
}

void FieldObjectManage::MoveFailPC(FieldId unique, Cell tile, int result) {
  auto* who = as<Character>(unique);
  if (!who) return Log::error("unkown PC Movefail: {} : {}", unique, result);
  Log::log("Unique : {}x : {}result : {}", unique, tile.x, result);
  who->MoveFail(tile);
  if (!who->isMine()) return Log::error("Movefail : {}", result);
  PlayerControl::networkLock = false;
  PlayerControl::RequestedTile = tile;
  const auto say = [&](const char* why) { return fmt::format("{}{} {} {}", why, result, tile.x, tile.y); };
  if (result == 11) Log::warning("{}", say("My Movefail Another character : "));
  if (result == 12) Log::error("{}", say("My Movefail [Blocked Tile] : "));
  if (result == 15) Log::warning("{}", say("My Movefail because  : "));
  if (result == 16) Log::warning("{}", say("My Movefail because of an Invisiable : "));
}

// --- who fights the player

void FieldObjectManage::AttackerSet(bool add, FieldId unique) {
  if (add)
    dic_Attacker[unique] = float(Clock::gameTime()) + 10;
  else
    dic_Attacker.erase(unique);
  Clickable* const one = find(unique);
  if (!one) return Log::error("AttackerSet : delete attacker, can't find unique :{}", unique);
  if (one->_ModelSocket) one->_ModelSocket->SetAttacker(add);
  if (PC* who = dynamic_cast<PC*>(one)) who->AttackerMarkOnOff(add);
  changed.tell(*one);
}
void FieldObjectManage::SetAttackerList(FieldId unique) {
  if (find(unique)) AttackerSet(true, unique);
}

void FieldObjectManage::Reserch_DistanceCheck() {
  list_ReserchDistance.clear();
  if (!myPC) return;
  for (const Ref<Clickable>& one : list_Research) {
    const Cell a = one ? one->finaltilexy : Cell{}, b = myPC->finaltilexy;
    list_ReserchDistance.push_back(std::floor(std::hypot(float(a.x - b.x), float(a.y - b.y)) * 10) * 0.1f);
  }
}

// --- all at once

float FieldObjectManage::GetVolumeByCharacterType(CharacterType type) {
  return GameMain::GetVolumeByCharacterType(type, false);
}
void FieldObjectManage::SetVolume() {
  each<Character>([](Character& one) {
    const float volume = GetVolumeByCharacterType(one.myType) * nearness(one.object().position());
    if (volume > 0)
      one._AudioSource->setVolume(volume);
    else
      one._AudioSource->stop();
  });
}
void FieldObjectManage::SetVillain(FieldId unique, bool on) {
  if (PC* who = as<PC>(unique)) who->SetKWANGSALIcon(on);
}
void FieldObjectManage::SetNpcQuestIcon() {
  questsChanged();
  each<NPC>([](NPC& one) { one.SetNpcQuestUI_New(); });
}
void FieldObjectManage::PCMunpaIconUpdate() {
  each<PC>([](PC& one) { one.SetMunpaMark(), changed.tell(one); });
}
void FieldObjectManage::PCPartyIconUpdate() {
  each<PC>([](PC& one) { one.SetPartyMark(), changed.tell(one); });
}

// A copy that stands still where he was, and fades.
void FieldObjectManage::CreateModelAfterimage(const ModelSocket& socket) {
  if (!socket._Model) return;
  SceneObject& object = SceneObject::create("ModelAfterimage");
  object.setPosition(socket.object().position());
  object.setRotation(socket.object().rotation());
  ModelSocket& copy = object.add<ModelSocket>();
  copy.CopyModel(socket);
  if (!copy._Model) return object.destroy();
  copy._Model->animator().speed = 0;
  const auto fade = [model = copy._Model](float alpha) {
    if (model) model->afterimage = {0.6f, 0.8f, 1, alpha};
  };
  tween(object, 0.5f, 0, 0.5, fade).ease(Ease::Linear).then([&object] { object.destroy(); });
}
