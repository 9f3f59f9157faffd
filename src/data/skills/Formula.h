#pragma once
#include <string_view>

// The value of a skill's formula: numbers, brackets and + - * / with "|" between them, as in "(|2|+|3|)|*|4".
// Whatever is no number counts as 1. Throws when the formula can't be worked out.
float evaluateFormula(std::string_view expression);
