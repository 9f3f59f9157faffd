#include "engine/base/State.h"

#include <vector>

namespace {
std::vector<std::pair<Life, std::function<void()>>>& resets() {
  static auto* all = new std::vector<std::pair<Life, std::function<void()>>>;
  return *all;
}
}  // namespace

void onReset(Life life, std::function<void()> reset) { resets().emplace_back(life, std::move(reset)); }

void resetStates(Life life) {
  for (auto& [its, reset] : resets())
    if (its <= life) reset();
}
