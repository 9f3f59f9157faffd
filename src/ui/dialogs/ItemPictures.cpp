#include "ui/dialogs/ItemPictures.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/SceneObject.h"

void UIManager::SetCoinItemIcon(SceneObject& itemIcon, enum_CoinType e_CoinType, int iIndex, bool bBoundType,
                                int64_t i64Value) {
  if (e_CoinType > enum_CoinType::Mileage) return;
  if (e_CoinType != enum_CoinType::Item) {
    ui::showItem(itemIcon, {.amount = i64Value, .sprite = GetCostIconStr(e_CoinType, 0)});
  } else if (TextDataHolder::GetTextData_ItemInfo().find(iIndex)) {
    ui::showItem(itemIcon, {.index = iIndex, .bound = bBoundType, .amount = i64Value, .reinforced = true});
  } else {
    itemIcon.hide();
  }
}
