#pragma once
#include "engine/Precompiled.h"
#include "engine/base/NamedEnum.h"

NAMED_ENUM(PartyState, int, None = 0, PartyLeader = 1, PartyMember = 2)

struct PartyMember {
  uint32_t uFieldUnique = 0;
  int MemberNum = 0;  // the seat, from 1: who leads
  std::string name;
  int MapID = 0, MapNum = 0, PosX = 0, PosY = 0;
  int MunpaIdx = 0;
  float HP = 0;  // 1 is full
};

namespace GameMain {
extern State<OrderedMap<uint32_t, PartyMember>> dicPartyMember;
bool CheckPartyFieldUnique(uint32_t fieldUnique);  // is it one of them?
uint32_t GetPartyCharUnique(uint32_t fieldUnique);  // 0: none of them
}  // namespace GameMain

// The player's own party, kept whether its panel is there or not.
namespace party {
extern State<::PartyState> PartyState;
extern State<int> LimitMemberCnt;    // so many may be in it
extern State<int> ShareMethod_Auto;  // 1: what one may pick up, all may
}  // namespace party
