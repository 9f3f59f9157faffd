#pragma once
#include <memory>

#include "net/Packet.h"

namespace SocketLib {
constexpr int MAX_PACKET_LENGTH = 40960;  // also the most that one read of the socket takes

// What one read of the socket completed: deciphered messages, in order. Its buffer goes back to the pool by itself.
class CPacket {
 public:
  CPacket() = default;
  explicit operator bool() const { return block_ != nullptr; }

  uint8_t* add(size_t size);          // room for a message at the end
  bool append(const CPacket& later);  // false when there is no room for them
  const SIOCPPacket* next();          // none after the last

 private:
  friend class CPacketBufferManager;
  struct Block {
    size_t filled = 0, read = 0;
    // Messages begin at multiples of 8; at worst each of 12 bytes takes 16.
    alignas(8) uint8_t buffer[MAX_PACKET_LENGTH / 12 * 16 + 16];
  };
  struct Return {
    void operator()(Block* block) const;
  };
  std::unique_ptr<Block, Return> block_;
};

// The free buffers. They are never given back to the system: the next burst needs them again.
class CPacketBufferManager {
 public:
  static void initialize(int capacity);  // the first ones, and how many more are made when none is left
  static CPacket pop();
  static size_t free();

 private:
  friend struct CPacket::Return;
  struct Pool;
  static Pool& pool();
  static void push(CPacket::Block* block);
};
}  // namespace SocketLib
