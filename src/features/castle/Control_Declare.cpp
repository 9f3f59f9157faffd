#include "features/castle/Control_Declare.h"

#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "features/castle/SiegeActions.h"
#include "features/castle/Uicon_Siege.h"
#include "ui/framework/InnerWindows.h"
#include "ui/hud/Siege.h"
#include "ui/widgets/GuildMark.h"
#include "world/sound/UISoundManager.h"

namespace {
Siege_State phase() { return BaseScreenUI::Base_SiegeState; }
bool isUnderWay() { return phase() == Siege_State::Eve || phase() == Siege_State::Ing; }

// The server writes its date in parts; none of them says more than 1970 where there is no siege to come.
std::string dateOf(const DateTime_4725kD& date) {
  const auto parts = std::tie(date.sYear, date.sMonth, date.sDay, date.sHour, date.sMinute, date.sSecond);
  if (parts <= std::tuple(1970, 1, 1, 9, 0, 0)) return "-";
  return fmt::format("{:04}-{:02}-{:02} {:02}:{:02}:{:02}", date.sYear, date.sMonth, date.sDay, date.sHour,
                     date.sMinute, date.sSecond);
}
}  // namespace

void ListItem_Declare_Siege::Setting(const CastleInfo_4725kD& castle) {
  const std::string owner = castle._strGuildName;
  Text_CastleName = owner.empty() ? "문파성" : owner + "의 문파성";
  Text_Possession_BangPa = owner.empty() ? "-" : owner;
  Image_SymbolsBack.shown(castle._iGuildSymbolindex._i32SymbolIndex != 0);
  GameMain::SetMunpaIcon(castleMark(castle._iGuildSymbolindex), Image_Symbols, Image_SymbolsBack);
  Text_SiegeStart_Time = dateOf(castle._stServerTime);
  Image_BackImg.sprite(phase() == Siege_State::Ing ? "Castle_BG_War" : "Castle_BG_Normal");
  Text_Alliance.shown(castle::standing() == DeclaerState::Cancel);
}
void ListItem_Declare_Siege::OnClickDeclare_Siege() {
  UISoundManager::StartSound(SoundType::문파성_클릭);
  UIManager::UIOpen(enum_UICon::UICon_Tax);
}

void Control_Declare::onBuilt() {
  infinitScroll.fill([this](ListItem_Declare_SiegeDeclare& row, int i) {
    const Declare_4725k& guild = GameMain::dic_DeclareInfo.at(guilds_.at(size_t(i)));
    GameMain::SetMunpaIcon(castleMark({._i32SymbolIndex = guild._i32SymbolIndex,
                                       ._i32borderIndex = guild._i32SymbolBgIndex,
                                       ._i32Color = guild._i32SymbolColor,
                                       ._i32borderColor = guild._i32SymbolBgColor}),
                           row.Image_Symbols, row.Image_SymbolsBack);
    row.Text_BangPaName = guild._stGuildName;
    row.Text_BangPaLeader = guild._stMasterName;
  });
}
void Control_Declare::Close() {
  closeOpen(confirm_Declare, confirm_DeclareCancel, confirm_Defence);
  UICon::Close();
}

void Control_Declare::Receive_SiegeInfo() {
  auto& screen = above<Uicon_Siege>(*this);
  const SP_CastleInfo& its = castle::besieged;
  const uint32_t left = its._CastleInfo._ui32RemainBattleSecond;
  screen.showTabs();
  if (screen.tab() != 0) return;  // he has turned to something else
  show();
  GameMain::dic_DeclareInfo.clear();  // those that still stand are told anew
  list_Daclare_Siege0->Setting(its._CastleInfo);
  Text_DeclareCnt = its._CastleInfo._i32DeclareCount;
  Text_Until.show();
  const auto begun = [this] {
    Text_Until.shown(phase() != Siege_State::Ing);
    Text_SiegeStart_Time = phase() == Siege_State::Ing ? tr("UI.SIEGE.DECLARE.STATE.EVE") : "-";
  };
  if (left > 0)
    countdown(Text_SiegeStart_Time, GameMain::GetTImestampNowRealTime() + left, begun,
              [](uint32_t seconds) { return UIManager::GetTimeStr_Remain(seconds, true); });
  else
    stopCountdown(Text_SiegeStart_Time), begun();

  drawGuilds();
  if (its._CastleInfo._i32DeclareCount > 0) NetworkMain::GetCastleInfo_Declare(GameMain::curCastleIndex);
}
void Control_Declare::Receive_SiegeInfo_Declare() {
  if (!activeSelf()) return;
  list_Daclare_Siege0->Setting(castle::besieged._CastleInfo);
  drawGuilds();
}
void Control_Declare::drawGuilds() {
  guilds_.clear();
  for (const auto& [unique, guild] : GameMain::dic_DeclareInfo) guilds_.push_back(unique);
  infinitScroll.keep(guilds_.size());
  infinitScroll.refresh();
  const bool comes = castle::besieged._CastleInfo._i32DeclareCount > 0;
  LoadStatePanel.shown(guilds_.empty());
  Text_LoadState = tr(comes ? "UI.SIEGE.DECLARE.MSG.1" : "UI.SIEGE.DECLARE.MSG.2");
  drawButton();
}
void Control_Declare::drawButton() {
  const DeclaerState standing = castle::standing();
  const bool calm = phase() == Siege_State::None || phase() == Siege_State::End;
  Btn_Declare.shown(castle::mayDecide() && !isUnderWay() && (standing != DeclaerState::Defence || calm));
  const bool known = !guilds_.empty() || castle::besieged._CastleInfo._i32DeclareCount < 1;
  usable(Btn_Declare, known || standing == DeclaerState::Defence);  // has his own guild declared?
  Btn_Declare = tr(standing == DeclaerState::Defence  ? "UI.SIEGE.DECLARE.STATE.UI.2"
                   : standing == DeclaerState::Cancel ? "UI.SIEGE.DECLARE.STATE.UI.3"
                                                      : "UI.SIEGE.DECLARE.STATE.UI.1");
}
void Control_Declare::changed() {
  closeOpen(confirm_Declare, confirm_DeclareCancel, confirm_Defence);
  usable(Btn_Declare, false);  // until it is known what it does now
  NetworkMain::GetCastleInfo();
}

void Control_Declare::OnClickDeclaer() {
  const CastleInfo_4725kD& its = castle::besieged._CastleInfo;
  if (!TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.contains(its._iCastleIndex)) return;
  switch (castle::standing()) {
    case DeclaerState::Defence:
      return confirm_Defence->Setting({its._i32DefenceTradeTax, its._i32DefenceRegionTax, its._iTrainingCenterTax});
    case DeclaerState::Cancel: return confirm_DeclareCancel->Open();
    default: return confirm_Declare->Open();
  }
}
