#include "world/effects/Shockwave.h"

#include "engine/draw/Redraw.h"
#include "engine/ui/Authored.h"
#include "world/look/WorldView.h"

AUTHORED(Shockwave, _Size, _ShockWaveStrangth, _DelayTime, _PlayTime, _LookAtCamera)

Shockwave::Wave Shockwave::at(float part) const {
  constexpr float thinsFrom = 0.4f, end = 0.5f;
  const float distance = lerp(-0.1f, end, clamp01(part));
  return {distance, _Size * (1 - clamp01((distance - thinsFrom) / (end - thinsFrom)))};
}

void Shockwave::drawAll(Painter& painter) {
  constexpr int around = 48;
  const Camera* const camera = Camera::main();
  const Sight sight;
  std::vector<Painter::Corner> corners;
  std::vector<int> triangles;
  for (const Shockwave* one : Listed<Shockwave>::all()) {
    if (!camera || !one->enabledInScene() || one->object().onCanvas || !one->runs()) continue;
    const Wave wave = one->at(one->time_ / one->_PlayTime);
    const WorldView view(painter, *camera, sight);
    const Vec3 middle = view.on(one->object().position());
    const float unit = view.pixels(middle.z) * one->object().scale().x,
                bend = one->_ShockWaveStrangth * unit * wave.width * 3.5f;
    const float flat = one->_LookAtCamera ? 1 : std::sin(sight.tilt * degreesToRadians);
    const int first = int(corners.size());
    for (int i = 0; i < around; ++i) {
      const float turn = 360 * degreesToRadians * float(i) / around;
      const Vec2 way{std::cos(turn), std::sin(turn) * flat};
      for (const float side : {-1.0f, 0.0f, 1.0f}) {
        const Vec2 at = middle.xy() + way * (std::max(wave.distance + side * wave.width, 0.0f) * unit);
        corners.push_back({at, side == 0 ? at + way * bend : at});
      }
      const int here = first + i * 3, next = first + (i + 1) % around * 3;
      for (const int ring : {0, 1})
        triangles.insert(triangles.end(),
                         {here + ring, here + ring + 1, next + ring + 1, here + ring, next + ring + 1, next + ring});
    }
  }
  if (!corners.empty()) redraw(painter, corners, triangles);
}
