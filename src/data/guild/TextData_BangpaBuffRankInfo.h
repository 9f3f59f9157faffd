#pragma once
#include "data/TableRow.h"

// What an auctioned guild buff gives at the rank of the winning bid.
struct _TextData_BangpaBuffRankInfo {
  int _i32StatKey = 0, _i32StatValue = 0;
};

struct TextData_BangpaBuffRankInfo {
  OrderedMap<int, OrderedMap<int, _TextData_BangpaBuffRankInfo>> dic_RankBangpaBuff;  // buff, then rank

  bool ReadTextData(const Asset& asset);
  bool IndexCheck(int _i32Index) const { return dic_RankBangpaBuff.contains(_i32Index); }
  bool RankCheck(int _i32Index, int _i32Rank) const { return Return_RankInfo(_i32Index, _i32Rank) != nullptr; }
  const _TextData_BangpaBuffRankInfo* Return_RankInfo(int _i32Index, int _i32Rank) const {
    const auto* ranks = dic_RankBangpaBuff.find(_i32Index);
    return ranks ? ranks->find(_i32Rank) : nullptr;
  }
};

namespace TextDataHolder {
TextData_BangpaBuffRankInfo& GetTextData_BangpaBuffRankInfo();
}
