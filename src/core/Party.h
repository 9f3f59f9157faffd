#pragma once
#include "engine/Precompiled.h"

struct PartyMember {
  uint32_t uFieldUnique = 0;
  int MemberNum = 0;  // the slot, from 1
  std::string name;
  int MapID = 0, MapNum = 0, PosX = 0, PosY = 0;
  int MunpaIdx = 0;
  float HP = 0;  // 1 is full
};

namespace GameMain {
extern State<OrderedMap<uint32_t, PartyMember>> dicPartyMember;
extern State<bool> partySharesItems;               // what one may pick up, all may
bool CheckPartyFieldUnique(uint32_t fieldUnique);  // is it one of them?
}  // namespace GameMain
