#include "core/Party.h"

State<OrderedMap<uint32_t, PartyMember>> GameMain::dicPartyMember = fresh;
State<PartyState> party::PartyState = fresh;
State<int> party::LimitMemberCnt = starts(4);
State<int> party::ShareMethod_Auto = fresh;
State<uint32_t> party::uPartyTargetUnique = fresh;
State<int> party::PartyDungeonIndex = fresh;
Listeners<> party::changed;

uint32_t GameMain::GetPartyCharUnique(uint32_t fieldUnique) {
  for (const auto& [unique, member] : dicPartyMember)
    if (member.uFieldUnique == fieldUnique) return unique;
  return 0;
}
bool GameMain::CheckPartyFieldUnique(uint32_t fieldUnique) { return GetPartyCharUnique(fieldUnique) != 0; }
