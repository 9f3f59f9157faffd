#pragma once
#include "core/Items.h"
#include "data/growth/TextData_Alchemy.h"
#include "features/alchemy/GoblinJar.h"
#include "ui/dialogs/login/Confirm_ExplanationInfo.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

enum class enum_AlchemyListType { ListItem = 0, Expectation = 1, Matter = 2 };

// A thing on the alchemist's table: what could go into the jar, what is in it, or what may come out. A tap moves it, a
// finger that rests on it shows its detail.
class ListItem_AlchemyList : public ListItem {
 public:
  Child<ItemIcon_New> _ItemIcon{this, "_ItemIcon"};
  WIDGETS(_ImageContents, _Image_Time)
  CLICKS(ClickListItem)
  enum_AlchemyListType enum_Type = enum_AlchemyListType::ListItem;

  void SetItem(const ItemLiveData_New* item);  // none: an empty place
  void SetExpectationItem(int index);
  void ClickListItem() override;
  void ShowItemDetail();
  void onBuilt() override;
  Vec2 ownSize() const override { return {110, 110}; }
};

// How many materials of one grade the jar wants.
class ListItem_AlchemyEssential : public View {
 public:
  WIDGETS(_Image_Box, Image_Check, Text_Essential)
  void show(int grade, int needed, int there);
  Vec2 ownSize() const override { return {168, 44}; }
};

// Five pieces of equipment become one new thing. An essence binds them and shows what may come; that can be drawn anew
// for money. The server opens the screen by its answer, with what its jar still holds.
class UICon_Alchemy : public UICon {
 public:
  static constexpr size_t places = 5;
  WIDGETS(Button_Confirm, Text_Confirm, Button_Reset, Button_Alchemy, ExpectationLockContainer, _Image_Lock,
          _Obj_ListNone)
  Widgets _Text_SubTab{this, "_Text_SubTab", 7}, Image_Active{this, "Image_Active", 7};
  Rows<ListItem_AlchemyList> _InfinitScroll{this, "_InfinitScroll", {.perLine = 5, .row = {110, 110}}};
  Children<ListItem_AlchemyList> ListItem_AlchemyMatter{this, "ListItem_AlchemyMatter", int(places)},
      ListItem_AlchemyExpectation{this, "ListItem_AlchemyExpectation", int(places)};
  Children<ListItem_AlchemyEssential> EssentialCon{this, "EssentialCon", 6};
  Child<ItemIcon_New> ResetItemIcon{this, "ResetItemIcon"};
  Child<GoblinJar> _JarSkeletonCon{this, "_JarSkeletonCon"};
  Child<Confirm_ExplanationInfo> _Confirm_ExplanationInfo{this, "_Confirm_ExplanationInfo"};
  CLICKS(ClickTabButton, ClickReLoad, ClickAlchemyStart, ClickProbability, ClickAlchemyCashShopOpen, ClickExplanation)

  void onBuilt() override;
  void OpenBy(uint64_t, int, bool) override;  // asks the server
  using UICon::Open;
  void Open(const std::vector<int>& expected);  // with what its jar holds
  void fill() override { SettingUI(); }
  void SettingUI();  // an empty jar
  void OnItemsChanged() override;

  void ClickTabButton(int grade);  // 7: all
  void tap(ListItem_AlchemyList& row);
  void RemoveMatterItem(uint64_t unique);

  void ClickReLoad();  // what may come: for the first time, or anew
  void SetExpectationItem(const std::vector<int>& expected);
  void ClickAlchemyStart();
  void ClickProbability();
  void ClickExplanation() { _Confirm_ExplanationInfo->Open(); }
  void ClickAlchemyCashShopOpen();

 private:
  using Row = _TextData_Alchemy;
  bool GetMatterItemCheck() const;  // every place is taken
  std::array<uint64_t, places> uniques() const;
  bool isCandidate(const ItemLiveData_New& item) const;
  void offer(uint64_t unique);          // asks before what is precious
  bool SetMatterItem(uint64_t unique);  // into the first free place
  int missingGrade(int grade) const;    // that could no longer be fulfilled with one more of this; 0: none
  int inJar(int grade) const;
  const Row* GetAlchemyPoint() const;  // what the materials are worth; none: null
  void listCandidates();
  void draw();
  Routine ExpectationCo(std::vector<int> expected);
  Routine perform();

  std::array<std::optional<ItemLiveData_New>, places> Array_MatterItem;
  std::vector<int> List_Expectation;
  bool bMatterConfirmed = false;  // the server holds them
  int iRank = 7;
  std::vector<uint64_t> List_ViewItem;
  RoutineHandle expectationCo, performing_;
};
