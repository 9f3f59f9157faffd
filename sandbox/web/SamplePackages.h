#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/content/ContentPackage.h"

// The content packages of the sample world, but for its tables. What a table names is there: the definitions of its
// characters, monsters, beasts and skills are made from its columns.
namespace SamplePackages {
std::map<std::string, std::vector<Asset>> all();
std::vector<Asset> sounds();  // played when the program was built
std::string films();          // so painted, in this folder: the content is still on its way when the first one shows
}  // namespace SamplePackages
