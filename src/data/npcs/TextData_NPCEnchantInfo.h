#pragma once
#include "data/TableRow.h"

// What a castle's gate, towers and guards are worth at a level.
struct _TextData_NPCEnchantInfo {
  int iNPC_Index = 0, iNPC_EnchantLv = 0;
  std::array<int, 6> iNPC_Power{};  // attack, then defence: close, from afar, by magic
  int iNPC_Hp = 0, iNPC_Intellect = 0;
  int iNPC_UpType = 0, iNPC_UpCost = 0;  // of the next level: 0 coins, otherwise diamonds of the guild
};
// No content fills this table yet.
struct TextData_NPCEnchantInfo {
  OrderedMap<int, OrderedMap<int, _TextData_NPCEnchantInfo>> m_dicTextData_NPCEnchantInfo;  // by person and level

  const _TextData_NPCEnchantInfo* find(int npcID, int Up) const;
  std::string GetStatsExplain(int npcID, int Up) const;  // a line for each; none: empty
};

namespace TextDataHolder {
TextData_NPCEnchantInfo& GetTextData_NPCEnchantInfo();
}
