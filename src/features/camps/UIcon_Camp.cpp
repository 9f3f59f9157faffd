#include "features/camps/UIcon_Camp.h"

#include "core/Castles.h"
#include "core/Icons.h"
#include "core/Names.h"
#include "core/Player.h"
#include "core/TextChecks.h"
#include "core/TimeTexts.h"
#include "engine/base/Clock.h"

SCREEN(UICon_Camp, UIcon_Camp, Full, UIMiddle, 0)

namespace {
using Camp = PCPartisan_4725K;
bool leads() { return PCCampGrade_4725K(GameMain::campWeek._stCampInfo.iMyGrade) == PCCampGrade_4725K::Lord; }

std::string emblemOf(Camp camp) { return UIManager::GetMunpaIcon(int(camp)).name; }
std::string gradeName(int grade) { return UIManager::GetCampGrade(PCCampGrade_4725K(grade)); }
std::string timeToEnd(uint32_t left) {
  constexpr uint32_t hour = 3600, day = 24 * hour, tooLong = 8 * day;  // for a week
  if (left == 0 || left >= tooLong) return tr("UI.CAMP.ALARM.MSG2");
  const char* const text = left >= day ? "TYPE1" : left >= hour ? "TYPE2" : "TYPE3";
  return timeSpanText(tr(std::string("UI.CAMP.LIMITTIME.") + text), left);
}
}  // namespace

void colorAsCamp(Camp camp, Widget& label) {
  using enum enum_TextColor;
  UIManager::SetTextColor(camp == Camp::Jeongpa ? Jeongpa : camp == Camp::Sapa ? SaPa : White, label);
}

void showRankStep(Widget& label, int change, std::string_view none) {
  label = change > 0   ? UIManager::RichTextColor("#00FF00", fmt::format("(▲{})", change))
          : change < 0 ? UIManager::RichTextColor("#FF0000", fmt::format("(▼{})", change))
                       : std::string(none);
}

// --- the week

void ListItem_Camp_WeeklyUserRank::Set(int rank, const stCampRankerInfo& ranker) {
  Rank_Text = rank;
  Char_Img.sprite(UIManager::GetCharProfileImage(ranker.iPcIndex, false).name);
  Myungho_Text = UIManager::GetMyungho(ranker.iTitleIndex);
  CampGrade_Text = gradeName(ranker.iGrade);
  for (Widget* title : {&Myungho_Text, &CampGrade_Text}) UIManager::SetTextColor(enum_TextColor::Myoungho, *title);
  UserName_Text = std::string(ranker.strName);
  UserCampPoint_Text = grouped(ranker.iContribution);
}
void ListItem_Camp_WeeklyMunpaRank::Set(int rank, Camp camp, const stCampRankerBangpaInfo& guild) {
  MunpaRank_Text = rank;
  Disposition_Img.sprite(emblemOf(camp));
  MunpaName_Text = std::string(guild.strName);
  MunpaLord_Text = std::string(guild.strMasterName);
  UIManager::SetTextColor(enum_TextColor::Yellow, MunpaLord_Text);
  MunpaCampPoint_Text = grouped(guild.iContribution);
}

void CampInfoCon::onBuilt() {
  list_WeeklyUserRank.fill([this](ListItem_Camp_WeeklyUserRank& row, int i) { row.Set(i + 1, rankers_[size_t(i)]); });
  list_WeeklyMunpaRank.fill([this](ListItem_Camp_WeeklyMunpaRank& row, int i) {
    const auto& [rank, guild] = guilds_[size_t(i)];
    row.Set(rank, camps_.picked() == 0 ? Camp::Jeongpa : Camp::Sapa, guild);
  });
}
void CampInfoCon::draw() {
  const SP_CAMP_LAST_INFO& week = GameMain::campWeek;
  const stMyCampInfo& mine = week._stCampInfo;
  const bool known = mine.iMyGrade != 0;
  Munpa_Img.sprite(emblemOf(player::camp()));
  Munpa_Text = UIManager::GetPartisanStr(player::camp());
  colorAsCamp(player::camp(), Munpa_Text);
  CampLordName_Text = known ? std::string(mine.strLordName) : "-";
  CampGrade_Text = known ? gradeName(mine.iMyGrade) : "-";
  UIManager::SetTextColor(enum_TextColor::Myoungho, CampGrade_Text);
  CampRank_Text = mine.iMyRank > 0 ? fmt::format("{} {}", mine.iMyRank, tr("UI.BASIC.RANKWORD")) : "-";
  CampContribution_Text = known ? std::to_string(mine.iMyContribution) : "-";
  if (known)
    countdown(
        TimeRemaining_Text, week._ui32InitTimestamp, [] { GameMain::bCampTimeRemain = false; }, timeToEnd);
  else
    TimeRemaining_Text = "";

  rankers_.clear();
  for (const stCampRankerInfo& one : week._stRankers)
    if (one.iPcIndex != 0) rankers_.push_back(one);
  list_WeeklyUserRank.count(rankers_.size());
  Obj_NoRankers.shown(known && rankers_.empty());
  const int own = player::camp() == Camp::Sapa;
  Munpa_Tab[size_t(own)].object().setSiblingIndex(0);
  CampChanage(own);

  showNotice();
}
void CampInfoCon::showNotice() {
  const std::string& notice = GameMain::campNotice;
  Text_CampNotice = notice;
  Text_CampNotice.shown(!leads());
  input_CampNotice.shown(leads());
  Button_CampNotice.shown(leads());
  if (notice_ != notice) input_CampNotice = notice_ = notice;  // else the lord may be writing
}
void CampInfoCon::CampChanage(int camp) {
  if (!camps_.pick(camp)) return;
  const SP_CAMP_LAST_INFO& week = GameMain::campWeek;
  guilds_.clear();
  for (int rank = 0; const auto& one : camp == 0 ? week._stJeongpaRankerBangpas : week._stSapaRankerBangpas)
    if (++rank; !one.strName.empty()) guilds_.emplace_back(rank, one);
  list_WeeklyMunpaRank.count(guilds_.size());
  Obj_NoGuilds.shown(week._stCampInfo.iMyGrade != 0 && guilds_.empty());
}
void CampInfoCon::CampNotice() {
  constexpr int notice = 1;
  const std::string text = input_CampNotice.text();
  if (!leads()) return;
  if (GameMain::CheckProhibitWords(text, false)) return toast(tr("UI.Mail.System.ForbiddenWord"));
  NetworkMain::RequestCamp(notice, text);
}

