#pragma once
#include "data/guild/TextData_MunpaMission.h"
#include "features/guild/UICon_Munpa.h"

class ListItem_Munpa_Mission : public ListItem {
 public:
  using MissionState = TextData_MunpaMission::MissionState;
  WIDGETS(Text_Title, Text_Expain, Image_CurTarget, Text_CurTarget_Value, Go_Proof, Text_Coin, Go_Exp, Text_Exp_Value,
          Go_Contribution, Text_MunpaCoin, Image_ButtonState, Image_Badge)
  CLICKS(ClickQuestAccept)
  void ClickQuestAccept();
  void show(int quest);
};

// What a mission wants and gives, before the player takes it.
class Control_MissionInfo : public UICon {
 public:
  WIDGETS(Text_Title, Text_Explain, Item_MunpaCoin, Text_MunpaCoinValue, Text_CoinValue, Text_ExpValue)
  CLICKS(ClickAccept)
  void Open(int quest);
  using UICon::Open;
  void ClickAccept();

 private:
  int missionIdx = 0;
};

// This week's missions of the guild.
class MunpaMissionCon : public GuildPanel {
 public:
  WIDGETS(Text_MissionCount, Text_RefreshCount, Img_MissionResetBtn)
  Rows<ListItem_Munpa_Mission> list_MunpaMission{this, "list_MunpaMission"};
  Child<Control_MissionInfo> missionInfoCon{this, "missionInfoCon"};
  CLICKS(ClickRefresh)
  void onBuilt() override;
  void askServer() override;
  void refresh() override;
  void ClickReward(int quest);  // the button of its row
  void ClickRefresh();

 private:
  std::vector<int> listed_;
};

namespace NetworkMain {
void BangPa_MissionList_Request();
void BangPa_MissionReward_Request(int quest);
void Munpa_QuestReset();
void Munpa_QuestTask(int quest, int type);  // 1 accepts, 2 gives up
}  // namespace NetworkMain
