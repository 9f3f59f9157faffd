#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "ui/framework/ListItem.h"

class InfinitScroll;
struct _TextData_ItemInfo_New;
enum class SlotsOf;

// What goes in bundles is picked by its group: odds and ends, then equipment of each of the three lowest grades.
namespace bundles {
constexpr int lastGroup = 3;
int groupOf(const _TextData_ItemInfo_New& row);  // -1: none, it is ticked by itself
bool isPrecious(uint64_t unique);                // reinforced, of a higher grade or paid for: asked about once more
}  // namespace bundles

namespace older {
void askForSlots(SlotsOf which);                                                          // for a price
std::vector<uint64_t> onTab(const OrderedMap<uint64_t, ItemLiveData_New>& bag, int tab);  // all, equipment, the rest
uint64_t at(const std::vector<uint64_t>& listed, int place);                              // 0: an empty place
void keepSlots(InfinitScroll& grid, size_t listed, int slots);  // those that were just bought come into view
void spaceCells(InfinitScroll& grid);                           // their marks stick out of them
void flash(Widget& sheet);  // over what is to change hands: it goes the other way now
}  // namespace older

void lightTab(std::initializer_list<Widget*> names, Widgets& marks, int tab);  // of the older bag and of what is worn

// An item of the bag beside another place: what can't go there is covered, and takes no taps.
class InvenListItem : public ListItem {
 public:
  enum Beside { Inventory = 0, NpcShop = 1, Warehouse = 2, Exchange = 3 };
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Image_Badge, Image_InActive, Image_Check, Image_TypeCool, Image_Selected)
  CLICKS(ClickListItem)
  uint64_t KeyUnique = 0;  // 0: an empty place
  // Alone, the bag covers only what can't be thrown away, and only while the player gathers that.
  void SetListItem(const ItemLiveData_New* item, int type, bool bBundleDelete);
  void ClickListItem() override;
  void onFrame() override;  // in the bag a group's cool-down runs over its items, without a number
  Vec2 ownSize() const override { return {124, 124}; }

 private:
  int ListItemType = Inventory;
};
