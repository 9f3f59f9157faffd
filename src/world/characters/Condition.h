#pragma once
#include <memory>
#include <set>

#include "data/PlayerEnums.h"
#include "data/skills/TextData_SpecialSkill.h"
#include "engine/base/OrderedMap.h"
#include "engine/scene/Ref.h"

class csBuff_ApplyInfo;  // core/Buffs.h
class EffectEndEvent;

// What items have put on a character. Times in seconds of real time, the remaining ones whole.
struct Buff_ApplyInfo {
  float fEndTime = 0, fRemainTime = 0;
  int iOverLapNum = 0;  // of those of one group only one works
};
struct Short_ApplyInfo {
  float fEndTime = 0;
  uint32_t uRemainTime = 0;
  int iOverLapNum = 0;
};
struct BuJeog_ApplyInfo {  // a talisman
  float fEndTime = 0;
  uint32_t uRemainTime = 0;
};

// How somebody fares: his health, and what is in force on him. For bars, lists and rules:
// FieldObjectManage::as<Condition>(unique). What he does stands in Character.h.
struct Condition {
  int64_t currentHP = 0, currentShield = 0, currentMP = 0;  // as the server tells them

  // --- buffs, and what items gave him (CharacterBuffs.cpp)
  OrderedMap<int, std::shared_ptr<csBuff_ApplyInfo>> dicApplyBuff;  // by the buff's index
  std::set<int> DicApplyRealBuff;
  OrderedMap<int, Buff_ApplyInfo> dicApplyItemBuff;  // these three by the item's index
  OrderedMap<int, Short_ApplyInfo> dicApplyShort;
  OrderedMap<int, BuJeog_ApplyInfo> dicApplyBuJeog;
  bool DosimBuffCheck() const;
  bool CastleBuff_Check() const;                        // one of a siege's sacred beasts
  void DicAddApplyItemBuff(int bid, uint32_t remainT);  // milliseconds
  void DicRemoveApplyItemBuff(int bid);
  void ClearApplyItemBuff();
  void DicAddApplyShort(int bid, uint32_t remainT);
  void DicRemoveApplyShort(int bid);
  void ClearApplyShort() { dicApplyShort.clear(); }
  void DicAddApplyBuJeog(int bid);
  void DicAddApplyBuJeog(int bid, uint32_t remainT);
  void DicRemoveApplyBuJeog(int bid) { dicApplyBuJeog.erase(bid); }
  void ClearApplyBujeog() { dicApplyBuJeog.clear(); }

  // --- states that skills put on him (CharacterStates.cpp)
  OrderedMap<int, ApplySpecialSkill> dicApplySpecialSkill;
  OrderedMap<int, Ref<EffectEndEvent>> stateEffects;  // what shows them
  uint32_t Debuff_Bit = 0;
  std::set<e_StateModifiers> HashSet_BuffType;
  bool HasDebuff(int state) const { return (Debuff_Bit >> (uint32_t(state) % 32) & 1) != 0; }
  bool HasDebuff(e_StateModifiers state) const { return HasDebuff(int(state)); }
  int IsCanMove() const;  // these: not 0, he can't
  int IsCanAttack() const { return TextData_SpecialSkill::IsMakeCannotUseAttack(Debuff_Bit); }
  int IsCanUseSkill() const { return TextData_SpecialSkill::IsMakeCannotUseSkill(Debuff_Bit); }
  int IsCanUsePotion() const { return TextData_SpecialSkill::IsMakeCannotUsePotion(Debuff_Bit); }
  bool IsTargetAble() const { return HasDebuff(e_StateModifiers::Stone); }  // true: he can't be chosen
};
