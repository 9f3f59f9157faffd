#include "login/scene/LoginUIMnanger.h"

#include "core/AppHooks.h"
#include "data/settings/TextData_Define.h"
#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Tween.h"
#include "engine/services/Identity.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Taps.h"
#include "login/account/Returns.h"
#include "login/bridges/InAppWebViewController.h"
#include "login/character/CreateCharManager.h"
#include "login/identity/FirebaseAuthUser.h"
#include "login/identity/SocialLoginControler.h"
#include "login/identity/UICon_Confirm_Security.h"
#include "login/scene/LoginBgEffects.h"
#include "login/scene/LoginPanel.h"
#include "login/scene/LoginReadyQueue.h"
#include "login/scene/Vovadu_login_title_Controler.h"
#include "login/select/LoginCharView.h"
#include "login/select/Panel_ServerSelect_New.h"
#include "login/select/SelectCharManager.h"
#include "login/select/SelectServerManager.h"
#include "net/NetworkMain.h"
#include "net/session/Connection.h"
#include "startup/DataHolder.h"
#include "startup/EndpointUrls.h"
#include "startup/FlowHooks.h"
#include "startup/LoadingUIManager.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/login/ConfirmManager_Request.h"
#include "ui/framework/UIManager.h"
#include "world/sound/SoundService.h"

State<Ref<LoginUIMnanger>> GameMain::LoginUIMnanger = freshPerRun;

namespace {
bool isSet(const char* flag) { return Preferences::number(flag) == 1; }

// The screens fit a height of 1080 units on every display that is wider than usual.
void fitCanvas(SceneObject& screens) {
  if (Canvas* canvas = Canvas::above(screens)) {
    const Vec2 screen = Screen::size();
    const float match = screen.x * 9 > screen.y * 16 ? 1 : 0;
    if (std::exchange(canvas->match, match) != match) canvas->fit();
  }
}
}  // namespace

void LoginUIMnanger::onBuilt() {
  GameMain::LoginUIMnanger = this;
  fitCanvas(object());
  const auto bind = [this]<class T>(Ref<T>& screen, std::string_view name) {
    Ref<SceneObject> node = object().descendant(name);
    if (!node) {
      node = SceneObject::create(std::string(name), &object());
      node->stretch();
    }
    node->hide();
    screen = node->need<T>();
  };
  bind(Vovadu_login_title, "Vovadu_login_title");
  bind(SelectServerManager, "LoginUI_SelectServer");
  bind(SelectCharManager, "LoginUI_SelectChar");
  bind(CreateCharManager, "LoginUI_CreateChar");
  bind(LoginCharView, "LoginCharView");
  bind(_LoginReadyQueue, "LoginReadyQueue");
  bind(LoginPanel, "LoginPanel");
  bind(_Confirm_Security, "Confirm_Security");
  bind(_Confirm_Security_CharacterCreate, "Confirm_Security_CharacterCreate");
  bind(ConfirmManager_Request, "ConfirmManager_Request");
  bind(ConfirmManager, "ConfirmManager_Login");
}

void LoginUIMnanger::onCreated() {
  GameMain::StopBGM();  // of the world that the player has left
  strPhoneNum.clear();
  LoginCharView->hide();
  Vovadu_login_title->show();
  Panel_Busy.hide();
  go({});
  Button_Type_Notice.show();
  _Obj_GroupWar_Hide.shown(TextDataHolder::GetTextData_Define().isOn("GroupWar_BG_HideObject") ||
                           TextDataHolder::GetTextData_Define().isOn("GroupWar_BG_HideObj"));
}

void LoginUIMnanger::onDestroyed() {
  if (GameMain::LoginUIMnanger == this) GameMain::LoginUIMnanger = nullptr;
}

void LoginUIMnanger::SetLog(std::string_view strLog) const { app::SetLog(strLog); }

void LoginUIMnanger::tell(std::string_view text, Delegate_ConfirmReceive_Login answer) {
  ConfirmManager->show();
  ConfirmManager->SetConfirm(0, text, std::move(answer));
}
void LoginUIMnanger::ask(std::string_view text, Delegate_ConfirmReceive_Login answer) {
  ConfirmManager->show();
  ConfirmManager->SetConfirm(1, text, std::move(answer));
}

// --- where it stands

