#pragma once
#include "features/draws/older/OlderSynthesis.h"
#include "features/eightstones/EightStoneIcon.h"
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

// Up to four of the player's stones, of one grade and colour. What he offers besides bounds how many become new ones:
// no message names it to the server, and it stays his.
class EightStoneCombineCon : public OlderSynthesis {
 public:
  static constexpr size_t offerings = 4;
  EightStoneCombineCon();
  Children<::ListItem_ESCombine> ListItem_ESCombine{this, "ListItem_ESCombine", slots};
  Children<ItemIcon_New> JemulIcon{this, "JemulIcon", offerings};
  Widgets Text_JemulCnt{this, "Text_JemulCnt", offerings}, Text_JemulNeedCnt{this, "Text_JemulNeedCnt", offerings},
      JemulCheckMark{this, "JemulCheckMark", offerings}, Image_JemulInActive{this, "Image_JemulInActive", offerings};
  CLICKS(CombineMaterialAutoRegist, ClickProspectResult, ClickShop)
  CLICKS_EACH(offerings, ClickJemulItemCheckBox)

  void CombineTab();               // it opens: nothing is offered
  void AddCombineList(int stone);  // one more copy
  void CombineListItemClick(const ::ListItem_ESCombine& place) { take(place.EightStoneIcon->stone); }
  void CombineMaterialAutoRegist() { fill(); }
  void ClickJemulItemCheckBox(int offering);
  void ClickProspectResult();  // what can come of them
  void ClickShop();

 private:
  int atHand(int stone) const override;
  std::optional<int> groupOf(int stone) const override;
  void showPlace(size_t place, int stone, int copies) override { ListItem_ESCombine[place].SetItem(stone, copies); }
  void showResults(int count) override;
  void send(std::span<const int> eightStone_Info) override;
  void waitsToBeKept() override;
  void settled(bool goesOn) override;
  void UpdateCombineJemulItem(int needed);
  int GetCombinelimitCntByJemulItem();  // -1: nothing is offered
  int mostResults() override;
};

namespace older {
// The answer to an order. False: it came from another window.
bool combinedStones(int result, std::span<const int> stones);
}  // namespace older
