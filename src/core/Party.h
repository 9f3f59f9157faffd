#pragma once
#include "engine/Precompiled.h"
#include "engine/base/Listeners.h"
#include "engine/base/NamedEnum.h"
#include "net/packets/Shared.h"

NAMED_ENUM(PartyState, int, None = 0, PartyLeader = 1, PartyMember = 2)

struct PartyMember {
  FieldId uFieldUnique;
  int MemberNum = 0;  // the seat, from 1: who leads
  std::string name;
  int MapID = 0, MapNum = 0, PosX = 0, PosY = 0;  // 0: not known yet
  int MunpaIdx = 0;
  float HP = 0, MP = 0;  // 1 is full
  int job = 0;
  stMunpaSymbolInfo munpaSymbol;
  OrderedMap<int, std::string> dic_Buff, dic_DeBuff;  // icons by the skill's index
};

namespace GameMain {
extern State<OrderedMap<CharId, PartyMember>> dicPartyMember;  // by the character, in the order of their seats
bool CheckPartyFieldUnique(FieldId fieldUnique);               // is it one of them?
CharId GetPartyCharUnique(FieldId fieldUnique);                // 0: none of them

// Whom the player knows. Case makes no difference.
bool CheckFriendName(const std::string& name);
bool CheckMunpaName(const std::string& name);  // in his guild
std::string GetUserInfo();                     // who plays, for reports to the operator
}  // namespace GameMain

// The player's own party, kept whether its panel is there or not.
namespace party {
extern State<::PartyState> PartyState;
extern State<int> LimitMemberCnt;          // so many may be in it
extern State<int> ShareMethod_Auto;        // 1: what one may pick up, all may
extern State<FieldId> uPartyTargetUnique;  // whom all are to attack; 0: nobody
extern State<int> PartyDungeonIndex;       // the dungeon that it gets ready for; 0: none
extern Listeners<> changed;                // who shows members, or buttons that invite, joins these

void PartyNone();  // he is in no party any more
}  // namespace party
