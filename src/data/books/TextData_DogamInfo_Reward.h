#pragma once
#include "data/TableRow.h"

struct _TextData_DogamInfo_Reward {
  std::vector<int> list_Dogam_Achive, list_Dogam_RewardItem, list_Dogam_RewardCnt;
};

// No content fills it.
struct TextData_DogamInfo_Reward {
  OrderedMap<int, _TextData_DogamInfo_Reward> m_dicTextData_DogamInfo_Reward;
};

namespace TextDataHolder {
TextData_DogamInfo_Reward& GetTextData_DogamInfo_Reward();
}
