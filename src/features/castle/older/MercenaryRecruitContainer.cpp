#include "features/castle/older/MercenaryRecruitContainer.h"

#include "core/Jobs.h"
#include "engine/base/Clock.h"
#include "features/castle/older/CastleUIContainer.h"
#include "features/guild/GuildMessages.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

using namespace castle;

// --- who wants to fight for the guild

void ListItem_MercenaryAccept::show(const MercenaryRequest& one) {
  DataKey = one.charUnique.value;
  Image_Job.sprite(GameMain::GetOlderJobIcon(one.job));
  Text_Name = fmt::format("lv{} {}", one.level, std::string(one.name));
  setOrHide(Text_Munpa, one._Munpa_Info.munpaUnique != 0 ? std::string(one._Munpa_Info.munpaName) : "");
  const bool officer = guild::mine() && guild::myClass() != MunpaMemberClass::Member;
  offer(Button_Type1_Confirm, officer);
  offer(Button_Type1_Cancel, officer, true);
}
void ListItem_MercenaryAccept::decide(Order order) {
  if (Button_Type1_Confirm.touchable()) above<MercenaryRecruitAcceptCon>(*this).ClickAccept(order, CharId(DataKey));
}

void MercenaryRecruitAcceptCon::onBuilt() {
  Rows_.fill([this](ListItem_MercenaryAccept& row, int i) { row.show(asking_[size_t(i)]); });
}
void MercenaryRecruitAcceptCon::Open(int castleID) {
  if (!guild::mine()) return hide();
  show();
  iCastleID = 0;
  asking_.clear();
  Rows_.count(0);
  Obj_NoneList.hide();
  NetworkMain::GetMercenaryRequestList(castleID);
}
void MercenaryRecruitAcceptCon::Close() {
  UICon::Close();
  if (known(iCastleID)) above<MercenaryRecruitContainer>(*this).Open(iCastleID, true);
}
void MercenaryRecruitAcceptCon::GetResultList(const SP_Mercenary_RequestList& list) {
  iCastleID = list.iCastleID;
  asking_.clear();
  for (const MercenaryRequest& one : list.m_MercenaryRequestList)
    if (one.charUnique != 0) asking_.push_back(one);
  Rows_.count(asking_.size());
  Obj_NoneList.shown(asking_.empty());
}
void MercenaryRecruitAcceptCon::ClickAccept(Order order, CharId character) const {
  if (iCastleID != 0) NetworkMain::CastleProcess(order, iCastleID, 0, 0, character.value);
}

// --- the guild's own corps

bool MercenaryRecruitContainer::mayManage() const {
  const class_CastleInfo* const its = GameMain::dic_Castle.find(castle_);
  return its && guildsSide(*its) != Side::None && guild::master() && recruits(castle_);
}
void MercenaryRecruitContainer::Open(int castleID, bool bReset) {
  castle_ = castleID;
  show();
  MercenaryRecruitAcceptCon->hide();
  Button_Type1_Recruit.hide();
  Button_Type1_Mercenary_RequestList.hide();
  above<CastleUIContainer>(*this).InfinitScroll_Mercenary->hide();
  const Known one = known(castleID);
  if (!one || guildsSide(one.castle()) == Side::None) return;
  bReset ? NetworkMain::GetMercenaryList(castleID) : MercenaryListTimeCheck();
  Mercenary_RequestList_BadgeCheck();
}
void MercenaryRecruitContainer::MercenaryListTimeCheck() {
  const bool isFresh = double(GameMain::dic_Castle.get(castle_).fMercenaryDataCheckTime) > Clock::realTime();
  const bool held = GameMain::dic_Mercenary.contains(castle_) && bounty_.castle == castle_;
  if (held && isFresh) return SetMercenaryList();
  NetworkMain::GetMercenaryList(castle_);
}
// No order tells whether anybody waits: the list does. The player goes on meanwhile.
void MercenaryRecruitContainer::Mercenary_RequestList_BadgeCheck() {
  Image_Badge_Mercenary_RequestList_Btn.hide();
  NetworkMain::SendPacket(CP_Mercenary_RequestList{.iCastleID = castle_});
  UIManager::UILock_Hold(UILock::CP_MercenaryRequestList);
}
void MercenaryRecruitContainer::GetRequestResult(const SP_Mercenary_RequestList& list) {
  const auto& all = list.m_MercenaryRequestList;
  Image_Badge_Mercenary_RequestList_Btn.shown(
      std::any_of(all.begin(), all.end(), [](const MercenaryRequest& one) { return one.charUnique != 0; }));
  if (MercenaryRecruitAcceptCon->activeSelf()) MercenaryRecruitAcceptCon->GetResultList(list);
}

void MercenaryRecruitContainer::SetRecruitBtn() {
  Button_Type1_Recruit.show();
  offer(Button_Type1_Recruit, mayManage());
  Button_Type1_Mercenary_RequestList.hide();
}
void MercenaryRecruitContainer::GetListResult(int bountyDia, int bountyCoin) {
  constexpr float fRefreshTime = 20;  // seconds
  if (class_CastleInfo* const its = GameMain::dic_Castle.find(castle_))
    its->fMercenaryDataCheckTime = float(Clock::realTime()) + fRefreshTime;
  bounty_ = {castle_, bountyDia, bountyCoin};
  SetMercenaryList();
}
void MercenaryRecruitContainer::SetMercenaryList() {
  InfinitScroll_Mercenary& list = *above<CastleUIContainer>(*this).InfinitScroll_Mercenary;
  list.ScrollListSet(castle_, enum_MercenaryListType::Recruit);
  if (!list.activeSelf()) return;
  Button_Type1_Recruit.hide();
  Button_Type1_Mercenary_RequestList.show();
  const class_CastleInfo& its = GameMain::dic_Castle.at(castle_);
  const bool attacks = guildsSide(its) == Side::Attacks;
  std::string cnt = fmt::format("의용대 인원 {}", GameMain::dic_Mercenary.get(castle_).size());
  if (phaseOf(castle_) >= enum_CastleState::MercenaryRecruit) cnt += fmt::format(" / {}", limitOf(castle_, attacks));
  list.SetBotUI({.bounty = bounty_,
                 .cnt = cnt,
                 .btnText = "의용대 해산",
                 .can = mayManage(),
                 .guild = attacks ? its.m_MunpaSimpleInfo_Challenge : its.m_MunpaSimpleInfo});
}

// --- what its master orders

void MercenaryRecruitContainer::ClickMercenaryRecruit() {
  if (!mayManage()) return;
  if (GameMain::dic_Mercenary.contains(castle_)) return MercenaryListTimeCheck();
  olderDialog<ConfirmManager>().SetConfirm_CostInput(
      1,
      [castle = castle_](bool yes, int dia, int coin) {
        if (yes) NetworkMain::CastleProcess(Order::Recruit, castle, dia, coin);
      },
      "의용대 모집금");
}
void MercenaryRecruitContainer::ClickBreakUp() {
  if (mayManage())
    ask(*this, "의용대를 해산 하시겠습니까?",
        [castle = castle_] { NetworkMain::CastleProcess(Order::Disband, castle); });
}
void MercenaryRecruitContainer::ClickListItem(CharId unique) {
  if (!mayManage()) return;
  for (const auto& [place, member] : GameMain::dic_Mercenary.get(castle_))
    if (member.uUnique == unique)
      return ask(*this, member.strName + "협객을 의용대에서 추방하시겠습니까?",
                 [=, castle = castle_] { NetworkMain::CastleProcess(Order::Dismiss, castle, 0, 0, unique.value); });
}
