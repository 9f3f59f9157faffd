#pragma once
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/PopUp.h"
#include "ui/items/ItemIcon_New.h"

// May the player trade with others? Who hasn't shown who he is gets the window for it.
bool certified();

// A question about one item, which it shows; with a price, or a box to tick. Closing it answers no.
class UICon_Confirm_Win_Exchange : public PopUp {
 public:
  Child<ItemIcon_New> _itemicon{this, "_itemicon"};
  WIDGETS(_Text_Title, _Text_Name, _Text_var, _Text_LeftBtn, _Text_RightBtn, _RectTr_Money, MoneyIcon,
          _Text_AfterMoneyIcon, obj_CheckBoxBtn, obj_CheckBox, Text_CheckBox_Title)
  CLICKS(Click, Click_CheckBox)

  void Confirm_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID, const ItemLiveData_New& livedata,
                        const std::string& var, const std::string& title, const std::string& leftBtn,
                        const std::string& rightBtn, bool bIsOnMoneyIcon, const std::string& strAfterMoneyIcon);
  void Confirm_ItemCheck(Delegate_Confirm_Win_ItemCheck dele, const ItemLiveData_New& livedata, int64_t Qtx,
                         const std::string& var, const std::string& title, const std::string& leftBtn,
                         const std::string& rightBtn);
  void Confirm_ItemCheck_Include(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele, const ItemLiveData_New& livedata,
                                 int Qtx, const std::string& var, const std::string& title, const std::string& leftBtn,
                                 const std::string& rightBtn, const std::string& checkText, bool bCheck);
  void Click(bool Confirm);
  void Click_CheckBox() { obj_CheckBox.shown(!obj_CheckBox.shown()); }
  void Close() override;

 private:
  bool show(const ItemLiveData_New& item, int64_t count, const std::string& var, const std::string& title,
            const std::string& leftBtn, const std::string& rightBtn);
  std::function<void(bool confirmed)> answer_;
  bool buys_ = false;  // or sells: only who has shown who he is may
};
