#include "world/characters/Tasks.h"

#include "core/GameOption.h"
#include "data/combat/TextData_AttackInfo.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "ui/hud/HudManage.h"
#include "world/characters/Persona.h"
#include "world/objects/FieldObjectManage.h"

using Meets = CharacterTask::Meets;

bool CharacterTask::mayGoOn(const Character& who) const { return !who.HasDebuff(e_StateModifiers::Freeze); }

// --- a step

StepTask::StepTask(Vec3 from, Cell to, Cell towards) : CharacterTask(TaskType::Move), moveDest(to) {
  const auto centre = [](Cell tile) {
    const Vec3 at = Clickable::CelltoWorld(tile);
    return Vec3{at.x, 0, at.z};
  };
  from.y = 0;
  target = towards == Cell{} || towards == to
               ? centre(to)
               : from + (centre(towards) - from).normalized() * GameMain::gameOption.TileSize;
}

bool StepTask::begin(Character& who) {
  who.waitsOnArrival = true;
  who.StopSkillMove();
  who._DelayStopCoutine.stop();
  const float speed = who.GetMovementSpeed();
  const auto* pc = dynamic_cast<const Persona*>(&who);
  const float runs = pc && pc->_fMoveSpeedPer < 100 ? 0 : 1;
  who.eachBody([&](ModelSocket& body) { body.SetRunType(runs), body.SetRun(true); });
  who.OnMove(who.curtilexy, speed);

  const Cell way{moveDest.x - who.curtilexy.x, moveDest.y - who.curtilexy.y};
  const int flags = (way.x > 0 ? 1 : way.x < 0 ? 2 : 0) | (way.y > 0 ? 4 : way.y < 0 ? 8 : 0);
  const Vec3 here = who.object().position();
  start = {here.x, 0, here.z};
  rides = 0;
  rideTime = speed > 0 ? distance(start, target) / (speed * 1.5f) : 0;
  who.eachBody([&](ModelSocket& body) { body.MoveDirection(flags, who.IsHorse() ? rideTime : 0.1f); });
  const bool player = who.Equipable();
  if (player) who.MoveSound();
  if (speed < (player ? 3.25f : 1.8f))
    who.SetWalkAnimationSpeed();
  else
    who.SetMoveAnimationSpeed();
  who.setCurMovementStep(MovementStep::Moving);
  return true;
}

bool StepTask::mayGoOn(const Character& who) const { return CharacterTask::mayGoOn(who) && who.IsCanMove() == 0; }

void StepTask::frame(Character& who) {
  if (who.stiffFor > 0) {  // a hit holds the step back
    who.stiffFor -= Clock::frameTime();
    who.eachBody([&](ModelSocket& body) { body.SetRun(who.stiffFor <= 0 || who.glides); });
    return;
  }
  if (who.IsHorse())
    ride(who);
  else
    walk(who);
}

// The last step of others stays open for one frame: they go on without a stop when another one comes.
bool StepTask::waitsOnce(Character& who) const {
  return std::exchange(who.waitsOnArrival, false) && who.taskQueue.size() == 1 && !who.isMine();
}
void StepTask::near(Character& who, Vec3 place) {
  if (distance(place, target) < GameMain::gameOption.almostArrivedDistance && !std::exchange(bAlmostArrived, true))
    who.OnAlmostArrived();
}

// On horseback the way bends towards where the rider faces.
void StepTask::ride(Character& who) {
  rides += Clock::frameTime();
  if (rides >= rideTime) {
    who.ForceMove(target);
    if (!waitsOnce(who)) arrive(who);
    return;
  }
  const Vec3 ahead = who._ModelSocket->object().forward(), way = (target - start).normalized(), right{way.z, 0, -way.x};
  const float bend = dot(ahead, way) < 0 ? 1 : std::abs(dot(ahead, right)), part = rides / rideTime;
  const Vec3 place = lerp(lerp(start, start + ahead * bend, part), target, part);
  who.ForceMove(place);
  near(who, {place.x, 0, place.z});
}

