#pragma once
#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <stdexcept>
#include <vector>

#include "net/Packet.h"
#include "net/socket/Crypt.h"

// The other end of the wire: a game server of flesh and sockets, driven step by step by the test.
class Peer {
 public:
  using Bytes = std::vector<uint8_t>;
  static constexpr int32_t key[3] = {0x01234567, 0x0089ABCD, 0x00004321};

  Peer() {
    crypt_.setCryptKey(true, key);
    listen(0);
  }
  ~Peer() {
    cut();
    leave();
  }
  int port() const { return port_; }

  void leave() { close(listener_); }
  void comeBack() { listen(port_); }
  void accept() {  // the latest of those who called
    pollfd another{listener_, POLLIN, 0};
    do {
      cut();
      connection_ = ::accept(listener_, nullptr, nullptr);
      if (connection_ < 0) throw std::runtime_error("nobody called");
    } while (poll(&another, 1, 0) > 0);
    wait(connection_);
    const int now = 1;
    setsockopt(connection_, IPPROTO_TCP, TCP_NODELAY, &now, sizeof now);
  }
  void cut() { close(connection_); }

  template <class P>
  Bytes bytes(const P& packet) const {
    const auto* first = reinterpret_cast<const uint8_t*>(&packet);
    Bytes all(first, first + sizeof packet);
    crypt_.encrypt(all.data(), all.size());
    return all;
  }
  void send(const Bytes& bytes) {
    if (::send(connection_, bytes.data(), bytes.size(), MSG_NOSIGNAL) != ssize_t(bytes.size()))
      throw std::runtime_error("the client is gone");
  }
  template <class P>
  void send(const P& packet) {
    send(bytes(packet));
  }

  template <class P>
  P receive() {
    P packet;
    read(&packet, sizeof packet);
    crypt_.decrypt(reinterpret_cast<uint8_t*>(&packet), sizeof packet);
    return packet;
  }
  bool clientHasLeft() {
    char any[4096];
    ssize_t last;
    while ((last = ::recv(connection_, any, sizeof any, 0)) > 0) {
    }
    return last == 0 || errno == ECONNRESET;
  }

 private:
  void listen(int port) {
    listener_ = ::socket(AF_INET, SOCK_STREAM, 0);
    const int yes = 1;
    setsockopt(listener_, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    address.sin_port = htons(uint16_t(port));
    socklen_t size = sizeof address;
    if (::bind(listener_, reinterpret_cast<sockaddr*>(&address), size) || ::listen(listener_, 4))
      throw std::runtime_error("no port to listen at");
    getsockname(listener_, reinterpret_cast<sockaddr*>(&address), &size);
    port_ = ntohs(address.sin_port);
    wait(listener_);
  }
  static void wait(int socket) {  // a hung test is worse than a failed one
    const timeval patience{10, 0};
    setsockopt(socket, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
  }
  static void close(int& socket) {
    if (socket >= 0) ::close(std::exchange(socket, -1));
  }
  void read(void* to, size_t size) {
    if (::recv(connection_, to, size, MSG_WAITALL) != ssize_t(size))
      throw std::runtime_error("the client sent nothing");
  }

  SocketLib::Crypt crypt_;
  int listener_ = -1, connection_ = -1, port_ = 0;
};
