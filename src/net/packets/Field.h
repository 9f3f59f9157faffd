#pragma once
// Who and what stands, walks, dies and lies about on the map.
#include "net/packets/Shared.h"

struct CP_Die : Packet<PROTOCOL::CM_DIE> {
  int32_t iItemValue = 0;
};

struct SP_Die : Packet<PROTOCOL::SM_DIE> {
  uint32_t dwFieldUnique_kill = 0;
  uint32_t dwFieldUnique_die = 0;
  uint32_t _ui32AttackType = 0;
  uint32_t _ui32AttackIndex = 0;
  uint32_t _ui32AttackAttackDetail = 0;
};

struct CP_Move : Packet<PROTOCOL::CM_MOVE> {
  uint32_t _position = 0;
  uint32_t _TargetPoition = 0;
};

struct SP_Move : Packet<PROTOCOL::SM_MOVE> {
  uint32_t dwFieldUnique = 0;
  uint64_t serverTm = 0;
  uint32_t _poition = 0;
  int32_t _result = 0;
  uint32_t _TargetPoition = 0;
  int32_t _i32Type = 0;
};

struct SP_Appear : Packet<PROTOCOL::SM_APPEAR> {
  uint32_t dwFieldUnique = 0;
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
  uint32_t dwFieldUnique = 0;
  int32_t _detail = 0;
};

struct SP_NPCAppear : Packet<PROTOCOL::SM_NPCAPPEAR> {
  uint32_t dwFieldUnique = 0;
  int32_t _NpcIndex = 0;
  uint32_t _position = 0;
  uint32_t _detail = 0;
  uint32_t _uOwner = 0;
  uint32_t _uHPPer = 0;
  int32_t _AttackSpeed = 0;
};

struct SP_NPCDisAppear : Packet<PROTOCOL::SM_NPCDISAPPEAR> {
  uint32_t dwFieldUnique = 0;
  int32_t _NpcIndex = 0;
};

struct SP_NPCMove : Packet<PROTOCOL::SM_NPCMOVE> {
  uint32_t dwFieldUnique = 0;
  int32_t _NpcIndex = 0;
  uint32_t _position = 0;
  uint32_t _NpcState = 0;
  int32_t _i32Type = 0;
};

struct SP_FieldItem_Appear : Packet<PROTOCOL::SM_FIELD_ITEM_APPEAR> {
  uint32_t _position = 0;
  int32_t itemIndex = 0;
  uint32_t uFieldUnique = 0;
  uint32_t uOwnerUnique = 0;
};

struct SP_FieldItem_DisAppear : Packet<PROTOCOL::SM_FIELD_ITEM_DISAPPEAR> {
  uint32_t uFieldUnique = 0;
};

struct CP_FieldItem_Pickup : Packet<PROTOCOL::CM_FIELD_ITEM_PICKUP> {
  uint32_t uFieldUnique = 0;
};

struct SP_FieldItem_Pickup : Packet<PROTOCOL::SM_FIELD_ITEM_PICKUP> {
  int32_t iResult = 0;
  int32_t iItemIndex = 0;
  uint32_t uFieldUnique = 0;
};

struct SP_FieldItem_Create : Packet<PROTOCOL::SM_FIELD_ITEM_CREATE> {
  uint32_t _position = 0;
  int32_t itemIndex = 0;
  uint32_t uFieldUnique = 0;
  uint32_t _position2 = 0;
  uint32_t uFieldUnique2 = 0;
  uint32_t uOwnerUnique = 0;
};

struct SP_HP : Packet<PROTOCOL::SM_HP> {
  uint32_t uFieldUnique = 0;
  int32_t iCurHP = 0;
};

struct SP_MP : Packet<PROTOCOL::SM_MP> {
  uint32_t uFieldUnique = 0;
  int32_t iCurMP = 0;
};

struct SP_UpdateHP_MP_NPC : Packet<PROTOCOL::SM_UPDATE_HP_MP_NPC> {
  uint32_t uFieldUnique = 0;
  int32_t iCurHP = 0;
};

