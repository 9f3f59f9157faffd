#include "features/duels/older/PVPBookCon_Ranking.h"

#include "core/Guild.h"
#include "core/Icons.h"
#include "core/Jobs.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "engine/scene/Follow.h"
#include "features/camps/Camps.h"
#include "features/rankings/UICon_Ranking.h"
#include "ui/services/TextManage.h"

namespace {
constexpr int isNew = 1000;

KillingBook_RankData myself() {
  if (!player::isHere()) return {};
  const MunpaInfo& guild = player::guild();
  const bool has = guild.MunpaUnique != 0;
  return {.iJob = int(player::job()),
          .strName = player::name(),
          .strMunapName = has ? guild.MunpaName : "",
          .iMunpaMark = has ? guild.MunpaSymbolInfo._i32SymbolIndex : 0,
          ._E_partisan_4725K = player::camp()};
}
KillingBook_RankData from(const RankData& one) {
  return {.iVar = one._i32lastrank ? one._i32lastrank - one.i32rank : isNew,
          .iJob = one.m_byJob,
          .ui32_CharUniqe = one.dwcharunique,
          .strName = one._wUserName,
          .strMunapName = one._wGuildName,
          .iKillScrore = one._i32score};
}
std::string orDash(const std::optional<int>& count) { return count ? std::to_string(*count) : "-"; }
}  // namespace

void ListItem_KillngBook_Rank::Set(const KillingBook_RankData& data) {
  DataKey = data.ui32_CharUniqe.value;
  Text_Rank = data.iRank ? std::to_string(data.iRank) : "-";
  data.iVar == isNew ? void(Text_Var = UIManager::RichTextColor("#00FF00", "(new)"))
                     : showRankStep(Text_Var, data.iVar, "( - )");
  Image_Job.sprite(GameMain::GetJobIcon(PCJob(data.iJob)));
  Text_Name = data.strName;
  Text_Bangpa = data.strMunapName;
  Image_Bangpa.shown(data.iMunpaMark != 0);
  Image_Bangpa.sprite(UIManager::GetMunpaIcon(data.iMunpaMark).name);
  for (Widget* name : {&Text_Name, &Text_Bangpa}) colorAsCamp(data._E_partisan_4725K, *name);
  Text_KillCount = orDash(data.iKillCount);
  Text_DeathCount = orDash(data.iDeathCount);
  Text_KillScore = grouped(data.iKillScrore);
  Text_Bouns = TextManage::PVPRankRecive(data.iRank);
}

void PVPBookCon_Ranking::onBuilt() {
  InfinitScroll.fill([this](ListItem_KillngBook_Rank& row, int i) { row.Set(ranking_.at(size_t(i))); });
  ListItem_Rank_My->object().control->look = "row.selected";
  follow(*this, GameMain::rankingsChanged, [this] { fetch(); });
}
// The server's ranking of duels says less of each than there is room for.
void PVPBookCon_Ranking::onEnabled() {
  constexpr double interval = 300;
  fetch();
  if (!due(next_, interval)) return;
  NetworkProcess::SendRequestRanking(RankType::PVP);
  _Obj_ListNone.hide();  // only the server knows
}
void PVPBookCon_Ranking::fetch() {
  const Ranking& duels = GameMain::rankings[size_t(RankType::PVP)];
  std::vector<KillingBook_RankData> ranking;
  for (const RankData& one : duels.entries) ranking.push_back(from(one));
  RankingReceive(std::move(ranking), int(PlayData::KillCnt), {}, duels.mine._i32score);
}
void PVPBookCon_Ranking::Close() {
  UICon::Close();
  Click_PVP_Effect_Close();
}
void PVPBookCon_Ranking::RankingReceive(std::vector<KillingBook_RankData> killings, std::optional<int> iKill,
                                        std::optional<int> iDeath, int iScore) {
  std::erase_if(killings, [](const KillingBook_RankData& one) { return one.ui32_CharUniqe == 0; });
  ranking_ = std::move(killings);
  KillingBook_RankData mine = myself();
  for (size_t i = 0; i < ranking_.size(); ++i) {
    ranking_[i].iRank = int(i) + 1;
    if (ranking_[i].ui32_CharUniqe == PlayData::_CharUnique)
      mine.iRank = ranking_[i].iRank, mine.iVar = ranking_[i].iVar;
  }
  mine.iKillCount = iKill, mine.iDeathCount = iDeath, mine.iKillScrore = iScore;
  InfinitScroll.count(ranking_.size());
  _Obj_ListNone.shown(ranking_.empty());
  ListItem_Rank_My->Set(mine);
}
void PVPBookCon_Ranking::Click_PVP_Effect() {
  constexpr int firstOf[] = {1, 2, 3, 4, 11};  // of those who get the same
  for (size_t i = 0; i < std::size(firstOf); ++i) {
    Widget& line = _Text_PVPRankEffectExplain[i];
    if (!line.inLayout()) {
      Log::warning("PVPBookCon_Ranking - Click_PVP_Effect Text.Length Out of Index Error{}", i);
      continue;
    }
    line.object().parent()->show();
    line = TextManage::PVPRankRecive(firstOf[i]);
  }
  _Obj_PVPRankEffectExplain.show();
}
