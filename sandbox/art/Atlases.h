#pragma once
#include "engine/content/ContentPackage.h"
#include "sandbox/art/Pictures.h"

// Draws the pictures side by side onto one sheet: the picture and the list of its parts, as Sprites reads them.
std::vector<Asset> drawAtlas(const std::string& atlas, const NamedPictures& pictures);
