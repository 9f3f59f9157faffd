#pragma once
#include "features/companions/older/SinSuIcon.h"
#include "features/draws/older/OlderSynthesis.h"

class ListItem_SinSuCombine : public View {  // a place for copies of one beast
 public:
  Child<::SinSuIcon> SinSuIcon{this, "SinSuIcon"};
  WIDGETS(Text_Cnt, Image_SinSuBg)
  CLICKS(ClickListItem)
  void SetItem(int beast, int copies);  // 0: free
  void ClickListItem();
  Vec2 ownSize() const override { return {170, 240}; }
};

// Spare copies of up to four beasts of one class.
class SinSuCombineCon : public OlderSynthesis {
 public:
  SinSuCombineCon();
  Children<::ListItem_SinSuCombine> ListItem_SinSuCombine{this, "ListItem_SinSuCombine", int(slots)};
  CLICKS(ClickAutoRegist, ClickCombineProspectResult)

  static int spare(int beast);  // copies that can be combined at all
  void CombineOpen();
  void AddCombineList(int beast);  // one more copy
  void CombineListItemClick(const ::ListItem_SinSuCombine& slot) { take(slot.SinSuIcon->piece); }
  void ClickAutoRegist();
  void ClickCombineProspectResult();  // what can come of them

 private:
  int atHand(int beast) const override { return spare(beast); }
  std::optional<int> groupOf(int beast) const override;
  void showPlace(size_t place, int beast, int copies) override { ListItem_SinSuCombine[place].SetItem(beast, copies); }
  void showResults(int count) override;
  void send(std::span<const int> SinSu_Info) override;
  void spend(int beast, int copies) override;
  void waitsToBeKept() override;
  void flash(int beast);
};

namespace older {
// The answer to an order. False: it came from another window.
bool combinedBeasts(int result, std::span<const int> beasts);
}  // namespace older
