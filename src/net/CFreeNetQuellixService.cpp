#include "net/CFreeNetQuellixService.h"

#include <mutex>

#include "engine/base/MainThread.h"
#include "net/LocalTime.h"
#include "net/MessageTable.h"

using namespace FreeNetQuellix;
using SocketLib::CPacket;
using SocketLib::CXClient;

namespace {
constexpr int messagesEachFrame = 100;  // a burst must not hold up the picture
constexpr size_t mostWaiting = 200;     // buffers, some 10 MB
}  // namespace

struct FreeNetQuellix::CFreeNetEventManager {
  struct Event {
    NETWORK_EVENT what;
    int connection;
  };
  using News = std::variant<CPacket, Event>;

  std::optional<News> next() {
    std::lock_guard lock(cs_event);
    while (!network_events.empty()) {
      News first = std::move(network_events.front());
      network_events.pop_front();
      const Event* const event = std::get_if<Event>(&first);
      if (event && !isNews(*event)) continue;
      if (event && event->what == NETWORK_EVENT::disconnected) {
        connected = false;
        client.reset();
      }
      return first;
    }
    return {};
  }
  bool isNews(const Event& event) const {
    return event.connection == connection && !(leaving && event.what == NETWORK_EVENT::connected);
  }

  mutable std::mutex cs_event;
  // One queue, in the order in which it happened: why the server hangs up is known before it does.
  std::deque<News> network_events;
  std::shared_ptr<CXClient> client;
  int connection = 0;  // the number of the latest; what is heard of older ones is no news
  bool connected = false;
  bool leaving = false;  // the game has closed it: that it came about is no news any more
};

class CFreeNetQuellixService::CRemoteServerPeer : public SocketLib::IPeer {
 public:
  CRemoteServerPeer(std::shared_ptr<CFreeNetEventManager> events, int connection)
      : event_manager_(std::move(events)), connection_(connection) {}

  void onconnected() override {
    put([&] {
      event_manager_->connected = event_manager_->connected || connection_ == event_manager_->connection;
      event_manager_->network_events.push_back(Event{NETWORK_EVENT::connected, connection_});
    });
  }
  void on_message(CPacket messages) override {
    put([&] {
      // Many small reads during a long load must not take a buffer each.
      auto& waiting = event_manager_->network_events;
      CPacket* const last = waiting.empty() ? nullptr : std::get_if<CPacket>(&waiting.back());
      if (!last || !last->append(messages)) waiting.push_back(std::move(messages));
    });
  }
  bool hasEnough() const override {
    std::lock_guard lock(event_manager_->cs_event);
    return event_manager_->network_events.size() >= mostWaiting;
  }
  void ondisconnected() override {
    put([&] { event_manager_->network_events.push_back(Event{NETWORK_EVENT::disconnected, connection_}); });
  }

 private:
  using Event = CFreeNetEventManager::Event;

  template <class Change>
  void put(Change change) {
    {
      std::lock_guard lock(event_manager_->cs_event);
      change();
    }
    MainThread::post([] {});  // wakes whoever waits for news
  }
  const std::shared_ptr<CFreeNetEventManager> event_manager_;
  const int connection_;
};

CFreeNetQuellixService::CFreeNetQuellixService() : event_manager_(std::make_shared<CFreeNetEventManager>()) {
  SocketLib::CPacketBufferManager::initialize(10);
  PacketInfo::list();
}

bool CFreeNetQuellixService::setCryptKey(bool bUse, std::span<const int32_t> key) {
  return mCrypt_.setCryptKey(bUse, key);
}

void CFreeNetQuellixService::connect(const std::string& host, int port) {
  Log::log("request connect 현시간{} ====================================================", localTime());
  Log::log("Connect 3 ");
  std::lock_guard lock(event_manager_->cs_event);
  if (event_manager_->client) event_manager_->client->disconnect();
  event_manager_->connected = event_manager_->leaving = false;
  const auto peer = std::make_shared<CRemoteServerPeer>(event_manager_, ++event_manager_->connection);
  event_manager_->client = CXClient::connect(host, port, mCrypt_, peer);
}

void CFreeNetQuellixService::disconnect() {
  std::lock_guard lock(event_manager_->cs_event);
  event_manager_->leaving = true;
  if (event_manager_->client) event_manager_->client->disconnect();
}

bool CFreeNetQuellixService::is_connected() const {
  std::lock_guard lock(event_manager_->cs_event);
  return event_manager_->connected;
}

void CFreeNetQuellixService::send(const SIOCPPacket& packet, size_t size) {
  std::shared_ptr<CXClient> client;
  {
    std::lock_guard lock(event_manager_->cs_event);
    if (event_manager_->connected) client = event_manager_->client;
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
    auto news = event_manager_->next();
    if (!news) return;
    if (CPacket* const messages = std::get_if<CPacket>(&*news)) {
      open_ = std::move(*messages);
      continue;
    }
    const auto event = std::get<CFreeNetEventManager::Event>(*news);
    guarded("a change of the connection", [&] { appcallback_on_status_changed(event.what); });
    return;  // one a frame: each finds what the game made of the one before
  }
}
