// Signing in on bad days, against the operator's web service and game server.
#include "Login.h"
#include "core/Account.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "engine/services/Cipher.h"
#include "features/rankings/UICon_Ranking.h"
#include "features/relics/Tributes.h"
#include "login/character/UICon_NameChange.h"
#include "login/scene/LoginBgEffects.h"
#include "login/session/CharacterChoice.h"
#include "login/session/Login.h"
#include "net/session/Connection.h"
#include "sandbox/game/Goods.h"
#include "ui/badges/GrowthBadges.h"

namespace {
std::string tokenUntil(int64_t end) {
  return "h." + Cipher::base64Url(Json().set("sub", "user").set("exp", end).write()) + ".s";
}
HttpReply json(const Json& body) { return {.body = body.write(), .type = "application/json"}; }
template <class P>
int count(GameServer& server) {
  const auto all = server.requests();
  return int(std::count(all.begin(), all.end(), uint16_t(P::protocolId)));
}
}  // namespace

TEST_F(Login, TheOperatorsRefusalsHaveTheirWords) {
  Preferences::set("AgreementCheck", 1);
  ASSERT_TRUE(atTitle());
  int result = 0;
  web.server.on("/api/auth/verifytoken",
                [&](const HttpRequest&) { return json(Json().set("result", std::to_string(result))); });
  for (const auto& [code, words] : {std::pair{5, "실패하였습니다. : 5"},
                                    {2, "서버 점검중입니다 - 2."},
                                    {3, "계정 생성이 제한된 IP입니다."},
                                    {4, "접근이 제한된 IP입니다."}}) {
    result = code;
    scene().QarvoLogin(SocialLoginType::Google);
    if (code == 5) Services::get<Identity>().signIn({Identity::Provider::Google});
    EXPECT_TRUE(reads(words)) << code;
    scene().ConfirmManager->hide();
  }
}

TEST_F(Login, WhoseAccountIsRefusedCanTakeAnother) {
  signIn();  // from now on by itself
  web.answerSignIns({5});
  scene().LoginProcessStart();
  ASSERT_TRUE(reads("실패하였습니다. : 5"));
  answer(true);
  ASSERT_TRUE(atTitle());
  server.answer<CP_Login>(SP_Login{.byResult = 101});
  tap("Button_Social0");
  ASSERT_TRUE(reads("정지된 계정"));
  answer(true);
  EXPECT_TRUE(Engine::quitting());
  EXPECT_FALSE(Preferences::has("SocialLoginType"));
}

TEST_F(Login, ATokenThatIsOverIsTriedOnceMoreAndThenExplained) {
  web.server.on("/api/auth/verifytoken",
                [](const HttpRequest&) { return json(Json().set("result", 0).set("acc_jwt", tokenUntil(1000))); });
  Preferences::set("AgreementCheck", 1);
  ASSERT_TRUE(atTitle());
  tap("Button_Social0");
  EXPECT_TRUE(reads("기기의 날짜와 시간을 확인해 주세요."));
  EXPECT_EQ(server.requests().size(), 0u);
}

