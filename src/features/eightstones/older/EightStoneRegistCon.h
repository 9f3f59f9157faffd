#pragma once
#include "features/eightstones/EightStoneIcon.h"
#include "features/eightstones/EightStones.h"
#include "ui/Helpers.h"

// One of the eight places.
class ListItem_ESRegist : public View {
 public:
  Child<::EightStoneIcon> EightStoneIcon{this, "EightStoneIcon"};
  WIDGETS(Image_Loc, Image_Selected, Image_Selected_RegistLoc)
  CLICKS(ClickListItem)
  void SetStone(int stone);  // 0: the place is empty
  void ClickListItem();
  Vec2 ownSize() const override { return {112, 112}; }
};

// The stones of a colour in their places, what they give together, and the one that the player has chosen.
class EightStoneRegistCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  enum class DetailInfoType { Held = 1, Registered = 2 };  // its number tells the server what is to be done with it
  Children<::ListItem_ESRegist> ListItem_ESRegist{this, "ListItem_ESRegist", eightstones::placesOfAPage};
  Widgets ListItem_ESLine{this, "ListItem_ESLine", eightstones::placesOfAPage};
  Child<EightStoneIcon> Detail_EightStoneIcon{this, "Detail_EightStoneIcon"};
  WIDGETS(CenterEff, EffectInfo, Text_Effect_Explain, Button_AutoRegist)
  WIDGETS(DetailInfo, Text_Detail_Name, Image_BotBG, Text_Detail_Cnt, Text_Detail_Explain, Button_Type1_Detail,
          Text_RegistOrRemove)
  CLICKS(ClickRegistOrRemove, ClickAutoRegist, DetailInfoClose)

  void Open();
  void SetDetailInfo(int stone, DetailInfoType type);  // again: it goes in, or comes out
  void DetailInfoClose();
  void ClickRegistOrRemove();
  void ClickAutoRegist();  // the best one that he has into each place, all at once
  void RegistResult();     // what he wears has changed
  int ClickedID() const { return clicked_; }
  bool isChosen(int stone) const { return stone == clicked_ && type_ == DetailInfoType::Held; }  // in the list
  void onBuilt() override;

 private:
  int wornAt(int direction) const { return eightstones::wornAt(page_ * eightstones::placesOfAPage + direction); }
  using Places = Array<int32_t, eightstones::places>;
  Places better() const;  // than those that he wears, by place
  void SetRegistEightStone();
  void showDetail(const _TextData_EightStoneInfo& stone);
  int clicked_ = 0, page_ = eightstones::Black;
  DetailInfoType type_ = DetailInfoType::Held;
  std::array<int, eightstones::placesOfAPage> shown_{};
};

namespace older {
int stonesAtHand(int stone);                            // copies beside the one that he wears
std::string effectsOf(const std::vector<int>& stones);  // together, a line for each
}  // namespace older