void LoginUIMnanger::go(LoginStep to) {
  // What was on its way to the characters when the line broke: he would stand there without one, and wait for ever.
  const bool isLate = to.screen != step_.screen || (to.wait == LoginStep::Nothing && !NetworkMain::canSend());
  if (step_.wait == LoginStep::Line && to.withCharacters() && isLate) return;
  const LoginStep from = std::exchange(step_, to);
  if (from.screen != to.screen) changeScreen(from);
  LoginUI_SelectServer.shown(to.screen == LoginStep::Servers);
  LoginUI_SelectChar.shown(to.screen == LoginStep::Characters);
  LoginUI_CreateChar.shown(to.screen == LoginStep::Creation);
  CreateQarvo.shown(to.screen <= LoginStep::Servers);
  if (to.withCharacters() || to.wait == LoginStep::OtherSession) QarvoLogo.hide();

  Panel_Loading.shown(to.wait == LoginStep::Answer);
  if (to.wait == LoginStep::Answer) ConfirmManager_Request->hide();  // another way to sign in was taken
  _LoginReadyQueue->object().setActive(to.wait == LoginStep::Turn);
  RedundantConnectUI.shown(to.wait == LoginStep::OtherSession);
  Panel_Confirm_DisConnect.shown(to.wait == LoginStep::Line);
  if (to.wait == LoginStep::Line) channels_.clear();  // listed on the lost one: whoever chose one would wait for ever
  const bool lineIsBack = from.wait == LoginStep::Line && to.wait != LoginStep::Line;
  if (lineIsBack && UIManager::instance) UIManager::instance->hide();  // it asked about the line
}

void LoginUIMnanger::changeScreen(const LoginStep& from) {
  cancelCalls("SelectCharUIView");
  LoginPanel->stopFade();
  LoginPanel->hide();
  Button_Type_Notice.alpha(1);  // it fades with the characters
  const bool characters = step_.withCharacters();
  if (characters != from.withCharacters()) GameMain::BGMProcess(characters ? "BundleDown_BGM" : "", false);
  if (characters) return SetLoginBGEffects(false, true);
  LoginCharView->Close();
  if (step_.screen != LoginStep::Servers) return;
  SetLoginBGEffects(true, false);
  SelectCharManager->_bOpen = false;
}

// --- where a login begins

void LoginUIMnanger::LoginStart_new() {
  SetLog("LoginUIMnanger/LoginStart - Token_JWT : ");
  start(endOfLoading());
  const bool returns = isSet("GoCharSelect") || isSet("GoServerSelect");
  if (returns && Preferences::has("SocialLoginType") && !Preferences::text("Token_JWT").empty() && JWTExpCheck())
    return LoginOKGameStart();
  clearReturns();
  LoginProcessStart();
}

void LoginUIMnanger::clearReturns() {
  Preferences::set("GoCharSelect", 0);
  Preferences::set("GoServerSelect", 0);
}

Routine LoginUIMnanger::endOfLoading() {
  SetLoginBGEffects(false, true);
  co_await seconds(0.01);
  if (UIManager::instance) UIManager::instance->hide();
  if (GameMain::sceneProcess && GameMain::sceneProcess->IOSReview) Button_Type_Notice.hide();
}

void LoginUIMnanger::LoginProcessStart() {
  SetLog("LoginUIMnanger/LoginProcessStart");
  resetStates(::Life::Account);  // another may sign in
  go({LoginStep::SignIn});
  SetLoginBGEffects(true, true);
  SetLog("LoginBgEffect On");
}

// A sign-in that just failed by itself is not repeated for ever: the player chooses.
void LoginUIMnanger::LoginProcessStart_New() {
  if (!Preferences::has("SocialLoginType") || DEFINE_URL::select_server != 0 || signInFailed_) {
    Vovadu_login_title->LoginProcessStart();
  } else {
    Preferences::set("Token_JWT", "");
    clearReturns();
    signInFailed_ = true;  // until a token of the identity service has come
    const auto kind = SocialLoginType(Preferences::number("SocialLoginType"));
    const bool signedIn = Services::get<Identity>().user().has_value();
    if (!signedIn) SetLog("LoginUIMnanger/LoginStart_new - user null");
    if (!signedIn || kind == SocialLoginType::Google)
      AutoSocialLogin();
    else
      QarvoLogin(kind);
  }
  if (LoginBGEffects) LoginBGEffects->get<LoginBgEffects>()->_SkipCanvas.hide();
}

void LoginUIMnanger::AutoSocialLogin() {
  SetLog(fmt::format("LoginUIMnanger/AutoSocialLogin : {}", Preferences::number("SocialLoginType")));
  Vovadu_login_title->AllOff();
  signIn_.stop();
  signIn_ = start(autoSignIn());
}
Routine LoginUIMnanger::autoSignIn() {
  co_await seconds(0.5);
  SocialLoginControler& panel = *Vovadu_login_title->SocialLoginControler;
  switch (SocialLoginType(Preferences::number("SocialLoginType"))) {
    case SocialLoginType::Guest: panel.OnClickGuestLogin(); break;
    case SocialLoginType::Apple: panel.AppleLoginManager->OnClickSignInWithApple(); break;
    case SocialLoginType::Google: panel.GoogleLoginManager->OnClickGoogleLogin(); break;
    default: LoginProcessStart();  // the player chooses
  }
}

