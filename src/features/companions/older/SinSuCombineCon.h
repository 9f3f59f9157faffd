#pragma once
#include <span>

#include "features/companions/older/SinSuIcon.h"
#include "ui/Helpers.h"

class ListItem_SinSuCombine : public View {  // a place for copies of one beast
 public:
  Child<::SinSuIcon> SinSuIcon{this, "SinSuIcon"};
  WIDGETS(Text_Cnt, Image_SinSuBg)
  CLICKS(ClickListItem)
  void SetItem(int beast, int copies);  // 0: free
  void ClickListItem();
  Vec2 ownSize() const override { return {170, 240}; }
};

struct SinSuCombineData {
  size_t iArr = 0;  // the place
  int iCnt = 0;     // copies
};

// Spare copies of up to four beasts of one class. Every four of them become a new beast.
class SinSuCombineCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr size_t slots = 4;
  Children<::ListItem_SinSuCombine> ListItem_SinSuCombine{this, "ListItem_SinSuCombine", int(slots)};
  WIDGETS(Button_CombineTry, Button_Type1_ProspectResult, Text_ResultCnt, Text_Cost)
  CLICKS(ClickAutoRegist, ClickCombine, ClickCombineProspectResult)

  OrderedMap<int, SinSuCombineData> dicCombineMaterials;  // by beast
  static int spare(int beast);                            // copies that can be combined at all

  void CombineOpen();
  void HoldingsChanged();          // what he no longer has leaves its place
  void AddCombineList(int beast);  // one more copy
  void CombineListItemClick(const ::ListItem_SinSuCombine& slot);
  void ClickAutoRegist();
  void ClickCombine() { Combine(false); }
  void ClickCombineProspectResult();  // what can come of them
  void Combine(bool test);            // a test shows some beasts, without an order

  bool waits() const;  // for what comes of an order
  void CombineNetworkResult(int result, std::span<const int> Id);

 private:
  struct SinSu_Info {
    int index = 0, cnt = 0;
  };
  void CombineListInit();
  void showAll();
  void flash(int beast);
  std::vector<SinSu_Info> takeOrder();
  int GetRemainMaterialCnt() const;
  int64_t GetCombineCost() const;
  int CombineGrade() const;  // -1: nothing is in
  std::vector<int> ofOneClass() const;

  std::vector<SinSu_Info> ordered_;
  double until_ = 0;  // no answer comes after this
};

namespace older {
// The answer to an order. False: it came from another window.
bool combinedBeasts(int result, std::span<const int> beasts);
}  // namespace older
