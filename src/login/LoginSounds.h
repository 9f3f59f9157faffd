#pragma once
#include "net/session/WorldHooks.h"
#include "ui/framework/Hooks.h"

inline void playLoginSound(std::string_view clip) { sound::SoundEffect(clip, false, false); }
