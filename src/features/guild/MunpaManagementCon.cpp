#include "features/guild/MunpaManagementCon.h"

#include "core/Castles.h"
#include "core/Jobs.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "engine/base/TextUnits.h"
#include "engine/ui/Taps.h"
#include "features/castle/CastleCycle.h"
#include "net/Handler.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/InnerWindows.h"
#include "ui/widgets/GuildMark.h"

GUILD_PANEL(MunpaManagementCon, "MunpaManageCon")

namespace {
constexpr int changesNameAndMark = 1024;  // among a level's functions

const net::Reply onCastle(+[](const SP_MUNPA_CASTLE_INFO& castle) {
  NetworkProcess::MunpaCastleData = castle;
  redrawGuild();
});

std::string castleName(int castle) {
  const auto* row = TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.find(castle);
  return row ? row->strCastle_Name : "";
}
}  // namespace

void NetworkMain::SendMunpaCastleInfo() {
  Log::log("CP_MUNPA_CASTLE_INFO");
  request(UILock::CastleProcess, CP_MUNPA_CASTLE_INFO{});
}

void ListItem_MunpaJoinRequest::ClickConfirmOrCancel(int refuses) {
  if (guild::myClass() != MunpaMemberClass::Member)
    NetworkMain::MunpaProcess(uint32_t(DataKey), refuses ? GuildAct::Reject : GuildAct::Approve);
}

void MunpaManagementCon::onBuilt() {
  InfinitScroll.fill([this](ListItem_MunpaJoinRequest& row, int i) {
    const MunpaRequestData& one = GameMain::dicMunpaRequestData.at(list_Key[size_t(i)]);
    row.DataKey = one.uCUnique.value;
    row.Img_UserJob.sprite(GameMain::GetJobIcon(PCJob(one.job)));
    row.Text_UserLevel = "Lv." + std::to_string(one.lv);
    row.Text_Member_Name = one.name;
    row.Text_Member_JoinMsg = one.msg;
  });
  _List_MunpaCastle.fill([](ListItem_MunpaCastle& row, int) {
    const SP_MUNPA_CASTLE_INFO& castle = NetworkProcess::MunpaCastleData;
    const stCastleSaveInfo& its = castle.stSaveData;
    GameMain::SetMunpaIcon(its.stClanSimbol, row.Image_MunpaMark, row.Image_MunpaMarkBg);
    row.Text_CastleName = castleName(its._i32CastleIndex);
    row.Text_MunpaName = std::string(its._wcOwnerClanName);
    row.Text_MasterName = std::string(its._wcOwnerCharName);
    row.Text_Coin = grouped(castle.i64CastleYepjeonBalance);
    row.Text_Dia = grouped(castle.i64CastleDiaBalance);
  });
}
void MunpaManagementCon::fill() {
  hideAll(Control_MunpaMarkChange, StationCon->_Control_SeasonRevenue, StationCon->_Control_ContributeRank,
          StationCon->_Control_ManagePrepare, StationCon->_Control_Pay);
  askServer();
  Text_SubTab[Castle] = tr("UI.MUNPA.CASTLE_MANAGEMENT_TAB");
  ClickSubTab(Stations);
}
void MunpaManagementCon::askServer() {
  StationCon->askServer();
  NetworkMain::GetMunpaRequestList();
  NetworkMain::SendMunpaCastleInfo();
}
void MunpaManagementCon::refresh() {
  const bool member = guild::myClass() == MunpaMemberClass::Member;
  if (member && tabs_.picked() > Stations) return ClickSubTab(Stations);  // he was more when he chose it
  Text_MunpaName = GameMain::MyMunpa.name;
  GameMain::SetMunpaIcon(GameMain::MyMunpa.markIDX, Image_MunpaMark, Image_MunpaMarkBg);
  const bool changes = guild::levelRow(GameMain::munpa_Level).iMunpaLv_Function & changesNameAndMark;
  Button_NameChange.shown(changes);
  Button_MarkChange.shown(changes);
  Obj_SubTabBadge1.shown(BadgeManager_New::_bBadge_Munpa_Request_Join);
  for (int tab : {Requests, Castle}) Text_SubTab[size_t(tab)].shown(!member);

  const auto before = std::exchange(list_Key, GameMain::dicMunpaRequestData.keys());
  if (list_Key != before) Taps::changes(InfinitScroll->object());  // a second tap would answer the next one
  InfinitScroll.keep(list_Key.size());
  Obj_NoneList.shown(list_Key.empty());
  showCastle();
  StationCon->refresh();
}
void MunpaManagementCon::ClickSubTab(int tab) {
  if (!tabs_.pick(tab)) return;
  StationCon->object().setActive(tab == Stations);
  Obj_JoinRequest.shown(tab == Requests);
  Obj_Castle.shown(tab == Castle);
  refresh();
}

