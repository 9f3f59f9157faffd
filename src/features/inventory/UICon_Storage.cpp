#include "features/inventory/UICon_Storage.h"

#include <set>

#include "core/Capacity.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/TableHooks.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/inventory/Counter.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "ui/Helpers.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/Load.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

SCREEN(UICon_Storage, UICon_Storage, Full, UIMiddle, 0)

namespace {
using counter::Bag, counter::needsSlot, counter::onTab, counter::pilesUp;
using GameMain::Owned;
constexpr int equipment = int(enum_Item_EquipType::Equip), all = 99'999;  // as a count: whatever there is

const Bag& from(StorageMove way) {
  return way == StorageMove::Out ? GameMain::warehouseItems_New : GameMain::inventoryItems_New;
}
}  // namespace

void UICon_Storage::onBuilt() {
  for (auto* list : {&_infinitScroll, &_InvenScroll}) {
    (*list)->fSpacing = 10;
    (*list)->fPadTop = (*list)->fPadBot = 6;
  }
  _infinitScroll.fill([this](ListItem_Item_S& cell, int place) { draw(cell, stored_, place); });
  _InvenScroll.fill([this](ListItem_Item_S& cell, int place) { draw(cell, carried_, place); });
  for (size_t i = 0; i < NpcShopDealListItem.size(); ++i) {
    NpcShopDealListItem[i].ListArrNum = int(i);
    NpcShopDealListItem[i].tapped = [this](int number) { ClickDealItem(number); };
  }
}

void UICon_Storage::OpenBy(uint64_t, int keeper, bool) {
  OpendNpcIndex = keeper;
  Open();
}
void UICon_Storage::fill() {
  counter::welcome(OpendNpcIndex, SpineCon, "NPC_GrandMa(T)");
  pickMany(StorageMove::Out, false);
  ClickInvenMainTab(-1);
  ClickMainTab(0);
}
void UICon_Storage::Close() {
  if (!activeSelf()) return UICon::Close();
  UIManager::UIClose(enum_UICon::UICon_Confirm_ItemQtx);
  BadgeManager_New::SetSuJibRegisterable_Item();
  BadgeManager_New::SetDogamRegisterable_Item();
  counter::sayGoodbye(OpendNpcIndex);
  UICon::Close();
}

void UICon_Storage::ClickMainTab(int tab) {
  if (!Tabs(Text_MainTab, Obj_MainTab).pick(tab)) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  selected_ = 0;
  if (whole_) deal_.clear();
  storageTab_ = tab;
  refresh();
  _infinitScroll->ResetLine();
}
void UICon_Storage::ClickInvenMainTab(int tab) {
  if (!Tabs(_Text_MainTab, _MainTabSelected).pick(tab + 1)) return;
  bagTab_ = tab + 1;
  refresh();
  _InvenScroll->ResetLine();
}

void UICon_Storage::OnItemsChanged() {
  // What has left or is locked now is no longer to be moved, nor more than there is.
  for (uint64_t unique : deal_.keys()) {
    const ItemLiveData_New* item = from(way_).find(unique);
    if (!item || (way_ == StorageMove::In && !ItemLiveData_New::CheckCanStorage(item)))
      deal_.erase(unique);
    else
      deal_.set(unique, std::min(deal_.at(unique), item->qtx));
  }
  refresh();
}

void UICon_Storage::refresh() {
  const auto slots = [](const std::vector<uint64_t>& list, int count) { return std::max(list.size(), size_t(count)); };
  stored_ = onTab(GameMain::warehouseItems_New, storageTab_);
  carried_ = onTab(GameMain::inventoryItems_New, bagTab_);
  _infinitScroll.keep(slots(stored_, GameMain::wherehouseCnt));
  _InvenScroll.keep(slots(carried_, GameMain::inventoryCnt));
  Text_SlotNum = fmt::format("{} / {}", GameMain::warehouseItems_New.size(), int(GameMain::wherehouseCnt));
  _Text_InvenCnt = fmt::format("{} / {}", GameMain::inventoryItems_New.size(), int(GameMain::inventoryCnt));
  showLoad(_Text_InvenWeight, _Image_InvenWeight, GameMain::GetInvenWeight());
  showLoad(Text_Weight, Weight_Fill, GameMain::GetInvenWeight(addedWeight()));

  const std::vector<uint64_t> listed = deal_.keys();
  for (Widget* button : {&Button_Deal, &_Button_AllBack, &_Button_AllStorage})
    button->dimmed(listed.empty());  // a tap says what is missing
  if (listed.empty()) counter::showPlace(ScrollRect_Deal, NpcShopDealListItem[0].object(), 0);
  for (size_t i = 0; i < NpcShopDealListItem.size(); ++i) {
    auto& place = NpcShopDealListItem[i];
    const Owned item = i < listed.size() && !whole_ ? GameMain::owned(listed[i], from(way_)) : Owned{};
    place.ItemIcon->SetItemIcon(item.item);
    place.ItemIcon->Text_Up = "";
    place.Text_Cnt = item && pilesUp(*item.row) ? std::to_string(deal_.at(listed[i])) : "";
  }
}

