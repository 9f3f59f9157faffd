#pragma once
#include <cstdint>
#include <string_view>

#include "engine/base/Math.h"

// What figures of the world do, and how many drawings each of it takes.
enum class Act : uint8_t { Stand, Run, Attack, Cast, Hit, Die };
struct ActDrawings {
  int count;
  bool loops;
};
ActDrawings drawingsOf(Act act);
Act actOf(std::string_view state);  // of an AnimationController: "Run", "HorseRun", "Attack1", …

// How a body of height 1 stands: x to its own right, y up, z ahead.
struct Pose {
  float lean = 0, sway = 0, bob = 0;                                  // of the whole body
  Vec3 hands[2] = {{0.150f, 0.43f, 0.05f}, {-0.150f, 0.43f, 0.05f}};  // right, left
  Vec3 feet[2] = {{0.050f, 0, 0}, {-0.050f, 0, 0}};
  Vec3 weapon{0.15f, -0.9f, 0.35f};  // where it points
  float glow = 0, slash = 0, stride = 0;
};
Pose poseOf(int job, Act act, float at);  // `at`: 0 to 1 through the act
float eased(float t);
