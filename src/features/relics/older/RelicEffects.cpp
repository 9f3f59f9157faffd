#include "features/relics/older/RelicEffects.h"

#include "engine/scene/Tween.h"
#include "world/effects/Effects.h"

// --- the lock

void RelicLockObject::onEnabled() {
  opens_ = false;
  BackImage.show();
  LockObject.show();
  LightImage.hide();
}
void RelicLockObject::SetOpen() {
  stopRoutines();
  opens_ = true;
  start(bursts());
}
Routine RelicLockObject::bursts() {
  constexpr int steps = 20;
  constexpr double shakes = 0.5, step = 1.0 / steps;
  LightImage.alpha(0);
  LightImage.show();
  SceneObject& lock = LockObject.object();
  const auto rattle = [&lock](float t) { lock.localRotation = Quat::euler({0, 0, 14 * (1 - t) * std::sin(t * 28)}); };
  tween(lock, 0, 1, shakes, rattle).ease(Ease::Linear);
  co_await seconds(shakes);
  for (int i = 1; i <= steps; ++i) {
    LightImage.alpha(float(i) / steps);
    co_await seconds(step);
  }
  co_await seconds(1);
  LockObject.hide();
  BackImage.hide();
  if (opened) opened();
  for (int i = steps; i > 0; --i) {
    LightImage.alpha(float(i) / steps);
    co_await seconds(step);
  }
  hide();
}

// --- the stars

std::vector<int> RelicEff::ComputeStarList(uint32_t flag) {
  std::vector<int> counts;
  for (const auto& [group, all] : TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping)
    counts.push_back(int(std::count_if(
        all.begin(), all.end(), [=](const auto* relic) { return flag >> ((relic->iRelic_Index - 1) & 31) & 1; })));
  return counts;
}
void RelicEff::SetEffect(uint32_t _RelicFlag, bool _bStart) {
  stopRoutines();
  StarFlag = _RelicFlag;
  StarList = ComputeStarList(StarFlag);
  StarList.resize(most);
  light(0, _bStart ? 0 : most);
  if (StarFlag != 0) start(reveals(_bStart));
}
void RelicEff::light(size_t first, size_t end) {
  for (size_t i = 0; i < Stars.size(); ++i) {
    const bool shines = i >= first && i < end && StarList[i] > 0;
    Stars[i].shown(shines);
    Stars[i].object().localScale = Vec3{1, 1, 1} * std::min(0.6f + 0.2f * float(StarList[i]), 1.4f);
    if (i < Lines.size()) Lines[i].shown(shines && StarList[i + 1] > 0);
  }
}
Routine RelicEff::reveals(bool now) {
  for (;; now = false) {
    const double pause = now ? 0 : 30;
    co_await seconds(pause);
    for (size_t shown = 1; shown <= Stars.size(); ++shown) {
      if (StarList[shown - 1] == 0) continue;
      light(0, shown);
      GameMain::OutPoolEffect_UI("UI_EFF_ItemFlash", Stars[shown - 1].object());
      co_await seconds(0.4);
    }
  }
}
