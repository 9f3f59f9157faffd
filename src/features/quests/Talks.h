#pragma once
#include <functional>
#include <vector>

// Plays these talks, tells the server of their end, then calls `over`: exactly once, also when there is nothing to
// play.
void talkThen(const std::vector<int>& talks, std::function<void()> over);
