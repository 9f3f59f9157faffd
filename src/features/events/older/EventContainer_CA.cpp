#include "features/events/older/EventContainer_CA.h"

#include "engine/base/Clock.h"
#include "engine/media/Skeleton2D.h"
#include "engine/scene/Tween.h"
#include "features/events/Claims.h"
#include "ui/Helpers.h"

void NetworkMain::EventAttendAccept() {
  constexpr int comeback = 102;
  Log::log("CM_EVENT : ");
  lastClaim = CP_Event{.iEventType = comeback};
  request(UILock::RestoreEventProcess, lastClaim);
}

void EventLockObject::onBuilt() {
  m_SkeletonAnimation.object().need<Skeleton2D>().animation("idle", 1).animation("animation", 3);
}
void EventLockObject::onEnabled() {
  opened_ = -1;
  m_SkeletonAnimation.object().need<Skeleton2D>().set(0, "idle", true);
  for (Widget* part : {&m_LockObject, &m_BackImage}) part->show();
  m_LightImage.hide();
  turnLock(0);
}
void EventLockObject::SetOpen() {
  opened_ = Clock::gameTime();
  m_SkeletonAnimation.object().need<Skeleton2D>().set(0, "animation", false);
  m_LightImage.alpha(0);
  m_LightImage.show();
}
// It rattles, then springs up and hangs askew.
void EventLockObject::turnLock(float time) {
  constexpr float rattles = 1, springs = 0.5f;
  const float open = time > rattles ? eased(Ease::OutBack, clamp01((time - rattles) / springs)) : 0;
  const float shaken = time < rattles ? 7 * time * std::sin(time * 45) : 0;
  SceneObject& lock = Image_Lock.object();
  lock.localRotation = Quat::euler({0, 0, shaken - 28 * open});
  lock.placement.position.y = 54 * open;
}
// The light comes with the animation's last second, stays for one, and goes.
void EventLockObject::onFrame() {
  if (opened_ < 0) {  // it sways
    constexpr double once = 3;
    const float part = float(std::fmod(Clock::gameTime() / once, 1.0));
    Image_Lock.object().localRotation = Quat::euler({0, 0, 6 * std::sin(part * fullTurn)});
    return;
  }
  const float time = float(Clock::gameTime() - opened_);
  const float lit = time - (m_SkeletonAnimation.object().need<Skeleton2D>().duration("animation") - 1);
  turnLock(time);
  m_LightImage.alpha(lit < 2 ? lit : 3 - lit);
  if (lit >= 2)
    for (Widget* part : {&m_LockObject, &m_BackImage}) part->hide();
  if (lit >= 3) object().hide();
}

void EventContainer_CA::fill() {
  m_HideObject.show();
  m_LockObject->object().hide();  // it may be springing open
  m_LockObject->object().show();
}
void EventContainer_CA::RegistEvent() {
  NetworkMain::EventAttendAccept();
  m_HideObject.hide();
  m_LockObject->SetOpen();
}
