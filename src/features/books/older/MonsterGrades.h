#pragma once
#include "engine/Precompiled.h"

struct _TextData_NPCBookInfo;

// How far the player has come with a monster of the older book. The kills are those of the newer book's season.
namespace books {
constexpr int firstGrade = 2, lastGrade = 5;  // as the table counts them
using Gift = std::pair<int, int>;             // a stat and how much of it; 0: none
std::vector<Gift> giftsOf(const _TextData_NPCBookInfo& entry, int grade);
int killsOf(const _TextData_NPCBookInfo& entry);
int gradeOf(const _TextData_NPCBookInfo& entry);  // 0: none yet
const OrderedMap<int, int>& sumOfGrades();        // what all of them give together, by stat
}  // namespace books
