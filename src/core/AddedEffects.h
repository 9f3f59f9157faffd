#pragma once
#include "core/Buffs.h"

// The ways of growing that make the character stronger all the time. The values are rows of the table of their names
// and icons.
enum class enum_AddEffectType {
  MunpaBuff = 1,
  EventBuff,
  ItemDogamBuff,
  ItemCollectionBuff,
  MonsterBuff,
  TransformCollectionBuff,
  SinsuCollectionBuff,
  MapaeBuff,
  MapaeCollectionBuff,
  ZodiacCollectionBuff,
  RelicBuff,
  SoulfireBuff,
  FortuneBuff
};

// All that is in force now: ways of growing by their number, then skills that work by themselves.
std::vector<SharedBuff> addedEffects();
bool hasAddedEffects();
std::string growthText(enum_AddEffectType way);  // what it gives now, a line for each stat; empty: nothing
OrderedMap<int, int> itemCollectionStats();
OrderedMap<int, int> tabletStats();  // of those that are worn
OrderedMap<int, int> tabletCollectionStats();
constexpr int tabletShare(int value, int place) { return place < 3 ? value : value / 2; }  // of a stat, by its slot
