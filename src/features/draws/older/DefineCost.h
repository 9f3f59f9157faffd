#pragma once

// What a new piece costs on the older screens, by the grade of those that become it.
namespace DEFINE_COST {
int EightStoneCombineCost(int grade);
int SinSuCombineCost(int grade);
}  // namespace DEFINE_COST
