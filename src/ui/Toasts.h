#pragma once
#include <string>
#include <string_view>

// The short words to the player that come and go by themselves.
void toast(std::string_view text);      // a refusal: red, with a sound; the same one not again within 3 seconds
void toastGood(std::string_view text);  // done: green and silent
