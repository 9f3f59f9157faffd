#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Component.h"
#include "engine/services/Identity.h"

// Watches who is signed in at the identity service, in every scene. When somebody else has ended that, the player is
// told and the game signs out too.
class FirebaseAuthUser : public Component {
 public:
  static void watch();          // one for the whole run
  static void expectSignOut();  // the game itself is about to sign out
  static void expectNothing();  // after all it didn't

  void AuthStateChanged();
  void _AuthStateChanged() { AuthStateChanged(); }
  void Logout_ConfirmRecive(bool bConfirm);

  void onCreated() override;
  void onDestroyed() override;

 private:
  std::optional<Identity::User> user;  // as seen last
  int listener_ = 0;
};
