#pragma once
#include "features/exchange/Trades.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

class ListItem_Exchange_MultiBuy : public ListItem {
 public:
  Child<ItemIcon_New> itemIcon{this, "itemIcon"};
  WIDGETS(Text_Name, Text_Price, Text_Each_Price, Image_Button, Button_Exception)
  CLICKS(ClickException)
  void Set(const ExchangeItemData_New& offer, std::optional<int> result);  // 0: it is bought
  void ClickException();
};

// Buys the marked offers, one after another. What the player sees here is what he pays for.
class ExchangeCon_MultiBuy : public UICon {
 public:
  WIDGETS(_Obj_LeftButton, Text_Help, Text_NeedMoney, Text_RightButton, _Obj_OnRightButton_Image_Gold, Image_Button)
  Rows<ListItem_Exchange_MultiBuy> _infinitScroll{this, "_infinitScroll", {.perLine = 2}};
  CLICKS(ClickCancle, ClickBuy)

  void onBuilt() override;
  using UICon::Open;
  void Open(std::vector<ExchangeItemData_New> offers);
  void Close() override;
  void onFrame() override;
  void ClickBuy();
  void ClickCancle() { Close(); }
  void leaveOut(uint32_t product);
  void ExchangePurchaseResult(uint32_t product, int result);

 private:
  enum class enumBuy_State { Ready, Processing, End } state_{};
  void draw();
  void finish();
  std::vector<ExchangeItemData_New> offers_;
  std::map<uint32_t, int> results_;
};
