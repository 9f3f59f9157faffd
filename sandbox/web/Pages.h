#pragma once
#include <string>

// What the player reads in his browser: the operator's news, and a page about each screen.
namespace pages {
constexpr int guides = 25;
std::string about(int screen);  // by the number that the screen's guide button asks for
std::string named(const std::string& name);
}  // namespace pages