void UICon_Storage::draw(ListItem_Item_S& cell, const std::vector<uint64_t>& list, int place) {
  const uint64_t unique = size_t(place) < list.size() ? list[size_t(place)] : 0;
  const ItemLiveData_New* held = GameMain::ownedAnywhere(unique);
  cell.Image_Selected.shown(held && unique == selected_);
  cell.Image_Check.shown(whole_ && deal_.contains(unique));
  cell.On_Off_BlurObj(false);
  if (!held) return cell.SetItem(nullptr);
  ItemLiveData_New left = *held;
  if (!whole_) left.qtx -= deal_.get(unique);
  cell.SetItem(&left);
  const bool inBag = GameMain::inventoryItems_New.contains(unique);
  cell.On_Off_BlurObj(left.qtx < 1 || (inBag && !ItemLiveData_New::CheckCanStorage(held)));
}

// The first tap shows an item, the second one does what the detail's button does: it lists it.
void UICon_Storage::ClickListItem(SceneObject& row) {
  const ListItem_Item_S& cell = *row.get<ListItem_Item_S>();
  const uint64_t unique = cell.UlDataKey;
  const ItemLiveData_New* item = GameMain::ownedAnywhere(unique);
  if (!item || cell._image_Blur.shown()) return;
  const bool stored = GameMain::warehouseItems_New.contains(unique);
  if (whole_) {
    if (!deal_.erase(unique)) deal_.add(unique, item->qtx);
    return refresh();
  }
  using enum enum_UICon_Item_DetailOpenType;
  const auto side = stored ? Storage_Storage : Storage_Inven;
  if (UICon_Item_Detail::shows(unique, side))
    return UICon_Item_Detail::press(stored ? enum_DetailButton::Storage_From_Warehouse
                                           : enum_DetailButton::Storage_From_Inven);
  selected_ = unique;
  UIManager::UIOpen_DetailItem(*item, side);
  refresh();
}
void UICon_Storage::list(uint64_t unique, StorageMove way) {
  const ItemLiveData_New* item = from(way).find(unique);
  if (!item) return;
  ChangeStorageState(way);
  if (item->qtx < 2) return DeadItemAdd(unique, 1);
  const int left = item->qtx - deal_.get(unique);
  if (left < 1) return;
  UIManager::ConfirmWin_Calculator(
      Asker(*this).hears([this](int count, int, uint64_t unique) { DeadItemAdd(unique, count); }), 0, unique, left);
}

// --- the list

void UICon_Storage::emptyList() {
  if (!deal_.empty())
    toast(way_ == StorageMove::Out ? "꺼내려고 담은 것은 비웠습니다." : "보관하려고 담은 것은 비웠습니다.");
  deal_.clear();
}
void UICon_Storage::ChangeStorageState(StorageMove way) {
  if (way_ != way) emptyList();
  way_ = way;
  const std::string title = tr(way == StorageMove::Out ? "UI.STORAGE.STORAGE" : "UI.STORAGE.INVEN");
  _Text_DealTitle = title;
  _Text_BuyBtn = title;
  refresh();
}

int UICon_Storage::addedWeight() const {
  int weight = 0;
  for (const auto& [unique, count] : deal_)
    if (const Owned item = GameMain::owned(unique, from(way_))) weight += counter::weight(*item.row, count);
  return way_ == StorageMove::Out ? weight : -weight;
}

int UICon_Storage::weightLeft() const {
  return GameMain::inventoryLimitWeight - GameMain::GetInvenTotalWeight() - addedWeight();
}
int UICon_Storage::roomFor(const Owned& item, int count) const {
  int slots = int(GameMain::inventoryItems_New.size());
  for (const auto& [unique, listed] : deal_)
    if (const Owned other = GameMain::owned(unique, GameMain::warehouseItems_New))
      slots += unique != item.item->unique && needsSlot(*other.row);
  if (needsSlot(*item.row) && slots >= GameMain::inventoryCnt) return toast(tr("SYSTEM.INVENTORY.ERROR.MSG.1")), 0;

  const int fits = item.row->iItem_Weight > 0 ? weightLeft() / item.row->iItem_Weight : count;
  if (fits < 1) toast(tr(pilesUp(*item.row) ? "SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED" : "SYSTEM.ERROR.CANT_REGISTER"));
  if (fits > 0 && fits < count) toast("무게를 초과했습니다.");
  return std::min(fits, count);
}

