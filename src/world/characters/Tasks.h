#pragma once
#include "world/characters/Character.h"

// A step to the next tile.
class StepTask : public CharacterTask {
 public:
  // Towards a tile that is farther away it goes one tile's length, straight.
  StepTask(Vec3 from, Cell to, Cell towards);
  bool begin(Character& who) override;
  bool mayGoOn(const Character& who) const override;
  void frame(Character& who) override;
  Meets meets(Character& who, TaskType newcomer) override;

 private:
  void ride(Character& who);
  void walk(Character& who);
  bool waitsOnce(Character& who) const;
  void arrive(Character& who);
  void near(Character& who, Vec3 place);
  Cell moveDest;
  Vec3 target, start;
  float rides = 0, rideTime = 0;  // seconds
  bool bAlmostArrived = false;
};

// Thrown back onto a tile.
class PushTask : public CharacterTask {
 public:
  explicit PushTask(Cell to) : CharacterTask(TaskType::Push), moveDest(to) {}
  bool begin(Character& who) override;
  void frame(Character& who) override;

 private:
  Cell moveDest;
  bool bAlmostArrived = false;
};

class StiffnessTask : public CharacterTask {
 public:
  StiffnessTask() : CharacterTask(TaskType::Stiffness) {}
  bool begin(Character& who) override;
  void frame(Character& who) override;
  Meets meets(Character& who, TaskType newcomer) override;
};

// A basic attack or a skill.
class BlowTask : public CharacterTask {
 public:
  BlowTask(TaskType type, Character::Blow blow, SKILL_ANIMATION animation = {})
      : CharacterTask(type), blow(std::move(blow)), animation(animation) {}
  bool begin(Character& who) override;
  bool mayGoOn(const Character& who) const override;
  Meets meets(Character& who, TaskType newcomer) override;

 private:
  Character::Blow blow;
  SKILL_ANIMATION animation;
};

class AttackDelayTask : public CharacterTask {
 public:
  explicit AttackDelayTask(float seconds) : CharacterTask(TaskType::AttackDelay), left(seconds) {}
  bool begin(Character& who) override;
  void frame(Character& who) override;

 private:
  float left;
};

// On a horse, or off it.
class RideTask : public CharacterTask {
 public:
  RideTask(int horse, int tablet) : CharacterTask(TaskType::Ride), horse(horse), tablet(tablet) {}
  bool begin(Character& who) override;
  void frame(Character& who) override;
  Meets meets(Character& who, TaskType newcomer) override;
  void dropped(Character& who) override;

 private:
  int horse, tablet;
  float left = 0, busyFor = 1;  // seconds; he counts as standing before it is over
};

// Anything that happens at once, in its turn.
class MomentTask : public CharacterTask {
 public:
  MomentTask(TaskType type, std::function<void(Character&)> what) : CharacterTask(type), what(std::move(what)) {}
  bool begin(Character& who) override;
  void dropped(Character& who) override {
    if (taskType != TaskType::Transform) return;
    who.setCurMovementStep(MovementStep::StandBy);  // while he acts he keeps his body
    what(who);
  }

 private:
  std::function<void(Character&)> what;
};
