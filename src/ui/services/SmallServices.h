#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

namespace UIManager {
// "Don't ask again": for this run, by a key that the screen chooses.
bool GetConfirmCheck(const std::string& strKey);
void SetConfirmCheck(const std::string& strKey, bool bValue);

// Answers to whether the player wants to leave.
void Logout_ConfirmRecive(bool confirm);
void GoCharSelect_ConfirmRecive(bool confirm);
}  // namespace UIManager

// Its object is there only while the operator's table has this key.
class DefineCheck : public Component {
 public:
  explicit DefineCheck(std::string define = {}) : strDefine(std::move(define)) {}
  std::string strDefine;
  void onCreated() override;
};

// For buttons that close what they stand on.
class ClosedControler : public View {
 public:
  CLICKS(Close)
  void Close() { hide(); }
};
