#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <thread>

#include "Peer.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/MainThread.h"
#include "net/ConnectionScreen.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/Packets.h"
#include "ui/framework/Hooks.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
class Connection : public testing::Test, public net::ConnectionScreen {
 protected:
  Peer server;
  CNetworkManager& manager = NetworkMain::network_manager();
  std::vector<int> received;  // the positions of the moves that came in
  std::vector<std::string> told;
  std::function<void()> confirm;
  bool isIn = false, showsReconnecting = false;
  double ping = -1;
  int attempts = 0;

  Connection() {
    Log::echo(false);
    Log::forget();
    Clock::restart();
    Clock::useVirtual({});
    resetStates(Life::Run);
    Engine::start(nullptr);
    NetworkMain::create();
    NetworkMain::SetNetKey(Peer::key);
    net::ConnectionScreen::show(*this);
    manager.SERVER_IP = "127.0.0.1";
    manager.SERVER_PORT = server.port();
    manager.on_recv = [this](const SIOCPPacket& packet) {
      if (packet.m_Header.wID[0] == SP_Move::protocolId)
        received.push_back(int(static_cast<const SP_Move&>(packet)._poition));
      else if (packet.m_Header.wID[0] == SP_CharToken::protocolId)
        NetworkMain::loss = Loss::Accident;
    };
  }
  ~Connection() override {
    NetworkMain::disconnected(Loss::Parting);
    server.cut();
    until([&] { return !manager.is_connected(); });
    frames(3);
    static net::ConnectionScreen none;
    net::ConnectionScreen::show(none);
    Engine::stop();
    Clock::useReal();
  }

  void connecting() override {
    ++attempts;
    isIn = false;
  }
  void connected() override { isIn = true; }
  void roundTrip(double milliseconds) override { ping = milliseconds; }
  void showReconnecting(bool shown) override { showsReconnecting = shown; }
  void tell(std::string_view key, Answer answer) override { tellOfConnection(key, answer); }
  void tellOfConnection(std::string_view key, Answer answer) override {
    told.emplace_back(key);
    confirm = [answer] { answer(true); };
  }

  static void frames(int count, double seconds = 1 / 60.0) {
    while (count-- > 0) Engine::frame(seconds);
  }
  // Sockets live in real time, the game in its own.
  template <class Condition>
  static bool until(Condition condition) {
    for (int tries = 0; tries < 500; ++tries) {
      if (condition()) return true;
      MainThread::wait(10);
      frames(1, 0.001);
    }
    return false;
  }
  void enter() {
    NetworkMain::Connect();
    server.accept();
    ASSERT_TRUE(until([&] { return isIn; }));
  }
};

SP_Move move(int to) { return {.dwFieldUnique = 7, ._poition = uint32_t(to)}; }
}  // namespace

TEST_F(Connection, MessagesComeWholeHoweverTheNetworkCutsThem) {
  enter();
  Peer::Bytes merged;
  for (int i = 1; i <= 3; ++i)
    for (uint8_t byte : server.bytes(move(i))) merged.push_back(byte);
  server.send(merged);
  for (uint8_t byte : server.bytes(move(4))) {
    server.send(Peer::Bytes{byte});
    frames(1);
  }
  EXPECT_TRUE(until([&] { return received.size() == 4; }));
  EXPECT_THAT(received, ElementsAre(1, 2, 3, 4));
}

TEST_F(Connection, RequestsAreNumberedAndCarryTheirLength) {
  enter();
  NetworkMain::SendPacket(CP_Chat{.iType = 2, .Msg = "안녕"});
  NetworkMain::SendPacket(CP_Skill_Learn{.iSkillID = 5});
  const auto chat = server.receive<CP_Chat>();
  EXPECT_EQ(chat.Msg, "안녕");
  EXPECT_THAT(chat.m_Header.wID, ElementsAre(99, 128));
  EXPECT_EQ(chat.m_dwSeq, 0u);
  EXPECT_EQ(server.receive<CP_Skill_Learn>().m_dwSeq, 1u);
}

TEST_F(Connection, AFloodIsSpreadOverTheFramesAndTheLossIsToldOnce) {
  enter();
  for (int i = 0; i < 250; ++i) server.send(move(i));
  server.cut();
  while (!Log::has("transferred")) MainThread::wait(10);
  for (size_t arrived : {100, 200, 250}) {
    EXPECT_THAT(told, IsEmpty());
    frames(1);
    EXPECT_EQ(received.size(), arrived);
  }
  frames(5);
  EXPECT_THAT(told, ElementsAre("UI.Notification.Explain.2"));
}

