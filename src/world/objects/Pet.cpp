#include "world/objects/Pet.h"

#include "core/GameOption.h"
#include "core/PlayData.h"
#include "core/Settings.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "world/characters/NpcKind.h"
#include "world/characters/Persona.h"
#include "world/effects/Effects.h"
#include "world/models/DisplaySettings.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

void Pet::Init(int index, Cell tile, bool flies, int itsSlot, CharacterType owner) {
  Index = index, slot = itsSlot, ParentCharacterType = owner;
  pace_ = 0;
  const float high = flies ? 1 : 0;
  BodyGO->setLocalPosition({0, high, 0});
  const auto* row = TextDataHolder::GetTextData_SinSuInfo().GetTextdata(index, 0);
  const bool known = row && size_t(slot) < row->strSinSu_Model.size();
  _ModelSocket->SetModel(MODEL_TYPE::PET, known ? row->strSinSu_Model[size_t(slot)] : "", false);
  if (_ModelSocket->_Model) _ModelSocket->_Model->flies = high;
  curTilexy = targetTilexy = tile;
  target_ = Clickable::CelltoWorld(tile);
  ForceMove(target_);
  rest();
}

void Pet::showSummon(bool comes) {
  if (PlayData::_IsSinsu) return;
  const auto* row = TextDataHolder::GetTextData_SinSuInfo().GetTextdata(Index, 0);
  const int grade = row ? row->iSinSu_Class : 0;
  constexpr const char* names[] = {"EFF_Pet_Superior_Summon", "EFF_Pet_Rare_Summon", "EFF_Pet_Hero_Summon",
                                   "EFF_Pet_Legend_Summon"};
  const char* name = !comes ? "EFF_Summon_Cancle" : grade >= 3 && grade <= 6 ? names[grade - 3] : "EFF_summon";
  if (comes) GameMain::SoundEffect("EFF_Sound_Summon", object().position());
  EffectEndEvent* const sign = GameMain::OutPoolEffect(nullptr, name, object().position());
  if (!sign) return;
  sign->object().setParent(&object());
  if (!comes) sign->SetPlaySpeed(2);  // it has to be over when the beast is gone
}
void Pet::CreatePet(bool fades) {
  if (fades) showSummon(true);
}
void Pet::DestroyPet(bool fades) {
  ParentCharacterType = CharacterType::Null;
  slot = -1;
  if (!fades || !activeInScene()) return go();
  showSummon(false);
  start(leave());
}
Routine Pet::leave() {
  constexpr float time = 0.4f;
  for (float passed = 0; passed < time; passed += Clock::frameTime()) {
    _ModelSocket->SetOpacity(1 - passed / time);
    co_await nextFrame;
  }
  go();
}
void Pet::go() {
  for (EffectEndEvent* sign : object().allBelow<EffectEndEvent>()) sign->giveBack();
  object().destroy();
}

void Pet::sendAll(const Clickable& owner, FieldId target) {
  if (const auto* who = dynamic_cast<const Persona*>(&owner))
    for (const Ref<Pet>& pet : who->list_myPet)
      if (pet) pet->Attack(target);
}
void Pet::Move(Cell tile, float speed) {
  _TargetID = 0;
  if (curTilexy == tile && targetTilexy != tile) curTilexy = targetTilexy;  // sent back: it walks back
  targetTilexy = tile;
  target_ = Clickable::CelltoWorld(tile);
  speed_ = speed;
  _ModelSocket->LookAt(target_);
  if (curTilexy != targetTilexy && keepsUp()) stopIdling();
}

bool Pet::keepsUp() const {
  if (!followed_) return true;
  const GameOption& option = GameMain::gameOption;
  const float room =
      option.finDistance_Pet_WithTarget + (state_ == enum_State::Move ? 0 : option.finDistance_Pet_WithTarget_Moving);
  return distance(object().position(), followed_->position()) > option.finDistance_Pet * room;
}
bool Pet::hasTarget() {
  const Clickable* target = _TargetID != 0 ? FieldObjectManage::find(_TargetID) : nullptr;
  const auto* npc = dynamic_cast<const NpcKind*>(target);
  const auto* row = npc ? npc->row() : nullptr;
  if (target && target->deadOrAlive != DeadOrAlive::DEAD &&
      (target->Equipable() || (row && row->IsFightAbleTarget(false))))
    return true;
  _TargetID = 0;
  return false;
}

void Pet::onFrame() {
  const bool wanted =
      ParentCharacterType != CharacterType::PC || !GameMain::settingsReceived || Setting::OtherPlayersSuho;
  if (_ModelSocket->_Model) _ModelSocket->_Model->object().setActive(wanted && isModelShown(MODEL_TYPE::PET));
  if (state_ == enum_State::Die) return;
  if (curTilexy == targetTilexy) return rest();
  Vec3 here = object().position();
  here.y = target_.y;
  const float left = distance(here, target_);
  const float pace = left > 1 ? std::min(1.0f, pace_ + 1.5f * Clock::frameTime()) : std::max(left, 0.1f);
  pace_ = pace;
  const float timing = PetInfo ? PetInfo->move_Timing : 1;
  const Vec3 next = moveTowards(here, target_, pace * speed_ * Clock::frameTime());
  const bool arrived = distance(next, target_) <= GameMain::gameOption.finDistance_Pet;
  if (arrived) curTilexy = targetTilexy;
  if (!keepsUp()) return rest();  // close enough to whom it follows
  ForceMove(arrived ? target_ : next);
  if (arrived) return rest();
  stopIdling();
  state_ = enum_State::Move;
  _ModelSocket->SetAnimationSpeed(std::max(0.7f, pace * speed_ * 0.25f) * timing);
  _ModelSocket->SetRun(true);
}

void Pet::rest() {
  _ModelSocket->SetRun(false);
  _ModelSocket->SetAnimationSpeed(1);
  if (hasTarget()) {
    state_ = enum_State::Attack;
    return;
  }
  state_ = enum_State::Idle;
  if (!idle_.running()) idle_ = start(Idle());
}
Routine Pet::Idle() {
  const float time = PetInfo ? PetInfo->IdleingTime : 1.5f;
  for (;;) {
    co_await seconds(Random::between(1.0f, 8.0f));
    _ModelSocket->AutoIdle();
    _ModelSocket->EffectOn(MODEL_EFFECT_TYPE::IDLE);
    co_await seconds(time);
    _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
    _ModelSocket->SetAnimation("Stand", 0.1f);
  }
}
void Pet::stopIdling() {
  if (!idle_.running()) return;
  idle_.stop();
  _ModelSocket->SetAnimation("Stand");
  _ModelSocket->EffectOff(MODEL_EFFECT_TYPE::IDLE);
}
void Pet::OnDie() {
  _TargetID = 0;
  stopIdling();
  _ModelSocket->SetRun(false);
  if (TextDataHolder::GetTextData_Define().isOn("SuhoDeadAnim")) state_ = enum_State::Die;
}
