#include "features/guild/raids/Control_MunpaRaid_Info.h"

#include "data/guild/TextData_MunpaDungeon.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/Reward.h"

WINDOW(UICon_Confirm_MunpaRaid, Control_MunpaRaid_Info, Small, UIHigh, 0)
OPENS(Confirm_MunpaRaidInfo, Control_MunpaRaid_Info, Open)

namespace {
enum State { Untold = -1, First = 1, Enter = 2, Closed = 3 };  // it can be called or opened; it can be entered; neither
constexpr int dungeonTab = 5;

std::string levelName(int level) { return tr(fmt::format("UI.MUMPARAID.DIFFICULTY.{}", level)); }
// Who is told what it costs: 1 the master, 2 his deputies too, 3 the elders too.
bool maySummon(int type) {
  const int rank = int(guild::myClass());
  return type == 0 || (rank != 0 && type >= rank);
}
const _TextData_MunpaDungeon* dungeonRow(int dungeon) {
  const auto* row = TextDataHolder::GetTextData_MunpaDungeonInfo().m_dicTextData_MunpaDungeon.find(dungeon);
  return row ? row->get() : nullptr;
}
}  // namespace

const _TextData_MunpaRaid* Control_MunpaRaid_Info::row() const {
  const auto* all = TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo.find(raid_);
  const std::vector<int> known = levels();
  const size_t tab = size_t(tabs_.picked() == dungeonTab ? 0 : tabs_.picked());
  return all && tab < known.size() ? all->find(known[tab]) : nullptr;
}
std::vector<int> Control_MunpaRaid_Info::levels() const {
  const auto* all = TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo.find(raid_);
  return all ? all->keys() : std::vector<int>{};
}

void Control_MunpaRaid_Info::Open(int raid, int) {
  raid_ = raid;
  UICon::Open();
  RankingCon->object().hide();
  const std::vector<int> known = levels();
  for (size_t i = 0; i < List_LevelTab.size(); ++i) {
    List_LevelTab[i].shown(i < known.size());
    if (i < known.size()) Text_SubTab[i] = levelName(known[i]);
  }
  Text_SubTab[dungeonTab] = "문파 던전";
  ClickMunpaRaidFloor(0);
}
void Control_MunpaRaid_Info::askServer() {
  if (const auto* its = row(); its && !isDungeon) NetworkMain::BangPa_BossInfo_Request(raid_, its->iLevel);
}
void Control_MunpaRaid_Info::ClickMunpaRaidFloor(int tab) {
  if (!tabs_.pick(tab)) return;
  UIManager::closeAsides();
  isDungeon = false;
  refresh();
  askServer();
}
void Control_MunpaRaid_Info::refresh() {
  const _TextData_MunpaRaid* its = row();
  if (!its) return;
  for (Widget* part : {&GoalObj, &ContributionObj, &ScoreObj, &RewardObj}) part->shown(!isDungeon);
  Obj_SummonCost.shown(!isDungeon && maySummon(its->iSpawnType));
  RewardBtn.shown(isDungeon);
  isDungeon ? showDungeon() : showRaid(*its);
}
void Control_MunpaRaid_Info::setButton(int state, const char* first) {
  Button_Enter = state == First || state == Untold ? first : state == Enter ? "입장" : "불가능";
  usable(Button_Enter, state == First || state == Enter);
}
void Control_MunpaRaid_Info::showRaid(const _TextData_MunpaRaid& its) {
  const auto told = [&](int count) { return its.iCurrentState == Untold ? "-" : std::to_string(count); };
  Text_BossName = its.strDungeon_BossName;
  Text_BossNameLv = its.strDungeon_BossName + " " + levelName(its.iLevel);
  Text_Explain = its.strExplain;
  Text_MunpaNeedLevelTitle = "문파 등급";
  Text_MunpaNeedLevel = its.iSpawnRank;
  Text_SummonCntTitle = tr("UI.MUNPA.RAID.SUMMON_TITLE");
  Text_SummonCnt = told(its.iRemainCnt) + "회";
  Text_TimeLimitTitle = tr("UI.MUNPA.RAID.TIME_RESTRICTION");
  Text_TimeLimit = its.iSpawnTime;
  Text_CurPoint = told(its.iCurrentPoint) + "점";
  Text_SummonDia = grouped(its.iCost_Diamond);
  Text_SummonCoin = grouped(its.iCost_Money);
  Text_Rewards = "처치 보상";
  Text_NeedContribution = fmt::format("* 누적 공헌도 {}이상 획득 가능", grouped(its.iNeedContribution));
  bool more = true;  // the list ends with the first empty place
  for (size_t i = 0; i < itemIcon_Reward.size(); ++i) {
    const int item = i < its.iRewardItem.size() ? its.iRewardItem[i] : 0;
    more = more && item != 0 && TextDataHolder::GetTextData_ItemInfo().find(item);
    itemIcon_Reward[i].object().setActive(more);
    if (more) ui::showReward(itemIcon_Reward[i], Reward::item(item, its.iRewardItemValue[i]));
  }
  setButton(its.iCurrentState, "소환");
  // Any other state is the server's to judge.
  Button_Enter.touchable(its.iCurrentState != Closed && its.iCurrentState != Untold);
}

