#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"
#include "login/select/ServerInfo.h"

class Panel_ServerSelect_New;

// The chosen server behind one large button; around it the list of servers, notices, and the account's end.
class SelectServerManager : public View {
 public:
  WIDGETS(Image_Title, Text_LastConnect, Text_ServerCondition, Text_ClientVersion, Text_LastServerState,
          Image_ServerState, Panel_AccountDelConfirm, InputContainer, Button_Type1_Confirm, Text_TypeThis)
  CLICKS(ScreenTouch, Panel_ServerSelect_Open, CharListClick, ClickWebView, OpenWebView_lounge, WebViewClose,
         AccChangeClick, ClickAccountDel, ClickAccountDelConfirm, CloseAccountDel)
  Ref<Panel_ServerSelect_New> Panel_ServerSelect;

  OrderedMap<int, ServerInfo> m_dicServerInfo;  // of the last list, by their number
  bool bFirstCheck = false;                     // a server is chosen: lists change that no more
  std::string strSelectedServer, strSelectedWorld;
  bool bOneTime = false, bDelete = false;
  std::optional<ServerInfo> SInfo;  // the chosen one, as the button shows it

  void SetServerSelectBtn(bool bUpdate);
  void ScreenTouch();
  void Panel_ServerSelect_Open();
  void UpdateServerState();
  void ServerSelectFail(int result);
  void CharListClick();
  void ClickWebView();
  void OpenWebView_lounge();
  void WebViewClose();
  void CharListClick_ConfirmRecive(bool bConfirm);

  // --- another account, or none
  void AccChangeClick();
  void Logout_ConfirmRecive(bool bConfirm);
  void ClickAccountDel();
  void AccountDel1_ConfirmRecive(bool bConfirm);
  Routine NextAccountDel();
  void AccountDel2_ConfirmRecive(bool bConfirm);
  void InputEditEndAccountDel();
  void ClickAccountDelConfirm();
  Routine AccountDelete();
  Routine ClearAccountData(bool bSendServer);
  void CloseAccountDel() { Panel_AccountDelConfirm.hide(); }

  void onBuilt() override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  const ServerInfo* selected() const;
  void refuse(const char* key);
  Routine confirmIdentity(int kind);
  void stillThere();  // the account: its deletion failed
};

namespace NetworkMain {
void UpdateServerState();  // asks for the list of servers again
}
