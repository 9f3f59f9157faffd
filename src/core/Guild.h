#pragma once
#include "data/PlayerEnums.h"
#include "engine/Precompiled.h"
#include "engine/draw/Painter.h"
#include "net/packets/Shared.h"

struct MunpaInfo {  // the guild that somebody belongs to; 0: none
  uint32_t MunpaUnique = 0;
  PCPartisan_4725K MunpaCamp{};
  stMunpaSymbolInfo MunpaSymbolInfo;
  std::string MunpaName;
  int iClass = 0;
};
// An allied, hostile or asking guild.
struct MunpaData_Simple {
  int iType = 0;
  uint32_t munpaUnique = 0;
  std::string name, masterName;
  stMunpaSymbolInfo markIDX;
};
struct class_MunpaSimpleInfo {
  uint32_t uMUnique = 0;
  std::string strName, strMasterName;
  int iMarkIDX = 0;
};
struct MunpaMemberData {
  CharId uCUnique;
  std::string name;
  int mClass = 0;  // 0 member, 1 master, 2 vice master, 3 elder
  int iPcindex = 0, mJob = 0, mSex = 0;
  bool bAccess = false;  // attended today
  int contribution = 0, WeeklyContribution = 0;
  uint32_t uLastLogoutT = 0;
  std::string msg;
  int iMyeonghoIndex = 0;
};
// A guild as the lists show it.
struct MunpaData {
  uint32_t munpaUnique = 0;
  std::string name, masterName, intro;
  stMunpaSymbolInfo markIDX;
  int lv = 1, exp = 0;
  int set = 0;  // 0: whoever wants may join, 1: who is accepted, others: nobody
  int memberCnt = 0, iMunpaStation = 0;
};
// The player's own one, as its information told it last.
struct MyMunpaData : MunpaData {
  std::string notice;
  int camp = 0;
  int iMunpaJoinMethod = 0, iMunpaRecruit = 0;  // 1: who is accepted; 1: nobody
  int iRemainDonateCnt = 0;                     // today
  int uMyMunpaRank = 0, iTodayAttCnt = 0, iYesterdayAttCnt = 0;
  bool bMyTodayAtt = false;
  uint32_t stationUntil = 0;
};
struct MunpaRequestData {  // somebody wants to join
  CharId uCUnique;
  int lv = 0, iPcindex = 0, job = 0, mSex = 0;
  std::string name, msg;
};
struct BangpaBuffInfo {
  int iIndex = 0, i32BuffLevel = 0, i32BuffType = 0;
  uint32_t ui32_BuffTime = 0;  // seconds left
};
// A buff that guilds bid for.
struct BangpaBuffInfo_Coin {
  int iIndex = 0, iBuffUse = 0, iRank = 0;
  std::string strBangpaName;
  int64_t ui32BangpaBid = 0;
};

namespace GameMain {
extern State<int> munpa_Dia;
extern State<int64_t> munpa_Coin;
extern State<int> munpa_Level;
extern State<uint32_t> munpa_Contribute;  // its sum of this week
extern State<OrderedMap<CharId, MunpaMemberData>> dicMunpaMemberData;
extern State<MyMunpaData> MyMunpa;
extern State<OrderedMap<CharId, MunpaRequestData>> dicMunpaRequestData;
extern State<OrderedMap<uint32_t, MunpaData_Simple>> dicAllianceMunpaData;
extern State<OrderedMap<uint32_t, MunpaData_Simple>> dicEnemyMunpaData;
extern State<OrderedMap<uint32_t, MunpaData_Simple>> dicRequestMunpaData;
extern State<OrderedMap<int, BangpaBuffInfo>> dicMunpaBuff;
extern State<OrderedMap<int, int>> _Dic_MunpaBuffActive;  // 0: this one is switched off
extern State<OrderedMap<int, BangpaBuffInfo>> dic_bangpaBuff;
extern State<OrderedMap<int, BangpaBuffInfo_Coin>> dic_bangpaBuff_Coin;
extern State<OrderedMap<std::string, Sprite>> dic_CustomMark;  // emblems that were downloaded
}  // namespace GameMain
