#include "features/guild/missions/MunpaMissionCon.h"

#include "core/Quests.h"
#include "data/quests/TextData_QuestInfo.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "net/Handler.h"
#include "ui/dialogs/Questions.h"

GUILD_PANEL(MunpaMissionCon, "MunpaMissionCon")

namespace {
enum Task { Accept = 1, GiveUp = 2 };
constexpr int most = 3;  // at a time, and refreshes a day
TextData_MunpaMission& table() { return TextDataHolder::GetTextData_MunpaMission(); }

int contributionOf(const _TextData_QuestInfo_New& row) {
  const auto* items = row.dicQuest_RewardItem.find(JOB_TYPE::SWORDMAN);
  return items && !items->empty() ? items->front().ItemValue : 0;
}

// What has changed comes with the next list.
const net::Reply onReset(+[](const SP_MUNPA_QUEST_RESET& reply) { failed(reply._i32Result); });
const net::Reply onTask(+[](const SP_MUNPA_QUEST_ACCEPT& reply) {
  if (auto* screen = shown<UICon_Munpa>()) screen->panel<MunpaMissionCon>()->missionInfoCon->object().hide();
  failed(reply._i32Result);
});
}  // namespace

void NetworkMain::BangPa_MissionList_Request() { request(UILock::None, CP_BANGPA_MISSION_LIST{}); }
void NetworkMain::BangPa_MissionReward_Request(int quest) {
  Log::log("CM_BANGPA_MISSION_REWARD : {}", quest);
  request(UILock::None, CP_BANGPA_MISSION_REWARD{._i32RewardIndex = quest});
}
void NetworkMain::Munpa_QuestReset() {
  Log::log("CM_MUNPA_QUEST_RESET");
  request(UILock::None, CP_MUNPA_QUEST_RESET{});
}
void NetworkMain::Munpa_QuestTask(int quest, int type) {
  Log::log("CM_MUNPA_QUEST_ACCEPT : {} / {}", quest, type);
  request(UILock::None, CP_MUNPA_QUEST_ACCEPT{._i32Index = quest, ._i32Type = type});
}

void ListItem_Munpa_Mission::ClickQuestAccept() { above<MunpaMissionCon>(*this).ClickReward(int(DataKey)); }
void ListItem_Munpa_Mission::show(int quest) {
  const _TextData_QuestInfo_New& row = *quests::row(quest);
  const MunpaMission_Data& its = table().dic_Week_MissionData.at(quest);
  const int target = row.List_QuestTarget.empty() ? 0 : row.List_QuestTarget.front().iQuest_Goal_Var;
  DataKey = quest;
  Text_Title = row.strQuest_Name;
  Text_Expain = row.strQuest_Explain;
  Image_CurTarget.fill(target > 0 ? float(its._i32CurValue) / float(target) : 0);
  Text_CurTarget_Value = fmt::format("({}/{})", its._i32CurValue, target);
  const auto gain = [](Widget& part, Widget& amount, int64_t value) {
    part.shown(value >= 1);
    amount = value;
  };
  gain(Go_Proof, Text_Coin, row.iQuest_RewardCoin);
  gain(Go_Exp, Text_Exp_Value, row.iQuest_RewardExp);
  gain(Go_Contribution, Text_MunpaCoin, contributionOf(row));

  struct Face {
    const char* text;
    bool usable;
  };
  static const std::map<MissionState, Face> faces = {{MissionState::Success, {"UI.Sujib.List.Completion", false}},
                                                     {MissionState::Success_Wait, {"UI.Achievement.Rewarded", true}},
                                                     {MissionState::UnSuccess, {"취소", true}},
                                                     {MissionState::UnAccepted, {"의뢰 수락", true}},
                                                     {MissionState::Lock, {"UI.Bangpa.Mission.Button.Lock", false}}};
  const MissionState state = table().Get_MissionState(quest);
  Image_ButtonState = tr(faces.at(state).text);
  Image_ButtonState.look(state == MissionState::UnSuccess ? "button.quiet" : "button.plain");
  usable(Image_ButtonState, faces.at(state).usable);
  Image_Badge.shown(state == MissionState::Success_Wait);
}

void MunpaMissionCon::onBuilt() {
  list_MunpaMission.fill([this](ListItem_Munpa_Mission& row, int i) { row.show(listed_[size_t(i)]); });
}
void MunpaMissionCon::askServer() {
  missionInfoCon->object().hide();
  NetworkMain::BangPa_MissionList_Request();
}
void MunpaMissionCon::refresh() {
  listed_.clear();
  int accepted = 0;
  for (const auto& [quest, its] : table().dic_Week_MissionData) {
    accepted += its._bAccepted;
    if (quests::row(quest)) listed_.push_back(quest);
  }
  list_MunpaMission.keep(listed_.size());
  const auto told = [&](int count) { return table().allowance < 0 ? "-" : std::to_string(count); };
  Text_MissionCount = fmt::format("진행 가능한 의뢰 수: ({}/{})", told(table().allowance - accepted), most);
  Text_RefreshCount = fmt::format("금일 잔여 새로고침 수\n({}/{})", told(table().refreshes), most);
  usable(Img_MissionResetBtn, table().refreshes > 0);
}
void MunpaMissionCon::ClickReward(int quest) {
  switch (table().Get_MissionState(quest)) {
    case TextData_MunpaMission::MissionState::UnAccepted: return missionInfoCon->Open(quest);
    case TextData_MunpaMission::MissionState::UnSuccess:
      return ask(*this, "해당 의뢰를 취소하시겠습니까?", [quest] {
        NetworkMain::Munpa_QuestTask(quest, GiveUp);
        GameMain::dicQuest_Munpa_New.erase(quest);
      });
    case TextData_MunpaMission::MissionState::Success_Wait: return NetworkMain::BangPa_MissionReward_Request(quest);
    default: return;
  }
}
void MunpaMissionCon::ClickRefresh() { NetworkMain::Munpa_QuestReset(); }

void Control_MissionInfo::Open(int quest) {
  const _TextData_QuestInfo_New& row = *quests::row(quest);
  missionIdx = quest;
  UICon::Open();
  Text_Title = row.strQuest_Name;
  Text_Explain = row.strQuest_Explain;
  Text_MunpaCoinValue = contributionOf(row);
  Text_CoinValue = row.iQuest_RewardCoin;
  Text_ExpValue = row.iQuest_RewardExp;
}
void Control_MissionInfo::ClickAccept() { NetworkMain::Munpa_QuestTask(missionIdx, Accept); }
