#pragma once
#include "features/exchange/Trades.h"
#include "ui/framework/UICon.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/lists/Rows.h"

class ListItem_Exchange_Register : public ListItem {
 public:
  Child<ItemIcon_New> itemicon{this, "itemicon"};
  WIDGETS(_TextName, _TextPrice, _Text_EachPrice, _TextRemainTime, _TextButton, _Btn_Confirm, Obj_CoinImage_In_Button,
          _Obj_SpecialExchangeFlag, _obj_Badge_Parent_RegistListITem)
  CLICKS(ClickListItem, ClickButton)
  void Set(const ExchangeItemData_New& offer);
  void ClickListItem() override;
  void ClickButton();
};

// What the player sells: his bag to choose from, and his offers with what they have brought.
class ExchangeCon_Register : public UICon {
 public:
  enum OwnState { OnSale = 0, IsSold = 1, TimeIsOver = 2 };
  WIDGETS(Text_RegisterCount, Text_RewardValue, Image_RewardValue, _obj_Badge_Parent_ReciveButton, _Obj_ListNone,
          Image_InvenWeight, Text_Weight, Text_SlotNum, _Obj_ButtonSlotAdd)
  Widgets Text_MainTab{this, "Text_MainTab", 4}, MainTabSelected{this, "MainTabSelected", 4};
  Rows<ListItem_Item_S> InfinitScroll{this, "InfinitScroll", {.perLine = 5, .type = 1, .row = {124, 124}}};
  Rows<ListItem_Exchange_Register> _infinitScroll{this, "_infinitScroll"};
  CLICKS(ClickGetReward, ClickInvenPlus)
  CLICKS_EACH(4, ClickMainTab)

  void onBuilt() override;
  void Open() override;
  void ClickMainTab(int kind);  // of the bag: all, equipment, to be used, others
  void UpdateItem();
  void ClickListItem(SceneObject& cell) override;
  void ClickInvenPlus();

  void ExchangeMyListResult(const SP_Trade_My_ProductList& list);
  void MyListItemProcessResult(TradeType type, uint32_t product, int result);
  const ExchangeItemData_New* find(uint32_t product) const;
  void act(uint32_t product);  // collects its money, takes it back, or asks whether to stop the sale
  void ClickGetReward();

 private:
  void offer(uint64_t unique);
  void draw();
  void settle();                                            // draws what the server has told; the badge follows
  const char* refusal(const ItemLiveData_New& item) const;  // why he can't offer it; null: he can
  CP_Trade_Process about(TradeType type, uint32_t product) const;
  std::vector<ExchangeItemData_New> offers_;
  std::vector<uint64_t> listed_;  // the bag's
  int kind_ = 0, _iMaxTradeCount = 0;
  bool listKnown_ = false;  // until then the server alone knows whether he may offer more
  bool collectsAll_ = false;
};
