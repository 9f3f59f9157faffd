// He appears, and goes.
#include "core/GameOption.h"
#include "world/characters/Character.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/RoomHooks.h"
#include "world/objects/FieldObjectManage.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"

void Character::stopFades() {
  DisAppearRoutine.stop();
  AppearRoutine.stop();
}

// The player would miss his own coming behind the loading screen.
static Routine showComing(Character* who) {
  const auto seen = [who] { return !who->isMine() || !view::loadingScreenShown(); };
  if (!seen()) co_await until(seen);
  who->show("EFF_Warp_In", SKILL_EFFECT_POS::BOTTOM, false);
  who->sound("EFF_Warp_End");
}

void Character::DoFadeIn() {
  fade = Fade::In;
  stopFades();
  start(showComing(this));
  AppearRoutine = start(FadeIn());
}
Routine Character::FadeIn() {
  if (isMine() && isAlive()) {
    UIManager::AllUIClose(false);
    const RoutineHandle camera = world::cameraAct(world::CameraAct::Comes, object());
    co_await camera;
    world::stopCameraAct();
  }
  fade = Fade::None;
}

void Character::DoFadeOut() {
  fade = Fade::Out;
  stopFades();
  ShowLeaving();
  DisAppearRoutine = start(FadeOut());
}
void Character::ShowLeaving() {
  if (PlayerControl::targetclickable == this) PlayerControl::ClearAllAction();
  show("EFF_Warp_Out_After", SKILL_EFFECT_POS::BOTTOM, false);
  sound("EFF_Warp_Start", true);
}
Routine Character::FadeOut() {
  if (isMine() && isAlive()) {
    UIManager::AllUIClose(false);
    const RoutineHandle camera = world::cameraAct(world::CameraAct::Leaves, object());
    co_await camera;
  } else {
    const float time = GameMain::gameOption.DisAppearTime_ReadyEff;
    co_await seconds(time);
  }
  fade = Fade::None;
  if (!isMine()) FieldObjectManage::RemoveFieldObject(unique);
}

void Character::ChangeEightStone(int type) {
  if (type == 0 || type == 1) show(type == 1 ? "ETC_EFF_EightSton_ Activate_W" : "ETC_EFF_EightSton_ Activate_B");
}