void Control_MunpaRaid_Info::ClickEnterOrSummon() {
  const _TextData_MunpaRaid* its = row();
  if (!its) return;
  if (isDungeon) {
    const SP_MUNPA_RAID_DUNGEON_INFO& dungeon = guild::raidDungeon;
    if (dungeon._i32ButtonType == First) NetworkMain::MunpaDungeonOpen(dungeon._i3RaidIndex);
    if (dungeon._i32ButtonType == Enter) NetworkMain::MunpaDungeonEnter(dungeon._i3RaidIndex);
    return;
  }
  const int raid = raid_, level = its->iLevel;
  if (its->iCurrentState == First)
    ask(*this, its->strDungeon_BossName + "을(를) 소환하시겠습니까?",
        [=] { NetworkMain::MunpaRaidEntry(raid, level, int(RaidProcess_Type::Summon)); });
  else if (its->iCurrentState != Closed)
    NetworkMain::MunpaRaidEntry(raid, level, its->iCurrentState);
}

// --- the dungeon behind it

void Control_MunpaRaid_Info::ClickMunpaDungeon() {
  UIManager::closeAsides();
  const _TextData_MunpaRaid* its = row();
  if (!its || !dungeonRow(its->iDungeonIdx)) return toast("던전 정보를 불러올 수 없습니다.");
  NetworkMain::GetMunpaDungeon(raid_);
}
void Control_MunpaRaid_Info::ClickDungeonResult() {
  if (!dungeonRow(guild::raidDungeon._i3RaidIndex)) return toast("던전 정보를 불러올 수 없습니다.");
  tabs_.pick(dungeonTab);
  isDungeon = true;
  refresh();
}
void Control_MunpaRaid_Info::showDungeon() {
  const SP_MUNPA_RAID_DUNGEON_INFO& its = guild::raidDungeon;
  Text_MunpaNeedLevelTitle = "입장 공헌도";
  Text_MunpaNeedLevel = grouped(dungeonRow(its._i3RaidIndex)->iMinContribution);
  Text_SummonCntTitle = tr("UI.MUNPA.RAID.ENTER_TITLE");
  Text_SummonCnt = grouped(its._i32OpenCount);
  Text_TimeLimitTitle = tr("UI.MUNPA.RAID.TIME_RESTRICTION_DUNGEON");
  Text_TimeLimit = grouped(its._ui32DungeonTimeSec);
  Text_Rewards = "전리품 목록";
  setButton(its._i32ButtonType, "개방");
}
void Control_MunpaRaid_Info::ClickRewardList() {
  if (const auto* dungeon = dungeonRow(guild::raidDungeon._i3RaidIndex))
    UIManager::Confirm_DropItemMunpaDungeon(dungeon->iRewardIdx);
}

// --- the ranking

void ListItem_MunpaRaid_Ranking::SetRankInfo(int rank, const stMunpaRaidRankInfo_Client& guild) {
  Text_Rank = fmt::format("{}위", rank);
  Text_MunpaName = std::string(guild._wcName);
  Text_EarnScore = grouped(guild._i32Point);
}
void Control_RaidRanking::Open(int raid) {
  UIManager::closeAsides();
  isPrevRank = false;
  hasCome_ = guild::raidRanking._i3RaidIndex == raid;
  UICon::Open();
  refresh();
  NetworkMain::GetMunpaRanking(raid);
}
void Control_RaidRanking::refresh() {
  const SP_MUNPA_RAID_RANK_INFO& all = guild::raidRanking;
  MyRanking->SetRankInfo(all._i32MyRank, all._i32MyRankInfo);
  const auto& guilds = isPrevRank ? all._i32BeforeRankInfo : all._i32RankInfo;
  for (size_t i = 0; i < List_Ranking.size(); ++i) List_Ranking[i].SetRankInfo(int(i) + 1, guilds[i]);
  MyRanking->object().setActive(hasCome_);
  for (auto& row : List_Ranking) row->object().setActive(hasCome_);
  Text_RankingBtnText = isPrevRank ? "현재 랭킹" : "이전 랭킹";
}
void Control_RaidRanking::answered() {
  hasCome_ = true;
  refresh();
}
void Control_RaidRanking::ClickRankingSwap() {
  isPrevRank = !isPrevRank;
  refresh();
}
