#pragma once
#include "core/ItemLiveData.h"
#include "ui/framework/UICon.h"
#include "ui/items/ListItem_Item_S.h"

// The player's last death, as the server told it before he fell.
struct DeathReport {
  std::string killer, strKillMsg;
  int iLossExp = 0;
  std::vector<ItemLiveData_New> lost;
};
namespace NetworkProcess {
extern State<DeathReport> Temp_DeadInfo;
}

namespace NetworkMain {
enum Revives { AtHome = 0, Here = 1 };
void Resurrection(int type);
}  // namespace NetworkMain

// The player's character lies: who did it, what it cost, and the ways back to life. It shows for as long as he lies:
// his coming back closes it.
class UICon_Death : public UICon {
 public:
  WIDGETS(_NpcSpineCon, Text_Name, Text_Message, Text_LevelDown, LostItemListCon, Text_TileCost, Text_Resurrection)
  Children<ListItem_Item_S> Arr_listItem_Item_s{this, "Arr_listItem_Item_s", 5, {124, 124}};
  CLICKS(ClickResurrection, ClickResurrection_On_Currunt_Tile)

  void fill() override;
  void OpenSound() override;
  void onDisabled() override;
  void ClickResurrection();
  void ClickResurrection_On_Currunt_Tile();
  void ClickListItem(SceneObject& row) override;
};
