// What the server says about parties: replies to the player, what others ask of him, how the members are and where.
#include "core/Dungeons.h"
#include "core/Hub.h"
#include "core/PlayData.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/base/Clock.h"
#include "features/party/Target.h"
#include "features/party/UICon_ConfirmWin_Party.h"
#include "features/quests/QuestTapCon.h"
#include "net/Handler.h"
#include "net/packets/Player.h"
#include "net/packets/Social.h"
#include "net/session/WorldHooks.h"
#include "startup/definitions/MapManage.h"
#include "world/objects/FieldObjectManage.h"

using Kind = PartyRequestKind;
using party::changed;

State<party::Invited> party::invited = fresh;

namespace {
void say(int message) { toast(tr(fmt::format("SYSTEM.COMMUNICATION.ERROR.MSG.{}", message))); }
void showPage() { QuestTapCon::Click_QuestPartyCon(1, false, false); }
void closeCard() { UIManager::UIClose(enum_UICon::UICon_Confirm_CharSelect); }

// --- the player's invitation

constexpr const char* waiting = "PartyInviteWait";
void endInvitation() {
  GameMain::instance->cancelCalls(waiting);
  party::invited = {};
}
void PartyInviteWait(const std::string& name, int job) {
  endInvitation();
  party::invited = {name, job, Clock::gameTime() + party::patience};
  GameMain::instance->callLater(waiting, party::patience, [name] {
    endInvitation();
    party::PartyJoinAsk(name, Kind::InviteWithdraw);
    changed.tell();
  });
}

// --- replies

void join(PartyState as) {
  party::PartyState = as;
  party::PartyDungeonIndex = 0;
  showPage();
}
void setRules(int limit, int share) {
  if (limit >= 2 && limit <= 4) party::LimitMemberCnt = limit;
  party::ShareMethod_Auto = share;
}

void PartyResult(const SP_Party& reply) {
  switch (Kind(reply.iType)) {
    case Kind::PartyCreate: join(PartyState::PartyLeader); [[fallthrough]];
    case Kind::ChangeSetting: return setRules(reply.iVar1, reply.iVar2);
    case Kind::Invite: {
      if (int(GameMain::dicPartyMember.size()) >= party::LimitMemberCnt) return;
      const Clickable* const there = FieldObjectManage::find(FieldId(reply.uUnique));
      return PartyInviteWait(there ? there->GetName() : std::string(reply.strName), reply.iVar1);
    }
    case Kind::InviteWithdraw: endInvitation(); return closeCard();
    case Kind::JoinRefuse: party::PartyDungeonIndex = 0; return;
    case Kind::Leave: return party::PartyNone();
    case Kind::Kick: say(12); return closeCard();
    case Kind::JoinRequest:
      UIManager::ConfirmWin_Party(PartyUIState::PartyJoinRequest, reply.strName, FieldId(reply.uUnique));
      return;
    case Kind::InviteAccept: return join(PartyState::PartyMember);
    case Kind::InviteRefuse: return toast(tr("SYSTEM.COMMUNICATION.ERROR.MSG.18", {{"<UserName>", reply.strName}}));
    default: return;
  }
}

// --- members

void showMarks() {
  FieldObjectManage::PCPartyIconUpdate();
  FieldObjectManage::each(party::showTarget);
  changed.tell();
}

void take(const PartyMemberInfo& info, int seat, const PartyMember* before) {
  PartyMember& member = GameMain::dicPartyMember.set(info.charunique, before ? *before : PartyMember());
  member.uFieldUnique = info.fieldunique;
  member.MemberNum = seat;
  member.name = info.name;
  member.MunpaIdx = info.iMunpaIdx;
  member.HP = float(info.fHp) / 100;
  member.MP = float(info.fMp) / 100;
  member.job = info.charJob;
  member.munpaSymbol = info.stMunpaSimbolInfo;
}

void applyBuff(PartyMember& member, int index, bool on) {
  constexpr size_t most = 5;
  const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(index, 1);
  if (!skill) return;
  const bool bad = skill->_SkillDetailType == SkillType_New::Debuff;
  if (!bad && !skill->IsBuffTypeSkill()) return;
  auto& icons = bad ? member.dic_DeBuff : member.dic_Buff;
  if (!on)
    icons.erase(index);
  else if (icons.size() < most)
    icons.add(index, skill->Skill_Icon);
}

const net::Reply onParty(&NetworkProcess::ReceiveParty);
const net::Handler onMembers(&NetworkProcess::ReceivePartyMemberInfo);
const net::Handler onNews(&NetworkProcess::ReceivePartyInfo);
const net::Handler onTarget(&NetworkProcess::ReceivePartyTatget);
const net::Handler onPlace(&NetworkProcess::ReceivePartyPos);
const net::After onRename(+[](const SP_ChangeUserAppear& who) {
  PartyMember* const member = GameMain::dicPartyMember.find(who.m_dwCharUnique);
  if (!member) return;
  member->name = who.m_strChangeName;
  changed.tell();
});
}  // namespace

