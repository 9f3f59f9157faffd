#pragma once
#include <string>
#include <string_view>

// A tuning value of the operator's define table; none when the table lacks the key.
const std::string* findDefine(std::string_view key);
