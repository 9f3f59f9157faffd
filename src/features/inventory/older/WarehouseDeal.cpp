// The strip between the older storage and the bag: what is to change places, what it weighs and what it costs.
#include "core/Capacity.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/Counter.h"
#include "features/inventory/older/WarehouseUIContainer.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

using Selected = WarehouseUIContainer::WarehouseSelectedType;

namespace {
constexpr int allOfIt = 1000;
bool equips(const GameMain::Owned& item) { return item.row->iItem_EquipType == int(enum_Item_EquipType::Equip); }
}  // namespace

const OrderedMap<uint64_t, ItemLiveData_New>& WarehouseUIContainer::from() const {
  return bOut ? GameMain::warehouseItems_New : GameMain::inventoryItems_New;
}
WarehouseUIContainer::DealItem* WarehouseUIContainer::lineOf(uint64_t unique) {
  const auto line =
      std::find_if(DealItemList.begin(), DealItemList.end(), [=](const DealItem& one) { return one.Unique == unique; });
  return line == DealItemList.end() ? nullptr : &*line;
}
bool WarehouseUIContainer::isListed(const ItemLiveData_New& item) {
  const DealItem* line = lineOf(item.unique);
  return line && line->Cnt >= item.qtx;
}

// It takes out in blue and stores in red.
void WarehouseUIContainer::ChangeState(bool out, bool bEff) {
  if (bEff) older::flash(Image_AlphaEff);
  bOut = out;
  DealContainerInit();
  Image_Mode.color(out ? Color{0.392f, 0.796f, 1, 1} : Color{0.772f, 0.38f, 0.3f, 1});
  for (Widget* label : {&Text_Mode, &Text_KeepOrOut}) *label = out ? "찾기" : "맡기기";
  Image_Arrow.sprite(out ? "glyph.next" : "glyph.back");
}
void WarehouseUIContainer::DealContainerInit() {
  DealItemList.clear();
  readFromTop(ScrollRect_Deal);
  select(Selected::None, 0);
}

// --- what it weighs and costs

int WarehouseUIContainer::AdjustWeight() const {
  int weight = 0;
  for (const DealItem& line : DealItemList)
    if (const GameMain::Owned item = GameMain::owned(line.Unique, from()))
      weight += counter::weight(*item.row, line.Cnt);
  return bOut ? weight : -weight;
}
int WarehouseUIContainer::Coin() const { return bOut ? int(DealItemList.size()) * ::WarehouseListItem::fee : 0; }

void WarehouseUIContainer::drawDeal() {
  for (size_t i = 0; i < WarehouseDealListItem.size(); ++i) {
    auto& place = WarehouseDealListItem[i];
    const DealItem line = i < DealItemList.size() ? DealItemList[i] : DealItem{};
    const GameMain::Owned item = GameMain::owned(line.Unique, from());
    place.ItemIcon->SetItemIcon(item.item);
    if (item) ItemIcon::frame(*place.ItemIcon);
    place.ItemIcon->Image_NotWearable.hide();  // it can be moved all the same
    place.ItemIcon->Text_Up = "";              // of the pile; here the part of it that goes counts
    place.Text_Cnt = item && !equips(item) ? std::to_string(line.Cnt) : "";
    place.Image_Selected.shown(item && SelectedType == Selected::Deal && Selected_Unique == line.Unique);
  }
  older::showLoad(Text_Weight, Weight_Fill, GameMain::GetInvenWeight(AdjustWeight()), {"가벼움", "무거움", "꽉참"});
  showPrice(Text_Coin, Coin(), GameMain::money);
}

// --- what is listed

void WarehouseUIContainer::DealAdd(int iAddType) {
  const Selected side = bOut ? Selected::Whrehouse : Selected::Inven;
  if (SelectedType == side || SelectedType == Selected::Deal) DeadItemAdd(iAddType, Selected_Unique);
}

// So many of it can go, with those of its line. The bag has to carry what comes.
int WarehouseUIContainer::fitting(const GameMain::Owned& item, const DealItem* line) const {
  const int each = counter::weight(*item.row, 1);
  if (!bOut || each < 1 || equips(item)) return item.item->qtx;
  const int left = GameMain::inventoryLimitWeight - GameMain::GetInvenTotalWeight() - AdjustWeight();
  return std::clamp((left + (line ? each * line->Cnt : 0)) / each, 0, item.item->qtx);
}
bool WarehouseUIContainer::hasRoomFor(const GameMain::Owned& item) const {
  const auto taken = std::count_if(DealItemList.begin(), DealItemList.end(), [](const DealItem& line) {
    const GameMain::Owned one = GameMain::owned(line.Unique, GameMain::warehouseItems_New);
    return one && counter::needsSlot(*one.row);
  });
  return !counter::needsSlot(*item.row) ||
         int(GameMain::inventoryItems_New.size()) + int(taken) < GameMain::inventoryCnt;
}

void WarehouseUIContainer::DeadItemAdd(int iAddType, uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique, from());
  if (!item || iAddType < 1) return;
  DealItem* line = lineOf(unique);
  const int most = fitting(item, line), wanted = iAddType == allOfIt ? most : iAddType;
  if (!line) {
    if (DealItemList.size() >= places) return bOut ? toast("더이상 올릴수 없습니다.") : void();
    if (bOut && !hasRoomFor(item)) return toast("가방 공간이 부족합니다.");
    if (most < 1) return;
    line = &DealItemList.emplace_back(DealItem{.Unique = unique});
  }
  if (most > 0) line->Cnt = counter::pilesUp(*item.row) ? std::min(line->Cnt + wanted, most) : 1;
  const size_t place = size_t(line - DealItemList.data());
  select(Selected::Deal, unique);
  counter::showPlace(ScrollRect_Deal, WarehouseDealListItem[0].object(), place);
}
void WarehouseUIContainer::ClickDealItem(int ListArrNum) {
  if (size_t(ListArrNum) >= DealItemList.size()) return;
  const uint64_t unique = DealItemList[size_t(ListArrNum)].Unique;
  if (SelectedType != Selected::Deal || Selected_Unique != unique) return select(Selected::Deal, unique);
  DealItemList.erase(DealItemList.begin() + ListArrNum);
  select(Selected::None, 0);
}

// --- it goes

void WarehouseUIContainer::KeepOrOut() {
  if (DealItemList.empty()) return tell(bOut ? "찾을 아이템을 올려주세요." : "보관할 아이템을 올려주세요.");
  ask(*this, bOut ? "아이템을 찾겠습니까?" : "보관 하시겠습니까?", [this](bool yes) {
    Log::log("ConfirmRecive : {}", yes);
    if (yes) move();
  });
}
void WarehouseUIContainer::move() {
  if (GameMain::money < Coin()) return tell("엽전이 부족합니다. ");
  std::vector<ItemStorageSlot> items;
  for (const DealItem& line : DealItemList)
    if (const ItemLiveData_New* item = from().find(line.Unique))
      items.push_back({item->index, std::min(line.Cnt, item->qtx), line.Unique});
  if (!items.empty()) NetworkMain::WarehouseTrade(bOut ? StorageMove::Out : StorageMove::In, items);
}
