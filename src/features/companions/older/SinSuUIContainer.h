#pragma once
#include "features/companions/older/SinSuCombineCon.h"
#include "features/companions/older/SinSuConfirmation.h"
#include "features/companions/older/SinSuQuickSlots.h"
#include "features/companions/older/SinSuSuJibContainer.h"
#include "features/companions/older/SinSungContainer.h"

class ListItem_SinSu : public ListItem {
 public:
  Child<::SinSuIcon> SinSuIcon{this, "SinSuIcon"};
  WIDGETS(Text_Cnt, Image_Badge, Image_InActive)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {170, 240}; }
};

// The older screen of the beasts. Its first tab tells about each, calls it with a charm and puts it on quick slots; the
// others combine spare copies, show the book, and keep or change rare ones that were drawn.
class SinSuUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  static constexpr int SinSuSummonBujeog = 4019;  // the charm
  enum SinSuMainTab { SinSu, Combine, Collection, Confirmation, mainTabs };
  static constexpr int classTabs = int(SinSuClass::All) + 1;

  Widgets Text_MainTab{this, "Text_MainTab", mainTabs}, Checkmark_Main{this, "Checkmark_Main", mainTabs};
  Widgets Text_InnerTab{this, "Text_InnerTab", classTabs}, Checkmark_Inner{this, "Checkmark_Inner", classTabs};
  Widgets Image_Badge_SinSu_GradeTab{this, "Image_Badge_SinSu_GradeTab", classTabs};
  WIDGETS(Image_Badge_SinSuTab, Image_Badge_CollectionTab, Image_Badge_ConfirmationTab)
  WIDGETS(InnerTabs, SinSuListCon, SinSuInfoCon, EffectScroll, Obj_NoneSinSu)

  Rows<::ListItem_SinSu> ListItem_SinSu{this, "ListItem_SinSu", {.perLine = 4, .row = {170, 240}}};
  Child<::SinSuIcon> SinSuIcon{this, "SinSuIcon"};
  WIDGETS(Text_SinSuName, Text_SinSuEff, Text_SinSeongEff, Text_SinSuBuJeogCnt)
  WIDGETS(Button_Type1_SinSung_Buyeo, Button_Type1_QuickRegist, Button_Type1_Summon)
  Child<::SinSuCombineCon> SinSuCombineCon{this, "SinSuCombineCon"};
  Child<::SinSuSuJibContainer> SinSuSuJibContainer{this, "SinSuSuJibContainer"};
  Child<SinSuConfirmation> m_SinSuConfirmation{this, "m_SinSuConfirmation"};
  Child<::QuickRegistCon> QuickRegistCon{this, "QuickRegistCon"};  // these lie over the others
  Child<::OwnSinSuSuJibCon> OwnSinSuSuJibCon{this, "OwnSinSuSuJibCon"};
  Child<::SinSungContainer> SinSungContainer{this, "SinSungContainer"};
  CLICKS_EACH(mainTabs, ClickMainTab)
  CLICKS_EACH(classTabs, ClickInnerTab)
  CLICKS(ClickOwnSuJib, ClickQuickRegist, ClickSinSungBuyeo, ClickSummon)
  BACK_KEY(leave())

  using UICon::Open;
  void Open(int sid);  // with this beast; 0: the first one
  void ShowBeast(int sid) { _ClickMainTab(SinSu, sid); }
  void ClickMainTab(int tab) { _ClickMainTab(SinSuMainTab(tab), 0); }
  void ClickInnerTab(int tab) { _ClickInnerTab(SinSuClass(tab), 0); }
  SinSuClass CurSinSuClass() const { return SinSuClass(innerTabs_.picked()); }
  void SetSinSuList(int sid);
  void WaitsToBeKept();  // a rare one that was combined: his last look at the others doesn't count
  void ListItemClick(int beast);

  void ClickOwnSuJib();  // the book's entries that ask for it
  void ClickQuickRegist() { QuickRegistCon->Open(); }
  void ClickSinSungBuyeo() { SinSungBuyeoOpen(0); }
  void SinSungBuyeoOpen(uint64_t itemUnique);
  void ClickSummon();
  static bool hasCharm();  // the player hears when he has none
  int iClickedSinSuID = 0;

  void onBuilt() override;
  void OnItemsChanged() override;
  void OnBadges() override;

 private:
  SinSuMainTab CurMainTab() const { return SinSuMainTab(mainTabs_.picked()); }
  void _ClickMainTab(SinSuMainTab tab, int sid);
  void _ClickInnerTab(SinSuClass tab, int sid);
  void SetSinSuListItem(::ListItem_SinSu& row, int beast) const;
  int copiesToShow(int beast) const;
  void SetDetailInfo(int beast);
  void draw();
  void leave();  // what he has looked at is no longer new

  Tabs mainTabs_{Text_MainTab, Checkmark_Main}, innerTabs_{Text_InnerTab, Checkmark_Inner};
  std::array<bool, mainTabs> visited_{};
  std::vector<int> listed_;
};