// --- the background

bool LoginUIMnanger::makeBackground(Vec3 place) {
  if (LoginBGEffects) return true;
  const Package& package = DataHolder::Instance().AssetBundle_LoginBgEffects;
  const Asset* layout = package ? package->find("LoginBGEffects", "template") : nullptr;
  if (!layout) return false;
  SceneObject& made = SceneObject::create("LoginBGEffects", &object());
  made.stretch();
  made.setFirstSibling();
  made.setLocalPosition(place);
  made.hide();
  guarded("the login's background", [&] { Layouts::buildFrom(layout->bytes, made); });
  made.need<LoginBgEffects>();  // the content may have given it values
  LoginBGEffects = made;
  return true;
}

void LoginUIMnanger::CreateLoginBGEffects() {
  if (!LoginBGEffects && makeBackground({})) isFirst = true;
  if (GameMain::sceneProcess) GameMain::sceneProcess->UpdateAndLogin_AudioPlay(false);
}

void LoginUIMnanger::SetLoginBGEffects(bool bOn, bool bLogin) {
  if (GameMain::sceneProcess && GameMain::sceneProcess->_VideoMuteObj) GameMain::sceneProcess->_VideoMuteObj->hide();
  if (GameMain::_LoadingUI) GameMain::_LoadingUI->_VideoMuteObj.hide();
  if (!makeBackground({})) {  // the content lacks it: the login goes on before an empty wall
    if (bOn && bLogin) LoginProcessStart_New();
    return;
  }
  LoginBgEffects& background = *LoginBGEffects->get<LoginBgEffects>();
  const bool stood = LoginBGEffects->activeSelf();
  LoginBGEffects->setActive(bOn);
  if (!bOn) return background._SkipCanvas.hide();
  if (!bLogin) return background.appear(stood);
  const float intro = background.GameStart(isFirst);
  cancelCalls("LoginProcessStart_New");
  if (std::exchange(isFirst, false) && intro != 0)
    callLater("LoginProcessStart_New", intro, [this] { LoginProcessStart_New(); });
  else
    LoginProcessStart_New();
  SelectServerManager->Image_Title.textColor(background.Image_Title_Color);
}

// --- timed starts

void LoginUIMnanger::UnconnectedScreen(bool bActive, CharId ui32Unique, SceneObject& go, int iType) {
  LoginPanel->object().setActive(bActive);
  LoginPanel->StartCo_FadeOut(ui32Unique, go, iType);
}
void LoginUIMnanger::UnconnectedScreen(bool bActive, int int_1, CharId ui32_1, int int_2, int int_3, int int_4,
                                       std::string str_1, SceneObject& go, int iType) {
  LoginPanel->object().setActive(bActive);
  LoginPanel->StartCo_FadeOut(int_1, ui32_1, int_2, int_3, int_4, std::move(str_1), go, iType);
}

// --- other ends

void LoginUIMnanger::RedundantConnectWait(float fTime) { start(waitForOtherSession(fTime)); }
Routine LoginUIMnanger::waitForOtherSession(float seconds) {
  waitFor(LoginStep::OtherSession);
  float done = 0;
  while (done < 1) {
    ProgressBar_RedundantConnect.fill(done);
    ProgressBar_UnderSlider.fill(done);
    co_await nextFrame;
    done += Clock::frameTime() / std::max(seconds, 0.01f);
  }
  waitFor(LoginStep::Nothing);
  ConfirmManager->hide();
  LoginStart_new();
}

void LoginUIMnanger::ServerDisConnect() { app::ForceQuit(); }
void LoginUIMnanger::ClickNotice() { SelectServerManager->ClickWebView(); }

const Sprite* LoginUIMnanger::GetSprite(const std::string& strKey, LoginAtlasType atlasType) {
  if (const Sprite* const* known = dicSprite.find(strKey)) return *known;
  static const char* const atlases[] = {"CommonAtlas", "PictureUIAtlas", "CharBGAtlas", "LoginAtlas"};
  const size_t atlas = size_t(atlasType);
  const Sprite* found = atlas < std::size(atlases) ? Sprites::find(strKey, atlases[atlas]) : nullptr;
  if (found) dicSprite.add(strKey, found);
  return found;
}

// --- each frame

void LoginUIMnanger::onFrame() {
  fitCanvas(object());
  edges_.keepClear(object(), {LoginBGEffects.get(), &LoginCharView->object()});
  takeChannels();
  showNotice();
  showBusy();
  showWayOut();
  if (InputState::wentDown(Key::Back)) backKey();
}

