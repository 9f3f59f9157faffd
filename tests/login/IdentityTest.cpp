// The title: terms, permissions, and the ways to sign in.
#include "Screens.h"
#include "engine/media/AnimationPlayer.h"
#include "engine/services/Cipher.h"
#include "engine/world/Camera.h"
#include "login/identity/SocialLoginControler.h"
#include "login/scene/AgreementUIContainer.h"
#include "login/scene/LoginBgEffects.h"
#include "login/scene/LoginBgMap.h"
#include "login/scene/PermissionUIContainer.h"
#include "startup/BuildSettings.h"
#include "startup/EndpointUrls.h"
#include "world/map/BasicCameraFollow.h"

TEST_F(LoginScreens, TheBackgroundIsAsLoudAsThePlayerWants) {
  const std::string wav(
      "RIFF\x2C\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x40\x1F\0\0\x80\x3E\0\0\2\0\x10\0data\x08\0\0\0\0\0\0\0\0\0\0\0", 52);
  folder.write("EFF_Login_FireSmall.wav", wav);
  Sounds::addFolder(folder.path());
  SceneObject& wall = SceneObject::create("LoginBGEffects", &scene().object());
  LoginBgEffects& background = wall.add<LoginBgEffects>();
  ASSERT_TRUE(background._fFireSmallAudio);
  EXPECT_FALSE(background._fFireLargeAudio);  // the content has none
  for (const auto& [level, off, volume] : {std::tuple{80, 0, 0.4f}, {80, 1, 0.0f}, {100, 0, 0.5f}}) {
    Preferences::set("fVolum_1", level);
    Preferences::set("VolOnOff_1", off);
    background.VolumeUpdate();
    EXPECT_FLOAT_EQ(background._fFireSmallAudio->volume(), volume);
  }
  Sounds::forgetAll();
}

TEST_F(LoginScreens, AWorldBehindTheTitleIsFlownOverOnce) {
  SceneObject::create("Camera").add<Camera>();
  SceneObject& world = SceneObject::create("World");
  const SceneObject &flight = SceneObject::create("AnimationTarget", &world),
                    &rest = SceneObject::create("EndTarget", &world);
  world.add<AnimationPlayer>().clip("Flight", 3);
  LoginBgMap& background = world.add<LoginBgMap>();
  frames(1);
  EXPECT_EQ(GameMain::basicCameraFollow->followTarget.get(), &flight);
  world.hide();
  world.show();
  EXPECT_EQ(GameMain::basicCameraFollow->followTarget.get(), &rest);
  EXPECT_EQ(background.GameStart(true), 3);
}

TEST_F(LoginScreens, TheTermsNeedTheirTwoConsents) {
  scene().LoginProcessStart_New();
  advance(1);
  ASSERT_TRUE(shows("AgreementUIContainer"));
  click("ClickCheckmark", 1, in<AgreementUIContainer>());
  click("Confirm", in<AgreementUIContainer>());
  EXPECT_TRUE(shows("AgreementUIContainer"));
  click("ClickCheckmark", 1, in<AgreementUIContainer>());
  click("ClickCheckmark", 2, in<AgreementUIContainer>());
  click("Confirm", in<AgreementUIContainer>());
  advance(0.5);
  EXPECT_TRUE(shows("Button_Social0"));
  EXPECT_EQ(Preferences::number("PushSettingKey", -1), 0);  // no notices, as he chose
}

TEST_F(LoginScreens, RefusedPermissionsAreExplainedThenOfferedInTheSettings) {
  constexpr const char* pictures = "android.permission.READ_MEDIA_IMAGES";
  services.permissions.refused = services.permissions.willRefuse = {pictures};
  scene().LoginProcessStart_New();
  advance(1);
  click("ClickButton", in<PermissionUIContainer>());
  click("ClickButton", in<PermissionUIContainer>());  // one round at a time
  advance(0.5);
  EXPECT_EQ(services.permissions.asked.size(), 1u);
  EXPECT_NE(says().find("권한을 거부하면"), std::string::npos);
  answer(true);
  advance(0.5);
  EXPECT_EQ(services.permissions.asked, (std::vector<std::string>{pictures, pictures}));
  EXPECT_EQ(text("Text_Confirm"), "설정으로 이동");
  answer(true);
  EXPECT_EQ(services.device.settingsOpened, 1);
  advance(2);
  EXPECT_TRUE(shows("AgreementUIContainer"));  // only the last permission holds him up
}

