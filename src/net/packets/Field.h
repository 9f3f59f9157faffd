/*
 * Packets that keep a picture of the map up to date, tied together by FieldId. An appear packet
 * introduces an id with its description and position, later ones carry the id and just what
 * changed, and a disappear packet ends it. A handler therefore needs the record made on appearing
 * before the later packets mean anything. Several packets about the player's own character, such
 * as SP_MyAppear and SP_UpdateMyHP_MP_PC, have no id field among their members. A position is a
 * single uint32_t, to be copied whole.
 */
#pragma once
// Who and what stands, walks, dies and lies about on the map.
#include "net/packets/Shared.h"

struct CP_Die : Packet<PROTOCOL::CM_DIE> {
  int32_t iItemValue = 0;
};

struct SP_Die : Packet<PROTOCOL::SM_DIE> {
  FieldId dwFieldUnique_kill;
  FieldId dwFieldUnique_die;
  uint32_t _ui32AttackType = 0;
  uint32_t _ui32AttackIndex = 0;
  uint32_t _ui32AttackAttackDetail = 0;
};

struct CP_Move : Packet<PROTOCOL::CM_MOVE> {
  uint32_t _position = 0;
  uint32_t _TargetPoition = 0;
};

// Holds both the present position and the target, as CP_Move does, and adds the id, a 64-bit time
// and a result. Keep serverTm in 64 bits; a narrower copy would wrap.
struct SP_Move : Packet<PROTOCOL::SM_MOVE> {
  FieldId dwFieldUnique;
  uint64_t serverTm = 0;
  uint32_t _poition = 0;
  int32_t _result = 0;
  uint32_t _TargetPoition = 0;
  int32_t _i32Type = 0;
};

struct SP_Appear : Packet<PROTOCOL::SM_APPEAR> {
  FieldId dwFieldUnique;
  PC_Info_New _PC_Info;
  uint32_t _position = 0;
  uint32_t _detail = 0;
  uint32_t _detail2 = 0;
  uint32_t _detail3 = 0;
  int32_t _AttakSpeed = 0;
};

struct SP_MyAppear : Packet<PROTOCOL::SM_MYAPPEAR> {
  int32_t _mapIndex = 0;
  uint32_t _position = 0;
  int32_t _worldTeam = 0;
  uint32_t _dwdetail2 = 0;
  int32_t _i32Detail3 = 0;
  int32_t exConvictCnt = 0;
};

struct SP_DisAppear : Packet<PROTOCOL::SM_DISAPPEAR> {
  FieldId dwFieldUnique;
  int32_t _detail = 0;
};

struct SP_NPCAppear : Packet<PROTOCOL::SM_NPCAPPEAR> {
  FieldId dwFieldUnique;
  int32_t _NpcIndex = 0;
  uint32_t _position = 0;
  uint32_t _detail = 0;
  // A second id beside the NPC's own; do not use it as the key of the NPC's record.
  FieldId _uOwner;
  uint32_t _uHPPer = 0;
  int32_t _AttackSpeed = 0;
};

struct SP_NPCDisAppear : Packet<PROTOCOL::SM_NPCDISAPPEAR> {
  FieldId dwFieldUnique;
  int32_t _NpcIndex = 0;
};

struct SP_NPCMove : Packet<PROTOCOL::SM_NPCMOVE> {
  FieldId dwFieldUnique;
  int32_t _NpcIndex = 0;
  uint32_t _position = 0;
  uint32_t _NpcState = 0;
  int32_t _i32Type = 0;
};

struct SP_FieldItem_Appear : Packet<PROTOCOL::SM_FIELD_ITEM_APPEAR> {
  uint32_t _position = 0;
  int32_t itemIndex = 0;
  FieldId uFieldUnique;
  FieldId uOwnerUnique;
};

// Carries just the id, so the item's position and index must come from what was stored when it
// appeared.
struct SP_FieldItem_DisAppear : Packet<PROTOCOL::SM_FIELD_ITEM_DISAPPEAR> {
  FieldId uFieldUnique;
};

struct CP_FieldItem_Pickup : Packet<PROTOCOL::CM_FIELD_ITEM_PICKUP> {
  FieldId uFieldUnique;
};

// Gives the outcome of a pickup. Taking the item off the map has a packet of its own,
// SP_FieldItem_DisAppear.
struct SP_FieldItem_Pickup : Packet<PROTOCOL::SM_FIELD_ITEM_PICKUP> {
  int32_t iResult = 0;
  int32_t iItemIndex = 0;
  FieldId uFieldUnique;
};

struct SP_FieldItem_Create : Packet<PROTOCOL::SM_FIELD_ITEM_CREATE> {
  uint32_t _position = 0;
  int32_t itemIndex = 0;
  FieldId uFieldUnique;
  // The second position and id stand beside the first pair, so one packet describes two places;
  // keep each id with its own position.
  uint32_t _position2 = 0;
  FieldId uFieldUnique2;
  FieldId uOwnerUnique;
};

struct SP_HP : Packet<PROTOCOL::SM_HP> {
  FieldId uFieldUnique;
  int32_t iCurHP = 0;
};

struct SP_MP : Packet<PROTOCOL::SM_MP> {
  FieldId uFieldUnique;
  int32_t iCurMP = 0;
};

