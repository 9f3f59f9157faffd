#pragma once
#include "features/castle/older/OlderCastles.h"
#include "ui/Helpers.h"

// A guild that has declared war on a castle. Its owner and who challenges him have a frame.
class ListItem_CastleChallenge : public ListItem {
 public:
  WIDGETS(Text_Rank, Text_NoMunpa, Image_MunpaMark, Text_MunpaName, Text_MunpaMaster, Text_Point, Image_Selected)
  CLICKS(ClickListItem)
  void show(int castle, const class_CastleChallengeInfo* guild);  // null: only that there is none
  void ClickListItem() override;
};

// How a castle stands: its owner, its taxes, who wants it, and the player's own declaration.
class CastleInfoContainer : public UICon {
 public:
  WIDGETS(Text_CastleName, Text_DecisionTime, Text_DefenseSucCnt, Image_MunpaMark, Text_MunpaName, Text_MunpaMasterName,
          Text_TaxtRate, Text_TaxtRate_Tribute, Text_AccumTax_Dia, Text_AccumTax_Coin, Text_DefenseSucCnt_Dia,
          Text_DefenseSucCnt_Coin, Obj_NoneList)
  Widget Button_Type1_Challenge{this, "Button_Challenge"}, Button_Update{this, "Button_ChallangeListUpdate"};
  Rows<ListItem_CastleChallenge> list_ListItem_CastleChallenge{this, "list_ListItem_CastleChallenge"};  // the best ten
  Child<ListItem_CastleChallenge> ListItem_CastleChallenge_My{this, "ListItem_CastleChallenge_My"};
  CLICKS(ClickChallenge, ChallangeListUpdate)

  void onBuilt() override;
  void Open(int castleID);
  void ChallangeListUpdate();       // asks anew, as long as guilds may declare
  void ChallengeMunpaDataResult();  // the list has come
  void ClickChallenge();
  void OpenPointInfo(uint32_t guild) const;
  static int GetChallengePoint(int castle, uint32_t guild);
  static std::string phaseText(uint32_t left);  // until the war has ended

 private:
  using UICon::Open;
  void showOwner();
  void SetChallengeList();
  int CastleID = 0;
  std::vector<uint32_t> ranked_;
};
