#include "features/castle/UICon_Castle.h"

#include "core/PlayData.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "features/castle/CastleBattle.h"
#include "features/castle/CastleCycle.h"
#include "features/castle/CastleNotices.h"
#include "features/castle/Declarations.h"
#include "features/guild/GuildMessages.h"
#include "login/TimeStamps.h"
#include "net/Handler.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/widgets/GuildMark.h"

SCREEN(UICon_Castle, UICon_Castle, Full, UIMiddle, 0)

namespace {
using namespace NetworkProcess;
enum Tab { Server, World };

const TextData_CastleInfo_New& castles() { return TextDataHolder::GetTextData_CastleInfo_New(); }
std::string nameOf(const _TextData_CastleInfo_New& castle) {
  return castle.iCastle_Type == 2 ? castles().GetWorldCastleName() : castle.strCastle_Name;
}

const net::After onInfo(+[](const SP_VOVADU_CASTLE_INFO&) {
  if (auto* screen = shown<UICon_Castle>()) {
    screen->SettingCastleInfo();
    screen->SettingDeClareList();
  }
});
const net::After onList(+[](const SP_VOVADU_CASTLE_DECLARE_LIST&) {
  if (auto* screen = shown<UICon_Castle>()) screen->SettingDeClareList();
});
const net::Reply onMayDeclare(+[](const SP_VOVADU_CASTLE_DECLARE_UI& reply) {
  if (failed(reply.i32Result)) return;
  if (auto* screen = shown<UICon_Castle>())
    UIManager::Confirm_CastleProclamation(screen->castle(), reply.i32CurretDeclareCnt, reply.i32MaxDeclareCnt);
});
}  // namespace

void ListItem_CastleInfo::SetListItem(const SP_VOVADU_CASTLE_INFO& castle) {
  const stCastleSaveInfo& its = castle.stSaveData;
  castle_ = its._i32CastleIndex;
  const auto* row = castles().m_dicTextData_CastleInfo_New.find(castle_);
  object().setActive(row != nullptr);
  if (!row) return;
  const bool world = row->iCastle_Type == 2, owned = !world && its._ui32OwnerClanunique != 0;
  _Text_MunpaInfo = "소유 문파";
  _Text_DayTitle = "전쟁 시작 시간";
  _Text_OccupyTitle = "세율";
  _Text_OccupyValueTitle = "예상 정산 세금";
  _Text_CastleName = nameOf(*row);
  _Image_CastleImage.sprite(row->strCastle_Image);
  _Image_OccuopCoin.shown(!world);
  _Text_OccupyCoin.shown(!world);
  _Text_OccupyCoin = fmt::format("{}%", castle.i32CastleYepjeonTariff);
  _Text_OccupyDia = fmt::format("{}%", castle.i32CastleDiaTariff);
  _Text_OccupyValueCoin = grouped(castle.i64CastleYepjeonBalance);
  _Text_OccupyValueDia = grouped(castle.i64CastleDiaBalance);
  _Text_MunpaName = owned ? std::string(its._wcOwnerClanName) : "-";
  _Text_CastleCount = owned ? tr("UI.CASTLE_INFO.RELAY_COUNT", {{"<COUNT>", std::to_string(its._i32RelayCount)}}) : "";
  _Text_Day = owned ? withDate(tr("UI.EVENT.Period.UntilDay"), castle.ui32BattleStartTimeStmap) : "-";
  if (owned) GameMain::SetMunpaIcon(castleMark(its.stClanSimbol), _Image_MunpaMarkIn, _Image_MunpaMarkOut);
  for (Widget* part : {&_Image_MunpaMarkIn, &_Image_MunpaMarkOut}) part->shown(owned);
}
void ListItem_CastleInfo::ClickCastleInfo() { NetworkMain::SendCastleDeclareList(castle_, 1); }

void ListItem_CastleRanking::SetListItem(int rank, const stDeclareInfo& guild) {
  const bool known = guild._ui32Clanunique != 0;
  _Text_Ranking = known && rank > 0 ? std::to_string(rank) : "-";
  _Text_MunpaName = known ? std::string(guild._wcClanName) : "-";
  _Text_MunpaMaster = std::string(guild._wcMasterName);
  _Text_MunpaMaster.shown(known);
  _Text_Proclamation = known && guild._i64DeclareCost > 0 ? grouped(guild._i64DeclareCost) : "-";
  _Image_Coin.shown(known);
}

