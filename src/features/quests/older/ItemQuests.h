#pragma once

// Quests that nobody offers: they begin when the player uses an item.
namespace quests {
int begunBy(int item);  // 0: none
}
void QuestStartByItem(int quest);  // offers it, or says why not
