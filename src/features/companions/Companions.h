#pragma once
#include <span>

#include "core/Beasts.h"
#include "engine/base/Listeners.h"

// Guardian beasts and transformations share their messages. Many name the kind.
namespace companions {
constexpr int ofBeasts = 1, ofTransformations = 2;
constexpr int calls = 1, sendsAway = 2;  // a beast
extern Listeners<> changed;              // what is held, in use, attained, or its traits: screens draw anew
void tellChange();                       // them and the player's effects
}  // namespace companions

namespace NetworkMain {
void SinSu_Combine(std::span<const int> sinSu_Info, int iType);                   // fours of one grade, up to 40
void SinSung_Enchant(int iType, int iSinsuIndex, uint64_t unique, int iLockBit);  // traits; 3: a transformation's
void Apply_SinSung_Buyeo(int confirm, int iType);                                 // 1 takes them, 2 keeps the old ones
void SinSu_QuickSlot(int iType, int iSlotIndex, int iSinsuIndex);                 // 1 puts it there, 100 clears all
// 3 takes another body, 4 gives it back. That it also calls a beast and sends it away is the older way.
void SinSu_Summon(int iType, int iSinsuIndex);
void SuhoSelect(int Type, int i32SuhoIndex);  // calls a beast, or sends it away
void SuhoScrap(std::span<const int> i32ArrSuhoId, std::span<const int> i32ArrSuhoId_Count);
}  // namespace NetworkMain
