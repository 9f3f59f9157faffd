#include "data/PlayerLink.h"

std::optional<MyCharacter> (*PlayerLink::myCharacter)() = [] { return std::optional<MyCharacter>(); };
void (*PlayerLink::setAlarm)(const std::string&, bool, float, bool, bool) = [](const std::string&, bool, float, bool,
                                                                               bool) {};