void MunpaManagementCon::ClickNameChange() {
  constexpr int most = 10;  // as when it was founded
  const auto entered = [](const std::string& name) {
    if (u16len(name) < 2) return toast(tr("UI.Bangpa.ERROR.MSG6"));
    NetworkMain::SendMunpaNameChange(name, 0);
  };
  guild::askWords(*this, "문파명 변경", GameMain::MyMunpa.name, entered, most);
}

void MunpaManagementCon::showCastle() {
  const SP_MUNPA_CASTLE_INFO& castle = NetworkProcess::MunpaCastleData;
  const stCastleSaveInfo& its = castle.stSaveData;
  const bool known = its._i32CastleIndex != 0;
  _List_MunpaCastle.keep(known ? 1 : 0);
  Obj_NoneCastle.shown(!known);
  Obj_CastleInfo.shown(known);
  if (!known) return;
  Text_CastleName = castleName(its._i32CastleIndex);
  countdown(Text_BattleTime, castle.ui32BattleStartTimeStmap, {}, castle::untilBattle);
  Text_MunpaNameT = tr("UI.MUNPA_CASTLEINFO.MUNPA_NAME");
  Text_MasterNameT = tr("UI.MUNPA_CASTLEINFO.MASTER_NAME");
  Text_TariffT = tr("UI.MUNPA_CASTLEINFO.TARIFF");
  Text_CumulativeT = tr("UI.MUNPA_CASTLEINFO.CUMULATIVE");
  Text_OwnerMunpaName = std::string(its._wcOwnerClanName);
  Text_OwnerMasterName = std::string(its._wcOwnerCharName);
  Text_TariffCoin = fmt::format("{}%", castle.i32CastleYepjeonTariff);
  Text_TariffDia = fmt::format("{}%", castle.i32CastleDiaTariff);
  Text_CumulativeCoin = grouped(castle.i64CastleYepjeonBalance);
  Text_CumulativeDia = grouped(castle.i64CastleDiaBalance);
  Text_UsableCoin = grouped(castle.i64UseYepjeonBalance);
  Text_UsableDia = grouped(castle.i64UseDiaBalance);
  GameMain::SetMunpaIcon(castleMark(its.stClanSimbol), Image_CastleMark, Image_CastleMarkBg);
}
void MunpaManagementCon::ClickCastleTariff() {
  const stCastleSaveInfo& its = NetworkProcess::MunpaCastleData.stSaveData;
  if (its._i32CastleIndex == 0 || its._ui32OwnerClanunique != guild::myUnique())
    return toast(tr("UI.CASTLE_TARIFF.NOT_OWNER_ERROR"));
  UIManager::Confirm_CastleTariff(its._i32CastleIndex);
}
void MunpaManagementCon::ClickCastleDistribution() {
  UIManager::Confirm_CastleDistribution(NetworkProcess::MunpaCastleData.stSaveData._i32CastleIndex);
}
