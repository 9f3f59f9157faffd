#include "core/Party.h"

State<OrderedMap<CharId, PartyMember>> GameMain::dicPartyMember = fresh;
State<PartyState> party::PartyState = fresh;
State<int> party::LimitMemberCnt = starts(4);
State<int> party::ShareMethod_Auto = fresh;
State<FieldId> party::uPartyTargetUnique = fresh;
State<int> party::PartyDungeonIndex = fresh;
Listeners<> party::changed;

CharId GameMain::GetPartyCharUnique(FieldId fieldUnique) {
  for (const auto& [unique, member] : dicPartyMember)
    if (member.uFieldUnique == fieldUnique) return unique;
  return 0;
}
bool GameMain::CheckPartyFieldUnique(FieldId fieldUnique) { return GetPartyCharUnique(fieldUnique) != 0; }
