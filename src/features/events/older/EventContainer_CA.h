#pragma once
#include "ui/framework/UICon.h"

namespace NetworkMain {
void EventAttendAccept();
}

// A lock springs open, and light covers how it goes.
class EventLockObject : public View {
 public:
  WIDGETS(m_SkeletonAnimation, Image_Lock, m_BackImage, m_LockObject, m_LightImage)
  void onBuilt() override;
  void onEnabled() override;
  void onFrame() override;
  void SetOpen();

 private:
  void turnLock(float time);
  double opened_ = -1;  // when; below 0: it is locked
};

// For who comes back after a long time.
class EventContainer_CA : public UICon {
 public:
  WIDGETS(m_HideObject)
  Child<EventLockObject> m_LockObject{this, "m_LockObject"};
  CLICKS(RegistEvent)
  void fill() override;
  void RegistEvent();
};
