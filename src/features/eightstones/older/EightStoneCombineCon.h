#pragma once
#include <span>

#include "features/eightstones/EightStoneIcon.h"
#include "ui/Helpers.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_ESCombine : public View {  // a place for copies of one stone
 public:
  Child<::EightStoneIcon> EightStoneIcon{this, "EightStoneIcon"};
  WIDGETS(Text_Cnt)
  CLICKS(ClickListItem)
  void SetItem(int stone, int copies);  // 0: free
  void ClickListItem();
  Vec2 ownSize() const override { return {124, 124}; }
};

// Up to four of the player's stones, of one grade and colour. Every four copies become a new stone. What he offers
// besides bounds how many: no message names it to the server, and it stays his.
class EightStoneCombineCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr size_t slots = 4, offerings = 4;
  struct CombineData {
    size_t iArr = 0;  // the place
    int iCnt = 0;     // copies
  };
  Children<::ListItem_ESCombine> ListItem_ESCombine{this, "ListItem_ESCombine", slots};
  Children<ItemIcon_New> JemulIcon{this, "JemulIcon", offerings};
  Widgets Text_JemulCnt{this, "Text_JemulCnt", offerings}, Text_JemulNeedCnt{this, "Text_JemulNeedCnt", offerings},
      JemulCheckMark{this, "JemulCheckMark", offerings}, Image_JemulInActive{this, "Image_JemulInActive", offerings};
  WIDGETS(Button_CombineTry, Button_Type1_ProspectResult, Text_ResultCnt, Text_Cost)
  CLICKS(CombineMaterialAutoRegist, ClickCombine, ClickProspectResult, ClickShop)
  CLICKS_EACH(offerings, ClickJemulItemCheckBox)

  OrderedMap<int, CombineData> dicCombineMaterials;  // by stone
  void CombineTab();                                 // it opens: nothing is offered
  void CombineListInit();
  void HoldingsChanged();
  void AddCombineList(int stone);  // one more copy
  void CombineListItemClick(const ::ListItem_ESCombine& place);
  void CombineMaterialAutoRegist();
  void ClickJemulItemCheckBox(int offering);
  void ClickCombine() { Combine(false); }
  void Combine(bool test);     // a test shows how it would come out, and asks nobody
  void ClickProspectResult();  // what can come of them
  void ClickShop();

  bool waits() const;  // for what comes of an order
  void CombineNetworkResult(int result, std::span<const int> Id);

 private:
  struct EightStone_Info {
    int index = 0, cnt = 0;
  };
  void showAll();
  void UpdateCombineJemulItem();
  std::vector<EightStone_Info> takeOrder();
  int copies() const;
  int CombineGrade() const;  // -1: nothing is in
  int64_t GetCombineCost() const;
  int GetCombinelimitCntByJemulItem();  // -1: nothing is offered
  std::vector<int> together() const;
  std::vector<EightStone_Info> eightStone_Info;  // that are ordered
  double until_ = 0;                             // no answer comes after this
};

namespace older {
// The answer to an order. False: it came from another window.
bool combinedStones(int result, std::span<const int> stones);
}  // namespace older
