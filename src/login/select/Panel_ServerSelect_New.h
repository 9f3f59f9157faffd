#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"
#include "login/select/ServerInfo.h"

class Panel_ServerSelect_New;

// One server of the list.
class ListItem_ServerSelect : public View {
 public:
  WIDGETS(Text_ServerName, Image_ServerState, Text_ServerState, Text_CharCnt, CannotCreateCharCon, NewServerCon,
          WorldCastle, OfflineCon, EventCon)
  CLICKS(ClickListItem)
  int ServerIndex = 0;
  void ClickListItem();
};

// All servers in three tabs. One that the player picks is at once the chosen one of the screen below.
class Panel_ServerSelect_New : public View {
 public:
  enum class ServerType { Referral_Server = 0, All_Server = 1, MyCharacter_Server = 2 };
  static constexpr int none = -1;  // no server has this number

  WIDGETS(Image_Selected, Text_LastConnect, Button_Type1_Connect, Text_Empty)
  Widgets Text_ServerType{this, "Text_ServerType", 3}, Obj_ServerSelected{this, "Obj_ServerSelected", 3};
  CLICKS(Close, Connect)
  CLICKS_EACH(3, ClickServerType)
  std::vector<Ref<::ListItem_ServerSelect>> ListItem_ServerSelect;  // row p shows the p-th server, whatever the tab
  Ref<::ListItem_ServerSelect> SelectedSever_ListItem;
  std::vector<Ref<::ListItem_ServerSelect>> listitem_SaveOffline;  // rows that were ever filled
  int SelectedServerID = none;
  ServerType serverType = ServerType::Referral_Server;
  bool bOneClick = false;

  void Open_New(const std::string& strLastConnect, int selectServer);
  void ClickServerType(int index);
  void ServerSelect(::ListItem_ServerSelect& listItem);  // marks it
  void choose();                                         // the marked one is the screen's from now on
  void Connect() { OfflineCheck(true); }
  void OfflineCheck(bool bChange);  // before connecting
  void OfflineCheck();              // before closing
  void ClickConnect();
  void Close() { OfflineCheck(); }
  void SeverReset();
  void SetImage_Selected(int selected, SceneObject* listItem);
  void ChangeButton(bool bOnOff);
  void AddListItem();
  bool SetServerListItem(int arr, const ServerInfo& _info);  // false: the tab leaves it out
  void ReceiveClickConnect(bool bConfirm);
  void ConfirmRecive(bool bConfirm);

  static std::string GetServerState(uint8_t state);
  static Color GetServerState_Color(uint8_t state);
  void onEnabled() override { opens_ = true; }

 private:
  void fill(int wanted);  // the tab's rows, with this server marked
  void bringChosen();     // else the list's beginning: another tab may have been scrolled away
  bool askAboutOffline();
  bool opens_ = false;
};
