#include "features/inventory/older/OlderItemUse.h"

#include "core/ItemChecks.h"
#include "core/Items.h"
#include "core/Jobs.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "data/items/TextData_GachaRateInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_PackageInfo.h"
#include "features/castle/CastleNotices.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/events/older/RestoreEventUIContainer.h"
#include "features/inventory/UseItem.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "features/quests/older/ItemQuests.h"
#include "login/character/older/NameChangeUIContainer.h"
#include "ui/framework/OlderWindows.h"

namespace {
std::optional<RestoreType> restoredBy(const _TextData_ItemInfo_New& item) {
  constexpr int ticket = 28, ownEquipment = 213, fromTheShop = 214;
  if (item.iItem_DetailType != ticket) return {};
  if (item.dicItem_Stats.contains(ownEquipment)) return RestoreType::Normal;
  return item.dicItem_Stats.contains(fromTheShop) ? std::optional(RestoreType::Cash) : std::nullopt;
}

// Some belong to one step of the story.
bool CheckQuestItemUse(int item) {
  constexpr std::pair<int, int> steps[] = {{9015, 143}, {9016, 170}, {9028, 100}, {9029, 109}, {9158, 387}};
  const QuestData_Main& story = GameMain::mainQuest;
  const auto step = std::find_if(std::begin(steps), std::end(steps), [item](auto one) { return one.first == item; });
  const bool now = item == 2901 ? story.iQuestIndex != 12 || story.bProgress
                                : step == std::end(steps) || (story.bProgress && story.iQuestIndex == step->second);
  if (!now) toast(tr("UI.PlayerControl.ERROR.MSG.7"));
  return now;
}

// So many of a box can be opened: each piece of equipment takes a slot of its own, other things only the first time.
int roomFor(const std::vector<int>& contents, int all) {
  const int last = all == 1;  // it leaves its own
  const int free = GameMain::inventoryCnt - int(GameMain::inventoryItems_New.size()) + last;
  int equipment = 0, newPiles = 0;
  for (const int item : contents) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item);
    if (!row) continue;
    const bool equips = row->iItem_EquipType == int(enum_Item_EquipType::Equip);
    equipment += equips;
    newPiles += !equips && !GameMain::CheckInvenItem(item);
  }
  if (free < newPiles) return 0;
  return equipment == 0 ? all : std::min(all, (free - newPiles) / equipment);
}
std::vector<int> ofPackage(int index) {
  std::vector<int> items;
  const auto* package = TextDataHolder::GetTextData_PackageInfo().m_dicTextData_PackageInfo.find(index);
  const size_t job = player::jobColumn();
  if (package && job < package->Package_Item[0].size())
    for (const auto& place : package->Package_Item) items.push_back(place[job][0]);
  return items;
}
// What goes beyond the most that he can have would be lost. One he can always use.
int useful(const _TextData_ItemInfo_New& row, int all) {
  const std::pair<Item_Option, int> room[] = {{Item_Option::ITO_RELIC_POINT_UP, 2'000'000'000 - GameMain::relicEnergy},
                                              {Item_Option::ITO_Tendency, 20'000 - GameMain::Tendency}};
  for (const auto& [gives, left] : room) {
    const std::vector<int>* const each = row.dicItem_Stats.find(int(gives));
    if (each && !each->empty() && each->front() > 0) all = std::clamp(left / each->front(), 1, all);
  }
  return all;
}
// Any one of them can come out.
int roomForOneOf(int group, int all) {
  int room = all;
  const auto* rows = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.find(group);
  for (const auto* row : rows ? *rows : std::vector<const _TextData_GachaRateInfo*>{})
    if (row->iGacha_Type == 0) room = std::min(room, roomFor({row->iGacha_RandomIDX}, all));
  return room;
}
}  // namespace

int older::mostUses(uint64_t unique) {
  constexpr int mostBoxes = 100;
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item) return 0;
  const int all = item.item->qtx, contents = item.row->iSpecialIndex;
  switch (ItemDetailType(item.row->iItem_DetailType)) {
    case ItemDetailType::Package_Item: return roomFor(ofPackage(contents), all);
    case ItemDetailType::Random_Box: return roomForOneOf(contents, std::min(all, mostBoxes));
    default: return useful(*item.row, all);
  }
}

void older::useItem(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item) return;
  if (const auto kind = restoredBy(*item.row)) return window<RestoreEventUIContainer>().Open(*kind);
  const int index = item.item->index;
  const ItemDetailType type{item.row->iItem_DetailType};
  if (type == ItemDetailType::NameChanger && !castle::onCastleMap())
    return window<NameChangeUIContainer>().Open(unique);
  if (type == ItemDetailType::Suho_Confirmation) return window<SinSuQuickUIContainer>().Open();
  const bool equips = item.row->iItem_EquipType == int(enum_Item_EquipType::Equip);
  if (equips && !GameMain::IsEquiped(unique, false) && !GameMain::CheckJobBit_New(item.row->iItem_Job))
    return toast("직업에 맞지 않습니다.");
  if (!equips && !GameMain::ItemCoolCheck(index)) return toast("재사용 대기시간 입니다.");
  if (!CheckQuestItemUse(index)) return;
  if (mostUses(unique) < 1) return toast(tr("UI.Mail.System.Lacklist"));
  if (const int quest = quests::begunBy(index)) return QuestStartByItem(quest);
  if (usedInBulk(*item.row) && window<ItemsUseContainer>().SetItem(index, unique)) return;
  GameMain::EquipAndUse(unique);
}
