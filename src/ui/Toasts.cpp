#include "ui/Toasts.h"

#include "engine/base/Log.h"

void toast(std::string_view text) { Log::log("toast: {}", text); }
void toastGood(std::string_view text) { Log::log("toast: {}", text); }
