#include "core/HudHooks.h"

#include "ui/Toasts.h"

void hud::showToast(const std::string& text) { toast(text); }
