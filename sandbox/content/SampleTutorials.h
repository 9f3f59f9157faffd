#pragma once
#include <vector>

#include "engine/content/ContentPackage.h"

// What the guide shows a newcomer: one asset for each of the first quests.
std::vector<Asset> sampleTutorials();
