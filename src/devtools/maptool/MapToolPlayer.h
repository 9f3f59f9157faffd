#pragma once
#include <deque>
#include <functional>

#include "devtools/scenes/Stage.h"
#include "engine/world/TileMap.h"
#include "world/models/ModelSocket.h"

class EffectEndEvent;

enum class TASK_TYPE { NONE = 0, MOVE = 1, RIDE = 3 };

// Walks and rides over the tool's map, one tile after the other; with nothing to do he idles.
class MapToolPlayer : public Component {
 public:
  std::function<bool(Cell)> mayStand;
  std::function<bool()> InputProcess;  // asks for a further step; true: he was sent on
  float _MoveAnimationSpeed = 1.7f, _AnimationSpeed = 1;

  void onAttached() override;
  void onStarted() override { OnNextTask(); }
  void Initialize(const devtools::Figure& figure);
  void SetPosisiton(Cell Position);
  Cell CurrentTilePos() const { return _CurrentTile; }  // he may still be on his way there
  bool IsMove() const { return _CurrentTask == TASK_TYPE::NONE; }

  void PlayerMove(Cell dest) { order({TASK_TYPE::MOVE, dest}); }
  void ToolRide() { order({TASK_TYPE::RIDE, {}}); }  // mounts or dismounts, in its turn
  void ClickRun();                                   // runs or walks
  bool rides() const { return _bHorse; }

 private:
  struct ToolCharacterTask {
    TASK_TYPE type{};
    Cell dest;
  };
  void order(ToolCharacterTask task);
  void OnNextTask();
  void ChangeTask(TASK_TYPE Task);
  void SetHorse(bool rides);
  float TaskPlaySpeed() const { return _TaskQueue.size() > 1 ? 4 : 1; }  // he has to catch up
  Routine step(Cell to, float duration);
  Routine idle();

  Ref<ModelSocket> _ModelSocket;
  Ref<EffectEndEvent> _Moveeffect;  // the dust of his steps
  Cell _CurrentTile;
  std::deque<ToolCharacterTask> _TaskQueue;
  TASK_TYPE _CurrentTask{};
  RoutineHandle _TaskCoroutine;
  bool _bHorse = false, _isRunning = false;
};
