#include "features/quests/board/RegionQuestCon.h"

#include "data/npcs/TextData_NPCInfo.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

int RegionQuestCon::rank() const {
  const PC* me = FieldObjectManage::myPC.get();
  return me ? me->level() : 0;
}
std::string RegionQuestCon::goalOf(const _TextData_Request& row) const {
  constexpr int hunt = 1;
  const auto* prey = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(row._i32Targetindex);
  return row._i32Type == hunt && prey ? prey->strNPC_Name : row.GetGoal();
}
