#include "features/castle/older/Mercenaries.h"

#include "core/Icons.h"
#include "core/Jobs.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "engine/base/Clock.h"
#include "features/castle/older/CastleUIContainer.h"
#include "features/guild/GuildMessages.h"
#include "net/Handler.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

using namespace castle;
using Phase = enum_CastleState;
using Type = enum_MercenaryListType;

namespace {
constexpr int challengersCorps = 1'000'000;  // beside the castle's number

void askForCorps(int castle) {
  Log::log("CM_CASTLE_MERCENARY_LIST : ");
  request(UILock::CP_MercenaryList, CP_MercenaryList{.iCastleID = castle});
}
void askWhoRecruits() {
  Log::log("CM_CASTLE_MERCENARY_RECRUIT_LIST : ");
  request(UILock::CP_MercenaryRecruitList, CP_MercenaryRecruitList{});
}
void askForRewards(int castle) {
  Log::log("CM_CASTLE_MERCENARY_REWARD_LIST : ");
  request(UILock::CP_MercenaryRewardList, CP_MercenaryRewardList{.iCastleID = castle});
}
bool recruits(int castle) { return phaseOf(castle) == Phase::MercenaryRecruit; }

// So many may serve on a side.
int limitOf(int castle, bool challengers) {
  const Known one = known(castle);
  const bool main = one && one.row().iCastle_Type == int(enum_CastleType::MainCastle);
  return main && (challengers || !hasOwner(one.castle())) ? 150 : 50;
}
std::string countText(int castle, bool challengers, bool limited = true) {
  const size_t count = GameMain::dic_Mercenary.get(castle).size();
  return fmt::format("의용대 인원 {}", count) + (limited ? fmt::format(" / {}", limitOf(castle, challengers)) : "");
}
CastleUIContainer& screenOf(const Component& part) { return above<CastleUIContainer>(part); }
}  // namespace

// --- the list

void ListItem_Mercenary::ClickListItem() {
  CastleUIContainer& screen = screenOf(*this);
  if (!Button_Type1.shown() || !Button_Type1.touchable()) return;
  const Type type = screen.InfinitScroll_Mercenary->ListType;
  if (type == Type::Recruit) screen.MercenaryRecruitContainer->ClickListItem(CharId(DataKey));
  if (type == Type::Volunteer) screen.MercenaryVolunteerContainer->ClickWithdraw();
}

void InfinitScroll_Mercenary::onBuilt() {
  list_ListItem_Mercenary.fill([this](ListItem_Mercenary& row, int place) { draw(row, place); });
}
bool InfinitScroll_Mercenary::ScrollListSet(int castleID, Type type) {
  castle_ = castleID;
  ListType = type;
  sorted_.clear();
  const Known one = known(castleID);
  const auto& lists = type == Type::Reward ? GameMain::dic_MercenaryReward : GameMain::dic_Mercenary;
  const bool allowed = one && (type != Type::Recruit || guildsSide(one.castle()) != Side::None);
  setActive(allowed);
  if (!allowed) return false;
  for (const auto& [place, member] : lists.get(castleID)) sorted_.push_back(member);
  const Phase phase = phaseOf(castleID);
  const bool byDeeds = type == Type::Reward || phase < Phase::ChallengeWait || phase == Phase::War;
  const auto rank = byDeeds ? &class_MercenaryList::iContribution : &class_MercenaryList::iLevel;
  std::stable_sort(sorted_.begin(), sorted_.end(),
                   [=](const class_MercenaryList& a, const class_MercenaryList& b) { return a.*rank > b.*rank; });
  list_ListItem_Mercenary.count(sorted_.size());
  return true;
}
void InfinitScroll_Mercenary::draw(ListItem_Mercenary& row, int place) {
  const class_MercenaryList& member = sorted_[size_t(place)];
  row.DataKey = member.uUnique.value;
  row.Text_Rank = place + 1;
  row.Text_Level = member.iLevel;
  row.Image_Job.sprite(GameMain::GetJobIcon(PCJob(member.Job)));
  row.Text_Name = member.strName;
  row.Text_Contribution = grouped(member.iContribution);
  setOrHide(row.Text_Reward_Dia, ListType == Type::Reward ? grouped(member.iRewardDia) : "");
  setOrHide(row.Text_Reward_Coin, ListType == Type::Reward ? grouped(member.iRewardCoin) : "");
  row.Button_Type1.shown(ListType == Type::Recruit ||
                         (ListType == Type::Volunteer && member.uUnique == PlayData::_CharUnique));
  row.Button_Type1 = ListType == Type::Recruit ? "해고" : "탈퇴";
  usable(row.Button_Type1, recruits(castle_) && (ListType == Type::Volunteer || guild::master()));
}
void InfinitScroll_Mercenary::SetBotUI(int bountyDia, int bountyCoin, const std::string& cnt,
                                       const std::string& btnText, bool can, const class_MunpaSimpleInfo& guild) {
  Image_Munpa.sprite(UIManager::GetMunpaIcon(guild.iMarkIDX).name);
  Text_Munpa = guild.strName;
  Text_Cnt = cnt;
  Text_Bounty_Dia = grouped(bountyDia);
  Text_Bounty_Coin = grouped(bountyCoin);
  Button_Bot = btnText;
  usable(Button_Bot, can);
}
void InfinitScroll_Mercenary::ClickBotBtn() {
  CastleUIContainer& screen = screenOf(*this);
  switch (ListType) {
    case Type::Recruit: return screen.MercenaryRecruitContainer->ClickBreakUp();
    case Type::Volunteer: return screen.MercenaryVolunteerContainer->ClickWithdraw();
    case Type::Reward: return screen.MercenaryVolunteerContainer->ClickReward();
  }
}

