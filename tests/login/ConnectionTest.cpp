// The line to the game server on bad days, as the login's screens show it.
#include "Screens.h"
#include "core/Account.h"
#include "core/Texts.h"
#include "engine/base/MainThread.h"
#include "login/session/CharacterChoice.h"
#include "login/session/Login.h"
#include "net/packets/Guild.h"
#include "sandbox/game/GameServer.h"
#include "ui/Helpers.h"

namespace {
class Line : public LoginScreens {
 protected:
  Line() {
    net::tapSending({});  // over the wire
    NetworkMain::create();
    NetworkMain::SetNetKey(sampleNetworkKey);
    NetworkMain::network_manager().SERVER_IP = "127.0.0.1";
    NetworkMain::network_manager().SERVER_PORT = server.port();
    Preferences::set("Token_JWT", "갑돌이");
  }
  ~Line() override { hangUp(); }
  void hangUp() {
    NetworkMain::disconnected(Loss::Parting);
    until([] { return !NetworkMain::network_manager().is_connected(); });
  }
  bool until(std::function<bool()> met) {
    for (int i = 0; i < 500 && !met(); ++i) {
      MainThread::wait(20);
      frame();
    }
    return met();
  }
  bool told() {  // of the loss
    return until([&] { return scene().Panel_Confirm_DisConnect.shownInScene(); });
  }
  bool atServers() {
    return until([&] { return scene().LoginUI_SelectServer.shownInScene(); });
  }
  bool atCreation() {
    return until([&] { return scene().CreateCharManager->activeInScene(); });
  }
  static long losses() {
    const auto lines = Log::recent();
    return std::count_if(lines.begin(), lines.end(), [](auto& line) { return line.text == "on_disconnected"; });
  }
  void losePatience() {
    for (int second = 0; second < 22; ++second) {
      MainThread::wait(20);  // for the answers to the pings
      advance(1);
    }
  }
  void signIn() {
    NetworkMain::Connect();
    ASSERT_TRUE(atServers());
    login::SelectedServer = 11;
    NetworkProcess::SendSelectServer();
  }

  GameServer server;
};
}  // namespace

TEST_F(Line, ThatBreaksWhileACharacterIsMadeOrChosenIsToldOnceAndTheWayIsOpenAgain) {
  const std::pair<const char*, std::function<void()>> steps[] = {{"creation", [&] { server.cutAt<CP_CharCreate>(); }},
                                                                 {"choice", [&] { server.cutAt<CP_CharSelect>(); }}};
  for (const auto& [step, breakThere] : steps) {
    breakThere();
    signIn();
    ASSERT_TRUE(atCreation()) << step;
    NetworkProcess::SendCharCreate(NetworkProcess::Create, 0, 1, 0, 0, "홍길동");
    EXPECT_TRUE(told()) << step;
    frames(10);
    EXPECT_EQ(losses(), 1) << step;
    EXPECT_FALSE(PlayerControl::IsUILocked()) << step;
    Log::forget();
    server.with([](GameServer::World& world) { world.accounts.clear(); });
    GameMain::CharJWT.clear();
    login::CharCnt = 0;
  }
  signIn();
  EXPECT_TRUE(atCreation());
}

TEST_F(Line, ThatBreaksOnTheWayToTheCharactersIsStillAskedAbout) {
  const auto listsCharacters = [&] {
    login::CharCnt = 0;
    NetworkProcess::SendSelectServer();
    return until([] { return login::CharCnt == 1; });
  };
  for (const char* from : {"creation", "characters"}) {
    SCOPED_TRACE(from);
    server.with([](GameServer::World& world) { world.accounts.clear(); });
    GameMain::CharJWT.clear();
    signIn();
    ASSERT_TRUE(atCreation());
    server.with([](GameServer::World& world) {
      world.accounts.begin()->second.characters[11].push_back({.unique = world.nextUnique(), .name = "홍길동"});
    });
    ASSERT_TRUE(listsCharacters());
    if (from == std::string_view("characters")) {  // where he asks for them anew
      ASSERT_TRUE(until([&] { return scene().step().screen == LoginStep::Characters; }));
      ASSERT_TRUE(listsCharacters());
    }
    server.cut();
    ASSERT_TRUE(told());
    advance(3);
    EXPECT_TRUE(scene().Panel_Confirm_DisConnect.shownInScene());
    EXPECT_TRUE(UIManager::instance->activeSelf()) << "it asks";
  }
}

