#pragma once
#include <array>
#include <cstddef>
#include <cstdint>

namespace SocketLib {
// How long the latest messages waited before the socket had taken them. For the log only.
class SendHistory {
 public:
  void queued(size_t size, uint32_t tick);
  void written(size_t size, uint32_t tick);

 private:
  struct packetRecord {
    size_t uSize = 0;
    uint32_t uTick = 0, sendTime = 0;
  };
  void logAverage() const;
  std::array<packetRecord, 1000> PacketList;
  size_t readPos = 0, writePos = 0;
};
}  // namespace SocketLib