void party::PartyNone() {
  endInvitation();
  GameMain::dicPartyMember.clear();
  PartyState = ::PartyState::None;
  LimitMemberCnt = 4;
  ShareMethod_Auto = 0;
  uPartyTargetUnique = 0;
  PartyDungeonIndex = 0;
  UIManager::UIClose(enum_UICon::UICon_Confirm_ReadyMessage);  // whatever they get ready for
  NetworkMain::bDungeonReady = false;
  showMarks();
}

void NetworkProcess::ReceiveParty(const SP_Party& reply) {
  constexpr int dungeonOpen = 159;
  const Kind kind = Kind(reply.iType);
  if (CharId(reply.uUnique) == PlayData::_CharUnique && (kind == Kind::Leave || kind == Kind::JoinRefuse))
    NetworkMain::bDungeonReady = false;
  const bool refused = failed(reply.iResult);
  if (reply.iResult == dungeonOpen) toast(tr("SYSTEM.ERROR.PartyDungeon.CantAction"));
  if (refused) return;
  PartyResult(reply);
  changed.tell();
}

// What another player has asked or answered.
void party::PartyProcess(int iType, const std::string& strName) {
  const Kind kind = Kind(iType);
  switch (kind) {
    case Kind::Invite: return UIManager::ConfirmWin_Party(PartyUIState::PartyInvitedResponse, strName, 0);
    case Kind::JoinRequest: return UIManager::ConfirmWin_Party(PartyUIState::PartyJoinResponse, strName, 0);
    case Kind::InviteWithdraw: say(13); break;
    case Kind::JoinRefuse: say(14); break;
    case Kind::Kick: say(15); return PartyNone();
    case Kind::JoinAccept: showPage(); break;
    case Kind::JoinRequestCancel: say(16); break;
    case Kind::InviteAccept: endInvitation(); break;
    case Kind::InviteRefuse: endInvitation(), say(17); break;
    default: return;
  }
  if (auto* window = shown<UICon_ConfirmWin_Party>())
    window->settled(kind, strName);
  else
    UIManager::Stop_ConfirmWin_Party();  // it was about to come up
  changed.tell();
}

void NetworkProcess::ReceivePartyMemberInfo(const SP_Party_MemberInfo& list) {
  const auto before = std::exchange(GameMain::dicPartyMember, {});
  for (size_t i = 0; i < list.PartyMemberInfo.size(); ++i) {
    const PartyMemberInfo& one = list.PartyMemberInfo[i];
    if (one.charunique == 0) continue;
    if (one.charunique == PlayData::_CharUnique)
      party::PartyState = i == 0 ? PartyState::PartyLeader : PartyState::PartyMember;
    take(one, int(i) + 1, before.find(one.charunique));
    if (party::invited.name == std::string(one.name)) endInvitation();  // he has asked to join meanwhile
  }
  if (GameMain::dicPartyMember.empty()) return party::PartyNone();
  party::ShareMethod_Auto = list.iShare;
  showMarks();
}

void NetworkProcess::ReceivePartyInfo(const SP_Party_Info& news) {
  PartyMember* const member = GameMain::dicPartyMember.find(news.dwMemberUnique);
  if (!member) return;
  const float value = float(news.fValue) / 100;
  switch (news.iType) {
    case 1: member->HP = value; break;
    case 2: member->MP = value; break;
    case 3: applyBuff(*member, news.iValue, true); break;
    case 4: applyBuff(*member, news.iValue, false); break;
    case 5: member->HP = float(news.iValue) / 100, member->MP = value; break;
    default: return;
  }
  changed.tell();
}

void NetworkProcess::ReceivePartyPos(const SP_PartyPos& news) {
  PartyMember* const member = GameMain::dicPartyMember.find(news.dwMemberUnique);
  if (!member || news.dwMemberUnique == PlayData::_CharUnique) return;
  member->PosX = int(news._poition & 1023);
  member->PosY = int(news._poition >> 10 & 1023);
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(int(news._mapIndex));
  const int part = map ? map->innerMapNumber(member->PosX, member->PosY) : 0;
  if (member->MapID == int(news._mapIndex) && member->MapNum == part) return;
  member->MapID = int(news._mapIndex);
  member->MapNum = part;
  changed.tell();
}
