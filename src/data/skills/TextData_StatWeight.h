#pragma once
#include "data/PlayerEnums.h"
#include "data/TableRow.h"

// How much each base stat is worth to a job.
struct TextData_StatWeight {
  OrderedMap<int, OrderedMap<CHARACTER_STAT, float>> m_dicTextData_StatWeight;  // JOB_TYPE, then stat
  bool ReadTextData(const Asset& asset);
  float GetStatWeight(CHARACTER_STAT Stat) const;  // to the player's own job
};

namespace TextDataHolder {
TextData_StatWeight& GetTextData_StatWeight();
}
