#pragma once
#include <string>

#include "data/PlayerEnums.h"

// What a mask of JOB_BIT_TYPE bits allows; -1 allows everybody.
namespace GameMain {
bool CheckJobBit_New(int checkBit, JOB_TYPE job);
bool CheckJobBit_New(int checkBit);  // the player's own job
std::string GetJobName_Bit(int checkBit);
}  // namespace GameMain
