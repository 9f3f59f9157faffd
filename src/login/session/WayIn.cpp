// The way in, from the tap on a sign-in button to the first map, in this order. How far the player has come is a
// LoginStep; what he hears when he can't go on stands in Refusals.cpp.
#include "core/Account.h"
#include "core/AppHooks.h"
#include "core/Dungeons.h"
#include "core/MainProcess.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "engine/services/Http.h"
#include "engine/services/Identity.h"
#include "engine/services/Json.h"
#include "engine/services/Preferences.h"
#include "login/DeveloperHooks.h"
#include "login/character/CreateCharManager.h"
#include "login/identity/Answers.h"
#include "login/identity/SocialLoginControler.h"
#include "login/scene/LoginBgEffects.h"
#include "login/scene/LoginPanel.h"
#include "login/scene/LoginReadyQueue.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/scene/Vovadu_login_title_Controler.h"
#include "login/select/SelectCharManager.h"
#include "login/select/SelectServerManager.h"
#include "login/session/CharacterChoice.h"
#include "login/session/Login.h"
#include "login/session/Refusals.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "startup/DataHolder.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"
#include "ui/framework/UIManager.h"

State<bool> login::bLogoCheck = freshPerRun;
State<int> login::SelectedServer = freshPerAccount;

namespace {
using net::Handler;
using net::Reply;
constexpr int accepted = 1;
using login::scene;
bool returnsToCharacters() { return Preferences::number("GoCharSelect") == 1; }
}  // namespace

// --- the identity service knows the player (login/identity/): the operator gives him an account token

void LoginUIMnanger::QarvoLogin(SocialLoginType socialLoginType) {
  SetLog("socialLoginType : " + nameOf(socialLoginType));
  waitFor(LoginStep::Answer);
  signIn_.stop();  // a second tap doesn't exchange twice
  signIn_ = start(identityToken(socialLoginType));
}

Routine LoginUIMnanger::identityToken(SocialLoginType kind) {
  co_await seconds(0.5);
  Identity& identity = Services::get<Identity>();
  const std::optional<Identity::User> user = identity.user();
  SetLog("_QarvoLogin/auth.CurrentUser : " + (user ? user->id : ""));
  if (!user) {
    Log::error("the identity token: nobody is signed in");
    LoginProcessStart();
    co_return;
  }
  const Later<Answer> token = identity.freshToken();
  co_await token;
  const Answer answer = token.get();
  if (answer.outcome != Answer::Done) {
    login::tellFailure(answer, "the identity token");
    LoginProcessStart();
    co_return;
  }
  SetLog("_QarvoLogin/the identity token has come");
  co_await GetToken(kind, answer.text, user->id);
}

Routine LoginUIMnanger::GetToken(SocialLoginType socialLoginType, std::string idToken, std::string UserId) {
  signInFailed_ = false;
  SetLog("SocialLoginType : " + nameOf(socialLoginType));
  SetLog("UserID  : " + UserId);
  Http::Form form{{"gtoken", idToken}, {"userId", UserId}, {"device_id", GetDeviceUID()}};
  const std::string kind = nameOf(socialLoginType);
  if (socialLoginType != SocialLoginType::None && !kind.empty()) form.push_back({"loginType", kind});
  form.push_back({"os", "ANDROID"});
  SetLog("Login GetToken! - " + DEFINE_URL::strVerifyTokenURL);
  const Http::Transfer request = Http::post(DEFINE_URL::strVerifyTokenURL, form);
  co_await request;
  if (const std::string failure = request.get().failure(); !failure.empty()) {
    SetLog("LoginUIMnanger/GetToken - ERROR : " + failure);
    signInAgain("서버에 접속할수 없습니다.");
    co_return;
  }

  constexpr int granted = 0, toCertify = 10;
  const Json reply = Json::parse(request.get().text);
  const int result = reply["result"].number(-1);
  if (result != granted && result != toCertify) {
    refuseToken(result);
    co_return;
  }
  Preferences::set("Token_JWT", reply["acc_jwt"].text());
  Preferences::set("SocialLoginType", int(socialLoginType));
  const bool reviewed = GameMain::sceneProcess && GameMain::sceneProcess->IOSReview;
  if (result == granted || reviewed) {
    goOnWithToken();
    co_return;
  }
  strDeviceGToken = idToken;
  enum_SocialLoginType = socialLoginType;
  ask("기기 인증이 필요합니다. \n 인증을 하시겠습니까?", [this](bool yes) { DeviceSecurity(yes); });
}

