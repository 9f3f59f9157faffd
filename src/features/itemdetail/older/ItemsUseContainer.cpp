#include "features/itemdetail/older/ItemsUseContainer.h"

#include <charconv>
#include <cmath>

#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/items/TextData_GachaRateInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_PackageInfo.h"
#include "features/inventory/UseItem.h"
#include "features/itemdetail/older/ItemExplain.h"

namespace {
using Row = _TextData_ItemInfo_New;

// What comes out of a box: each piece of equipment takes a slot of its own, other things only the first time.
struct Contents {
  int equipment = 0, newPiles = 0;
  void add(int item) {
    const Row* const row = items().find(item);
    if (!row) return;
    const bool equips = row->iItem_EquipType == int(enum_Item_EquipType::Equip);
    equipment += equips;
    newPiles += !equips && !GameMain::CheckInvenItem(item);
  }
};
int freeSlots(int all) {
  const int itsOwn = all == 1;  // which the last box leaves
  return GameMain::inventoryCnt - int(GameMain::inventoryItems_New.size()) + itsOwn;
}
int ofPackage(int index, int all) {
  const auto* package = TextDataHolder::GetTextData_PackageInfo().m_dicTextData_PackageInfo.find(index);
  const size_t job = player::jobColumn();
  const int free = freeSlots(all);
  if (!package) return free < 0 ? 0 : all;
  Contents inside;
  if (job < package->Package_Item[0].size())
    for (const auto& place : package->Package_Item) inside.add(place[job][0]);
  if (free < inside.newPiles) return 0;
  return inside.equipment == 0 ? all : std::min(all, (free - inside.newPiles) / inside.equipment);
}
int ofBox(int group, int all) {  // any one of the group can come out of each
  constexpr int mostBoxes = 100;
  Contents inside;
  if (const auto* rows = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.find(group))
    for (const auto* row : *rows)
      if (row->iGacha_Type == 0) inside.add(row->iGacha_RandomIDX);
  const int free = freeSlots(all);
  const bool fits = inside.equipment == 0 && free >= inside.newPiles;
  return std::min({all, fits ? all : std::max(free, 0), mostBoxes});
}

// What goes beyond the most that he can have would be lost. One he can always use.
int useful(const Row& row, int all) {
  constexpr int bringsMoney = 206, bringsDangun = 151;
  constexpr int64_t lots = 2'000'000'000;
  const struct {
    int stat;
    int64_t room;
    int more = 0;  // the last one may go beyond
  } limits[] = {{bringsMoney, lots - GameMain::money},
                {int(Item_Option::ITO_RELIC_POINT_UP), lots - GameMain::relicEnergy},
                {int(Item_Option::ITO_Tendency), 20'000 - PlayData::Tendency, 1},
                {bringsDangun, 9'999 - GameMain::dangun}};
  for (const auto& limit : limits) {
    const std::vector<int>* const each = row.dicItem_Stats.find(limit.stat);
    if (!each || each->empty()) continue;
    const int64_t most = each->front() > 0 ? limit.room / each->front() + limit.more : 1;
    return int(std::clamp<int64_t>(most, 1, std::max(all, 1)));
  }
  return all;
}
}  // namespace

int older::mostUses(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item) return 0;
  const int all = item.item->qtx, contents = item.row->iSpecialIndex;
  switch (ItemDetailType(item.row->iItem_DetailType)) {
    case ItemDetailType::Package_Item: return ofPackage(contents, all);
    case ItemDetailType::Random_Box: return ofBox(contents, all);
    default: return useful(*item.row, all);
  }
}

void ItemsUseContainer::onBuilt() {
  ItemCountSlider.range(0, 1);
  ItemCountSlider.onChange([this](float) { SliderChange(); });
  Input_ItemCountField.onEndEdit([this](const std::string&) { SetItemCount(); });
}
bool ItemsUseContainer::SetItem(int _ItemIndex, uint64_t _ItemUnique) {
  const GameMain::Owned item = GameMain::owned(_ItemUnique);
  if (!item || item.item->index != _ItemIndex) return false;
  ItemIndex = _ItemIndex;
  ItemUnique = _ItemUnique;
  ItemCount = 1;
  ItemAllCount = item.item->qtx;
  ItemMaxCount = older::mostUses(_ItemUnique);
  if (ItemMaxCount < 2) return false;
  Open();
  Item->SetItemIcon(item.item, ItemIcon::Nothing, false);
  older::nameItem(Text_Name, item);
  SetData(true);
  return true;
}

void ItemsUseContainer::SetData(bool _bSlider) {
  const int wanted = std::exchange(ItemCount, std::clamp(ItemCount, 1, ItemMaxCount));
  if (_bSlider || wanted != ItemCount)
    ItemCountSlider.setQuietly(float(ItemCount - 1) / float(std::max(ItemAllCount - 1, 1)));
  Input_ItemCountField.setQuietly(std::to_string(ItemCount));
}
void ItemsUseContainer::AddItem(int _Count) {
  ItemCount += _Count;
  SetData(true);
}
void ItemsUseContainer::MaxItem() {
  ItemCount = ItemMaxCount;
  SetData(true);
}
void ItemsUseContainer::SetItemCount() {
  const std::string& typed = Input_ItemCountField.text();
  std::from_chars(typed.data(), typed.data() + typed.size(), ItemCount);  // no number: it stays
  SetData(true);
}
void ItemsUseContainer::SliderChange() {
  const int count = int(std::nearbyint(ItemCountSlider.value() * float(ItemAllCount - 1))) + 1;
  if (std::exchange(ItemCount, count) != count) SetData(false);
}
void ItemsUseContainer::ConfirmButton() {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(ItemUnique);
  Close();
  if (item) NetworkProcess::SendItemUse_New({.unique = ItemUnique, .count = std::min(ItemCount, item->qtx)});
}
