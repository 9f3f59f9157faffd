#include "features/shop/older/NpcShopListItem.h"

#include "core/Shops.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "features/shop/older/NpcShopUIContainer.h"
#include "ui/Helpers.h"

void NpcShopListItem::SetShopListItem(const _TextData_NPCShopInfo_New& product, int64_t price) {
  const auto* const item = TextDataHolder::GetTextData_ItemInfo().find(product.iNPCShop_ItemIndex);
  DataKey = product.iNPCShop_Index;
  name_ = item ? item->GetName(product.bNPCShop_ItemBoundType) : "";
  ItemIcon->SetItemIcon(product.iNPCShop_ItemIndex, 0, true);
  ItemIcon->boundType = product.bNPCShop_ItemBoundType;
  Image_Coin.sprite(shop::priceSprite(product).name);
  Text_Price = grouped(price);
}
void NpcShopListItem::SetLimit(int taken, int most) {
  Text_Name = most > 0 ? fmt::format("{} ({}/{})", name_, std::min(taken, most), most) : name_;
  Image_Limit.shown(most > 0 && taken >= most);
  Text_Limit = fmt::format("{}{}/{}", tr("SYSTEM.SHOP.LIMIT_CHAR_CNT"), most, most);
}

void NpcShopListItem::ClickListItem() {
  if (!Image_Limit.shown()) above<NpcShopUIContainer>(*this).ClickShopItem(int(DataKey), *this);
}
void NpcShopListItem::ClickInfo() {
  if (!Image_Limit.shown()) above<NpcShopUIContainer>(*this).ShopDetailUIContainerOpen(ItemIcon->index);
}