TEST_F(Connection, AServerThatSendsMoreThanTheGameReadsHasToWait) {
  enter();
  constexpr int all = 1500;  // 34 MB
  int arrived = 0;
  manager.on_recv = [&](const SIOCPPacket&) { ++arrived; };
  std::atomic<int> sent = 0;
  std::thread flood([&, large = server.bytes(SP_MyCharacterInfo_New{})] {
    while (sent < all) server.send(large), ++sent;
  });
  for (int before = -1; before != sent;) {
    before = sent;
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
  }
  EXPECT_LT(sent, all);
  while (arrived < all && until([&, before = arrived] { return arrived > before; })) {
  }
  EXPECT_EQ(arrived, all);
  flood.join();
}

TEST_F(Connection, PingsGoOnWhileTheServerIsSilentAndMeasureItWhenItIsBack) {
  enter();
  frames(900, 0.01);
  const uint32_t first = server.receive<CP_Ping>()._Tick;
  EXPECT_NEAR(server.receive<CP_Ping>()._Tick - first, 3000, 20);
  EXPECT_TRUE(manager.is_connected());
  EXPECT_THAT(told, IsEmpty());
  server.send(SP_Ping{._Tick = Clock::tick() - 250});
  EXPECT_TRUE(until([&] { return ping >= 0; }));
  EXPECT_NEAR(ping, 250, 100);
  server.send(move(1));
  EXPECT_TRUE(until([&] { return received.size() == 1; }));
}

TEST_F(Connection, ABrokenStreamEndsTheConnectionWithAClearLine) {
  enter();
  server.send(move(1));
  server.send(Peer::Bytes(40, 0xEE));
  EXPECT_TRUE(until([&] { return !told.empty(); }));
  EXPECT_TRUE(Log::has("메시지 사이즈 0"));
  EXPECT_THAT(received, ElementsAre(1));
  EXPECT_TRUE(server.clientHasLeft());
  frames(5);
  EXPECT_EQ(told.size(), 1u);
}

TEST_F(Connection, APlayerWhoseNetworkFailsIsBackWhenTheServerIs) {
  enter();
  server.leave();
  server.cut();
  ASSERT_TRUE(until([&] { return !told.empty(); }));
  confirm();
  EXPECT_TRUE(showsReconnecting);
  for (int seconds = 0; seconds < 8; ++seconds) {
    frames(1, 1.0);
  }
  EXPECT_EQ(told.size(), 1u);  // failed attempts don't ask again

  server.comeBack();
  for (const int before = attempts; attempts == before && !manager.is_connected();) frames(1, 1.0);
  ASSERT_TRUE(until([&] { return manager.is_connected(); }));
  server.accept();
  frames(3, 1.0);
  EXPECT_TRUE(showsReconnecting);  // connected is not yet signed in
  NetworkMain::inQueue = true;
  frames(120, 1.0);
  EXPECT_EQ(told.size(), 1u);  // nobody is sent away from a queue
  server.send(SP_CharToken{.iResult = 1});
  ASSERT_TRUE(until([&] { return NetworkMain::loss == Loss::Accident; }));
  frames(2, 1.0);
  EXPECT_FALSE(showsReconnecting);

  server.cut();  // a second loss has all its attempts again
  ASSERT_TRUE(until([&] { return told.size() == 2; }));
  confirm();
  NetworkMain::loss = Loss::Accident;  // he is back, and out again before the search has noticed
  NetworkMain::on_disconnected();
  EXPECT_EQ(told.size(), 3u);
  EXPECT_FALSE(showsReconnecting) << "it would stand behind what he is told";
}

TEST_F(Connection, AfterAHundredAttemptsOnlyTheWayOutIsLeft) {
  enter();
  server.leave();
  server.cut();
  ASSERT_TRUE(until([&] { return !told.empty(); }));
  confirm();
  for (int seconds = 0; seconds < 102; ++seconds) frames(1, 1.0);
  EXPECT_THAT(told, ElementsAre("UI.Notification.Explain.2", "SYSTEM.SERVER.DISONNECTED"));
  EXPECT_FALSE(showsReconnecting);
  confirm();
  EXPECT_TRUE(Engine::quitting());
}

