#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Component.h"

// Signs in with a Google account, and with that at the identity service.
class GoogleLoginManager : public Component {
 public:
  std::string webClientId;  // of this build

  void OnClickGoogleLogin();
  const std::string& GetConfiguration() const;
  void Login(const std::string& ID, const std::string& Passward) {}  // the desktop's dialog asks for it

  void onAttached() override;

 private:
  Routine signIn();
  RoutineHandle signIn_;
};