// --- who wants to fight for the guild

void ListItem_MercenaryAccept::decide(Order order) {
  if (Button_Type1_Confirm.touchable()) above<MercenaryRecruitAcceptCon>(*this).ClickAccept(order, CharId(DataKey));
}
void MercenaryRecruitAcceptCon::onBuilt() {
  Rows_.fill([this](ListItem_MercenaryAccept& row, int i) {
    const MercenaryRequest& one = asking_[size_t(i)];
    row.DataKey = one.charUnique.value;
    row.Image_Job.sprite(GameMain::GetJobIcon(PCJob(one.job)));
    row.Text_Name = fmt::format("lv{} {}", one.level, std::string(one.name));
    setOrHide(row.Text_Munpa, one._Munpa_Info.munpaUnique != 0 ? std::string(one._Munpa_Info.munpaName) : "");
    row.Button_Type1_Confirm = "수락";
    row.Button_Type1_Cancel = "거절";
    const bool officer = guild::mine() && guild::myClass() != MunpaMemberClass::Member;
    usable(row.Button_Type1_Confirm, officer);
    usable(row.Button_Type1_Cancel, officer);
  });
}
void MercenaryRecruitAcceptCon::Open(int castleID) {
  if (!guild::mine()) return hide();
  show();
  iCastleID = 0;
  asking_.clear();
  Rows_.count(0);
  Log::log("CM_MERCENARY_REQUESTLIST : ");
  request(UILock::CP_MercenaryRequestList, CP_Mercenary_RequestList{.iCastleID = castleID});
}
void MercenaryRecruitAcceptCon::GetResultList(const SP_Mercenary_RequestList& list) {
  iCastleID = list.iCastleID;
  asking_.clear();
  for (const MercenaryRequest& one : list.m_MercenaryRequestList)
    if (one.charUnique != 0) asking_.push_back(one);
  Rows_.count(asking_.size());
}
void MercenaryRecruitAcceptCon::ClickAccept(Order order, CharId character) const {
  if (iCastleID != 0) NetworkMain::CastleProcess(order, iCastleID, 0, 0, character.value);
}

// --- the guild's own corps

