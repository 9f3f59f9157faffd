#include "world/models/ModelSocket.h"

#include <random>

#include "core/Hub.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "world/models/DisplaySettings.h"

// Making one costs a few microseconds: they aren't kept.
SceneObject* models::take(ModelPool, SceneObject& parent, const std::string& name) {
  if (name.empty()) return nullptr;
  SceneObject& object = SceneObject::create(name, &parent);
  object.add<Model>().name = name;
  return &object;
}
void models::giveBack(ModelPool, SceneObject& model) { model.destroy(); }

// --- which one

void ModelSocket::SetModel(MODEL_TYPE Type, const std::string& ModelName, bool Visible) {
  RemoveModel();
  _Type = Type, _ModelName = ModelName;
  const Ref<SceneObject> one = GameMain::_ModelManage.GetModel(object(), Type, ModelName);
  if (!one) return;
  one->setLocalPosition({});
  one->localScale = {1, 1, 1};
  one->localRotation = {};
  _Model = one->get<Model>();
  _Model->type = Type;
  if (Type != MODEL_TYPE::ITEM) one->setActive(Visible || isModelShown(Type));
}
void ModelSocket::RemoveModel() {
  if (_Model) GameMain::_ModelManage.PoolingModel(_Type, _Model->object());
  _Model = nullptr;
  _ModelName.clear();
}
void ModelSocket::DeleteModel() {
  if (_Model) _Model->object().destroy();
  _Model = nullptr;
  _ModelName.clear();
}
void ModelSocket::CopyModel(const ModelSocket& other) {
  SetModel(other._Type, other._ModelName, false);
  if (!_Model || !other._Model) return;
  _Model->horse = other._Model->horse;
  _Model->size = other._Model->size;
  _Model->object().setLocalPosition(other._Model->object().localPosition());
  _Model->CopyModel(*other._Model);
}
Vec3 ModelSocket::GetModelPosition() const { return _Model ? _Model->object().position() : object().position(); }

// --- animation

void ModelSocket::SetAnimation(std::string_view state, float CrossTime) {
  if (_Model) _Model->crossFade(state, CrossTime);
}
void ModelSocket::SetAnimationPlayed(std::string_view state, float progress) {
  if (_Model) _Model->play(state, progress);
}
void ModelSocket::SetAnimationSpeed(float speed) {
  if (_Model) _Model->animator().speed = speed;
}
void ModelSocket::SetRun(bool running) {
  if (!_Model) return;
  _Model->run(running);
  if (running)
    _Model->EffectOn(MODEL_EFFECT_TYPE::MOVE);
  else
    _Model->EffectOff(MODEL_EFFECT_TYPE::MOVE);
}
void ModelSocket::SetRunType(float RunType) {
  if (_Model) _Model->runType = RunType;
}
void ModelSocket::SetIdleType(float IdleType) {
  if (_Model) _Model->idleType = IdleType;
}
void ModelSocket::SetStartType(float StartType) {
  if (_Model) _Model->startType = StartType;
}
void ModelSocket::AutoIdle() {
  SetIdleType(float(Random::below(3)) / 2);
  SetAnimation(_Type == MODEL_TYPE::HORSE ? "HorseIdle" : "Idle", 0.1f);
}
void ModelSocket::SetRide(bool riding) { SetAnimation(riding ? "HorseStand" : "Stand"); }

// --- turning