// Brings HP alone in spite of its name; there is no MP field to read.
struct SP_UpdateHP_MP_NPC : Packet<PROTOCOL::SM_UPDATE_HP_MP_NPC> {
  FieldId uFieldUnique;
  int32_t iCurHP = 0;
};

struct SP_UpdateMyHP_MP_PC : Packet<PROTOCOL::SM_UPDATE_MY_HP_MP_PC> {
  int32_t iType = 0;
  int32_t iCurHP = 0;
  int32_t iCurMP = 0;
};

struct SP_AttackSpeed : Packet<PROTOCOL::SM_ATTACK_SPEED> {
  FieldId uFieldUnique;
  int32_t iDetail = 0;
};

// Names the target but not who attacked, so the attacker cannot be learnt from this packet.
struct SP_Miss : Packet<PROTOCOL::SM_MISS> {
  FieldId uTargetUnique;
};

struct SP_Field_Owner : Packet<PROTOCOL::SM_FIELD_OWNER> {
  FieldId uNPCUnique;
  FieldId uOwnerUnique;
};

struct CP_Ride : Packet<PROTOCOL::CM_RIDE> {
  int32_t iType = 0;
};

// The rider's own answer, with result and cooldown. SP_Ride is the one with a FieldId and the
// mount's looks, fit for showing any rider.
struct SP_MyRide : Packet<PROTOCOL::SM_MYRIDE> {
  int32_t iResult = 0;
  int32_t iType = 0;
  int32_t iCoolTime = 0;
};

struct SP_Ride : Packet<PROTOCOL::SM_RIDE> {
  FieldId uFieldUnique;
  int32_t iIndex = 0;
  int32_t i32HorseIndex = 0;
  int32_t iSkinIndex = 0;
  int32_t i32HorseFlag = 0;
};

// Without an id, two bars could not be told apart, so this can serve one bar at a time.
struct SP_Special_Npc_HpBar_UI : Packet<PROTOCOL::SM_SPECIAL_NPC_HPBAR_UI> {
  int32_t iPer = 0;
};

struct SP_UPDATE_APPEAR : Packet<PROTOCOL::SM_UPDATE_APPEAR> {
  int32_t iType = 0;
  FieldId _dwFieldunique;
  uint32_t _dwDetail = 0;
};

struct SP_Self_Defence_Appear : Packet<PROTOCOL::SM_SELF_DEFENCE_APPEAR> {
  FieldId _uin32FieldUnique;
  uint32_t _uin32ResetSecond = 0;
};

struct SP_Debuff_UpdateHP : Packet<PROTOCOL::SM_DEBUFF_UPDATE_HP> {
  FieldId Ui32_FieldUnique;
  int32_t iCurHP = 0;
  // Unsigned, while iCurHP is signed. Mixing them computes unsigned: 10 less 30 gives 4294967276
  // instead of -20, so cast first.
  uint32_t iDamage = 0;
  int32_t DebuffType = 0;
};

struct SP_DEBUFF : Packet<PROTOCOL::SM_DEBUFF> {
  int32_t i32Debuff = 0;
  FieldId uFieldUnique;
  uint32_t uRemainTime = 0;
};

struct SP_NPC_CHANGE : Packet<PROTOCOL::SM_NPC_CHANGE> {
  FieldId dwFieldUnique;
  int32_t _NpcIndex = 0;
};

struct SP_DISPOSITION_APPEAR : Packet<PROTOCOL::SM_DISPOSITION_APPEAR> {
  FieldId _ui32Fieldunique;
  int32_t _i32Disposition = 0;
};

struct CP_DISPOSITION_CHANGE : Packet<PROTOCOL::CM_DISPOSITION_CHANGE> {
  FieldId _ui32TargetNpcFieldUnique;
  int32_t _i32Disposition = 0;

  // Counts on from 1, so ToSapa is 2 and CheckCoolTime 3. The default 0 of _i32Disposition matches
  // none of them and has to be set before sending.
  enum enum_Type { ToJungpa = 1, ToSapa, CheckCoolTime };
};

struct SP_DISPOSITION_CHANGE : Packet<PROTOCOL::SM_DISPOSITION_CHANGE> {
  int32_t _i32Result = 0;
  int32_t _i32Disposition = 0;
};

struct SP_MoveSpeed : Packet<PROTOCOL::SM_MOVE_SPEED> {
  FieldId uFieldUnique;
  int32_t iDetail = 0;
};

struct SP_STIFFNESS : Packet<PROTOCOL::SM_STIFFNESS> {
  FieldId _dwFieldUnique;
  // Two ids of the same type side by side: the first is the one affected, this one the attacker.
  // The compiler will not notice a swap.
  FieldId _dwAttackerFieldUnique;
  int32_t _Index = 0;
};

struct SP_SHEILD_SET : Packet<PROTOCOL::SM_SHEILD_SET> {
  int32_t i32Type = 0;
  int32_t i32Sheild = 0;
};

struct CP_HORSE_FLAG : Packet<PROTOCOL::CM_HORSE_FLAG> {
  int32_t _i32Type = 0;
};

struct SP_HORSE_FLAG : Packet<PROTOCOL::SM_HORSE_FLAG> {
  int32_t _i32Type = 0;
  int32_t _i32Result = 0;
};

struct SP_HORSE_FLAG_APPEAR : Packet<PROTOCOL::SM_HORSE_FLAG_APPEAR> {
  FieldId _dwFieldUnique;
  int32_t _i32Type = 0;
};
