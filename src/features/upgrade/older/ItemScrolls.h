#pragma once
#include "features/upgrade/older/UpgradeInvenListItem.h"
#include "ui/lists/InfiniteScrollBase.h"

// An item that can go into the older batch.
struct MultiUpgradeItem {
  uint64_t keyUnique = 0;
  int rank = 0;        // its grade
  int maxUpgrade = 0;  // the level that it is enchanted towards
  DataAction dataAction = DataAction::None;
};

// The list of them, filled up with empty cells.
class ItemMultiInfinityScroll : public InfiniteScrollBase {
 public:
  void DataUpdate(const std::vector<MultiUpgradeItem>& items);  // stays where the player is
  void SetItemData(ListItem& cell, int element, bool visible) override;
  void onAttached() override;

 private:
  std::vector<MultiUpgradeItem> m_MultiUpgradeItemDatas;
};

struct Padding {
  float left = 0, right = 0, top = 0, bottom = 0;
};

// A grid that shows so many columns and rows at a time, whatever room it has. Whoever derives from it fills the cells.
class ItemInfinityScroll : public InfiniteScrollBase {
 public:
  using InfiniteScrollBase::InfiniteScrollBase;  // true: horizontal
  Vec2 m_ViewSize{1, 1};
  Padding m_Padding;
  void Init();  // with its ItemCount and MinItemCount

 protected:
  Margins margins() const override;
  void fit(SceneObject& cell) override;
};
