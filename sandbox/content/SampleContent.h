#pragma once
#include <string>
#include <vector>

#include "engine/content/ContentPackage.h"

// The sample world (WORLD.md) as an operator would publish it.
namespace SampleContent {
// Every table of tables/, and "Localization" with the texts of all files of texts/.
std::vector<Asset> tables();

// The file "en_textdata": the same, packed and enciphered. 32 and 16 hexadecimal digits.
std::string textDataPackage(std::string_view key, std::string_view iv);

// Fills the program's tables and texts at once, for tests that need no start-up.
void load();
}  // namespace SampleContent
