#pragma once
#include <cstdint>
#include <string>

// What the older dialogs and shops are paid in; newer ones use enum_CostType.
enum class CostType : int { Coin = 0, Dia = 1, MarkOfHonor = 2, MarkOfTraining = 3, Mileage = 4, Dangun = 5 };

int64_t held(CostType type);  // by the player; 0 for what is no currency
std::string icon(CostType type);
