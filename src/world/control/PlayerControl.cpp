#include "world/control/PlayerControl.h"

#include "core/Hub.h"
#include "engine/InputState.h"
#include "engine/base/Log.h"
#include "ui/hud/MayAct.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/ActCycle.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"

State<bool> PlayerControl::controlLock = fresh, PlayerControl::networkLock = fresh, PlayerControl::bujeogLock = fresh,
            PlayerControl::sinsuLock = fresh, PlayerControl::acts = fresh,
            PlayerControl::groundTouch = starts(true, Life::Run);
State<STUN> PlayerControl::stun = fresh, PlayerControl::movestun = fresh;
State<Ref<Clickable>> PlayerControl::targetclickable = fresh;
State<Vec2> PlayerControl::joystick = fresh;
Listeners<> PlayerControl::ordersChanged;

State<bool> control::steers = fresh;

namespace {
// Called in each frame, before the characters: a step begins in the frame of its tap.
class Hands : public Component {
 public:
  void onFrame() override {
    const PC* me = FieldObjectManage::myPC.get();
    if (!me || !me->activeInScene()) return;
    constexpr int busy = 8 | 16;  // their ends lead on by themselves
    const int why = PlayerControl::CanIAct();
    if (const bool helpless = (why & ~busy) != 0; std::exchange(helpless_, helpless) && !helpless)
      PlayerControl::ContinueAct();  // stunned, frozen, locked no longer: what was ordered meanwhile begins
    if (why == 0) {
      if (control::stepWithStick())
        control::steers = true;
      else if (std::exchange(control::steers, false))
        PlayerControl::ContinueAct();  // the stick was let go: what was ordered goes on
    }
    if (!hud::maySteer()) return;
    const std::vector<Touch> touches = InputState::touches();
    for (const Touch& touch : touches)
      if (touch.phase == InputPhase::Ended && !touch.overCanvas) PlayerControl::tapped(touch.position);
  }

 private:
  bool helpless_ = false;
};
State<Ref<Hands>> hands = freshPerRun;
}  // namespace

Component& control::host() {
  if (!hands) hands = GameMain::instance->object().add<Hands>();
  return *hands;
}

void PlayerControl::Lock(bool locked, std::string_view why) {
  controlLock = locked;
  Log::log("controlLock : {}debugLock : {}", locked, why);
}
void PlayerControl::StunNow(STUN now) {
  stun = now;
  if (now == STUN::STUN) ClearAllAction();
}
void PlayerControl::awaitAnswer() {
  constexpr double longest = 3;
  control::host().cancelCalls("answer missing");
  control::host().callLater("answer missing", longest, [] {
    if (std::exchange(networkLock, false)) Log::error("the server owes an answer to a blow");
    ContinueAct();
  });
}

int PlayerControl::CanIAct() {
  const PC* me = FieldObjectManage::myPC.get();
  if (!me) return 32;
  const auto bit = [](bool set, int value) { return set ? value : 0; };
  return bit(IsStun(), 2) | bit(controlLock, 4) | bit(networkLock, 8) | bit(!me->IsStandby() && !me->IsStiffen(), 16) |
         bit(me->deadOrAlive == DeadOrAlive::DEAD, 32) | bit(me->HasDebuff(e_StateModifiers::Sleep), 64) |
         bit(me->HasDebuff(e_StateModifiers::Stone), 128) | bit(me->HasDebuff(e_StateModifiers::Freeze), 256) |
         bit(me->HasDebuff(e_StateModifiers::Stun), 512);
}

// --- orders begin and end

void PlayerControl::ClearAllAction() {
  control::host().cancelCalls("DelayedContinueAct");
  if (PC* me = FieldObjectManage::myPC.get()) me->StopIdling();
  if (Clickable* target = std::exchange(targetclickable, nullptr).get()) target->HideOutLine();
  acts = false;
  ClearTargetTile();
  ordersChanged.tell();
}

void PlayerControl::Init() {
  Lock(false, "unLock from Init");
  networkLock = false;
  control::steers = false;
  ClearAllAction();
  LifeActionCancel();
  const PC* me = FieldObjectManage::myPC.get();
  RequestedTile = me ? me->finaltilexy : Cell{};
}

void PlayerControl::SetMyPC() {
  PC& me = *FieldObjectManage::myPC;
  control::host();
  me.callOnArrived = control::arrived;
  me.callOnAttackFinished = ContinueAct;
}
