/*
 * Moves collection progress as arrays of words, and registrations and rewards as small requests
 * with their replies. The lists have fixed lengths, and season words share one flat array that a
 * helper splits by season. Fields that differ in packing or width between similar packets must be
 * copied one by one.
 */
#pragma once
// The books in which players collect items and monsters.
#include "net/packets/Shared.h"

struct stSeasonMonsterCollection {
  uint16_t _ui16Season = 0;
  uint16_t _ui16Step = 0;
  uint32_t _ui32Count = 0;
};

struct CP_Dogam_List : Packet<PROTOCOL::CM_DOGAM_LIST> {};

struct SP_Dogam_List : Packet<PROTOCOL::SM_DOGAM_LIST> {
  int32_t iResult = 0;
  Array<uint32_t, 100> dwAttainDogam;
};

struct CP_DogamRegist : Packet<PROTOCOL::CM_DOGAM_REGIST> {
  int32_t iType = 0;
  int32_t iDogamID = 0;
  // 32 bits wide although the name says 64, so a larger item key would lose its upper half here.
  uint32_t ui64ItemUnique = 0;
};

struct SP_DogamRegist : Packet<PROTOCOL::SM_DOGAM_REGIST> {
  int32_t iResult = 0;
  int32_t iDogamID = 0;
};

struct CP_SuJib_List : Packet<PROTOCOL::CM_SUJIB_LIST> {};

struct SP_SuJib_List : Packet<PROTOCOL::SM_SUJIB_LIST> {
  int32_t iResult = 0;
  Array<uint32_t, 400> dwAttainSuJib;
  // Five seasons of 50 words lie end to end. Season 2, index 3 is word 3 + 2 * 50 = 103. The
  // accessor checks no bounds, so callers must keep season in 0 to 4 and index in 0 to 49; index
  // 50 of season 0 would already be the first word of season 1.
  Array<uint32_t, 250> dwSeasonSujib;

  // The word at this place of a season, the first season being 0.
  uint32_t GetDwSeasonSujib(int season, int index) const { return dwSeasonSujib[index + season * 50]; }
};

struct CP_SuJibRegist : Packet<PROTOCOL::CM_SUJIB_REGIST> {
  int32_t iType = 0;
  int32_t iSuJibID = 0;
  int32_t padding = 0;
  int64_t iSujibUnique = 0;
};

struct SP_SuJibRegist : Packet<PROTOCOL::SM_SUJIB_REGIST> {
  int32_t iResult = 0;
  uint32_t dwAttainSuJib = 0;
  int32_t iType = 0;
  Array<int32_t, 8> iSuJibItemIndex;
};

struct SP_MONSTER_COLLECTION : Packet<PROTOCOL::SM_MONSTER_COLLECTION> {
  int32_t _i32NpcIndex = 0;
  int32_t _i32HuntCount = 0;
};

#pragma pack(push, 4)
// The packing of 4 lets the 64-bit key follow iSuJibID directly. CP_SuJibRegist has a padding
// field there instead, so the two layouts differ.
struct CP_SuJibRegist_2 : Packet<PROTOCOL::CM_SUJIB_REGIST_2> {
  int32_t iType = 0;
  int32_t iSuJibID = 0;
  int64_t iSujibUnique = 0;
};
#pragma pack(pop)

struct CP_MONSTER_DOGAM_INPUT : Packet<PROTOCOL::CM_MONSTER_DOGAM_INPUT> {
  int32_t iDogamIndex = 0;
};

struct SP_MONSTER_DOGAM_INPUT : Packet<PROTOCOL::SM_MONSTER_DOGAM_INPUT> {
  int32_t i32Result = 0;
  int32_t i32DogamIndex = 0;
  int32_t i32Count = 0;
  int32_t i32Reward = 0;
};

struct CP_MONSTER_DOGAM_REWARD : Packet<PROTOCOL::CM_MONSTER_DOGAM_REWARD> {
  int32_t i32Type = 0;
  int32_t i32DogamIndex = 0;
};

struct SP_MONSTER_DOGAM_REWARD : Packet<PROTOCOL::SM_MONSTER_DOGAM_REWARD> {
  int32_t i32Result = 0;
  int32_t i32Type = 0;
  int32_t i32DogamIndex = 0;
  int32_t i32Count = 0;
  int32_t i32Reward = 0;
};

struct SP_DOGAM_REGIST_BULK : Packet<PROTOCOL::SM_DOGAM_REGIST_BULK> {
  int32_t i32Result = 0;
  // Signed words, where dwAttainDogam is unsigned. Convert to uint32_t before shifting, as a right
  // shift of a negative value brings in ones.
  Array<int32_t, 100> i32RegistBit;
};

struct SP_SEASON_MONSTER_COLLECTION : Packet<PROTOCOL::SM_SEASON_MONSTER_COLLECTION> {
  int32_t _i32Season = 0;
  uint32_t _dwStartTime = 0;
  uint32_t _dwEndTime = 0;
  Array<stSeasonMonsterCollection, 300> _stSeasonMonsterCollection;
};
