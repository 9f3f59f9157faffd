#pragma once
#include "engine/ui/View.h"
#include "features/draws/Kinds.h"

// The small picture of a piece of any kind, in its grade's frame and with its name.
class CardIcon : public View {
 public:
  WIDGETS(Image_GradeBg, Image_Icon, Text_Name)
  CLICKS(ClickItemIcon)
  int piece = 0;                               // 0: none shows
  void show(const CardKind& kind, int piece);  // an unknown one: empty
  void ClickItemIcon();                        // tells its name, where no button around it takes the tap
  void onBuilt() override;
  Vec2 ownSize() const override { return {170, 240}; }

 private:
  GachaType kind_ = GachaType::Null;
};

std::string inShortLines(std::string_view name);  // for narrow cards: of seven letters, broken at blanks
