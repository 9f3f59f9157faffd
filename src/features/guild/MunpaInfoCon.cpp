#include "features/guild/MunpaInfoCon.h"

#include "core/Icons.h"
#include "core/Items.h"
#include "core/Names.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/guild/TextData_StationInfo.h"
#include "engine/base/TextUnits.h"
#include "features/camps/Camps.h"
#include "features/guild/stations/Stations.h"
#include "login/TimeStamps.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/InnerWindows.h"
#include "ui/widgets/GuildMark.h"

GUILD_PANEL(MunpaInfoCon, "MunpaInfoCon")

namespace {
enum AllianceTab { Enemies, Allies, Requests };
constexpr size_t mostGuilds = 20;
State<double> nextInfo = fresh;

const OrderedMap<uint32_t, MunpaData_Simple>& guildsOf(int tab) {
  return tab == Requests ? GameMain::dicRequestMunpaData
         : tab == Allies ? GameMain::dicAllianceMunpaData
                         : GameMain::dicEnemyMunpaData;
}
const MunpaData_Simple* named(int tab, const std::string& name) {
  for (const auto& [unique, one] : guildsOf(tab))
    if (one.name == name) return &one;
  return nullptr;
}
}  // namespace

void MunpaInfoCon::onBuilt() {
  List_WeeklyRank.fill([this](ListItem_Munpa_WeeklyRank& row, int i) {
    const MunpaMemberData& one = ranking_[size_t(i)];
    row.Text_Rank = i + 1;
    row.Image_Char.sprite(UIManager::GetCharProfileImage(one.iPcindex, false).name);
    row.Text_Name = one.name;
    row.Text_Class = UIManager::GetMunpaClassStr(one.mClass);
    row.Text_Myungho = UIManager::GetMyungho(one.iMyeonghoIndex);
    row.Text_Contribute = grouped(one.WeeklyContribution);
  });
  _InfinitScroll.fill([this](ListItem_Munpa_Alliance& row, int i) {
    const MunpaData_Simple& one = _ListItem_AllianceMunpaData[size_t(i)];
    const int tab = alliances_.picked();
    const bool received = tab == Requests && one.iType != 0;
    row.DataKey = one.munpaUnique;
    GameMain::SetMunpaIcon(castleMark(one.markIDX), row.Image_MunpaMark, row.Image_MunpaMarkBg);  // no own pictures
    row.Text_MunpaName = one.name;
    row.Text_MunpaMasterName = one.masterName;
    row.Button_Munpa.shown(received);
    row.Button_Munpa = tr("UI.ConFirm.Accept");
    row.Button_Munpa_Cancel = tr(received          ? "UI.ConFirm.Refuse"
                                 : tab == Requests ? "UI.ConFirm.Cancel"
                                 : tab == Allies   ? "UI.Bangpa.Broken"
                                                   : "UI.INVEN.ItemUnequip");
    for (Widget* button : {&row.Button_Munpa, &row.Button_Munpa_Cancel}) usable(*button, guild::officer());
    row._obj_Badge_Parent_Alliance_ListItem.shown(received && guild::officer());
  });
}
void MunpaInfoCon::fill() {
  hideAll(Control_Management, Control_ChangeNotice, Control_Attendance, Control_Boon, Control_History,
          Control_Donation);
  GameMain::MunpaHistory.until = 0;
  alliances_.pick(Enemies);
  NetworkMain::GetMunpaInfo(due(nextInfo, 1) ? 0 : 1);  // 1: again within a second
  NetworkMain::GetMunpaMemberList();
  NetworkMain::Station_RequestSeasonRevenue();
  refresh();
}