void ModelSocket::SetDirection(uint32_t direction) {
  constexpr float yaws[] = {45, 0, -45, -90, -135, -180, 135, 90};
  setYaw(direction < std::size(yaws) ? yaws[direction] : -165);
  turn_.stop();
}
void ModelSocket::MoveDirection(int flags, float time) {
  constexpr std::pair<int, float> yaws[] = {{1, 90},  {2, 270}, {4, 0},   {5, 45},
                                            {6, 315}, {8, 180}, {9, 135}, {10, 225}};
  float to = yaw();
  for (const auto& [flag, there] : yaws)
    if (flag == flags) to = there;
  turn_.stop();
  turn_ = start(turnTo(to, time, Turn::Rotate));
}
void ModelSocket::MoveDirection(Vec3 point, float time) {
  turn_.stop();
  turn_ = start(turnTo(heading(point), time, Turn::Rotate));
}
void ModelSocket::MoveNonTimeDirection(Vec3 point, float& fDelayTime) { fDelayTime = turnRunning(heading(point)); }
void ModelSocket::MoveOldAtDirection(float yaw) { turnRunning(yaw); }

float ModelSocket::turnRunning(float yaw) {
  runningTurn_.stop();
  const float time = std::abs(nearest(yaw) - this->yaw()) / 360;
  SetRunType(0);
  SetRun(true);
  runningTurn_ = start(turnTo(yaw, time, Turn::Running));
  return time;
}
void ModelSocket::LookAt(Vec3 point) {
  point.y = object().position().y;
  if (distance(point, object().position()) > 1e-5f) object().lookAt(point);
}
float ModelSocket::heading(Vec3 point) const {
  const Vec3 way = point - object().position();
  return std::hypot(way.x, way.z) > 1e-5f ? std::atan2(way.x, way.z) / degreesToRadians : 0;
}
float ModelSocket::nearest(float yaw) const {
  const float here = this->yaw();
  return here + std::remainder(yaw - here, 360.0f);
}
Routine ModelSocket::turnTo(float yaw, float time, Turn kind) {
  const float from = this->yaw(), to = nearest(yaw);
  constexpr float least = 5, straightens = 0.05f;  // degrees; seconds before it has turned
  const auto lean = [this](float neck) {
    if (_Model) _Model->neck = neck;
  };
  lean(std::abs(from - to) < least ? 0 : (from - to) / 3);
  for (float passed = Clock::frameTime(); passed < time; passed += Clock::frameTime()) {
    setYaw(lerp(from, to, clamp01(passed / time)));
    if (passed > time - straightens) lean(0);
    co_await nextFrame;
  }
  lean(0);
  setYaw(to);
  if (kind == Turn::Running) SetRun(false);
}

// --- looks

void ModelSocket::ClickObject(bool clicked, bool ourSide) {
  if (!_Model || _Model->clicked == clicked) return;
  _Model->clicked = clicked, _Model->ourSide = ourSide;
}
void ModelSocket::ChangeOutlineColor(bool ourSide) {
  if (_Model) _Model->ourSide = ourSide;
}
void ModelSocket::SetPlayer(bool mine) {
  if (_Model) _Model->isMine = mine;
}
void ModelSocket::SetAttacker(bool strikesMe) {
  if (_Model) _Model->strikesMe = strikesMe;
}
void ModelSocket::SetOpacity(float opacity) {
  if (_Model) _Model->opacity = opacity;
}
void ModelSocket::SetColorOpacity(float hit) {
  if (_Model) _Model->hit = clamp01(hit);
}
void ModelSocket::SetDissolveColor(Color color) {
  if (_Model) _Model->dissolveColor = color;
}
void ModelSocket::SetDissolveAmount(float amount) {
  if (_Model) _Model->dissolve = clamp01(amount);
}
void ModelSocket::CutOutOnOff(bool on) {
  if (_Model) _Model->cutOut = on;
}
void ModelSocket::SetAlive(bool alive) {
  if (_Model) _Model->alive = alive;
}
void ModelSocket::EffectOn(MODEL_EFFECT_TYPE effect) {
  if (_Model) _Model->EffectOn(effect);
}
void ModelSocket::EffectOff(MODEL_EFFECT_TYPE effect) {
  if (_Model) _Model->EffectOff(effect);
}
void ModelSocket::EffectAllOff() {
  if (_Model) _Model->EffectAllOff();
}
