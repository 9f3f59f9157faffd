#include "ui/services/SmallServices.h"

#include "data/settings/TextData_Define.h"
#include "net/session/Connection.h"
#include "ui/framework/UIManager.h"

namespace {
State<std::map<std::string, bool>> Dic_Confirm_Check = freshPerRun;

void leave(const char* question, bool confirm, int type) {
  Log::log("{} : {}", question, confirm ? "True" : "False");
  if (!confirm) return;
  UIManager::AllUIClose(false);  // the server gets what he has set while it still knows whose it is
  NetworkProcess::SendLogout(type);
}
}  // namespace

bool UIManager::GetConfirmCheck(const std::string& strKey) {
  auto at = Dic_Confirm_Check.find(strKey);
  return at != Dic_Confirm_Check.end() && at->second;
}
void UIManager::SetConfirmCheck(const std::string& strKey, bool bValue) { Dic_Confirm_Check[strKey] = bValue; }

void UIManager::Logout_ConfirmRecive(bool confirm) { leave("Logout_ConfirmRecive", confirm, 1); }
void UIManager::GoCharSelect_ConfirmRecive(bool confirm) { leave("GoCharSelect_ConfirmRecive", confirm, 0); }

void DefineCheck::onCreated() {
  if (!TextDataHolder::GetTextData_Define().has(strDefine)) hide();
}
