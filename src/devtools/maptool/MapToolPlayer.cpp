#include "devtools/maptool/MapToolPlayer.h"

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "world/effects/Effects.h"
#include "world/map/Tiles.h"
#include "world/objects/Clickable.h"

void MapToolPlayer::onAttached() { _ModelSocket = SceneObject::create("Body", &object()).add<ModelSocket>(); }

void MapToolPlayer::Initialize(const devtools::Figure& figure) {
  if (_bHorse) SetHorse(false);
  devtools::setModel(*_ModelSocket, figure);
  _ModelSocket->SetRunType(_isRunning);
}
void MapToolPlayer::SetPosisiton(Cell Position) {
  if (!mayStand(Position)) return;
  _TaskCoroutine.stop();  // a step would lead him back
  _CurrentTile = Position;
  object().setPosition(Clickable::ComputePosition(GameMain::CelltoWorld(Position)));
  OnNextTask();
}
void MapToolPlayer::ClickRun() {
  _isRunning = !_isRunning;
  _ModelSocket->SetRunType(_isRunning);
}
void MapToolPlayer::SetHorse(bool rides) {
  _bHorse = rides;
  devtools::setHorse(*_ModelSocket, rides);
}

// --- one after the other

void MapToolPlayer::order(ToolCharacterTask task) {
  _TaskQueue.push_back(task);
  if (_CurrentTask == TASK_TYPE::NONE || task.type == TASK_TYPE::MOVE) OnNextTask();
}

void MapToolPlayer::OnNextTask() {
  while (!_TaskQueue.empty()) {
    const ToolCharacterTask task = _TaskQueue.front();
    _TaskQueue.pop_front();
    ChangeTask(task.type);
    if (task.type == TASK_TYPE::RIDE) {
      SetHorse(!_bHorse);
      continue;
    }
    constexpr float onFoot[] = {0.4f, 0.25f}, onHorseback[] = {0.18f, 0.13f};
    const float base = (_bHorse ? onHorseback : onFoot)[_isRunning];
    _TaskCoroutine = start(step(task.dest, base / (_AnimationSpeed * TaskPlaySpeed())));
    return;
  }
  if (_CurrentTask == TASK_TYPE::MOVE && InputProcess()) return;
  ChangeTask(TASK_TYPE::NONE);
  _TaskCoroutine.stop();
  _TaskCoroutine = start(idle());
}

void MapToolPlayer::ChangeTask(TASK_TYPE Task) {
  if (Task == _CurrentTask) return;
  const float speed = _AnimationSpeed * TaskPlaySpeed();
  if (_CurrentTask == TASK_TYPE::MOVE) {
    _ModelSocket->SetRun(false);
    _ModelSocket->SetAnimationSpeed(speed);
    if (const Ref<EffectEndEvent> dust = std::exchange(_Moveeffect, {})) dust->DelayPool();
  }
  if (_CurrentTask == TASK_TYPE::NONE) {
    _TaskCoroutine.stop();
    _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
  }
  _CurrentTask = Task;
  if (Task != TASK_TYPE::MOVE) return;
  _ModelSocket->SetAnimationSpeed(speed * _MoveAnimationSpeed);
  _Moveeffect =
      GameMain::OutPoolEffect(nullptr, _bHorse ? "EFF_Horse_Move_Dust" : "EFF_PC_Move_Dust", object().position());
  if (_Moveeffect) _Moveeffect->object().setParent(&object());
}

Routine MapToolPlayer::step(Cell to, float duration) {
  _ModelSocket->SetRun(true);
  const Vec3 from = GameMain::CelltoWorld(_CurrentTile), end = GameMain::CelltoWorld(to);
  const int x = to.x - _CurrentTile.x, y = to.y - _CurrentTile.y;
  _CurrentTile = to;
  _ModelSocket->MoveDirection((x > 0) | (x < 0) << 1 | (y > 0) << 2 | (y < 0) << 3, _bHorse ? duration : 0.1f);
  if (x != 0 && y != 0) duration *= std::sqrt(2.0f);
  const Vec3 ahead = Vec3{end.x - from.x, 0, end.z - from.z}.normalized(), right{ahead.z, 0, -ahead.x};
  for (float passed = 0; passed < duration; passed += Clock::frameTime()) {
    const float t = passed / duration;
    Vec3 at = lerp(from, end, t);
    if (_bHorse) {  // which swings out to where it still looks
      const Vec3 looks = _ModelSocket->object().forward();
      const float wide = dot(looks, ahead) < 0 ? 1 : std::abs(dot(looks, right));
      at = lerp(lerp(from, from + looks * wide, t), end, t);
    }
    object().setPosition(Clickable::ComputePosition(at));
    co_await nextFrame;
  }
  object().setPosition(Clickable::ComputePosition(end));
  OnNextTask();
}

Routine MapToolPlayer::idle() {
  for (;;) {
    const float rest = Random::between(2.0f, 7.0f);
    co_await seconds(rest);
    _ModelSocket->SetAnimation(_bHorse ? "HorseIdle" : "Idle", 0.1f);
    _ModelSocket->EffectOn(MODEL_EFFECT_TYPE::IDLE);
    co_await seconds(3);
    _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
  }
}
