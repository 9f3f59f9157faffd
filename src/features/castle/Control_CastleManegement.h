#pragma once
#include "features/castle/SiegeMap.h"
#include "net/packets/Castles.h"
#include "ui/framework/TabPanel.h"

// A boss of the castle's field: how it is, or who killed it and when it is back.
class ListItem_CastleManagement : public ListItem {
 public:
  WIDGETS(Filter, Img_Icon, Text_Name, Slider_HpGage, Image_HpGage, Text_RegenTime, Text_KillUser)
  void Setting_UI_Server(const BangpaCastleBossInfo& boss);

 private:
  void StateUI_Update(bool lives, int perCent);
};

// In peace the guild that owns the castle hunts on its field.
class Control_CastleManegement : public TabPanel {
 public:
  Rows<ListItem_CastleManagement> list_CastleManagement{this, "list_CastleManagement"};
  Child<Confirm_CastaleManegeMent_WorldMap> _CastaleManegeMent_WorldMap{this, "_CastaleManegeMent_WorldMap"};
  CLICKS(Request_Warp)
  void onBuilt() override;
  void Receive_CastleManegement(const Array<BangpaCastleBossInfo, 4>& bosses);
  void Request_Warp();

 private:
  std::vector<BangpaCastleBossInfo> bosses_;
};
