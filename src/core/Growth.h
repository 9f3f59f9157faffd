#pragma once
#include "engine/Precompiled.h"
#include "net/WireTypes.h"

struct EightStoneData {
  int iESID = 0, iESCnt = 0;
};
struct Zodiac_HoldInfo {
  int iZodiacIndex = 0, iZodiacCount = 0;
};
// A tablet. All its copies have grown alike.
struct MapaeData {
  int iMapae_Index = 0, iMapae_Cnt = 0, iMapae_Level = 1, iMapae_BonusPercent = 0;
  Array<int, 6> iMapae_OptionStat, iMapae_OptionStatValue;
  bool bIsLock = false;  // isn't to be scrapped
};
struct RelicTributeData {
  int iRelicTribute_Index = 0, iRelicTribute_Cnt = 0;
};
struct RelicData {
  int iRelic_Index = 0;
  bool bOpen = false;
};
struct RelicPartsData {
  int iRelicParts_Index = 0, iRelic_Option = 0;
};
// A page of the meridians: attempts, and open nodes.
struct GyeongMaekData {
  int iGyeongMaek_ReinCount = 0, iGyeongMaek_OpenCount = 0;
};
struct stStationInfo_Client;

// What the player owns and has registered in the systems that make a character grow.
namespace GameMain {
extern State<OrderedMap<int, EightStoneData>> dicEightStone_HoldData;
extern State<std::vector<int>> listEightStone_RegistData;  // by slot; -1 is empty
extern State<int> eightStone_SetType;
extern State<OrderedMap<int, int>> dic_SetEigtStoneStat;  // what the sets of a page give: stat to amount
void SetStatSave(int page);                               // reckons it anew

extern State<OrderedMap<int, MapaeData>> dicMapae_HoldData;
extern State<std::vector<int>> listMapae_RegistData;
extern State<OrderedMap<int, int>> dicMapae_CollectionData;
extern State<int> imapae_Skin;
extern State<OrderedMap<int, stStationInfo_Client>> dicStation_Data;

extern State<OrderedMap<int, RelicTributeData>> dicRelicTribute_HoldData;
extern State<OrderedMap<int, RelicData>> DicRelic_HoldData;
extern State<OrderedMap<int, RelicPartsData>> dicRelicParts_HoldData;
extern State<uint32_t> CompleteRelic;
OrderedMap<int, int> relicStats(int relic);  // what its restored parts give; 0: all relics, and those that are whole

extern State<OrderedMap<int, Zodiac_HoldInfo>> _dic_Zodiac_HoldData;
extern State<std::vector<int>> _list_Zodiac_RegistData;

// How much longer an awakening of this slot can be used.
struct str_AwakeRemainTime {
  uint32_t _i32Second_MaxUseAbleSecond = 0, _i32RemainSecond = 0;
  uint32_t _fStartRemainUse = 0;                    // when use began; 0 while it isn't in use
  static State<uint32_t> fRealTimeStamp_AwakeCool;  // until then none can be awakened anew

  void SetStartRemainTime(uint32_t fStartTime) { _fStartRemainUse = fStartTime; }
  uint32_t GetRealEndTimeStamp(bool bNeedDebug = false) const;
};
extern State<OrderedMap<int, int>> dic_AwakeningData;  // level of each node
extern State<OrderedMap<int, str_AwakeRemainTime>> Dic_Awakening_RemainTime;
extern State<OrderedMap<int, GyeongMaekData>> dic_GyeongMaek;  // by page position
extern State<std::vector<int>> listGyeongMaekAttain;
}  // namespace GameMain

// The soul fires, by group.
namespace PlayData {
extern State<std::array<int, 10>> _SoulFireList;  // the step of each
extern State<uint32_t> _SoulFireDetail;           // a bit for each that is to burn
extern State<int> _SoulFireCount, _NeedSoulFire;  // the energy there is, and what burning takes
extern State<bool> _SoulFireOn;
inline bool CheckSoulFire() { return _SoulFireCount < _NeedSoulFire; }  // too little
}  // namespace PlayData
