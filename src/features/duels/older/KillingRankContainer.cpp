#include "features/duels/older/KillingRankContainer.h"

#include "core/Guild.h"
#include "core/Jobs.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "engine/scene/Follow.h"
#include "login/TimeStamps.h"
#include "ui/services/TextManage.h"
#include "ui/widgets/GuildMark.h"

namespace {
constexpr int firstOf[] = {1, 2, 3, 4, 11, 31}, last = 50;  // of those who get the same

RankData_Kill from(const RankData& one) {
  return {.iRank = one.i32rank - 1,
          .iVar = one._i32lastrank ? one._i32lastrank - one.i32rank : 0,
          .iJob = one.m_byJob,
          .unique = one.dwcharunique,
          .strName = one._wUserName,
          .strMunapName = one._wGuildName,
          .iScore = one._i32score};
}
std::string orDash(const std::optional<int>& count) { return count ? grouped(*count) : "-"; }
}  // namespace

void ListItem_KillRank::SetListItem(const RankData_Kill& one) {
  DataKey = one.unique.value;
  Text_Rank = one.iRank < 0 ? "-" : std::to_string(one.iRank + 1);
  showStep(Text_Rank_Sub, one.iVar);
  Text_Name = one.strName;
  Text_Munpa = grouped(one.iScore);
  _MyRankObject.shown(one.unique == PlayData::_CharUnique);
}
void ListItem_KillRank::ClickListItem() { above<KillingRankContainer>(*this).Select(DataKey); }

void KillingRankContainer::onBuilt() {
  for (size_t i = 0; i < Text_Benefit.size(); ++i) Text_Benefit[i] = TextManage::PVPRankRecive(firstOf[i]);
  ListItem_Rank.fill([this](ListItem_KillRank& row, int i) { row.SetListItem(dic_Rank.at(size_t(i))); });
  follow(*this, GameMain::rankingsChanged, [this] { fetch(); });
}
void KillingRankContainer::onEnabled() {
  constexpr double fRefreshTime = 300;
  fetch();
  if (!due(fCheckTime, fRefreshTime)) return;
  NetworkProcess::SendRequestRanking(RankType::PVP);
  Obj_NoneList.hide();  // only the server knows
}
void KillingRankContainer::fetch() {
  const Ranking& duels = GameMain::rankings[size_t(RankType::PVP)];
  std::vector<RankData_Kill> ranking;
  for (const RankData& one : duels.entries) ranking.push_back(from(one));
  RankData_Kill mine{.iScore = duels.mine._i32score, .iKill = PlayData::KillCnt};
  if (player::isHere()) {
    mine.iJob = int(player::job());
    mine.strName = player::name();
    mine.strMunapName = player::guild().MunpaUnique ? player::guild().MunpaName : "";
  }
  GetDataResult(mine, std::move(ranking), 0, thisWeek);
}
void KillingRankContainer::GetDataResult(RankData_Kill mine, std::vector<RankData_Kill> ranking, uint32_t rankinit,
                                         int rankType) {
  constexpr uint32_t week = 604'800;
  const uint32_t decided = rankinit && rankType == lastWeek ? rankinit - week : rankinit;
  setOrHide(Text_RankDecisionTime, decided ? withDate("순위 결정 : {0:M월 d일 HH시}", decided) : "");
  mine_ = std::move(mine);
  dic_Rank = std::move(ranking);
  for (const RankData_Kill& one : dic_Rank)
    if (one.unique == PlayData::_CharUnique) mine_.iRank = one.iRank, mine_.iVar = one.iVar, mine_.iScore = one.iScore;
  ListItem_Rank.count(dic_Rank.size());
  Obj_NoneList.shown(dic_Rank.empty());
  ListItem_Rank_My->SetListItem(mine_);
  Select(0);
}
void KillingRankContainer::Select(int64_t key) {
  const auto found = std::ranges::find(dic_Rank, key, [](const RankData_Kill& one) { return one.unique.value; });
  const RankData_Kill& one = key == 0 || found == dic_Rank.end() ? mine_ : *found;
  ListItem_Rank.choose(key ? std::optional(key) : std::nullopt);
  ListItem_Rank_My->mark(&one == &mine_);
  Text_Rank = one.iRank < 0 ? "-" : std::to_string(one.iRank + 1);
  Text_Name = one.strName;
  if (const std::string icon = GameMain::GetOlderJobIcon(one.iJob); !icon.empty()) Image_Job.sprite(icon);
  setOrHide(Text_Munpa, one.strMunapName);
  const bool marked = &one == &mine_ && !one.strMunapName.empty();  // nobody tells the others' marks
  Image_Munpa.shown(marked);
  Image_MunpaBg.shown(marked);
  if (marked) GameMain::SetMunpaIcon(player::guild().MunpaSymbolInfo, Image_Munpa, Image_MunpaBg);
  Text_Point = one.iScore < 1 ? "-" : grouped(one.iScore);
  Text_Kill = orDash(one.iKill);
  Text_Death = orDash(one.iDeath);
  Text_InfoBenefit = "-";
  for (size_t i = 0; i < Text_Benefit.size(); ++i)
    if (one.iRank + 1 >= firstOf[i] && one.iRank < last) Text_InfoBenefit = Text_Benefit[i];
}
