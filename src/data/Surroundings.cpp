#include "data/Surroundings.h"

std::optional<MyCharacter> (*Surroundings::myCharacter)() = [] { return std::optional<MyCharacter>(); };
std::optional<MapNames> (*Surroundings::map)(int) = [](int) { return std::optional<MapNames>(); };
void (*Surroundings::setAlarm)(const std::string&, bool, float, bool, bool) = [](const std::string&, bool, float, bool,
                                                                                 bool) {};
