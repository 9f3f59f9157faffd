#include "features/itemdetail/UICon_Item_Detail.h"

#include "core/Items.h"
#include "core/ScreenHooks.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Taps.h"
#include "features/inventory/UICon_Inven.h"
#include "features/status/UICon_Charinfo.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/Markers.h"
#include "ui/hud/Offers.h"

WINDOW(UICon_Item_Detail, UICon_Item_Detail, Small, UIHigh, 0)

namespace {
const Attach openOwned(UIManager::openOwnedItem.fill,
                       [](UICon& window, ItemLiveData_New item, enum_UICon_Item_DetailOpenType type) {
                         dynamic_cast<UICon_Item_Detail&>(window).DetailOpen(item, type);
                       });
const Attach openKnown(UIManager::openItem.fill,
                       [](UICon& window, int index, bool bound, int up, enum_UICon_Item_DetailOpenType type) {
                         dynamic_cast<UICon_Item_Detail&>(window).DetailOpen(index, bound, up, type);
                       });
bool isKnown(int index) { return TextDataHolder::GetTextData_ItemInfo().find(index); }
}  // namespace

void screen::updateItemDetail() {
  if (auto* detail = shown<UICon_Item_Detail>()) detail->OnItemsChanged();
}

bool UICon_Item_Detail::shows(uint64_t unique, Type from) {
  const auto* detail = shown<UICon_Item_Detail>();
  return detail && detail->main().unique() == unique && detail->main().openedBy() == from;
}
void UICon_Item_Detail::press(enum_DetailButton button) {
  if (const auto* detail = shown<UICon_Item_Detail>()) detail->main().buttons().ClickButton(button);
}

void UICon_Item_Detail::DetailOpen(const ItemLiveData_New& item, Type type) {
  const bool gone = type == Type::Inventory && !GameMain::inventoryItems_New.contains(item.unique);
  if (gone || !isKnown(item.index)) return Close();
  begin(type);
  main().DetailOpen(item, type);
  const uint64_t offered = type == Type::Inventory ? item.unique : 0;
  BaseScreenUI::SetSlotStatus(offered);
  BaseScreenUI::SetMainPotionState(offered);
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
  offerSlots(offered != 0 && row->iItem_EquipType != int(enum_Item_EquipType::ETC));
}
// The bag and this window lie over the main screen's slots.
void UICon_Item_Detail::offerSlots(bool offers) {
  constexpr float gap = 8;
  QuickSlots->setActive(offers);
  QuickSlots->go(QuickSlots->page());
  SceneObject& panel = main().object();
  const float below = offers ? QuickSlots->object().height() + gap : 0;
  panel.setOffsets({panel.offsetMin().x, place_.y + below}, panel.offsetMax());
}
void UICon_Item_Detail::DetailOpen(int iIndex, bool boundType, int iUp, Type type) {
  if (!isKnown(iIndex)) return Close();
  begin(type);
  main().DetailOpen(iIndex, boundType, iUp, type);
}
void UICon_Item_Detail::DetailOpen_Secondn(const ItemLiveData_New& item, Type type) {
  if (isKnown(item.index)) Lst_itemDetailCon_Base[1].DetailOpen(item, type);
}

// Beside the list that the item stands in: a second tap on it must find it.
void UICon_Item_Detail::begin(Type type) {
  clear();
  icon_ = std::exchange(ItemIcon_New::opensDetails, {});
  ofIcon_ = icon_ ? icon_->index : 0;
  asked_ = Taps::lastButton();
  if (auto* bag = shown<UICon_Inven>(); bag && type > Type::Inventory_Equip) bag->DeSelect();  // it shows another's
  SceneObject& panel = main().object();
  const float x = place_.x + (type == Type::Storage_Storage || type == Type::Shop_Shop ? 186 : 0),
              width = panel.width();
  panel.setOffsets({x, place_.y}, {x + width, panel.offsetMax().y});
  QuickSlots->hide();
  Open();
}
// They go with the page or the list that he leaves. Where that closes or moves on by itself, he still reads.
void UICon_Item_Detail::onFrame() {
  if (ofIcon_ == 0 || (icon_ && icon_->activeInScene() && icon_->index == ofIcon_)) return;
  const Ref<SceneObject> last = Taps::lastButton();
  if (!last || (last != asked_ && !last->getAbove<UICon_Item_Detail>())) Close();
}
void UICon_Item_Detail::clear() {
  for (auto& panel : Lst_itemDetailCon_Base) panel->object().hide();
  hide();  // each item comes with the window's own sound
}
void UICon_Item_Detail::Close() {
  if (!activeSelf()) return UICon::Close();
  clear();
  if (main().openedBy() <= Type::Inventory_Equip) {
    if (auto* bag = shown<UICon_Inven>()) bag->DeSelect();
    if (auto* character = shown<UICon_Charinfo>()) character->_Rect_EquipMent->DeSelect();
  }
  if (main().openedBy() != Type::MonsterDogam) UIManager::Select_ListItem(nullptr);
  UIManager::UIClose(enum_UICon::UICon_ConfirmWin_CollectionList);
  BaseScreenUI::SetSlotStatus(0);
  BaseScreenUI::SetMainPotionState(0);
  UICon::Close();
}
void UICon_Item_Detail::closed(ItemDetailCon_Base& panel) {
  if (&panel == &main())
    Close();
  else
    panel.object().hide();
}

void UICon_Item_Detail::Close_If_ThisUnique(uint64_t unique) {
  for (auto& panel : Lst_itemDetailCon_Base)
    if (panel->activeSelf() && panel->unique() == unique) panel->Close();
}
void UICon_Item_Detail::OnItemsChanged() {
  for (auto& panel : Lst_itemDetailCon_Base)
    if (panel->activeSelf()) panel->UpdateItem();
  QuickSlots->go(QuickSlots->page());
}
