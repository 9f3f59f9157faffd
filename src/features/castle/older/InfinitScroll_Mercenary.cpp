#include "features/castle/older/InfinitScroll_Mercenary.h"

#include "core/Jobs.h"
#include "core/PlayData.h"
#include "features/castle/older/CastleUIContainer.h"
#include "features/guild/GuildMessages.h"

using namespace castle;
using Phase = enum_CastleState;
using Type = enum_MercenaryListType;

void NetworkMain::GetMercenaryList(int castleID) {
  Log::log("CM_CASTLE_MERCENARY_LIST : ");
  request(UILock::CP_MercenaryList, CP_MercenaryList{.iCastleID = castleID});
}
void NetworkMain::GetMercenaryRecruitList() {
  Log::log("CM_CASTLE_MERCENARY_RECRUIT_LIST : ");
  request(UILock::CP_MercenaryRecruitList, CP_MercenaryRecruitList{});
}
void NetworkMain::GetMercenaryRewardList(int castleID) {
  Log::log("CM_CASTLE_MERCENARY_REWARD_LIST : ");
  request(UILock::CP_MercenaryRewardList, CP_MercenaryRewardList{.iCastleID = castleID});
}
void NetworkMain::GetMercenaryRequestList(int castleID) {
  Log::log("CM_MERCENARY_REQUESTLIST : ");
  request(UILock::CP_MercenaryRequestList, CP_Mercenary_RequestList{.iCastleID = castleID});
}

int castle::limitOf(int castle, bool challengers) {
  const Known one = known(castle);
  const bool main = one && one.row().iCastle_Type == int(enum_CastleType::MainCastle);
  return main && (challengers || !hasOwner(one.castle())) ? 150 : 50;
}

// --- the list

void InfinitScroll_Mercenary::onBuilt() {
  list_ListItem_Mercenary.fill([this](ListItem_Mercenary& row, int place) { draw(row, place); });
}
void InfinitScroll_Mercenary::ScrollListSet(int castleID, Type type) {
  castle_ = castleID;
  ListType = type;
  const Known one = known(castleID);
  const auto& lists = type == Type::Reward ? GameMain::dic_MercenaryReward : GameMain::dic_Mercenary;
  const bool allowed = one && (type != Type::Recruit || guildsSide(one.castle()) != Side::None);
  setActive(allowed && (type != Type::Reward || lists.contains(castleID)));
  if (!activeSelf()) return;
  sorted_.clear();
  for (const auto& [place, member] : lists.get(castleID)) sorted_.push_back(member);
  ListItemSort();
  Rewards.shown(type == Type::Reward);
  list_ListItem_Mercenary.count(sorted_.size());
  Obj_NoneList.shown(sorted_.empty());
}
void InfinitScroll_Mercenary::ListItemSort() {
  const Phase phase = phaseOf(castle_);
  const bool bContribute = ListType == Type::Reward || phase < Phase::ChallengeWait || phase == Phase::War;
  const auto rank = bContribute ? &class_MercenaryList::iContribution : &class_MercenaryList::iLevel;
  std::stable_sort(sorted_.begin(), sorted_.end(),
                   [=](const class_MercenaryList& a, const class_MercenaryList& b) { return a.*rank > b.*rank; });
}
void InfinitScroll_Mercenary::draw(ListItem_Mercenary& row, int place) const {
  const class_MercenaryList& member = sorted_[size_t(place)];
  const bool reward = ListType == Type::Reward, recruit = ListType == Type::Recruit;
  row.DataKey = member.uUnique.value;
  row.Text_Rank = place + 1;
  row.Text_Level = member.iLevel;
  row.Image_Job.sprite(GameMain::GetOlderJobIcon(member.Job));
  row.Text_Name = member.strName;
  row.Text_Contribution = grouped(member.iContribution);
  setOrHide(row.Text_Reward_Dia, reward ? grouped(member.iRewardDia) : "");
  setOrHide(row.Text_Reward_Coin, reward ? grouped(member.iRewardCoin) : "");
  row.Button_Type1.shown(recruit || (!reward && member.uUnique == PlayData::_CharUnique));
  row.Button_Type1 = recruit ? "해고" : "탈퇴";
  offer(row.Button_Type1, recruits(castle_) && (!recruit || guild::master()), true);
}
void ListItem_Mercenary::ClickListItem() {
  auto& screen = above<CastleUIContainer>(*this);
  if (!Button_Type1.shown() || !Button_Type1.touchable()) return;
  const Type type = screen.InfinitScroll_Mercenary->ListType;
  if (type == Type::Recruit) screen.MercenaryRecruitContainer->ClickListItem(CharId(DataKey));
  if (type == Type::Volunteer) screen.MercenaryVolunteerContainer->ClickWithdraw();
}

// --- the bar below it

void InfinitScroll_Mercenary::SetBotUI(const Bar& bar) {
  showMark(Image_Munpa, bar.guild);
  Text_Munpa = bar.guild.strName;
  Text_Cnt = bar.cnt;
  Text_Bounty_Dia = "보수 다이아 " + grouped(bar.bounty.dia);
  Text_Bounty_Coin = "보수 엽전 " + grouped(bar.bounty.coin);
  Button_Bot = bar.btnText;
  offer(Button_Bot, bar.can, ListType != Type::Reward);
}
void InfinitScroll_Mercenary::ClickBotBtn() {
  auto& screen = above<CastleUIContainer>(*this);
  switch (ListType) {
    case Type::Recruit: return screen.MercenaryRecruitContainer->ClickBreakUp();
    case Type::Volunteer: return screen.MercenaryVolunteerContainer->ClickWithdraw();
    case Type::Reward: return screen.MercenaryVolunteerContainer->ClickReward();
  }
}
