#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

// Asks the system for what the game needs, one permission after the other, and explains itself where it is refused.
class PermissionUIContainer : public View {
 public:
  CLICKS(ClickButton)
  bool onCheck = false;
  int _iPermissionIndex = 0;  // whose way to the settings is offered
  bool bCheck = false;        // the player has read the explanation

  struct Needed {
    const char *permission, *refusedKey;
    bool several;  // newer systems ask for three in place of one
  };
  static std::span<const Needed> needed();  // on this device

  void ClickButton();
  void Confirm_Retry(bool bConfirm);
  void ConfirmMultiRecive(bool bConfirm);
  void ConfirmRecive(bool bConfirm);
  void onDisabled() override { onCheck = false; }

 private:
  Routine check();
  Routine checkOne(const Needed* one, int index);
  Routine ask(const char* permission);
};
