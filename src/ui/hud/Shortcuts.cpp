#include "ui/hud/Shortcuts.h"

#include "core/Dungeons.h"
#include "core/PlayerState.h"
#include "core/Restores.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "features/castle/CastleCycle.h"
#include "features/castle/CastleNotices.h"
#include "net/Handler.h"
#include "net/packets/Dungeons.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/Menu.h"

HUD_PANEL(ShortcutButtons, "Shortcuts", 72)

namespace {
State<bool> raidOpen = fresh;
void redraw() {
  if (auto* buttons = BaseScreenUI::panel<ShortcutButtons>()) buttons->draw();
}
const net::Handler raid(+[](const SP_BOSS_RAID_ALERT& news) {
  raidOpen = news._i32Type == 1;
  GameMain::bossRaidEnterableFloor = news._i32EnterableFloor;
  redraw();
});

using enum CASTLE_TIME_STATE;
bool isDeclared() {
  const auto phase = NetworkProcess::castlePhase();
  return phase == CTS_DECLARE_START || phase == CTS_DECLARE_END;
}
bool mayFight() {
  const auto phase = NetworkProcess::castlePhase();
  return phase >= CTS_READY_TEN_MIN && phase <= CTS_BATTLE_END && NetworkProcess::_iBattleJoinType == 0;
}
}  // namespace

void BaseScreenUI::SetCastleQuickTime() { redraw(); }
void BaseScreenUI::SetRestoreBtn() { redraw(); }

void ShortcutButtons::onBuilt() {
  callEvery("draw", 0, 1, [this] { draw(); });
}
void ShortcutButtons::draw() {
  Button_BossRaid.shown(raidOpen);
  Button_Restore.shown(GameMain::hasLosses());
  Button_Castle.shown(NetworkProcess::castleSaved._i32CastleIndex != 0 && (isDeclared() || mayFight()));
  if (Button_Castle.shown()) CastleQuickTimeProcess();
}

// To the end of the phase that comes next.
void ShortcutButtons::CastleQuickTimeProcess() {
  struct Phase {
    uint32_t ends;
    const char *text, *color;
  };
  using namespace NetworkProcess;
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  for (const Phase& phase : {Phase{_uDeclareEndTime, "DECLARE_END", "#1065FF"},
                             {_uBattleReadyTime, "BATTLE_READY", "#fd8d00"},
                             {_uBattleStartTime, "BATTLE_START", "#fd8d00"},
                             {_uBattleEndTime, "BATTLE_END", "#66a04c"}}) {
    if (phase.ends <= now) continue;
    const uint32_t left = phase.ends - now;
    _TextCastleQuickTime = tr(std::string("UI.CASTLE_QUICK.BUTTON_STATE_TITLE_") + phase.text,
                              {{"<COLORCODE>", fmt::format("<color={}>", phase.color)},
                               {"<HH>", left >= 3600 ? fmt::format("{:02}:", left / 3600) : ""},
                               {"<MM>", fmt::format("{:02}", left / 60 % 60)},
                               {"<SS>", fmt::format("{:02}", left % 60)}});
    return _TextCastleQuickTime.show();
  }
  _TextCastleQuickTime.hide();
}

void ShortcutButtons::ClickCastleOpen() {
  if (isDeclared()) return BaseScreenUI::UIOpen(enum_UICon::UICon_Castle);
  if (mayFight()) BaseScreenUI::UIOpen(enum_UICon::UICon_QuickCastle);
}
void ShortcutButtons::ClickBossRaid() {
  if (GameMain::IsWorldServer) return UIManager::WorldBlockedAlarm();
  UIManager::UIOpen(enum_UICon::UICon_Dungeon, [](enum_UICon) {
    if (const Ref<UICon> dungeons = UIManager::dic_UICon.get(enum_UICon::UICon_Dungeon))
      dungeons->call("ClickMainTab", {7, {}});
  });
}
