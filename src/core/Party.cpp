#include "core/Party.h"

State<OrderedMap<uint32_t, PartyMember>> GameMain::dicPartyMember = fresh;
State<bool> GameMain::partySharesItems = fresh;
