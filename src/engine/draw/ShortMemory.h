#pragma once
#include <SDL_error.h>

#include <string_view>

// What there was no memory for may be had later; what is damaged stays so. The library says it in words alone.
inline bool lackedMemory() { return SDL_GetError() == std::string_view("Out of memory"); }
constexpr double untilMemoryReturns = 5;  // seconds, until somebody asks again
