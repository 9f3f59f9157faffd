#pragma once
#include <string>

#include "sandbox/art/sound/Wave.h"

// Packs one or two channels into a file. What goes on and on is packed as a ring: its end runs into its beginning.
std::string toOpus(const std::vector<const Wave*>& channels, int bitsPerSecond, bool goesOn);
