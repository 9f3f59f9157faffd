#include "net/NetworkMain.h"

#include "core/AppHooks.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "net/ConnectionScreen.h"
#include "net/Handler.h"
#include "net/LocalTime.h"

using net::ConnectionScreen;

State<Loss> NetworkMain::loss = freshPerRun;
State<bool> NetworkMain::inQueue = freshPerRun;
State<ProcessOrder> NetworkMain::currentOrder = starts(ProcessOrder::connecting, Life::Run);
std::array<int32_t, 3> NetworkMain::initialKey{};

namespace {
State<int> iLimitCnt = freshPerRun;  // attempts since the session was lost
State<double> patientUntil = freshPerRun;
constexpr int MAX_ATTEMPTS = 100;
constexpr double patience = 5;  // seconds for one attempt; the network may be back by then, and the attempt not know it

State<uint64_t> heard = freshPerRun;  // messages
State<float> silence = freshPerRun;   // seconds since the last of them
constexpr float longestSilence = 30;  // a living one answers each ping

ConnectionScreen nothingShown;
ConnectionScreen* screen = &nothingShown;

net::Tap& sendingTap() {
  static auto* tap = new net::Tap;
  return *tap;
}

void New_DisConnect_ConfirmRecive(bool confirmed) {
  Log::log("SelectChar_ConfirmRecive : {}", confirmed ? "True" : "False");
  iLimitCnt = 0;
  app::ForceQuit();
}

class Host : public Component {
 public:
  void onEnabled() override {
    listener_ = Log::listen([](const Log::Line& line) {
      if (line.type != LogType::Error) NetworkMain::ServerLog(line.text, line.stack, line.type);
    });
  }
  void onDisabled() override { Log::stopListening(listener_); }

 private:
  int listener_ = 0;
};

// A line can stand and carry nothing.
void hearServer() {
  CNetworkManager& server = NetworkMain::network_manager();
  server.frame();
  const bool mute = server.is_connected() && server.heard() == heard && !NetworkMain::inQueue;
  heard = server.heard();
  silence = mute ? silence + Clock::realFrameTime() : 0;
  if (silence > longestSilence) server.disconnect();
}

RoutineHandle m_corReconnect;
Routine reconnect() {
  if (iLimitCnt > MAX_ATTEMPTS) co_return;
  screen->showReconnecting(true);
  co_await seconds(1);
  while (NetworkMain::loss == Loss::BeingMended) {
    const bool connected = NetworkMain::network_manager().is_connected();
    if (!connected || !NetworkMain::inQueue) ++iLimitCnt;
    if (iLimitCnt > MAX_ATTEMPTS) {
      screen->showReconnecting(false);
      screen->showInterface();
      screen->tellOfConnection("SYSTEM.SERVER.DISONNECTED", New_DisConnect_ConfirmRecive);
      co_return;
    }
    if (!connected && Clock::gameTime() >= patientUntil) {
      Log::log("재연결 횟수{} 현시간{}", iLimitCnt, localTime());
      NetworkMain::Connect();
    }
    co_await seconds(1);
  }
  iLimitCnt = 0;
  screen->showReconnecting(false);
}

void New_ReConnect_ConfirmRecevie(bool) {
  if (NetworkMain::loss == Loss::Accident && !NetworkMain::network_manager().is_connected()) NetworkMain::Reconnect();
}
}  // namespace

Ref<Component> NetworkMain::instance;

void NetworkMain::create() {
  SceneObject& object = SceneObject::create("NetworkMain");
  Scenes::keep(object);
  instance = object.add<Host>();
  SetNetKey(initialKey);
  Engine::beforeComponents(hearServer);
  Engine::onQuit([] { network_manager().disconnect(); });
}

CNetworkManager& NetworkMain::network_manager() {
  static CNetworkManager& one = []() -> CNetworkManager& {
    auto* manager = new CNetworkManager;  // the sockets' thread uses it until the program is gone
    manager->on_connected = on_connected;
    manager->on_disconnected = on_disconnected;
    manager->on_recv = on_recv;
    manager->on_ping = [](double milliseconds) { screen->roundTrip(milliseconds); };
    // A long load must not look like a lost client.
    SocketLib::repeat(250, [manager] {
      if (!Clock::isVirtual()) manager->sendPing();
    });
    return *manager;
  }();
  return one;
}

ConnectionScreen& ConnectionScreen::shown() { return *screen; }
void ConnectionScreen::show(ConnectionScreen& other) { screen = &other; }

void net::tapSending(Tap tap) { sendingTap() = std::move(tap); }

void NetworkMain::send(const SIOCPPacket& packet, size_t size) {
  net::noteRequest(packet.m_Header.wID[0]);
  if (sendingTap() && sendingTap()(packet, size)) return;
  network_manager().send(packet, size);
}

bool NetworkMain::canSend() { return sendingTap() || network_manager().is_connected(); }

bool NetworkMain::SetNetKey(std::span<const int32_t> netKey) { return network_manager().setCryptKey(true, netKey); }

void NetworkMain::Connect() {
  if (loss != Loss::BeingMended) loss = Loss::Accident;  // whatever became of the last one
  screen->connecting();
  patientUntil = Clock::gameTime() + patience;
  network_manager().connect();
  Log::log("Connect 1 ");
}

void NetworkMain::disconnected(Loss why) {
  loss = why;
  network_manager().disconnect();
}

void NetworkMain::on_connected() {
  Log::log("on_connected");
  app::SetLog("NetworkMain/on_connected");
  inQueue = false;
  screen->connected();
}

void NetworkMain::on_disconnected() {
  Log::log("on_disconnected");
  screen->lockControl();
  screen->showInterface();
  if (loss == Loss::OfflinePlay) screen->tell("SYSTEM.START.OFFLINEMODE.STATE", New_DisConnect_ConfirmRecive);
  if (loss == Loss::Accident || loss == Loss::BeingMended) {
    patientUntil = 0;
    screen->hideLoading();
    if (loss == Loss::Accident) {
      screen->showReconnecting(false);  // the last search may have ended just now
      screen->tellOfConnection("UI.Notification.Explain.2", New_ReConnect_ConfirmRecevie);
    }
    screen->showLostOnLoginScreen();
  }
  net::releaseLocks();
}

void NetworkMain::Reconnect() {
  loss = Loss::BeingMended;
  m_corReconnect.stop();
  m_corReconnect = instance->start(reconnect());
}
