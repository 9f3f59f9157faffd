#pragma once
#include <span>

#include "data/companions/TextData_EightStoneInfo.h"
#include "engine/base/Listeners.h"
#include "net/WireTypes.h"

// The player's eight stones. Each belongs to one place of sixteen: eight of the black page, eight of the white one.
// The stones of the page in use, and their sets, make the character stronger.
namespace eightstones {
enum Page { Black, White };
constexpr int placesOfAPage = 8, places = 16;
constexpr int rarest = 5;  // of the grades; these can't be combined

const _TextData_EightStoneInfo* row(int stone);  // none: there is no such stone
int held(int stone);
const std::vector<int>& worn();  // by place; 0: it is empty
int wornAt(int place);
bool isWorn(int stone);
void forget();                  // the server has taken them all back
std::vector<int> on(int page);  // those that are worn there

void wear(int stone);  // in place of the one that is there
void takeOff(int stone);
bool waits();  // for the answer to one of these; until it comes no other is asked for
extern Listeners<> changed;  // what is held, worn, or in use
}  // namespace eightstones

namespace NetworkMain {
void EightStoneCombine(std::span<const int> _Info);              // fours of one grade, up to 40
void EightStoneRegist(int iType, const Array<int32_t, 16>& id);  // 1 wears, 2 takes off; each stone at its place
void EightStoneSet(int iType);                                   // this page serves now
}  // namespace NetworkMain
