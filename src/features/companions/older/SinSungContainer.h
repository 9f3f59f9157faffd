#pragma once
#include <span>

#include "features/companions/older/SinSuIcon.h"
#include "features/inventory/older/ItemIcon.h"
#include "ui/Helpers.h"
#include "ui/framework/BackKey.h"
#include "ui/framework/PopUp.h"

class ListItem_BuyeoItem : public ListItem {  // an item that gives traits
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  void ClickListItem() override;
  Vec2 ownSize() const override { return {124, 124}; }
};

class SinSung_Stat : public View {  // a trait; it comes out from under its cover
 public:
  WIDGETS(Text_Stat, Text_Var, Cover)
  void SetStat(int stat, int value);  // no stat: the row hides
  Vec2 ownSize() const override { return {420, 64}; }
};

// An item gives a beast new traits. The player sees them beside those that it had, and takes them or gives them up.
class SinSungContainer : public PopUp {
 public:
  static constexpr size_t traits = 4;
  WIDGETS(Text_Title, Text_NoTraits, Text_BuyeoItemName, Text_Max, Text_My, Text_Cost, Image_Cost)
  WIDGETS(Image_EffAlpha_Before, Image_EffAlpha_After, Image_NotRegist_Item, Obj_NoneList)
  WIDGETS(Button_Type1_SinSungBuyeo, Button_Type1_Cancel, Button_Type1_Confirm)
  Child<::SinSuIcon> SinSuIcon{this, "SinSuIcon"};
  Child<ItemIcon> BuyeoItemIcon{this, "BuyeoItemIcon"};
  Children<SinSung_Stat> SinSung_Stat_Before{this, "SinSung_Stat_Before", int(traits)},
      SinSung_Stat_After{this, "SinSung_Stat_After", int(traits)};
  Rows<::ListItem_BuyeoItem> ListItem_BuyeoItem{this, "ListItem_BuyeoItem", {.perLine = 4, .row = {124, 124}}};
  CLICKS(ClickBuyeoItemIcon, ClickSinSungBuyeo, ClickClose, ClickCancel, ClickConfirm)
  WIDGETS(TestContainer)  // developers show it, to see new traits without a server
  CLICKS(SinSungBuyeoTest, SinSungBuyeoApplyTest)
  BACK_KEY(ClickClose())

  using UICon::Open;
  void Open(int sinsuID, uint64_t itemUnique);  // 0: no item is chosen
  void Close() override;                        // back to the beast
  void ClickBuyeoItem(uint64_t unique);
  void ClickBuyeoItemIcon();  // lets the item go
  void ClickSinSungBuyeo();
  void ClickClose();    // asks first while new traits wait
  void ClickCancel();   // the beast keeps those that it had
  void ClickConfirm();  // it takes the new ones
  void ItemUpdate();
  void onBuilt() override;

  using Words = std::span<const uint32_t>;  // a stat each, its value above it
  void SinSungBuyeoResult(Words sinsungInfo);
  void SinSungBuyeoApplyResult(int iConfirm);
  void SinSungBuyeoTest();
  void SinSungBuyeoApplyTest();
  int OpenSinSuID = 0;

 private:
  void SetBuyeoItem(uint64_t unique);
  static void showWords(Children<SinSung_Stat>& rows, Words words);
  void showTraits();
  void offerChoice(bool waits);
  void decide(const char* question, int answer, bool leaves);
  std::vector<uint64_t> items_;
  uint64_t BuyeoItemUnique = 0;
  bool bSinSungState = false;  // new traits wait for his choice
};
