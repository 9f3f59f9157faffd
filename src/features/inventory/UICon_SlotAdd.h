#pragma once
#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "features/inventory/BagMessages.h"
#include "ui/framework/UICon.h"

// More slots for the bag or the storage, five at a time.
class UICon_SlotAdd : public UICon {
 public:
  WIDGETS(Text_MainInfo, _Text_CurSlot, _Text_WantSlot, _Text_SlotAddCost, _Slider_Slot, _Button_SlotAdd)
  CLICKS(SlotAddSliderValueChange, ClickSlotValue, ClickBuySlotAdd)
  using UICon::Open;
  void Open(SlotsOf which);
  void onBuilt() override {
    follow(*this, GameMain::purseChanged, [this] { SlotAddSliderValueChange(); });
  }
  void SlotAddSliderValueChange();
  void ClickSlotValue(int steps);
  void ClickBuySlotAdd();

 private:
  int wanted() const;
  int cost() const;
  SlotsOf which_ = SlotsOf::Inventory;
  int now_ = 0;
};