// --- now

void Listitem_Camp_RealTimeUserRank::Set(const stCampRankInfoRealTime& place) {
  AfterRank_Text = place.iRank;
  showRankStep(BeforeRank_Text, place.iChangeValue, "-");
  Job_Image.sprite(UIManager::GetJobIcon(PCJob_4725K(place.iJob), 2).name);
  UserName_Text = std::string(place.strName);
  colorAsCamp(Camp(place.iDisPosition), UserName_Text);
  Disposition_Img.sprite(emblemOf(Camp(place.iDisPosition)));
  MunpaName_Text = std::string(place.strBangpaName);
  CampGrade_Text = gradeName(place.iCampGrade);
  CampGradePoint_Text = grouped(place.iContribution);
}

void CampRankList::onBuilt() {
  infinitScroll.fill([this](Listitem_Camp_RealTimeUserRank& row, int i) { row.Set(places_[size_t(i)]); });
  RealTimeMyRank->object().control->look = "row.selected";
}
void CampRankList::Open() {
  Tab_Text[size_t(player::camp())].object().setSiblingIndex(1);
  OnClickTab(int(CampRankType::All));
}
void CampRankList::OnClickTab(int type) {
  if (!tabs_.pick(type)) return;
  draw();
  if (Clock::realTime() >= GameMain::campRankingsAgain[size_t(type)])
    NetworkMain::RequestCampRankList(CampRankType(type));
}
void CampRankList::draw() {
  if (tabs_.picked() < 0) return;
  const auto type = CampRankType(tabs_.picked());
  const SP_CAMP_INFO& ranking = GameMain::campRankings[size_t(tabs_.picked())];
  places_.clear();
  for (const stCampRankInfoRealTime& one : ranking._stRanking)
    if (one.iRank != 0) places_.push_back(one);
  infinitScroll.count(places_.size());
  Obj_NoPlaces.shown(places_.empty() && GameMain::campRankingsAgain[size_t(type)] != 0);
  const bool mine = type == CampRankType::All || int(type) == int(player::camp());
  RealTimeMyRank->object().setActive(mine && ranking._stMyRanking.iRank != 0);
  if (mine) RealTimeMyRank->Set(ranking._stMyRanking);
}

// --- the screen

void UIcon_Camp::Open() {
  if (player::camp() == Camp::Neutrality) return toast(tr("UI.CAMP.ERROR.MSG2"));
  UICon::Open();
}
void UIcon_Camp::fill() {
  InnerCon_CampInfo->input_CampNotice = GameMain::campNotice;  // a draft that was never saved goes
  InnerCon_CampInfo->InnerCon_CampGradeBoon->hide();
  ClickMainTab(0);
}
void UIcon_Camp::ClickMainTab(int tab) {
  enum { Week, Ranking };
  if (!tabs_.pick(tab)) return;
  InnerCon_CampInfo->object().setActive(tab == Week);
  InnerCon_CampRankList->object().setActive(tab == Ranking);
  if (tab == Ranking) return InnerCon_CampRankList->Open();
  InnerCon_CampInfo->draw();
  NetworkMain::RequestMyCampInfo(GameMain::campWeek._stCampInfo.iMyGrade != 0);
}
