#include "core/Defines.h"

const std::string* findDefine(std::string_view) { return nullptr; }
