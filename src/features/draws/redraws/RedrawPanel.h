#pragma once
#include "features/draws/Kinds.h"
#include "net/packets/Draws.h"
#include "ui/lists/Rows.h"

// A drawn piece that waits: for some days the player keeps it, or draws another of its grade in its place.
class ListItem_Redraw : public ListItem {
 public:
  WIDGETS(Image_Icon, Image_Possession, Text_Name, Text_Effect, Text_EffectValue, Text_RedrawCnt, m_Text_RemainTime,
          Text_redraw, Image_redraw, Text_RedrawGoods, Text_redrawLimit, Button_Redraw)
  Widgets Effect_GradeBg{this, "Effect_GradeBg", 6};
  CLICKS(Redraw, Confirmation)
  void fill(const CardKind& kind, const STRUCT_REDRAWINFO& slot);
  void Redraw();
  void Confirmation();
  Vec2 ownSize() const override { return {592, 520}; }

 private:
  void showPrice(const CardKind& kind, const STRUCT_REDRAWINFO& slot);
};

// All that wait, of one kind. It asks for them when it opens, and lives in any screen:
//   Child<RedrawPanel> RedrawCon{this, "RedrawCon"};   RedrawCon->Open(GachaType::MAPAE);
class RedrawPanel : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(_Obj_NoneList)
  Rows<ListItem_Redraw, InfinitScroll_Horizontal> _InfinitScroll_Horizontal{this, "_InfinitScroll_Horizontal"};
  void Open(GachaType type);
  void ClickConfirm(int slot);  // to keep its piece
  void ClickChange(int slot);   // to draw another

  void onBuilt() override;

 private:
  const STRUCT_REDRAWINFO* find(int slot) const;
  void ask(int slot, bool keeps);
  void draw();
  const CardKind* kind_ = nullptr;
};
