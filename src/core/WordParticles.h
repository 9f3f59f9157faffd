#pragma once
#include <string>

// What follows a Korean word depends on its last sound: "검을(를)" reads "검을", "무기을(를)" reads "무기를". Words
// whose sound isn't known, such as foreign names, keep both. tr() does so where it puts words into a text, and so do
// questions.
std::string withParticles(std::string text);
