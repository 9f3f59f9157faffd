#include "sandbox/game/GameServer.h"

#include <asio.hpp>
#include <thread>

#include "net/MessageTable.h"
#include "net/packets/Session.h"
#include "net/socket/Crypt.h"
#include "sandbox/game/Player.h"

using asio::ip::tcp;

using sandbox::OnRequest;
using sandbox::Player;

struct GameServer::Impl {
  class Connection;

  World world;  // outlives the lines
  asio::io_context context{1};
  tcp::acceptor acceptor{context};
  SocketLib::Crypt crypt;
  std::set<std::shared_ptr<Connection>> connections;
  Mood mood = Mood::Open;
  std::map<uint16_t, std::deque<std::string>> instead;
  std::vector<uint16_t> requests;
  Watcher watcher = [](auto&&...) {};
  double lag = 0;
  bool ignores = false;
  std::thread thread;
  asio::steady_timer clock{context};
  bool driven = false;  // time passes when a test says so
  struct {
    uint32_t ping = 0;
    std::optional<double> seconds;
    bool awaited = false;
  } next;

  void advance() {
    if (std::exchange(next.awaited, false) && next.seconds) world.time.advance(*next.seconds);
  }

  void accept();
  void tick();
};

class GameServer::Impl::Connection : public Player, public std::enable_shared_from_this<Connection> {
 public:
  Connection(Impl& server, tcp::socket socket) : server_(server), socket_(std::move(socket)) {
    world = &server.world;
    world->players.push_back(this);
    asio::error_code ignored;
    socket_.set_option(tcp::no_delay(true), ignored);
  }

  ~Connection() override { std::erase(world->players, this); }

  void begin() {
    if (server_.mood != Mood::Silent) send(greeting());
    read();
  }

  void write(const SIOCPPacket& packet, size_t size) override {
    if (heardAtPings_ && (server_.lag > 0 || !late_.empty()))
      return late_.push_back({world->time.now() + server_.lag, enciphered(packet, size)});
    waiting_ += enciphered(packet, size);
    if (!heardAtPings_) flush();
  }

  void leave() override {
    leaveWorld();
    if (heardAtPings_) flush();  // last words
    asio::error_code ignored;
    socket_.close(ignored);
    server_.connections.erase(shared_from_this());
  }

  void flush() {
    due_ = waiting_.size();
    writeDue();
  }
  bool isHeardAtPings() const { return heardAtPings_; }

 private:
  struct Greeting : Packet<PROTOCOL::SM_CONNECTED> {};
  static Greeting greeting() { return {}; }

  std::string enciphered(const SIOCPPacket& packet, size_t size) const {
    std::string bytes(reinterpret_cast<const char*>(&packet), size);
    const auto length = uint16_t(size);
    std::memcpy(bytes.data() + 2, &length, sizeof length);
    server_.crypt.encrypt(reinterpret_cast<uint8_t*>(bytes.data()), size);
    return bytes;
  }

  void writeDue() {
    if (due_ == 0 || !writing_.empty() || server_.mood == Mood::Late) return;
    writing_ = waiting_.substr(0, due_);
    waiting_.erase(0, std::exchange(due_, 0));
    asio::async_write(socket_, asio::buffer(writing_), [self = shared_from_this()](auto error, size_t) {
      self->writing_.clear();
      error ? self->leave() : self->writeDue();
    });
  }

  void read() {
    socket_.async_read_some(asio::buffer(chunk_), [self = shared_from_this()](auto error, size_t bytes) {
      if (error) return self->leave();
      self->unread_.append(self->chunk_.data(), bytes);
      self->takeWholeRequests();
      if (self->socket_.is_open()) self->read();
    });
  }

  // The client's own header says how long a request is. Each is enciphered by itself.
  void takeWholeRequests() {
    while (socket_.is_open() && unread_.size() >= sizeof(SIOCPPacket)) {
      uint16_t head[2];
      std::memcpy(head, unread_.data(), sizeof head);
      server_.crypt.decrypt(reinterpret_cast<uint8_t*>(head), sizeof head);
      const size_t size = head[1];
      if (size < sizeof(SIOCPPacket)) return leave();
      if (unread_.size() < size) return;
      std::vector<uint64_t> request(size / 8 + 1);
      std::memcpy(request.data(), unread_.data(), size);
      unread_.erase(0, size);
      server_.crypt.decrypt(reinterpret_cast<uint8_t*>(request.data()), size);
      const auto& whole = *reinterpret_cast<const SIOCPPacket*>(request.data());
      server_.watcher(*this, whole, size, false);
      guarded("answering a request", [&] { take(whole, size); });
      server_.watcher(*this, whole, size, true);
    }
  }

  bool passesTime(const CP_Ping& ping) {
    if (!server_.next.awaited || ping._Tick != server_.next.ping) return false;
    heardAtPings_ = true;
    server_.advance();
    if (!server_.next.seconds) return true;
    for (; !late_.empty() && late_.front().first <= world->time.now(); late_.pop_front())
      waiting_ += late_.front().second;
    const SP_Ping pong{._Tick = ping._Tick};
    if (server_.mood != Mood::Silent) waiting_ += enciphered(pong, sizeof pong);
    flush();
    return true;
  }

