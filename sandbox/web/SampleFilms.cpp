#include "sandbox/web/SamplePackages.h"

std::string SamplePackages::films() { return PAINTED_FILMS; }
