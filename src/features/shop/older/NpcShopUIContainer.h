#pragma once
#include "features/inventory/older/OlderCells.h"
#include "features/shop/UICon_Store.h"

// What is sold in a bundle can be picked by its grade.
class BundleGrades : public View {
 public:
  static constexpr int grades = bundles::lastGroup + 1;
  Widgets Text_BundleDelete_Grade{this, "Text_BundleDeleteGrade", grades};
  CLICKS_EACH(grades, ClickBundleDeleteGrade)
  void ClickBundleDeleteGrade(int group);
  Vec2 ownSize() const override { return {500, 150}; }
};

// The older store: a second tap lists one more at once. Items are sold in bundles too, whole stacks, picked one by one
// or a whole grade.
class NpcShopUIContainer : public UICon_Store {
 public:
  static constexpr bool coversAll = true;
  Child<BundleGrades> BundleDeleteBg{this, "BundleDeleteBg"};
  CLICKS(DealAdd, BuyOrSell)

  using UICon::Open;
  void Open(int npcIndex, FieldId npcFUnique) { OpenBy(npcFUnique.value, npcIndex, false); }
  void onBuilt() override;
  void fill() override;
  void ClickListItem(SceneObject& row) override;
  void OnItemsChanged() override;
  void DealAdd(int iAddType);  // so many more of what is selected; 1000: as many as possible

  void ClickAllSellMode(bool on) override;
  void SetBundleDeleteState(bool on) { ClickAllSellMode(on); }
  void BuyOrSell();
  std::string layoutName() const override { return "UICon_Store"; }
  void ClickBundleDeleteGrade(int group);
  void ClickBundleDelete();

 protected:
  void send() override;  // what is precious is asked about once more

 private:
  void showGrades();
  bool RareDealItemCheck() const;
  std::set<int> ticked_;  // grades
};
