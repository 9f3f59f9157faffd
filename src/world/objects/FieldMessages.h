#pragma once
#include "engine/world/TileMap.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "world/objects/Clickable.h"

struct SP_MUNPA_SYMBOL_APPEAR;
struct SP_Munpa_Appear;
class NPC;
class PC;

// What the server tells of those on the field, and what is asked of it about them.
namespace NetworkProcess {
// --- checks; a line in the log for those that aren't there
bool CheckFieldUnique(FieldId unique);
bool CheckMyUnique(FieldId unique);
bool CheckTile(FieldId unique, Cell tile);  // does the map have it?
Cell tileOf(uint32_t position);             // of a message

// --- who comes (Appearing.cpp)
void ReceiveMyAppear(const SP_MyAppear& me);
void ReceiveAppear(const SP_Appear& who);
void ReceiveNPCAppear(const SP_NPCAppear& npc);
void ReceiveNPCChange(const SP_NPC_CHANGE& npc);
void ReceiveSelfDefenceAppear(const SP_Self_Defence_Appear& who);
void ReceiveUpdateAppear(const SP_UPDATE_APPEAR&);
void ReceiveMunpaAppear(const SP_Munpa_Appear& guild);
void ReceiveMunpaSymbolAppear(const SP_MUNPA_SYMBOL_APPEAR& news);

// --- what lies on the ground (DroppedItems.cpp)
void ReceiveFieldItemAppear(const SP_FieldItem_Appear& item);
void ReceiveFieldItemCreate(const SP_FieldItem_Create& item);
void ReceiveFieldItemDisappear(const SP_FieldItem_DisAppear& item);
void SendFieldItemPickup(FieldId unique);
void ReceiveFieldItemPickup(const SP_FieldItem_Pickup& result);
void ReceiveFieldOwner(const SP_Field_Owner& owner);

// --- who goes (Leaving.cpp)
extern State<float> fDieTime;  // real time of the player's last death
void ReceiveDisappear(const SP_DisAppear& who);
void Disappearf(FieldId unique, int detail, bool Byforced);
void ReceiveDie(const SP_Die& death);

// --- who moves (Moving.cpp)
void SendMove(Cell dest, Cell goal);
void ReceiveMove(const SP_Move& move);
void ReceiveNPCMove(const SP_NPCMove& move);
void moveTypeChange(FieldId unique, int type, int skill, int skillLevel);  // -1: walks
void SendMoveTypeChange(int type);
void SendRide(int type);  // 1 mounts, 0 dismounts
void ReceiveMyRide(const SP_MyRide& ride);
void ReceiveRide(const SP_Ride& ride);
void Ridef(FieldId unique, int type, int horseSkinIndex, int ridedHorseIndex, bool horseFlag);
void ReceiveHorseFlagAvailable(const SP_HORSE_FLAG& flag);
void ReceiveHorseFlagAppear(const SP_HORSE_FLAG_APPEAR& flag);

// --- how they are (LiveValues.cpp)
void SendRequestNPCHP(FieldId unique);
void ReceiveUpdateMyHP_MP_PC(const SP_UpdateMyHP_MP_PC& values);
void ReceiveUpdateHP_MP_NPC(const SP_UpdateHP_MP_NPC& values);
void ReceiveDebuffUpdateHP(const SP_Debuff_UpdateHP& values);
void ReceiveShield(const SP_SHEILD_SET& shield);
void ReceiveMoveSpeed(const SP_MoveSpeed& speed);
void ReceiveAttackSpeed(const SP_AttackSpeed& speed);
void ReceiveStiffness(const SP_STIFFNESS& who);
void SetHPMP(FieldId unique, int64_t hp, int64_t mp);
}  // namespace NetworkProcess
namespace NetworkMain {
void SendHorseFlagAvailable(int type);
}
