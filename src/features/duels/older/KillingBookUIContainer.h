#pragma once
#include "core/Rivals.h"
#include "features/duels/older/KillingRankContainer.h"
#include "features/duels/older/PVPBookCon_Ranking.h"
#include "features/duels/older/SetKillingMsgCon.h"
#include "features/inventory/older/ItemIcon.h"

struct SP_KillingBook_List;

// A fight, as the older book tells of it.
struct KillingBookData : KillRecord {
  int iRevengeMoveCnt = 0, iRevengeMoves = 3;  // ways to the killer that are left, and of how many
  std::string strKillingMsg;                   // what the killer had to say
  uint32_t m_dwLossExp = 0, m_dwDamage = 0;
  OrderedMap<int, int> dic_LossItem;  // items with their counts
};

class ListItem_KillingBook : public ListItem {
 public:
  WIDGETS(Text_Time, Text_Result, Image_Result, Text_Name, Image_Job, Image_Munpa, Image_MunpaBg, Text_Munpa)
  CLICKS(ClickListItem)
  void SetListItem(const KillingBookData& data);
  void ClickListItem() override;
};

// The older book of fights: what each of them cost, the way to who has won, the ranking, and what others read.
class KillingBookUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  Widgets Main_Tab{this, "Text_MainTab", 2}, Image_MainTab{this, "Image_MainTab", 2};
  WIDGETS(KillingBookContainer, Text_Name, Text_Munpa, Text_Damage, Text_PKPoint, Text_KillingMsg, Text_Victim,
          Text_LossExp, Button_Revenge, Text_Revenge, KillingInfoCon, Obj_NoneList)
  Widgets KillingInfoCon_Tab{this, "KillingInfoCon_Tab", 2}, KillingInfoContainer{this, "KillingInfoContainer", 2};
  Rows<::ListItem_KillingBook> ListItem_KillingBook{this, "ListItem_KillingBook"};
  Children<::ItemIcon> ItemIcon{this, "ItemIcon", 5, {100, 100}};
  Child<::KillingRankContainer> KillingRankContainer{this, "KillingRankContainer"};
  Child<::PVPBookCon_Ranking> PVPBookCon_Ranking{this, "PVPBookCon_Ranking"};
  Child<::SetKillingMsgCon> SetKillingMsgCon{this, "SetKillingMsgCon"};
  CLICKS(ClickSetMsg, ClickRevenge, ClickRanking, OpenInfo, CloseInfo)
  CLICKS_EACH(2, ClickMainTab, InfoTab)

  void onBuilt() override;
  void fill() override;
  void ClickMainTab(int tab);
  void ClickSetMsg() { SetKillingMsgCon->Open(); }
  void ClickRanking() { PVPBookCon_Ranking->Open(); }
  void OpenInfo();
  void CloseInfo() { KillingInfoCon.hide(); }
  void InfoTab(int tab);

  void outdated() { bUpdateKillingInfo = true; }  // there was another fight
  void ReceiveList(const SP_KillingBook_List& list);
  void SetKillingBookData(const std::vector<KillingBookData>& records);  // the last one is the latest
  void Set_Image_Selected(int64_t key);                                  // 0: none
  void ClickRevenge();
  void RevengeResult(int64_t key);

 private:
  const KillingBookData* selected() const { return dic_KillingBookData.find(iClickedID); }
  void showRecords();
  void showRevenge();
  Tabs tabs_{Main_Tab, Image_MainTab};
  OrderedMap<int64_t, KillingBookData> dic_KillingBookData;  // as they are listed
  int64_t iClickedID = 0;
  bool bUpdateKillingInfo = true;
};
