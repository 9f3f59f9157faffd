#pragma once
#include "features/awakening/Awakening.h"
#include "ui/Helpers.h"

// A flower of the tree: a node group of the page.
class Awakening_NodeGroup_Icon : public View {
 public:
  WIDGETS(_Text_Name, SR_Image_Node, _Image_Flower, _Obj_Selected)
  void draw(int page, int nodeGroup, bool selected);
  Vec2 ownSize() const override { return {110, 140}; }
};

// A node of the chosen group, on the weapon.
class AwakeningIcon : public View {
 public:
  WIDGETS(_SR_BaseObj, _Obj_Opened, _Obj_Ready)
  void draw(int node, bool next);
  void swell();  // until it is drawn again
  Vec2 ownSize() const override { return {64, 64}; }
};

// A page as a picture: its flowers on the tree, and the nodes of one of them on the weapon, which shines when they are
// all open.
class Control_Awakening_Awake_IconCtrl : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Children<Awakening_NodeGroup_Icon> list_GyeongMaekIcons{this, "list_GyeongMaekIcons", 8};
  Children<AwakeningIcon> List_GyeongMaekSubIcons{this, "List_GyeongMaekSubIcons", 10};
  Widgets Branches{this, "Branches", 8};
  WIDGETS(Trunk, _GObj_TreeComplete_Loop, TreeLight, Image_Gyeongmaek_Whepone)

  bool Ready() const { return !nodes_.empty(); }
  void SetNode_For_Page(int page);     // with the group of the node that comes next
  void await(int node);                // the player hasn't looked yet what became of his attempt
  void flash(int node, bool success);  // that
  void shine();                        // the group is whole
  void open(int page, int nodeGroup);  // its flower
  void fade(float seconds);            // the weapon waits for the next group

 private:
  AwakeningIcon* iconOf(int node);  // none: it isn't shown
  std::vector<int> nodes_;
};
