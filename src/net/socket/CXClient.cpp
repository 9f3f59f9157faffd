#include "net/socket/CXClient.h"

#include <netinet/tcp.h>

#include <asio.hpp>
#include <atomic>
#include <mutex>
#include <thread>

#include "engine/base/Clock.h"
#include "net/socket/CMessageResolver.h"
#include "net/socket/SendHistory.h"
#include "net/socket/UnderWay.h"

using namespace SocketLib;
using asio::ip::tcp;

namespace {
constexpr size_t SEND_QUEUE_BUFFER_LENGTH = 1048576;
std::atomic<int> underWay = 0;
constexpr int unansweredFor = 30000;  // ms; the system alone would take a quarter of an hour to notice a dead network

// Their thread ends with the program, before what it needs of the library is gone.
class Sockets {
 public:
  Sockets() {
    asio::error::get_misc_category();
    asio::error::get_system_category();
    thread_ = std::thread([this] {
      const auto forever = asio::make_work_guard(context);
      while (!ends_) guarded("the sockets", [this] { context.run(); });
    });
  }
  ~Sockets() {
    ends_ = true;
    context.stop();
    thread_.join();
  }
  asio::io_context& context = *new asio::io_context(1);  // connections may outlive all else

 private:
  std::atomic<bool> ends_ = false;
  std::thread thread_;
};
asio::io_context& sockets() {
  static Sockets all;
  return all.context;
}

class Connection : public CXClient, public std::enable_shared_from_this<Connection> {
 public:
  Connection(const Crypt& crypt, std::shared_ptr<IPeer> peer)
      : socket_(sockets()), crypt_(crypt), message_resolver_(crypt), peer_(std::move(peer)) {}

  void connect(const std::string& host, int port) {
    ++underWay;
    asio::post(sockets(), [self = shared_from_this(), host, port] {
      asio::error_code error;
      const auto address = asio::ip::make_address(host, error);
      if (error) return self->connected(error);
      self->socket_.async_connect({address, uint16_t(port)}, [self](auto error) { self->connected(error); });
    });
  }

  void send(const SIOCPPacket& packet, size_t size) override {
    std::lock_guard lock(cs_sending_queue_);
    const uint32_t number = m_dwSeq_++;  // a message that is dropped uses up its number
    if (size > MAX_PACKET_LENGTH) throw Failure(fmt::format("a message of {} bytes is too long to send", size));
    if (queued_.size() + writing_.size() + size > SEND_QUEUE_BUFFER_LENGTH) return Log::error("send 큐 버퍼 넘음");

    const auto* bytes = reinterpret_cast<const uint8_t*>(&packet);
    const size_t at = queued_.size();
    queued_.insert(queued_.end(), bytes, bytes + size);
    SIOCPPacket header = packet;
    header.m_Header.wID[1] = uint16_t(size);
    header.m_dwSeq = number;
    header.m_dwExtra = 0;
    std::memcpy(&queued_[at], &header, sizeof header);
    crypt_.encrypt(&queued_[at], size);
    history_.queued(size, Clock::tick());
    if (std::exchange(m_bSendding_, true)) return;
    asio::post(sockets(), [self = shared_from_this()] { self->start_send(); });
  }

  void disconnect() override {
    ++underWay;
    asio::post(sockets(), [self = shared_from_this()] {
      self->on_removed("closed");
      --underWay;
    });
  }

 private:
  void connected(asio::error_code error) {
    begin(error);
    --underWay;
  }
  void begin(asio::error_code error) {
    if (removed_) return;
    if (error) return on_removed(fmt::format("Failed to connect. {}", error.message()));
    socket_.set_option(tcp::no_delay(true), error);
#ifdef TCP_USER_TIMEOUT
    socket_.set_option(asio::detail::socket_option::integer<IPPROTO_TCP, TCP_USER_TIMEOUT>(unansweredFor), error);
#endif
    peer_->onconnected();
    receive();
  }

  void receive() {
    if (peer_->hasEnough()) {
      pause_.expires_after(std::chrono::milliseconds(10));
      return pause_.async_wait([self = shared_from_this()](auto) {
        if (!self->removed_) self->receive();
      });
    }
    const auto room = asio::buffer(received_) + size_t(m_receiveSize_);
    socket_.async_read_some(
        room, [self = shared_from_this()](auto error, size_t bytes) { self->process_receive(error, int(bytes)); });
  }

  void process_receive(asio::error_code error, int transferred) {
    if (removed_) return;
    if (error || transferred == 0)
      return on_removed(fmt::format("error {},  transferred {}", error.message(), transferred));
    CPacket messages;
    m_receiveSize_ = message_resolver_.on_receive(received_.data(), transferred, m_receiveSize_, messages);
    if (messages) peer_->on_message(std::move(messages));
    if (m_receiveSize_ == CMessageResolver::broken) return on_removed("메시지 사이즈 0");
    receive();
  }

  void start_send() {
    {
      std::lock_guard lock(cs_sending_queue_);
      writing_.swap(queued_);
      m_bSendding_ = !writing_.empty();
      if (!m_bSendding_) return;
    }
    asio::async_write(socket_, asio::buffer(writing_),
                      [self = shared_from_this()](auto error, size_t bytes) { self->process_send(error, bytes); });
  }

  void process_send(asio::error_code error, size_t bytes) {
    if (error) return;  // the reading side notices the loss
    {
      std::lock_guard lock(cs_sending_queue_);
      writing_.clear();
      if (!queued_.empty())
        Log::log(
            "Write Finish RemainSize-------------------------------[{}] packetSize[{}"
            "]------------------------------------------------------",
            queued_.size(), bytes);
      history_.written(bytes, Clock::tick());
    }
    start_send();
  }

  void on_removed(const std::string& reason) {
    if (std::exchange(removed_, true)) return;
    asio::error_code ignored;
    socket_.shutdown(tcp::socket::shutdown_send, ignored);
    socket_.close(ignored);
    Log::log("{}", reason);
    peer_->ondisconnected();
  }

  // Only the sockets' thread touches these.
  tcp::socket socket_;
  asio::steady_timer pause_{sockets()};
  std::array<uint8_t, MAX_PACKET_LENGTH> received_;
  int m_receiveSize_ = 0;  // of a message that is not complete
  bool removed_ = false;

  const Crypt crypt_;
  const CMessageResolver message_resolver_;
  const std::shared_ptr<IPeer> peer_;

  std::mutex cs_sending_queue_;  // guards what follows; the system reads `writing_` without it
  std::vector<uint8_t> queued_, writing_;
  bool m_bSendding_ = false;
  uint32_t m_dwSeq_ = 0;
  SendHistory history_;
};
}  // namespace

std::shared_ptr<CXClient> CXClient::connect(const std::string& host, int port, const Crypt& crypt,
                                            std::shared_ptr<IPeer> peer) {
  auto connection = std::make_shared<Connection>(crypt, std::move(peer));
  connection->connect(host, port);
  return connection;
}

bool SocketLib::anyUnderWay() { return underWay > 0; }

void SocketLib::repeat(int milliseconds, std::function<void()> call) {
  struct Repeat {
    asio::steady_timer timer;
    int milliseconds;
    std::function<void()> call;
    static void next(std::shared_ptr<Repeat> self) {
      self->timer.expires_after(std::chrono::milliseconds(self->milliseconds));
      self->timer.async_wait([self](auto) {
        guarded("a repeated call", self->call);
        next(self);
      });
    }
  };
  Repeat::next(std::make_shared<Repeat>(Repeat{asio::steady_timer(sockets()), milliseconds, std::move(call)}));
}
