#pragma once
#include "engine/Precompiled.h"

// Whom the automatic search looks for.
struct ReserchData {
  bool AR_Active = false;
  int AR_Time = 5;  // seconds between two searches
  bool AR_Player_Active = false, AR_HighNpc_Active = false, AR_NormalNpc_Active = false;
  bool AR_Player_AttackTarget = false, AR_Player_AlertTarget = false, AR_Player_Kwangsal = false,
       AR_Player_Normal = false, AR_Player_Guild = false;
  bool AR_HighNpc_AttackTarget = false, AR_HighNpc_Boss = false, AR_HighNpc_Elite = false;
  bool AR_NormalNpc_AttackTarget = false, AR_NormalNpc_Quest = false, AR_NormalNpc_FirstAttack = false,
       AR_NormalNpc_Normal = false;
  OrderedMap<int, int> dic_AR_Targeting;
  OrderedMap<int, bool> dic_AR_TargetingCheck;
};

namespace GameMain {
extern State<ReserchData> _ReserchData;
}
