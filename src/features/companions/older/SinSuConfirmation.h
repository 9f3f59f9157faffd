#pragma once
#include "features/companions/older/SinSuIcon.h"
#include "net/packets/Draws.h"
#include "ui/Helpers.h"

class ListItem_SinSuRedraw : public ListItem {
 public:
  Child<::SinSuIcon> m_SinSuIcon{this, "m_SinSuIcon"};
  WIDGETS(m_Text_Having, m_Text_RemainTime, m_Image_Badge)
  void ItemSetting(const STRUCT_REDRAWINFO& slot, bool fresh);
  void ClickListItem() override;
  Vec2 ownSize() const override { return {170, 284}; }
};

// Rare beasts that were drawn and wait: for some days the player keeps each, or draws another in its place.
class SinSuConfirmation : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Rows<ListItem_SinSuRedraw> m_SinsuInfinityScroll{this, "m_SinsuInfinityScroll", {.perLine = 6, .row = {170, 284}}};
  Child<SinSuIcon> m_SinSuIcon{this, "m_SinSuIcon"};
  WIDGETS(m_Text_SinSuName, m_Text_SinSuEffText, m_Text_SinSuChangeCost, m_Text_SinSuRemainTime,
          m_Text_SinSuRemainCount, m_Button_Confirm, m_Button_Change, Obj_NoneList)
  CLICKS(ClickConfirm, ClickChange)

  void ConfirmationTab();
  void ListRedrawItemClick(int slot);  // 0: none is chosen
  void ClickConfirm();                 // keeps it
  void ClickChange();
  void onBuilt() override;

 private:
  void RedrawListUpdate();
  void showNone();
  void showPrice(const STRUCT_REDRAWINFO& slot);
  int m_SelectedSinSuID = 0;  // the slot
  std::set<int> seen_;        // slots
};
