#pragma once
#include "engine/base/Listeners.h"
#include "engine/base/State.h"
#include "world/objects/Clickable.h"
#include "world/objects/OccupiedManage.h"

class Character;
class FieldItem;
class NPC;
class PC;
class Pet;

// All that stands on the field, the player's own character among it, by the number that the server gave it.
namespace FieldObjectManage {
extern State<OrderedMap<FieldId, Ref<Clickable>>> liveFieldDic;
extern State<Ref<PC>> myPC;  // made once, kept over all maps
extern State<OccupiedManage> _OccupiedManage;

PC* GetMyPC();  // none before the character has come; says so in the log
Clickable* myself();
template <class T = Clickable>
T* me() {  // as much of him as the asker knows: a Character, a Persona
  return dynamic_cast<T*>(myself());
}
bool isMe(FieldId unique);
Clickable* find(FieldId unique);  // none: it isn't there
template <class T>
T* as(FieldId unique) {  // none: not there, or of another kind
  return dynamic_cast<T*>(find(unique));
}
// Walks a copy: what is done with one may remove others.
template <class T = Clickable, class Use>
void each(Use use) {
  std::vector<Ref<Clickable>> all;
  for (const auto& [unique, one] : liveFieldDic) all.push_back(one);
  for (const Ref<Clickable>& one : all)
    if (T* of = dynamic_cast<T*>(one.get())) use(*of);
}

// Panels that show who is around join these when they are created.
extern Listeners<Clickable> came, changed, died;
extern Listeners<FieldId> left;
extern Listeners<Clickable> entered;  // the player's own character stands on a map

void add(Clickable& one);  // under its unique
void RemoveFieldObject(FieldId unique);
void FOVProcess();  // who is out of sight goes
bool CheckIsometricFOV(int size, Cell centre, Cell tile);
void RefreshOccupiedBlocks();
void ComputeHeightAllFieldObject();
void MoveFailPC(FieldId unique, Cell tile, int result);

// --- who fights the player
extern State<OrderedMap<FieldId, float>> dic_Attacker;     // until this game time
extern State<OrderedMap<FieldId, float>> dic_SelfDefense;  // against whom he may defend himself, until this real time
void AttackerSet(bool add, FieldId unique);
void SetAttackerList(FieldId unique);

// --- the list of those nearby, nearest first; the target search fills it
extern State<std::vector<Ref<Clickable>>> list_Research;
extern State<std::vector<float>> list_ReserchDistance;
void Reserch_DistanceCheck();
extern Listeners<bool> searched;  // the list is new; true: the player asked for it

void SetVolume();  // of all who make sounds, after the settings changed
float GetVolumeByCharacterType(CharacterType type);
void SetVillain(FieldId unique, bool on);
void CreateModelAfterimage(const ModelSocket& socket);
void PCMunpaIconUpdate();
void PCPartyIconUpdate();
void showSummons(PC& owner, int beast);  // its models, one for each slot

// --- bare objects, with their anchors, sockets and plates
PC& makePC();
NPC& makeNPC();
FieldItem& makeItem();
Pet& makePet();
}  // namespace FieldObjectManage
