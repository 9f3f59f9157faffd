#include "login/select/Panel_ServerSelect_New.h"

#include "core/TextColors.h"
#include "core/Texts.h"
#include "engine/base/Lists.h"
#include "engine/base/TextUnits.h"
#include "engine/ui/ScrollView.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/SelectServerManager.h"
#include "login/session/Login.h"
#include "ui/Helpers.h"
#include "ui/lists/Bring.h"

namespace {
SelectServerManager& servers() { return *GameMain::LoginUIMnanger->SelectServerManager; }
}  // namespace

void ListItem_ServerSelect::ClickListItem() {
  auto& panel = above<Panel_ServerSelect_New>(*this);
  panel.ServerSelect(*this);
  panel.choose();
}

std::string Panel_ServerSelect_New::GetServerState(uint8_t state) { return tr(ServerInfo::stateKey(state)); }
Color Panel_ServerSelect_New::GetServerState_Color(uint8_t state) {
  Color color;
  Color::parse(ServerInfo::stateColor(state), color);
  return color;
}

void Panel_ServerSelect_New::Open_New(const std::string& strLastConnect, int selectServer) {
  Text_LastConnect = strLastConnect;
  const bool opens = std::exchange(opens_, false);  // else it is the same list, fetched anew
  if (opens) bOneClick = false;
  fill(opens ? selectServer : SelectedServerID);
  if (opens) bringChosen();
}

void Panel_ServerSelect_New::ClickServerType(int index) {
  if (index < 0 || index > int(ServerType::MyCharacter_Server)) return;
  serverType = ServerType(index);
  Text_LastConnect = servers().strSelectedServer;
  fill(login::SelectedServer);
  bringChosen();
}
void Panel_ServerSelect_New::bringChosen() {
  readFromTop(*this);
  if (Image_Selected.shown()) bringIntoView(Image_Selected.object());
}

void Panel_ServerSelect_New::fill(int wanted) {
  const int index = int(serverType);
  for (int i = 0; i < 3; ++i) {
    UIManager::SetTextColor(i == index ? enum_TextColor::Yellow : enum_TextColor::Gray, Text_ServerType[size_t(i)]);
    Obj_ServerSelected[size_t(i)].shown(i == index);
  }
  ChangeButton(false);
  Image_Selected.hide();
  for (const auto& row : ListItem_ServerSelect) row->hide();

  ::ListItem_ServerSelect *first = nullptr, *chosen = nullptr;
  int place = 0;
  for (int number : servers().m_dicServerInfo.keys()) {
    const ServerInfo server = servers().m_dicServerInfo.at(number);
    if (size_t(place) >= ListItem_ServerSelect.size()) AddListItem();
    ::ListItem_ServerSelect& row = *ListItem_ServerSelect[size_t(place)];
    if (SetServerListItem(place++, server)) {
      if (!first) first = &row;
      if (server.Index == wanted) chosen = &row;
    }
  }
  Text_Empty.shown(!first);
  if (!chosen && !bOneClick) chosen = first;
  bOneClick = true;
  if (chosen) ServerSelect(*chosen);
}

void Panel_ServerSelect_New::AddListItem() {
  const Ref<ScrollView> list = object().descendant("Rows")->get<ScrollView>();
  SceneObject& row = SceneObject::create("ListItem_ServerSelect", &list->content());
  row.hide();
  ListItem_ServerSelect.push_back(row.add<::ListItem_ServerSelect>());
}

