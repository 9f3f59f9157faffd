#include "features/rankings/older/RankUIContainer.h"

#include "core/Guild.h"
#include "core/Player.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Follow.h"
#include "login/bridges/InAppWebViewController.h"
#include "ui/widgets/GuildMark.h"

namespace {
std::string page() { return TextDataHolder::GetTextData_Define().text("WebURL_AllRank"); }
}  // namespace

void ListItem_MyRank::showGuild() {
  const MunpaInfo guild = player::isHere() ? player::guild() : MunpaInfo{};
  const bool has = guild.MunpaUnique != 0;
  Text_Munpa = has ? guild.MunpaName : "-";
  Image_Munpa.shown(has);
  Image_MunpaBg.shown(has);
  if (has) GameMain::SetMunpaIcon(guild.MunpaSymbolInfo, Image_Munpa, Image_MunpaBg);
}

void RankUIContainer::onBuilt() {
  list_ListItem_Rank.fill([this](::ListItem_Rank& row, int i) {
    const RankData& data = GameMain::rankings[size_t(rankType)].entries.at(size_t(i));
    row.SetData(rankType, data);
    if (data._wGuildName.empty()) row.Text_Munpa = "-";
  });
  follow(*this, GameMain::rankingsChanged, [this] { ScrollListSet(); });
}

void RankUIContainer::ClickTab(RankType tab) {
  constexpr double interval = 300;
  if (!tabs_.pick(int(tab))) return;
  rankType = tab;
  Button_Type1_AllRank.shown(!page().empty());
  ScrollListSet();
  if (!due(next_[size_t(tab)], interval)) return;
  NetworkProcess::SendRequestRanking(tab);
  Obj_NoneList.hide();  // only the server knows
}
void RankUIContainer::ScrollListSet() {
  const Ranking& its = GameMain::rankings[size_t(rankType)];
  list_ListItem_Rank.count(its.entries.size());
  Obj_NoneList.shown(its.entries.empty());
  RankData mine = its.mine;
  if (mine.dwcharunique == 0 && player::isHere()) mine = {._wUserName = player::name(), .m_byJob = int(player::job())};
  ListItem_Rank_My->SetData(rankType, mine, its.mine.dwcharunique != 0);
  ListItem_Rank_My->showGuild();
}
void RankUIContainer::ClickAllRank() { GameMain::InAppWebViewControler.OnClickWebToSafeBrowsing(page(), ""); }
