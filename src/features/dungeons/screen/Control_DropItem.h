#pragma once
#include "ui/items/ItemIcon_New.h"
#include "ui/items/Reward.h"
#include "ui/lists/Rows.h"

class ListItem_DropItem : public ListItem {
 public:
  WIDGETS(Text_ItemName)
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  Vec2 ownSize() const override { return {400, 124}; }
};

// What can be found somewhere, as a list, or told in words.
class Control_DropItem : public UICon {
 public:
  WIDGETS(Window, _ItemListCon, _CooperateCon, _Text_CooperateRewardTitle, _Text_CooperateRewardContent)
  Rows<ListItem_DropItem> InfinitScroll{this, "InfinitScroll", {.perLine = 2, .row = {400, 124}}};

  using UICon::Open;
  void Open(int id);                                                               // of a drop list
  void Open(const std::vector<std::string>& ids);                                  // items, as tables write them
  void Open(const std::vector<int>& items, enum_CostType costType, int64_t cost);  // and what it costs, last
  void Open_GachaRateInfo(int id);                                                 // of a draw, with their counts
  void OpenMunpaRaid(int iDungeonIndex);
  void OpenCooperate(int iDungeonIndex);
  void onBuilt() override;

 private:
  void list(std::vector<Reward> rewards);
  void tell(const char* kind, int number);
  void present(bool items);
  std::vector<Reward> rewards_;
};
