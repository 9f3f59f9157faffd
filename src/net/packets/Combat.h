/*
 * Reports attacks, skills, buffs and automatic play between field objects named by FieldId.
 * Requests are small, while replies add outcome, damage and position. An attack packs its outcome
 * into one word that is read through the bit accessor; the other packets are read field by field.
 */
#pragma once
// Blows, skills, buffs and automatic play.
#include "net/packets/Shared.h"

struct stOfflinePickUpItem {
  int32_t _i32ItemIndex = 0;
  int32_t _i32ItemCount = 0;
};

struct CP_Attack : Packet<PROTOCOL::CM_ATTACK> {
  FieldId dwFieldUnique;
};

struct SP_Attack : Packet<PROTOCOL::SM_ATTACK> {
  FieldId dwFieldUnique;
  FieldId dwFieldUnique_Target;
  uint32_t _position = 0;
  // Holds several values at once, so comparing the whole word with a result code would mix them;
  // take the parts through GetValue_Bit.
  uint32_t _result = 0;
  Array<uint32_t, 5> _ui32Damage;
  Array<uint32_t, 5> AttackType;
  // One byte in spite of its prefix, so it holds at most 255. The damage and type arrays beside it
  // have five slots, which bounds any loop driven by this count.
  uint8_t _i32AttackCount = 0;
  uint8_t Critical = 0;

  // IsCritical and Damage travel in fields of their own and read as 0 here.
  enum Bit_Value { IsMiss, HpPer, AnimNum, IsCritical, Damage };
  uint32_t GetValue_Bit(Bit_Value bit_Value) const;
};

struct CP_Skill : Packet<PROTOCOL::CM_SKILL> {
  uint32_t iSkillIndex = 0;
  FieldId dwFieldUnique;
};

struct SP_Skill : Packet<PROTOCOL::SM_SKILL> {
  uint32_t _result = 0;
  uint32_t iSkillIndex = 0;
  int32_t iSkillLv = 0;
  int32_t Type = 0;
  FieldId dwFieldUnique1;
  FieldId dwFieldUnique2;
  uint32_t uDamage = 0;
  Array<uint32_t, 5> _ui32Damage;
  uint32_t _position = 0;
  int32_t _i32SkillProficiency = 0;
};

// Names the bearer and the buff but not the caster that SP_BUFF_APPEAR gives. The same buff from
// two casters cannot be told apart when it ends.
struct SP_BUFF_OFF : Packet<PROTOCOL::SM_BUFF_OFF> {
  FieldId uFieldUnique;
  int32_t iBuffIndex = 0;
};

struct SP_BUFF_APPEAR : Packet<PROTOCOL::SM_BUFF_APPEAR> {
  FieldId uFieldUnique;
  FieldId dwCasterFieldUnique;
  int32_t iBuffIndex = 0;
  uint32_t uRemainTime = 0;
};

struct SP_Bujeog_Buff : Packet<PROTOCOL::SM_BUJEOG_BUFF> {
  int32_t iType = 0;
  int32_t iItemIndex = 0;
  uint32_t dwRemainSecond = 0;
};

struct CP_Npc_Buff : Packet<PROTOCOL::CM_NPC_BUFF> {
  FieldId dwFieldUnique;
  int32_t iNpcID = 0;
};

struct SP_Npc_Buff : Packet<PROTOCOL::SM_NPC_BUFF> {
  int32_t iResult = 0;
  FieldId dwFieldUnique;
  int32_t iNpcID = 0;
};

struct CP_LIFE_ACTION : Packet<PROTOCOL::CM_LIFE_ACTION> {
  int32_t _i32FishingMaterialIndex = 0;
  int32_t _i32Direction = 0;
  int32_t _i32Type = 0;
};

struct SP_LIFE_ACTION : Packet<PROTOCOL::SM_LIFE_ACTION> {
  int32_t _i32Result = 0;
  int32_t _i32Direction = 0;
  FieldId _ui32FieldUnique;
  int32_t _i32Type = 0;
};

struct SP_LIFE_ACTION_PROCESS : Packet<PROTOCOL::SM_LIFE_ACTION_PROCESS> {
  int32_t i32Type = 0;
  int32_t i32ResultItemIndex = 0;
  FieldId ui32_FieldUnique;
};

// The automatic play packets take ids that begin with CP_ and SP_, not CM_ and SM_ as the others
// here, so a search by the usual prefix misses them.
struct CP_Auto_Client : Packet<PROTOCOL::CP_AUTO_CLIENT> {
  int32_t Int32Type = 0;
  uint32_t _i32Etc = 0;
};

struct SP_Auto_Client : Packet<PROTOCOL::SP_AUTO_CLIENT> {
  int32_t Int32Type = 0;
  int32_t Int32Result = 0;
  uint32_t UInt32Var = 0;
};

struct SP_Auto_Info : Packet<PROTOCOL::SP_AUTO_INFO> {
  int32_t _i32Notice = 0;
  int32_t _i32PlaySec = 0;
  int32_t _i32RemainSecond = 0;
  uint32_t _ui32Money = 0;
  uint32_t _ui32ExpPer = 0;
  uint64_t _ui64Exp = 0;
  // Up to 300 kinds of item with no count declared beside them; a default slot has item index 0
  // and count 0.
  Array<stOfflinePickUpItem, 300> m_stItemList;
};

struct SP_REGIST_UI : Packet<PROTOCOL::SM_REGIST_UI> {
  FieldId _i32FieldUnique;
};