void StepTask::walk(Character& who) {
  const GameOption& option = GameMain::gameOption;
  const double time = option.b_MoveTest_FixedUpdateDelta ? Clock::fixedStep() : Clock::frameTime();
  const Vec3 here = who.object().position();
  const Vec3 place = moveTowards({here.x, 0, here.z}, target, who.GetMovementSpeed() * option.TileSize * float(time));
  if (distance(place, target) >= option.finDistance) {
    near(who, place);
    who.ForceMove(place);
  } else if (waitsOnce(who)) {
    who.ForceMove(place);
  } else {
    const Vec3 to = target;
    arrive(who);
    who.ForceMove(to);  // the next step began from where he was
  }
}

void StepTask::arrive(Character& who) {
  who.curtilexy = moveDest;
  who.taskQueue.pop_front();
  who.count(&Character::Counts::queuedMoves, -1);
  who.StanbyDelay();
  if (!who.plays(TaskType::Move)) {
    who.MoveEffectPool();
    if (!who.taskQueue.empty()) {
      who.eachBody([](ModelSocket& body) { body.SetRun(false); });
      who.StopMoveSound();
    } else if (who.Equipable()) {
      who._DelayStopCoutine = who.start(who.DelayStopCoutine());
    } else {
      who.eachBody([](ModelSocket& body) { body.SetRunType(0); });
      who.DelayStop();
    }
  }
  who.OnNextTask();
  who.OnArrived(false);
}

Meets StepTask::meets(Character& who, TaskType newcomer) {
  if (newcomer != TaskType::Move) return Meets::Waits;
  who.curtilexy = moveDest;  // this one is done at once: only the newest step is played
  who.taskQueue.pop_front();
  who.count(&Character::Counts::queuedMoves, -1);
  who.StanbyDelay();
  who.glideTo(target);
  who.OnAlmostArrived();
  who.OnArrived(false);
  return Meets::Ends;
}

// --- thrown back: each second it closes seven times what is left

bool PushTask::begin(Character& who) {
  who.StopSkillMove();
  who.DelayStop();
  who.setCurMovementStep(MovementStep::Pushing);
  return true;
}
void PushTask::frame(Character& who) {
  Vec3 here = who.object().position(), to = Clickable::CelltoWorld(moveDest);
  here.y = to.y = 0;
  here = moveTowards(here, to, distance(here, to) * 7 * Clock::frameTime());
  const float left = distance(here, to);
  if (left < GameMain::gameOption.finDistance) {
    who.curtilexy = moveDest;
    who.land();
    return who.ForceMove(to);
  }
  if (left < GameMain::gameOption.almostArrivedDistance && !std::exchange(bAlmostArrived, true)) who.OnAlmostArrived();
  who.ForceMove(here);
}

// --- stiff after a hit

bool StiffnessTask::begin(Character& who) {
  who.setCurMovementStep(MovementStep::Stiffen);
  if (who.taskQueue.size() > 1) {
    who.StiffnessSkip();
    return who.OnNextTask();
  }
  who.stiffFor = 0.5f;
  HudManage::SetStiffness(who.topPos->position() + Vec3{0.7f, -0.5f, 0});
  if (who.isAlive()) who.pose("Hit", 0.1f);
  return true;
}
void StiffnessTask::frame(Character& who) {
  who.stiffFor -= Clock::frameTime();
  if (who.stiffFor <= 0) who.finishTask();
}
Meets StiffnessTask::meets(Character& who, TaskType newcomer) {
  if (newcomer == TaskType::Stiffness) return Meets::Refused;
  if (newcomer != TaskType::Move && newcomer != TaskType::Attack && newcomer != TaskType::UseSkill) return Meets::Waits;
  who.stiffFor = 0;
  who.taskQueue.pop_front();
  return Meets::Ends;
}

// --- a blow; its routine ends it

