#pragma once

struct _TextData_QuestInfo_New;

// The way to what a quest asks for.
namespace quests {
void setOff(const _TextData_QuestInfo_New& quest);  // after the main quest's acceptance, where it is far
bool onTheWay(int quest);                           // the server brings the player there; false: it is none of his
}  // namespace quests
