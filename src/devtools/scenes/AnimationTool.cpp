#include "devtools/scenes/AnimationTool.h"

#include "devtools/maptool/ToolInput.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "world/map/Tiles.h"

using Type = TOOL_ANIMATION_TYPE;

namespace {
constexpr float nearest = 3, farthest = 15;

// How he does it. Without a state of its own it goes on until the next one.
struct Act {
  const char* once = nullptr;
  float kind = 0;  // of idling, or of running
  std::optional<MODEL_EFFECT_TYPE> effect{};
  bool runs = false;
};
using Effect = MODEL_EFFECT_TYPE;
const Act acts[] = {{},
                    {},
                    {"Idle", 0, Effect::IDLE},
                    {"Idle", 0.5f, Effect::IDLE},
                    {"Idle", 1, Effect::IDLE},
                    {.kind = 0, .runs = true},
                    {.kind = 1, .runs = true},
                    {"Attack1", 0, Effect::ATTACK1},
                    {"Attack2", 0, Effect::ATTACK2},
                    {"Skill1", 0, Effect::SKILL1},
                    {"Skill2", 0, Effect::SKILL2},
                    {"Hit"},
                    {"Die"},
                    {},
                    {"HorseIdle", 0},
                    {"HorseIdle", 0.5f},
                    {"HorseIdle", 1},
                    {.kind = 0, .runs = true},
                    {.kind = 1, .runs = true},
                    {"HorseHit"}};
}  // namespace

TOOL("Tool_Animation", "동작", Figures) {
  SceneObject& canvas = devtools::stage(devtools::meadow);
  auto& world = ToolTouchUIContainer::over(canvas);
  auto& tool = devtools::panel<AnimationToolManager>(canvas);
  world.dragged = [&tool](Vec2 pixels) { tool.SetAngle(pixels * -0.02f); };
  devtools::panel<ToolStick>(canvas).DragReceive = [&tool](Vec2 Drag) { tool.SetJoystick(Drag); };
}

// --- the figure

void AnimationToolCharacter::onAttached() {
  _ModelSocket = SceneObject::create("Body", &object()).add<ModelSocket>();
  _ModelSocket->object().setRotation(Quat::euler({0, 180, 0}));
}
void AnimationToolCharacter::Initialize(const devtools::Figure& figure) {
  devtools::setModel(*_ModelSocket, figure);
  _CurrentAni = Type::STAND;
}
void AnimationToolCharacter::SetHorse(bool rides) {
  _ModelSocket->SetRun(false);
  _ModelSocket->SetAlive(true);
  _ModelSocket->SetStartType(float(Random::below(2)));  // the horse rears, or paws the ground
  devtools::setHorse(*_ModelSocket, rides);
  _CurrentAni = rides ? Type::H_STAND : Type::STAND;
}
void AnimationToolCharacter::SetAnimation(Type AnimationType) {
  if (AnimationType == _CurrentAni) return;
  const Act& act = acts[int(AnimationType)];
  const bool wasDead = _CurrentAni == Type::DIE, mounted = AnimationType >= Type::H_STAND;
  for (ModelSocket* body : _ModelSocket->object().allBelow<ModelSocket>()) body->SetRun(act.runs);  // his flag's
  act.runs ? _ModelSocket->SetRunType(act.kind) : _ModelSocket->SetIdleType(act.kind);
  if (act.once)
    _ModelSocket->SetAnimation(act.once);
  else if (wasDead)
    _ModelSocket->SetAnimation(act.runs ? "Run" : "Stand");
  _ModelSocket->SetAlive(AnimationType != Type::DIE);
  _ModelSocket->SetAnimationSpeed(act.runs && !mounted ? _MoveAnimationSpeed : 1);
  if (act.effect) {
    _ModelSocket->EffectOn(*act.effect);
    effect_.stop();
    effect_ = start(ModelEffectStop());
  }
  const bool over = act.once && AnimationType != Type::DIE;  // then he stands, and can do it again
  _CurrentAni = !over ? AnimationType : mounted ? Type::H_STAND : Type::STAND;
}
Routine AnimationToolCharacter::ModelEffectStop() {
  co_await seconds(1);
  _ModelSocket->EffectAllOff();
}

// --- the tool

void AnimationToolManager::onStarted() {
  for (int i = 0; i < 20; ++i) Text_SetAnimation[size_t(i)] = nameOf(Type(i));
  _Character = SceneObject::create("AnimationToolCharacter").add<AnimationToolCharacter>();
  _Character->object().setPosition(GameMain::CelltoWorld(devtools::middle));
  Camera::main()->fieldOfView = 40;
  _Camera = Camera::main()->object().add<AnimationToolCamera>();
  _Camera->_TargetTr = _Character->object();
  _Camera->SetGameAngle();
  Slider_Zoom.onChange([this](float) { SliderChange(); });
  Slider_Zoom.setQuietly(0.6f);
  SliderChange();
  _ModelSetter->changed = [this] { SetModel(); };
  SetModel();
}
void AnimationToolManager::onFrame() {
  constexpr float speed = 12;  // units in a second
  _Character->_MoveAnimationSpeed = _ModelSetter->moveSpeed();
  if (_Stick != Vec2{}) SetAngle(_Stick * speed * Clock::realFrameTime());
}
void AnimationToolManager::SliderChange() {
  _Camera->_Distance = nearest + (1 - Slider_Zoom.value()) * (farthest - nearest);
}
void AnimationToolManager::SetAngle(Vec2 Angle) { _Camera->SetAngle(Angle); }

void AnimationToolManager::SetButton() {
  const bool canRide = _ModelSetter->figure().type == MODEL_TYPE::PC;
  for (int i = 0; i < 20; ++i)
    Text_SetAnimation[size_t(i)].object().parent()->setActive(i == 0 ? canRide : (i >= int(Type::H_STAND)) == _IsHorse);
}
void AnimationToolManager::SetAnimation(int Ani) {
  if (Type(Ani) != Type::RIDE) return _Character->SetAnimation(Type(Ani));
  _IsHorse = !_IsHorse;
  _Character->SetHorse(_IsHorse);
  SetButton();
}
void AnimationToolManager::SetModel() {
  if (_IsHorse) SetAnimation(int(Type::RIDE));
  _Character->Initialize(_ModelSetter->figure());
  SetButton();
}
