#pragma once
#include "data/TableRow.h"

// A buff that a guild buys for its members.
struct _TextData_BangpaBuffInfo {
  int iIndex = 0;
  std::string strName, strIcon;
  int iLimitLevel = 0;
  int iBuffAbility = 0, iBuffStat = 0;  // the stat and how much of it
  std::string strSimple, strDetail;
  int iGoodsTypes = 0, iGoodsValue = 0;
};

struct BangPaBuff_Stat {
  int iStat = 0, iValue = 0;
};

struct BangpaWeekBuffInfo {
  int iIndex = 0, iBuffUse = 0;
};

struct TextData_BangpaBuffInfo {
  OrderedMap<int, _TextData_BangpaBuffInfo> m_dicBangpaBuffInfo;

  // What is in force now, by buff
  OrderedMap<int, BangPaBuff_Stat> m_dicApplyBuff, m_dicApplyBuff_Auction;
  OrderedMap<int, BangpaWeekBuffInfo> m_dicWeekBuffData, m_dicLastWeekBuffData;

  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
  void WeekBuff_Setting(int i32BuffIndex, int i32Active) {
    m_dicWeekBuffData.set(i32BuffIndex, {i32BuffIndex, i32Active});
  }
  void LastWeekBuff_Setting(int i32BuffIndex, int i32Active) {
    m_dicLastWeekBuffData.set(i32BuffIndex, {i32BuffIndex, i32Active});
  }

  // From the guild's state as the server last told it
  void BangpaBuff_StatSet(bool bType);
  void BangpaBuff_StatSet_Coin(bool bType);
};

namespace TextDataHolder {
TextData_BangpaBuffInfo& GetTextData_BangpaBuffInfo();
}
