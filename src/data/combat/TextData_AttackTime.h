#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"
#include "data/combat/AttackDir.h"

// When an attack's hit lands: its share of the animation, for each animation and direction.
struct _TextData_AttackTime_PC {
  SmallMap<int, SmallMap<AttackDir, float>> Dic_AnimNum_Dir_Timing;
};
using _TextData_AttackTime_NPC = _TextData_AttackTime_PC;

struct TextData_AttackTime {
  OrderedMap<int, _TextData_AttackTime_PC> m_dicTextData_AttackTime_PC;
  OrderedMap<int, _TextData_AttackTime_NPC> m_dicTextData_AttackTime_NPC;

  bool ReadTextData(const Asset& asset);
  float GetAttackTiming(int index, int characterType, int animNum, int nDir) const;  // nDir counts against the clock
  float GetAttackTiming(int index, int characterType, int animNum, AttackDir Dir) const;
  void Editor_Check_PCInfo() const;  // logs the characters that have no timing
};

namespace TextDataHolder {
TextData_AttackTime& GetTextData_AttackTime();
}