  void take(const SIOCPPacket& request, size_t size) {
    const uint16_t id = request.m_Header.wID[0];
    mood = server_.mood;
    if (id != PROTOCOL::CM_PING) server_.requests.push_back(id);
    if (id == PROTOCOL::CM_PING && passesTime(static_cast<const CP_Ping&>(request))) return;
    if (auto& prepared = server_.instead[id]; !prepared.empty()) {
      const std::string reply = std::move(prepared.front());
      prepared.pop_front();
      if (reply.empty()) return leave();
      std::vector<uint64_t> aligned(reply.size() / 8 + 1);
      std::memcpy(aligned.data(), reply.data(), reply.size());
      return write(*reinterpret_cast<const SIOCPPacket*>(aligned.data()), reply.size());
    }
    if (mood == Mood::Silent || (server_.ignores && id != PROTOCOL::CM_PING)) return;
    if (const OnRequest::Known* answer = OnRequest::find(id)) {
      if (size != answer->size) throw Failure(fmt::format("request {} has {} bytes, not {}", id, size, answer->size));
      return answer->answer(*this, request);
    }
    const net::Message next = id + 1 < net::messageIds ? net::messages[id + 1] : net::Message{};
    if (next.kind <= net::Message::Framed) return;
    std::vector<uint64_t> nothing(next.size / 8u + 1);
    auto& reply = *new (nothing.data()) SIOCPPacket;
    reply.m_Header.wID[0] = uint16_t(id + 1);
    write(reply, next.size);
  }

  Impl& server_;
  tcp::socket socket_;
  std::array<char, 4096> chunk_;
  std::string unread_, waiting_, writing_;
  size_t due_ = 0;                                   // of what waits, may be said now
  std::deque<std::pair<double, std::string>> late_;  // and when they may be said
  bool heardAtPings_ = false;
};

void GameServer::Impl::accept() {
  acceptor.async_accept([this](auto error, tcp::socket socket) {
    if (error) return;
    const auto connection = std::make_shared<Connection>(*this, std::move(socket));
    connections.insert(connection);
    connection->begin();
    accept();
  });
}

void GameServer::Impl::tick() {
  constexpr auto often = std::chrono::milliseconds(50);
  clock.expires_after(often);
  clock.async_wait([this, before = std::chrono::steady_clock::now()](auto error) {
    if (error || driven) return;
    world.time.advance(std::chrono::duration<double>(std::chrono::steady_clock::now() - before).count());
    tick();
  });
}

GameServer::GameServer(int port, const std::array<int32_t, 3>& key) : impl_(std::make_unique<Impl>()) {
  impl_->crypt.setCryptKey(true, key);
  impl_->world.channels = {{11, "조선", "한양1", 0x10}, {12, "조선", "개성1", 0x41}};  // recommended; new and busy
  const tcp::endpoint here(asio::ip::address_v4::loopback(), uint16_t(port));
  impl_->acceptor.open(here.protocol());
  impl_->acceptor.set_option(tcp::acceptor::reuse_address(true));
  impl_->acceptor.bind(here);
  impl_->acceptor.listen();
  impl_->accept();
  impl_->tick();
  impl_->thread = std::thread([this] { impl_->context.run(); });
}

GameServer::~GameServer() {
  run([this] {
    impl_->acceptor.close();
    impl_->driven = true;
    impl_->clock.cancel();
    for (const auto& connection : std::exchange(impl_->connections, {})) connection->leave();
  });
  impl_->thread.join();
}

int GameServer::port() const { return impl_->acceptor.local_endpoint().port(); }
GameServer::World& GameServer::world() { return impl_->world; }

void GameServer::run(const std::function<void()>& call) {
  std::promise<void> done;
  asio::post(impl_->context, [&] {
    call();
    done.set_value();
  });
  done.get_future().wait();
}

void GameServer::be(Mood mood) {
  run([&] {
    impl_->mood = mood;
    for (const auto& connection : impl_->connections)
      if (!connection->isHeardAtPings()) connection->flush();
  });
}
void GameServer::lag(double seconds) {
  run([&] { impl_->lag = seconds; });
}
void GameServer::ignore(bool all) {
  run([&] { impl_->ignores = all; });
}
void GameServer::watch(Watcher watcher) {
  run([&] { impl_->watcher = std::move(watcher); });
}
void GameServer::cut() {
  run([&] {
    for (const auto& connection : std::exchange(impl_->connections, {})) connection->leave();
  });
}
void GameServer::instead(uint16_t request, std::string reply) {
  run([&] { impl_->instead[request].push_back(std::move(reply)); });
}
void GameServer::answerAsUsual() {
  run([&] { impl_->instead.clear(); });
}
void GameServer::broadcast(const SIOCPPacket& packet, size_t size) {
  run([&] {
    for (const auto& connection : impl_->connections) connection->write(packet, size);
  });
}
void GameServer::advance(double seconds) {
  run([&] {
    impl_->driven = true;
    impl_->advance();
    impl_->world.time.advance(seconds);
  });
}
void GameServer::advanceAt(uint32_t ping, double seconds) {
  run([&] { impl_->next = {ping, seconds, true}; });
}
void GameServer::hearUpTo(uint32_t ping) {
  run([&] { impl_->next = {ping, {}, true}; });
}
bool GameServer::hasAdvanced() {
  bool has = false;
  run([&] { has = !impl_->next.awaited; });
  return has;
}
bool GameServer::isHeardAtPings() {
  bool is = false;
  run([&] { is = std::ranges::any_of(impl_->connections, &Impl::Connection::isHeardAtPings); });
  return is;
}
std::vector<uint16_t> GameServer::requests() {
  std::vector<uint16_t> all;
  run([&] { all = impl_->requests; });
  return all;
}