TEST_F(LoginScreens, ASignInThatFailsBringsTheChoicesBack) {
  Preferences::set("AgreementCheck", 1);
  scene().LoginProcessStart_New();
  advance(1);
  services.google.answers = {{Answer::Cancelled, ""}, {Answer::Done, "id"}};
  services.identity.answers = {{Answer::Failed, "no line"}};
  for (size_t identityAsked : {0u, 1u}) {  // the first ends before that
    tap("Button_Social0");
    EXPECT_FALSE(shows("Button_Social0"));
    advance(1);
    EXPECT_EQ(services.identity.asked.size(), identityAsked);
    EXPECT_TRUE(shows("Button_Social0"));
  }
}

// A stored sign-in is repeated by itself, but not for ever.
TEST_F(LoginScreens, AFailedSignInOfItsOwnAccordIsNotRepeated) {
  Preferences::set("AgreementCheck", 1);
  Preferences::set("SocialLoginType", int(SocialLoginType::Google));
  services.google.answers = {{Answer::Cancelled, ""}, {Answer::Cancelled, ""}, {Answer::Cancelled, ""}};
  scene().LoginProcessStart_New();
  advance(3);
  EXPECT_EQ(services.google.asked.size(), 1u);
  EXPECT_TRUE(shows("Button_Social0"));
}

TEST_F(LoginScreens, ApplesOwnDialogSeesOnlyTheHashOfTheNonce) {
  Preferences::set("AgreementCheck", 1);
  scene().LoginProcessStart_New();
  advance(1);
  services.apple.onThisDevice = true;
  tap("Button_Social1");
  advance(0.3);
  ASSERT_TRUE(services.identity.credential);
  const std::string& nonce = services.identity.credential->nonce;
  EXPECT_EQ(nonce.size(), 32u);
  EXPECT_EQ(nonce.find('W'), nonce.npos);
  EXPECT_EQ(services.apple.nonce, Cipher::hex(Cipher::sha256(nonce)));
  EXPECT_EQ(services.identity.credential->authorizationCode, "apple-code");
}

TEST_F(LoginScreens, OnlyKnownTestAccountsEnter) {
  BuildSettings build = BuildSettings::current();
  build.testTokens = {"first", "second"};
  BuildSettings::use(build);
  SocialLoginControler& panel = *scene().Vovadu_login_title->SocialLoginControler;
  for (const char* name : {"test0", "test109", "test01", "Test1", "test", "test1 "}) {
    panel.ConfirmRecive(true, 1, name);
    EXPECT_EQ(says(), "존재하지 않는 ID입니다.") << name;
    answer(true);
    EXPECT_FALSE(Preferences::has("tempLoginID"));
  }
  for (const auto& [name, token] : {std::pair{"test1", "first"}, {"test2", "second"}, {"test108", "second"}}) {
    panel.ConfirmRecive(true, 1, name);
    EXPECT_EQ(Preferences::text("Token_JWT"), token);
  }
  BuildSettings::use({});
}

TEST_F(LoginScreens, DevelopersNeedOneTapForTheDefaultTestAccount) {
  BuildSettings build = BuildSettings::current();
  build.testTokens = {"first", "second"};
  build.defaultTestToken = 1;
  BuildSettings::use(build);
  DEFINE_URL::select_server = 1;
  Preferences::set("AgreementCheck", 1);
  scene().LoginProcessStart_New();
  advance(1);
  EXPECT_TRUE(shows("InputBg"));  // any other is written down
  tap("Button_Social3");
  EXPECT_EQ(Preferences::text("Token_JWT"), "second");
  EXPECT_FALSE(shows("InputBg"));
  BuildSettings::use({});
}

TEST_F(LoginScreens, AForeignSignOutIsToldAndTheGamesOwnIsNot) {
  services.identity.change(Identity::User{"user-1", "Player"});
  services.identity.change({});
  EXPECT_EQ(says(), "로그아웃 되었습니다.");
  scene().ConfirmManager->hide();

  services.identity.change(Identity::User{"user-1", "Player"});
  Preferences::set("SocialLoginType", int(SocialLoginType::Google));
  scene().SelectServerManager->Logout_ConfirmRecive(true);
  advance(0.2);
  EXPECT_FALSE(services.identity.user());
  EXPECT_FALSE(asks());
}
