#pragma once
#include "features/castle/older/OlderCastles.h"
#include "ui/Helpers.h"

// Both sides of a castle's war raise a corps of players from outside. Its members are listed by what they have done, or
// before the war by their level.
namespace castle {
constexpr int challengersCorps = 1'000'000;  // beside the castle's number, where both sides recruit
struct Bounty {                              // what the guild pays each of its corps
  int castle = 0, dia = 0, coin = 0;
};
inline bool recruits(int castle) { return phaseOf(castle) == enum_CastleState::MercenaryRecruit; }
int limitOf(int castle, bool challengers);  // so many may serve on a side
}  // namespace castle

enum class enum_MercenaryListType { Recruit = 0, Volunteer = 1, Reward = 2 };

class ListItem_Mercenary : public ListItem {
 public:
  WIDGETS(Text_Rank, Text_Level, Image_Job, Text_Name, Text_Contribution, Text_Reward_Dia, Text_Reward_Coin)
  Widget Button_Type1{this, "Button_ListItem"};
  CLICKS(ClickListItem)
  void ClickListItem() override;
};
class InfinitScroll_Mercenary : public UICon {
 public:
  struct Bar {  // below the list
    castle::Bounty bounty;
    std::string cnt, btnText;
    bool can = false;
    class_MunpaSimpleInfo guild;
  };
  WIDGETS(Image_Munpa, Text_Munpa, Text_Cnt, Text_Bounty_Dia, Text_Bounty_Coin, Obj_NoneList)
  Widget Button_Bot{this, "Button_BotBtn"};
  Widget Rewards{this, "Rewards"};  // their columns
  Rows<ListItem_Mercenary> list_ListItem_Mercenary{this, "list_ListItem_Mercenary"};
  CLICKS(ClickBotBtn)
  enum_MercenaryListType ListType{};

  void onBuilt() override;
  void ScrollListSet(int castleID, enum_MercenaryListType type);
  void SetBotUI(const Bar& bar);
  void ClickBotBtn();

 private:
  void ListItemSort();
  void draw(ListItem_Mercenary& row, int place) const;
  int castle_ = 0;
  std::vector<class_MercenaryList> sorted_;
};

namespace NetworkMain {
void GetMercenaryList(int castleID);
void GetMercenaryRecruitList();
void GetMercenaryRewardList(int castleID);
void GetMercenaryRequestList(int castleID);  // who wants to fight for the player's guild
}  // namespace NetworkMain
