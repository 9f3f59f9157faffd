#pragma once
#include "engine/base/NamedEnum.h"
#include "engine/base/State.h"

NAMED_ENUM(enum_CastleType, int, StrongPoint = 0, MainCastle = 1, WorldCastle = 2)
NAMED_ENUM(enum_CastleState, int, None = -1, Peace = 0, ChallengeRequest = 1, ChallengeSelect = 2, ChallengeWait = 3,
           MercenaryRecruit = 4, WarWait = 5, War = 6)

// How far the castles of a kind are on their way from peace to war. Only the server moves them on.
struct CastleProcess {
  enum_CastleType CastleType = enum_CastleType::StrongPoint;
  enum_CastleState CastleState = enum_CastleState::None;  // nothing has come yet
  uint32_t uCastleWarEnd_TimeStamp = 0;                   // the server's time

  void SetCastleState(uint32_t var, uint32_t varT);
  void CastleBroadCast(uint32_t uType) const;  // of the battle, to everybody
};

namespace GameMain {
extern State<::CastleProcess> CastleProcess, CastleProcess_StrongPoint, CastleProcess_World;
std::string GetGroupCastleName();  // of the castle of the player's group of servers
}  // namespace GameMain