bool BlowTask::begin(Character& who) {
  who.StopAttackCoroutine();
  const Clickable* const target = FieldObjectManage::find(blow.target);
  const Cell at = target ? target->finaltilexy : blow.tile;
  if (taskType == TaskType::Attack || at != who.finaltilexy) who.LookAt(Clickable::CelltoWorld(at));
  who.setCurMovementStep(MovementStep::Acting);

  static constexpr std::pair<const char*, MODEL_EFFECT_TYPE> acts[] = {{"Skill1", MODEL_EFFECT_TYPE::SKILL1},
                                                                       {"Skill2", MODEL_EFFECT_TYPE::SKILL2},
                                                                       {"Attack1", MODEL_EFFECT_TYPE::ATTACK1},
                                                                       {"Attack2", MODEL_EFFECT_TYPE::ATTACK2}};
  size_t act = size_t(animation) < std::size(acts) ? size_t(animation) : 0;
  if (taskType == TaskType::Attack) act = blow.info && blow.info->_iAttack_Index > 1'000'000'000 ? 3 : 2;
  who._AttackRoutine = who.start(who.AttackCo(acts[act].first, acts[act].second, blow));
  return true;
}
bool BlowTask::mayGoOn(const Character& who) const { return CharacterTask::mayGoOn(who) && who.IsCanAttack() == 0; }
Meets BlowTask::meets(Character&, TaskType newcomer) {
  return newcomer == TaskType::Stiffness ? Meets::Refused : Meets::Waits;
}

bool AttackDelayTask::begin(Character& who) {
  who.setCurMovementStep(MovementStep::Acting);
  return true;
}
void AttackDelayTask::frame(Character& who) {
  left -= Clock::frameTime();
  if (left <= 0) who.finishTask();
}

// --- mounting

bool RideTask::begin(Character& who) {
  who.setCurMovementStep(MovementStep::StandBy);
  if (!who.isAlive()) return true;  // the next frame ends it
  const int before = who._HorseIndex;
  who.SetRide(horse, 0);
  const auto& tablets = TextDataHolder::GetTextData_MapaeInfo();
  const auto* row = tablets.find(tablet);
  busyFor = row ? float(row->iRide_DelayTime) / 1000 : 1;
  if (const auto* look = row ? tablets.m_dicTextData_MapaeInfo_For_ModelName.find(who.horseModelName) : nullptr)
    who.show(who.IsHorse() ? look->strRideEffName : look->strGetOffEffName);
  if (!who.IsHorse()) {
    who.taskQueue.pop_front();
    who.OnNextTask();
    if (horse != before) who.sound("Sound_Riding_GetOff");
    return true;
  }
  left = 2;
  who.setCurMovementStep(MovementStep::Acting);
  const auto startType = float(Random::below(2));
  who.eachBody([&](ModelSocket& body) { body.SetStartType(startType), body.SetAnimationPlayed("HorseStart", 0.28f); });
  who.sound("Sound_Riding_Start");
  return true;
}
void RideTask::frame(Character& who) {
  left -= Clock::frameTime();
  if (left <= 0)
    who.finishTask();
  else if (left <= 2 - busyFor)
    who.myMovementstep = MovementStep::StandBy;
}
Meets RideTask::meets(Character& who, TaskType newcomer) {
  if (newcomer == TaskType::Stiffness) return Meets::Refused;
  if (newcomer != TaskType::Move) return Meets::Waits;
  who.taskQueue.pop_front();
  who.eachBody([](ModelSocket& body) { body.SetAnimation("HorseRun", 0.2f); });
  return Meets::Ends;
}
void RideTask::dropped(Character& who) {
  who.setCurMovementStep(MovementStep::StandBy);
  if (who.isAlive()) who.show(horse != 0 ? "EFF_Horse_Ride_02" : "EFF_Horse_Ride_GetOff_02");
  who.SetRide(horse, 0);
}

bool MomentTask::begin(Character& who) {
  if (taskType == TaskType::Transform) who.setCurMovementStep(MovementStep::StandBy);
  what(who);
  if (!who.taskQueue.empty() && who.taskQueue.front().get() == this) who.taskQueue.pop_front();
  return who.OnNextTask();
}