void MunpaInfoCon::refresh() {
  const MyMunpaData& its = GameMain::MyMunpa;
  const _TextData_MunpaLevelInfo& level = guild::levelRow(its.lv);
  // Who has just joined is told a moment later.
  const auto told = [&](const auto& value) { return its.munpaUnique != 0 ? fmt::format("{}", value) : "-"; };
  GameMain::SetMunpaIcon(its.markIDX, Image_Info_MunpaMark, Image_Info_MunpaMarkBg);
  Text_Info_Name = its.name;
  const PCPartisan_4725K camp{its.camp};
  if (camp != PCPartisan_4725K::Neutrality) colorAsCamp(camp, Text_Info_Name);
  Text_Info_Lv = fmt::format("{} {}", tr("UI.Bangpa.Rate"), told(its.lv));
  const double grown = level.iMunpaLv_Exp > 0 ? double(its.exp) / level.iMunpaLv_Exp : 0;
  Image_Info_Exp.fill(float(grown));
  Text_Info_Exp = formatNumber(grown * 100) + "%";
  Text_Info_Intro = its.intro;
  Text_Info_Notice = its.notice;
  Text_Info_Master = its.masterName;
  Text_Info_MemberCnt = told(fmt::format("{}/{}", its.memberCnt, level.iMunpaLv_MemberCnt));
  Text_Info_Rank = told(its.uMyMunpaRank) + tr("UI.BASIC.RANKWORD");
  Text_Info_Coin = told(grouped(GameMain::munpa_Coin));
  Text_Info_Dia = told(grouped(GameMain::munpa_Dia));

  const auto* station = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.find(its.iMunpaStation);
  Text_Info_Station = station && station->contains(1) ? station->at(1).strStationName : "-";
  Text_Info_StationDate = guild::season.dwEndDate       ? fmt::format("({} 까지)", dayText(guild::season.dwEndDate))
                          : station && its.stationUntil ? fmt::format("( ~ {} 까지)", dayText(its.stationUntil))
                                                        : "( - )";
  Text_Info_Attendance = fmt::format("{}{}{}", tr("UI.Bangpa.Attendance.Current"), told(its.iTodayAttCnt),
                                     tr("UI.ConfirmWin.Party.Person"));
  Button_Notice_Modify.shown(guild::officer());
  Text_Info_BreakUp = guild::master() ? "해산" : "탈퇴";
  SetWeeklyRankList();
  showAlliances();
  if (Control_Donation->activeSelf()) Control_Donation->refresh();
  if (Control_Management->activeSelf()) Control_Management->SetManage();
}
void MunpaInfoCon::SetWeeklyRankList() {
  constexpr size_t places = 10;
  ranking_.clear();
  for (const auto& [unique, one] : GameMain::dicMunpaMemberData)
    if (one.WeeklyContribution > 0) ranking_.push_back(one);
  std::stable_sort(ranking_.begin(), ranking_.end(),
                   [](const auto& a, const auto& b) { return a.WeeklyContribution > b.WeeklyContribution; });
  if (ranking_.size() > places) ranking_.resize(places);
  List_WeeklyRank.keep(ranking_.size());
  _Obj_WeeklyRank_None.shown(ranking_.empty() && !GameMain::dicMunpaMemberData.empty());
}

void MunpaInfoCon::ClickNotificationChange() {
  guild::officer() ? Control_ChangeNotice->Open() : toast("공지 수정 권한이 없습니다.");
}
void MunpaInfoCon::ClickHistory() {
  if (!guild::mine()) return;
  const bool known = GameMain::GetTImestampNowRealTime() < GameMain::MunpaHistory.until;
  known ? Control_History->Open() : NetworkMain::GetMunpaHistory();  // whose answer opens it
}
void MunpaInfoCon::ClickDonate() {
  if (int(GameMain::inventoryItems_New.size()) >= GameMain::inventoryCnt) return toast("인벤토리가 가득 찼습니다.");
  if (!Control_Donation->activeSelf()) Control_Donation->Open();
}
void MunpaInfoCon::ClickBreakUp() {
  if (!guild::mine()) return;
  const bool ends = guild::master();
  ask(*this,
      Question{.text = ends ? "문파를 해산하시겠습니까?\n해산 시 24시간동안 재창설할 수 없습니다."
                            : "문파에서 탈퇴하시겠습니까?\n탈퇴 시 24시간동안 재가입할 수 없습니다.",
               .title = ends ? "문파 해산" : "문파 탈퇴"},
      [ends] { NetworkMain::MunpaProcess(0, ends ? GuildAct::Dissolve : GuildAct::Leave); });
}