bool Panel_ServerSelect_New::SetServerListItem(int arr, const ServerInfo& _info) {
  ::ListItem_ServerSelect& row = *ListItem_ServerSelect[size_t(arr)];
  const bool taken = serverType == ServerType::All_Server ||
                     (serverType == ServerType::Referral_Server ? _info.bReferral : _info.CharCnt != 0);
  if (!taken) return false;
  row.show();
  row.ServerIndex = _info.Index;
  row.Text_ServerName = _info.ServerName + (_info.bReferral ? tr("UI.SERVER.STATE.RECOMMEND") : "");
  row.Image_ServerState.color(GetServerState_Color(_info.byState));
  row.Text_ServerState = GetServerState(_info.byState);
  row.CannotCreateCharCon.shown(_info.bCannotCreateChar);
  row.NewServerCon.shown(_info.bNew);
  row.OfflineCon.shown(_info.bOffline);
  row.EventCon.shown(_info.bSetNickEvent);
  row.WorldCastle.shown(_info.WorldCastle != 0);
  row.Text_CharCnt.shown(_info.CharCnt != 0);
  row.Text_CharCnt = tr("UI.SERVER.HAVE.CHAR") + std::to_string(_info.CharCnt) + tr("SYSTEM.BASIC.TYPE.CNT.2");
  if (!holds(listitem_SaveOffline, &row)) listitem_SaveOffline.push_back(row);
  return true;
}

void Panel_ServerSelect_New::ServerSelect(::ListItem_ServerSelect& listItem) {
  SetImage_Selected(listItem.ServerIndex, &listItem.object());
  SelectedSever_ListItem = listItem;
  Text_LastConnect = listItem.Text_ServerName.text();  // where the button leads
  ChangeButton(true);
}

void Panel_ServerSelect_New::SetImage_Selected(int selected, SceneObject* listItem) {
  SceneObject& mark = Image_Selected.object();
  SelectedServerID = listItem ? selected : none;
  mark.setParent(listItem ? listItem : &object(), false);
  mark.setActive(listItem != nullptr);
  if (!listItem) return;
  mark.setFirstSibling();
  mark.localScale = {1, 1, 1};
  mark.stretch();
}

void Panel_ServerSelect_New::choose() {
  login::SelectedServer = SelectedServerID;
  servers().bFirstCheck = true;
  servers().SetServerSelectBtn(false);
}

void Panel_ServerSelect_New::ChangeButton(bool bOnOff) { usable(Button_Type1_Connect, bOnOff); }

// --- the server may play on for the player elsewhere

bool Panel_ServerSelect_New::askAboutOffline() {
  if (!GameMain::LoginUIMnanger) return false;
  for (const auto& row : listitem_SaveOffline) {
    if (row == SelectedSever_ListItem || !row->OfflineCon.shown()) continue;
    std::string text = tr("UI.SERVER.USE.OFFLINEMODE");
    for (const char* mark : {"<SERVER_NAME>", "<SERVER_NAM>"}) text = replaced(text, mark, row->Text_ServerName.text());
    GameMain::LoginUIMnanger->ask(text, [this](bool yes) { ReceiveClickConnect(yes); });
    return true;
  }
  return false;
}
void Panel_ServerSelect_New::OfflineCheck(bool bChange) {
  if (SelectedSever_ListItem && !askAboutOffline() && bChange) ClickConnect();
}
void Panel_ServerSelect_New::OfflineCheck() {
  if (!SelectedSever_ListItem || !askAboutOffline()) SeverReset();
}
void Panel_ServerSelect_New::ReceiveClickConnect(bool bConfirm) {
  if (bConfirm) ClickConnect();
}

void Panel_ServerSelect_New::ClickConnect() {
  const ServerInfo* server = servers().m_dicServerInfo.find(SelectedServerID);
  if (!server) return SetImage_Selected(none, nullptr);
  const auto refuse = [this](const char* key) {
    GameMain::LoginUIMnanger->tell(tr(key), [this](bool yes) { ConfirmRecive(yes); });
  };
  if (server->byState == ServerInfo::inspection) return refuse("UI.CREATE.CHAR.ERROR.MSG.7");
  if (server->bCannotCreateChar && server->CharCnt == 0) return refuse("UI.CREATE.CHAR.ERROR.MSG.5");
  choose();
  servers().ScreenTouch();
  SeverReset();
}
void Panel_ServerSelect_New::ConfirmRecive(bool bConfirm) {
  Log::log("ComingSoon_ConfirmRecive : {}", bConfirm ? "True" : "False");
}
void Panel_ServerSelect_New::SeverReset() {
  if (GameMain::LoginUIMnanger) hide();
}