// With a device whose clock is wrong every token is over at once: then the player hears of it.
void LoginUIMnanger::goOnWithToken() {
  if (JWTExpCheck()) {
    expiredTokens_ = 0;
    SetLog("LoginOKGameStart");
    return LoginOKGameStart();
  }
  SetLog("LoginProcessStart");
  if (++expiredTokens_ == 1) return LoginProcessStart();
  signInAgain("로그인 유효 시간이 지났습니다.\n기기의 날짜와 시간을 확인해 주세요.");
}

// --- the game server is called (GameMain::MainProcess connects); from here on its messages lead

void LoginUIMnanger::LoginOKGameStart() {
  SetLog("LoginOKGameStart");
  Vovadu_login_title->SocialLoginControler->hide();
  CNetworkManager& server = NetworkMain::network_manager();
  server.SERVER_IP = Preferences::text("SERVER_IP");
  server.SERVER_PORT = Preferences::number("SERVER_PORT");
  SetLog("LoginUIMnanger/LoginOKGameStart - MainProcess Start");
  if (returnsToCharacters() || DEFINE_URL::select_server == 0 || !login::pickServer(object())) ConnectServer();
}

void LoginUIMnanger::ConnectServer() {
  const CNetworkManager& server = NetworkMain::network_manager();
  SetLog(fmt::format("LoginUIMnanger/SERVER_IP/PORT : {} / {}", server.SERVER_IP, server.SERVER_PORT));
  waitFor(LoginStep::Answer);
  start(GameMain::MainProcess());
}

// --- it greets him: he signs in, or takes up the session that he had

namespace {
State<std::string> sessionOf = freshPerAccount;  // the account token that CharJWT was given for

// Another account's session must not be taken up.
bool holdsSession() { return !GameMain::CharJWT.empty() && sessionOf == Preferences::text("Token_JWT"); }

template <class P>
P signedBy(std::string_view token) {
  P packet;
  packet._os = NetworkProcess::Get_OS_Type();
  packet.token = token;
  if (const Ref<SceneProcess> start = GameMain::sceneProcess) {
    const auto digests = NetworkProcess::GetBytes(start->TextHashs());
    std::copy(digests.begin(), digests.end(), packet.m_byIntegrityData.begin());
  }
  return packet;
}

void sendCharToken(int type) {
  Log::log("CM_CHARTOKEN");
  auto packet = signedBy<CP_CharToken>(GameMain::CharJWT);
  packet.iType = type;
  NetworkMain::SendPacket(packet);
}

const Handler onConnected(+[](const SP_Connected&) { NetworkProcess::Login(); }),
    onLogin(&NetworkProcess::ReceiveLogin);
}  // namespace

std::array<uint8_t, 480> NetworkProcess::GetBytes(const std::array<uint8_t, 480>& digests) { return digests; }

void NetworkProcess::Login() {
  DataHolder::Instance().bCheck = false;
  login::bLogoCheck = holdsSession();  // else the channels wait for the answer
  if (holdsSession()) {
    app::SetLog("NetworkMain/Login/CP_CharToken");
    sendCharToken(1);
    GameMain::bCurDungeon = false;
    GameMain::enteredDungeon = {};
  } else {
    Log::log("CM_LOGIN");
    app::SetLog("NetworkMain/Login/CP_Login");
    GameMain::CharJWT.clear();
    NetworkMain::SendPacket(signedBy<CP_Login>(Preferences::text("Token_JWT")));
  }
  UIManager::UILock_AllOff();
}

