// Where he stands, and what waits in his queue.
#include "world/characters/Character.h"

#include "core/GameOption.h"
#include "core/components/SpeechBubble.h"
#include "data/combat/TextData_AttackTime.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "world/characters/Tasks.h"
#include "world/effects/SimpleShaker.h"
#include "world/objects/FieldObjectManage.h"

using Meets = CharacterTask::Meets;

// --- coming onto the field, and leaving it

void Character::InitLiveData() {
  Clickable::InitLiveData();
  currentHP = currentShield = currentMP = 0;
  setAtkSpeed(0.27f);
  SetWorldTeam(0);
}

void Character::Init(Cell tile, FieldId fieldUnique, CharacterType type, DeadOrAlive state, uint32_t time,
                     bool clearEffects) {
  Clickable::Init(tile, fieldUnique, type, state, time, clearEffects);
  StopSkillMove();
  _HorseIndex = 0;
  ClearPlayerTarget();
  _DelayStopCoutine.stop();
  _ModelSocket->SetColorOpacity(0);
  _ModelSocket->SetDissolveAmount(0);
  _ModelSocket->CutOutOnOff(false);
  _ModelSocket->SetRun(false);
  StopMoveSound();
  eachBody([&](ModelSocket& body) {
    body.SetRunType(1);
    if (&body != _ModelSocket.get()) body.Release();
  });
  bottomPos->localScale = {1, 1, 1};
  bodyTr->setLocalPosition({}), bodyTr2->setLocalPosition({});
  _CapsuleCollider->setEnabled(true);
  StopHit();
  StopIdling();
  deadOrAlive = state;
  if (speechBubble) speechBubble->Hide();
  curtilexy = finaltilexy;
  taskQueue.clear();
  setCurMovementStep(MovementStep::StandBy);
  SetAnimationSpeed(1);
  StopIdle();
  StopAttackCoroutine();
  DieRoutine.stop();
  stopFades();
  if (state == DeadOrAlive::DEAD) {
    _CapsuleCollider->setEnabled(false);
    AlreadyDead(time);
  } else {
    _ModelSocket->SetAlive(true);
    OnNextTask();
  }
  liveSpeed = 1.3f;
  fade = Fade::None;
  if (shaker) shaker->StopAllAct();
  ResetCount();
}

void Character::OnRemove() {
  Clickable::OnRemove();
  eachBody([](ModelSocket& body) { body.Release(); });
  bodyTr->setLocalPosition({}), bodyTr2->setLocalPosition({});
  bottomPos->localScale = {1, 1, 1};
  ClearDebuffProcess();
}

void Character::setAtkSpeed(float speed) {
  atkSpeed = std::clamp(speed, 0.27f, 10.0f);
  if (atkSpeed != speed) Log::error("attack speed exceeded limits : {}", speed);
}
void Character::SetWorldTeam(int) { Log::error("Invalid SetWorldTeam called"); }

// --- his state

void Character::setCurMovementStep(MovementStep step) {
  const MovementStep before = std::exchange(myMovementstep, step);
  cancelCalls("StanbyDelayProcess");
  if (step == MovementStep::StandBy && before != step) OnStandby();
  HandleAniLayers();
}
// Others keep their last step for a moment, so that a chain of steps isn't broken by standing.
void Character::StanbyDelay() {
  cancelCalls("StanbyDelayProcess");
  const float delay = TextDataHolder::GetTextData_Define()._fStandbyDelta;
  if (delay > 0 && !isMine())
    callLater("StanbyDelayProcess", delay, [this] { setCurMovementStep(MovementStep::StandBy); });
  else
    setCurMovementStep(MovementStep::StandBy);
}

// --- places

void Character::glideTo(Vec3 place) {
  const Vec3 before = bodyTr->position();
  ForceMove(place);
  bodyTr->setPosition(before);
  glides = true;
}
void Character::closeUp() {
  const Vec3 rest = bodyTr->localPosition() * std::max(0.0f, 1 - 10 * Clock::frameTime());
  glides = rest.length() > 0.01f;
  bodyTr->setLocalPosition(glides ? rest : Vec3{});
}

void Character::InitTileLocation() {
  const Cell tile = WorldToCell(object().position());
  curtilexy = finaltilexy = tile;
  InitPosition(tile);
}
int Character::DirectionTo8(Vec2 direction, int slices) {
  if (direction == Vec2{}) return -1;
  const float slice = 360 / float(slices),
              turned = std::atan2(-direction.x, direction.y) / degreesToRadians + slice / 2;
  return int(std::floor((turned < 0 ? turned + 360 : turned) / slice));
}
int Character::GetNdirFromTile(Cell tile) const {
  const Vec3 way = CelltoWorld(tile) - CelltoWorld(curtilexy);
  return DirectionTo8({way.x, way.z}, 8);
}
Cell Character::GetNextTileofDir(Cell tile, int direction) {
  constexpr Cell ways[] = {{1, 1}, {0, 1}, {-1, 1}, {-1, 0}, {-1, -1}, {0, -1}, {1, -1}, {1, 0}};
  if (direction < 0 || direction > 7) {
    Log::error("index out of range: direction {}", direction);
    direction = 0;
  }
  return {tile.x + ways[direction].x, tile.y + ways[direction].y};
}
void Character::LookAt(Vec3 place) const {
  eachBody([&](ModelSocket& body) { body.LookAt(place); });
}
void Character::ForceDirection(int direction) {
  eachBody([&](ModelSocket& body) { body.SetDirection(uint32_t(direction)); });
}

// --- the queue

