#pragma once
#include "features/clones/Control_Clone_Info.h"
#include "features/clones/Control_Clone_Setting.h"
#include "ui/framework/UICon.h"

class CloneMainTab : public View {
 public:
  WIDGETS(_TabNameText, _SelectedObejct)
  void SetActive(int tab, bool chosen);
  Vec2 ownSize() const override { return {180, 76}; }
};

// A slot. One that isn't open yet offers to open it.
class CloneSubTab : public View {
 public:
  WIDGETS(_SelectedObject, _TabNameText, _LockCon)
  CLICKS(ClickTab)
  int _TabIndex = 0;
  void SetTabInfo(int slot, bool open);
  void ActiveTab(int chosen);
  void ClickTab();
  Vec2 ownSize() const override { return {240, 96}; }
};

// The clones that hunt for the player. The server's list opens it.
class UICon_Clone : public UICon {
 public:
  Children<CloneSubTab> _SubTabList{this, "_SubTabList", 5};
  Children<CloneMainTab> _MainTabs{this, "_MainTabs", 2};
  Child<Control_Clone_Info> _Control_Clone_Info{this, "_Control_Clone_Info"};
  Child<Control_Clone_Setting> _Control_Clone_Setting{this, "_Control_Clone_Setting"};
  CLICKS_EACH(2, ClickMainTab)

  void OpenBy(uint64_t, int, bool) override;
  void fill() override;
  void OnItemsChanged() override { _Control_Clone_Info->showPotions(); }
  void refresh();  // the list has come anew
  void ClickMainTab(int tab) {
    if (tab != tab_) pick(tab, 0);
  }
  void ClickSubTab(int slot) {
    if (slot != slot_) pick(tab_, slot);
  }

 private:
  void pick(int tab, int slot);
  void drawSlots();
  int tab_ = 0, slot_ = 0;
};
