#pragma once
#include <vector>

#include "sandbox/evening/Evening.h"

// What he does on purpose.
namespace ways {
// Presses one after another, as far as he comes: what is free, by its name or by what its tap calls.
void tap(Evening& his, const std::vector<const char*>& names);
void open(Evening& his, enum_UICon window, const std::vector<const char*>& taps);

// --- those of Series.cpp
void series(Evening& his);       // something goes on by itself, and something befalls him in its midst
void offlinePlay(Evening& his);  // his character hunts on without him
void leaving(Evening& his);      // he thinks of it, and his hands are on the keyboard
void settings(Evening& his);     // he changes them, and signs out

// --- those of Together.cpp, on which others go along
void meeting(Evening& his);  // he invites somebody who asks for the same
void partyAfterParty(Evening& his);
void office(Evening& his);  // in a guild that somebody else leads
}  // namespace ways
