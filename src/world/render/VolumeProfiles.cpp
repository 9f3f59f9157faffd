#include "world/render/VolumeProfiles.h"

#include "engine/ui/Authored.h"
#include "world/render/ScreenVeils.h"

AUTHORED(VolumeProfileContoller, _Intensity, xMultiplier, yMultiplier, scale, center)
AUTHORED(VolumeProfileContoller_Bloom, _Intensity)

void VolumeProfileContoller::Setup() {
  _Intensity = std::clamp(_Intensity, -1.0f, 1.0f);
  xMultiplier = clamp01(xMultiplier);
  yMultiplier = clamp01(yMultiplier);
  scale = std::clamp(scale, 0.01f, 5.0f);
}
void VolumeProfileContoller::Render(Painter& painter) const {
  veils::again(painter, 1, [this](Vec2 at) {
    const Vec2 away = at - center;
    const float bend = _Intensity * (away.x * away.x + away.y * away.y) * 2 - _Intensity * 0.5f;
    return veils::Shown{center + Vec2{away.x * (1 + bend * xMultiplier), away.y * (1 + bend * yMultiplier)} / scale};
  });
}

// The painter can't add light: a soft copy over the picture comes close.
void VolumeProfileContoller_Bloom::Render(Painter& painter) const {
  veils::again(painter, 16, [this](Vec2 at) { return veils::Shown{at, clamp01(0.25f * _Intensity)}; });
}
