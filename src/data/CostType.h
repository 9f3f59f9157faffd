#pragma once
#include "engine/base/NamedEnum.h"

// What a price is paid in. From 5001 upwards the value is the index of the item that serves as the currency,
// but for RelicEnergy, SkillExp and Null: never take one for the other without asking.
NAMED_ENUM(enum_CostType, int, Coin = 0, Silver = 1, Gold = 2, Merits = 3, Mileage = 4, Heughyeolgong = 5,
           Coin_TrainingCenter = 6, PetEXP = 7, Hwanghyeolgong = 8, Confirmed_Heughyeolgong = 9, EventCoin_1 = 10,
           EventCoin_2 = 11, EventCoin_3 = 12, AwakeCost = 13, BangpaCoin = 5004, Junbul_Merits = 5007,
           RelicEnergy = 5008, SkillExp = 5009, Null = 5010)
