#pragma once
#include "core/Buffs.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"
#include "ui/lists/Rows.h"

class ListItem_Buff : public ListItem {
 public:
  WIDGETS(Image_Icon, Text_Name, Text_Buff, Text_Time)
  CLICKS(ClickListItem)
  void SetListItem(const IBuff_Base& buff, bool selected);
  void ClickListItem() override;
  Vec2 ownSize() const override { return {684, 104}; }
};

class Buff_Explain : public View {
 public:
  WIDGETS(_Name, _Contents)
  void SetExplain(const std::string& name, const std::string& contents);  // without contents it doesn't show
  Vec2 ownSize() const override { return {544, 100}; }
};

// One effect in detail.
class BuffDetailUIContainer : public View {
 public:
  WIDGETS(Text_Name, _Icon)
  Child<Buff_Explain> _Effect{this, "_Effect"}, _Time{this, "_Time"};
  CLICKS(Close)
  void DetailOpen(const IBuff_Base& buff);
  void tell(const IBuff_Base& buff);  // again and again: it may have grown
  void Close();
  Vec2 ownSize() const override { return {600, 560}; }
};

// All that changes the player's character now.
class UICon_Buff : public UICon {
 public:
  Widgets Text_MainTab{this, "Text_MainTab", 4}, Image_SelectedMainTab{this, "Image_SelectedMainTab", 4};
  Rows<ListItem_Buff> List_Buff{this, "List_Buff"};
  Child<BuffDetailUIContainer> Detail{this, "BuffDetailUIContainer"};
  WIDGETS(__Obj_NoneList)
  CLICKS_EACH(4, ClickMainTab)

  void Open() override;
  void fill() override { ClickMainTab(BuffUITab); }
  void ClickMainTab(int tab);
  void Select(int row);
  void Unselect();
  void onBuilt() override;
  void onCreated() override;

 protected:
  virtual std::vector<SharedBuff> ofTab(int tab) const;

 private:
  void list();
  void tick();
  int BuffUITab = 0;  // the one that showed last
  std::vector<SharedBuff> buffs_;
  SharedBuff selected_;
};
