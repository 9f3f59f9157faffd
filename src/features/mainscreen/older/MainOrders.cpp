// What the player orders on the older main screen.
#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Settings.h"
#include "engine/base/Clock.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Taps.h"
#include "features/death/older/RestoreUIContainer.h"
#include "features/hunting/AutoManager.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "login/account/SaveSetting.h"
#include "login/bridges/InAppWebViewController.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/Toggles.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldMessages.h"

using Order = PlayerControl::Order;

static bool refusesExiled() {
  if (older::exiled()) toast("유배지에서 사용할수 없습니다.");
  return older::exiled();
}

void MainUIContainer::ClickAttack() {
  PlayerControl::AttackToggle_New(PlayerControl::HaveWeActTarget() != Order::Attack);
}
void MainUIContainer::ClickItemPickUp() {
  if (!refusesExiled()) PlayerControl::ItemPickUpToggle(PlayerControl::HaveWeActTarget() != Order::PickUp);
}
void MainUIContainer::ClickAuto() {
  if (refusesExiled()) return;
  older::guided(6, enum_TutorialProcess::AutoAttack1);
  if (!AutoPlay::autoPlaytoggle && player::rides()) return toast("말을 타고 자동사냥을 할 수 없습니다.");
  hud::ClickAuto(!AutoPlay::autoPlaytoggle);
}

void MainUIContainer::ClickBujeog() {
  GameMain::bujeogAuto = GameMain::bujeogAuto == 0;
  NetworkMain::BujeogAutoUse(GameMain::bujeogAuto);
}

bool MainUIContainer::CheckPkCool() {
  if (BaseScreenUI::IsPKCool()) toast("PK모드를 해제할수 없습니다.");
  return !BaseScreenUI::IsPKCool();
}
// The server switches it. The character's settings remember what he wanted, too.
void MainUIContainer::ClickPkMode() {
  constexpr SettingField PkMode{SettingArray::SettingBit_Control_BattleTargeting, 28, 4};
  const bool on = GameMain::bPkMode;
  if (on && !CheckPkCool()) return;
  PkMode.set(!on);
  NetworkMain::SaveSetting();
  if (auto* toggles = BaseScreenUI::panel<Toggles>()) toggles->ClickPK();
}

void MainUIContainer::HorseRide() {
  if (!player::isHere() || PlayerControl::IsStun() || Clock::realTime() < PlayData::_RideButtonCool) return;
  if (player::rides()) return NetworkProcess::SendRide(0);
  if (!MiniMapContainer::ClickRideableCheck()) return;
  hud::ReleaseAllToggle();
  NetworkProcess::SendRide(1);
}
void MainUIContainer::ClickRestoreBtn() {
  if (older::ServerControl_Under_Maintenance(ServerControl::Restore)) return;
  PlayUIManager::AllUIOff();
  older::window<RestoreUIContainer>().Open();  // with what is known
  NetworkMain::GetRestoreData();
}
// Whoever is looking at such a potion stays with it.
void MainUIContainer::setPotion(const Widget& looked) {
  if (!older::mainQuestReached(12) || looked.shown()) return;
  older::guided(13, enum_TutorialProcess::ItemAutoUse1);
  ClickMenu("QuickSettingClick");
}

// --- the menu

void MainUIContainer::MenuClick() { showMenu(!menuOpen_); }
void MainUIContainer::showMenu(bool on) {    // in the place of the minimap, which goes on telling where he comes
  if (std::exchange(menuOpen_, on) != on) {  // it drops down from under its button
    SceneObject& menu = TopRightUI_InnerMain->object();
    menu.show();
    Tween::stopAll(menu);
    tween(menu, on ? 0 : 1, on ? 1 : 0, 0.15, [&menu](float high) { menu.localScale.y = high; }).then([this] {
      TopRightUI_InnerMain->setActive(menuOpen_);
    });
  }
  SetTopQuickMenuCon(picked_.get());  // there is room for one of the two
  Control& map = MiniMapContainer->object().need<Control>();
  map.groupAlpha = on ? 0 : 1;
  map.groupTouchable = !on;
  Image_Menu.sprite(on ? "Icon_Menu2" : "Icon_Menu");
  Taps::relabel(Text_Menu, tr(on ? "UI.Confirm.Close" : "UI.MAIN.ICON.MENU"));
  Text_Menu.textColor(on ? Color{1, 0, 0} : Color{1, 0.89f, 0.306f});
}
void MainUIContainer::ClickMenuNotice() {
  BadgeManager::seen("ClickMenuNotice");
  GameMain::InAppWebViewControler.OnClickWeb("", "");
}
