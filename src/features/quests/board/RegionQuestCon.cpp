#include "features/quests/board/RegionQuestCon.h"

#include "core/Player.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "features/quests/QuestMessages.h"

void RegionQuestCon::Click_RewardAll() {
  constexpr int ofRequests = 1;
  NetworkMain::ReceiveAllMissionReward(ofRequests);
}
void RegionQuestCon::drawState() {
  RequestBoard::drawState();
  const auto& all = GameMain::dic_RegistRequestData;
  usable(_Button_RewardAll, std::any_of(all.begin(), all.end(), [](const auto& one) {
           return TextData_Request::GetQuestState(one.second) == _TextData_Request::enum_RequestState::NeedReward;
         }));
}
int RegionQuestCon::rank() const { return player::level(); }
std::string RegionQuestCon::goalOf(const _TextData_Request& row) const {
  constexpr int hunt = 1;
  const auto* prey = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(row._i32Targetindex);
  return row._i32Type == hunt && prey ? prey->strNPC_Name : row.GetGoal();
}
