#include "features/castle/CastleCycle.h"

#include "core/Texts.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "features/castle/CastleNotices.h"
#include "net/Handler.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/hud/Shortcuts.h"
#include "world/sound/SoundService.h"

State<SP_VOVADU_CASTLE_INFO> NetworkProcess::castleInfo = fresh, NetworkProcess::worldCastleInfo = fresh;
State<stCastleSaveInfo> NetworkProcess::castleSaved = fresh;
State<int> NetworkProcess::_iBattleJoinType = fresh;
State<uint32_t> NetworkProcess::_uDeclareEndTime = fresh, NetworkProcess::_uBattleReadyTime = fresh,
                NetworkProcess::_uBattleStartTime = fresh, NetworkProcess::_uBattleEndTime = fresh;
State<std::string> NetworkProcess::_strDefenceName = fresh;
State<OrderedMap<int, CastleRankingPoint>> NetworkProcess::_Dic_CastlePointRanking = fresh;
State<std::set<int>> NetworkProcess::_List_StateAlarm = fresh;

namespace {
const net::Handler onInfo(&NetworkProcess::ReceiveVovaduCastleInfo);
const net::Handler onPoints(+[](const SP_VOVADU_MESSAGE_CASTLE_RANK_BROADCAST& news) {
  auto& ranking = NetworkProcess::_Dic_CastlePointRanking;
  ranking.clear();
  int place = 0;
  for (const stCastleRankInfo& guild : news.CastleRankInfo) {
    ++place;  // empty ones count
    if (guild._i32MunpaUnique == 0) continue;
    if (guild._i32MunpaUnique == news.i32CurrentMasterMunpa)
      NetworkProcess::_strDefenceName = std::string(guild._wcClanName);
    ranking.add(place, {guild._i32CastleBattlePoiont, uint32_t(guild._i32MunpaUnique), guild._wcClanName});
  }
});

// Each phase once. Some have no words.
void announcePhase() {
  using namespace NetworkProcess;
  if (!_List_StateAlarm.insert(castleSaved._eState).second) return;
  if (castlePhase() == CASTLE_TIME_STATE::CTS_BATTLE) GameMain::SoundEffect("Narration_Siege02_Start", false, false);
  bool found = false;
  const std::string text = GameMain::GetTranslationFile("SYSTEM.CASTLE_" + nameOf(castlePhase()), found);
  if (!found || text == "!@") return;
  const auto* row =
      TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.find(castleSaved._i32CastleIndex);
  const std::string guild = castleSaved._wcOwnerClanName, name = row ? row->strCastle_Name : "";
  UIManager::Confirm_BossAppearMsg(replaced(replaced(text, "<MUNPANAME>", guild), "<CASTLENAME>", name), false,
                                   CastleMsg_EffType::None, CastleMsg_ImgType::None);
}
}  // namespace

void NetworkProcess::ReceiveVovaduCastleInfo(const SP_VOVADU_CASTLE_INFO& castle) {
  if (castle.i32Result != 0) return;  // what is known stays
  constexpr int worldCastle = 2;      // the castle screen's alone
  if (castle.stSaveData._i32CastleIndex == worldCastle) return void(worldCastleInfo = castle);
  castleInfo = castle;
  castleSaved = castle.stSaveData;
  _strDefenceName = std::string(castleSaved._wcOwnerClanName);
  _iBattleJoinType = castle.i32CastleBattleType;
  _uDeclareEndTime = castle.ui32DeclareEndTimeStmap;
  _uBattleReadyTime = castle.ui32BattleReadyTimeStmap;
  _uBattleStartTime = castle.ui32BattleStartTimeStmap;
  _uBattleEndTime = castle.ui32BattleEndTimeStmap;
  announcePhase();
  BaseScreenUI::SetCastleQuickTime();
}

std::string castle::untilBattle(uint32_t left) {
  if (left == 0) return "-";  // none is ahead
  const char* text = left >= 86400  ? "UI.CASTLE.BATTLE_START_TIME"
                     : left >= 3600 ? "UI.CASTLE.BATTLE_START_TIME_HOUR"
                                    : "UI.CASTLE.BATTLE_START_TIME_MIN";
  return tr(text, {{"<DD>", std::to_string(left / 86400)},
                   {"<HH>", std::to_string(left / 3600 % 24)},
                   {"<MM>", std::to_string(left / 60 % 60)},
                   {"<SS>", std::to_string(left % 60)}});
}
