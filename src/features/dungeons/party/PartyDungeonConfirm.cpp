#include "features/dungeons/party/PartyDungeonConfirm.h"

#include "core/Jobs.h"
#include "core/PlayData.h"
#include "data/dungeons/TextData_PartyDungeon.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/dungeons/party/PartyWindows.h"
#include "features/party/Party.h"
#include "net/Handler.h"

HUD_PANEL(PartyDungeonConfirm, "PartyDungeonConfirm", 95)

namespace {
enum Order { Start = 0, Ready = 1, Withdraw = 2 };

const net::Reply onState(+[](const SP_PARTYDUNGEON& info) {
  if (failed(info.iResult)) return;
  if (auto* panel = BaseScreenUI::panel<PartyDungeonConfirm>()) panel->SetDunsoenInfo(info);
});
}  // namespace

void PartyDungeonConfirm::onBuilt() {
  followAlways(*this, party::changed, [this] {
    if (party::PartyState == PartyState::None) return hide();
    for (const auto& row : PartyList) row->SetPartyInfo();
  });
  hide();
}

void PartyDungeonConfirm::SetDunsoenInfo(const SP_PARTYDUNGEON& info) {
  const bool unfolds = info.iType == 3 || info.iType == 5;  // who has folded the list is to see it again
  if (!activeSelf() || unfolds) Contents.show();
  show();
  party::PartyDungeonIndex = info.iPartyDungeonIndex;
  const auto* dungeon = dungeons::partyRow(info.iPartyDungeonIndex, 1);
  TitleText = dungeon ? dungeon->strBoss_Name : "";
  PartyDungeonInfoButton.show();
  bPossible = true;
  for (size_t i = 0; i < PartyList.size(); ++i) {
    const stDungeonMemberInfo& member = info.stMemberInfo[i];
    const bool me = member.dwCharunique == PlayData::_CharUnique, any = member.dwCharunique != 0;
    PartyList[i].object().setActive(any);
    if (!any) continue;
    if ((!me && member.iReady != 1) || member.iState != 0) bPossible = false;
    if (me) bReady = member.iReady == 1;
    PartyList[i].show(member);
  }
  ReadyButton.look(bReady && !party::leads() ? "button.plain" : "button");
  usable(ReadyButton, !party::leads() || bPossible);
  Taps::relabel(ReadyButtonText, tr(party::leads() ? "UI.DUNGEON.JOINING"
                                    : bReady       ? "SYSTEM.BASE.READY_CANCEL"
                                                   : "SYSTEM.BASE.READY"));
}

void PartyDungeonMember_ListItem::show(const stDungeonMemberInfo& member) {
  const PartyMember* known = GameMain::dicPartyMember.find(member.dwCharunique);
  NameText = known ? known->name : "";
  JobImage.sprite(known ? GameMain::GetJobIcon(PCJob(known->job)) : "");
  LevelText = fmt::format("{} : {}", tr("SYSTEM.BASE.LEVEL"), member.iLevel);
  StateText = tr(member.iState != 0 ? "UI.DUNGEON.JOIN.IMPOSSIBLE" : "UI.DUNGEON.JOIN_POSSIBLE");
  ReadyCheckBox.shown(member.iReady == 1);
  member_ = member.dwCharunique;
  SetPartyInfo();
}
void PartyDungeonMember_ListItem::SetPartyInfo() {
  const PartyMember* const known = GameMain::dicPartyMember.find(member_);
  HpImage.fill(known ? known->HP : 1);
  MpImage.fill(known ? known->MP : 1);
}

void PartyDungeonConfirm::ReadyButtonClick() {
  if (party::PartyState == PartyState::None) return;
  NetworkMain::SendPacket(CP_PARTYDUNGEON{.iType = party::leads() ? Order::Start
                                                   : bReady       ? Order::Withdraw
                                                                  : Order::Ready,
                                          .iPartyDungeonIndex = party::PartyDungeonIndex});
}
void PartyDungeonConfirm::ExitButtonClick() {
  NetworkMain::Party(PlayData::_CharUnique, PartyRequestKind::Leave, 0, 0, "");
}
