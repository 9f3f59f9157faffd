#pragma once
#include "ui/framework/ListItem.h"
#include "ui/items/ItemIcon_New.h"

// The place for a stone or a charm. It shows the very stack that was chosen; or, dimmed, what could be put there. A tap
// asks the view around it to let the player choose: MiniInvenOpen. One on the icon tells about the item.
class ListItem_EnchantMaterial : public ListItem {
 public:
  Child<ItemIcon_New> _ItemIcon{this, "_ItemIcon"};
  WIDGETS(_Text_ItemName, _Text_ItemStat, _Image_Blur)
  CLICKS(ClickListItem)

  uint64_t unique() const { return _ItemIcon->unique(); }
  bool bOnlyShows = false;  // of the charm: the player has no choice

  // `unique`: of the stack in the bag; 0, or one that has left: the player has none.
  void SetListItem(int iItemIndex, uint64_t unique);
  void ClickListItem() override;
  void ClickItemIcon();
  void onBuilt() override;
  Vec2 ownSize() const override { return {278, 112}; }
};
