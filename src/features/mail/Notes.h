#pragma once
#include <string>

namespace mail {
void writeTo(const std::string& name);  // opens the mail's page for a note to this player
}
