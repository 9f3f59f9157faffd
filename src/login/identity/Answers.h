#pragma once
#include "engine/services/Services.h"

// What the log says of the identity service's answers.
namespace login {
void tellFailure(const Answer& answer, const char* what);  // nothing when it is done
bool signedIn(const Answer& answer, const char* how);      // somebody is now; tells who, or why nobody
}  // namespace login
