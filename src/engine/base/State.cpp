#include "engine/base/State.h"

#include <deque>

namespace {
std::deque<std::pair<Life, std::function<void()>>>& resets() {
  static auto* all = new std::deque<std::pair<Life, std::function<void()>>>;
  return *all;
}
}  // namespace

void onReset(Life life, std::function<void()> reset) { resets().emplace_back(life, std::move(reset)); }

void resetStates(Life life) {
  for (size_t i = 0; i < resets().size(); ++i)  // one of them may bring others
    if (auto& [its, reset] = resets()[i]; its <= life) reset();
}