// --- allied and hostile guilds

void ListItem_Munpa_Alliance::ClickAlliance(int button) {
  above<MunpaInfoCon>(*this).ClickAllianceListItemBtn(uint32_t(DataKey), button);
}
void MunpaInfoCon::ClickAllianceTab(int tab) {
  if (alliances_.pick(tab)) showAlliances();
}
void MunpaInfoCon::showAlliances() {
  const int tab = alliances_.picked();
  _ListItem_AllianceMunpaData.clear();
  for (const auto& [unique, one] : guildsOf(tab)) _ListItem_AllianceMunpaData.push_back(one);
  const size_t count = _ListItem_AllianceMunpaData.size();
  _InfinitScroll.keep(count);
  _Obj_Munpa_Aliiance_None.shown(count == 0);
  Text_AllianceCnt = fmt::format("{} ({} / {})",
                                 tr(tab == Requests ? "UI.Bangpa.Application_Regist.List"
                                    : tab == Allies ? "UI.Bangpa.Alliance.Group"
                                                    : "UI.Bangpa.Enemy.Group"),
                                 count, mostGuilds);
  Button_Alliance.shown(tab != Requests);
  Button_Alliance = tr(tab == Allies ? "UI.Bangpa.Application.Alliance" : "UI.Bangpa.Enemy.Regist");
  usable(Button_Alliance, guild::officer());
  const auto& requests = GameMain::dicRequestMunpaData;
  _obj_Badge_Parent_Alliance.shown(
      std::any_of(requests.begin(), requests.end(), [](const auto& one) { return one.second.iType == 1; }));
}
void MunpaInfoCon::ClickAlliance() {
  if (!guild::officer()) return;
  const int tab = alliances_.picked();
  const bool friendly = tab == Allies;
  askText(*this, tr(friendly ? "UI.Bangpa.Alliance.Jon" : "UI.Bangpa.NotAlliance.Jon"),
          tr(friendly ? "UI.Bangpa.Alarm.MSG5" : "UI.Bangpa.Alarm.MSG4"), [friendly](const std::string& name) {
            if (u16len(name) < 2) return toast(tr("UI.Bangpa.ERROR.MSG6"));
            if (named(Allies, name)) return toast(tr("UI.Bangpa.ERROR.MSG8"));
            if (named(Enemies, name)) return toast(tr("UI.Bangpa.ERROR.MSG7"));
            if (const MunpaData_Simple* request = friendly ? named(Requests, name) : nullptr)
              return toast(tr(request->iType == 0   ? "UI.Bangpa.ERROR.MSG9"
                              : request->iType == 1 ? "UI.Bangpa.ERROR.MSG11"
                                                    : "UI.Bangpa.ERROR.MSG10"));
            NetworkMain::MunpaAlliance(0, friendly ? AllianceAct::Ask : AllianceAct::DeclareEnemy, name);
          });
}
void MunpaInfoCon::ClickAllianceListItemBtn(uint32_t unique, int button) {
  if (!guild::officer()) return;
  const int tab = alliances_.picked();
  const bool received = GameMain::dicRequestMunpaData.get(unique).iType != 0;
  NetworkMain::MunpaAlliance(unique, tab == Allies    ? AllianceAct::Break
                                     : tab == Enemies ? AllianceAct::EndEnmity
                                     : button == 0    ? AllianceAct::Accept
                                     : received       ? AllianceAct::Refuse
                                                      : AllianceAct::Withdraw);
}
