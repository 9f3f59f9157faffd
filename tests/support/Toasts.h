#pragma once
#include "engine/base/Log.h"

// What the player was told in passing, the newest last.
inline std::vector<std::string> toasts() {
  constexpr std::string_view mark = "toast: ";
  std::vector<std::string> texts;
  for (const Log::Line& line : Log::recent())
    if (line.text.starts_with(mark)) texts.push_back(line.text.substr(mark.size()));
  return texts;
}
inline std::string lastToast() {  // empty: nothing
  const std::vector<std::string> all = toasts();
  return all.empty() ? "" : all.back();
}
