#include "features/castle/Uicon_Siege.h"

#include "core/PlayerState.h"
#include "data/settings/TextData_Define.h"
#include "features/castle/CastleNotices.h"
#include "features/castle/SiegeMessages.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/framework/InnerWindows.h"
#include "ui/hud/Siege.h"
#include "world/map/MyPlace.h"
#include "world/sound/SoundService.h"

SCREEN(UICon_Siege, Uicon_Siege, Full, UIMiddle, 0)

namespace {
enum Tab { Declarations, Allies, Battle, Management };
}

void Control_SiegeMove::OnClickOutMove() {
  if (castle::onCastleMap()) return toast(tr("UI.SIEGE.ERROR.MSG.17"));
  NetworkMain::CastleProcess_4725kD(SiegeAct::Warp);
}

void Uicon_Siege::Open() {
  if (!castle::switchedOff()) UICon::Open();
}
void Uicon_Siege::fill() {
  showTabs();  // as he had them last, until the castle is told
  TabClick(Declarations);
}
void Uicon_Siege::Close() {
  const bool wasShown = activeSelf();
  UICon::Close();
  if (!wasShown) return;
  BadgeManager_New::OnOffMeNuIcon(enum_MenuIcon_New::Castle, false);
  tabs_.pick(Declarations);
  playMusic();
}

// The battle has its own music, unless the player is in the midst of it.
void Uicon_Siege::playMusic() const {
  if (castle::onCastleMap()) return;
  tab() == Battle ? GameMain::BGMProcess("bgm_24_original", false) : GameMain::playMapMusic();
}
void Uicon_Siege::TabClick(int iTabNum) {
  const int before = tab();
  if (!tabs_.pick(iTabNum)) return;
  for (size_t i = 0; i < Text_SiegeTabs.size(); ++i) Text_SiegeTabs[i].touchable(int(i) != iTabNum);
  control_Alliance->OnClickCanCel();
  closeOpen(control_Declare, control_Alliance, control_SiegeMove, control_CastleManegement);  // with their questions
  switch (iTabNum) {
    case Declarations: NetworkMain::GetCastleInfo(); break;
    case Allies: control_Alliance->Request_AllianceInfo(); break;
    case Battle: control_SiegeMove->Open(); break;
    case Management: NetworkMain::Request_CastleBossInfo(); break;
  }
  if (before == Battle || iTabNum == Battle) playMusic();
}

void Uicon_Siege::showTabs() {
  const SP_CastleInfo& its = castle::besieged;
  SiegeTab_Control(castle::standing(), its._CastleInfo._ui32RemainBattleSecond == 0, its._i32CastleEnterType);
}
void Uicon_Siege::SiegeTab_Control(DeclaerState standing, bool fought, int iCastleEnterType) {
  const Siege_State phase = BaseScreenUI::Base_SiegeState;
  const bool calm = phase == Siege_State::None || phase == Siege_State::End;
  const bool allies = standing == DeclaerState::Defence && !fought &&
                      TextDataHolder::GetTextData_Define().text("Castle_AlianceTabUse") != "0";
  Text_SiegeTabs[Allies].shown(allies);
  Text_SiegeTabs[Management].shown(iCastleEnterType == 1 && calm);
}
