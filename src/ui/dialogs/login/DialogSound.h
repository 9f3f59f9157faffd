#pragma once
#include "ui/framework/Hooks.h"

inline void playDialogSound(std::string_view clip) { sound::SoundEffect(clip, false, true); }
