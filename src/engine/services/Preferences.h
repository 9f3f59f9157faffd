#pragma once
#include <string>
#include <string_view>

// What the device remembers of the player between runs: whole numbers and texts by key.
// Each change is on its way to the disk with the next frame, so that a crash loses nothing.
namespace Preferences {
// Where the file lies is a setting of the program. Until this is called nothing is read or written.
// An unreadable file is set aside and the player starts with an empty one.
void open(const std::string& folder);
void close();  // saves, forgets all, and writes no more

bool has(std::string_view key);
int number(std::string_view key, int missing = 0);  // a text counts as missing here, a number below
std::string text(std::string_view key, std::string_view missing = {});
void set(std::string_view key, int value);
void set(std::string_view key, std::string_view value);
void remove(std::string_view key);
void clear();

void save();  // now: it is on the disk afterwards. At quit it happens by itself
}  // namespace Preferences
