#include "features/inventory/older/OlderItemUse.h"

#include "core/Items.h"
#include "core/Quests.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/events/older/RestoreEventUIContainer.h"
#include "features/quests/older/ItemQuests.h"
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
  if (!CheckQuestItemUse(index)) return;
  if (const int quest = quests::begunBy(index)) return QuestStartByItem(quest);
  GameMain::EquipAndUse(unique);
}
