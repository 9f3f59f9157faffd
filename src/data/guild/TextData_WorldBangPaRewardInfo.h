#pragma once
#include "data/TableRow.h"

// Rewards of the guilds' contest, side by side in the screen's places.
struct _TextData_WorldBangPaRewardInfo {
  int _i32Type = 0;  // 1: the guild's, for bosses; 2: the player's, for ranks
  std::vector<std::string> _strItemImage, _strItemName;
  std::array<int, 4> _i32ItmeID{}, _i32ItemCnt{};
  std::array<bool, 4> _bItemBoundType{};
};

struct TextData_WorldBangPaRewardInfo {
  OrderedMap<int, _TextData_WorldBangPaRewardInfo> m_dic_WorldBangPaRewardInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_WorldBangPaRewardInfo& GetTextData_WorldBangPaRewardInfo();
}
