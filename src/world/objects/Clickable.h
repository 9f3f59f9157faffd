#pragma once
#include "data/PlayerEnums.h"
#include "engine/base/OrderedMap.h"
#include "engine/world/Collider.h"
#include "engine/world/TileMap.h"
#include "net/Unique.h"
#include "world/models/ModelSocket.h"

class EffectEndEvent;

enum class DeadOrAlive { ALIVE = 0, DEAD = 1, CREATING = 2 };

// Whatever stands on a tile of the map: players, monsters, people, what lies on the ground. The registry
// (FieldObjectManage) keeps it under the number that the server gave it. Tile (0, 0) means none.
class Clickable : public Component {
 public:
  FieldId unique;
  CharacterType myType = CharacterType::UNINIT;
  Cell finaltilexy;  // where it stands or goes
  FieldId ownerUnique;
  bool atkFirst = false;
  int tileSize = 0;  // it covers 2 * tileSize + 1 tiles each way
  int bodySize = 0;
  bool isOurSide = false, isCastleOutSide = false;  // the second counts on castle maps
  DeadOrAlive deadOrAlive{};
  Ref<ModelSocket> _ModelSocket;
  Ref<Collider> _CapsuleCollider;

  bool isMine() const { return myType == CharacterType::YOU; }
  bool isAlive() const { return deadOrAlive == DeadOrAlive::ALIVE; }
  bool Equipable() const { return myType == CharacterType::PC || isMine(); }

  virtual void InitLiveData();
  virtual SceneObject& GetObjChildEffect() { return object(); }
  virtual SceneObject& GetObjChildEffect(SKILL_EFFECT_POS) { return object(); }
  virtual std::string GetName() const { return {}; }
  virtual std::string GetAttSound(int anim, bool cri) const { return {}; }
  virtual void OnRemove();  // it leaves the field
  virtual void Init(Cell tile, FieldId fieldUnique, CharacterType type, DeadOrAlive state, uint32_t time,
                    bool clearEffects);
  virtual void ShowOutLine();
  virtual void HideOutLine();
  virtual void PoolAllEffects();
  virtual void ComputeCurrentHeight() { object().setPosition(ComputePosition(object().position())); }
  virtual bool DebuffCheck(int CleansLv) const { return false; }  // one that such a cleansing removes?
  virtual bool BuffCheck() const { return false; }

  // --- places; without a map all of them are 0
  static Vec3 CelltoWorld(Cell tile);
  static Cell WorldToCell(Vec3 place);
  static Vec3 ComputePosition(Vec3 place);  // on the ground
  Vec3 CelltoWorld_Center() const { return CelltoWorld(WorldToCell(object().position())); }
  void InitPosition(Cell tile) { object().setPosition(ComputePosition(CelltoWorld(tile))); }
  void ChangeOutlineColor() { _ModelSocket->ChangeOutlineColor(isOurSide); }

  // --- effects that belong to it, and end with it
  int LinkEffect(EffectEndEvent& effect, SKILL_EFFECT_POS pos);  // gives its key
  void PoolEffect(int key, std::string_view name, std::string_view from);
  bool hasEffect(int key) const { return liveEffectDic.contains(key); }
  // Takes one for itself, at its feet, middle or head; may be none. Unlinked ones stay where they began.
  EffectEndEvent* show(std::string_view effect, SKILL_EFFECT_POS pos = SKILL_EFFECT_POS::BOTTOM, bool linked = true);
  void sound(std::string_view clip, bool uiVolume = false);  // at its place

 protected:
  int effectKey = 0;
  OrderedMap<int, Ref<EffectEndEvent>> liveEffectDic;
};
