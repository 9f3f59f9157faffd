// The whole way from the connection into the world, against the operator's game server.
#include "LoginSceneStandIn.h"
#include "core/MainProcess.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "engine/base/MainThread.h"
#include "net/packets/Guild.h"
#include "net/session/CharacterChoice.h"
#include "net/session/Login.h"
#include "net/session/MapLoad.h"
#include "sandbox/game/GameServer.h"
#include "startup/FlowHooks.h"
#include "ui/Helpers.h"

namespace {
class Road : public LoginSceneStandIn {
 protected:
  Road() {
    net::tapSending({});  // over the wire
    NetworkMain::create();
    NetworkMain::SetNetKey(sampleNetworkKey);
    NetworkMain::network_manager().SERVER_IP = "127.0.0.1";
    NetworkMain::network_manager().SERVER_PORT = server.port();
  }
  ~Road() override {
    NetworkMain::bForceDisconnect = NetworkMain::bLogout = true;
    NetworkMain::disconnected();
    until([] { return !NetworkMain::network_manager().is_connected(); });
  }
  bool until(std::function<bool()> met) {
    for (int i = 0; i < 500 && !met(); ++i) {
      MainThread::wait(20);
      frame();
    }
    return met();
  }
  bool hears(const std::string& what) {
    return until([&] { return told().find(what) != std::string::npos; });
  }
  void makeCharacter() {
    NetworkProcess::SendCharCreate(NetworkProcess::Create, 0, 1, 0, 0, "홍길동");
    ASSERT_TRUE(hears("created 0 1001"));
  }
  // Goes all the way into the world; stops where the line breaks.
  void walk() {
    GameMain::CharJWT.clear();
    NetworkMain::currentOrder = ProcessOrder::connecting;
    story();
    NetworkMain::Connect();
    login::SelectedServer = 11;
    const std::pair<const char*, std::function<void()>> steps[] = {
        {"channel 12", [] { NetworkProcess::SendSelectServer(); }},
        {"creation", [] { NetworkProcess::SendCharCreate(NetworkProcess::Create, 0, 1, 0, 0, "홍길동"); }},
        {"created 0", [] { NetworkProcess::SendSelectChar(1001); }}};
    for (const auto& [told, next] : steps) {
      if (!until([&] { return losses() || LoginSceneStandIn::told().find(told) != std::string::npos; })) return;
      if (losses()) return;
      next();
    }
    until([] { return losses() || NetworkMain::currentOrder == ProcessOrder::mapLoad; });
    if (!losses()) NetworkProcess::SendMapLoadReady();
    until([] { return losses() || NetworkMain::currentOrder == ProcessOrder::regen; });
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
    ASSERT_TRUE(hears("channel 12"));
    login::SelectedServer = 11;
    NetworkProcess::SendSelectServer();
  }

  GameServer server;
};
}  // namespace

TEST_F(Road, LeadsFromTheConnectionIntoTheWorldAndBack) {
  signIn();
  ASSERT_TRUE(hears("creation"));
  EXPECT_EQ(story(), "signed in 1, channel 11, channel 12, creation, ");

  makeCharacter();
  NetworkProcess::SendSelectServer();
  ASSERT_TRUE(hears("5 slots"));
  const SelectCharInfo& mine = login::m_dicCharInfo.at(1);
  EXPECT_EQ(mine.Name, "홍길동");

  NetworkProcess::SendSelectChar(mine.charunique);
  ASSERT_TRUE(hears("enters 1"));
  EXPECT_EQ(NetworkMain::currentOrder, ProcessOrder::mapLoad);
  leaveLogin();
  NetworkProcess::SendMapLoadReady();
  ASSERT_TRUE(until([] { return NetworkMain::currentOrder == ProcessOrder::regen; }));
  EXPECT_NE(GameMain::realTimeSinceGameStart, 0u);

  NetworkProcess::SendLogout(0);
  ASSERT_TRUE(hears("to the characters"));
  flow::disconnect();
  ASSERT_TRUE(until([] { return !NetworkMain::network_manager().is_connected(); }));
  parts()[login::Part::Scene]->show();
  story();
  NetworkMain::Connect();
  EXPECT_TRUE(hears("channel 12"));  // without signing in again
  EXPECT_EQ(story(), "channel 11, channel 12, ");
}

TEST_F(Road, ALostConnectionTakesUpTheSession) {
  signIn();
  ASSERT_TRUE(hears("creation"));
  makeCharacter();
  NetworkProcess::SendSelectChar(1001);
  ASSERT_TRUE(until([] { return NetworkMain::currentOrder == ProcessOrder::mapLoad; }));
  leaveLogin();
  server.cut();
  ASSERT_TRUE(until([] { return !NetworkMain::network_manager().is_connected(); }));
  GameMain::bReConnect = false;
  NetworkMain::Connect();
  EXPECT_TRUE(until([] { return GameMain::bReConnect; }));
  const auto requests = server.requests();
  EXPECT_EQ(std::count(requests.begin(), requests.end(), uint16_t(CP_Login::protocolId)), 1);
}

