#pragma once
#include "engine/base/Log.h"

// What the player was told in passing; empty: nothing.
inline std::string lastToast() {
  constexpr std::string_view mark = "toast: ";
  std::string text;
  for (const Log::Line& line : Log::recent())
    if (line.text.starts_with(mark)) text = line.text.substr(mark.size());
  return text;
}
