#include "ui/hud/Steering.h"

#include "core/Settings.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Canvas.h"
#include "world/characters/Condition.h"
#include "world/characters/NpcKind.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/objects/Clickable.h"

HUD_PANEL(JoystickPanel, "Joystick", 30)
HUD_PANEL(TargetPanel, "", 31)

// --- the stick

void JoystickPanel::onBuilt() {
  object().need<Control>().touchable = true;
  const auto show = [this] { setActive(!GameMain::settingsReceived || Setting::Joystick != 0); };
  followAlways(*this, GameMain::settingsChanged, show);
  show();
}
void JoystickPanel::onDestroyed() { PlayerControl::joystick = {}; }

bool JoystickPanel::onPointerDown(PointerEvent& event) {
  if (!finger_) begin(event.position);
  return true;
}
// The first finger that moves steers until it is lifted. The ball of the thumb may rest at the screen's edge meanwhile,
// or another finger stray here.
bool JoystickPanel::onBeginDrag(PointerEvent& event) {
  if (!finger_) finger_ = event.id, begin(event.pressPosition);
  return true;
}
bool JoystickPanel::onDrag(PointerEvent& event) {
  if (finger_ == event.id) follow(event.position);
  return true;
}
bool JoystickPanel::onPointerUp(PointerEvent& event) {
  if (finger_.value_or(event.id) == event.id) finger_.reset(), letGo();
  return true;
}

void JoystickPanel::begin(Vec2 finger) {
  const Rect field = object().screenRect();
  const Canvas& canvas = *Canvas::above(object());
  const float rim = Ring.object().width() / 2 * canvas.pixelsPerUnit();
  middle_ = {std::clamp(finger.x, field.x + rim, std::max(field.x + field.width - rim, field.x + rim)),
             std::clamp(finger.y, field.y + rim, std::max(field.y + field.height - rim, field.y + rim))};
  Ring.object().setPosition({middle_.x, middle_.y, 0});
  Ring.alpha(1);
}
void JoystickPanel::follow(Vec2 finger) {
  constexpr float still = 0.15f;  // a thumb that only rests
  const float reach = Ring.object().width() / 2;
  Vec2 way = (finger - middle_) / (reach * Canvas::above(object())->pixelsPerUnit());
  if (way.length() > 1) way = way / way.length();
  Knob.object().placement.position = way * reach * 0.7f;
  PlayerControl::joystick = way.length() < still ? Vec2{} : way;
}
void JoystickPanel::letGo() {
  PlayerControl::joystick = {};
  Knob.object().placement.position = {};
  Ring.object().placement.position = {};
  Ring.alpha(0.7f);
}

// --- the target

void TargetPanel::onFrame() {
  Clickable* const target = PlayerControl::targetclickable.get();
  const bool shows = dynamic_cast<const Condition*>(target) && target->isAlive() && !target->isMine();
  Target.shown(shows);
  if (!shows) return;
  const auto* npc = dynamic_cast<const NpcKind*>(target);
  const bool mayFight = !PlayerControl::isPeaceful(*target);
  const int health = npc && mayFight ? npc->hp() : -1;  // nobody is told that of other players
  const std::string name = target->GetName();           // perhaps he has just taken another one
  const auto* player = dynamic_cast<const PC*>(target);
  const bool red = mayFight && PlayerControl::isTargetMine(*target);
  Text_TargetName.textColor(player ? player->plate->Text_Name.textColor()
                            : red  ? Color{1, 0.45f, 0.38f, 1}
                                   : colors::white);
  if (shown_ == target && health == health_ && name == Text_TargetName.text()) return;
  shown_ = *target, health_ = health;
  Text_TargetName = name;
  Image_TargetHp.fill(float(health) / 100);
  Text_TargetHp = fmt::format("{}%", health);
  Image_TargetHp.object().parent()->setActive(health >= 0);
}
void TargetPanel::ClickNextTarget() { PlayerControl::FindNextTarget_New(); }
