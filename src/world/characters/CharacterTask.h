#pragma once
#include "engine/world/TileMap.h"
#include "engine/base/Math.h"

class Character;

enum class TaskType {
  none = 0,
  Move = 1,
  Run = 2,
  Push = 3,
  Stiffness = 4,
  Die = 5,
  Revive = 6,
  GetOnHorse = 7,
  GetOffHorse = 8,
  Attack = 9,
  UseSkill = 10,
  Ride = 11,
  BuffAppear = 12,
  Transform = 13,
  AttackDelay = 14
};

// Something that a character does visibly. They wait in its queue; the first one is being played. Each kind answers for
// itself, the queue knows none of them.
class CharacterTask {
 public:
  explicit CharacterTask(TaskType type) : taskType(type) {}
  virtual ~CharacterTask() = default;
  const TaskType taskType;

  // It has come to the head. It may take itself off the queue and start the next one. True: something plays.
  virtual bool begin(Character& who) = 0;
  virtual bool mayGoOn(const Character& who) const;  // states can hold it, and its time with it
  virtual void frame(Character& who) {}

  // Another one comes in behind it while it is played.
  enum class Meets { Waits, Refused, Ends };  // ends: it has wound itself up and left the queue
  virtual Meets meets(Character& who, TaskType newcomer) { return Meets::Waits; }
  virtual void dropped(Character& who) {}  // the queue is emptied: what must happen all the same
};
