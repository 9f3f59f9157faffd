#include "data/npcs/TextData_NPCEnchantInfo.h"

#include "core/Numbers.h"
#include "data/TableRegistry.h"

EMPTY_TABLE(TextData_NPCEnchantInfo, GetTextData_NPCEnchantInfo)

const _TextData_NPCEnchantInfo* TextData_NPCEnchantInfo::find(int npcID, int Up) const {
  const auto* const levels = m_dicTextData_NPCEnchantInfo.find(npcID);
  return levels ? levels->find(Up) : nullptr;
}
std::string TextData_NPCEnchantInfo::GetStatsExplain(int npcID, int Up) const {
  const auto* const row = find(npcID, Up);
  if (!row) return {};
  constexpr const char* names[] = {"(근)공격력", "(원)공격력", "(도)공격력", "(근)방어력", "(원)방어력", "(도)방어력"};
  std::string lines;
  for (size_t i = 0; i < std::size(names); ++i) lines += fmt::format("{} {}\n", names[i], grouped(row->iNPC_Power[i]));
  return lines + fmt::format("생명력 {}\n지능 {}", grouped(row->iNPC_Hp), grouped(row->iNPC_Intellect));
}