TEST_F(Line, ToAServerThatHangsIsFoundOut) {
  const std::pair<const char*, std::function<void()>> cases[] = {
      {"never greets", [&] { server.be(GameServer::Mood::Silent); }},
      {"answers pings, but not the login", [&] { server.answer<CP_Login>(SP_Ping{}); }}};
  for (const auto& [what, hang] : cases) {
    hang();
    NetworkMain::Connect();
    ASSERT_TRUE(until([] { return NetworkMain::network_manager().is_connected(); }));
    losePatience();
    EXPECT_TRUE(told()) << what;
    EXPECT_EQ(losses(), 1) << what;
    scene().waitFor(LoginStep::Nothing);
    Log::forget();
    server.be(GameServer::Mood::Open);
  }
}

TEST_F(Line, ToAServerThatHangsAtTheChoiceOfAChannelIsFoundOut) {
  NetworkMain::Connect();
  ASSERT_TRUE(atServers());
  server.be(GameServer::Mood::Silent);
  NetworkProcess::SendSelectServer();
  losePatience();
  EXPECT_TRUE(told());
}

TEST_F(Line, ToAServerThatFallsSilentIsFoundOutThoughNobodyAwaitsAnAnswer) {
  server.answer<CP_Login>(SP_LOGIN_READY_QUEUE{.i32Type = 2, .i32QueueNumber = 1});
  NetworkMain::Connect();
  ASSERT_TRUE(until([] { return NetworkMain::inQueue; }));
  NetworkProcess::Login();  // his turn has come
  ASSERT_TRUE(atServers());
  NetworkProcess::SendSelectServer();
  ASSERT_TRUE(atCreation());
  server.be(GameServer::Mood::Silent);
  advance(25);
  EXPECT_EQ(losses(), 0);
  advance(10);
  EXPECT_TRUE(told());
}

TEST_F(Line, AForgedSessionIsRefused) {
  signIn();
  ASSERT_TRUE(atCreation());
  GameMain::CharJWT = "forged";
  NetworkMain::Connect();
  ASSERT_TRUE(until([] { return Log::has("SM_CHARTOKEN : 0"); }));
  EXPECT_EQ(says(), tr("SYSTEM.SERVER.DISCONNECTED"));
}

// What was said of the last connection must not silence the loss of the next.
TEST_F(Line, ToAServerThatIsGoneAfterALogoutIsToldAsLost) {
  signIn();
  ASSERT_TRUE(atCreation());
  UIManager::instance->hide();
  hangUp();
  ASSERT_TRUE(until([] { return losses() == 1; }));
  EXPECT_FALSE(UIManager::instance->activeSelf());  // or the back key would offer the world's way out
  EXPECT_FALSE(scene().Panel_Confirm_DisConnect.shown());
  NetworkMain::network_manager().SERVER_PORT = 1;
  NetworkMain::Connect();
  EXPECT_TRUE(told());
}

TEST_F(Line, ASilentServerHoldsTheScreenOnlySoLong) {
  signIn();
  ASSERT_TRUE(atCreation());
  server.be(GameServer::Mood::Silent);
  NetworkProcess::SendCharacterCreateCheck();
  advance(14);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  advance(8);
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Line, WhatNoFeatureAnswersGetsAnEmptyAnswer) {
  signIn();
  ASSERT_TRUE(atCreation());
  request(UILock::Station, CP_STATION_LIST{});
  EXPECT_TRUE(until([] { return !PlayerControl::IsUILocked(); }));
  EXPECT_TRUE(Log::has("SM_STATION_LIST"));
  EXPECT_TRUE(NetworkMain::network_manager().is_connected());
}