TEST_F(Road, ALineThatBreaksAtAnyStepIsToldOnceAndTheWayIsOpenAgain) {
  const std::pair<const char*, std::function<void()>> steps[] = {
      {"login", [&] { server.cutAt<CP_Login>(); }},
      {"channel", [&] { server.cutAt<CP_ChannelSelect>(); }},
      {"session", [&] { server.cutAt<CP_CharToken>(); }},
      {"first character", [&] { server.cutAt<CP_CHARACTER_MAKEABLE>(); }},
      {"creation", [&] { server.cutAt<CP_CharCreate>(); }},
      {"choice", [&] { server.cutAt<CP_CharSelect>(); }},
      {"map", [&] { server.cutAt<CP_MapLoad_End>(); }}};
  const auto forgetAccounts = [&] {
    server.with([](GameServer::World& world) {
      world.accounts.clear();
      world.lastUnique = 1000;
    });
  };
  for (const auto& [step, breakThere] : steps) {
    breakThere();
    walk();
    frames(10);
    EXPECT_EQ(losses(), 1) << step;
    EXPECT_TRUE(login::shown(login::Part::ConnectionLost)) << step;
    EXPECT_FALSE(PlayerControl::IsUILocked()) << step;
    login::hide(login::Part::ConnectionLost);
    Log::forget();
    forgetAccounts();
  }
  walk();
  EXPECT_EQ(NetworkMain::currentOrder, ProcessOrder::regen);
}

TEST_F(Road, AServerThatHangsIsFoundOut) {
  const std::pair<const char*, std::function<void()>> cases[] = {
      {"never greets", [&] { server.be(GameServer::Mood::Silent); }},
      {"answers pings, but not the login", [&] { server.answer<CP_Login>(SP_Ping{}); }}};
  for (const auto& [what, hang] : cases) {
    hang();
    NetworkMain::Connect();
    ASSERT_TRUE(until([] { return NetworkMain::network_manager().is_connected(); }));
    losePatience();
    EXPECT_TRUE(until([] { return login::shown(login::Part::ConnectionLost); })) << what;
    EXPECT_EQ(losses(), 1) << what;
    login::hide(login::Part::ConnectionLost);
    Log::forget();
    server.be(GameServer::Mood::Open);
  }
}

TEST_F(Road, AServerThatHangsAtTheChoiceOfAChannelIsFoundOut) {
  NetworkMain::Connect();
  ASSERT_TRUE(hears("channel 12"));
  server.be(GameServer::Mood::Silent);
  NetworkProcess::SendSelectServer();
  losePatience();
  EXPECT_TRUE(until([] { return login::shown(login::Part::ConnectionLost); }));
}

TEST_F(Road, AForgedSessionIsRefused) {
  signIn();
  ASSERT_TRUE(hears("creation"));
  GameMain::CharJWT = "forged";
  NetworkMain::Connect();
  ASSERT_TRUE(until([] { return Log::has("SM_CHARTOKEN : 0"); }));
  frames(4);
  EXPECT_EQ(text("Text_Content"), tr("SYSTEM.SERVER.DISCONNECTED"));
}

// What was said of the last connection must not silence the loss of the next.
TEST_F(Road, AServerThatIsGoneAfterALogoutIsTold) {
  signIn();
  ASSERT_TRUE(hears("creation"));
  flow::disconnect();
  ASSERT_TRUE(until([] { return losses() == 1; }));
  EXPECT_FALSE(login::shown(login::Part::ConnectionLost));
  NetworkMain::network_manager().SERVER_PORT = 1;
  NetworkMain::Connect();
  EXPECT_TRUE(until([] { return login::shown(login::Part::ConnectionLost); }));
}

TEST_F(Road, ASilentServerHoldsTheScreenOnlySoLong) {
  signIn();
  ASSERT_TRUE(hears("creation"));
  server.be(GameServer::Mood::Silent);
  NetworkProcess::SendCharacterCreateCheck();
  advance(14);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  advance(8);
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Road, WhatNoFeatureAnswersGetsAnEmptyAnswer) {
  signIn();
  ASSERT_TRUE(hears("creation"));
  request(UILock::Station, CP_STATION_LIST{});
  EXPECT_TRUE(until([] { return !PlayerControl::IsUILocked(); }));
  EXPECT_TRUE(Log::has("SM_STATION_LIST"));
  EXPECT_TRUE(NetworkMain::network_manager().is_connected());
}

TEST_F(Road, AFullServerSaysSo) {
  server.be(GameServer::Mood::Full);
  signIn();
  EXPECT_TRUE(hears("failed 5"));
  EXPECT_EQ(question(), tr("SYSTEM.SERVER.ERROR.MSG.2"));
}
