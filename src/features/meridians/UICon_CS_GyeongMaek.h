#pragma once
#include "ui/Helpers.h"

class ListItem_CSItem_GyeongMaek : public ListItem {
 public:
  WIDGETS(_Text_Name)
  CLICKS(ClickItem)
  void ClickItem();
  Vec2 ownSize() const override { return {696, 104}; }
};

// A coupon opens all that is left of a page of the meridians.
class UICon_CS_GyeongMaek : public UICon {
 public:
  Rows<ListItem_CSItem_GyeongMaek> _List_CS_GyeongMaek{this, "_List_CS_GyeongMaek"};
  WIDGETS(_Obj_NoneList_, Button_Restore)
  CLICKS(ClickRestore)
  void onBuilt() override;
  void fill() override;
  void choose(std::optional<int> page);
  void ClickRestore();

 private:
  std::vector<int> pages_;  // by their code
};
