#pragma once
#include "engine/ui/View.h"
#include "login/session/Login.h"

// So many players go in before this one.
class LoginReadyQueue : public View {
 public:
  WIDGETS(_ContentText)
  CLICKS(Close)
  void SetReadyCount(int Count) { _ContentText = Count; }
  void Close() { NetworkProcess::SendLoginReadyQueueCancel(); }  // it goes when the servers come back
};
