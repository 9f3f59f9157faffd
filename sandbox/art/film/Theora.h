#pragma once
#include <string>

#include "sandbox/art/film/Films.h"

std::string toTheora(const Film& film);  // as a file, with its sound
