#pragma once

// Quests that end in a choice: a promotion's branch, or a camp. The window opens, and its answer goes to the server.
namespace GameMain {
void Giin_ChgCharactor_Select(int QuestIndex);
void _3st_Low_ChgCharactor_Select(int QuestIndex);  // counts only while this is still the main quest
void SelectPartisan_Quest(int QuestIndex);
}  // namespace GameMain
