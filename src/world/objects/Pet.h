#pragma once
#include "data/PlayerEnums.h"
#include "engine/base/OrderedMap.h"
#include "startup/definitions/CharacterManage.h"
#include "world/objects/Clickable.h"

// A beast that walks beside its owner. It stands on no tile, and the registry doesn't know it.
class Pet : public Component {
 public:
  enum class enum_State { Idle = 0, Move = 1, Attack = 2, Die = 3 };

  std::shared_ptr<const ::PetInfo> PetInfo;
  int Index = 0;  // of the beast
  int slot = -1;  // among its owner's
  CharacterType ParentCharacterType = CharacterType::Null;
  Cell targetTilexy, curTilexy;
  Ref<ModelSocket> _ModelSocket;
  Ref<SceneObject> BodyGO, centerPos;
  enum_State E_State() const { return state_; }

  void Init(int index, Cell tile, bool flies, int slot, CharacterType owner);
  void CreatePet(bool fades);
  void DestroyPet(bool fades);
  void Move(Cell tile, float speed);
  void Set_Attantion(SceneObject* followed) { followed_ = followed; }
  void Attack(FieldId target) { _TargetID = target; }
  static void sendAll(const Clickable& owner, FieldId target);  // at what he strikes; 0: they let go of it
  void OnDie();
  void ComputeCurrentHeight() { ForceMove(object().position()); }
  void onFrame() override;

 private:
  void ForceMove(Vec3 place) { object().setPosition(Clickable::ComputePosition(place)); }
  bool hasTarget();
  bool keepsUp() const;  // far enough from what it follows to go on
  void rest();
  void stopIdling();
  void showSummon(bool comes);
  void go();
  Routine Idle();
  Routine leave();
  enum_State state_{};
  FieldId _TargetID;
  Ref<SceneObject> followed_;
  float speed_ = 2.2f, pace_ = 0;
  Vec3 target_;
  RoutineHandle idle_;
};
