#pragma once
#include "data/PlayerEnums.h"
#include "engine/Precompiled.h"

// Names by number, for rows and models.
namespace TextManage {
std::string GetJobName(int Job);  // empty for a number that is none
std::string GetStatName(CHARACTER_STAT CharacteStat);
std::string GetLocalizationString(std::string_view Key);  // "???" without a text
std::string GetLocalizationStringReplace(std::string_view Key, std::string_view OldValue, std::string_view NewValue);
std::string GetModelName(int Job, int Gender);  // of the character model's parts
std::string PVPRankRecive(int iRank);           // what the rank adds to damage
}  // namespace TextManage
