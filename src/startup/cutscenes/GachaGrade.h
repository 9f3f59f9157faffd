#pragma once
#include <vector>

// What a drawn item's grade means for its presentation: 0 D, 1 C, 2 B, 3 A, 4 S, 5 R.
constexpr bool isSpecialGrade(int grade) { return grade >= 3 && grade <= 5; }
constexpr int gradeShow(int grade) { return isSpecialGrade(grade) ? grade - 2 : 0; }  // of hints and backgrounds
int highestGrade(const std::vector<int>& grades);                                     // of no grades: 0
