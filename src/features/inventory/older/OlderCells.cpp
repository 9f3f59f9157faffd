#include "features/inventory/older/OlderCells.h"

#include "core/ItemChecks.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/TextColors.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/scene/Tween.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/Counter.h"
#include "ui/Helpers.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/UIManager.h"
#include "ui/lists/InfinitScroll.h"

static bool isOfLowGrade(const _TextData_ItemInfo_New& row) {
  return row.iItem_ItemRank >= 1 && row.iItem_ItemRank <= bundles::lastGroup;
}
int bundles::groupOf(const _TextData_ItemInfo_New& row) {
  if (row.iItem_DetailType == int(ItemDetailType::ETC)) return 0;
  return row.iItem_EquipType == int(enum_Item_EquipType::Equip) && isOfLowGrade(row) ? row.iItem_ItemRank : -1;
}
bool bundles::isPrecious(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  return item && (item.item->reinforcement > 0 || !isOfLowGrade(*item.row));
}

void older::askForSlots(SlotsOf which) {
  constexpr int price = 100;
  const bool storage = which == SlotsOf::Storage;
  if ((storage ? GameMain::wherehouseCnt : GameMain::inventoryCnt) >= counter::mostSlots(which))
    return tell(*UIManager::instance, "더이상 슬롯을 확장할수 없습니다.",
                [] { Log::log("SelectChar_ConfirmRecive : {}", true); });
  olderDialog<ConfirmManager>().SetConfirm_Cost(
      1, "확장 비용", price, GameMain::rubies,
      [which](bool yes) {
        if (yes) NetworkMain::IncreaceInven(which);
      },
      storage ? "창고 슬롯을 확장" : "가방 공간을 확장", "보유 다이아", CostType::Dia);
}

std::vector<uint64_t> older::onTab(const OrderedMap<uint64_t, ItemLiveData_New>& bag, int tab) {
  const std::vector<uint64_t> equipment = counter::onTab(bag, 1);
  if (tab == 1) return equipment;
  std::vector<uint64_t> listed = bag.keys();
  if (tab == 2) std::erase_if(listed, [&](uint64_t one) { return holds(equipment, one); });
  return listed;
}

uint64_t older::at(const std::vector<uint64_t>& listed, int place) {
  return size_t(place) < listed.size() ? listed[size_t(place)] : 0;
}
void older::keepSlots(InfinitScroll& grid, size_t listed, int slots) {
  const int before = grid.DataCnt;
  grid.ChangeDataCnt(std::max(int(listed), slots));
  if (before > 0 && grid.DataCnt > before) grid.ScrollView->setNormalizedPosition({0, 0});
}
void older::spaceCells(InfinitScroll& grid) {
  grid.fSpacing = 10;
  grid.fPadTop = grid.fPadBot = 6;
}
void older::flash(Widget& sheet) {
  sheet.show();
  tween(sheet.object(), 0.6f, 0, 0.4, [&sheet](float left) { sheet.alpha(left); }).then([&sheet] { sheet.hide(); });
}

void lightTab(std::initializer_list<Widget*> names, Widgets& marks, int tab) {
  int i = 0;
  for (Widget* name : names) UIManager::SetTextColor(i++ == tab ? enum_TextColor::Yellow : enum_TextColor::Gray, *name);
  for (i = 0; i < int(marks.size()); ++i) marks[size_t(i)].shown(i == tab);
}

void InvenListItem::SetListItem(const ItemLiveData_New* item, int type, bool bBundleDelete) {
  using Live = ItemLiveData_New;
  ListItemType = type;
  ItemIcon->SetItemIcon(item, ItemIcon::Nothing, false);
  KeyUnique = ItemIcon->unique();
  const auto fits = [=] {
    switch (type) {
      case Inventory: return !bBundleDelete || Live::CheckCanDelete(item, false);
      case NpcShop: return Live::CheckCanSell(item);
      case Warehouse: return Live::CheckCanStorage(item);
      case Exchange: return Live::CheckCanTrade(item);
      default: return true;
    }
  };
  Image_InActive.shown(item && !fits());
  Image_Badge.shown(item && BadgeManager_New::IsContainsItem_Inven(item->unique));
  if (!item || !bBundleDelete) Image_Check.hide();
}
void InvenListItem::ClickListItem() {
  if (!Image_InActive.shown() && GameMain::inventoryItems_New.contains(KeyUnique))
    above<UICon>(*this).ClickListItem(object());
}
void InvenListItem::onFrame() {
  const bool cools = ListItemType == Inventory && ItemIcon->LiveData;
  const float left = cools ? GameMain::coolDownOf(ItemIcon->index).share : 0;
  Image_TypeCool.shown(left > 0);
  if (left > 0) Image_TypeCool.fill(left * 1000 / float(std::max(ItemIcon->itemInfo->iItem_ReuseTime, 1)));
}
