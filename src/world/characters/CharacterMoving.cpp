// How he looks and sounds while he walks, stands and rides.
#include "core/GameOption.h"
#include "data/growth/TextData_MapaeCollectionInfo.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "core/Growth.h"
#include "core/PlayerState.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "world/characters/PC.h"
#include "world/characters/Tasks.h"
#include "world/look/FlagLook.h"
#include "world/objects/FieldObjectManage.h"
#include "world/objects/Pet.h"
#include "world/sound/SoundEffectPool.h"

void Character::pose(std::string_view name, float crossTime) {
  if (IsHorse())
    eachBody([&](ModelSocket& body) { body.SetAnimation("Horse" + std::string(name), crossTime); });
  else
    _ModelSocket->SetAnimation(name, crossTime);
}

void Character::SetAnimationSpeed(float speed) {
  askedAnimationSpeed = speed;
  eachBody([&](ModelSocket& body) { body.SetAnimationSpeed(speed * slowed); });
}

void Character::MoveSound() {
  const float volume = FieldObjectManage::GetVolumeByCharacterType(myType) * nearness(object().position());
  if (volume <= 0) return StopMoveSound();
  _AudioSource->setVolume(volume);
  if (_AudioSource->playing()) return;
  const Clip clip = Sounds::clip(IsHorse() ? "Sound_Riding_Run" : "Sound_PC_Run");
  if (clip->missing || stageSilences(clip->name)) return;
  _AudioSource->setClip(clip);
  _AudioSource->setLoop(true);
  _AudioSource->play();
}
void Character::StopMoveSound() const { _AudioSource->stop(); }

void Character::DelayStop() {
  eachBody([](ModelSocket& body) { body.SetRun(false); });
  StopMoveSound();
}
Routine Character::DelayStopCoutine() {
  constexpr float time = 0.07f;  // from running to standing
  for (float passed = 0; passed < time; passed += Clock::frameTime()) {
    eachBody([&](ModelSocket& body) {
      if (body._Model) body.SetRunType(std::min(body._Model->runType, 1 - passed / time));  // who walks doesn't run
    });
    co_await nextFrame;
  }
  eachBody([](ModelSocket& body) { body.SetRunType(0); });
  DelayStop();
}

// --- with nothing to do

Routine Character::Idle() {
  co_await seconds(Random::between(2.5f, 4.0f));
  if (!isAlive()) co_return;
  OnIdle();
  idles = true;
  const float variant = float(Random::below(3)) / 2;
  eachBody([&](ModelSocket& body) { body.SetIdleType(variant); });
  _ModelSocket->EffectOn(MODEL_EFFECT_TYPE::IDLE);
  pose("Idle", 0.1f);
  co_await seconds(1.5);
  idles = false;
  IdleRoutine.reset();  // the next one may start in here
  _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
  pose("Stand", 0.1f);
  OnNextTask();
}
void Character::StopIdle() {
  if (!IdleRoutine.running()) return;
  if (std::exchange(idles, false)) pose("Stand", 0);
  _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
  IdleRoutine.stop();
}
void Character::StopIdling() {
  Pet::sendAll(*this, 0);
  if (!IdleRoutine.running()) return;
  StopIdle();
  OnIdleFinished();
  if (taskQueue.empty()) IdleRoutine = start(Idle());  // he was disturbed, and stands on
}

// --- a dash, beside the queue

void Character::SkillMove(Cell tile) {
  StopSkillMove();
  // Steps from before it would lead him back. The one that he takes ends when he lands.
  const std::shared_ptr<CharacterTask> now = taskQueue.empty() ? nullptr : taskQueue.front();
  std::erase_if(taskQueue, [&](const auto& task) { return task->taskType == TaskType::Move && task != now; });
  SetServerPosition(tile);
  _SkillMoveCoroutine = start(SkillMoveCoroutine(tile));
}
Routine Character::SkillMoveCoroutine(Cell tile) {
  const Vec3 from = object().position(), to = CelltoWorld(tile);
  co_await seconds(0.3);
  FieldObjectManage::CreateModelAfterimage(*_ModelSocket);
  constexpr float time = 0.1f;
  for (float passed = 0; passed < time; passed += Clock::frameTime()) {
    ForceMove(lerp(from, to, passed / time));
    co_await nextFrame;
  }
  curtilexy = tile;
  ForceMove(to);
  if (!plays(TaskType::Move) && !plays(TaskType::Push)) co_return;
  DelayStop();
  land();
}
void Character::StopSkillMove() { _SkillMoveCoroutine.stop(); }

