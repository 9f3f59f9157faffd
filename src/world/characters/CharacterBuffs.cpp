// What is in force on him: buffs, what items gave him, talismans.
#include "core/Buffs.h"
#include "data/combat/TextData_BuffInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "world/characters/Character.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"

namespace {
void giveBack(Ref<SceneObject>& effect) {
  if (!effect) return;
  if (const Ref<EffectEndEvent> one = effect->get<EffectEndEvent>()) one->giveBack();
  effect = nullptr;
}

// What is left of an item's effect, in milliseconds; never more than it lasts. None: there is no such item.
std::optional<std::pair<float, int>> lasting(int item, std::optional<uint32_t> left) {
  const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(item);
  if (!row) return {};
  const float whole = float(row->iItem_DurationTime);
  return std::pair{left ? std::min(float(*left), whole) : whole, row->iOverLabGroupNum};
}
float endOf(float milliseconds) { return float(Clock::realTime()) + milliseconds / 1000; }
uint32_t wholeSeconds(float milliseconds) { return uint32_t(milliseconds) / 1000; }

// A siege's sacred beasts lend their strength: he carries their sign.
void markSiegeBuff(Character& who, int buff, bool on) {
  PC* const player = isBeastBuff(buff) ? dynamic_cast<PC*>(&who) : nullptr;
  if (player) player->Sinsu_Occupy_Icon(buff, on);
}
}  // namespace

void Character::PoolAllEffects() {
  Clickable::PoolAllEffects();
  dicApplyBuff.clear();
  DicApplyRealBuff.clear();
  dicApplyBuJeog.clear();
}

// --- buffs

void Character::DicAddApplyBuff(int sid, int Realid, int slv, float fStartT, float fEndT) {
  std::shared_ptr<csBuff_ApplyInfo>& buff = dicApplyBuff[sid];
  if (!buff) buff = std::make_shared<csBuff_ApplyInfo>();
  buff->_IsActive = true;
  buff->_fStartTime = fStartT, buff->_fEndTime = fEndT;
  buff->_i32BuffIndex = sid, buff->_i32BuffLevel = slv;
  DicApplyRealBuff.insert(Realid);
  markSiegeBuff(*this, sid, true);
}
void Character::DicRemoveApplyBuff(int sid, int Realid) {
  if (const auto* found = dicApplyBuff.find(sid)) {
    const std::shared_ptr<csBuff_ApplyInfo> buff = *found;  // icons and rows may still show it
    dicApplyBuff.erase(sid);
    giveBack(buff->objEffect);
    buff->_IsActive = false;
    markSiegeBuff(*this, sid, false);
  }
  DicApplyRealBuff.erase(Realid);
}
void Character::Dic_RemoveOverLapBuff(int sid) {
  if (dicApplyBuff.contains(sid)) return;
  std::vector<int> now;
  for (const auto& [index, buff] : dicApplyBuff) now.push_back(index);
  if (const auto replaced = TextDataHolder::GetTextData_SKillInfo().GetBuffOverLapIndex(sid, now))
    for (const int index : *replaced) DicRemoveApplyBuff(index, 0);
}
void Character::ClearApplyBuff() {
  for (const auto& [sid, buff] : std::exchange(dicApplyBuff, {})) {
    markSiegeBuff(*this, sid, false);
    giveBack(buff->objEffect);
    buff->_IsActive = false;
  }
  DicApplyRealBuff.clear();
  NetworkProcess::moveTypeChange(unique, -1, 0, 0);
}
void Character::BuffEffectObjAdd(int sid, SceneObject* effect) {
  if (!effect) return Log::error("BuffEffectObjAdd obj Null Skill Index : {}", sid);
  const auto* buff = dicApplyBuff.find(sid);
  Ref<SceneObject> one = effect;
  if (!buff || (*buff)->objEffect || !(*buff)->_IsActive) return giveBack(one);
  (*buff)->objEffect = one;
  if (const Ref<EffectEndEvent> event = one->get<EffectEndEvent>())  // once it is over it shows somebody else's
    event->OnPool.push_back([buff = *buff](EffectEndEvent&) { buff->objEffect = nullptr; });
}

bool Character::BuffCheck(int sid) const {
  const auto* buff = dicApplyBuff.find(sid);
  return buff && (*buff)->objEffect;
}
bool Character::BuffCheck() const {
  return std::any_of(dicApplyBuff.begin(), dicApplyBuff.end(),
                     [](const auto& buff) { return buff.second->IsSkillBuff(); });
}
bool Character::DebuffCheck(int CleansLv) const {
  return std::any_of(dicApplyBuff.begin(), dicApplyBuff.end(),
                     [&](const auto& buff) { return buff.second->CleanDebuffCheck(CleansLv); });
}
bool Condition::DosimBuffCheck() const {
  constexpr int guards = 10;
  for (const auto& [index, buff] : dicApplyBuff) {
    const auto* row = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.find(index);
    if (row && row->iBuff_RealIndex == guards) return true;
  }
  return false;
}
bool Condition::CastleBuff_Check() const {
  return std::any_of(dicApplyBuff.begin(), dicApplyBuff.end(),
                     [](const auto& buff) { return isBeastBuff(buff.first); });
}

// --- what items gave him

void Condition::DicAddApplyItemBuff(int bid, uint32_t remainT) {
  if (const auto time = lasting(bid, remainT))
    dicApplyItemBuff[bid] = {endOf(time->first), float(wholeSeconds(time->first)), time->second};
}
void Condition::DicRemoveApplyItemBuff(int bid) { dicApplyItemBuff.erase(bid); }
void Condition::ClearApplyItemBuff() { dicApplyItemBuff.clear(); }

void Condition::DicAddApplyShort(int bid, uint32_t remainT) {
  if (const auto time = lasting(bid, remainT))
    dicApplyShort[bid] = {endOf(time->first), wholeSeconds(time->first), time->second};
}
void Condition::DicRemoveApplyShort(int bid) { dicApplyShort.erase(bid); }

void Condition::DicAddApplyBuJeog(int bid) {
  if (const auto time = lasting(bid, {})) dicApplyBuJeog[bid] = {endOf(time->first), wholeSeconds(time->first)};
  PlayerControl::bujeogLock = false;
}
void Condition::DicAddApplyBuJeog(int bid, uint32_t remainT) {
  if (const auto time = lasting(bid, remainT)) dicApplyBuJeog[bid] = {endOf(time->first), wholeSeconds(time->first)};
}
