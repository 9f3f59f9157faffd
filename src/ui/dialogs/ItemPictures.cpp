#include "ui/dialogs/ItemPictures.h"

#include "core/Numbers.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Widget.h"

void plainPicture(SceneObject& slot, const ItemPicture& item) {
  Widget picture(slot.need<Control>());
  const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
  picture.sprite(row ? row->strItem_Sprite : item.sprite);
  picture = item.amount ? grouped(item.amount) : "";
  picture.style().align = Align::Right;
  picture.style().valign = VAlign::Bottom;
  picture.style().shadow = true;
  picture.style().wrap = false;
  picture.control().autoSizeDownTo = 12;  // 8,000,000
}

void UIManager::SetCoinItemIcon(SceneObject& itemIcon, enum_CoinType e_CoinType, int iIndex, bool bBoundType,
                                int64_t i64Value) {
  if (e_CoinType > enum_CoinType::Mileage) return;
  if (e_CoinType != enum_CoinType::Item) {
    ui::showItem(itemIcon, {.amount = i64Value, .sprite = GetCostIconStr(e_CoinType, 0)});
  } else if (TextDataHolder::GetTextData_ItemInfo().find(iIndex)) {
    ui::showItem(itemIcon, {iIndex, bBoundType, i64Value, {}});
  } else {
    itemIcon.hide();
  }
}
