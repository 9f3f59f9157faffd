#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Component.h"

// Signs in with an Apple account: by the device's own dialog on an iPhone, elsewhere by that of the identity service.
class AppleLoginManager : public Component {
 public:
  void OnClickSignInWithApple();
  static std::string GenerateRandomString(int length);  // from the system's secure source
  static std::string GenerateSHA256NonceFromRawNonce(const std::string& rawNonce);
  void Login(const std::string& ID, const std::string& Passward) {}  // the desktop's dialog asks for it

 private:
  Routine native();
  Routine provider();
  RoutineHandle signIn_;
};

namespace GameMain {
void SetAppleLogin(const std::string& authorizationCode);
Routine AppleLogin(std::string authorizationCode);  // lets the operator end the account's tie to Apple later
}  // namespace GameMain
