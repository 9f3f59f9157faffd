#pragma once
#include "features/mapae/MapaeRegistIcon.h"

// The tablets that the player wears, and what they give; or a single one from the list beside it.
class MapaeInfoCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Children<MapaeRegistIcon> List_MapaeSlot{this, "List_MapaeSlot", int(tablets::slotLevels.size())};
  WIDGETS(Obj_AssistanceSlotNotice, Text_StatTitle, Text_Stat, Text_StatValue, Img_check, Btn_AutoScrap, BtnCon_Each,
          _AutoEquipBtnCool, Button_Lock, Button_Scrap, Button_DequipAll, _MapaeEquipBgEff)
  CLICKS(ClickScrap_Each, ClickScrapLock, ClickAllDequip, ClickAllAutoEquip)

  void Open();
  void draw();
  void pick(int tablet);  // of the list; a second time: into the first free slot
  int picked() const { return tablet_; }
  void ClickSlot(int slot);
  void ClickScrap_Each();
  void ClickScrapLock();  // whether it can be scrapped
  void ClickAllDequip();
  void ClickAllAutoEquip();  // the best ones, one after another
  bool isAutoEquipActivating() const;

  void onBuilt() override;
  void onFrame() override;
  void onDisabled() override { _MapaeEquipBgEff.hide(); }  // else it begins anew when this shows again

 private:
  void place(int slot);
  int tablet_ = 0, slot_ = -1;
  bool isFirst_ = true;     // what already stands there makes no show
  bool equipping_ = false;  // by itself; the ground lights up when all is done
  double restsUntil_ = 0;
};
