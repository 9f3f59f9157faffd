#pragma once
#include "core/Party.h"

// What the player asks of others about parties.
NAMED_ENUM(PartyRequestKind, int, PartyCreate = 0, ChangeSetting = 1, Invite = 2, InviteWithdraw = 3, JoinRefuse = 4,
           Leave = 5, Kick = 6, JoinAccept = 7, JoinRequest = 10, JoinRequestCancel = 11, InviteAccept = 12,
           InviteRefuse = 13)

namespace NetworkMain {
void Party(uint32_t unique, PartyRequestKind type, int var1, int var2, const std::string& name);
}

namespace party {
// The "party" button beside another player: what it means, and what it does.
enum class Offer { Join, Invite, Together, Full, LeaderOnly };
Offer offerTo(const std::string& name);
// Its text; `leaderOnly` where the player is a plain member, which each window words in its own way.
std::string textOf(Offer offer, int leaderOnly);
// Invites him, or asks to join his party. Otherwise it says why not.
Offer take(const std::string& name);

void PartyJoinAsk(const std::string& name, PartyRequestKind kind = PartyRequestKind::JoinRequest);
}  // namespace party
