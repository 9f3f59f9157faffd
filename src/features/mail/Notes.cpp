#include "features/mail/Notes.h"

#include "engine/base/Log.h"

void mail::writeTo(const std::string& name) { Log::log("a note to {}", name); }
