#pragma once
#include "core/ItemLiveData.h"
#include "ui/framework/UICon.h"
#include "ui/items/ListItem_Item_S.h"

// The player's last death, as the server told it before he fell.
struct DeathReport {
  std::string killer, strKillMsg;
  int iLossExp = 0;
  std::vector<ItemLiveData_New> lost;
  std::string guild;  // the killer's
  int guildMark = 0;
  uint32_t uDeadTime = 0;
  int iPkPoint = 0, iLossPkPoint = 0;
};
namespace NetworkProcess {
extern State<DeathReport> Temp_DeadInfo;
}

namespace NetworkMain {
enum Revives { AtHome = 0, Here = 1, AtCastle = 2 };
void Resurrection(int type);
}  // namespace NetworkMain

// The player's character lies: who did it, what it cost, and the ways back to life. It shows for as long as he lies:
// his coming back closes it.
class UICon_Death : public UICon {
 public:
  static constexpr int priceHere = 100;  // in rubies
  WIDGETS(_NpcSpineCon, Text_Name, Text_Message, Text_LevelDown, LostItemListCon, Text_TileCost, Text_Resurrection)
  Children<ListItem_Item_S> Arr_listItem_Item_s{this, "Arr_listItem_Item_s", 5, {124, 124}};
  CLICKS(ClickResurrection, ClickResurrection_On_Currunt_Tile)

  void onBuilt() override;
  void fill() override;
  void OpenSound() override;
  void onEnabled() override;
  void onDisabled() override;
  void onFrame() override;
  virtual void ClickResurrection();
  virtual void ClickResurrection_On_Currunt_Tile();
  void ClickListItem(SceneObject& row) override;
};
