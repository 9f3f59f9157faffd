#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

using Delegate_ConfirmReceive_Review = std::function<void(bool bConfirm)>;

// Offers a gift for taking part in a survey. After a refusal it stays until its owner hides it.
class ConfirmManager_Review : public View {
 public:
  CLICKS(ClickConfirm, ClickCancel, Close)
  Delegate_ConfirmReceive_Review Receive;

  void SetConfirm(Delegate_ConfirmReceive_Review dele) { Receive = std::move(dele); }
  void ClickConfirm() {
    answer(true);
    hide();
  }
  void ClickCancel() { answer(false); }
  void Close() { answer(false); }

 private:
  void answer(bool yes) {
    if (const auto receive = Receive) receive(yes);
  }
};
