#pragma once
#include "net/packets/Combat.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/BackKey.h"
#include "ui/framework/PopUp.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

// The server goes on hunting with the player's character while the game is off: the question, the notice that it has
// begun, and what came of it.
class UICon_ConfirmWin_OfflineMode : public PopUp {
 public:
  WIDGETS(_Text_RemainTime)
  CLICKS(Click_LeftBtn, Click_RightBtn)
  void SetConfirmCon(Delegate_ConfirmReceive_Offline del);
  void Click_LeftBtn() { answer(false); }
  void Click_RightBtn() { answer(true); }

 private:
  void answer(bool yes);
  Delegate_ConfirmReceive_Offline Receive;
};

class UiCon_Confirm_OfflineMode_Alarm : public PopUp {
 public:
  WIDGETS(Text_Title, Text_Content1, Text_Content2, VarCon, Text_Var, LeftBtn, RightBtn, Text_LeftBtn, Text_RightBtn)
  CLICKS(Click_LeftBtn, Click_RightBtn)
  BACK_KEY(LeftBtn.shown() ? Click_LeftBtn() : Click_RightBtn())  // the line is closed: nothing else would go on
  void ConfirmWin(enum_BtnType btnType, Delegate_Confirm_OfflineMode_Alarm dele, const std::string& content1,
                  const std::string& content2, const std::string& var, const std::string& title,
                  const std::string& leftBtn, const std::string& rightBtn);
  void Click_LeftBtn() { answer(false); }
  void Click_RightBtn() { answer(true); }

 private:
  void answer(bool yes);
  Delegate_Confirm_OfflineMode_Alarm Receive;
};

class ListItem_OfflineModeResult : public ListItem {
 public:
  Child<ItemIcon_New> itemIcon{this, "itemIcon"};
};
class UICon_ConfirmWin_OfflineResult : public PopUp {
 public:
  WIDGETS(Text_OfflinePlayTime, Text_ExpResult, Text_MoneyResult)
  Rows<ListItem_OfflineModeResult, InfinitScroll_Horizontal> infinitScroll{this, "infinitScroll", {.row = {124, 124}}};
  CLICKS(ClickBg)
  BACK_KEY(ClickBg())  // the server hears that it was read
  void ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele, const std::vector<stOfflinePickUpItem>& _Info,
                                int playTime, uint64_t expValue, uint32_t moneyValue);
  void onBuilt() override;
  void ClickBg();

 private:
  std::vector<std::pair<int, int>> found_;  // items with their numbers; 0: single pieces
  Delegate_ConfirmReceive_Reward Receive;
};
