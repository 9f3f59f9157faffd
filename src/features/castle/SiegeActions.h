#pragma once
#include "core/Castles.h"

// What a guild does about the castle that the siege's screen shows.
enum class SiegeAct : int {
  Declare = 1,
  CancelDeclaration = 2,
  SetRates = 4,
  PayOut = 5,  // to the master or the guild
  PayMembers = 6,
  Allies = 10,
  AllyMembers = 11,
  AskSupport = 12,
  WithdrawSupport = 13,
  Warp = 20,
  Escape = 21,
  WarpInside = 22
};
enum class DeclaerState : int { Defence = 1, Attack = 2, None = 3, Cancel = 4, All = 5 };

namespace castle {
extern State<SP_CastleInfo> besieged;  // as it was told last; castle 0: nothing has come
DeclaerState standing();               // what the player's guild may do about it
bool mayDecide();                      // and whether that is his to decide
}  // namespace castle

namespace NetworkMain {
void GetCastleInfo();
void GetCastleInfo_Declare(int castle);  // an answer comes for each guild that declared
void CastleProcess_4725kD(SiegeAct act, int64_t value1 = 0, int value2 = 0, uint32_t value3 = 0);
}  // namespace NetworkMain