void NetworkProcess::ReceiveLogin(const SP_Login& result) {
  constexpr int locked = 101, addressBanned = 103;  // and maintenance between them
  login::serverAnswered(result.byResult >= locked && result.byResult <= addressBanned);
  GameMain::_IsManagerAcc = result._ui32AccType == 1;
  DEFINE_URL::service_center_userID = result.dwAccountUID;
  DEFINE_URL::user_pay_money_amount = result._i32AccSumPurchase;
  if (LoginUIMnanger* const scene = login::shownScene())
    scene->IE_LoginStart(result.byResult, result.wcLockComment, result._ui32AccountLockTime, result.i32AccLockType);
}
void LoginUIMnanger::IE_LoginStart(int iResult, std::string LockMsg, uint32_t ui32LockOffTime, int i32LockType) {
  start(LogoCheck(iResult, std::move(LockMsg), ui32LockOffTime, i32LockType));
}
Routine LoginUIMnanger::LogoCheck(int iResult, std::string LockMsg, uint32_t ui32LockOffTime, int i32LockType) {
  if (!backgroundShown() && !returnsToCharacters()) {  // a return to the servers
    SetLoginBGEffects(true, false);
    SetLog("LoginBgEffect On");
  }
  co_await nextFrame;
  LoginProcess(iResult, LockMsg, ui32LockOffTime, i32LockType);
}
void LoginUIMnanger::LoginProcess(int iResult, const std::string& LockMsg, uint32_t ui32LockOffTime, int i32LockType) {
  if (iResult == accepted)
    NetworkMain::currentOrder = ProcessOrder::login;
  else
    refuseLogin(iResult, LockMsg, ui32LockOffTime, i32LockType);
  login::bLogoCheck = true;
  takeChannels();
}

// --- it lists its channels, the servers that the player chooses from

namespace {
const Handler onChannel(&NetworkProcess::ReceiveChannelInfo);
}
void NetworkProcess::ReceiveChannelInfo(const SP_ChannelInfo& channel) {
  if (LoginUIMnanger* const scene = login::shownScene())
    scene->ChannelStart(channel);
  else if (NetworkMain::currentOrder == ProcessOrder::regen)
    GameMain::GoServerSelect();  // his session stands, but his character has left the world while he was away
  else
    Log::warning("SM_CHANNELINFO : refused, no servers are to be chosen from");
  UIManager::UILock_Off(UILock::GetServerList);
}

void LoginUIMnanger::ChannelStart(const SP_ChannelInfo& receive) {
  channels_.push_back(receive);
  takeChannels();
}
void LoginUIMnanger::takeChannels() {
  while (login::bLogoCheck && !channels_.empty()) {
    const SP_ChannelInfo one = channels_.front();
    channels_.pop_front();
    takeChannel(one);
  }
}
void LoginUIMnanger::takeChannel(const SP_ChannelInfo& received) {
  const ServerInfo server = ServerInfo::from(received);
  auto& servers = SelectServerManager->m_dicServerInfo;
  if (server.totalCnt >= 1 && server.curChannel == 1) servers.clear();
  Log::log("SM_CHANNELINFO : {}/{}/{}", received.SelectedServer, server.totalCnt, server.curChannel);
  servers.set(server.Index, server);
  if (server.curChannel == server.totalCnt) offerServers(received.SelectedServer);
}

void LoginUIMnanger::offerServers(int suggested) {
  const auto& servers = SelectServerManager->m_dicServerInfo;
  if (!std::exchange(SelectServerManager->bFirstCheck, true)) login::SelectedServer = suggested;
  const bool gone = !servers.contains(login::SelectedServer);
  if (gone) login::SelectedServer = servers.keys().front();
  if (returnsToCharacters() && !gone) return NetworkProcess::SendSelectServer();
  clearReturns();
  const bool awaited = step_.wait == LoginStep::Line || step_.wait == LoginStep::Turn;
  if (!awaited && step_.screen > LoginStep::Servers) return;  // he has gone on meanwhile
  const bool tapped = step_.screen == LoginStep::Servers && step_.wait == LoginStep::Answer;
  if (!tapped) go({LoginStep::Servers});
  SelectServerManager->SetServerSelectBtn(true);
}

