#include "features/itemdetail/UICon_Confirm_ItemQtx_Use.h"

#include "core/Items.h"
#include "features/inventory/UseItem.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemTexts.h"

WINDOW(UICon_Confirm_ItemQtx_Use, UICon_Confirm_ItemQtx_Use, Small, UIHigh, 0)
OPENS(Confirm_ItemUse_Qtx, UICon_Confirm_ItemQtx_Use, Open)

void UICon_Confirm_ItemQtx_Use::onBuilt() {
  slider.onChange([this](float value) { set(value >= slider.control().maximum ? held() : int(value)); });
}
int UICon_Confirm_ItemQtx_Use::held() const {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(ulItemUnique);
  return item ? item->qtx : 0;
}
void UICon_Confirm_ItemQtx_Use::set(int64_t count) {
  iCurValue = int(std::clamp<int64_t>(count, 1, std::max(held(), 1)));
  slider.setQuietly(float(iCurValue));
  Text_CurValue = std::to_string(iCurValue);
}

void UICon_Confirm_ItemQtx_Use::Open(uint64_t uniuqe, const ItemLiveData_New& itemLiveData_New) {
  ulItemUnique = uniuqe;
  if (held() < 1) return Close();
  UICon::Open();
  ItemIcon_New->SetItemIcon(itemLiveData_New);
  ui::nameItem(*ItemIcon_New, Text_ItemName, &Text_ItemGrade);
  slider.range(1, float(held()), true);
  set(1);
}
void UICon_Confirm_ItemQtx_Use::Request_ItemUse() {
  const int count = std::min(iCurValue, held());
  Close();
  if (count > 0) NetworkProcess::SendItemUse_New({.unique = ulItemUnique, .count = count});
}
