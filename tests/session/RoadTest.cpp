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

TEST_F(Road, ALineThatBreaksOnTheWayIsTold) {
  server.cutAt<CP_ChannelSelect>();
  signIn();
  EXPECT_TRUE(until([] { return login::shown(login::Part::ConnectionLost); }));
}

TEST_F(Road, ASilentServerHoldsTheScreenOnlySoLong) {
  signIn();
  ASSERT_TRUE(hears("creation"));
  server.be(GameServer::Mood::Silent);
  NetworkProcess::SendCharacterCreateCheck();
  advance(14);
  EXPECT_TRUE(UIManager::IsUILocked());
  advance(8);
  EXPECT_FALSE(UIManager::IsUILocked());
}

TEST_F(Road, WhatNoFeatureAnswersGetsAnEmptyAnswer) {
  signIn();
  ASSERT_TRUE(hears("creation"));
  request(UILock::Station, CP_STATION_LIST{});
  EXPECT_TRUE(until([] { return !UIManager::IsUILocked(); }));
  EXPECT_TRUE(Log::has("SM_STATION_LIST"));
  EXPECT_TRUE(NetworkMain::network_manager().is_connected());
}

TEST_F(Road, AFullServerSaysSo) {
  server.be(GameServer::Mood::Full);
  signIn();
  EXPECT_TRUE(hears("failed 5"));
  EXPECT_EQ(question(), tr("SYSTEM.SERVER.ERROR.MSG.2"));
}
