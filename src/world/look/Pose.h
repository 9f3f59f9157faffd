#pragma once
#include <array>
#include <cstdint>
#include <span>
#include <string_view>

#include "engine/base/Math.h"

// What figures of the world do.
enum class Act : uint8_t {
  Stand,
  Run,
  Attack,
  Cast,
  Hit,
  Die,
  Fish,
  Gather,
  Glance,  // idle: aside,
  Fidget,  // with what he carries; a beast lowers its head,
  Stretch,
  Walk,
  Rear,  // a horse that was mounted
  Paw,
  Attack2,
  Cast2,
  VeerLeft,  // running, a horse looks into its turn
  VeerRight
};
constexpr int acts = int(Act::VeerRight) + 1;
// The state is an AnimationController's: "Run", "HorseRun", "Attack1", … There are several ways to run and to idle.
Act actOf(std::string_view state, float way = 1);
bool runs(Act act);
bool isBlow(Act act);

// When each drawing of an act takes over, in parts of the act: they lie close where it is quick.
struct ActDrawings {
  std::span<const float> begin;
  enum { Once, Loops, Returns } goes;  // the last: back the way it came
  size_t at(float progress) const;     // which of them shows
};
ActDrawings drawingsOf(Act act);

// How a body of height 1 stands: x to its own right, y up, z ahead.
struct Pose {
  float lean = 0, sway = 0, twist = 0;                                // of what is above the belt: degrees ahead, to
                                                                      // the side, and with the right shoulder ahead
  float fall = 0;                                                     // of all of it, backwards about its heels
  float looks = 0, nods = 0;                                          // of the head: to the left, and down
  float ahead = 0, down = 0;                                          // the hips, from where they are at rest
  Vec3 hands[2] = {{0.150f, 0.43f, 0.05f}, {-0.150f, 0.43f, 0.05f}};  // right, left
  Vec3 feet[2] = {{0.050f, 0, 0}, {-0.050f, 0, 0}};
  Vec3 weapon{0.15f, -0.9f, 0.35f};  // where it points
  float glow = 0, slash = 0;
  enum : uint8_t { Weapon, Rod, Nothing } holds = Weapon;

  // Cloth and hair follow late: how far they still are from where the body, the right and the left hand have come to.
  Vec3 trails, sleeves[2];
  std::array<Vec3, 7> blade{};  // where its tip has just been, while it cuts
};
// `job` says what he carries: 0 nothing, 1 a sword, 2 a bow, 3 talismans, 4 a staff, 5 needles; `at`: 0 to 1 through
// the act.
Pose poseOf(int job, Act act, float at);
Pose inTheSaddle(int job, Act act, float at);

// A running foot, or paw: it stays where it has come down until the body has passed over it.
struct Step {
  float ahead;   // of the body, up to `reach`
  float swings;  // 0 while it stands; then it grows to 1, when it comes down again
};
Step stepOf(float phase, float stands, float reach);  // `stands`: which part of each step
float eased(float t);
float idled(float at);   // how far he has come into the pose of an idle act
float reared(float at);  // how far a horse is up that starts
