#pragma once
#include "data/TableRow.h"

// A guild buff that is won in the weekly auction.
struct _TextData_BangpaBuffCoin_Info {
  int iIndex = 0;
  std::string strName, strIcon;
  int iLimitLevel = 0;
  std::string strSimple, strDetail;
  int iGoodsTypes = 0, iGoodsValue = 0;  // no column fills the value
};

struct TextData_BangpaBuffCoin_Info {
  OrderedMap<int, _TextData_BangpaBuffCoin_Info> m_dicBangpaBuffInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_BangpaBuffCoin_Info& GetTextData_BangpaBuffCoin_Info();
}
