#pragma once
#include "engine/Precompiled.h"
#include "net/Unique.h"
#include "net/packets/Shared.h"

// A player whom everybody may hunt.
struct VillainData {
  int _Rank = 0;
  CharId _dwCharunique;
  uint32_t _ui32MunpaUnique = 0;  // 0: no guild
  int _i32JobCode = 0;
  stMunpaSymbolInfo _stMunpaSimbolinfo;
  std::string _wUserNickName, _wMunpaName;
  uint32_t _dwLastLoginTimeStamp = 0;
  bool _bIsPlay = false;  // is here now
};
namespace PlayData {
extern State<std::vector<VillainData>> _VillainList;
extern State<int> _MyVillainRank;  // 0: the player is none
}  // namespace PlayData

// A fight with another player, from the player's own book.
struct KillRecord {
  uint32_t uPKTime = 0;
  CharId TargetUnique;
  std::string strName, strMunpaName;
  int iKillerJob = 1, e_Partisan = 0;
  int iPKPoint = 0;               // how it changed his points
  bool bIsCanKill = false;        // he was killed; else he killed
  bool bisCanUseFuntion = false;  // revenge or mockery is still open
  bool assisted = false, murdered = false;
  stMunpaSymbolInfo _TargetMunpaSimbolInfo;
  int64_t key() const { return int64_t(uint64_t(uPKTime) << 32 | TargetUnique.value); }
};
