#pragma once

// Is this one of the syllables that every Korean font and keyboard knows?
bool isCommonHangul(char32_t syllable);
