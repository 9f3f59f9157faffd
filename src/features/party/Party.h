#pragma once
#include "core/Party.h"

// What players ask of each other about parties.
NAMED_ENUM(PartyRequestKind, int, PartyCreate = 0, ChangeSetting = 1, Invite = 2, InviteWithdraw = 3, JoinRefuse = 4,
           Leave = 5, Kick = 6, JoinAccept = 7, JoinRequest = 10, JoinRequestCancel = 11, InviteAccept = 12,
           InviteRefuse = 13)

struct SP_Party;
struct SP_Party_Info;
struct SP_Party_MemberInfo;
struct SP_Party_Target;
struct SP_PartyPos;

namespace NetworkMain {
void Party(CharId unique, PartyRequestKind type, int var1, int var2, const std::string& name);
void PartyTarget(FieldId unique);                   // 0: nobody any more
std::string GetBasicName(const std::string& name);  // without the brackets that lists put around it
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveParty(const SP_Party& reply);
void ReceivePartyMemberInfo(const SP_Party_MemberInfo& list);
void ReceivePartyInfo(const SP_Party_Info& news);
void ReceivePartyTatget(const SP_Party_Target& news);
void ReceivePartyPos(const SP_PartyPos& news);
}  // namespace NetworkProcess

namespace party {
inline bool leads() { return PartyState == ::PartyState::PartyLeader; }

// The "party" button beside another player: what it means, and what it does. It changes with `changed`.
enum class Offer { Join, Invite, Together, Full, LeaderOnly };
Offer offerTo(const std::string& name);
// Its text; `leaderOnly` where the player is a plain member, which each window words in its own way.
std::string textOf(Offer offer, int leaderOnly);
// Invites him, or asks to join his party. Otherwise it says why not.
Offer take(const std::string& name);

void PartyJoinAsk(const std::string& name, PartyRequestKind kind = PartyRequestKind::JoinRequest);

// The one whom the player has invited, until he answers.
constexpr float patience = 10;  // seconds
struct Invited {
  std::string name;  // empty: nobody
  int job = 0;
  double until = 0;  // in game time
};
extern State<Invited> invited;
}  // namespace party
