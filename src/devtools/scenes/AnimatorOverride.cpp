#include "devtools/scenes/AnimatorOverride.h"

void SetAnimatorOverride::Override() {
  auto clip = animationClips.begin();
  const auto put = [&](const std::string& name) {
    if (clip == animationClips.end()) return;
    _OverrideController->state(name, clip->length, clip->events, clip->loop);
    ++clip;
  };
  for (const Movement& movement : movements()) {
    if (!movement.hasSides) put(movement.name);
    for (const char* side : {"E", "N", "NE", "NW", "S", "SE", "SW", "W"})
      if (movement.hasSides) put(fmt::format("{}_{}", movement.name, side));
  }
}

std::vector<SetAnimatorOverride::Movement> SetAnimatorOverride::movements() const {
  return {{"60000000_ArAtk"}, {"60000000_Atk"},   {"60000000_HStand"}, {"60000000_HWalk"},
          {"60000000_Idle"},  {"60000000_Stand"}, {"60000000_Walk"}};
}
std::vector<SetAnimatorOverride::Movement> SetAnimatorOverride_NPC::movements() const {
  return {{"HyangDan_000000_Atk"}, {"HyangDan_000000_Dead", false}, {"HyangDan_000000_Dying", false},
          {"HyangDan_000000_Hit"}, {"HyangDan_000000_Idle"},        {"HyangDan_000000_Stand"},
          {"HyangDan_000000_Walk"}};
}
std::vector<SetAnimatorOverride::Movement> SetAnimatorOverride_Pet::movements() const {
  return {{"0000_KCustomTeddyBear_Bored1"},
          {"0000_KCustomTeddyBear_Bored2"},
          {"0000_KCustomTeddyBear_Stand"},
          {"0000_KCustomTeddyBear_Walk"}};
}
