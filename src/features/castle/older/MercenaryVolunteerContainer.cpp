#include "features/castle/older/MercenaryVolunteerContainer.h"

#include "core/PlayData.h"
#include "core/Player.h"
#include "engine/base/Clock.h"
#include "features/castle/older/CastleUIContainer.h"
#include "features/guild/GuildMessages.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

using namespace castle;
using Phase = enum_CastleState;
using Type = enum_MercenaryListType;

namespace {
constexpr double fRefreshTime = 10;  // seconds

bool holdsPlayer(const OrderedMap<int, class_MercenaryList>& corps) {
  return std::any_of(corps.begin(), corps.end(),
                     [](const auto& one) { return one.second.uUnique == PlayData::_CharUnique; });
}
}  // namespace

const class_MunpaSimpleInfo& MercenaryVolunteerContainer::guildOf(int side) const {
  const class_CastleInfo& its = GameMain::dic_Castle.at(castle_);
  return side == Owners ? its.m_MunpaSimpleInfo : its.m_MunpaSimpleInfo_Challenge;
}
void MercenaryVolunteerContainer::Open(int castleID) {
  castle_ = castleID;
  show();
  for (auto& row : ListItem_RecruitMunpa) row->hide();
  Obj_NoneList.hide();
  if (!known(castleID)) return;
  const bool isFresh = fDataCheckTime > Clock::realTime(), paidFor = bounty_.castle == castleID;
  if (served() == 0) {
    if (!recruits(castleID)) return;
    isFresh && !GameMain::dic_MercenaryRecruit.empty() ? SetRecruitMunpaList() : NetworkMain::GetMercenaryRecruitList();
  } else if (phaseOf(castleID) >= Phase::ChallengeWait) {
    const bool told = isFresh && paidFor && GameMain::dic_Mercenary.contains(castleID);
    told ? SetMercenaryList() : NetworkMain::GetMercenaryList(castleID);
  } else {
    paidFor && !GameMain::dic_MercenaryReward.get(castleID).empty() ? SetRewardList()
                                                                    : NetworkMain::GetMercenaryRewardList(castleID);
  }
}

// --- who recruits

void MercenaryVolunteerContainer::GetRecruitMunpaDataResult() {
  fDataCheckTime = Clock::realTime() + fRefreshTime;
  SetRecruitMunpaList();
}
void MercenaryVolunteerContainer::SetRecruitMunpaList() {
  for (auto& row : ListItem_RecruitMunpa) row->hide();
  Obj_NoneList.hide();
  if (!GameMain::dic_Castle.contains(castle_) || served() != 0) return;
  Obj_NoneList.show();
  for (const int side : {Owners, Challengers}) {
    const auto* const corps = GameMain::dic_MercenaryRecruit.find(castle_ + (side == Owners ? 0 : challengersCorps));
    const bool own = guild::mine() && guildOf(side).uMUnique == guild::myUnique();
    if (corps && !own) SetRecruitMunpa(side, *corps);
  }
}
void MercenaryVolunteerContainer::SetRecruitMunpa(int select, const class_MercenaryRecruitList& corps) {
  auto& row = ListItem_RecruitMunpa[size_t(select - 1)];
  const class_MunpaSimpleInfo& guild = guildOf(select);
  row.show();
  Obj_NoneList.hide();
  row.select = select;
  row.iRequestMercenary = corps.iRequestMercenary;
  showMark(row.Image_MunpaMark, guild);
  row.Text_MunpaName = guild.strName;
  row.Text_Camp = select == Owners && hasOwner(GameMain::dic_Castle.at(castle_)) ? "수성" : "공성";
  row.Text_RecruitCnt = fmt::format("{} / {}", corps.iMercenaryCnt, limitOf(castle_, select == Challengers));
  row.Text_Bounty_Dia = "보수 다이아 " + grouped(corps.iBounty_Dia);
  row.Text_Bounty_Coin = "보수 엽전 " + grouped(corps.iBounty_Coin);
  row.Button_Type1_Join = corps.iRequestMercenary ? "신청 취소" : "신청";
  offer(row.Button_Type1_Join, true, corps.iRequestMercenary);
}
void ListItem_RecruitMunpa::ClickListItem() {
  auto& tab = above<MercenaryVolunteerContainer>(*this);
  iRequestMercenary ? tab.ClickVolunteerCancel(select) : tab.ClickVolunteer(select);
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

// --- the corps that he serves in

void MercenaryVolunteerContainer::GetMercenaryListResult(int bountyDia, int bountyCoin) {
  fDataCheckTime = Clock::realTime() + fRefreshTime;
  bounty_ = {castle_, bountyDia, bountyCoin};
  SetMercenaryList();
}
void MercenaryVolunteerContainer::SetMercenaryList() {
  const int side = served();
  if (side == 0) return;
  InfinitScroll_Mercenary& list = *above<CastleUIContainer>(*this).InfinitScroll_Mercenary;
  list.ScrollListSet(castle_, Type::Volunteer);
  list.SetBotUI({.bounty = bounty_,
                 .cnt = fmt::format("의용대 인원 {} / {}", GameMain::dic_Mercenary.get(castle_).size(),
                                    limitOf(castle_, side == Challengers)),
                 .btnText = "의용대 탈퇴",
                 .can = recruits(castle_),
                 .guild = guildOf(side)});
}
void MercenaryVolunteerContainer::ClickWithdraw() {
  const int side = served();
  if (side == 0 || !recruits(castle_) || !holdsPlayer(GameMain::dic_Mercenary.get(castle_))) return;
  ask(*this, guildOf(side).strName + " 문파 의용대에서 탈퇴하시겠습니까?",
      [castle = castle_, guild = guildOf(side).uMUnique] {
        NetworkMain::CastleProcess(Order::Withdraw, castle, 0, 0, guild);
      });
}

// --- his reward

void MercenaryVolunteerContainer::GetRewardDataResult(int bountyDia, int bountyCoin, int myReward) {
  Reward = myReward;
  bounty_ = {castle_, bountyDia, bountyCoin};
  SetRewardList();
}
void MercenaryVolunteerContainer::SetRewardList() {
  InfinitScroll_Mercenary& list = *above<CastleUIContainer>(*this).InfinitScroll_Mercenary;
  list.ScrollListSet(castle_, Type::Reward);
  if (list.activeSelf())
    list.SetBotUI({.bounty = bounty_,
                   .cnt = fmt::format("의용대 인원 {}", GameMain::dic_MercenaryReward.get(castle_).size()),
                   .btnText = "보상받기",
                   .can = Reward != 0,
                   .guild = guildOf(Owners)});
}
void MercenaryVolunteerContainer::ClickReward() {
  if (served() != 0 && Reward != 0 && holdsPlayer(GameMain::dic_MercenaryReward.get(castle_)))
    ask(*this, "의용대 보상을 받으시겠습니까?",
        [castle = castle_] { NetworkMain::CastleProcess(Order::ClaimReward, castle); });
}
