#include "features/guild/info/InfoWindows.h"

#include "core/Jobs.h"
#include "core/PlayData.h"
#include "core/TextChecks.h"
#include "core/WordParticles.h"
#include "data/guild/TextData_MunpaAttendanceInfo.h"
#include "data/guild/TextData_StationInfo.h"
#include "engine/base/TextUnits.h"
#include "login/TimeStamps.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/Reward.h"
#include "ui/widgets/GuildMark.h"

// --- who may join, and the guild's words

void Control_Management::fill() {
  const MyMunpaData& its = GameMain::MyMunpa;
  join_ = its.iMunpaJoinMethod;
  recruit_ = its.iMunpaRecruit;
  InputField_Intro.setQuietly(its.intro);
  SetManage();
}
void Control_Management::SetManage() {
  InputField_Intro.interactable(guild::officer());
  Button_Save.shown(guild::officer());
  const bool ends = guild::master();
  Text_ManageTitle = Text_ManageBtn = tr(ends ? "UI.BANGPA.DISMISSAL" : "UI.BANGPA.OUT");
  Text_ManageExplain = tr(ends ? "UI.BANGPA.DISMISSAL.CONFIRM" : "UI.BANGPA.OUT.CONFIRM");
  const int chosen = recruit_ ? 2 : join_ ? 1 : 0;
  for (int i = 0; i < 3; ++i) {
    Image_Check[size_t(i)].shown(i == chosen);
    UIManager::SetTextColor(i == chosen ? enum_TextColor::Yellow : enum_TextColor::Gray, Text_Check[size_t(i)]);
    Text_Check[size_t(i)].touchable(guild::officer());
  }
}
void Control_Management::ClickCheckMark(int option) {
  if (!guild::officer()) return;
  if (option != 2) join_ = option == 1;
  recruit_ = option == 2;
  SetManage();
}
void Control_Management::Modify_MunpaIntro() {
  if (!guild::officer()) return;
  const std::string intro = InputField_Intro.text();
  if (GameMain::CheckProhibitWords(intro, false)) return toast(tr("UI.Mail.System.ForbiddenWord"));
  const MyMunpaData& its = GameMain::MyMunpa;
  if (join_ != its.iMunpaJoinMethod || recruit_ != its.iMunpaRecruit)
    NetworkMain::MunpaProcess(0, GuildAct::Settings, join_, recruit_);
  if (intro != its.intro) NetworkMain::MunpaIntroNotice(1, intro);
  Close();
}
void Control_Management::ClickManage() {
  if (!guild::mine()) return;
  const bool ends = guild::master();
  ask(*this,
      Question{.text = tr(ends ? "UI.BANGPA.DISMISSAL.CONFIRM.24HOUR" : "UI.BANGPA.OUT.CONFIRM.24HOUR"),
               .title = tr(ends ? "UI.BANGPA.DISMISSAL" : "UI.BANGPA.OUT")},
      [ends] { NetworkMain::MunpaProcess(0, ends ? GuildAct::Dissolve : GuildAct::Leave); });
}
void Control_ChangeNotice::Modify_MunpaNotice() {
  const std::string notice = InputField_Notice.text();
  if (!guild::officer()) return toast("공지 수정 권한이 없습니다.");  // no longer
  if (GameMain::CheckProhibitWords(notice, false)) return toast(tr("UI.Mail.System.ForbiddenWord"));
  if (notice == GameMain::MyMunpa.notice) return Close();
  NetworkMain::MunpaIntroNotice(2, notice);  // the window closes once it is taken
}

// --- attendance

namespace {
const auto& ladder() { return TextDataHolder::GetTextData_MunpaAttendanceInfo().m_dicTextData_MunpaAttendanceInfo; }
const _TextData_MunpaAttendanceInfo* stepOf(int people) {  // none: too few came
  const _TextData_MunpaAttendanceInfo* reached = nullptr;
  for (const auto& [index, row] : ladder())
    if (people >= row.iAttendCount) reached = &row;
  return reached;
}
Reward rewardOf(const _TextData_MunpaAttendanceInfo& row) {
  constexpr int item = 5;
  return row.iRewardType == item ? Reward::item(row.iRewardItemIdx, row.iRewardVal, row.bRewardItemBoundType)
                                 : Reward::money(enum_CostType(row.iRewardType), row.iRewardVal);
}
}  // namespace

void guild::attended() {
  constexpr int attendance = 3;  // a badge
  MyMunpaData& its = GameMain::MyMunpa;
  if (!std::exchange(its.bMyTodayAtt, true)) ++its.iTodayAttCnt;
  if (MunpaMemberData* me = GameMain::dicMunpaMemberData.find(PlayData::_CharUnique)) me->bAccess = true;
  BadgeManager_New::Update_Munpa(attendance, false);
  if (const auto* step = stepOf(its.iYesterdayAttCnt); step && shown<UICon_Munpa>())
    ui::announceRewards("문파 출석 보상", fmt::format("어제 출석 인원 {}명", its.iYesterdayAttCnt), {rewardOf(*step)});
}

void Control_Attendance::onBuilt() {
  ListItem_MunpaAttReward.fill([](ListItem_MunpaAttendance& line, int i) {
    const auto& [index, row] = *std::next(ladder().begin(), i);
    line.DataKey = index;
    line.Text_AttendCount = fmt::format("{}명 이상", row.iAttendCount);
    ui::showReward(*line.RewardItem, rewardOf(row));
  });
}
void Control_Attendance::fill() {
  const int yesterday = GameMain::MyMunpa.iYesterdayAttCnt;
  Text_Yesterday = fmt::format("어제 출석 인원 {}", yesterday);
  ListItem_MunpaAttReward.count(ladder().size());
  const auto* step = stepOf(yesterday);
  ListItem_MunpaAttReward.choose(step ? std::optional<int64_t>(step->iIndex) : std::nullopt);
}

