#pragma once
#include "net/packets/Exchange.h"
#include "ui/framework/UICon.h"
#include "ui/widgets/RangeSlider.h"

enum class SearchingCondition_Sort_New : int {
  HighRemainTime,
  LowRemainTime,
  LowPrice,
  HighPrice,
  LowEachPrice,
  HighEachPrice
};

// Which offers of an item are listed. All zero: every one of them.
struct SearchSettings {
  SearchingCondition_Sort_New SortType{};
  int Qulity = 0, Element = 0, MinGemSlot = 0, MaxGemSlot = 0, UniqueNum = 0;
  int MinReinforce = 0, MaxReinforce = 0, MinElementForcement = 0, MaxElementForcement = 0;
};

// Their order, and the panel that narrows them down. As it narrows the kinds down too, it opens above them as well:
// who finds none is never far from why.
class ExchangeCon_SarchSetting : public View {
 public:
  WIDGETS(Panel, Row_Sort, ButtonSet_SettiongOpen, Text_Reinforement, Text_Element)
  Widgets Obj_SortTap{this, "Obj_SortTap", 3}, Image_Sort{this, "Image_Sort", 3};
  Widgets Quality{this, "Quality", 5}, Element{this, "Element", 6}, Socket{this, "Socket", 4},
      Unique{this, "Unique", 4};
  Child<RangeSlider> RangeSlider_Reinforement{this, "RangeSlider_Reinforement"},
      RangeSlider_Element{this, "RangeSlider_Element"};
  CLICKS(Open, Close, OptionReset, OptionApply, ClickRemainTime, ClickEachPrice, ClickSumPrice)
  CLICKS_EACH(6, SetQulity, SetElement, SetSocket, SetUnique)
  static constexpr bool fillsItsPlace = true;

  void onBuilt() override;
  void Open();
  void Close() { Panel.hide(); }
  void OptionReset();
  void OptionApply();
  void ClickRemainTime();
  void ClickEachPrice();
  void ClickSumPrice();
  void SetQulity(int option) { choose(Quality, chosen_.Qulity = option); }
  void SetElement(int option) { choose(Element, chosen_.Element = option); }
  void SetSocket(int option) { choose(Socket, chosen_.MinGemSlot = option); }
  void SetUnique(int option) { choose(Unique, chosen_.UniqueNum = option); }
  void apply(CP_Trade_Process& question) const;
  bool narrows() const;       // not everything is listed
  void begin(bool listings);  // something else is to be listed: kinds have no order to choose

 private:
  using Sort = SearchingCondition_Sort_New;
  void sort(Sort first, Sort second);  // again: the other way round
  void choose(Widgets& marks, int option);
  void showSort();
  void showRanges();
  SearchSettings applied_, chosen_;
};
