#pragma once
#include "engine/media/Particles.h"
#include "world/effects/EffectLooks.h"
#include "world/effects/Effects.h"
#include "world/effects/Strokes.h"

// What effects are put together from.
namespace inks {
inline constexpr Color gold{1, 0.80f, 0.36f}, flame{1, 0.46f, 0.22f}, jade{0.42f, 0.95f, 0.72f}, azure{0.42f, 0.74f, 1},
    violet{0.78f, 0.55f, 1}, moon{0.90f, 0.95f, 1}, plum{1, 0.50f, 0.66f}, blood{0.95f, 0.24f, 0.18f},
    dust{0.80f, 0.70f, 0.54f}, night{0.20f, 0.16f, 0.28f}, venom{0.62f, 0.86f, 0.28f};
}

// All that belongs to one skill has one colour, led from its name.
inline Color inkOf(std::string_view name) {
  static constexpr Color all[] = {inks::gold,   inks::flame, inks::jade, inks::azure,
                                  inks::violet, inks::moon,  inks::plum};
  if (name.starts_with("Skill_")) {  // each job's alike, but no two the same
    constexpr Color jobs[] = {inks::plum, inks::azure, inks::jade, inks::violet, inks::gold,
                              inks::moon, inks::flame, inks::gold, inks::plum,   inks::azure};
    const auto digit = [&](size_t fromEnd) { return size_t(uint8_t(name[name.size() - fromEnd]) - '0') % 10; };
    return lerp(jobs[digit(1)], all[digit(2) % std::size(all)], 0.3f);
  }
  if (name.starts_with("Buff_")) {
    constexpr Color buffs[] = {inks::moon,  inks::flame, inks::azure, inks::blood, inks::venom,
                               inks::azure, inks::gold,  inks::plum,  inks::jade,  inks::flame};
    return buffs[size_t(uint8_t(name.back()) - '0') % std::size(buffs)];
  }
  size_t sum = 7;
  for (const char letter : name) sum = sum * 31 + size_t(uint8_t(letter));
  return all[sum / 7 % std::size(all)];
}
inline std::string_view skillOf(const SceneObject& effect) {  // "Eff_Hit_Fireball": "Fireball"
  const std::string_view name = effect.name;
  const size_t family = name.find('_', name.find('_') + 1);
  return family == name.npos ? name : name.substr(family + 1);
}

inline Strokes& strokes(SceneObject& effect, std::initializer_list<Stroke> all) {
  Strokes& those = effect.need<Strokes>();
  those.strokes.insert(those.strokes.end(), all);
  return those;
}

// At once, in all directions.
inline Particles& sparks(SceneObject& effect, int count, Color color, float velocity = 2.2f) {
  Particles& one = SceneObject::create("Sparks", &effect).add<Particles>();
  one.burst = count, one.rate = 0, one.color = color, one.velocity = velocity;
  one.lifetime = 0.55f, one.size = 0.07f;
  return one;
}
// One after the other, upwards, for as long as the effect is there.
inline Particles& rising(SceneObject& effect, float rate, Color color) {
  Particles& one = SceneObject::create("Rising", &effect).add<Particles>();
  one.rate = rate, one.loop = true, one.color = color;
  one.velocity = 0.9f, one.gravity = -0.6f, one.lifetime = 1.1f, one.size = 0.06f;
  return one;
}
inline void lasts(SceneObject& effect, float seconds) { effect.get<EffectEndEvent>()->WaitTime = seconds; }
