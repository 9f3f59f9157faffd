#include "net/CFreeNetQuellixService.h"

#include <mutex>

#include "engine/base/MainThread.h"

using namespace FreeNetQuellix;
using SocketLib::CPacket;
using SocketLib::CXClient;

namespace {
constexpr int messagesEachFrame = 100;  // a burst must not hold up the picture
}

struct CFreeNetQuellixService::Inbox {
  struct Event {
    NETWORK_EVENT what;
    int connection;
  };
  mutable std::mutex mutex;
  std::deque<CPacket> messages;
  std::deque<Event> events;
  std::shared_ptr<CXClient> client;
  int connection = 0;  // the number of the latest; what is heard of older ones is no news
  bool connected = false;
};

class CFreeNetQuellixService::CRemoteServerPeer : public SocketLib::IPeer {
 public:
  CRemoteServerPeer(std::shared_ptr<Inbox> inbox, int connection) : inbox_(std::move(inbox)), connection_(connection) {}

  void onconnected() override {
    put([&] {
      inbox_->connected = inbox_->connected || connection_ == inbox_->connection;
      inbox_->events.push_back({NETWORK_EVENT::connected, connection_});
    });
  }
  void on_message(CPacket messages) override {
    put([&] {
      auto& waiting = inbox_->messages;  // many small reads during a long load must not take a buffer each
      if (waiting.empty() || !waiting.back().append(messages)) waiting.push_back(std::move(messages));
    });
  }
  void ondisconnected() override {
    put([&] { inbox_->events.push_back({NETWORK_EVENT::disconnected, connection_}); });
  }

 private:
  template <class Change>
  void put(Change change) {
    {
      std::lock_guard lock(inbox_->mutex);
      change();
    }
    MainThread::post([] {});  // wakes whoever waits for news
  }
  const std::shared_ptr<Inbox> inbox_;
  const int connection_;
};

CFreeNetQuellixService::CFreeNetQuellixService() : inbox_(std::make_shared<Inbox>()) {
  SocketLib::CPacketBufferManager::initialize(10);
}

bool CFreeNetQuellixService::setCryptKey(bool bUse, std::span<const int32_t> key) {
  return mCrypt_.setCryptKey(bUse, key);
}

void CFreeNetQuellixService::connect(const std::string& host, int port) {
  std::lock_guard lock(inbox_->mutex);
  if (inbox_->client) inbox_->client->disconnect();
  inbox_->connected = false;
  const auto peer = std::make_shared<CRemoteServerPeer>(inbox_, ++inbox_->connection);
  inbox_->client = CXClient::connect(host, port, mCrypt_, peer);
}

void CFreeNetQuellixService::disconnect() {
  std::lock_guard lock(inbox_->mutex);
  if (inbox_->client) inbox_->client->disconnect();
}

bool CFreeNetQuellixService::is_connected() const {
  std::lock_guard lock(inbox_->mutex);
  return inbox_->connected;
}

void CFreeNetQuellixService::send(const SIOCPPacket& packet, size_t size) {
  std::shared_ptr<CXClient> client;
  {
    std::lock_guard lock(inbox_->mutex);
    if (inbox_->connected) client = inbox_->client;
  }
  if (!client) return Log::error("no connection to send message {} on", packet.m_Header.wID[0]);
  guarded("sending a message", [&] { client->send(packet, size); });
}

void CFreeNetQuellixService::deliver() {
  for (int count = 0; count < messagesEachFrame;) {
    if (const SIOCPPacket* packet = open_.next()) {
      ++count;
      guarded("a received message", [&] { appcallback_on_message(*packet); });
      continue;
    }
    std::lock_guard lock(inbox_->mutex);
    if (inbox_->messages.empty()) break;
    open_ = std::move(inbox_->messages.front());
    inbox_->messages.pop_front();
  }

  NETWORK_EVENT event;
  {
    std::lock_guard lock(inbox_->mutex);
    auto& events = inbox_->events;
    while (!events.empty() && events.front().connection != inbox_->connection) events.pop_front();
    if (events.empty()) return;
    event = events.front().what;
    events.pop_front();
    if (event == NETWORK_EVENT::disconnected) {
      inbox_->connected = false;
      inbox_->client.reset();
    }
  }
  guarded("a change of the connection", [&] { appcallback_on_status_changed(event); });
}
