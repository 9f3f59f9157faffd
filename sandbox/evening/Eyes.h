#pragma once
#include "sandbox/evening/Evening.h"

namespace eyes {
using Open = std::unique_ptr<Eye>(Evening&);
Open log;         // has nothing to complain of
Open waits;       // nobody, for ever
Open words;       // no text is raw
Open belongings;  // he sees what the operator keeps for him
}  // namespace eyes
