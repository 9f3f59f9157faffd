#include "features/rankings/UICon_Ranking.h"

#include "core/Guild.h"
#include "core/Names.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "data/dungeons/TextData_RankRewardInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "net/Handler.h"
#include "net/packets/Rivals.h"
#include "ui/services/TextManage.h"

SCREEN(UICon_Ranking, UICon_Ranking, Full, UIMiddle, 0)

State<std::array<Ranking, 4>> GameMain::rankings = fresh;
Listeners<> GameMain::rankingsChanged;

namespace {
Ranking& held(RankType type) { return GameMain::rankings.at(size_t(type)); }

RankData from(const stRankingInfo& one) {
  return {one.i32rank,
          one._i32lastrank,
          one.dwcharunique,
          one._wUserName,
          one.dwGuildunique ? std::string(one._wGuildName) : "",
          one.m_byJob,
          one._i32score,
          one._i32lastscore};
}
// Before the player's own place is known.
RankData myself() {
  if (!player::isHere()) return {};
  return {.dwcharunique = PlayData::_CharUnique,
          ._wUserName = player::name(),
          ._wGuildName = player::guild().MunpaUnique ? player::guild().MunpaName : "",
          .m_byJob = int(player::job())};
}

// Further kinds belong to the dungeons.
const net::Handler onRanking(+[](const SP_RANKING& ranking) {
  const auto type = RankType(ranking._iType);
  if (ranking._iType < 0 || size_t(ranking._iType) >= GameMain::rankings.size()) return;
  Ranking& its = held(type) = {from(ranking._myRank), {}};
  for (const stRankingInfo& one : ranking._powerRankList)
    if (one.dwcharunique != 0) its.entries.push_back(from(one));
  if (auto* screen = shown<UICon_Ranking>()) screen->SetRanking(type);
  GameMain::rankingsChanged.tell();
});

std::string wordsOf(const stRankReward& one) {
  switch (one._iType) {
    case 1: return tr("UI.Cashstore.Tap.Name.Gold") + " " + grouped(one._iAmount);
    case 2: return tr("UI.Cashstore.Tap.Name.Money") + " " + grouped(one._iAmount);
    case 3: {
      const auto* item = TextDataHolder::GetTextData_ItemInfo().find(one._iReward);
      return item ? fmt::format("{} {}{}", item->GetName(one._bBoundType), one._iAmount, tr("SYSTEM.BASIC.TYPE.CNT.2"))
                  : "";
    }
    case 4: return replaced(UIManager::optionText(one._iReward), "#", fmt::format("{:+}", one._iAmount));
    default: return "";
  }
}
}  // namespace

void NetworkProcess::SendRequestRanking(RankType type) {
  Log::log("CM_RANKING : {}", int(type));
  NetworkMain::SendPacket(CP_RANKING{._iType = int(type)});
}

// --- a row; the player's own has the same parts

void ListItem_Rank::SetData(RankType type, const RankData& data, bool counted) {
  const bool season = type == RankType::SEASON, placed = data.i32rank != 0;
  const auto number = [&](int value) { return counted ? grouped(value) : "-"; };
  DataKey = data.dwcharunique.value;
  _Contetns1.shown(!season);
  _Contetns2.shown(season);
  _Btn_RewardButton.shown(type != RankType::Level);
  _MyRankObject.shown(data.dwcharunique == PlayData::_CharUnique);
  Text_Rank = placed ? std::to_string(data.i32rank) : "-";
  showStep(Text_Rank_Sub, placed && data._i32lastrank != 0 ? data._i32lastrank - data.i32rank : 0);
  for (Widget* name : {&Text_Name, &Text_Name2}) *name = data._wUserName;
  for (Widget* job : {&Text_Job, &Text_Job2}) *job = TextManage::GetJobName(data.m_byJob);
  for (Widget* value : {&Text_Value, &Text_Value2}) *value = number(data._i32score);
  for (Widget* step : {&Text_Value_Sub, &Text_Value_Sub2})
    showStep(*step, int64_t(data._i32score) - data._i32lastscore);
  Text_Previus_Value2 = number(data._i32lastscore);
  Text_Munpa = data._wGuildName.empty() ? tr("UI.RANKING.MUNPA_UNFOUND") : data._wGuildName;
}
void ListItem_Rank::RewardButtonClick() { above<UICon_Ranking>(*this).OpenRankingReward(); }

// --- the screen

void UICon_Ranking::onBuilt() {
  constexpr int guide = 13;
  Button_Guides.onClick([this] { OpenGuide("guides", guide); });
  _InfinitScroll.fill(
      [this](ListItem_Rank& row, int i) { row.SetData(rankType, held(rankType).entries.at(size_t(i))); });
}
void UICon_Ranking::fill() {
  _UICon_Confirm_RankingReward->hide();
  ClickMainTab(RankType::POWER);
}
void UICon_Ranking::ClickMainTab(RankType tab) {
  constexpr double interval = 300;
  if (!tabs.pick(int(tab))) return;
  rankType = tab;
  SetRanking(tab);
  if (due(next_[size_t(tab)], interval)) NetworkProcess::SendRequestRanking(tab);
}
void UICon_Ranking::SetRanking(RankType type) {
  if (type != rankType) return;
  const Ranking& its = held(type);
  _InfinitScroll.count(its.entries.size());
  Text_ValueField = FieldName[size_t(type)];
  const bool counted = its.mine.dwcharunique != 0;
  ListItem_Rank_My->SetData(type, counted ? its.mine : myself(), counted);
}

// --- what the ranks bring

void ListItem_RankReward::SetRankReward(const _TextData_RankRewardInfo& row) {
  _RankText = row._iRankStart == row._iRankEnd ? std::to_string(row._iRankStart)
                                               : fmt::format("{} - {}", row._iRankStart, row._iRankEnd);
  constexpr int perLine = 3;
  std::string text;
  int count = 0;
  for (const stRankReward& one : row._Rewards) {
    const std::string words = wordsOf(one);
    if (words.empty()) continue;
    if (count > 0) text += count % perLine == 0 ? ",\n" : ", ";
    text += words;
    ++count;
  }
  _RewardText = text;
}
void UICon_Confirm_RankingReward::Open(RankType type) {
  UICon::Open();
  _TitleText = tr(type == RankType::POWER ? "UI.RANKING.BATTLE_POINT_RANKING_BENEFIT" : "UI.RANKING.RANKING_BENEFIT");
  const auto& all = TextDataHolder::GetTextData_RankRewardInfo().m_dicMapping_RankRewardInfo;
  const auto* rows = all.find(int(type));
  if (rows)
    _ListItem_RankReward.fill([rows](ListItem_RankReward& row, int i) { row.SetRankReward(*rows->at(size_t(i))); });
  _ListItem_RankReward.count(rows ? rows->size() : 0);
}
