#include "sandbox/walk/OneClock.h"

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/MainThread.h"
#include "engine/services/Background.h"
#include "engine/services/Http.h"
#include "net/NetworkMain.h"
#include "net/packets/Session.h"
#include "net/socket/UnderWay.h"

namespace {
constexpr uint32_t fromTheFuture = 1'000'000;  // ms: so this clock's signs of life are told from the game's own
}

OneClock::OneClock(GameServer& server) : server_(server) {
  Clock::useVirtual(std::chrono::system_clock::now());
  server.advance(0);
  auto& onPing = NetworkMain::network_manager().on_ping;
  onPing = [this, usual = onPing](double milliseconds) {
    if (milliseconds < 1e9) return usual(milliseconds);
    heard_ |= uint32_t(milliseconds) == -fromTheFuture;  // older ones come late
  };
}

void OneClock::frame(double seconds) {
  Engine::frame(seconds);
  Background::finish();
  Http::finish();
  passServersTime(seconds);
}

void OneClock::settle() {
  CNetworkManager& line = NetworkMain::network_manager();
  while (SocketLib::anyUnderWay()) MainThread::wait(1);
  const CP_Ping ping{._Tick = Clock::tick() + fromTheFuture};
  const bool isConnected = line.is_connected();
  if (isConnected) server_.hearUpTo(ping._Tick), line.send(ping, sizeof ping);
  while (server_.isHeardAtPings() && !(isConnected && server_.hasAdvanced())) std::this_thread::yield();
}

void OneClock::breakLine() {
  settle();
  CNetworkManager& line = NetworkMain::network_manager();
  for (server_.cut(); line.is_connected(); line.frame()) MainThread::wait(1);
}

void OneClock::passServersTime(double seconds) {
  CNetworkManager& line = NetworkMain::network_manager();
  const auto goOn = [&] {
    MainThread::run();
    line.frame();
  };
  while (SocketLib::anyUnderWay()) MainThread::wait(1);
  if (!line.is_connected()) {
    while (server_.isHeardAtPings()) std::this_thread::yield();  // it is about to notice that the player has gone
    server_.advance(seconds);
    return goOn();
  }
  heard_ = false;
  const CP_Ping ping{._Tick = Clock::tick() + fromTheFuture};
  server_.advanceAt(ping._Tick, seconds);
  line.send(ping, sizeof ping);
  while (line.is_connected() && !(hears ? heard_ : server_.hasAdvanced())) {
    if (hears) MainThread::wait(5);
    goOn();
  }
  server_.advance(0);  // a line that broke took the sign of life with it
}