// The way in may need the answer to the question that is open.
void LoginUIMnanger::showNotice() {
  if (notices_.empty() || ConfirmManager->activeInScene()) return;
  tell(notices_.front(), [](bool confirmed) { NetworkProcess::Normal_ConfirmRecive(confirmed); });
  Taps::comesUp(ConfirmManager->object());
  notices_.pop_front();
}

// The game's own cover is hidden with its screens. A new list of servers never keeps the player waiting.
void LoginUIMnanger::showBusy() {
  const auto& reasons = PlayerControl::UILockSet;
  const bool busy =
      std::any_of(reasons.begin(), reasons.end(), [](UILock reason) { return reason != UILock::GetServerList; });
  if (!busy) busySince_ = -1;
  if (busy && busySince_ < 0) busySince_ = Clock::gameTime();
  Panel_Busy.shown(busy);
  // He comes from the dark of the wait for his characters, and has none.
  const bool isDark = !step_.withCharacters() && reasons.contains(UILock::CharacterCreateCheck);
  Panel_Busy.look(isDark ? "veil" : "");
  Text_Busy.shown(busy && !LoginPanel->activeSelf() && Clock::gameTime() - busySince_ > 1);
}

// A lost line is asked about and searched for above these screens. A second tap on that question must not end the game.
void LoginUIMnanger::showWayOut() {
  const bool asked =
      NetworkMain::loss == Loss::BeingMended || UIManager::CheckUIActive(enum_UICon::UICon_Confirm_ConnectType);
  if (asked || step_.wait != LoginStep::Line) askedLast_ = Clock::gameTime();
  Window_DisConnect.shown(Clock::gameTime() - askedLast_ > 1);
}

// One press goes to one taker, the uppermost.
void LoginUIMnanger::backKey() {
  if (GameMain::InAppWebViewControler.IsOpen() || (GameMain::_LoadingUI && GameMain::_LoadingUI->activeInScene()))
    return;
  if (ConfirmManager->activeInScene()) return ConfirmManager->ClickBG();
  const bool waits = step_.wait != LoginStep::Nothing && step_.wait != LoginStep::Turn;
  if (waits || Panel_Busy.shown() || LoginPanel->activeSelf()) return;
  if (ConfirmManager_Request->Button_Type1_Cancel.shownInScene()) return ConfirmManager_Request->ClickCancel();
  if (_Confirm_Security->activeInScene()) return _Confirm_Security->Return();
  if (_Confirm_Security_CharacterCreate->activeInScene()) return _Confirm_Security_CharacterCreate->Return();
  if (CreateCharManager->activeInScene()) return CreateCharManager->Back();
  if (SelectCharManager->activeInScene()) return SelectCharManager->GoBackServerSelect();
  if (SelectServerManager->Panel_ServerSelect->activeInScene())
    return SelectServerManager->Panel_ServerSelect->OfflineCheck();
  if (SelectServerManager->Panel_AccountDelConfirm.shownInScene()) return;  // it has buttons of its own
  const auto answer = [](bool yes) {
    if (yes) app::ForceQuit();
  };
  ask("게임을 종료하시겠습니까?", answer);
}

// --- what the start-up and the session ask of the login

LoginUIMnanger& login::scene() { return *GameMain::LoginUIMnanger; }
LoginUIMnanger* login::shownScene() { return GameMain::LoginUIMnanger && scene().activeInScene() ? &scene() : nullptr; }

void flow::buildLogin(SceneObject& screens) {
  screens.add<LoginUIMnanger>();
  FirebaseAuthUser::watch();
}
void flow::LoginStart() {
  if (GameMain::LoginUIMnanger) login::scene().LoginStart();
}
void flow::SetLoginBGEffects(bool on, bool login) {
  if (GameMain::LoginUIMnanger) login::scene().SetLoginBGEffects(on, login);
}
void flow::CreateLoginBGEffects() {
  if (GameMain::LoginUIMnanger) login::scene().CreateLoginBGEffects();
}
bool flow::loginHasBackground() { return GameMain::LoginUIMnanger && login::scene().LoginBGEffects; }
bool flow::loginBackgroundShown() { return GameMain::LoginUIMnanger && login::scene().backgroundShown(); }

bool login::shown() { return shownScene(); }
void login::tell(const std::string& text, Answer answer) { scene().tell(text, std::move(answer)); }
void login::ask(const std::string& text, Answer answer) { scene().ask(text, std::move(answer)); }
void login::announce(const std::string& text) { scene().announce(text); }
void login::lineIsLost() {
  if (shown()) scene().waitFor(LoginStep::Line);
}
void login::waitForOtherSession(float seconds) { scene().RedundantConnectWait(seconds); }