TEST_F(Connection, AWantedLossIsToldAsWhatItIs) {
  const std::pair<Loss, std::vector<std::string>> cases[] = {
      {Loss::Parting, {}}, {Loss::OfflinePlay, {"SYSTEM.START.OFFLINEMODE.STATE"}}};
  for (const auto& [why, words] : cases) {
    enter();
    told.clear();
    NetworkMain::disconnected(why);
    EXPECT_TRUE(until([&] { return !manager.is_connected(); }));
    frames(3);
    EXPECT_EQ(told, words);
    EXPECT_TRUE(server.clientHasLeft());
  }
}

TEST_F(Connection, WhyTheServerHangsUpIsKnownBeforeItDoesHoweverLateTheGameLooks) {
  manager.on_recv = [](const SIOCPPacket&) { NetworkMain::loss = Loss::Parting; };
  NetworkMain::Connect();
  server.accept();
  server.send(SP_CharToken{.iResult = 4});
  server.cut();
  while (!Log::has("transferred")) MainThread::wait(10);  // all three have happened, and the game knows of none
  ASSERT_TRUE(until([] { return Log::has("on_disconnected"); }));
  EXPECT_THAT(told, IsEmpty());
}

TEST_F(Connection, AServerThatTurnsThePlayerAwayAtOnceIsUnderstood) {
  manager.on_recv = [](const SIOCPPacket&) { NetworkMain::disconnected(Loss::OfflinePlay); };
  NetworkMain::Connect();
  server.accept();
  server.send(move(1));
  server.cut();
  while (!Log::has("transferred")) MainThread::wait(10);
  EXPECT_TRUE(until([&] { return !told.empty(); }));
  EXPECT_THAT(told, ElementsAre("SYSTEM.START.OFFLINEMODE.STATE"));
}

TEST_F(Connection, ANewConnectionEndsTheOldOneWithoutAWord) {
  enter();
  Peer second;
  manager.SERVER_PORT = second.port();
  NetworkMain::Connect();
  second.accept();
  EXPECT_TRUE(server.clientHasLeft());
  EXPECT_TRUE(until([&] { return manager.is_connected(); }));
  frames(5);
  EXPECT_THAT(told, IsEmpty());
  second.send(move(9));
  EXPECT_TRUE(until([&] { return received.size() == 1; }));
  second.cut();
  EXPECT_TRUE(until([&] { return told.size() == 1; }));
}

TEST_F(Connection, WhatAFullQueueDropsLeavesAGapInTheNumbers) {
  enter();
  uint32_t sent = 0;
  for (; !Log::has("send 큐 버퍼 넘음") && sent < 10000; ++sent)
    NetworkMain::SendPacket(CP_ShopSell{.iNpcIndex = int(sent)});
  ASSERT_LT(sent, 10000u);
  for (uint32_t i = 0; i + 1 < sent; ++i) ASSERT_EQ(server.receive<CP_ShopSell>().m_dwSeq, i);
  for (;; ++sent) {  // what has arrived may still take its room for a moment
    Log::forget();
    NetworkMain::SendPacket(CP_ShopSell{});
    if (!Log::has("send 큐 버퍼 넘음")) break;
  }
  EXPECT_EQ(server.receive<CP_ShopSell>().m_dwSeq, sent);
  EXPECT_TRUE(manager.is_connected());
}

TEST_F(Connection, NoServerMeansOneLoss) {
  for (const char* address : {"127.0.0.1", "not an address"}) {
    told.clear();
    server.leave();
    manager.SERVER_IP = address;
    NetworkMain::Connect();
    EXPECT_TRUE(until([&] { return !told.empty(); }));
    frames(5);
    EXPECT_EQ(told.size(), 1u);
    NetworkMain::SendPacket(CP_Item_Sort{});
    EXPECT_TRUE(Log::has("no connection to send message 68 on"));
  }
}

TEST_F(Connection, AServerThatOnlySeemsToBeThereIsFoundOut) {
  static std::vector<bool> lives;
  lives.clear();
  const auto ask = [] { connection::probe([](bool alive) { lives.push_back(alive); }); };
  enter();
  ask();
  server.send(move(1));
  ASSERT_TRUE(until([&] { return received.size() == 1; }));
  frames(6, 1.0);
  ask();
  frames(6, 1.0);
  EXPECT_THAT(lives, ElementsAre(true, false));
  connection::lost();
  EXPECT_TRUE(until([&] { return !told.empty(); }));
  EXPECT_THAT(told, ElementsAre("UI.Notification.Explain.2"));
}
