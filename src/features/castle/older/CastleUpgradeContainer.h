#pragma once
#include "features/castle/older/OlderCastles.h"
#include "ui/Helpers.h"

class ListItem_CastleUpgrade : public ListItem {
 public:
  WIDGETS(Image_NpcIcon, Text_Name, Text_Explain)
  void show(int npc, int level);
  void ClickListItem() override;
};

// The castle's gate, towers and guards. Its owners' master makes them stronger, for his guild's money.
class CastleUpgradeContainer : public UICon {
 public:
  WIDGETS(Text_NpcName, Text_NpcExplain, Image_CostIcon, Text_CostT, Text_Cost, Text_MunpaDia, Text_MunpaCoin,
          Obj_NoneList)
  Widget Button_Type1_Upgrade{this, "Button_Upgrade"};
  Rows<ListItem_CastleUpgrade> list_ListItem_CastleUpgrade{this, "list_ListItem_CastleUpgrade"};
  CLICKS(ClickUpgrade)

  void onBuilt() override;
  void Open(int castleID);
  void UpgradeDataResult();  // the levels have come
  void ClickNpc(int npc);
  void ClickUpgrade();

 private:
  using UICon::Open;
  int CastleID = 0, npc_ = 0;  // 0: none is chosen
  std::vector<std::pair<int, int>> listed_;
};
