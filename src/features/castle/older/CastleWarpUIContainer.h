#pragma once
#include "features/castle/older/OlderCastles.h"
#include "ui/Helpers.h"

// A castle that is fought for, and the ways to the player's side.
class ListItem_CastleWarp : public ListItem {
 public:
  WIDGETS(Image_Castle_Tab, Text_CastleName, Image_MunpaMark, Text_MunpaName, Text_ProgressTime, Text_CostCoin)
  Widgets Button_Type1_Warp{this, "Button_Warp", 3};
  CLICKS_EACH(3, ClickWarp)
  void show(int castle);
  void ClickWarp(int way);
  static std::string phaseText(uint32_t left);  // of the war
};

// On the older main screen: the way there, and how far the first war is that has begun.
class Button_CastleWarp : public View {
 public:
  WIDGETS(Text_CastleWarp)
  CLICKS(CastleWarpOpen)
  void TimeProgress();  // hides it where there is none
  void CastleWarpOpen();
  Vec2 ownSize() const override { return {560, 84}; }
};

class CastleWarpUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Obj_NoneList)
  Rows<ListItem_CastleWarp> Button_Type1_CastleWarp{this, "Button_Type1_CastleWarp"};
  void onBuilt() override;
  void fill() override;
  void CastleWarp(int castleID, castle::Order warpType);
  static std::vector<castle::Order> waysTo(int castle);  // that are open to the player

 private:
  std::vector<int> listed_;
};
