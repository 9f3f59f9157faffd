#pragma once
#include "data/CostType.h"
#include "data/TableRow.h"

// A training ground that guilds bid for.
struct _TextData_TrainingCenter {
  int Int32_Training_Index = 0;
  std::string String_Training_Name;
  enum_CostType _costType = enum_CostType::Coin;
  int Int32_Training_Scale = 0, Int32_Training_MapID = 0, Int32_Training_PosX = 0, Int32_Training_PosY = 0;
  int Int32_Training_AuctionGroup = 0, Int32_Training_EntrancePosX = 0, Int32_Training_EntrancePosY = 0;
  int Int32_Training_WarpCost = 0;
};

// The next three hold what the server last told.
struct _Data_TrainingCenterList {
  int Int32_Training_Index = 0;
  std::string String_OwnerBangpaName;
  int Int32_BangpaMarkID = 0;
  uint32_t UInt32_Training_Grade = 0;
  bool Boolean_Training_Empty = false, Boolean_Training_Camp = false;
  uint32_t UInt32_Training_AuctionState = 0;
  bool Boolean_Training_AuctionParticipate = false, Boolean_Training_Owners = false, Boolean_Training_Inuse = false;
  uint32_t UInt32_Cost = 0, UInt32_AuctionDate = 0;
};

struct _Data_TrainingCenterDetail : _Data_TrainingCenterList {
  bool Boolean_UseTraining = false;
  uint32_t UInt32_Stat_Pow = 0, UInt32_Stat_Con = 0, UInt32_Stat_Agility = 0, UInt32_Stat_Technic = 0;
  uint32_t UInt32_FreeTime = 0, UInt32_Stat_Remain = 0;
  bool Boolean_AutoDefence = false;
  uint32_t UInt32_UseRemainSec = 0, UInt32_Exp = 0, UInt32_LvDownExp = 0;
  int64_t Int64_Money = 0;
  std::string String_Intro;
  uint32_t UInt32_UpgradeCost = 0, UInt32_CostChangeTimeStamp = 0;
  int64_t Int64_PreviousAuctionWinningBid = 0;
  int Int32_UseTrainingID = 0;
  uint32_t UInt32_UseTrainingRemainT = 0;
};

struct _Data_TrainingCenterAution {
  int Int32_Training_Index = 0;
  int64_t Int64_PreviousAuctionWinningBid = 0, Int64_MaximumBidLimit = 0, Int64_MyAuctionBid = 0;
  int64_t Int64_HighestBidAuctionBid = 0;
  int Int32_AuctionBiddersCnt = 0;
  uint32_t UInt32_RemainSec = 0;
  int64_t Int64_HoldBangPaCoin = 0;
};

struct TextData_TrainingCenter {
  OrderedMap<int, _TextData_TrainingCenter> m_dicTextData_TrainingCenter;
  OrderedMap<int, _Data_TrainingCenterList> m_dicData_TrainingCenterList;
  _Data_TrainingCenterDetail m_Data_TrainingCenterDetail;
  _Data_TrainingCenterAution m_Data_TrainingCenterAution;

  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
  // What a ground of this grade trains; stats are counted from 1.
  int GetStatByGrade(uint32_t _UInt32Grade, int _Int32StatType) const;
  int GetStatByGrade_New(int i32TranningIndex, uint32_t _UInt32Grade, int _Int32StatType) const;
};

namespace TextDataHolder {
TextData_TrainingCenter& GetTextData_TrainingCenter();
}
