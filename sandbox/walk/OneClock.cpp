#include "sandbox/walk/OneClock.h"

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/MainThread.h"
#include "engine/services/Background.h"
#include "engine/services/Http.h"
#include "net/NetworkMain.h"
#include "net/packets/Session.h"

OneClock::OneClock(GameServer& server) : server_(server) {
  Clock::useVirtual(std::chrono::system_clock::now());
  server.advance(0);
  auto& onPing = NetworkMain::network_manager().on_ping;
  onPing = [this, usual = onPing](double milliseconds) {
    if (milliseconds < 0 || milliseconds > 1e9)
      heard_ = true;
    else
      usual(milliseconds);
  };
}

void OneClock::frame(double seconds) {
  Engine::frame(seconds);
  server_.advance(seconds);
  Background::finish();
  Http::finish();
  hearServer();
}

// The answer to a ping comes behind all that was said before. This one is from the future: so it is told from others.
void OneClock::hearServer() {
  CNetworkManager& line = NetworkMain::network_manager();
  const auto goOn = [&] {
    MainThread::wait(5);
    MainThread::run();
    line.frame();
  };
  if (!hears || !line.is_connected()) return goOn();  // it may just be coming about
  heard_ = false;
  const CP_Ping ping{._Tick = Clock::tick() + 1};
  line.send(ping, sizeof ping);
  while (!heard_ && line.is_connected()) goOn();
}
