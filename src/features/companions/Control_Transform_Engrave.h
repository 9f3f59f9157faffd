#pragma once
#include "features/companions/CompanionKind.h"
#include "ui/Helpers.h"
#include "ui/framework/TabPanel.h"
#include "ui/items/ItemIcon_New.h"

struct _TextData_EngraveTransform;
const _TextData_EngraveTransform* engravingOf(int form);  // none: nothing is engraved
std::string engravingText(int form);                      // its stat; empty without one

// A group of stones that give the same stats. One of them shows: the first that the player has, or the one he chose.
class TransformEngrave_Material : public View {
 public:
  Child<ItemIcon_New> _ItemIcon{this, "_ItemIcon"};
  WIDGETS(_Image_Blur, _Text_MaterialName, _obj_Material, _obj_SwitchItem, Highlight)
  CLICKS(OnClickItemIcon, OnClick_Explain, OnClick_Switch)
  int item = 0, group = 0;
  void SetToEngraveGroup(int itsGroup);  // 0: it hides
  void OnClickItemIcon();
  void OnClick_Explain();  // what its stones can give
  void OnClick_Switch();   // to another of them
  Vec2 ownSize() const override { return {190, 330}; }

 private:
  void SetItemIcon_Index(int itsItem);
};

// Engraves another body with one more stat. The stone decides which ones can come; the new one replaces the last.
class Control_Transform_Engrave : public TabPanel {
 public:
  WIDGETS(Image_TransformBig, Image_TransformNameBG, Text_TransformName, _TextArr_CurStat, _TR_BaseRect_CurStat,
          _Button_Engrave)
  Widgets _TextArr{this, "_TextArr", 2};  // the value, the stat
  Widgets Effect_GradeBg{this, "Effect_GradeBg", 4};
  Children<TransformEngrave_Material> _Materials{this, "_Materials", 6};
  CLICKS(ClickEngrave)

  using UICon::Open;
  void Open_TransformIndex(int form);
  void ClickMaterial(int item);  // 0, or one that he lacks: none is chosen
  void ClickEngrave();
  void ClickEngrave_ServerRespone(int result, int form);
  void draw();
  void OnItemsChanged() override;
  void Close() override;
  static bool isOn();  // the operator offers it

 protected:
  virtual const CardKind& pieces() const;
  virtual bool holds() const;  // does the player have the piece?
  virtual const _TextData_EngraveTransform* engraving() const { return engravingOf(form_); }
  virtual int number() const { return form_; }  // the piece's in messages
  int form_ = 0;

 private:
  Routine IE_EngraveAnimation();
  int material_ = 0;
  bool waits_ = false;
  RoutineHandle engraving_;
};

namespace NetworkMain {
void Transform_Engrave(int i32TransformIndex, uint64_t i32MaterialUnique);
}
