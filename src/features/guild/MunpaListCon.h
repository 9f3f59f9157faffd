#pragma once
#include "features/guild/UICon_Munpa.h"

// A guild, or a member of the player's own one.
class ListItem_Munpa : public ListItem {
 public:
  WIDGETS(MunpaCon, Image_RankBg, Text_Rank, Image_MunpaMark, Image_MunpaMarkBg, Text_MunpaLv, Text_MunpaName,
          Text_MunpaMasterName, Text_MunpaMemberCnt, Text_MunpaExp, Text_MunpaIntro, Button_Type1_Munpa, Text_Alliance)
  WIDGETS(MemberCon, Image_MemberJob, Text_MemberName, Text_MemberClass, Text_MemberWords, Text_MemberContribute,
          Text_MemberAttend, Button_Type1_Friend, Button_Type1_Class, Button_Type1_Exile)
  CLICKS(ClickInfo, ClickMunpaBtn, ClickBg, ClickMemberFriend, ClickMemberClass, ClickMemberExile)
  void ClickInfo();      // the guild's introduction
  void ClickMunpaBtn();  // joins, applies, withdraws or declares it hostile
  void ClickBg();        // what can be done with the member
  void ClickMemberFriend();
  void ClickMemberClass();
  void ClickMemberExile();
  void setGuild(const MunpaData& guild, int rank, MunpaListType list);
  void setMember(const MunpaMemberData& member);
  void setRequest(const MunpaRequestData& who);

 private:
  void setButton(const MunpaData& guild, MunpaListType list);
  void offer(std::string_view text, bool can = true, const char* look = "button.plain");
  void relation(std::string_view color, std::string_view key);  // in the button's place
};

// Guilds to join, the ranking, those that the player has applied to, and what a search found.
class MunpaListCon : public GuildPanel {
 public:
  WIDGETS(Rect_MemberList, _Obj_ListNone, _Text_ListNone, Obj_BotCon, SearchRefreshCon, InputField_Search, FilterCon,
          Checkmark_Immediately)
  Rows<ListItem_Munpa> InfinitScroll{this, "InfinitScroll"};
  CLICKS(MunpaSearch, ClickRefresh, ClickImmediately)

  void onBuilt() override;
  void chosen(int tab) override;
  void askServer() override;
  void refresh() override;
  void MunpaSearch();
  void showFound();  // what the search has brought
  void ClickRefresh();
  void ClickImmediately();  // without those that want an application first
  void ClickMunpaBtn(uint32_t unique);

 private:
  void list(bool fromTop);
  MunpaListType home_ = MunpaListType::Recommend, type_ = home_;  // the tab's list; a search takes its place
  std::vector<uint32_t> list_Key;
};
