#pragma once
#include <string>

// The value of a formula in the tables: numbers, brackets and + - * / with "|" between them, as in "(|2|+|3|)|*|4".
// Whatever is no number counts as 1. Throws when the formula can't be worked out.
float evaluateFormula(std::string_view expression);

// What an effect of a buff or a skill gives, for the player to read. A formula that can't be worked out gives 0.
std::string effectLine(int effect, const std::string& formula);
