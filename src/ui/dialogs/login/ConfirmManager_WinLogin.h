#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

enum class LOGIN_TYPE { GOOGLE = 0, APPLE = 1 };

// Sign-in with name and password, on a desktop.
class ConfirmManager_WinLogin : public View {
 public:
  WIDGETS(Text_Title, InputID, InputPassward)
  CLICKS(ClickConfirm, ClickCancel, Close)
  LOGIN_TYPE _LoginType = LOGIN_TYPE::GOOGLE;
  std::function<void(LOGIN_TYPE type, const std::string& id, const std::string& password)> signIn;  // how it is done
  std::string mailDomain;  // of names that are entered without one

  void Open(LOGIN_TYPE LoginType);
  void ClickConfirm();
  void ClickCancel();
  void Close() { hide(); }
};
