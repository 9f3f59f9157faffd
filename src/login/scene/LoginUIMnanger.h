#pragma once
#include "engine/draw/Sprites.h"
#include "engine/ui/View.h"
#include "login/identity/SocialLoginType.h"
#include "login/scene/LoginStep.h"
#include "login/scene/SafeEdges.h"
#include "net/session/LoginScene.h"
#include "ui/dialogs/login/ConfirmManager_Login.h"

class ConfirmManager_Request;
class CreateCharManager;
class LoginCharView;
class LoginPanel;
class LoginReadyQueue;
class SelectCharManager;
class SelectServerManager;
class UICon_Confirm_Security;
class UICon_Confirm_Security_CharacterCreate;
class Vovadu_login_title_Controler;

enum class LoginAtlasType { CommonAtlas = 0, PictureUIAtlas = 1, CharBGAtlas = 2, LoginAtlas = 3 };

// The login scene, from the title to the characters: it holds the screens, decides which comes next, and connects to
// the game server once there is an account token. Each load of the scene makes a fresh one; it goes when a map comes.
class LoginUIMnanger : public View {
 public:
  WIDGETS(LoginUI_SelectServer, LoginUI_SelectChar, LoginUI_CreateChar, Panel_Loading, Panel_Busy, Text_Busy,
          Panel_Confirm_DisConnect, Window_DisConnect, RedundantConnectUI, ProgressBar_RedundantConnect,
          ProgressBar_UnderSlider, QarvoLogo, CreateQarvo, Button_Type_Notice, _Obj_GroupWar_Hide)
  CLICKS(ServerDisConnect, ClickNotice)

  // --- the screens
  Ref<::Vovadu_login_title_Controler> Vovadu_login_title;
  Ref<::SelectServerManager> SelectServerManager;
  Ref<::SelectCharManager> SelectCharManager;
  Ref<::CreateCharManager> CreateCharManager;
  Ref<::LoginReadyQueue> _LoginReadyQueue;
  Ref<::LoginPanel> LoginPanel;
  Ref<::LoginCharView> LoginCharView;
  Ref<::ConfirmManager_Login> ConfirmManager;
  Ref<::ConfirmManager_Request> ConfirmManager_Request;
  Ref<::UICon_Confirm_Security> _Confirm_Security;
  Ref<::UICon_Confirm_Security_CharacterCreate> _Confirm_Security_CharacterCreate;
  Ref<SceneObject> LoginBGEffects;  // the moving background, out of the content

  int CreatedCharCnt = 0;                    // characters on the chosen server
  bool bSetNickEvent = false;                // on the chosen server
  bool IsFirstLogin = false;                 // the player signed in by hand in this run
  std::string strDeviceGToken, strPhoneNum;  // the first is kept for the device's certification, with the next
  SocialLoginType enum_SocialLoginType = SocialLoginType::None;

  // --- where it stands
  const LoginStep& step() const { return step_; }
  void go(LoginStep to);
  void waitFor(LoginStep::Wait what) { go({step_.screen, what}); }
  void refused(int result = 0);  // what he asked a server for doesn't come

  // --- the way in
  void LoginStart() { LoginStart_new(); }
  void LoginStart_new();
  void LoginProcessStart();  // back to the sign-in, after whatever failed
  void LoginProcessStart_New();
  void AutoSocialLogin();
  void LoginOKGameStart();  // an account token is there
  void ConnectServer();

  // --- the background. With `bLogin` its start leads on to the sign-in
  void CreateLoginBGEffects();
  void SetLoginBGEffects(bool bOn, bool bLogin);
  bool backgroundShown() const { return LoginBGEffects && LoginBGEffects->activeInScene(); }

  // --- tokens
  void QarvoLogin(SocialLoginType socialLoginType);
  Routine GetToken(SocialLoginType socialLoginType, std::string idToken, std::string UserId);
  bool JWTExpCheck() const;
  static int GetTimestamp();
  static int GetTimestamp(std::chrono::system_clock::time_point dateTime);
  static std::string GetDeviceUID();
  void SetMarketing(bool bmark);
  void DeviceSecurity(bool bConfirm);
  void SecurityCharacterCreate();
  void LoginProcessStart_ConfirmRecive(bool) { LoginProcessStart(); }

  // --- the server's answers
  void IE_LoginStart(int iResult, std::string LockMsg, uint32_t ui32LockOffTime, int i32LockType);
  Routine LogoCheck(int iResult, std::string LockMsg, uint32_t ui32LockOffTime, int i32LockType);
  void LoginProcess(int iResult, const std::string& LockMsg, uint32_t ui32LockOffTime, int i32LockType);
  void Connect_ConfirmRecive(bool bConfirm);
  void New_DisConnect_ConfirmRecive(bool confirm);
  void ChannelStart(const SP_ChannelInfo& receive);  // once for each server of the list
  void SetLoginReady(int Count);
  void SelectCharUIView(int iSlotCnt);
  void RedundantConnectWait(float fTime);
  void ServerDisConnect();
  void ClickNotice();

  // Sends the choice or the new character after a while, behind a cover.
  void UnconnectedScreen(bool bActive, CharId ui32Unique, SceneObject& go, int iType);
  void UnconnectedScreen(bool bActive, int int_1, CharId ui32_1, int int_2, int int_3, int int_4, std::string str_1,
                         SceneObject& go, int iType);
  void JoinEffectActive(bool) {}

  // A notice with one button, a question with two, in the login's own window.
  void tell(std::string_view text, Delegate_ConfirmReceive_Login answer = {});
  void ask(std::string_view text, Delegate_ConfirmReceive_Login answer);
  void announce(const std::string& text) { notices_.push_back(text); }  // once no question is open

  const Sprite* GetSprite(const std::string& strKey, LoginAtlasType atlasType);
  void SetLog(std::string_view strLog) const;

  void onBuilt() override;
  void onCreated() override;
  void onFrame() override;
  void onDestroyed() override;

 private:
  Routine endOfLoading();
  Routine autoSignIn();
  Routine identityToken(SocialLoginType kind);
  Routine waitForOtherSession(float seconds);
  void refuseLogin(int iResult, const std::string& LockMsg, uint32_t ui32LockOffTime, int i32LockType);
  void takeChannels();
  void takeChannel(const SP_ChannelInfo& received);
  void offerServers(int suggested);
  bool makeBackground(Vec3 place);
  void refuseToken(int result);
  void signInAgain(std::string_view why);
  void goOnWithToken();
  static void clearReturns();  // the way back from the world is over
  void showNotice();
  void showBusy();
  void showWayOut();
  void backKey();

  void changeScreen(const LoginStep& from);

  LoginStep step_;
  bool isFirst = false;        // the background's intro has not played yet
  bool signInFailed_ = false;  // by itself: the player chooses the next one
  int expiredTokens_ = 0;
  RoutineHandle signIn_;
  std::deque<std::string> notices_;      // of the operator, not shown yet
  std::deque<SP_ChannelInfo> channels_;  // come before the answer to the login was dealt with
  OrderedMap<std::string, const Sprite*> dicSprite;
  double busySince_ = -1, askedLast_ = 0;
  SafeEdges edges_;
};

namespace GameMain {
extern State<Ref<::LoginUIMnanger>> LoginUIMnanger;  // none while the login scene is not there
}
namespace login {
LoginUIMnanger& scene();
LoginUIMnanger* shownScene();  // null while it doesn't show
}  // namespace login
