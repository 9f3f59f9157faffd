// The beasts that walk beside him.
#include "core/GameOption.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "world/characters/PC.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"
#include "world/objects/Pet.h"

void PC::SetSummonSinSu_New(int sid, int skinindex, int slot, SinsuType type) {
  const auto& beasts = TextDataHolder::GetTextData_SinSuInfo();
  if (sid != 0 && !beasts.GetTextdata(sid, 0)) return;
  if (type == SinsuType::NoneShowType) {
    if (size_t(slot) < Arr_summonSinSu_NoneShow.size()) Arr_summonSinSu_NoneShow[size_t(slot)].iSinSuID = sid;
    return;
  }
  if (size_t(slot) >= Arr_summonSinSu.size()) return;
  std::erase_if(list_myPet, [](const Ref<Pet>& pet) { return !pet; });  // those that went with their map
  const auto before =
      std::find_if(list_myPet.begin(), list_myPet.end(), [&](const Ref<Pet>& pet) { return pet->slot == slot; });
  if (before != list_myPet.end()) {
    const Ref<Pet> gone = *before;
    list_myPet.erase(before);
    gone->DestroyPet(true);
  }
  if (sid == 0) return;
  Arr_summonSinSu[size_t(slot)].iSinSuID = sid;
  const int shown = skinindex >= 1 ? skinindex : sid;
  const auto info = GameMain::petManage.GetPetInfo(shown, isMine() ? Whose::Mine : Whose::Others);
  if (!info) return Log::error("Unknown Pet index : {}", shown);
  const std::vector<Cell> around = GameMain::ComputeAroundTile(3, finaltilexy, true);
  Pet& pet = FieldObjectManage::makePet();
  pet.PetInfo = info;
  pet.centerPos->setLocalPosition(info->centerPos);
  pet.Init(shown, size_t(slot) < around.size() ? around[size_t(slot)] : finaltilexy, info->IsFlying, slot, myType);
  list_myPet.push_back(pet);
  if (deadOrAlive == DeadOrAlive::DEAD) pet.OnDie();
  pet.CreatePet(true);
  std::stable_sort(list_myPet.begin(), list_myPet.end(),
                   [](const Ref<Pet>& a, const Ref<Pet>& b) { return a->slot < b->slot; });
}
void PC::ClearSetSummonSinSu() {
  for (int slot = 0; slot < 3; ++slot) SetSummonSinSu_New(0, 0, slot, SinsuType::ShowType);
}

void PC::ShowSinsuAppear() {
  if (!showSinsu) FieldObjectManage::showSummons(*this, Arr_summonSinSu[0].iSinSuID);
}
void PC::PetRemove() {
  petGathering.stop();
  for (const Ref<Pet>& pet : std::exchange(list_myPet, {}))
    if (pet) pet->DestroyPet(false);
  for (SinSu_SummonInfo& slot : Arr_summonSinSu) slot.Init();
  for (SinSu_SummonInfo& slot : Arr_summonSinSu_NoneShow) slot.Init();
}

void PC::PetMoveMyAround(bool bInit) {
  cancelCalls("PetMoveMyAroundNoInit");
  if (!IsStandby()) return;
  petGathering.stop();
  if (!list_myPet.empty()) petGathering = start(gatherPets(bInit));
}
// Those that stand near stay; the others go to free tiles around him.
Routine PC::gatherPets(bool bInit) {
  co_await nextFrame;
  std::vector<Cell> ring = GameMain::GetAroundTile(1, finaltilexy, true, true);
  std::vector<Ref<Pet>> away;
  for (const Ref<Pet>& pet : list_myPet) {
    if (!pet) continue;
    const Cell at = pet->targetTilexy;
    const int steps = std::abs(finaltilexy.x - at.x) + std::abs(finaltilexy.y - at.y);
    pet->Set_Attantion(nullptr);
    if (!bInit && steps > 0 && steps <= 2)
      std::erase(ring, at);
    else
      away.push_back(pet);
  }
  for (const Ref<Pet>& pet : away) {
    Cell to = finaltilexy;
    if (!ring.empty()) {
      const auto chosen = ring.begin() + Random::below(int(ring.size()));
      to = *chosen;
      ring.erase(chosen);
    }
    if (!bInit) pet->Move(to, GetMovementSpeed());
    if (deadOrAlive == DeadOrAlive::DEAD) pet->OnDie();
  }
  this->trail.clear();
}
