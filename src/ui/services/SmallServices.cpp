#include "ui/services/SmallServices.h"

#include "data/settings/TextData_Define.h"
#include "net/packets/Session.h"
#include "ui/Helpers.h"

namespace {
State<std::map<std::string, bool>> Dic_Confirm_Check = freshPerRun;

void leave(const char* question, bool confirm, int type) {
  Log::log("{} : {}", question, confirm ? "True" : "False");
  if (!confirm) return;
  CP_RETURN_CHARSELECT packet;
  packet._i32Type = type;
  request(UILock::Disconnect, packet);
}
}  // namespace

bool UIManager::GetConfirmCheck(const std::string& strKey) {
  auto at = Dic_Confirm_Check.find(strKey);
  return at != Dic_Confirm_Check.end() && at->second;
}
void UIManager::SetConfirmCheck(const std::string& strKey, bool bValue) { Dic_Confirm_Check[strKey] = bValue; }

void UIManager::Logout_ConfirmRecive(bool confirm, bool, int, int, int, const std::string&) {
  leave("Logout_ConfirmRecive", confirm, 1);
}
void UIManager::GoCharSelect_ConfirmRecive(bool confirm, bool, int, int, int, const std::string&) {
  leave("GoCharSelect_ConfirmRecive", confirm, 0);
}

void DefineCheck::onCreated() {
  if (!TextDataHolder::GetTextData_Define().has(strDefine)) hide();
}
