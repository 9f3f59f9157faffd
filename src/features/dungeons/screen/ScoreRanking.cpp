#include "features/dungeons/screen/ScoreRanking.h"

#include "core/Player.h"
#include "net/Handler.h"

SCREEN(UICon_Confirm_DPSDungeonRankList, UICon_Confirm_DPSDungeonRankingList, Small, UIHigh, 0)

namespace {
constexpr int firstOfJobs = 4;  // rankings below it are others
const net::After onRanking(+[](const SP_RANKING& ranking) {
  if (ranking._iType < firstOfJobs) return;
  if (auto* screen = known<UICon_Confirm_DPSDungeonRankingList>()) screen->SetRanking(ranking);
});
}  // namespace

void ListItem_DPSRankList::SetList(int rank, const std::string& name, int score) {
  _Text_Rank = rank < 1 ? "-" : std::to_string(rank);
  _Text_NickName = name;
  _Text_Score = score < 1 ? "-" : grouped(score);
}

void UICon_Confirm_DPSDungeonRankingList::onBuilt() {
  infiniteScroll.fill([this](ListItem_DPSRankList& row, int i) {
    const stRankingInfo& one = ranked_[size_t(i)];
    row.SetList(one.i32rank, one._wUserName, one._i32score);
  });
}
void UICon_Confirm_DPSDungeonRankingList::fill() {
  ClickMainTab(std::min(int(player::jobColumn()), int(_TabNameText.size()) - 1));
}
void UICon_Confirm_DPSDungeonRankingList::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  Log::log("CM_RANKING : {}", tab + firstOfJobs);
  NetworkMain::SendPacket(CP_RANKING{._iType = tab + firstOfJobs});
}

void UICon_Confirm_DPSDungeonRankingList::SetRanking(const SP_RANKING& ranking) {
  if (ranking._iType != tabs_.picked() + firstOfJobs) return;  // he has turned to another job meanwhile
  ranked_.clear();
  for (const stRankingInfo& one : ranking._powerRankList)
    if (one.dwcharunique != 0) ranked_.push_back(one);
  std::stable_sort(ranked_.begin(), ranked_.end(),
                   [](const stRankingInfo& a, const stRankingInfo& b) { return a.i32rank < b.i32rank; });
  infiniteScroll.count(ranked_.size());
  Listitem_myDPSRankList->SetList(ranking._myRank.i32rank, ranking._myRank._wUserName, ranking._myRank._i32score);
}
