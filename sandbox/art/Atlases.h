#pragma once
#include "engine/content/ContentPackage.h"
#include "sandbox/art/Pictures.h"

std::vector<InkSheet> paintAll(const NamedPictures& pictures);  // on all cores: each picture stands for itself
std::string encodeThrifty(const InkSheet& sheet);               // as PNG
// Draws the pictures side by side onto one sheet: the picture and the list of its parts, as Sprites reads them.
// `scenes` have nothing clear and need less room.
std::vector<Asset> drawAtlas(const std::string& atlas, const NamedPictures& pictures, bool scenes = false);
