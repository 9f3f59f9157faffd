#pragma once
#include "features/relics/Tributes.h"
#include "ui/Helpers.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_RelicTribute : public ListItem {
 public:
  Child<ItemIcon_New> TributeIcon{this, "TributeIcon"};
  WIDGETS(Image_Badge)
  CLICKS(ClickListItem)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {124, 124}; }
};

// One of the four kinds that are offered at once; a tap takes one back.
class ListItem_RelicOblation : public View {
 public:
  Child<ItemIcon_New> TributeIcon{this, "TributeIcon"};
  CLICKS(ClickListItem)
  size_t slot = 0;
  int count = 0;  // as it shows
  void ClickListItem();
  Vec2 ownSize() const override { return {124, 124}; }
};

// The player offers tributes up for energy. They stay his until the server has taken them.
class RelicOblationCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr size_t classes = 7;
  static constexpr int everyClass = 6;  // RelicClass: an item's grade, or all
  Widgets Text_GradeTab{this, "Text_GradeTab", classes}, GradeTabSelected{this, "GradeTabSelected", classes},
      Image_Badge_Relic_GradeTab{this, "Image_Badge_Relic_GradeTab", classes};
  Rows<ListItem_RelicTribute> TributeList{this, "TributeList", {.perLine = 5, .row = {124, 124}}};
  Children<ListItem_RelicOblation> OblationList{this, "OblationList", 4};
  Child<ItemIcon_New> TributeIcon{this, "TributeIcon"};
  WIDGETS(_Obj_NoneList, TributeDetailInfoCon, TributeEffectlInfoCon, TributeNameText, TributeInfoText,
          OblationInfoText, OblationCostText, OblationResultText, OblationButton)
  CLICKS_EACH(7, SelectInnerTab)
  CLICKS(AutoResistClick, OblationButtonClick)

  bool forgets = true;  // what was new, as soon as it hides
  void Open();
  void SelectInnerTab(int _Select);
  void SetSelectTribute(int tribute);  // again: one more of it is offered
  void ClearSelectTribute();
  void SetRegist(int tribute, int count);
  void OlblationListItemClick(size_t slot);
  void AutoResistClick();
  void OblationButtonClick();
  void SetOblationResult(int64_t energy);  // so much it has brought
  void draw();
  void onBuilt() override;
  void onDisabled() override;

 private:
  int spare(int tribute) const;
  int64_t cost() const;
  int64_t energy() const;
  int most(const relics::Tribute& tribute) const;  // that can still be offered
  std::vector<int> tributes() const;
  Tabs tabs_{Text_GradeTab, GradeTabSelected};
  relics::Offerings offered_{};
  std::vector<int> listed_;
  int selected_ = 0;
};
