#include "core/Party.h"

State<OrderedMap<uint32_t, PartyMember>> GameMain::dicPartyMember = fresh;
State<bool> GameMain::partySharesItems = fresh;

bool GameMain::CheckPartyFieldUnique(uint32_t fieldUnique) {
  return std::any_of(dicPartyMember.begin(), dicPartyMember.end(),
                     [&](const auto& member) { return member.second.uFieldUnique == fieldUnique; });
}
