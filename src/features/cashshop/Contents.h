#pragma once
#include "features/cashshop/Products.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"
#include "ui/lists/Rows.h"

// What is in a product, and in the boxes among it.
namespace cashshop {
struct Good {
  std::string name, icon;
  int item = 0;        // 0: money, a draw, a pass
  int value = 0;       // how many; of equipment how far it is enchanted
  bool boxed = false;  // it came out of a box itself: nothing is opened there
};
std::vector<Good> contentsOf(const Product& product);
}  // namespace cashshop

class ListItem_GoodsDetail : public ListItem {
 public:
  WIDGETS(Image_Icon, Text_Name, MagnifyingGlass)
  CLICKS(button_Click, OnClickItemDetailInfo)
  void show(const cashshop::Good& good);
  void button_Click();           // the item itself
  void OnClickItemDetailInfo();  // what is in the box
  Vec2 ownSize() const override { return {820, 92}; }

 private:
  int iMyValue = 0;
};

class Control_GoodsView : public UICon {
 public:
  Rows<ListItem_GoodsDetail> _scrollRect{this, "_scrollRect"};
  using UICon::Open;
  void Open(std::vector<cashshop::Good> goods);
  void Close() override;

 private:
  std::vector<cashshop::Good> goods_;
};

enum class DetailRewardType { SelectBox = 0, PackageBox = 1 };
class Control_ViewDetailReward : public Control_GoodsView {
 public:
  using Control_GoodsView::Open;
  void Open(int index, DetailRewardType type);
};

class Control_ViewDetailComponent : public UICon {
 public:
  WIDGETS(Text_ExplainMain, Text_ItemName, Text_ExplainEFF)
  static bool explains(int item);  // is it a package?
  void Open(int item);

 private:
  using UICon::Open;
};
