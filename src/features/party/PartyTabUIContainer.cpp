#include "features/party/PartyTabUIContainer.h"

#include "core/Icons.h"
#include "core/Jobs.h"
#include "core/PlayData.h"
#include "engine/base/Clock.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/party/Target.h"
#include "features/party/UICon_ConfirmWin_Party.h"
#include "startup/definitions/MapManage.h"
#include "ui/widgets/GuildMark.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

HUD_PANEL(PartyTabUIContainer, "PartyTabUIContainer", 84)  // inside the tracker

namespace {
using Ask = PartyRequestKind;

bool hasRoom() { return int(GameMain::dicPartyMember.size()) < party::LimitMemberCnt; }
void refuse(int message) { toast(tr(fmt::format("SYSTEM.COMMUNICATION.ERROR.MSG.{}", message))); }
std::string word(int number) { return tr(fmt::format("SYSTEM.BASIC.COMMUNICATION.TYPE.{}", number)); }
std::string jobIcon(int job) { return GameMain::GetJobIcon(PCJob(job)); }

// With the place where he is, once it is known.
std::string nameOf(CharId unique, const PartyMember& member) {
  const MapInfo* const map = member.MapID != 0 ? GameMain::mapManage.GetMapInfo(member.MapID) : nullptr;
  const InnerMapInfo* const part = map ? map->innerMap(member.MapNum) : nullptr;
  if (unique == PlayData::_CharUnique || !part) return member.name;
  return fmt::format("{}<size=20> ({})</size>", member.name, part->MapName);
}
void showIcons(Widgets& slots, const OrderedMap<int, std::string>& icons) {
  for (Widget& slot : slots) slot.hide();
  size_t count = 0;
  for (const auto& [skill, icon] : icons) {
    if (count == slots.size()) return;
    slots[count].sprite(icon);
    slots[count++].show();
  }
}
}  // namespace

// --- a member

bool ListItem_PartyList::isMine() const { return uUnique == PlayData::_CharUnique; }

void ListItem_PartyList::show(CharId unique, const PartyMember& member, int order) {
  if (std::exchange(uUnique, unique) != unique || (!isMine() && !party::leads())) BtnContainer.hide();
  BuffContainer.shown(!BtnContainer.shown());
  Image_MemberIcon.sprite(member.MemberNum == 1 ? "Icon_PartyLeader" : jobIcon(member.job));
  _Image_Order.sprite(fmt::format("Icon_Party_0{}", order));
  Text_Name = nameOf(unique, member);
  Text_LeaveOrBen = word(isMine() ? 12 : 11);
  const bool hasMark = member.munpaSymbol._i32SymbolIndex != 0;
  _Image_MunpaIcon.shown(hasMark);
  _Image_MunpaMarkBg.shown(hasMark);
  if (hasMark) GameMain::SetMunpaIcon(member.munpaSymbol, _Image_MunpaIcon, _Image_MunpaMarkBg);
  Bar_HP.fill(member.HP);
  Bar_MP.fill(member.MP);
  showIcons(Image_BuffIcon, member.dic_Buff);
  showIcons(Image_DeBuffIcon, member.dic_DeBuff);
  setActive(true);
}
void ListItem_PartyList::Click() {
  if (!party::leads() && !isMine()) return;
  BtnContainer.shown(!BtnContainer.shown());
  BuffContainer.shown(!BtnContainer.shown());
  Taps::comesUp(BtnContainer.object());  // over another member
}
void ListItem_PartyList::ClickLeave() {
  if (isMine() || party::leads()) NetworkMain::Party(uUnique, isMine() ? Ask::Leave : Ask::Kick, 0, 0, "");
}

// --- the page

void PartyTabUIContainer::onBuilt() {
  followAlways(*this, party::changed, [this] { show(); });
  followAlways(*this, FieldObjectManage::came, party::showTarget);
  followAlways(*this, FieldObjectManage::died, party::showTarget);
  show();
}

void PartyTabUIContainer::show() {
  const bool together = party::PartyState != PartyState::None;
  int rows = 0;
  for (const auto& [unique, member] : GameMain::dicPartyMember)
    if (size_t(rows) < ListItem.size()) ListItem[size_t(rows)].show(unique, member, rows + 1), ++rows;
  for (size_t i = size_t(rows); i < ListItem.size(); ++i) ListItem[i].BtnContainer.hide(), ListItem[i].hide();

  const bool waits = !party::invited.name.empty();
  InviteControl.shown(waits);
  if (size_t(rows) < ListItem.size())
    InviteControl.object().placement = ListItem[size_t(rows)].object().placement;  // where he will stand
  Text_InviteName = party::invited.name;
  Image_InviteJobIcon.sprite(jobIcon(party::invited.job));

  Button_PartyControl.shown(!waits && (!together || (party::leads() && hasRoom())));
  Text_PartyControl = word(together ? 3 : 8);
  Button_Type2_PartyTarget.shown(party::leads());
  Button_SettingObj.shown(party::leads());
  Text_Party_ShareMethod.shown(together);
  Text_Party_ShareMethod = word(party::ShareMethod_Auto == 0 ? 9 : 10);
}
void PartyTabUIContainer::onFrame() {
  if (InviteControl.shown()) Invite_Fill.fill(float(party::invited.until - Clock::gameTime()) / party::patience);
}

void PartyTabUIContainer::ClickCreateOrInvite() {
  if (party::PartyState == PartyState::None) return UIManager::ConfirmWin_Party(PartyUIState::PartySetting, "", 0);
  if (party::leads() && hasRoom()) UIManager::ConfirmWin_Party(PartyUIState::PartyInvite, "", 0);
}
void PartyTabUIContainer::ClickPartySetting() {
  party::leads() ? UIManager::ConfirmWin_Party(PartyUIState::PartySetting, "", 0) : refuse(4);
}

// The one that the player fights is everybody's; once more, and it is nobody's.
void PartyTabUIContainer::ClickPartyTarget() {
  const Clickable* const target = PlayerControl::targetclickable.get();
  if (!party::leads()) return;
  if (!target) return toast(tr("SYSTEM.ERROR.SKILL.NEED_TARGET"));
  if (target->unique == party::uPartyTargetUnique) return NetworkMain::PartyTarget(0);
  if (GameMain::CheckPartyFieldUnique(target->unique)) return refuse(5);
  if (target->isOurSide) return refuse(19);
  NetworkMain::PartyTarget(target->unique);
}
