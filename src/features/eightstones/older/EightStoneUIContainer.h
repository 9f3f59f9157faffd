#pragma once
#include "features/eightstones/UICon_EightStone.h"
#include "ui/items/ItemIcon_New.h"

class EightStoneButtons : public View {
 public:
  CLICKS(ClickAutoRegist)
  void ClickAutoRegist();  // the best of all that he has, each into its place
  Vec2 ownSize() const override { return {300, 84}; }
};

// What each result of a synthesis can take besides its stones.
class EightStoneOffering : public View {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon", {84, 84}};
  WIDGETS(Text_JemulNeedCnt)
  int item = 0;
  bool ticked = false;
  int held() const;
  void show(int results);  // it is unticked where it doesn't last
  void ClickJemulItemCheckBox();
  void onBuilt() override;

 private:
  bool lasts_ = false;
};
// No message names them to the server: what is ticked bounds an order, and stays with the player.
class EightStoneOfferings : public View {
 public:
  Children<EightStoneOffering> Jemul{this, "Jemul", 4, {290, 100}};
  CLICKS(ClickProspectResult, ClickShop)
  void onBuilt() override;
  void onEnabled() override;
  void draw();
  void ClickProspectResult();  // what can come of the stones that are in
  void ClickShop();
  Vec2 ownSize() const override { return {330, 580}; }
};

// The older screen of the stones: fills all places in one request, and combines one grade at a time.
class EightStoneUIContainer : public UICon_EightStone {
 public:
  static constexpr bool coversAll = true;
  Child<EightStoneButtons> Buttons{this, "EightStoneButtons"};
  Child<EightStoneOfferings> Offerings{this, "EightStoneOfferings"};
  void onBuilt() override;
  void OnItemsChanged() override { Offerings->draw(); }
  std::string layoutName() const override { return "UICon_EightStone"; }
};
