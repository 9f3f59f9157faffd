#pragma once
#include "features/companions/older/SinSuIcon.h"
#include "ui/Helpers.h"
#include "ui/framework/PopUp.h"

struct _TextData_SinSuCollectionInfo;

namespace older {
// Entries of the beasts' book that have become whole and that he hasn't looked at yet.
extern State<std::vector<int>> list_Badge_SinSuCollectionID;
}  // namespace older

class SinSuSuJibCon : public View {  // a beast that an entry asks for
 public:
  Child<::SinSuIcon> SinSuIcon{this, "SinSuIcon"};
  WIDGETS(Image_InActive)
  Vec2 ownSize() const override { return {96, 136}; }
};

class ListItem_SinSuSuJib : public ListItem {
 public:
  WIDGETS(Image_Complete, Image_Badge, Text_Name, Text_Eff)
  Children<::SinSuSuJibCon> SinSuSuJibCon{this, "SinSuSuJibCon", 8};
  void SetListItem(const _TextData_SinSuCollectionInfo& entry, bool fresh);
  Vec2 ownSize() const override { return {1220, 172}; }
};

// The book's entries of a class, and how much of the whole book he has.
class SinSuSuJibContainer : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Rows<::ListItem_SinSuSuJib> ListItem_SinSuSuJib{this, "ListItem_SinSuSuJib"};
  WIDGETS(Text_SuJibEff, Image_AchiveBar, Text_Achive, Obj_NoneList)
  void Open(SinSuClass sinSuClass);
  void draw();

 private:
  void SetSinSuSuJibEff();
  SinSuClass class_ = SinSuClass::All;
};

// The entries that ask for one beast.
class OwnSinSuSuJibCon : public PopUp {
 public:
  WIDGETS(Text_Title, Obj_NoneList)
  Rows<::ListItem_SinSuSuJib> ListItem_SinSuSuJib{this, "ListItem_SinSuSuJib"};
  using UICon::Open;
  void Open(int id);
};
