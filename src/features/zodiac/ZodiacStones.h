#pragma once
#include <span>

#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "net/WireTypes.h"

// Stones of the twelve signs. One of each sign can be set; one of those that are set gives its blessing.
namespace zodiac {
constexpr int signs = 12;
constexpr int blessing = 12;  // its place, behind the signs'

const _TextData_ZodiacStoneInfo* row(int stone);  // none: no such stone
int held(int stone);                              // copies
int setIn(int place);                             // 0: nothing is
bool isSet(int stone);
Array<int32_t, 12> best();                               // the rarest that the player has of each sign
OrderedMap<int, ZodiacEffectData> blessings(int grade);  // to choose from; `grade` is the lowest one that is set
}  // namespace zodiac

namespace NetworkMain {
void RegistZodiacStone(int type, int index);  // into this place; 0 empties it
void AllAutoEquipZodiacStone(const Array<int32_t, 12>& index);
void SynthesisZodiac(std::span<const int> stones);  // fours of one grade, up to 40
}  // namespace NetworkMain
