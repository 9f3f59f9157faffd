#pragma once
#include "features/inventory/older/OlderCells.h"
#include "ui/framework/UICon.h"
#include "ui/lists/Rows.h"

// The player's bag beside his offers: a tap on an item tells about it, and how to offer it.
class ExchangeInvenContainer : public UICon {
 public:
  enum Tab { All, Equip, Etc };
  Widgets Text_InvenTab{this, "Text_InvenTab", 3};
  WIDGETS(Text_InvenCnt)
  Rows<::InvenListItem> InvenListItem{this, "InvenListItem", {.perLine = 4, .row = {124, 124}}};
  CLICKS_EACH(3, InvenTab)

  void onBuilt() override;
  void InvenTab(int tab);
  void InvenReset();  // the same tab, with what is in it now
  void ClickListItem(SceneObject& row) override;

 private:
  int tab_ = All;
  std::vector<uint64_t> listed_;
};
