#include "features/party/Party.h"

#include "core/Friends.h"
#include "core/Guild.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "engine/base/TextUnits.h"
#include "net/packets/Social.h"
#include "ui/Helpers.h"
#include "world/objects/FieldObjectManage.h"

using Kind = PartyRequestKind;

void NetworkMain::Party(CharId unique, Kind type, int var1, int var2, const std::string& name) {
  SendPacket(CP_Party{
      .uUnique = unique.value, .strName = GetBasicName(name), .iType = int(type), .iVar1 = var1, .iVar2 = var2});
  // Nobody waits for what comes of a no, and most go out by themselves.
  const bool no = type == Kind::InviteWithdraw || type == Kind::JoinRefuse || type == Kind::JoinRequestCancel ||
                  type == Kind::InviteRefuse;
  no ? UIManager::UILock_Hold(UILock::Party) : UIManager::UILock_On(UILock::Party);
}
void NetworkMain::PartyTarget(FieldId unique) { request(UILock::PartyTarget, CP_Party_Target{.uUnique = unique}); }

std::string NetworkMain::GetBasicName(const std::string& name) {
  const size_t open = name.find('['), close = open == name.npos ? open : name.find(']', open);
  const bool isOperators = startsWith(name, "[GM]");  // that is part of his name
  return close == name.npos || isOperators ? name : name.substr(open + 1, close - open - 1);
}

void party::PartyJoinAsk(const std::string& name, Kind kind) { NetworkMain::Party(0, kind, 0, 0, name); }

party::Offer party::offerTo(const std::string& name) {
  if (PartyState == ::PartyState::None) return Offer::Join;
  if (PartyState == ::PartyState::PartyMember) return Offer::LeaderOnly;
  const auto& members = GameMain::dicPartyMember;
  if (std::any_of(members.begin(), members.end(), [&](const auto& one) { return one.second.name == name; }))
    return Offer::Together;
  return int(members.size()) < LimitMemberCnt ? Offer::Invite : Offer::Full;
}
std::string party::textOf(Offer offer, int leaderOnly) {
  constexpr int texts[] = {1, 3, 2, 4};
  return tr(fmt::format("SYSTEM.BASIC.COMMUNICATION.TYPE.{}",
                        offer == Offer::LeaderOnly ? leaderOnly : texts[size_t(offer)]));
}
party::Offer party::take(const std::string& name) {
  const Offer offer = offerTo(name);
  switch (offer) {
    case Offer::Join: PartyJoinAsk(name); break;
    case Offer::Invite: PartyJoinAsk(name, Kind::Invite); break;
    case Offer::Together: toast(tr("SYSTEM.COMMUNICATION.ERROR.MSG.1")); break;
    case Offer::Full: toast(tr("SYSTEM.COMMUNICATION.ERROR.MSG.2")); break;
    case Offer::LeaderOnly: toast(tr("SYSTEM.COMMUNICATION.ERROR.MSG.3")); break;
  }
  return offer;
}

// --- whom he knows

bool GameMain::CheckFriendName(const std::string& name) {
  return std::any_of(dic_Friend_New.begin(), dic_Friend_New.end(),
                     [&](const auto& one) { return sameName(one.second.strName, name); });
}
bool GameMain::CheckMunpaName(const std::string& name) {
  return player::guild().MunpaUnique != 0 &&
         std::any_of(dicMunpaMemberData.begin(), dicMunpaMemberData.end(),
                     [&](const auto& one) { return sameName(one.second.name, name); });
}
std::string GameMain::GetUserInfo() {
  return player::isHere() ? fmt::format("{} / {}", PlayData::_CharUnique, player::name())
                          : "GameMain.instance == null || GameMain.instance._FieldObjectManage.GetMyPC() == nul";
}
