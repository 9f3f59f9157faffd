#include "ui/items/UICon_Confirm_Win_Exchange.h"

#include "core/Account.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Taps.h"
#include "startup/SceneProcess.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemTexts.h"
#include "world/sound/SoundService.h"

WINDOW(UICon_Confirm_Win_Exchange, UICon_Confirm_Win_Exchange, Small, UIHigh, 0)
OPENS(Confirm_Win_Exchange, UICon_Confirm_Win_Exchange, Confirm_Exchange)
OPENS(Confirm_Win_ItemCheck, UICon_Confirm_Win_Exchange, Confirm_ItemCheck)
OPENS(Confirm_Win_ItemCheck_IncludeCheckBox, UICon_Confirm_Win_Exchange, Confirm_ItemCheck_Include)

bool certified() {
  const Ref<SceneProcess> start = GameMain::sceneProcess;
  if (GameMain::_bAccountSMS || !TextDataHolder::GetTextData_Define().has("AccountSMS") || (start && start->IOSReview))
    return true;
  UIManager::Confirm_Security(Preferences::text("DeviceUID"), "",
                              SocialLoginType(Preferences::number("SocialLoginType")));
  return false;
}

bool UICon_Confirm_Win_Exchange::show(const ItemLiveData_New& item, int64_t count, const std::string& var,
                                      const std::string& title, const std::string& leftBtn,
                                      const std::string& rightBtn) {
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  const auto* row = items.find(item.index);
  answer_ = {};  // a question that this one replaces stays without an answer
  if (!row) return Close(), false;
  Open();
  Taps::asks(object());
  buys_ = false;
  const bool equips = row->iItem_EquipType == int(enum_Item_EquipType::Equip);
  _itemicon->SetItemIcon(item);
  if (!equips) _itemicon->SetText_UpCount_Custum(count);
  ui::nameItem(*_itemicon, _Text_Name);
  _Text_var = var;
  _Text_Title = title;
  _Text_LeftBtn = leftBtn;
  _Text_RightBtn = rightBtn;
  _RectTr_Money.hide();
  obj_CheckBoxBtn.hide();
  return true;
}

void UICon_Confirm_Win_Exchange::Confirm_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID,
                                                  const ItemLiveData_New& livedata, const std::string& var,
                                                  const std::string& title, const std::string& leftBtn,
                                                  const std::string& rightBtn, bool bIsOnMoneyIcon,
                                                  const std::string& strAfterMoneyIcon) {
  if (!show(livedata, livedata.qtx, var, title, leftBtn, rightBtn)) return;
  buys_ = true;
  _RectTr_Money.shown(bIsOnMoneyIcon);
  _Text_AfterMoneyIcon = strAfterMoneyIcon;
  answer_ = [=](bool confirmed) { dele(confirmed, ProcessProductID); };
}
void UICon_Confirm_Win_Exchange::Confirm_ItemCheck(Delegate_Confirm_Win_ItemCheck dele,
                                                   const ItemLiveData_New& livedata, int64_t Qtx,
                                                   const std::string& var, const std::string& title,
                                                   const std::string& leftBtn, const std::string& rightBtn) {
  if (show(livedata, Qtx, var, title, leftBtn, rightBtn)) answer_ = std::move(dele);
}
void UICon_Confirm_Win_Exchange::Confirm_ItemCheck_Include(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele,
                                                           const ItemLiveData_New& livedata, int Qtx,
                                                           const std::string& var, const std::string& title,
                                                           const std::string& leftBtn, const std::string& rightBtn,
                                                           const std::string& checkText, bool bCheck) {
  if (!show(livedata, Qtx, var, title, leftBtn, rightBtn)) return;
  obj_CheckBoxBtn.show();
  obj_CheckBox.shown(bCheck);
  if (!checkText.empty()) Text_CheckBox_Title = checkText;
  answer_ = [this, dele](bool confirmed) { dele(confirmed, obj_CheckBox.shown()); };
}

void UICon_Confirm_Win_Exchange::Click(bool Confirm) {
  GameMain::SoundEffect(Confirm ? "Sound_UI_Confirm" : "Sound_UI_Cancle", false, true);
  const auto answer = std::exchange(answer_, {});
  Close();
  if (Confirm && buys_ && !certified()) return;
  if (answer) answer(Confirm);
}
void UICon_Confirm_Win_Exchange::Close() {
  const auto answer = std::exchange(answer_, {});
  UICon::Close();
  if (answer) answer(false);
}