void UICon_Storage::DeadItemAdd(uint64_t unique, int count) {
  const Owned item = GameMain::owned(unique, from(way_));
  if (!item) return;
  const bool out = way_ == StorageMove::Out;
  if (out && weightLeft() < 0) return toast(tr("SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED"));
  const int left = item.item->qtx - deal_.get(unique);
  if (out && count != all && count > left) return;
  count = std::min(count, left);
  if (count < 1) return;
  if (!deal_.contains(unique) && deal_.size() >= NpcShopDealListItem.size()) {
    if (out) toast(tr("SYSTEM.ERROR.CANT_REGISTER"));
    return;
  }
  if (out) count = roomFor(item, count);
  if (!deal_.contains(unique)) {  // it comes last, whatever has left the list
    OrderedMap<uint64_t, int> closedUp;
    for (const auto& [other, listed] : deal_) closedUp.add(other, listed);
    deal_ = std::move(closedUp);
  }
  if (count > 0) deal_[unique] += count;
  refresh();
  const std::vector<uint64_t> listed = deal_.keys();
  if (const auto at = std::find(listed.begin(), listed.end(), unique); at != listed.end())
    counter::showPlace(ScrollRect_Deal, NpcShopDealListItem[0].object(), size_t(at - listed.begin()));
}
void UICon_Storage::ClickDealItem(int number) {
  const std::vector<uint64_t> listed = deal_.keys();
  if (size_t(number) < listed.size()) deal_.erase(listed[size_t(number)]);
  selected_ = 0;
  refresh();
}

void UICon_Storage::pickMany(StorageMove way, bool on) {
  whole_ = on;
  on ? emptyList() : deal_.clear();
  selected_ = 0;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  const bool out = on && way == StorageMove::Out, in = on && way == StorageMove::In;
  for (Widget* button : {&_Button_StorageBack, &_Button_Sort}) button->shown(!out);
  for (Widget* button : {&_Button_AllBack, &_Button_AllBackCancel}) button->shown(out);
  for (Widget* button : {&_Button_AllBundle, &_Button_AutoStorage}) button->shown(!in);
  for (Widget* button : {&_Button_AllStorage, &_Button_AllCancel}) button->shown(in);
  _StorageCon.object().setParent(&(out ? _AllSellLock_Obj : _MainCon).object(), false);
  _InvenCon.object().setParent(&(in ? _AllSellLock_Obj : _MainCon).object(), false);
  _Image_AllSellLock.shown(on);
  ChangeStorageState(way);
}

void UICon_Storage::ClickStorageProcess() {
  const bool out = way_ == StorageMove::Out;
  if (deal_.empty())
    return toast(tr(out ? "UI.STORAGE.MESSAGE.REGISTER_STORAGE" : "UI.STORAGE.MESSAGE.REGISTER_INVEN"));
  ask(*this, tr(out ? "UI.STORAGE.CONFIRM.STORAGE" : "UI.STORAGE.CONFIRM.INVEN"),
      [way = way_, deal = deal_] { MoveListed(way, deal); });
}
void UICon_Storage::MoveListed(StorageMove way, const OrderedMap<uint64_t, int>& deal) {
  std::vector<ItemStorageSlot> items;
  for (const auto& [unique, count] : deal)
    if (const ItemLiveData_New* item = from(way).find(unique))
      items.push_back({item->index, std::min(count, item->qtx), unique});
  if (items.empty()) return toast(tr("UI.PC.ERROR.MSG.1"));
  NetworkMain::WarehouseTrade(way, items);
}

void UICon_Storage::ClickAutoInput() {
  const auto store = [] {
    std::vector<ItemStorageSlot> items;
    std::set<int> kinds;
    for (const auto& [stored, like] : GameMain::warehouseItems_New) {
      if (!kinds.insert(like.index).second) continue;
      for (const auto& [unique, item] : GameMain::inventoryItems_New) {
        const Owned one = GameMain::owned(unique);
        if (item.index == like.index && one && one.row->iItem_EquipType != equipment &&
            ItemLiveData_New::CheckCanStorage(&item))
          items.push_back({item.index, item.qtx, unique});
      }
    }
    NetworkMain::WarehouseTrade(StorageMove::In, items);
  };
  ask(*this, {.text = tr("UI.STORAGE.INPUT.AUTO_CONTENT"), .title = tr("UI.STORAGE.INPUT.AUTO")},
      std::function<void()>(store));
}

void UICon_Storage::Storage_Single(uint64_t unique, int count, StorageMove way) {
  const Owned item = GameMain::owned(unique, from(way));
  if (!item) return;
  count = std::min(count, item.item->qtx);
  if (count < 1) return;
  if (way == StorageMove::Out && GameMain::GetInvenWeight(count * item.row->iItem_Weight) > 1)
    return toast(tr("UI.STORAGE.ERROR_MSG.1"));
  NetworkMain::WarehouseTrade(way, ItemStorageSlot{item.item->index, count, unique});
}