TEST_F(Login, ATokenHoldsToTheLastSecond) {
  const int now = LoginUIMnanger::GetTimestamp();
  ASSERT_TRUE(runUntil([] { return bool(GameMain::LoginUIMnanger); }));
  for (const auto& [token, good] : {std::pair{tokenUntil(now + 1000), true},
                                    {tokenUntil(LoginUIMnanger::GetTimestamp()), false},
                                    {tokenUntil(5'000'000'000), false},
                                    {std::string("nonsense"), false},
                                    {std::string("a.!!.b"), false}}) {
    Preferences::set("Token_JWT", token);
    EXPECT_EQ(scene().JWTExpCheck(), good) << token;
  }
}

TEST_F(Login, TheServersAnswersToALogin) {
  struct Case {
    SP_Login answer;
    std::string says;
  };
  SP_Login locked{.byResult = 101, .i32AccLockType = 3};
  SP_Login lockedForReason{
      .byResult = 101, ._ui32AccountLockTime = 1709600820, .i32AccLockType = 1, .wcLockComment = "욕설"};
  ASSERT_TRUE(runUntil([] { return bool(GameMain::LoginUIMnanger) && GameMain::LoginUIMnanger->activeInScene(); }));
  for (const Case& one :
       {Case{locked, "정지 사유 : 기타\n 해제 일자 : 영구 정지"},
        Case{lockedForReason, "욕설\n해제 일시 : 2024-3-5 10:07"}, Case{{.byResult = 100}, "이미 접속 중인 계정입니다"},
        Case{{.byResult = 102}, "서버 점검 중입니다"}, Case{{.byResult = 103}, "접근이 제한된 주소"}}) {
    login::bLogoCheck = false;
    receive(one.answer);
    EXPECT_TRUE(reads(one.says)) << one.says;
    EXPECT_TRUE(login::bLogoCheck);
    scene().ConfirmManager->hide();
  }
}

TEST_F(Login, AServerThatIsFullOrClosedSaysSoAndLetsThePlayerTryAgain) {
  server.be(GameServer::Mood::Full);
  signIn();
  connectTo(11);
  ASSERT_TRUE(reads("서버에 자리가 없습니다"));
  answer(true);
  server.be(GameServer::Mood::Open);
  click("ScreenTouch", in<SelectServerManager>());
  EXPECT_TRUE(atCreation());
}

TEST_F(Login, AClosedServerEndsTheRunWithItsReason) {
  server.be(GameServer::Mood::Closed);
  Preferences::set("AgreementCheck", 1);
  ASSERT_TRUE(atTitle());
  tap("Button_Social0");
  ASSERT_TRUE(reads("서버 점검 중입니다"));
  answer(true);
  EXPECT_TRUE(Engine::quitting());
  EXPECT_EQ(device->opened.size(), 1u);
}

TEST_F(Login, ASilentServerIsNotWaitedForForEver) {
  server.be(GameServer::Mood::Silent);
  Preferences::set("AgreementCheck", 1);
  ASSERT_TRUE(atTitle());
  tap("Button_Social0");
  EXPECT_TRUE(runUntil([&] { return scene().Panel_Confirm_DisConnect.shownInScene(); }));
}

// However far the player has come, he is told, and nothing is left hanging.
TEST_F(Login, ALineThatBreaksAtAnyStepIsTold) {
  const std::pair<const char*, std::function<void()>> steps[] = {
      {"the login", [&] { server.cutAt<CP_Login>(); }},
      {"the choice of a server", [&] { server.cutAt<CP_ChannelSelect>(); }},
      {"the session's token", [&] { server.cutAt<CP_CharToken>(); }},
      {"the leave to create", [&] { server.cutAt<CP_CHARACTER_MAKEABLE>(); }}};
  for (const auto& [step, breaks] : steps) {
    start();
    net::tapSending({});
    Clock::setWall(std::chrono::system_clock::now());
    Preferences::clear();
    Preferences::set("AgreementCheck", 1);
    breaks();
    ASSERT_TRUE(atTitle()) << step;
    tap("Button_Social0");
    runUntil([&] { return scene().Panel_Confirm_DisConnect.shownInScene() || scene().SelectServerManager->SInfo; });
    if (!scene().Panel_Confirm_DisConnect.shownInScene()) connectTo(11);
    EXPECT_TRUE(runUntil([&] { return scene().Panel_Confirm_DisConnect.shownInScene(); })) << step;
    EXPECT_FALSE(PlayerControl::IsUILocked()) << step;
    hangUp();
  }
}

TEST_F(Login, TwoTapsSignInOnce) {
  Preferences::set("AgreementCheck", 1);
  ASSERT_TRUE(atTitle());
  SocialLoginType kind = SocialLoginType::Google;
  tap("Button_Social0");
  scene().QarvoLogin(kind);
  scene().QarvoLogin(kind);
  ASSERT_TRUE(atServers());
  advance(2);
  EXPECT_EQ(count<CP_Login>(server), 1);
}

TEST_F(Login, NothingOfAnAccountMeetsTheNextOne) {
  createFirstCharacter("갑돌이");
  ASSERT_TRUE(onMap());
  EXPECT_NE(GameMain::CharJWT, "");

  GameMain::Logout();
  GameMain::Logout();           // two taps
  device->its.id = "device-2";  // the next one's
  Preferences::set("AgreementCheck", 1);
  ASSERT_TRUE(atTitle());
  EXPECT_EQ(Preferences::text("Token_JWT") + GameMain::CharJWT, "");
  EXPECT_FALSE(Preferences::has("SocialLoginType"));
  EXPECT_TRUE(login::m_dicCharInfo.empty());
  EXPECT_EQ(GameMain::MyMapIndex, 0);

  signIn();
  EXPECT_EQ(count<CP_Login>(server), 2);
  connectTo(11);
  EXPECT_TRUE(atCreation());  // he has no character
  EXPECT_EQ(server.with([](GameServer::World& world) { return world.accounts.size(); }), 2u);
}

// The device's own account may be another by then.
TEST_F(Login, ATokenThatHasEndedLeavesNothingOfItsAccount) {
  createFirstCharacter("갑돌이");
  ASSERT_TRUE(onMap());
  Preferences::set("Token_JWT", tokenUntil(1000));
  device->its.id = "device-2";
  NetworkProcess::SendLogout(0);
  ASSERT_TRUE(atServers());
  EXPECT_TRUE(login::m_dicCharInfo.empty());
}

// The question lies over the loading screen, and the session's second word of the map doesn't disturb its loading.
TEST_F(Login, ALineThatBreaksWhileTheMapLoadsIsTakenUpAgain) {
  createFirstCharacter("갑돌이");
  ASSERT_TRUE(runUntil([] { return !GameMain::LoginUIMnanger; }));
  server.cut();
  ASSERT_TRUE(comes("RightBtn"));
  server.cutAt<CP_MapLoad_End>();
  tap("RightBtn");
  ASSERT_TRUE(runUntil([&] { return !control("RightBtn"); }));
  ASSERT_TRUE(comes("RightBtn"));
  tap("RightBtn");
  EXPECT_TRUE(onMap());
}

TEST_F(Login, TheLandscapeStandsOnWhenTheServersCome) {
  signIn();
  EXPECT_EQ(scene().LoginBGEffects->get<LoginBgEffects>()->Image_Veil.alpha(), 0);
}

TEST_F(Login, TheWayBackToTheCharactersNeedsNoSignIn) {
  createFirstCharacter("갑돌이");
  ASSERT_TRUE(onMap());
  open<UICon_Ranking>();
  NetworkProcess::SendLogout(0);
  ASSERT_TRUE(atCharacters());
  EXPECT_FALSE(known<UICon_Ranking>());  // it would still wait before it asks again
  EXPECT_EQ(text("Text_CharName"), "갑돌이");
  EXPECT_EQ(Preferences::number("GoCharSelect"), 0);
  EXPECT_EQ(count<CP_Login>(server), 1);
  advance(2);
  look("characters");

  click("GoBackServerSelect", in<SelectCharManager>());
  ASSERT_TRUE(atServers());
  advance(1);
  look("server");
  connectTo(11);
  ASSERT_TRUE(atCharacters());
  advance(2);
  click("GoBackServerSelect", in<SelectCharManager>());
  advance(1);
  EXPECT_EQ(scene().LoginBGEffects->get<LoginBgEffects>()->Image_Veil.alpha(), 0);  // it closed on the way in
  connectTo(11);
  ASSERT_TRUE(atCharacters());
  click("GameStart", in<SelectCharManager>());
  EXPECT_TRUE(onMap());
  EXPECT_TRUE(BadgeManager_New::Dic_EightStorn_Index.empty());  // he has had them all along
  EXPECT_TRUE(relics::newTributes.empty());
}

// The server still has the player on his map.
TEST_F(Login, ARenamedCharacterIsChosenAnew) {
  createFirstCharacter("갑돌이");
  ASSERT_TRUE(onMap());
  constexpr int namePlate = 403;
  server.with([](GameServer::World& world) { return sandbox::give(*world.players[0], namePlate); });
  ASSERT_TRUE(runUntil([&] { return GameMain::GetItemUnique(namePlate) != 0; }));
  GameMain::EquipAndUse(GameMain::GetItemUnique(namePlate));
  const auto asks = [&](std::string_view words) {
    return runUntil([&] { return shows("Text_Content1") && text("Text_Content1").find(words) != std::string::npos; });
  };
  ASSERT_TRUE(comes("NameField"));
  write("NameField", "갑순이");  // she plays here already
  click("ConfirmButtonClick", in<UICon_NameChange>());
  ASSERT_TRUE(asks("이미 존재하는"));
  tap("RightBtn");
  write("NameField", "을순이");
  click("ConfirmButtonClick", in<UICon_NameChange>());
  ASSERT_TRUE(asks("변경하시겠습니까"));
  tap("RightBtn");
  ASSERT_TRUE(asks("\"을순이\"로 변경되었습니다"));
  tap("RightBtn");
  ASSERT_TRUE(atCharacters());
  EXPECT_EQ(text("Text_CharName"), "을순이");
}

TEST_F(Login, AChoiceThatTheServerRefusesIsToldAndCanBeRepeated) {
  createFirstCharacter("갑돌이");
  ASSERT_TRUE(onMap());
  NetworkProcess::SendLogout(0);
  ASSERT_TRUE(atCharacters());
  server.answer<CP_CharSelect>(SP_ERROR_MSG{._i32ErrorNum = 1});
  click("GameStart", in<SelectCharManager>());
  ASSERT_TRUE(reads(TextDataHolder::GetTextData_ErrorMsg().GetErrorMsg(1)));
  answer(true);
  click("GameStart", in<SelectCharManager>());
  EXPECT_TRUE(onMap());
}

TEST_F(Login, ALineThatComesBackLeadsToTheServers) {
  signIn();
  connectTo(11);
  ASSERT_TRUE(atCreation());
  server.cut();
  ASSERT_TRUE(runUntil([&] { return scene().Panel_Confirm_DisConnect.shownInScene() && control("RightBtn"); }));
  EXPECT_FALSE(shows("Button_DisConnect"));  // it would lie below the question, and a second tap would end the game
  tap("RightBtn");
  EXPECT_TRUE(runUntil([&] { return shows("Text_ReConnect"); }));
  EXPECT_FALSE(shows("Button_DisConnect"));
  ASSERT_TRUE(atServers());
  EXPECT_FALSE(shows("Panel_Confirm_DisConnect"));
  EXPECT_FALSE(shows("Text_ReConnect"));
  EXPECT_FALSE(scene().CreateCharManager->activeSelf());
  connectTo(11);
  EXPECT_TRUE(atCreation());
}

TEST_F(Login, AServerThatIsNotThereIsToldAndSearchedFor) {
  web.gameServer("127.0.0.1", 1);
  start();
  net::tapSending({});
  Preferences::set("AgreementCheck", 1);
  ASSERT_TRUE(atTitle());
  tap("Button_Social0");
  ASSERT_TRUE(runUntil([&] { return scene().Panel_Confirm_DisConnect.shownInScene() && control("RightBtn"); }));
  NetworkMain::network_manager().SERVER_PORT = server.port();
  tap("RightBtn");
  EXPECT_TRUE(atServers());
}

TEST_F(Login, WhoIsSignedOutElsewhereIsToldOnTheMap) {
  createFirstCharacter("갑돌이");
  ASSERT_TRUE(onMap());
  Services::get<Identity>().signOut();
  ASSERT_TRUE(comes("RightBtn"));
  tap("RightBtn");
  EXPECT_TRUE(atTitle());
}

TEST_F(Login, AGuestsWishToBeForgottenReachesTheServer) {
  signIn();
  Preferences::set("SocialLoginType", int(SocialLoginType::Guest));
  scene().SelectServerManager->ClickAccountDelConfirm();
  scene().SelectServerManager->ClickAccountDelConfirm();
  EXPECT_TRUE(runUntil([&] { return count<CP_CharCreate>(server) == 1; }, 500));
  EXPECT_TRUE(comes("Button_Agree"));  // as on the first day
}

// The server still has the player on that map: its session isn't taken up again.
TEST_F(Login, AMapThatTheContentLacksLeadsBackToTheServers) {
  createFirstCharacter("갑돌이");
  ASSERT_TRUE(onMap());
  server.send(SP_MapLoad{.mapIndex = 77});
  ASSERT_TRUE(comes("Button_Confirm"));
  tap("Button_Confirm");
  ASSERT_TRUE(runUntil([] { return bool(GameMain::LoginUIMnanger); }));
  EXPECT_TRUE(atServers());
}

TEST_F(Login, AServerThatHasFilledUpMeanwhileLetsThePlayerPickAnother) {
  createFirstCharacter("갑돌이");
  ASSERT_TRUE(onMap());
  server.be(GameServer::Mood::Full);
  server.cut();
  ASSERT_TRUE(comes("RightBtn"));
  tap("RightBtn");
  ASSERT_TRUE(runUntil([&] { return shows("Text_Content1") && text("Text_Content1") == tr("SYSTEM.SERVER.FULL"); }));
  tap("RightBtn");
  ASSERT_TRUE(runUntil([] { return bool(GameMain::LoginUIMnanger); }));
  EXPECT_TRUE(atServers());
}
