#pragma once
#include <string>

#include "engine/base/State.h"

// Who has signed in.
namespace GameMain {
extern State<std::string> CharJWT;  // the token of the session; while it is held a new connection takes that one up
extern State<bool> _IsManagerAcc;   // an operator's account
extern State<bool> _bAccountSMS;    // the device is certified
}  // namespace GameMain
