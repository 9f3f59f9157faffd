#pragma once
#include "features/inventory/older/ItemIcon.h"

// What came of a combination, face down until the player turns it over.
class CombineCard : public View {
 public:
  WIDGETS(Image_Deco_C, Image_ClickEff, Text_Name)
  CLICKS(ClickResult)
  std::function<void()> turned;  // for who has dealt it
  void SetCard(int piece);
  void ClickResult();       // others of its kind run past before it opens
  void CardChangeEffEnd();  // it is open
  bool isOpen() const { return bOpen; }
  Vec2 ownSize() const override { return {170, 240}; }

 protected:
  struct Face {
    std::string icon, name;
    int grade = 0;  // 0: the name keeps its colour
  };
  virtual std::vector<int> all() const = 0;
  virtual std::optional<Face> face(int piece) const = 0;  // none: there is no such piece
  virtual void showIcon(const std::string& icon) = 0;     // empty: none

 private:
  void flash();
  Routine CardChangeEff();
  RoutineHandle corRoutine;
  int piece_ = 0;
  bool bClicked = false, bOpen = false;
};

class ListItem_BuJeogCombineResult : public CombineCard {
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  std::vector<int> all() const override;
  std::optional<Face> face(int talisman) const override;
  void showIcon(const std::string& icon) override;
};
class ListItem_HorseCombineResult : public CombineCard {
  WIDGETS(Image_Horse)
  std::vector<int> all() const override;
  std::optional<Face> face(int horse) const override;
  void showIcon(const std::string& icon) override;
};

// Rows for lists of what can be combined: they show what they are given.
class ListItem_Horse : public View {
 public:
  WIDGETS(Image_Horse, Image_BotBG, Image_UnRegist, Image_InActive, Image_Regist, Text_Cnt)
  int HIdx = 0, FavoritesDicKey = 0, UIType = 0;
};
class ListItem_HorseCombine : public View {
 public:
  WIDGETS(Button_Horse, Image_Regist, Image_Horse, Text_Cnt)
  int HIdx = 0, CombineCnt = 0;
};
class ListItem_BuJeogCombine : public View {
 public:
  WIDGETS(Button_BuJeog, Image_Regist, Image_BuJeog, Text_Name, Text_Cnt)
  int BIdx = 0, CombineCnt = 0;
};