// --- horse and flag

void Character::SetHorse(int Horseindex, int pcHorseIdx, int ridedHordeIndex, int) {
  GetHorseModel(pcHorseIdx);
  taskQueue.push_back(std::make_shared<RideTask>(Horseindex, ridedHordeIndex));
  if (taskQueue.size() == 1) OnNextTask();
}

void Character::GetHorseModel(int pcHorseIdx) {
  const auto* pc = dynamic_cast<PC*>(this);
  if (!pc) return;
  int shown = pcHorseIdx;
  if (isMine()) {
    const auto& looks = TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo;
    if (shown == 0 || !looks.contains(shown)) shown = looks.contains(GameMain::imapae_Skin) ? GameMain::imapae_Skin : 0;
    if (shown == 0) shown = TextData_MapaeInfo::ridden();
    if (shown == 0) Log::error("말을 탔는데 말 외형 인덱스가 없다...?");
  } else if (shown == 0) {
    shown = pc->horseSkinIndex;
  }
  const auto* row = TextDataHolder::GetTextData_MapaeInfo().find(shown);
  horseModelName = row ? row->strMapae_Model : "";
  if (isMine()) GameMain::horseModelName = horseModelName;
}

void Character::SetRide(int Horseindex, int horseSkinIdx) {
  _HorseIndex = Horseindex;
  const bool rides = IsHorse();
  bodyTr->setLocalPosition({});
  bodyTr2->setLocalPosition({0, rides ? 1.0f : 0.0f, 0});
  const float feet = rides ? 1.7f : 1;
  bottomPos->localScale = {feet, feet, feet};
  if (rides && !_HorseModelSocket) return;
  if (rides && (horseSkinIdx != 0 || horseModelName.empty())) GetHorseModel(horseSkinIdx);
  if (const Ref<Model> body = _ModelSocket->_Model) {
    body->horse = rides ? horseModelName : "";
    body->object().setLocalPosition({0, rides ? -1.0f : 0, 0});  // his drawing begins with the horse, on the ground
  }
  _ModelSocket->SetRide(rides);
  if (_HorseModelSocket) {
    _HorseModelSocket->Release();
    if (rides) {
      _HorseModelSocket->SetModel(MODEL_TYPE::HORSE, horseModelName, false);
      _HorseModelSocket->object().setRotation(_ModelSocket->object().rotation());
      _HorseModelSocket->SetRunType(1);
      if (_HorseModelSocket->_Model) _HorseModelSocket->_Model->object().hide();  // the rider's drawing has it
    }
  }
  FlagAppear();
}

void Character::FlagAppear() {
  const auto* pc = dynamic_cast<PC*>(this);
  if (!pc || !_FlagModelSocket) return;
  if (IsHorse() && pc->isFlagOn)
    FlagModelSet();
  else
    _FlagModelSocket->Release();
}
void Character::FlagModelSet() {
  auto* pc = dynamic_cast<PC*>(this);
  if (!pc || !_FlagModelSocket) return;
  _FlagModelSocket->Release();
  const int chosen = isMine() ? int(GameMain::imapae_Skin) : pc->horseSkinIndex;
  const int index = isMine() && chosen == 0 ? TextData_MapaeInfo::ridden() : chosen;
  const TextData_MapaeInfo& tablets = TextDataHolder::GetTextData_MapaeInfo();
  const auto* levels = tablets.m_dicTextData_MapaeInfo.find(index);
  const _TextData_MapaeInfo* row = levels ? levels->find(5) : nullptr;
  if (!row) row = tablets.find(index);
  if (!row) return;
  const int rank = row->iMapae_Rank;
  const char* size = rank == 3 || rank == 4 ? "M" : rank == 5 || rank == 6 ? "L" : "S";
  _FlagModelSocket->SetModel(MODEL_TYPE::FLAG, std::string("Ride_HorseFlag_") + size, false);
  _FlagModelSocket->SetPlayer(isMine());
  _FlagModelSocket->object().setRotation(_ModelSocket->object().rotation());
  if (!_FlagModelSocket->_Model) return;
  _FlagModelSocket->_Model->object().setLocalPosition({0, 0, -FlagLook::behindSaddle});
  pc->markFlag();
}
