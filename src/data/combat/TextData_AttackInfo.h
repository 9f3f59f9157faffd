#pragma once
#include "data/TableRow.h"

// How a normal attack of one kind looks and sounds.
struct _TextData_AttackInfo {
  uint32_t _iAttack_Index = 0;
  bool _bAttack_Shot = false;
  std::string _strAttack_EffectName;
  float _strAttack_EffectDelay = 0, _strAttack_HitEffectDelay = 0, _strAttack_SoundDelay = 0;  // seconds
  std::string _strAttack_SoundName, _strAttack_CriSoundName, _strAttack_HitSoundName;
  std::string _strAttack_HitEffect, _strAttack_CriHitEffect, _strAttack_ShotEffect;
};

struct TextData_AttackInfo {
  OrderedMap<uint32_t, _TextData_AttackInfo> _dicTextData_AttackInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_AttackInfo& GetTextData_AttackInfo();
}