void Character::onFrame() {
  if (glides) closeUp();
  if (taskQueue.empty()) return;
  const std::shared_ptr<CharacterTask> first = taskQueue.front();  // it may take itself off
  if (first->mayGoOn(*this)) first->frame(*this);
}

void Character::AddTask(std::shared_ptr<CharacterTask> task) {
  const std::shared_ptr<CharacterTask> now = taskQueue.empty() ? nullptr : taskQueue.front();
  const Meets met = now ? now->meets(*this, task->taskType) : Meets::Ends;
  if (met == Meets::Refused) return;
  taskQueue.push_back(std::move(task));
  if (met == Meets::Ends) OnNextTask();
}
void Character::AddBuffTask(std::shared_ptr<CharacterTask> task) { AddTask(std::move(task)); }

bool Character::OnNextTask() {
  SetAnimationSpeed(1);
  if (!taskQueue.empty()) {
    const std::shared_ptr<CharacterTask> next = taskQueue.front();
    StopIdling();
    return next->begin(*this);
  }
  StanbyDelay();
  if (IsHorse() && _ModelSocket->_Model) {
    const AnimationController& body = _ModelSocket->_Model->animator();
    const auto coming = body.next();
    const auto rests = [](const std::string& state) { return state == "HorseStand" || state == "HorseRun"; };
    if (!rests(body.current().name) && !(coming && rests(coming->name)))
      _ModelSocket->SetAnimationPlayed("HorseStand", 0);
  }
  if (!IdleRoutine.running()) IdleRoutine = start(Idle());
  return false;
}
void Character::finishTask() {
  myMovementstep = MovementStep::StandBy;
  taskQueue.pop_front();
  OnArrived(false);
  OnNextTask();
}
void Character::land() {
  taskQueue.pop_front();
  StanbyDelay();
  OnArrived(false);
  OnNextTask();
}

void Character::Move(Cell DestTile, Cell TargetTile, bool bFromServer) {
  StopHit();
  count(&Counts::queuedMoves, 1);
  if (bFromServer) SetServerPosition(DestTile);
  // The step in progress ends first: the new one begins where that one has brought him.
  const std::shared_ptr<CharacterTask> now = taskQueue.empty() ? nullptr : taskQueue.front();
  const Meets met = now ? now->meets(*this, TaskType::Move) : Meets::Ends;
  taskQueue.push_back(std::make_shared<StepTask>(object().position(), DestTile, TargetTile));
  if (met == Meets::Ends) OnNextTask();
}
void Character::PushMove(Cell DestTile) {
  StopHit();
  SetServerPosition(DestTile);
  ClearTask();
  counts_.queuedMoves = counts_.queuedAttacks = 0;
  taskQueue.push_back(std::make_shared<PushTask>(DestTile));
  OnNextTask();
}
void Character::Attack(const Blow& blow) {
  StopHit();
  count(&Counts::queuedAttacks, 1);
  AddTask(std::make_shared<BlowTask>(TaskType::Attack, blow));
}
void Character::Skill(const Blow& blow, SKILL_ANIMATION animation) {
  StopHit();
  count(&Counts::queuedAttacks, 1);
  AddTask(std::make_shared<BlowTask>(TaskType::UseSkill, blow, animation));
}
void Character::AttackDelay(float seconds) {
  if (plays(TaskType::Attack)) taskQueue.push_back(std::make_shared<AttackDelayTask>(seconds));
}
void Character::Stiffness() {
  if (isAlive()) AddTask(std::make_shared<StiffnessTask>());
}
void Character::StiffnessSkip() {
  while (plays(TaskType::Stiffness)) taskQueue.pop_front();
}
void Character::ClearTask() {
  while (!taskQueue.empty()) {
    const std::shared_ptr<CharacterTask> first = taskQueue.front();
    taskQueue.pop_front();
    first->dropped(*this);
  }
}
void Character::MoveFail(Cell tile) {
  if (!isAlive()) return;
  StopHit();
  eachBody([](ModelSocket& body) { body.SetRun(false); });
  StopMoveSound();
  pose("Stand", 0);
  ClearTask();
  SetServerPosition(tile);
  curtilexy = tile;
  StanbyDelay();
  ForceMove(CelltoWorld(tile));
  OnAlmostArrived();
  OnArrived(true);
  OnNextTask();
}

void Character::count(int Counts::*what, int more) {
  counts_.*what += more;
  if (GameMain::gameOption.b_MoveTest_On_Name) NameEdit();
}
void Character::ResetCount() {
  counts_ = {};
  count(&Counts::queuedAttacks, 0);
}
void Character::Pace::strike(double now) {
  constexpr double pause = 5;  // after which it is measured anew
  const double since = now - last;
  if (since > pause)
    *this = {.last = now};
  else
    last = now, between = float(since), sum += between, ++times;
}
std::string Character::measuredName() const {
  const Counts& n = counts_;
  return fmt::format(
      "{}/{}/{}/{}/{}/\n무브큐{}/어택큐:{}/태스크큐:{}/\n공격평균시간:{} /공격간격 {}/공격LiveSpeed{}/공격대기시간{}"
      "\n움직임 LiveSpeed{}/실제마지막속도:{}",
      GetName(), n.askedAttacks, n.toldAttacks, n.askedMoves, n.toldMoves, n.queuedMoves, n.queuedAttacks,
      taskQueue.size(), pace_.times > 0 ? pace_.sum / float(pace_.times) : 0, pace_.between, atkSpeed,
      normalAttackSpd / atkSpeed, liveSpeed, GetMovementSpeed());
}

void Character::SetPlayer(bool mine) {
  eachBody([mine](ModelSocket& body) { body.SetPlayer(mine); });
}
