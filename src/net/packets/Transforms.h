#pragma once
// Transformations, zodiac stones and skins.
#include "net/packets/Shared.h"

struct CP_AVATAR_ENGRAVE : Packet<PROTOCOL::CM_AVATAR_ENGRAVE> {
  int32_t _i32AvatarIndex = 0;
  uint64_t _i32MaterialUnique = 0;
};

struct SP_AVATAR_ENGRAVE : Packet<PROTOCOL::SM_AVATAR_ENGRAVE> {
  int32_t _i32Result = 0;
  int32_t _i32AvatarIndex = 0;
  int32_t _i32EngraveOption = 0;
};

struct SP_ZODIACSTONE : Packet<PROTOCOL::SM_ZODIACSTONE> {
  int32_t i32Index = 0;
  int32_t i32Count = 0;
};

struct CP_ZODIACSTONE_COMBINE : Packet<PROTOCOL::CM_ZODIACSTONE_COMBINE> {
  Array<int32_t, 40> i32CombineIndex;
};

struct SP_ZODIACSTONE_COMBINE : Packet<PROTOCOL::SM_ZODIACSTONE_COMBINE> {
  int32_t i32Result = 0;
  Array<int32_t, 10> i32CombineIndex;
};

struct CP_EQUIP_ZODIACSTONE : Packet<PROTOCOL::CM_EQUIP_ZODIACSTONE> {
  int32_t i32EquipType = 0;
  int32_t i32EquipZodiacStone = 0;
};

struct SP_EQUIP_ZODIACSTONE : Packet<PROTOCOL::SM_EQUIP_ZODIACSTONE> {
  int32_t i32Result = 0;
  Array<int32_t, 12> i32EquipZodiacStone;
  int32_t i32BonusZodiacStone = 0;
};

struct CP_SKIN_EQUIP : Packet<PROTOCOL::CM_SKIN_EQUIP> {
  int32_t i32Type = 0;
  int32_t i32Index = 0;
};

struct SP_SKIN_EQUIP : Packet<PROTOCOL::SM_SKIN_EQUIP> {
  int32_t i32Result = 0;
  int32_t i32Type = 0;
  int32_t i32Index = 0;
};

struct CP_ALL_EQUIP_ZODIACSTONE : Packet<PROTOCOL::CM_ALL_EQUIP_ZODIACSTONE> {
  Array<int32_t, 12> i32EquipZodiacStone;
};

struct SP_ALL_EQUIP_ZODIACSTONE : Packet<PROTOCOL::SM_ALL_EQUIP_ZODIACSTONE> {
  Array<int32_t, 12> i32EquipZodiacStone;
};
