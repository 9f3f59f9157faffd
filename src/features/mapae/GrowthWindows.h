#pragma once
#include "features/mapae/MapaeRegistIcon.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"

// What a step of a tablet takes, in the three currencies that such steps know.
struct TabletPrice {
  int64_t coins = 0, diamonds = 0, pieces = 0;
  void add(int kind, int64_t amount);  // of another kind: nothing
  bool affordable() const;
  void show(Widget& coin, Widget& diamond, Widget& piece) const;  // red where the player has too little
};

// Before one is raised.
class Confirm_MapaeGrowUp : public UICon {
 public:
  Child<ItemIcon_New> itemIcon_BeforeMapae{this, "itemIcon_BeforeMapae"},
      itemIcon_AfterMapae{this, "itemIcon_AfterMapae"};
  WIDGETS(Text_Coin, Text_Diamond, Text_MapaePart, Text_SuccessPer, Text_BeforeName, Text_AfterName, Button_Upgrade)
  CLICKS(ClickUpgrade)
  void SetInfo(const TabletPrice& price, int tablet, int rate);  // percent
  void ClickUpgrade();
  void Close() override;
};

// Before five become one.
class Confirm_MapaeEvolution : public UICon {
 public:
  Child<MapaeRegistIcon> TargetMapae{this, "TargetMapae"};
  Children<MapaeRegistIcon> TargetMaterialMapae{this, "TargetMaterialMapae", 4};
  WIDGETS(Text_Coin, Text_Diamond, Text_MapaePart, Text_SuccessPer, Obj_CheckMark, Button_Evolution)
  CLICKS(ClickSkip, ClickConfirmEvolution)
  bool bSkip = false;  // raising one asks no more
  bool SetInfo(const TabletPrice& price, double rate, int tablet,
               std::span<const int> materials);  // false: it can't be
  void ClickSkip();
  void ClickConfirmEvolution();
  void fill() override { Obj_CheckMark.shown(bSkip); }
  void Close() override;
};

// One is raised again and again for as long as this window is open.
class Control_MapaeAutoGrowUp : public UICon {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_mapaeName, Button_Start)
  CLICKS(ClickAutoUpgrade)
  void SetMapaeInfo(int tablet);
  void ClickAutoUpgrade();
  void Close() override;
};

class Control_MapaeEvolutionResult : public UICon {
 public:
  Child<MapaeRegistIcon> ResultMapae{this, "ResultMapae"};
  WIDGETS(Text_Result)
  void SetEvolutionResult(int tablet);
};
