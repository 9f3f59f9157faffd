#include "features/inventory/UICon_Inven.h"

#include "core/Capacity.h"
#include "core/Jobs.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "engine/ui/Taps.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/Counter.h"
#include "ui/Helpers.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/Gates.h"
#include "ui/framework/Hooks.h"
#include "ui/items/ActionHint.h"
#include "ui/items/Load.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"
#include "ui/lists/Bring.h"
#include "world/sound/SoundService.h"

SCREEN(UICon_Inven, UICon_Inven, Small, UIMiddle, 1)

namespace {
using GameMain::Owned;
constexpr int equipment = int(enum_Item_EquipType::Equip);

// For each free place the best that the player's job can wear.
std::set<uint64_t> betterToWear() {
  std::map<std::pair<int, int>, std::pair<int, std::vector<uint64_t>>> best;  // by place and job: index, uniques
  for (const auto& [unique, item] : GameMain::inventoryItems_New) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
    if (!row || row->iItem_EquipType != equipment || !GameMain::CheckJobBit_New(row->iItem_Job)) continue;
    if (GameMain::CheckEquipItem(ItemEquipPos_New(row->iItem_EquipLoc))) continue;
    auto& [index, uniques] = best[{row->iItem_EquipLoc, row->iItem_Job}];
    if (item.index > index) index = item.index, uniques.clear();
    if (item.index == index) uniques.push_back(unique);
  }
  std::set<uint64_t> all;
  for (const auto& [place, items] : best) all.insert(items.second.begin(), items.second.end());
  return all;
}

// The list of what is to be thrown away or scrapped, while it is open.
UICon_Confirm_TradeList* gathers() {
  auto* list = UICon_Confirm_TradeList::openFor(enum_TradeListOpenType::Delete);
  return list ? list : UICon_Confirm_TradeList::openFor(enum_TradeListOpenType::Scrap);
}
}  // namespace

void UICon_Inven::onBuilt() {
  InfinitScroll->fSpacing = 14;
  InfinitScroll->fPadTop = InfinitScroll->fPadBot = 8;
  InfinitScroll.fill([this](ListItem_Item_S& cell, int place) { draw(cell, place); });
  InfinitScroll.count(size_t(GameMain::inventoryCnt));  // made before somebody waits for them
}

void UICon_Inven::OpenBy(uint64_t, int, bool escape) {
  if (activeSelf()) return Close();
  _bEscape = escape;
  Open();
}
void UICon_Inven::fill() {
  UIManager::UIClose(enum_UICon::UICon_Mugong_New);
  seen_.clear();
  ClickMainTab(0);
  _Rect_Equip_Ment->Open();
}
void UICon_Inven::OpenSound() { GameMain::SoundEffect("Sound_UI_Inven", false, true); }
void UICon_Inven::Close() {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  UIManager::UIClose(enum_UICon::UICon_Confirm_TradeList);
  forgetSelected();
  _Rect_Equip_Ment->Close();
  BadgeManager_New::ClearList_InvenBadgeUnique({seen_.begin(), seen_.end()}, false);
  seen_.clear();
  _dele_IsNeedBlur = {};
  _dele_ClickListItem = {};
  UICon::Close();
}

void UICon_Inven::ClickMainTab(int tab) {
  if (tab != 0 && !UIManager::Block_UIClick(true)) return;
  if (!Tabs(Text_MainTab, MainTabSelected).pick(tab)) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  forgetSelected();
  tab_ = tab;
  UpdateInventory();
  InfinitScroll->ResetLine();
}

void UICon_Inven::UpdateInventory() {
  listed_.clear();
  for (const auto& [unique, item] : GameMain::inventoryItems_New) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
    if (tab_ == 0 || (row && row->iItem_EquipType == tab_ - 1)) listed_.push_back(unique);
  }
  seen_.insert(listed_.begin(), listed_.end());
  better_ = betterToWear();
  InfinitScroll.keep(std::max(listed_.size(), size_t(GameMain::inventoryCnt)));
  _Obj_ButtonSlotAdd.shown(GameMain::inventoryCnt < counter::mostSlots(SlotsOf::Inventory));
  OnWeightChanged();
  OnBadges();
}
void UICon_Inven::OnItemsChanged() {
  const std::vector<uint64_t> before = listed_;
  UpdateInventory();
  if (std::ranges::mismatch(before, listed_).in1 != before.end())
    movedUp_ = Clock::realTime(), tapped_ = Taps::lastButton();
  _Rect_Equip_Ment->OnItemsChanged();
}
void UICon_Inven::OnWeightChanged() {
  showLoad(Text_Weight, Image_InvenWeight, GameMain::GetInvenWeight());
  Text_SlotNum = fmt::format("{} / {}", GameMain::inventoryItems_New.size(), int(GameMain::inventoryCnt));
}
void UICon_Inven::OnBadges() {
  std::array<bool, 4> fresh{};
  for (uint64_t unique : BadgeManager_New::List_InvenBadgeUnique)
    if (const Owned item = GameMain::owned(unique))
      if (const size_t tab = size_t(item.row->iItem_EquipType) + 1; tab < fresh.size()) fresh[0] = fresh[tab] = true;
  for (size_t tab = 0; tab < fresh.size(); ++tab) Text_MainTab_Badge[tab].shown(fresh[tab]);
}

