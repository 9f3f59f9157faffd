#pragma once

namespace quests {
void claim(int quest);  // its goal is reached: the talk about it, then its reward
}
