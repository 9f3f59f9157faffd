#pragma once
#include "features/companions/CompanionCard.h"
#include "ui/Helpers.h"
#include "ui/framework/PopUp.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_SinsungStat : public View {
 public:
  WIDGETS(_Text_Stat, _Text_StatValue, _Image_Lock)
  CLICKS(ClickLock)
  void SetListItem(int stat, int value, int grade);  // no stat: the row hides
  void LockChange(bool locked);
  void ClickLock();
  Vec2 ownSize() const override { return {880, 92}; }
};

class ListItem_SinsungItem : public View {
 public:
  Child<ItemIcon_New> _ItemIcon{this, "_ItemIcon"};
  WIDGETS(_Image_Blur)
  Vec2 ownSize() const override { return {120, 120}; }
};

// The traits of a guardian beast or a transformation: rolled anew, for a material and money. What is locked stays.
class UICon_Confirm_Sinsung : public PopUp {
 public:
  static constexpr size_t traits = 4;
  WIDGETS(_Text_Title, _Obj_NonSinsung, _Text_Keep, _Text_Change, _Text_Enchant, _Button_Keep, _Button_Change,
          _Button_Enchant, _Image_Cost, Text_Cost, Text_ConsumeCount)
  Child<CompanionCard> _ListItem_Companion{this, "_ListItem_Companion"};
  Child<ListItem_SinsungItem> _ListItem_SinsungItem{this, "_ListItem_SinsungItem"};
  Children<ListItem_SinsungStat> SinSung_Stat_Before{this, "SinSung_Stat_Before", int(traits)};
  CLICKS(ClickSinSungEnchant, ClickCancel, ClickConfirm, MiniInvenOpen, ClickProbablityInfo, _SimpleExplainOpen)

  using UICon::Open;
  void Open(enum_SinsungType type, int index, uint64_t material);  // 0: the first that he has
  void lock(const ListItem_SinsungStat& row);                      // or no longer
  void ClickSinSungEnchant();
  void ClickCancel() { decide(false); }  // the traits stay
  void ClickConfirm() { decide(true); }  // those rolled last take their place
  void MiniInvenOpen();
  void ClickProbablityInfo();
  void _SimpleExplainOpen();  // what the material is called

  void Close() override;
  void onBuilt() override;
  void OnItemsChanged() override { draw(); }

 protected:
  void SetSinsungItem(uint64_t unique);
  uint64_t material() const { return material_; }
  bool undecided() const;  // a roll that was left open waits to be taken or left; a new one is taken over at once

 private:
  void ChangeSinsungEnchant();
  void decide(bool change);
  void draw();
  const OrderedMap<int, int>* stats() const;  // none: the player no longer has the piece
  uint64_t firstMaterial() const;

  enum_SinsungType type_ = enum_SinsungType::None;
  int index_ = 0;
  uint64_t material_ = 0;
  std::set<int> locked_;               // stats
  std::array<uint32_t, 4> waiting_{};  // that roll
};
