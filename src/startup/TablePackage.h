#pragma once
#include <string>

#include "engine/content/ContentPackage.h"

// The tables' package lies enciphered within another. Keys in hexadecimal; fails when they don't fit.
Package openTablePackage(const Package& outer, const std::string& key, const std::string& iv);
