#pragma once
#include "features/draws/CardIcon.h"
#include "net/packets/Draws.h"
#include "ui/Helpers.h"

class ListItem_ESRedraw : public ListItem {
 public:
  Child<CardIcon> m_EightStoneIcon{this, "m_EightStoneIcon"};
  WIDGETS(m_Text_Having, m_Text_RemainTime, m_Image_BotBG, m_Image_Badge)
  void ItemSetting(const STRUCT_REDRAWINFO& slot, bool fresh);
  void ClickListItem() override;
  Vec2 ownSize() const override { return {170, 284}; }
};

// Rare stones that were drawn and wait: for some days the player keeps each, or draws another in its place.
class EightStoneConfirmation : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Rows<ListItem_ESRedraw> m_EightStoneInfinityScroll{
      this, "m_EightStoneInfinityScroll", {.perLine = 6, .row = {170, 284}}};
  Child<CardIcon> m_Detail_EightStoneIcon{this, "m_Detail_EightStoneIcon"},
      m_Right_EightStoneIcon{this, "m_Right_EightStoneIcon"};  // beside the question
  WIDGETS(m_Text_Detail_Name, m_Text_Detail_Effect, m_Text_ESChangeCost, m_Text_ESRemainTime, m_Text_ESRemainCount,
          m_Button_Confirm, m_Button_Change, CloseButton, Obj_NoneList)
  WIDGETS(m_ConfirmContainer, m_Text_ConfirmESInfo, m_Text_ConfirmESChangeCost)  // asks before a change
  CLICKS(ClickConfirm, ClickChange, CloseConfirmInfo)
  CLICKS_EACH(2, ClickRedrawConfirmation)

  void ConfirmationTab();
  void ListRedrawItemClick(int slot);
  void CloseConfirmInfo();  // none is chosen
  void ClickConfirm();      // keeps it
  void ClickChange();
  void ClickRedrawConfirmation(bool yes);
  void onBuilt() override;

 private:
  void RedrawListUpdate();
  void showIcons(int stone);
  int m_SelectedESID = 0, m_SelectedESIconID = 0;  // the slot and its stone
  STRUCT_REDRAWINFO asked_{};                      // about which he is asked
  std::set<int> seen_;                             // slots
};