void UICon_Inven::draw(ListItem_Item_S& cell, int place) {
  const uint64_t unique = size_t(place) < listed_.size() ? listed_[size_t(place)] : 0;
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  const bool selected = unique != 0 && unique == selected_;
  cell.Image_Selected.shown(selected);
  cell.SetItem(item);
  const auto* row = cell.itemIcon->itemInfo;
  cell._image_Badge.shown(row && (row->iItem_EquipType == equipment ? better_.contains(unique)
                                                                    : BadgeManager_New::IsContainsItem_Inven(unique)));
  const UICon_Confirm_TradeList* list = gathers();
  cell.Image_Check.shown(list && list->IsOnList(unique));
  cell.On_Off_BlurObj(item && (list ? !list->IsValid(*item) : _dele_IsNeedBlur && _dele_IsNeedBlur(*item)));
  if (selected)
    ui::hintAction(&cell.object(), unique);
  else
    ui::noHintOn(cell.object());
}

void UICon_Inven::ClickListItem(SceneObject& object) {
  ListItem_Item_S& cell = *object.get<ListItem_Item_S>();
  const Owned item = GameMain::owned(cell.UlDataKey);
  if (!item) return;
  if (_dele_ClickListItem) return _dele_ClickListItem(cell);
  const uint64_t unique = cell.UlDataKey;
  if (UICon_Confirm_TradeList* list = gathers()) return list->Tap(unique);
  if (unique == selected_) return GameMain::EquipAndUse(unique);
  UIManager::UIOpen_DetailItem(*item.item, enum_UICon_Item_DetailOpenType::Inventory);
  selected_ = unique;
  if (tapped_ == object && Clock::realTime() < movedUp_ + Taps::seesAfter)
    Taps::asks(object);  // he may still be using up what lay here
  InfinitScroll.refresh();
  _Rect_Equip_Ment->SetSelectIcon(item.row->iItem_EquipType == equipment ? ItemEquipPos_New(item.row->iItem_EquipLoc)
                                                                         : ItemEquipPos_New::ITEM_POS_MAX);
}
ListItem_Item_S* UICon_Inven::cellOf(uint64_t unique) {
  if (GameMain::owned(unique) && !holds(listed_, unique)) ClickMainTab(0);
  return bring(InfinitScroll, listed_, unique);
}
void UICon_Inven::forgetSelected() {
  selected_ = 0;
  ui::hintAction(nullptr, 0);
}
void UICon_Inven::DeSelect() {
  forgetSelected();
  _Rect_Equip_Ment->SetSelectIcon(ItemEquipPos_New::ITEM_POS_MAX);
  InfinitScroll.refresh();
}

void UICon_Inven::SortClick() {
  if (UIManager::Block_UIClick(true)) NetworkProcess::SendItemSort();
}
void UICon_Inven::OpenSlotAdd() { counter::askForSlots(SlotsOf::Inventory); }

// --- several at once

void UICon_Inven::pickMany(Picking what) {
  if (!UIManager::Block_UIClick(true) || UICon_Confirm_TradeList::openFor(what)) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  forgetSelected();
  const Asker asker(*this);
  withScreen<UICon_Confirm_TradeList>([=, this](UICon_Confirm_TradeList& list) {
    if (!asker.waits() || !activeSelf()) return;
    list.Set(what,
             asker.hears([=, this](const UICon_Confirm_TradeList::Chosen& picked) { askAboutPicked(what, picked); }),
             asker.hears([this] {
               _Image_BotFuntionBlur_Delete.shown(UICon_Confirm_TradeList::openFor(Picking::Delete));
               _Image_BotFuntionBlur_Scrap.shown(UICon_Confirm_TradeList::openFor(Picking::Scrap));
               InfinitScroll.refresh();
             }));
  });
}
void UICon_Inven::askAboutPicked(Picking what, const UICon_Confirm_TradeList::Chosen& picked) {
  const bool scraps = what == Picking::Scrap;
  const std::string key = scraps ? "UI.UIConInven.Decomposition" : "UI.UIConInven.Delete";
  ask(*this, {.text = tr(key + ".Warn"), .title = tr(key + ".Confirm"), .yes = tr(key), .no = tr("UI.ConFirm.Cancel")},
      [=] {
        UIManager::UIClose(enum_UICon::UICon_Confirm_TradeList);
        std::vector<NetworkProcess::ItemLeft> items;  // what is still there
        for (const auto& [unique, count] : picked)
          if (const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique))
            items.push_back({unique, std::min(count, item->qtx)});
        if (items.empty()) return;
        if (scraps)
          NetworkProcess::SendItemScrapBundle(items);
        else if (items.size() == 1 && items[0].count == 1)
          NetworkProcess::SendItemDelete(items[0].unique, 1);
        else
          NetworkProcess::SendItemDeleteBundle(items);
      });
}
