#pragma once
#include "data/StatFuntion.h"
#include "features/draws/Kinds.h"

// What pieces give, a line for each stat.
StatFuntion::Stats statsOf(const std::optional<Card>& card);
std::string statLines(const std::vector<std::string>& lines);
std::string statLines(const StatFuntion::Stats& stats);
// With the difference to what is in use now. None is: all of it would be gained.
std::string comparedStats(const StatFuntion::Stats* before, const StatFuntion::Stats& after);
