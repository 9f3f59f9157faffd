#pragma once
#include "core/Hook.h"
#include "engine/Precompiled.h"
#include "engine/scene/Component.h"

// The outside help desk, with a robot and with people. They see who asks.
class CustomerSupportManager : public Component {
 public:
  std::string appKey, domain, appID;
  void RobotClick();
  void ManualClick();
  void updateUserInfo();
  void onSupportInit();
  void onAttached() override;
  void onCreated() override;

 private:
  Routine startClient();
};