// --- what a level brings

void Control_Boon::fill() {
  Level = GameMain::munpa_Level;
  SetStatsByLevelExplain();
}
void Control_Boon::StatsByLevelUpDown(int updown) {
  if (TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.contains(Level + updown))
    Level += updown;
  SetStatsByLevelExplain();
}
void Control_Boon::SetStatsByLevelExplain() {
  constexpr int bits[] = {0, 1, 2, 4, 3, 5, 6, 7, 8, 9, 10, 10};  // of the functions, by the number of their text
  const _TextData_MunpaLevelInfo& row = guild::levelRow(Level);
  Text_Level = fmt::format("{} {}", tr("UI.Bangpa.Grade"), Level);
  std::string functions;
  for (size_t i = 0; i < std::size(bits); ++i)
    if (row.iMunpaLv_Function >> bits[i] & 1)
      functions += (functions.empty() ? "" : ", ") + tr(fmt::format("UI.MUNPA.STATS.LEVEL_EXPLAIN_{:02}", i + 1));
  const auto people = [](const char* who, int count) {
    return tr(fmt::format("UI.MUNPA.STATS.LEVEL_EXPLAIN_{}_CNT", who), {{"<COUNT>", std::to_string(count)}});
  };
  Text_Explain[0] = functions;
  Text_Explain[1] = people("MEMBER", row.iMunpaLv_MemberCnt);
  Text_Explain[3] = people("VICEMASTER", row.iMunpaLv_ViceMasterCnt);
  Text_Explain[4] = people("ELDER", row.iMunpaLv_ElderCnt);
}

// --- history

std::string Control_History_Log::GetHistory(int type, const std::string& name, int var) {
  constexpr const char* keys[] = {"UI.MUNPA.HISTORY.CREATE_SUCCESS", "UI.MUNPA.HISTORY.ACCESSION",
                                  "UI.MUNPA.HISTORY.EXILE",          "UI.MUNPA.HISTORY.SECESSSION",
                                  "UI.MUNPA.HISTORY.LEVEL_UP",       "UI.MUNPA.HISTORY.ALLIANCE",
                                  "UI.MUNPA.HISTORY.ENEMY",          "UI.MUNPA.HISTORY.ALLIANCE_CANCEL",
                                  "UI.MUNPA.HISTORY.RECONCILIATION", "UI.MUNPA.HISTORY.MUNPA_JOB_CHANGE",
                                  "UI.MUNPAHISTORY.STATION_GAIN",    "UI.MUNPAHISTORY.STATION_LOSE",
                                  "UI.MUNPAHISTORY.DONATE_COIN",     "UI.MUNPAHISTORY.DONATE_DIA"};
  if (type < 1 || size_t(type) > std::size(keys)) return {};
  constexpr int stationWon = 11, stationLost = 12;
  std::string about = name;
  if (type == stationWon || type == stationLost) {
    const auto* levels = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.find(var);
    about = levels && levels->contains(1) ? levels->at(1).strStationName : "";
  }
  const std::string text = replaced(tr(keys[type - 1]), "@", std::to_string(var));
  // Names last: they may hold such signs.
  return withParticles(replaced(replaced(text, "!", guild::className(var)), "#", about));
}
void Control_History_Log::onBuilt() {
  _InfinitScroll.fill([](ListItem_History& row, int i) {
    const MunpaLog& one = GameMain::MunpaHistory.events[size_t(i)];
    row.Text_History = GetHistory(one.type, one.name, one.var);
    row.Text_Time = dayText(one.time);
  });
}
void Control_History_Log::UpdateUI() {
  _InfinitScroll.count(GameMain::MunpaHistory.events.size());
  Obj_HistoryNone.shown(GameMain::MunpaHistory.events.empty());
}
void Control_History_KillLog::onBuilt() {
  _InfinitScroll.fill([](ListItem_MunpaKillLog& row, int i) {
    const stMunpaKillList& one = GameMain::MunpaHistory.fights[size_t(i)];
    const bool won = one.i32Type == 0;
    row.Text_Date = dayText(one.ui32TimeStamp);
    row.Img_MemberJob.sprite(GameMain::GetJobIcon(PCJob(one.i32MemberJob)));
    row.Text_MemberName = std::string(one.strMemberName);
    row.Img_Type.sprite(won ? "PvP_kill" : "PvP_Death");
    row.Text_Type = won ? "처치" : "사망";
    row.Img_EnemyJob.sprite(GameMain::GetJobIcon(PCJob(one.i32EnemyJob)));
    row.Text_EnemyName = std::string(one.strEnemyName);
    const stMunpaSymbolInfo& mark = one.i32EnemyMunpaSYMBOL;
    const bool marked = (mark._i32SymbolIndex != 0 && mark._i32borderIndex != 0) || !mark._wMunpaCustum.empty();
    for (Widget* part : {&row.Img_MunpaMark, &row.Img_MunpaMarkBg}) part->shown(marked);
    if (marked) GameMain::SetMunpaIcon(mark, row.Img_MunpaMark, row.Img_MunpaMarkBg);
    row.Text_EnemyMunpaName = std::string(one.strEnemyMunpaName);
  });
}
void Control_History_KillLog::UpdateUI() {
  _InfinitScroll.count(GameMain::MunpaHistory.fights.size());
  Obj_KillLogNone.shown(GameMain::MunpaHistory.fights.empty());
}
