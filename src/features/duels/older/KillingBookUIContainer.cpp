#include "features/duels/older/KillingBookUIContainer.h"

#include "core/Guild.h"
#include "core/Icons.h"
#include "core/Jobs.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "features/camps/Camps.h"
#include "login/TimeStamps.h"
#include "ui/services/TextManage.h"

void ListItem_KillngBook_Rank::Set(const KillingBook_RankData& data) {
  constexpr int isNew = 1000;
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
  Text_KillCount = data.iKillCount;
  Text_DeathCount = data.iDeathCount;
  Text_KillScore = grouped(data.iKillScrore);
  Text_Bouns = TextManage::PVPRankRecive(data.iRank);
}

void PVPBookCon_Ranking::onBuilt() {
  InfinitScroll.fill([this](ListItem_KillngBook_Rank& row, int i) { row.Set(ranking_[size_t(i)]); });
}
void PVPBookCon_Ranking::fill() {
  Click_PVP_Effect_Close();
  RankingReceive(ranking_, 0, 0, 0);
}
void PVPBookCon_Ranking::RankingReceive(std::vector<KillingBook_RankData> killings, int iKill, int iDeath, int iScore,
                                        uint32_t decided) {
  std::erase_if(killings, [](const KillingBook_RankData& one) { return one.ui32_CharUniqe == 0; });
  ranking_ = std::move(killings);
  KillingBook_RankData mine;
  if (player::isHere())
    mine = {.iJob = int(player::job()),
            .strName = player::name(),
            .strMunapName = player::guild().MunpaUnique ? player::guild().MunpaName : "",
            ._E_partisan_4725K = player::camp()};
  for (size_t i = 0; i < ranking_.size(); ++i) {
    ranking_[i].iRank = int(i) + 1;
    if (ranking_[i].ui32_CharUniqe == PlayData::_CharUnique) mine = ranking_[i];
  }
  mine.iKillCount = iKill, mine.iDeathCount = iDeath, mine.iKillScrore = iScore;
  InfinitScroll.count(ranking_.size());
  _Obj_ListNone.shown(ranking_.empty());
  ListItem_Rank_My->Set(mine);
  Text_InfoBenefit = ListItem_Rank_My->Text_Bouns.text();
  setOrHide(Text_RankDecisionTime, decided ? withDate("순위 결정 : {0:M월 d일 HH시}", decided) : "");
}
void PVPBookCon_Ranking::ClickListItem(SceneObject& row) {
  const auto& one = *row.get<ListItem_KillngBook_Rank>();
  InfinitScroll.choose(one.DataKey);
  Text_InfoBenefit = one.Text_Bouns.text();
}
void PVPBookCon_Ranking::Click_PVP_Effect() {
  constexpr int firstOf[] = {1, 2, 3, 4, 11};  // of those who get the same
  for (size_t i = 0; i < std::size(firstOf); ++i)
    setOrHide(_Text_PVPRankEffectExplain[i],
              fmt::format("{}위 : {}", firstOf[i], TextManage::PVPRankRecive(firstOf[i])));
}
void PVPBookCon_Ranking::Click_PVP_Effect_Close() {
  for (Widget& line : _Text_PVPRankEffectExplain) line.hide();
}

void KillingBookUIContainer::onBuilt() {
  Main_Tab[0] = "기록";
  Main_Tab[1] = "순위";
}
void KillingBookUIContainer::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  KillingBookContainer->setActive(tab == 0);
  KillingRankContainer->setActive(tab == 1);
  tab == 0 ? KillingBookContainer->Open() : KillingRankContainer->fill();
}
void KillingBookUIContainer::ClickSetMsg() {
  if (!KillingBookContainer->activeSelf()) ClickMainTab(0);  // the window stands there
  KillingBookContainer->_Message->Open();
}
