#pragma once
// Relics and training grounds.
#include "net/packets/Shared.h"

struct stTrainingCenterInfo {
  int32_t Int32TID = 0;
  Line16<21> StringOwnerBangpaName;
  stMunpaSymbolInfo Int32BangpaMarkID;
  uint32_t UInt32Detail = 0;
  uint32_t UInt32Cost = 0;
  uint32_t UInt32AuctionDate = 0;
};

struct SP_RELIC_HUNNAP_POINT : Packet<PROTOCOL::SM_RELIC_HUNNAP_POINT> {
  int32_t iHunnapPoint = 0;
};

struct SP_HUNNAP : Packet<PROTOCOL::SM_HUNNAP> {
  int32_t iHunnapIndex = 0;
  int32_t iHunnapCount = 0;
};

struct CP_RELIC_HUNNAP : Packet<PROTOCOL::CM_RELIC_HUNNAP> {
  Array<int32_t, 4> iMaterialIndex;
  Array<int32_t, 4> iMaterialCount;
};

struct SP_RELIC_HUNNAP : Packet<PROTOCOL::SM_RELIC_HUNNAP> {
  int32_t iResult = 0;
};

struct CP_Training : Packet<PROTOCOL::CP_TRAINING> {
  int32_t Int32Type = 0;
  int32_t Int32TID = 0;
  int32_t padding = 0;
  int64_t Int64BuyCost = 0;
  int32_t Int32BuyTime = 0;
  int32_t paddingToo = 0;
};

struct SP_Training : Packet<PROTOCOL::SP_TRAINING> {
  int32_t Int32Type = 0;
  int32_t Int32TID = 0;
  int32_t Int32Result = 0;
};

struct CP_Training_List : Packet<PROTOCOL::CP_TRAINING_LIST> {};

struct SP_Training_List : Packet<PROTOCOL::SP_TRAINING_LIST> {
  Array<stTrainingCenterInfo, 28> _stTrainingCenterInfo;
};

struct CP_Training_Detail : Packet<PROTOCOL::CP_TRAINING_DETAIL> {
  int32_t Int32TID = 0;
};

struct SP_Training_Detail : Packet<PROTOCOL::SP_TRAINING_DETAIL> {
  int32_t Int32TID = 0;
  Line16<21> StringOwnerBangpaName;
  stMunpaSymbolInfo Int32BangpaMarkID;
  uint32_t UInt32Detail1 = 0;
  uint32_t UInt32Detail2 = 0;
  uint32_t UInt32Cost = 0;
  uint32_t UInt32UseRemainSec = 0;
  uint32_t UInt32AuctionDate = 0;
  uint32_t UInt32Exp = 0;
  uint32_t UInt32LvDownExp = 0;
  int64_t Int64Money = 0;
  Str16<100> StringIntro;
  uint32_t UInt32UpgradeCost = 0;
  uint32_t UInt32CostChangeTimeStamp = 0;
  int64_t Int64PreviousAuctionWinningBid = 0;
  int32_t Int32UseTrainingID = 0;
  uint32_t UInt32UseTrainingRemainT = 0;
};

struct CP_Training_Auction : Packet<PROTOCOL::CP_TRAINING_AUCTION> {
  int32_t Int32TID = 0;
};

struct SP_Training_Auction : Packet<PROTOCOL::SP_TRAINING_AUCTION> {
  int32_t Int32TID = 0;
  int64_t Int64PreviousAuctionWinningBid = 0;
  int64_t Int64MyAuctionBid = 0;
  int32_t Int32AuctionBiddersCnt = 0;
  int64_t Int64HighestBidAuctionBid = 0;
  uint32_t UInt32RemainSec = 0;
  int64_t Int64HoldBangPaCoin = 0;
};

struct CP_Training_Setting : Packet<PROTOCOL::CP_TRAINING_SETTING> {
  int32_t Int32Type = 0;
  int64_t Int64Value = 0;
  int32_t Int32TID = 0;
  int32_t padding = 0;
};

struct SP_Training_Setting : Packet<PROTOCOL::SP_TRAINING_SETTING> {
  int32_t Int32Type = 0;
  int32_t Int32Result = 0;
};

struct CP_Training_Setting_Intro : Packet<PROTOCOL::CP_TRAINING_SETTING_INTRO> {
  Str16<100> StringIntro;
};

struct SP_Training_Setting_Intro : Packet<PROTOCOL::SP_TRAINING_SETTING_INTRO> {
  int32_t Int32Result = 0;
  Str16<100> StringIntro;
};

struct SP_RELICS_LIST : Packet<PROTOCOL::SM_RELICS_LIST> {
  Array<int32_t, 60> i32RelicsIndexList;
  int32_t m_iPadding = 0;
  Array<int64_t, 60> i64RelicsList;
};

struct SP_RELICS_STRENGTH : Packet<PROTOCOL::SM_RELICS_STRENGTH> {
  int32_t i32RelicsStrength = 0;
};

struct CP_RELICS_OPEN : Packet<PROTOCOL::CM_RELICS_OPEN> {
  int32_t i32RelicsIndex = 0;
  int32_t i32MaterialIndex = 0;
};

struct SP_RELICS_OPEN : Packet<PROTOCOL::SM_RELICS_OPEN> {
  int32_t i32Result = 0;
  int32_t i32RelicsIndex = 0;
  int32_t i32RelicsStep = 0;
};
