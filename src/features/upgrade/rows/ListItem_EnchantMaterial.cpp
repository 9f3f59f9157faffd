#include "features/upgrade/rows/ListItem_EnchantMaterial.h"

#include "core/Items.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Layouts.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

namespace {
using Type = ItemDetailType;

std::string effectOf(const _TextData_ItemInfo_New& row) {
  constexpr int upToTwo = 2;
  switch (Type(row.iItem_DetailType)) {
    case Type::EnchantStorn_Whepone:
    case Type::EnchantStorn_Ring:
      return tr("UI.ITEM_ENCHANT_VALUE", {{"<ENCHANT_VALUE>", row.iSpecialIndex == upToTwo ? "1~2" : "1"}});
    case Type::EquipDegrade: return tr("UI.ITEM_ENCHANT_DEGRADE_VALUE", {{"<ENCHANT_VALUE>", "1"}});
    case Type::EnchantStorn_Lucky: return tr("UI.ITEM_ENCHANT.LUCKY");
    case Type::StatChange: return tr(fmt::format("UI.ITEM_CREATION.MATERIAL_TYPE_0{}", row.iSpecialIndex));
    default: return {};
  }
}
}  // namespace

void ListItem_EnchantMaterial::SetListItem(int iItemIndex, uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  const auto* row = item ? item.row : items().find(iItemIndex);
  _Image_Blur.shown(row && !item);
  DataKey = item ? item.item->index : 0;
  if (item)
    _ItemIcon->SetItemIcon(item.item, enum_ItemIcon_Type::Equip);
  else
    _ItemIcon->SetItemIcon(iItemIndex, false, 0);
  if (item || (row && bOnlyShows)) {
    _Text_ItemName = row->GetName(item && item.item->boundType);
    setOrHide(_Text_ItemStat, effectOf(*row));
  } else {
    const bool options = row && Type(row->iItem_DetailType) == Type::StatChange;
    _Text_ItemName = tr(options ? "UI.OPTION_TRADE.MATERIAL.SELECT" : "UI.UpgradeMultiCon.Material.Select");
    const std::string lacks = UIManager::RichTextColor(enum_TextColor::Red, tr("UI.UpgradeMultiCon.Material.Lack"));
    setOrHide(_Text_ItemStat, row && !GameMain::CheckInvenItem(iItemIndex) ? lacks : "");
  }
}

void ListItem_EnchantMaterial::onBuilt() {
  Control& icon = *_ItemIcon->object().control;
  icon.touchable = true;
  icon.clicks.added.push_back([this] { ClickItemIcon(); });
}
void ListItem_EnchantMaterial::ClickListItem() {
  if (!bOnlyShows) carryOut("MiniInvenOpen", *object().control);
}
void ListItem_EnchantMaterial::ClickItemIcon() {
  constexpr auto byUpgrade = enum_UICon_Item_DetailOpenType::Upgrade;
  if (_ItemIcon->LiveData)
    UIManager::UIOpen_DetailItem(*_ItemIcon->LiveData, byUpgrade);
  else if (_ItemIcon->index)
    UIManager::UIOpen_DetailItem(_ItemIcon->index, false, 0, byUpgrade);
}
