#include "core/Growth.h"

#include "core/ServerTime.h"
#include "data/companions/TextData_EightStoneInfo.h"
#include "data/growth/TextData_RelicPartsInfo.h"
#include "data/items/TextData_SetItemInfo_New.h"
#include "net/packets/Guild.h"

State<OrderedMap<int, EightStoneData>> GameMain::dicEightStone_HoldData = fresh;
State<std::vector<int>> GameMain::listEightStone_RegistData = fresh;
State<int> GameMain::eightStone_SetType = fresh;
State<OrderedMap<int, MapaeData>> GameMain::dicMapae_HoldData = fresh;
State<std::vector<int>> GameMain::listMapae_RegistData = fresh;
State<OrderedMap<int, int>> GameMain::dicMapae_CollectionData = fresh;
State<int> GameMain::imapae_Skin = fresh;
State<OrderedMap<int, stStationInfo_Client>> GameMain::dicStation_Data = fresh;
State<OrderedMap<int, RelicTributeData>> GameMain::dicRelicTribute_HoldData = fresh;
State<OrderedMap<int, RelicData>> GameMain::DicRelic_HoldData = fresh;
State<OrderedMap<int, RelicPartsData>> GameMain::dicRelicParts_HoldData = fresh;
State<uint32_t> GameMain::CompleteRelic = fresh;
State<OrderedMap<int, Zodiac_HoldInfo>> GameMain::_dic_Zodiac_HoldData = fresh;
State<std::vector<int>> GameMain::_list_Zodiac_RegistData = fresh;
State<OrderedMap<int, int>> GameMain::dic_AwakeningData = fresh;
State<OrderedMap<int, GameMain::str_AwakeRemainTime>> GameMain::Dic_Awakening_RemainTime = fresh;
State<uint32_t> GameMain::str_AwakeRemainTime::fRealTimeStamp_AwakeCool = fresh;
State<OrderedMap<int, GyeongMaekData>> GameMain::dic_GyeongMaek = fresh;
State<std::vector<int>> GameMain::listGyeongMaekAttain = fresh;
State<std::array<int, 10>> PlayData::_SoulFireList = fresh;
State<uint32_t> PlayData::_SoulFireDetail = fresh;
State<int> PlayData::_SoulFireCount = fresh, PlayData::_NeedSoulFire = fresh;
State<bool> PlayData::_SoulFireOn = fresh;

uint32_t GameMain::str_AwakeRemainTime::GetRealEndTimeStamp(bool bNeedDebug) const {
  if (_fStartRemainUse) return _fStartRemainUse + _i32RemainSecond;
  const uint32_t now = GetTImestampNowRealTime(), end = now + _i32RemainSecond;
  if (bNeedDebug) Log::log("_fStartRemainUse - {} / {} / {} / {}", _fStartRemainUse, now, _i32RemainSecond, end);
  return end;
}

State<OrderedMap<int, int>> GameMain::dic_SetEigtStoneStat = fresh;
void GameMain::SetStatSave(int page) {
  auto& stones = TextDataHolder::GetTextData_EightStoneInfo();
  stones.TempType = page;
  const auto sets = stones.GetEightStoneSetCount(stones.Get_CurUsed_EightStorn_Index());
  dic_SetEigtStoneStat = TextDataHolder::GetTextData_SetItemInfo_New().GetSetStat_OnlyStat(sets);
}

OrderedMap<int, int> GameMain::relicStats(int relic) {
  OrderedMap<int, int> sums;
  const auto add = [&](const std::array<int, 3>& stats, const std::array<int, 3>& values) {
    for (size_t i = 0; i < stats.size(); ++i)
      if (stats[i] >= 1) sums[stats[i]] += values[i];
  };
  const auto& table = TextDataHolder::GetTextData_RelicPartsInfo();
  for (const auto& [index, held] : dicRelicParts_HoldData) {
    const auto* part = table.m_dicTextData_RelicPartsInfo.find(index);
    if (!part || (relic != 0 && part->iRelic_Index != relic)) continue;
    if (const size_t grade = size_t(held.iRelic_Option) - 1; grade < part->iStatus.size())
      add(part->iStatus[grade], part->iStatusValue[grade]);
    if (relic == 0 && table.m_dicTextData_LastRelicPartsInfo.get(part->iRelic_Index) == part)
      add(part->iComplete_Status, part->iComplete_StatusValue);
  }
  return sums;
}