struct SP_UpdateMyHP_MP_PC : Packet<PROTOCOL::SM_UPDATE_MY_HP_MP_PC> {
  int32_t iType = 0;
  int32_t iCurHP = 0;
  int32_t iCurMP = 0;
};

struct SP_AttackSpeed : Packet<PROTOCOL::SM_ATTACK_SPEED> {
  uint32_t uFieldUnique = 0;
  int32_t iDetail = 0;
};

struct SP_Miss : Packet<PROTOCOL::SM_MISS> {
  uint32_t uTargetUnique = 0;
};

struct SP_Field_Owner : Packet<PROTOCOL::SM_FIELD_OWNER> {
  uint32_t uNPCUnique = 0;
  uint32_t uOwnerUnique = 0;
};

struct CP_Ride : Packet<PROTOCOL::CM_RIDE> {
  int32_t iType = 0;
};

struct SP_MyRide : Packet<PROTOCOL::SM_MYRIDE> {
  int32_t iResult = 0;
  int32_t iType = 0;
  int32_t iCoolTime = 0;
};

struct SP_Ride : Packet<PROTOCOL::SM_RIDE> {
  uint32_t uFieldUnique = 0;
  int32_t iIndex = 0;
  int32_t i32HorseIndex = 0;
  int32_t iSkinIndex = 0;
  int32_t i32HorseFlag = 0;
};

struct SP_Special_Npc_HpBar_UI : Packet<PROTOCOL::SM_SPECIAL_NPC_HPBAR_UI> {
  int32_t iPer = 0;
};

struct SP_UPDATE_APPEAR : Packet<PROTOCOL::SM_UPDATE_APPEAR> {
  int32_t iType = 0;
  uint32_t _dwFieldunique = 0;
  uint32_t _dwDetail = 0;
};

struct SP_Self_Defence_Appear : Packet<PROTOCOL::SM_SELF_DEFENCE_APPEAR> {
  uint32_t _uin32FieldUnique = 0;
  uint32_t _uin32ResetSecond = 0;
};

struct SP_Debuff_UpdateHP : Packet<PROTOCOL::SM_DEBUFF_UPDATE_HP> {
  uint32_t Ui32_FieldUnique = 0;
  int32_t iCurHP = 0;
  uint32_t iDamage = 0;
  int32_t DebuffType = 0;
};

struct SP_DEBUFF : Packet<PROTOCOL::SM_DEBUFF> {
  int32_t i32Debuff = 0;
  uint32_t uFieldUnique = 0;
  uint32_t uRemainTime = 0;
};

struct SP_NPC_CHANGE : Packet<PROTOCOL::SM_NPC_CHANGE> {
  uint32_t dwFieldUnique = 0;
  int32_t _NpcIndex = 0;
};

struct SP_DISPOSITION_APPEAR : Packet<PROTOCOL::SM_DISPOSITION_APPEAR> {
  uint32_t _ui32Fieldunique = 0;
  int32_t _i32Disposition = 0;
};

struct CP_DISPOSITION_CHANGE : Packet<PROTOCOL::CM_DISPOSITION_CHANGE> {
  uint32_t _ui32TargetNpcFieldUnique = 0;
  int32_t _i32Disposition = 0;

  enum enum_Type { ToJungpa = 1, ToSapa, CheckCoolTime };
};

struct SP_DISPOSITION_CHANGE : Packet<PROTOCOL::SM_DISPOSITION_CHANGE> {
  int32_t _i32Result = 0;
  int32_t _i32Disposition = 0;
};

struct SP_MoveSpeed : Packet<PROTOCOL::SM_MOVE_SPEED> {
  uint32_t uFieldUnique = 0;
  int32_t iDetail = 0;
};

struct SP_STIFFNESS : Packet<PROTOCOL::SM_STIFFNESS> {
  uint32_t _dwFieldUnique = 0;
  uint32_t _dwAttackerFieldUnique = 0;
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
  uint32_t _dwFieldUnique = 0;
  int32_t _i32Type = 0;
};