bool MercenaryRecruitContainer::mayManage() const {
  const class_CastleInfo* const its = GameMain::dic_Castle.find(castle_);
  return its && guildsSide(*its) != Side::None && guild::master() && recruits(castle_);
}
void MercenaryRecruitContainer::onBuilt() {
  Button_Type1_Recruit = "의용대 모집";
  Button_Type1_Mercenary_RequestList = "지원자";
}
void MercenaryRecruitContainer::Open(int castleID) {
  castle_ = castleID;
  show();
  MercenaryRecruitAcceptCon->hide();
  Button_Type1_Recruit.hide();
  Button_Type1_Mercenary_RequestList.hide();
  const Known one = known(castleID);
  if (one && guildsSide(one.castle()) != Side::None) askForCorps(castleID);
}
void MercenaryRecruitContainer::SetRecruitBtn() {
  Button_Type1_Recruit.show();
  usable(Button_Type1_Recruit, mayManage());
  Button_Type1_Mercenary_RequestList.hide();
}
void MercenaryRecruitContainer::GetListResult(int bountyDia, int bountyCoin) {
  InfinitScroll_Mercenary& list = *screenOf(*this).InfinitScroll_Mercenary;
  if (!list.ScrollListSet(castle_, Type::Recruit)) return;
  Button_Type1_Recruit.hide();
  Button_Type1_Mercenary_RequestList.show();
  const class_CastleInfo& its = GameMain::dic_Castle.at(castle_);
  const bool attacks = guildsSide(its) == Side::Attacks;
  list.SetBotUI(bountyDia, bountyCoin, countText(castle_, attacks, phaseOf(castle_) >= Phase::MercenaryRecruit),
                "의용대 해산", mayManage(), attacks ? its.m_MunpaSimpleInfo_Challenge : its.m_MunpaSimpleInfo);
}
void MercenaryRecruitContainer::ClickMercenaryRecruit() {
  if (!mayManage() || GameMain::dic_Mercenary.contains(castle_)) return;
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

// --- everybody else

void ListItem_RecruitMunpa::ClickListItem() {
  auto& tab = above<MercenaryVolunteerContainer>(*this);
  iRequestMercenary ? tab.ClickVolunteerCancel(select) : tab.ClickVolunteer(select);
}

const class_MunpaSimpleInfo& MercenaryVolunteerContainer::guildOf(int side) const {
  const class_CastleInfo& its = GameMain::dic_Castle.at(castle_);
  return side == Owners ? its.m_MunpaSimpleInfo : its.m_MunpaSimpleInfo_Challenge;
}
void MercenaryVolunteerContainer::Open(int castleID) {
  castle_ = castleID;
  show();
  for (auto& row : ListItem_RecruitMunpa) row->hide();
  const Known one = known(castleID);
  if (!one) return;
  if (one.castle().iMyMercenary == 0) {
    if (recruits(castleID)) askWhoRecruits();
  } else if (phaseOf(castleID) >= Phase::ChallengeWait) {
    askForCorps(castleID);
  } else {
    askForRewards(castleID);
  }
}
void MercenaryVolunteerContainer::SetRecruitMunpaList() {
  const class_CastleInfo* const its = GameMain::dic_Castle.find(castle_);
  if (!its) return;
  for (const int side : {Owners, Challengers}) {
    auto& row = ListItem_RecruitMunpa[size_t(side - 1)];
    const class_MunpaSimpleInfo& guild = guildOf(side);
    const auto* const corps = GameMain::dic_MercenaryRecruit.find(castle_ + (side == Owners ? 0 : challengersCorps));
    const bool offered = corps && !(guild::mine() && guild.uMUnique == guild::myUnique());
    row.setActive(offered);
    if (!offered) continue;
    row.select = side;
    row.iRequestMercenary = corps->iRequestMercenary;
    row.Image_MunpaMark.sprite(UIManager::GetMunpaIcon(guild.iMarkIDX).name);
    row.Text_MunpaName = guild.strName;
    row.Text_Camp = side == Owners && hasOwner(*its) ? "수성" : "공성";
    row.Text_RecruitCnt = fmt::format("{} / {}", corps->iMercenaryCnt, limitOf(castle_, side == Challengers));
    row.Text_Bounty_Dia = grouped(corps->iBounty_Dia);
    row.Text_Bounty_Coin = grouped(corps->iBounty_Coin);
    row.Text_Join = corps->iRequestMercenary ? "신청 취소" : "신청";
  }
}

void MercenaryVolunteerContainer::ClickVolunteer(int select) {
  constexpr int level = 100;
  const class_CastleInfo& its = GameMain::dic_Castle.at(castle_);
  const uint32_t owner = its.m_MunpaSimpleInfo.uMUnique, challenger = its.m_MunpaSimpleInfo_Challenge.uMUnique;
  const class_MunpaSimpleInfo& wanted = guildOf(select);
  if (player::level() < level) return toast("100레벨부터 의용대에 가입 가능합니다.");
  if (its.iMyMercenary != 0) return toast("이미 의용대에 가입중입니다.");
  if (guild::mine()) {
    if (GameMain::dicEnemyMunpaData.contains(wanted.uMUnique)) return toast("적대문파에는 의용대를 지원할수 없습니다.");
    if (castle_ == mainCastle && (isAlly(owner) || isAlly(challenger)))
      return toast("동맹문파가 참여중인 전투에는 의용대를 지원할수 없습니다.");
    if (guildsSide(its) != Side::None) return toast("점령전 진출문파는 의용대에 가입할수 없습니다.");
  }
  if (wanted.uMUnique == 0) return;
  olderDialog<ConfirmManager>().SetConfirm_Check(
      1, wanted.strName + " 문파 의용대에 지원하시겠습니까?",
      [castle = castle_, guild = wanted.uMUnique](bool yes, bool checked) {
        if (yes) NetworkMain::CastleProcess(Order::Apply, castle, checked, 0, guild);
      },
      "알림");
}
void MercenaryVolunteerContainer::ClickVolunteerCancel(int select) {
  const uint32_t guild = guildOf(select).uMUnique;
  if (guild == 0) return;
  ask(*this, "의용대 모집신청을 취소 하시겠습니까?",
      [=, castle = castle_] { NetworkMain::CastleProcess(Order::CancelApplication, castle, 0, 0, guild); });
}

void MercenaryVolunteerContainer::GetMercenaryListResult(int bountyDia, int bountyCoin) {
  InfinitScroll_Mercenary& list = *screenOf(*this).InfinitScroll_Mercenary;
  const int side = GameMain::dic_Castle.get(castle_).iMyMercenary;
  if (side != 0 && list.ScrollListSet(castle_, Type::Volunteer))
    list.SetBotUI(bountyDia, bountyCoin, countText(castle_, side == Challengers), "의용대 탈퇴", recruits(castle_),
                  guildOf(side));
}
void MercenaryVolunteerContainer::ClickWithdraw() {
  const int side = GameMain::dic_Castle.get(castle_).iMyMercenary;
  if (side == 0 || !recruits(castle_)) return;
  ask(*this, guildOf(side).strName + " 문파 의용대에서 탈퇴하시겠습니까?",
      [castle = castle_, guild = guildOf(side).uMUnique] {
        NetworkMain::CastleProcess(Order::Withdraw, castle, 0, 0, guild);
      });
}
void MercenaryVolunteerContainer::GetRewardDataResult(int bountyDia, int bountyCoin, int myReward) {
  Reward = myReward;
  InfinitScroll_Mercenary& list = *screenOf(*this).InfinitScroll_Mercenary;
  if (list.ScrollListSet(castle_, Type::Reward))
    list.SetBotUI(bountyDia, bountyCoin,
                  fmt::format("의용대 인원 {}", GameMain::dic_MercenaryReward.get(castle_).size()), "보상받기",
                  Reward != 0, guildOf(Owners));
}
void MercenaryVolunteerContainer::ClickReward() {
  if (Reward != 0)
    ask(*this, "의용대 보상을 받으시겠습니까?",
        [castle = castle_] { NetworkMain::CastleProcess(Order::ClaimReward, castle); });
}

// --- what has come

namespace {
CastleUIContainer* on(CastleUIContainer::enum_CastleUIType tab) {
  auto* const screen = older::shown<CastleUIContainer>();
  return screen && screen->CastleUIType() == tab ? screen : nullptr;
}
const net::After onCorps(+[](const SP_MercenaryList& list) {
  constexpr int none = 1;
  if (auto* screen = on(CastleUIContainer::MercenaryRecruit)) {
    if (list.iResult == none) screen->MercenaryRecruitContainer->SetRecruitBtn();
    if (list.iResult == 0) screen->MercenaryRecruitContainer->GetListResult(list.iBounty_Dia, list.iBounty_Coin);
  }
  if (auto* screen = on(CastleUIContainer::MercenaryVolunteer); screen && list.iResult == 0)
    screen->MercenaryVolunteerContainer->GetMercenaryListResult(list.iBounty_Dia, list.iBounty_Coin);
});
const net::After onRecruits(+[](const SP_MercenaryRecruitList&) {
  if (auto* screen = on(CastleUIContainer::MercenaryVolunteer))
    screen->MercenaryVolunteerContainer->SetRecruitMunpaList();
});
const net::After onRewards(+[](const SP_MercenaryRewardList& list) {
  if (auto* screen = on(CastleUIContainer::MercenaryVolunteer); screen && list.iResult == 0)
    screen->MercenaryVolunteerContainer->GetRewardDataResult(list.iBounty_Dia, list.iBounty_Coin, list.iMyReard);
});
const net::Reply onAsking(+[](const SP_Mercenary_RequestList& list) {
  if (auto* screen = on(CastleUIContainer::MercenaryRecruit))
    screen->MercenaryRecruitContainer->MercenaryRecruitAcceptCon->GetResultList(list);
});
const net::After onChallengers(+[](const SP_CastleChallengeInfo& list) {
  constexpr float fresh = 20;  // seconds
  if (class_CastleInfo* castle = GameMain::dic_Castle.find(list.iCastleID))
    castle->fChallengeDataCheckTime = float(Clock::realTime()) + fresh;
  if (auto* screen = on(CastleUIContainer::CastleInfo)) screen->CastleInfoContainer->SetChallengeList();
});
const net::After onUpgrades(+[](const SP_CastleUpgradeInfo&) {
  if (auto* screen = on(CastleUIContainer::CastleUpgrade)) screen->CastleUpgradeContainer->UpgradeDataResult();
});
// After a war all is told anew.
const net::After onSchedule(+[](const SP_CastleSchedules&) {
  if (auto* const screen = older::shown<CastleUIContainer>(); screen && GameMain::dic_Castle.empty()) screen->fill();
});
const net::After onMembers(+[](const SP_Munpa_Member_List&) {
  if (auto* screen = on(CastleUIContainer::CastleManage)) screen->CastleManageContainer->SetManageUI();
});
}  // namespace
