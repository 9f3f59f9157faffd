// This week's missions of the guild: their list, and the reward of one.
#include "core/Quests.h"
#include "data/guild/TextData_MunpaMission.h"
#include "data/quests/TextData_QuestInfo.h"
#include "features/guild/MemberListCon.h"
#include "features/guild/UICon_Munpa.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "net/Handler.h"
#include "net/packets/Guild.h"
#include "ui/Helpers.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/Openers.h"

namespace {
constexpr int missions = 4;  // among the guild's marks

void takeList(const SP_MUNPA_MISSION_LIST& list) {
  TextData_MunpaMission& week = TextDataHolder::GetTextData_MunpaMission();
  week.Set_MissionData({list._MunpaMissionList.data(), list._MunpaMissionList.size()});
  week.allowance = list._i32ClearCount;
  week.refreshes = list._i32ResetCount;
  const auto& all = week.dic_Week_MissionData;
  BadgeManager_New::Update_Munpa(missions, std::any_of(all.begin(), all.end(), [](const auto& one) {
                                   return one.second._bClear && !one.second._bReward;
                                 }));
  redrawGuild();
  QuestTapCon::Update_QuestCon();
}
void takeReward(const SP_BANGPA_MISSION_REWARD& reply) {
  const _TextData_QuestInfo_New* its = quests::row(reply._i32RewardIndex);
  if (failed(reply._i32Result) || !its) return;
  auto& week = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData;
  if (MunpaMission_Data* mission = week.find(reply._i32RewardIndex)) {
    mission->_bClear = mission->_bReward = true;
    mission->_bAccepted = false;
  }
  GameMain::dicQuest_Munpa_New.erase(reply._i32RewardIndex);
  QuestTapCon::Update_QuestCon();
  const auto* gifts = its->dicQuest_RewardItem.find(JOB_TYPE::SWORDMAN);
  const int contribution = gifts && !gifts->empty() ? gifts->front().ItemValue : 0;
  redrawGuild();
  UIManager::ConfirmWin_Reward_Munpa(
      tr("UI.MUNPA_MISSION.REWARD_TITLE"), "◈ " + its->strQuest_Name,
      [] {
        request(UILock::None, CP_BANGPA_MISSION_LIST{});
        guild::nextRequests = 0;
      },
      {}, {}, {}, enum_CostType::Coin, its->iQuest_RewardExp, contribution, its->iQuest_RewardCoin);
}
const net::Reply onList(takeList), onReward(takeReward);
}  // namespace

void QuestTapCon::ClickMunpaQuestList(int index) {
  const MunpaMission_Data* mission = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData.find(index);
  if (!mission || !quests::row(index)) return Log::log("QuestTapCon - ClickMunpaQuestList Error -index : {}", index);
  if (mission->_bClear && !mission->_bReward) request(UILock::None, CP_BANGPA_MISSION_REWARD{._i32RewardIndex = index});
}