// --- he has chosen one (SelectServerManager::ScreenTouch)

void NetworkProcess::SendSelectServer() {
  login::m_dicCharInfo.clear();
  Log::log("SelectServer : {}", login::SelectedServer);
  GameMain::myChannel = login::SelectedServer;
  NetworkMain::SendPacket(CP_ChannelSelect{.channelSelect = login::SelectedServer});
  UIManager::UILock_On(UILock::GetServerList);  // a server that hangs is found out
  UIManager::UILock_AllOff();                   // but the login has a cover of its own
  if (LoginUIMnanger* const scene = login::shownScene()) scene->waitFor(LoginStep::Answer);
}

// --- it is full: he waits for his turn

namespace {
const Reply onQueue(&NetworkProcess::ReceiveLoginReadyQueue);
}
void NetworkProcess::ReceiveLoginReadyQueue(const SP_LOGIN_READY_QUEUE& queue) {
  if (queue.i32Result != 0) return login::refuseQueue(queue.i32Result);
  constexpr int left = 1, waits = 2;
  NetworkMain::inQueue = queue.i32Type == waits;
  LoginUIMnanger* const scene = login::shownScene();
  if (!scene) return;
  if (queue.i32Type == waits) {
    Preferences::set("GoCharSelect", 0);
    scene->SetLoginReady(queue.i32QueueNumber);
  } else if (queue.i32Type == left) {
    NetworkMain::UpdateServerState();
    scene->SelectServerManager->SetServerSelectBtn(true);
  }
}
void LoginUIMnanger::SetLoginReady(int Count) {
  go({LoginStep::Gate, LoginStep::Turn});
  SetLoginBGEffects(true, false);
  _LoginReadyQueue->SetReadyCount(Count);
}
void NetworkProcess::SendLoginReadyQueueCancel() {
  Log::log("CM_LOGIN_READY_QUEUE");
  NetworkMain::SendPacket(CP_LOGIN_READY_QUEUE{.i32Type = 1});
  UIManager::UILock_On(UILock::Connect);
}

// --- it opens a session for him

namespace {
const Handler onJWT(&NetworkProcess::ReceiveJWT);
const Reply onToken(&NetworkProcess::ReceiveCharToken);
}  // namespace
void NetworkProcess::ReceiveJWT(const SP_JWT& token) {
  GameMain::CharJWT = token.szJWT.str();
  sessionOf = Preferences::text("Token_JWT");
  app::SetLog("NetworkMain/CP_CharToken");
  sendCharToken(0);
}
void NetworkProcess::ReceiveCharToken(const SP_CharToken& result) {
  result.iResult == accepted ? login::serverAnswered(false) : login::refuseSession(result.iResult);
}

// --- it lists his characters

namespace {
const Handler onCharacter(&NetworkProcess::ReceiveCharINFO);
constexpr double sheetTime = 0.5;
constexpr float dark = 0.65f;  // as while he waits for the answer

// The sheet clears first: he sees how it closes.
void closeBackground(void (*then)(bool bDelay)) {
  scene().go({LoginStep::Gate});
  scene().LoginPanel->fade(dark, 0, 0.3, [] { scene().LoginPanel->fade(0, 1, 0.6); });
  scene().LoginBGEffects->get<LoginBgEffects>()->ServerSelect(then);
}
void showCharacters() {
  if (scene().backgroundShown()) return closeBackground(NetworkProcess::OpeningEnd);
  scene().LoginPanel->fade(dark, 1, sheetTime, [] { NetworkProcess::OpeningEnd(false); });
}
}  // namespace

