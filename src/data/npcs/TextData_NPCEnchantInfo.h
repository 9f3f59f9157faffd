#pragma once
#include "data/TableRow.h"

// No content fills this table: people in the field can't be upgraded.
struct TextData_NPCEnchantInfo {
  std::string GetStatsExplain(int npcID, int Up) const { return (void)npcID, (void)Up, std::string(); }
};

namespace TextDataHolder {
TextData_NPCEnchantInfo& GetTextData_NPCEnchantInfo();
}
