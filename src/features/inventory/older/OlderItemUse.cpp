#include "features/inventory/older/OlderItemUse.h"

#include "core/ItemChecks.h"
#include "core/Items.h"
#include "core/Jobs.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/castle/CastleNotices.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/events/older/RestoreEventUIContainer.h"
#include "features/inventory/UseItem.h"
#include "features/itemdetail/older/ItemsUseContainer.h"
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
}  // namespace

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
  if (!usedInBulk(*item.row)) return GameMain::EquipAndUse(unique);
  if (!window<ItemsUseContainer>().SetItem(index, unique)) NetworkProcess::SendItemUse_New({.unique = unique});
}