void NetworkProcess::ReceiveCharINFO(const SP_CharINFO& character) {
  const int count = character.CharCnt, place = character.CurCharNum;
  const bool none = count == 0 && place == 0;
  if (!login::shown() || (!none && (place < 1 || place > count)))
    return Log::warning("SM_CHARINFO : refused, {} of {}{}", place, count, login::shown() ? "" : " after the login");
  login::CharCnt = count;
  if (!login::m_dicCharInfo.contains(place)) login::m_dicCharInfo[place] = SelectCharInfo::from(character);
  if (returnsToCharacters()) Preferences::set("GoCharSelect", 0);
  if (place != count) return;  // more are to come
  scene().waitFor(LoginStep::Nothing);
  if (none) return SendCharacterCreateCheck();
  slotCnt = character.CharSlotCnt;
  showCharacters();
}

void NetworkProcess::OpeningEnd(bool bDelay) {
  if (bDelay) return scene().SelectCharUIView(slotCnt);
  scene().go({LoginStep::Characters});
  scene().LoginPanel->fadeAway(sheetTime);
  scene().SelectCharManager->SetListItem(slotCnt);
}
void LoginUIMnanger::SelectCharUIView(int iSlotCnt) {
  callLater("SelectCharUIView", 1, [this, iSlotCnt] {
    go({LoginStep::Characters});
    LoginPanel->fadeAway(1);
    SelectCharManager->SetListItem(iSlotCnt);
  });
}

// --- he has none, or wants another: may he make one?

namespace {
const Handler onMakeable(&NetworkProcess::ReceiveCharacterCreateCheck);
void openCreation() {
  scene().go({LoginStep::Creation});
  scene().CreateCharManager->Open();
}
}  // namespace
void NetworkProcess::SendCharacterCreateCheck() {
  Log::log("CM_CHARACTER_MAKEABLE : ");
  NetworkMain::SendPacket(CP_CHARACTER_MAKEABLE{});
  UIManager::UILock_On(UILock::CharacterCreateCheck);
}
void NetworkProcess::ReceiveCharacterCreateCheck(const SP_CHARACTER_MAKEABLE& result) {
  UIManager::UILock_Off();
  if (!login::shown()) return;
  if (result.i32Result != 0) return scene().SecurityCharacterCreate();
  SelectCharManager& characters = *scene().SelectCharManager;
  characters.activeInScene() ? characters.MoveCharacterCreate() : MoveCharacterCreate();
}
void NetworkProcess::MoveCharacterCreate() {
  bOnce = true;
  scene().backgroundShown() ? closeBackground(OpeningEnd_Create) : openCreation();
}
void NetworkProcess::OpeningEnd_Create(bool) {
  openCreation();
  scene().CreateCharManager->FadeInOut();
}

// --- one of them enters the world (SelectCharManager::GameStart, CreateCharManager::CreateResult)

void NetworkProcess::SendSelectChar(CharId unique) {
  resetStates(Life::Character);  // before anything of the chosen one arrives
  PlayData::_CharUnique = unique;
  Log::log("CM_CHARSELECT : {}", unique);
  app::SetLog(fmt::format("NetworkMain/CP_CharSelect - unique : {}", unique));
  const Ref<SceneProcess> start = GameMain::sceneProcess;
  NetworkMain::SendPacket(CP_CharSelect{.dwSelectUnique = unique,
                                        .ClientVer = start ? start->iVersion_Client : 0,
                                        .BundleVer = start ? start->iVersion_SVN : 0});
  UIManager::UILock_On(UILock::Connect);
}

// The server says on which map he is. He leaves his picture (EnterSequence), the login goes, and
// NetworkProcess::ReceiveMapLoad loads the map.
void login::enter(const SP_MapLoad& map) {
  switch (scene().step().screen) {
    case LoginStep::Characters: return scene().SelectCharManager->MapLoadAnimDelay(map);
    case LoginStep::Creation: return scene().CreateCharManager->MapLoadAnimDelay(map);
    default: Log::warning("SM_MAPLOAD : refused, no character was chosen");
  }
}
