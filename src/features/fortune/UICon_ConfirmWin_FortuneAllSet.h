#pragma once
#include "features/fortune/Fortune.h"
#include "ui/Helpers.h"

class Listitem_FortuneAllSet : public View {
 public:
  WIDGETS(Text_SetName, Text_Effect)
  void Set(const _TextData_FortuneDestinyInfo& set, bool reached);
  Vec2 ownSize() const override { return {936, 100}; }
};

// All sets of a tab's cards by their colour; those that the player has are bright.
class UICon_ConfirmWin_FortuneAllSet : public UICon {
 public:
  Widgets _Text_SubTabList{this, "_Text_SubTabList", 4}, _Obj_SubTab_Selected{this, "_Obj_SubTab_Selected", 4};
  Children<Listitem_FortuneAllSet> _ListItem_FortuneAllSet{this, "_ListItem_FortuneAllSet", 10};
  CLICKS_EACH(4, ClickSubTab)

  using UICon::Open;
  void Open(int tab);
  void ClickSubTab(int index);
  Vec2 ownSize() const override { return {1000, 780}; }

 private:
  Tabs tabs_{_Text_SubTabList, _Obj_SubTab_Selected};
  int tab_ = 0;
};
