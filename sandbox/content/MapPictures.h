#pragma once
#include <memory>
#include <string>

#include "engine/draw/Painter.h"

// What the minimap and the world map show of a part of a map: its tiles, seen over the lowest corner.
std::shared_ptr<Picture> drawMap(const std::string& mapObject, int part);