void UICon_Castle::onBuilt() {
  _CastleRankingScroll.fill(
      [](ListItem_CastleRanking& row, int i) { row.SetListItem(i + 1, _stDeclareInfo.at(size_t(i) + 1)); });
  _ListItem_MyMunpaRanking->object().control->look = "row.selected";
  Button_Guides.onClick([this] { OpenGuide("guides", 23); });
}
void UICon_Castle::fill() {
  const size_t types = castles().m_dicTextData_CastleTypeInfo_New.size();
  for (size_t i = 0; i < _Text_MainTab.size(); ++i) {
    _Text_MainTab[i] = tr("UI.CASTLE_UICON.MAIN_TAB_" + std::to_string(i));
    _Text_MainTab[i].shown(i == 0 || i < types);
  }
  ClickMainTab(Server);
}
void UICon_Castle::Close() {
  if (object().activeSelf()) NetworkMain::SendCastleDeclareList(castle(), 0);
  UICon::Close();
}
int UICon_Castle::castle() const {
  return tabs_.picked() == World ? castles().GetFirstWorldIndex() : castles().GetFirstCastleIndex();
}
void UICon_Castle::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  SettingCastleInfo();  // what is known, until the answer comes
  SettingDeClareList();
  NetworkMain::SendCastleInfo(castle());
  if (tab == Server) NetworkMain::SendCastleDeclareList(castle(), 1);
}

void UICon_Castle::SettingCastleInfo() {
  const bool world = tabs_.picked() == World;
  const SP_VOVADU_CASTLE_INFO& its = world ? worldCastleInfo : castleInfo;
  _ListItem_Castles0->SetListItem(its);
  const auto* row = castles().m_dicTextData_CastleInfo_New.find(its.stSaveData._i32CastleIndex);
  _Button_Proclamation.shown(row && !world);
  _Text_CastleName = row ? nameOf(*row) : "";
  stopCountdown(_Text_Day);
  _Text_Day = "";
  if (!row || world) return;

  const CASTLE_TIME_STATE phase = castlePhase();
  using enum CASTLE_TIME_STATE;
  const bool joins = phase == CTS_BATTLE && _iBattleJoinType == 0;
  _Text_Proclamation = tr("UI.CASTLE_STATE." + (joins ? "BATTLE_JOIN" : nameOf(phase).substr(4)));
  usable(_Button_Proclamation,
         (phase == CTS_DECLARE_START || phase == CTS_READY_TEN_MIN || joins) && !castle::onCastleMap());
  if (phase < CTS_BATTLE) return countdown(_Text_Day, its.ui32BattleStartTimeStmap, {}, castle::untilBattle);
  _Text_Day = tr(phase == CTS_BATTLE ? "UI.CASTLE.BATLLE_PLAYING_TIME" : "UI.CASTLE.BATLLE_END_TIME");
}
void UICon_Castle::SettingDeClareList() {
  const bool any = tabs_.picked() == Server && castlePhase() != CASTLE_TIME_STATE::CTS_NONE && !_stDeclareInfo.empty();
  _Text_NonList.shown(!any);
  _CastleRankingScroll.count(any ? _stDeclareInfo.size() - 1 : 0);
  _ListItem_MyMunpaRanking->object().setActive(any);
  stDeclareInfo mine;
  int rank = 0;
  if (any && guild::mine() && _stDeclareInfo[0]._ui32Clanunique == guild::myUnique()) {
    mine = _stDeclareInfo[0];
    for (size_t i = 1; i < _stDeclareInfo.size() && rank == 0; ++i)
      if (_stDeclareInfo[i]._ui32Clanunique == mine._ui32Clanunique) rank = int(i);
  }
  _ListItem_MyMunpaRanking->SetListItem(rank, mine);
}
void UICon_Castle::ClickProclamation() {
  using enum CASTLE_TIME_STATE;
  const CASTLE_TIME_STATE phase = castlePhase();
  if (phase == CTS_DECLARE_START) return NetworkMain::SendCastleDeclareUI(castle());
  if (phase == CTS_READY_TEN_MIN || phase == CTS_BATTLE) NetworkMain::SendCastleBattleMap(castle(), BattleWay::Enter);
}
